/*
 * Lets a company pick a bank and shows the payment link that the platform returns for it. The
 * banks are loaded as soon as the page opens, and again whenever the bank row is pressed; a choice
 * in the sheet then starts a payment for that bank. Its answer fills `link`, which alone decides
 * whether the link box is shown and the copy button works. Both requests go through the same
 * `run`, whose `isBusy` drives the loading overlay. If the payment request fails, the page moves
 * on to the order instead.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Pressable, ScrollView, Text, View } from 'react-native';
import { KitButton } from '@/components/button/KitButton';
import { Icon } from '@/components/icons/Icon';
import { toast } from '@/components/overlay/toast';
import { Header } from '@/components/page/Header';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { SafePage } from '@/components/page/SafePage';
import { copyAndTell } from '@/components/text/copyAndTell';
import { createStyle } from '@/components/theme';
import { doPay } from '@/domain/payment/api';
import { PayChannelName } from '@/domain/payment/channels';
import { useOnHide } from '@/kernel/page';
import type { ScreenProps } from '@/kernel/routes';
import { useBusy } from '@/kernel/useBusy';
import { type Bank, getBankList } from '../api';
import { BankIcon, BankSheet } from '../components/BankSheet';
import { openOrder } from '../lib/openOrder';

/** A company chooses its bank here. It gets a link with which it pays on a computer. */
export default function B2BPaySelectBankCard({
  navigation,
  route,
}: ScreenProps<'B2BPaySelectBankCard'>) {
  const { orderId, subOrderIds } = route.params;
  const [banks, setBanks] = useState<Bank[]>([]);
  const [isChoosing, setChoosing] = useState(false);
  const [bank, setBank] = useState<Bank>();
  // Empty means that there is no link: none was asked for yet, one is under way, or the answer had
  // none.
  const [link, setLink] = useState('');
  const { isBusy, run } = useBusy();
  useOnHide(() => setChoosing(false));

  /** The list of banks is loaded anew each time. */
  const openBanks = () =>
    run(async () => {
      // No answer is treated like an empty list, so both end in the toast and the sheet stays
      // shut.
      const found = (await getBankList()) ?? [];
      setBanks(found);
      // The user may have left while the list was loading. `useOnHide` has already run by then and
      // wouldn't close a sheet that opens late, so the focus is checked here.
      if (!found.length) toast.info('暂无可用银行');
      else setChoosing(navigation.isFocused());
    });
  // The effect event lets the effect below keep an empty dependency list, so the banks are
  // requested on mount and not after each drawing.
  const openFirst = useEffectEvent(openBanks);
  useEffect(() => {
    openFirst();
  }, []);

  const toOrder = () => openOrder(subOrderIds);
  function choose(chosen: Bank) {
    setChoosing(false);
    setBank(chosen);
    // The former bank's link has to go before the new request starts. Otherwise it could still be
    // copied under the new bank's name while the answer is awaited.
    setLink('');
    // The bank's code travels as `accNo`; the channel alone wouldn't tell the platform which bank
    // was chosen.
    const payment = { orderId, payChannel: PayChannelName.B2B_PC_ADA, accNo: chosen.bankCode };
    // The second handler catches a failed request, so `run` doesn't see that rejection. It opens
    // the order only while this page is in front, as a late failure must not pull the user away
    // from another page.
    run(() =>
      doPay(payment).then(
        (answer) => setLink(answer?.redirectInfo?.toPayUrl ?? ''),
        () => navigation.isFocused() && toOrder(),
      ),
    );
  }

  return (
    <SafePage>
      <Header title="企业网银" headerLeftIconColor="#333" />
      <View style={styles.fill}>
        <ScrollView contentContainerStyle={styles.content}>
          <Text style={styles.label}>企业开户银行</Text>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={bank ? `更换开户银行：${bank.bankName}` : '请选择企业开户银行'}
            style={styles.bank}
            onPress={openBanks}
          >
            {bank ? <BankIcon bankCode={bank.bankCode} /> : null}
            <Text style={[styles.name, !bank && styles.hint]}>
              {bank?.bankName ?? '请选择企业开户银行'}
            </Text>
            <Icon type="item-right-go-arrow" size={14} color="#86909C" />
          </Pressable>
          {link ? (
            <View style={styles.box}>
              <Text style={styles.advice}>
                请复制下面链接到电脑端操作，支付完成后可点击【查看订单】查看支付状态
              </Text>
              <Text selectable style={styles.link}>
                {link}
              </Text>
            </View>
          ) : null}
        </ScrollView>
        <View style={styles.buttons}>
          <KitButton type="ghost" style={styles.button} onPress={toOrder}>
            查看订单
          </KitButton>
          <KitButton
            type="primary"
            disabled={!link}
            style={styles.button}
            onPress={() => copyAndTell(link, '复制成功 !')}
          >
            复制链接
          </KitButton>
        </View>
        <LoadingOverlay loading={isBusy} />
      </View>
      <BankSheet
        visible={isChoosing}
        banks={banks}
        chosen={bank?.bankCode}
        onClose={() => setChoosing(false)}
        onChoose={choose}
      />
    </SafePage>
  );
}

const styles = createStyle({
  fill: { flex: 1 },
  content: { padding: 12 },
  label: { marginVertical: 8, marginHorizontal: 4, fontSize: 14, color: '$gray' },
  bank: {
    height: 56,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 16,
    borderRadius: 8,
    columnGap: 12,
    backgroundColor: '$white',
  },
  name: { flex: 1, fontSize: 16, color: '$colorText' },
  hint: { color: '$colorTextNote' },
  box: { marginTop: 16, padding: 16, borderRadius: 8, backgroundColor: '$fill' },
  advice: { fontSize: 14, lineHeight: 22, color: '$gray' },
  link: { marginTop: 12, fontSize: 14, lineHeight: 22, color: '$colorText' },
  buttons: { flexDirection: 'row', columnGap: 12, padding: 12 },
  button: { flex: 1, borderRadius: 24 },
});
