/*
 * Shows the wallet's balance with a paged list of its entries, filtered by kind and month, and
 * links to recharging, withdrawing and changing the card. The outer component loads the account
 * and reloads it when the page shows again; without a wallet number it leaves. The inner
 * `Statement` is keyed by the balance, so a new balance mounts it afresh, while the chosen kind
 * lives in the outer component and survives. Pressing an entry passes the whole entry on as a
 * parameter, so the detail page needs no request of its own.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { PagedList } from '@/components/list/PagedList';
import { usePagedList } from '@/components/list/usePagedList';
import { toast } from '@/components/overlay/toast';
import { Empty } from '@/components/page/Empty';
import { leave } from '@/components/page/leave';
import { RecordPage } from '@/components/page/RecordPage';
import { Picture } from '@/components/picture/Picture';
import { createStyle, themes } from '@/components/theme';
import { DatePickerModal } from '@/components/wheel/DatePickerModal';
import { PickerSheet } from '@/components/wheel/PickerSheet';
import { formatPrice } from '@/kernel/format';
import { NavigationService } from '@/kernel/navigation';
import { writeParam } from '@/kernel/param';
import type { ScreenProps } from '@/kernel/routes';
import { serverNow } from '@/kernel/serverClock';
import { useRecord } from '@/kernel/useRecord';
import { type ChargeType, getWalletDetail, userWalletGet, type WalletAccount } from '../api';
import { StatementRow } from '../components/StatementRow';
import { CHARGE_TYPES, monthRange, monthText } from '../lib/statement';

/** The main page of the bank-account wallet: its balance, and its entries by month. */
export default function YLQBDetail({ navigation }: ScreenProps<'YLQBDetail'>) {
  // `reloadOnShow` matters because the pages opened from here can change the account. Coming back
  // after a withdrawal has to fetch the new balance, which in turn restarts the statement through
  // its key.
  const wallet = useRecord(
    async () => {
      const account = await userWalletGet();
      // The wallet number decides whether a wallet exists: an answer without one is treated like
      // no answer at all.
      if (account?.walletnum) return account;
      // The request may end after the user has moved to another page, so the toast appears only
      // while this one is in front. Leaving happens in both cases, and the loader then yields no
      // account.
      if (navigation.isFocused()) toast.info('您还没有开通钱包账户', 2);
      leave(navigation);
    },
    [],
    { reloadOnShow: true },
  );
  // Held above `Statement` on purpose: state inside it is lost when the key changes. If the
  // balance goes from 5000 to 3000, the month returns to the current one but the chosen kind
  // stays. The empty string is the initial kind.
  const [type, setType] = useState<ChargeType>('');

  return (
    <RecordPage title="收支明细" record={wallet} scrolls={false}>
      {(account) => (
        <Statement
          // A changed balance means new entries: the statement starts again with this month.
          key={account.usablebalance}
          account={account}
          type={type}
          onType={setType}
        />
      )}
    </RecordPage>
  );
}

/**
 * `type` is controlled from outside: `Statement` shows it and reports a choice through `onType`,
 * but keeps no copy.
 */
type Props = {
  account: WalletAccount;
  type: ChargeType;
  onType: (type: ChargeType) => void;
};

function Statement({ account, type, onType }: Props) {
  // The starting month follows the server's clock, so a wrong device date doesn't open the wrong
  // month. The initialiser function runs once per mount, not on each render.
  const [month, setMonth] = useState(() => new Date(serverNow()));
  // One value for both sheets, so they can't be open together; undefined means that both are
  // closed.
  const [sheet, setSheet] = useState<'type' | 'month'>();
  const close = () => setSheet(undefined);
  // Both filters are listed in `query`, as `load` reads them. A filter left out there would change
  // the label above without the list following.
  const paging = usePagedList({
    // `monthRange` supplies the month's limits as further request fields, next to the page number
    // and the page size of 10.
    load: ({ pageNo }) =>
      getWalletDetail({ pageNo, pageSize: 10, chargeuptype: type, ...monthRange(month) }),
    query: [type, month],
  });
  return (
    <View style={styles.fill}>
      <View style={styles.filters}>
        <Filter
          text={CHARGE_TYPES.find(({ value }) => value === type)?.label ?? ''}
          name="收支类型"
          onPress={() => setSheet('type')}
        />
        <View style={styles.rule} />
        <Filter text={monthText(month)} name="月份" onPress={() => setSheet('month')} />
        <View style={styles.fill} />
        <SmallButton
          text="去充值"
          onPress={() => NavigationService.navigate('YLQBRechargeHowto')}
        />
      </View>
      <View style={styles.band}>
        <View style={styles.half}>
          <Text style={styles.label}>余额(元)</Text>
          <Text style={styles.figure}>{formatPrice(account.usablebalance ?? 0)}</Text>
          <SmallButton
            text="去提现"
            hasArrow
            onPress={() => NavigationService.navigate('YLQBWithDraw')}
          />
        </View>
        <View style={styles.half}>
          <Text style={styles.label}>银行卡(张)</Text>
          <Text style={styles.figure}>1</Text>
          <SmallButton
            text="去修改"
            hasArrow
            onPress={() => NavigationService.navigate('BankModify')}
          />
        </View>
      </View>
      <PagedList
        paging={paging}
        idOf={({ ordernumber }) => ordernumber}
        renderItem={({ item }) => (
          <StatementRow
            row={item}
            onPress={() =>
              NavigationService.navigate('YLQBDetailInfo', { param: writeParam(item) })
            }
          />
        )}
        empty={
          <Empty
            emptyLabel="暂无明细信息"
            imgOpt={{ imgEle: <Picture name="order_empty" style={styles.empty} /> }}
          />
        }
      />
      <PickerSheet
        visible={sheet === 'type'}
        title="请选择"
        data={CHARGE_TYPES}
        currentValue={type}
        handleCancel={close}
        handleOk={(chosen) => {
          // The choice goes up to the parent and comes back as `type`, which changes the list's
          // query. The sheet is closed separately, as choosing doesn't clear `sheet`.
          onType(chosen);
          close();
        }}
      />
      <DatePickerModal
        visible={sheet === 'month'}
        title="请选择"
        mode="month"
        currentValue={month}
        handleCancel={close}
        handleOk={(chosen) => {
          // The chosen date is kept whole, and `monthText` and `monthRange` both derive from it,
          // so the label and the request agree on the month.
          setMonth(chosen);
          close();
        }}
      />
    </View>
  );
}

/**
 * `name` isn't drawn. It goes before the text in the accessibility label, as the bare value
 * doesn't say what it filters.
 */
type FilterProps = { text: string; name: string; onPress: () => unknown };

const Filter = ({ text, name, onPress }: FilterProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={`${name}：${text}`}
    hitSlop={12}
    style={styles.filter}
    onPress={onPress}
  >
    <Text style={styles.filterText}>{text}</Text>
    <Icon type="ic-zorva-xia1" size={12} color="#86909C" />
  </Pressable>
);

type SmallButtonProps = { text: string; hasArrow?: boolean; onPress: () => unknown };

/**
 * The button is drawn 24 high, and a `hitSlop` of 10 on each side makes the touch area 44 high.
 */
const SmallButton = ({ text, hasArrow, onPress }: SmallButtonProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={text}
    hitSlop={10}
    onPress={onPress}
    style={({ pressed }) => [styles.small, pressed && styles.pressed]}
  >
    <Text style={styles.smallText}>{text}</Text>
    {hasArrow ? <Icon type="ic-zorva-rightx" size={10} color={themes.$white} /> : null}
  </Pressable>
);

/**
 * The radius of `small` is half its height, 12 of 24, which gives round ends. `fill` serves twice:
 * it stretches the page, and as an empty view in the filter row it pushes the recharge button to
 * the right edge.
 */
const styles = createStyle({
  fill: { flex: 1 },
  filters: {
    height: 50,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 16,
  },
  filter: { flexDirection: 'row', alignItems: 'center', columnGap: 4 },
  filterText: { fontSize: 15, color: '$colorText' },
  rule: { width: 1, height: 16, marginHorizontal: 16, backgroundColor: '$inkOff' },
  band: { height: 100, flexDirection: 'row', backgroundColor: '$white' },
  half: { flex: 1, alignItems: 'center', justifyContent: 'center', rowGap: 4 },
  label: { fontSize: 12, lineHeight: 16, color: '$gray' },
  figure: { fontSize: 20, lineHeight: 26, fontWeight: '600', color: '$colorText' },
  small: {
    height: 24,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 10,
    borderRadius: 12,
    columnGap: 2,
    backgroundColor: '$primaryColor',
  },
  pressed: { opacity: 0.7 },
  smallText: { fontSize: 12, color: '$white' },
  empty: { width: 120, height: 120 },
});
