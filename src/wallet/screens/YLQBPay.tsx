/*
 * Pays one order from the wallet after an SMS code, then gives way to the checkout result. The
 * record joins the amount due, the wallet and the order's stage, and the form submits to `pay`. A
 * refused payment rechecks the record; if that load is refused as well, the effect asks whether
 * the order is already paid and opens the result. `openResult` is the shared exit of both paths.
 */
import { useEffect } from 'react';
import { Text, View } from 'react-native';
import { useForm, useFormState } from '@/components/form/Field';
import { FormBar } from '@/components/form/FormBar';
import { PackInputForm } from '@/components/form/PackInputForm';
import { KeyboardScroll } from '@/components/page/KeyboardScroll';
import { RecordPage } from '@/components/page/RecordPage';
import { useBackWaits } from '@/components/page/useBackWaits';
import { createStyle } from '@/components/theme';
import { getCheckoutDetailById } from '@/domain/payment/api';
import { dueStage } from '@/domain/payment/dueStage';
import { isPaid } from '@/domain/payment/usePayResult';
import { formatPrice } from '@/kernel/format';
import { NavigationService } from '@/kernel/navigation';
import { quietly, Refusal } from '@/kernel/request';
import type { ScreenProps } from '@/kernel/routes';
import { doOnce } from '@/kernel/sending';
import { useRecord } from '@/kernel/useRecord';
import { getPremasgetpay, getPremasgetpayApply, sendSms, userWalletGet } from '../api';
import { smsRow } from '../components/smsRow';

/**
 * Only `smsCode` is used on submit. `mobile` is a read-only row, and `pay` takes the number from
 * the loaded wallet.
 */
type Values = { mobile?: string; smsCode: string };

/** Pays an order from the buyer's bank-account wallet. */
export default function YLQBPay({ navigation, route }: ScreenProps<'YLQBPay'>) {
  const { orderId } = route.params;
  // Shared by the query for the amount due and the payment request, so both name the same order
  // and channel.
  const order = { orderId, payChannel: 'masgetpay' } as const;
  const payment = useRecord(async () => {
    // The three requests run side by side, and one failure fails the whole record, so the form
    // never shows with only part of its data.
    const [due, wallet, stage] = await Promise.all([
      getPremasgetpay(order),
      userWalletGet(),
      dueStage(orderId),
    ]);
    // Without an amount due there is no record. A missing wallet becomes an empty object, and its
    // unknown balance isn't marked as short: for a total of 5000 the comparison falls back to 5000
    // < 5000, which is false, whereas a balance of 3000 gives the warning.
    return due && { totalAmount: due.totalAmount ?? 0, wallet: wallet ?? {}, stage };
  }, [orderId]);
  const { value, failure } = payment;
  const [form] = useForm<Values>();
  const { isSending } = useFormState(form);
  const back = useBackWaits(navigation, isSending);

  // An answer may arrive after the user has gone elsewhere, and must not pull them to the result.
  // Replacing the page keeps the finished payment form from being returned to.
  const openResult = (of: { tradeNo?: string; orderId?: number; stage?: number }) => {
    if (navigation.isFocused()) NavigationService.replace('Checkout', of);
  };

  // If the order was paid in another window, the result opens.
  useEffect(() => {
    // Other failures, such as a lost connection, say nothing about the order's state, so they
    // don't start the check.
    if (!(failure instanceof Refusal)) return;
    const open = async () => {
      // The stage is fetched again because the failed load may have left no `value` to take it
      // from.
      const stage = await dueStage(orderId);
      if (isPaid(await getCheckoutDetailById({ orderId, stage }))) openResult({ orderId, stage });
    };
    // This check is an extra: if it fails too, the error is dropped and the page stays with the
    // failure it already has.
    quietly(open).catch(() => {});
  }, [failure]);

  async function pay({ smsCode }: Values) {
    if (!value) return;
    const result = { orderId, stage: value.stage };
    // Used twice: before sending, and by `doOnce` together with the payment request. It asks about
    // the same order and stage that `openResult` gets when there is no trade number.
    const isDone = async () => isPaid(await getCheckoutDetailById(result));
    const mobile = value.wallet.mobilephone ?? '';
    // An earlier attempt may have arrived late, so the platform is asked before any money moves.
    const answer =
      (await isDone()) ||
      (await doOnce(getPremasgetpayApply({ ...order, mobile, smsCode }), isDone));
    // `true` means that the order was found paid, so there is no answer to read a trade number
    // from. The result is then opened by order and stage instead.
    const tradeNo = answer === true ? undefined : answer?.redirectInfo?.tradeNo;
    openResult(tradeNo ? { tradeNo } : result);
  }

  return (
    <RecordPage
      title="付款详情"
      onLeftClick={back}
      record={payment}
      scrolls={false}
      busy={isSending}
    >
      {({ totalAmount, wallet }) => (
        <KeyboardScroll contentStyle={styles.content}>
          <View style={styles.card}>
            <Text style={styles.line}>{`账户名称: ${wallet.walletnum ?? ''}`}</Text>
            <Text style={styles.line}>
              {`账户余额: ${formatPrice(wallet.usablebalance ?? 0)} 元`}
              {(wallet.usablebalance ?? totalAmount) < totalAmount ? (
                <Text style={styles.short}>{'  余额不足'}</Text>
              ) : null}
            </Text>
            <Text style={styles.line}>
              {'订单金额: '}
              <Text style={styles.sum}>{formatPrice(totalAmount)}</Text>
              {' 元'}
            </Text>
          </View>
          <PackInputForm
            form={form}
            packInputArray={[
              {
                name: 'mobile',
                type: 'text',
                text: '手机号',
                keepsName: true,
                editable: false,
                value: wallet.mobilephone ?? '',
              },
              { ...smsRow('smsCode', sendSms), last: true },
            ]}
            style={styles.form}
            onSubmit={pay}
            onFailure={(reason) => {
              // The order may have been paid or closed meanwhile.
              if (reason instanceof Refusal) payment.recheck();
            }}
          />
          <FormBar text="立即支付" onPress={() => form.submit()} />
        </KeyboardScroll>
      )}
    </RecordPage>
  );
}

const styles = createStyle({
  content: { paddingTop: 12 },
  card: {
    marginBottom: 12,
    marginHorizontal: 12,
    padding: 16,
    borderRadius: 8,
    backgroundColor: '$white',
  },
  form: { marginHorizontal: 12 },
  line: { fontSize: 15, lineHeight: 28, color: '$colorText' },
  short: { color: '$price_color' },
  sum: { fontSize: 24, fontWeight: '600', color: '$price_color' },
});
