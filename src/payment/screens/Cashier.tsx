/*
 * Lets an unpaid order be paid. loadCashier gathers the order, its channels and, if one of them
 * depends on it, the shop, and the page then derives the selected channel anew on every render
 * from these rows and the user's last choice. A tap on the pay button waits in useTrailingTap
 * before it reaches usePayment. The callback handed to usePayment raises a counter that is part of
 * the record's key, so the channels are loaded again. Leaving goes through askToLeave, which asks
 * first as long as the order still counts as payable.
 */
import { useEffect, useState } from 'react';
import { ActivityIndicator, Text, View } from 'react-native';
import { ButtonBar } from '@/components/button/ButtonBar';
import { showConfirmDialog } from '@/components/overlay/dialogs';
import { leave } from '@/components/page/leave';
import { RecordPage } from '@/components/page/RecordPage';
import { useHardwareBack } from '@/components/page/useHardwareBack';
import { createStyle, themes } from '@/components/theme';
import { formatMoney } from '@/kernel/format';
import { NavigationService } from '@/kernel/navigation';
import { quietly, Refusal } from '@/kernel/request';
import type { ScreenProps } from '@/kernel/routes';
import { useRecord } from '@/kernel/useRecord';
import { type CurrentShop, currentShop, getCashierDetail, getPayOverTime } from '../api';
import { CashierChannelList } from '../components/CashierChannelList';
import { type ChannelRow, isOwnWay, needsShop, stateOf, toChannelRows } from '../lib/channelRows';
import { openOrder } from '../lib/openOrder';
import { usePayment } from '../lib/usePayment';
import { useTrailingTap } from '../lib/useTrailingTap';

const USUAL_HOURS = 48;
/** For orders that can't be paid any more, as they were closed on another phone, for example. */
const TO_ORDERS = { text: '查看订单', onPress: () => openOrder(undefined) };

/** Loads the channels with all that decides about them, so that none moves or appears later. */
async function loadCashier(orderId: number) {
  // Not awaited here, so that the question for the shop starts in the same moment and the two run
  // side by side.
  const asked = getCashierDetail(orderId);
  // The catch is attached at once because nobody awaits this promise if no channel needs the shop;
  // a failure would then be an unhandled rejection. A failed lookup doesn't stop the cashier: it
  // counts as null.
  const known: Promise<CurrentShop | null> = quietly(currentShop).catch(() => null);
  const detail = await asked;
  if (!detail) return null;
  const channels = toChannelRows(detail);
  // Waits for the shop only if a channel depends on it. No need, no shop and a failed lookup all
  // end as an empty object below, so stateOf is given an object in each case.
  const shop = channels.some(needsShop) ? await known : null;
  return { ...detail, channels, shop: shop ?? {} };
}

/** The page on which an unpaid order is paid. */
export default function Cashier({ navigation, route }: ScreenProps<'Cashier'>) {
  const { orderId } = route.params;
  const [refusals, setRefusals] = useState(0);
  // Raising refusals changes the key and so loads the channels again for the same order.
  const cashier = useRecord(() => loadCashier(orderId), [orderId, refusals], { keepValue: true });
  const { value: detail, failure } = cashier;
  const paidId = detail?.orderId;
  // Asks only once the loaded detail has given its order id. Until then the loader returns null,
  // and the dialog speaks of 48 hours.
  const { value: overTime } = useRecord(() => (paidId ? getPayOverTime(paidId) : null), [paidId]);
  const hours = overTime?.result?.orderPayOverTime ?? USUAL_HOURS;
  const { pay, openIfPaid, isBusy, isConfirming } = usePayment(
    navigation,
    route.params,
    detail,
    () => setRefusals((count) => count + 1),
  );
  // The name says which channel was chosen, and the place is tried first, which tells rows of the
  // same name apart. If place 2 holds another name after a reload, the first row with the chosen
  // name is taken instead.
  const [chosen, setChosen] = useState<{ place: number; channelName: string }>();

  // Of the failures only a Refusal leads to openIfPaid, as the order may have been paid already.
  // The effect hangs on failure alone, so another render with the same failure doesn't ask again.
  useEffect(() => {
    if (failure instanceof Refusal) openIfPaid();
  }, [failure]);

  // Zero, no rows and an empty shop stand in until the detail is there, so that everything below
  // can be computed on the first render too.
  const amount = detail?.totalAmount ?? 0;
  const { channels: rows = [], shop = {} } = detail ?? {};
  const isUsable = (row: ChannelRow | undefined) =>
    row !== undefined && stateOf(row, amount, shop) === 'usable';
  // After a refusal, the channels may have changed their places.
  const picked =
    chosen && [rows[chosen.place], ...rows].find((row) => row?.channelName === chosen.channelName);
  const usable = rows.filter(isUsable);
  // The user's choice wins as long as it is usable. Otherwise the first usable row that passes
  // isOwnWay is taken, then simply the first usable one: with A and B usable and only B passing
  // isOwnWay, B is selected. Without a usable row it is undefined, and the pay button is missing.
  const selected = isUsable(picked) ? picked : (usable.find(isOwnWay) ?? usable[0]);

  const [tapPay, { isWaiting, cancel }] = useTrailingTap(() => {
    if (selected) pay(selected.channelName);
  }, 1000);

  // With a detail, the order is payable if a channel is selected. Without one, only a Refusal
  // rules payment out: while the page loads, or after another kind of failure, leaving still asks
  // for confirmation.
  const isPayable = detail ? selected !== undefined : !(failure instanceof Refusal);
  function askToLeave() {
    if (isBusy) return;
    // Drops a tap that still waits, so that no payment starts behind the dialog or after the page
    // has gone.
    cancel();
    if (!isPayable) return leave(navigation);
    // Takes the cashier off the stack before the unpaid orders open, so that going back from them
    // doesn't lead here again.
    const later = () => {
      NavigationService.pop();
      NavigationService.navigate('Orders', { tab: 'unpaid' });
    };
    const message = `已生成待付款订单，如果${hours}小时内未支付订单将被取消`;
    showConfirmDialog('确认离开支付？', message, undefined, {
      cancelText: '稍后支付',
      onCancel: later,
      okText: '继续支付',
      activeOk: true,
    });
  }
  // The back key asks for a confirmation before an order is left unpaid.
  useHardwareBack(() => isPayable || leave(navigation));

  // Rows that are present but not usable stay listed; the text about missing channels appears only
  // if every row is 'absent', or if there are none. The confirming layer is a sibling after the
  // page, so that it covers the header and the footer as well.
  return (
    <View style={styles.fill}>
      <RecordPage
        title="收银台"
        headerLeftIconColor="#333"
        onLeftClick={askToLeave}
        record={cashier}
        busy={isBusy}
        wayOn={TO_ORDERS}
        footer={
          selected ? (
            <ButtonBar
              text={`${selected.name}￥${formatMoney(amount)}`}
              onPress={tapPay}
              style={isWaiting && styles.taken}
            />
          ) : undefined
        }
      >
        {() => (
          <>
            <View style={styles.amount}>
              <Text style={styles.label}>应付金额</Text>
              <Text style={styles.sum}>{`¥ ${formatMoney(amount)}`}</Text>
            </View>
            {rows.some((row) => stateOf(row, amount, shop) !== 'absent') ? null : (
              <Text style={styles.none}>暂无可用的支付方式，请更新应用后重试</Text>
            )}
            <CashierChannelList
              rows={rows}
              totalAmount={amount}
              shop={shop}
              selected={selected}
              // While a tap on the pay button waits, the chosen channel can't be changed.
              onSelect={(row) =>
                isWaiting || setChosen({ place: rows.indexOf(row), channelName: row.channelName })
              }
            />
          </>
        )}
      </RecordPage>
      {isConfirming ? <Confirming /> : null}
    </View>
  );
}

/**
 * Shown while usePayment confirms. The shade is positioned absolutely with 0 on all four sides, so
 * it covers just its parent, which therefore has to fill the screen.
 */
const Confirming = () => (
  <View style={styles.shade}>
    <View accessibilityRole="alert" style={styles.box}>
      <ActivityIndicator color={themes.$primaryColor} />
      <Text style={styles.confirming}>支付结果确认中</Text>
    </View>
  </View>
);

const styles = createStyle({
  fill: { flex: 1 },
  amount: { alignItems: 'center', paddingVertical: 28 },
  label: { fontSize: 14, color: '$gray' },
  sum: { marginTop: 8, fontSize: 32, lineHeight: 40, fontWeight: '600', color: '$colorText' },
  none: {
    paddingHorizontal: 32,
    fontSize: 14,
    lineHeight: 22,
    color: '$colorTextNote',
    textAlign: 'center',
  },
  taken: { opacity: 0.7 },
  shade: {
    position: 'absolute',
    left: 0,
    right: 0,
    top: 0,
    bottom: 0,
    zIndex: 2000,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
  box: {
    paddingVertical: 24,
    paddingHorizontal: 32,
    borderRadius: 12,
    alignItems: 'center',
    backgroundColor: '$white',
  },
  confirming: { marginTop: 12, fontSize: 16, color: '$colorText' },
});
