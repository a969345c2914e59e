/*
 * Takes the pictures that prove a bank transfer and shows the voucher once it is sent. The route
 * parameter newCreate switches one screen between the two: it chooses the loader, the scrolling
 * and whether there is a send button. A sent voucher, whether from send or found by followUp after
 * a failure, flips the parameter through showSent, and the record is loaded anew in the other
 * mode. The form is shared by both modes and filled with the pictures of the loaded voucher.
 */
import { useEffect } from 'react';
import { Text, View } from 'react-native';
import { PrimaryButton } from '@/components/button/PrimaryButton';
import { AppForm } from '@/components/form/AppForm';
import { useFieldValue, useForm, useFormState } from '@/components/form/Field';
import { settleForms } from '@/components/form/filled';
import { toast } from '@/components/overlay/toast';
import { usePermissionDesc } from '@/components/overlay/usePermissionDesc';
import { KeyboardScroll } from '@/components/page/KeyboardScroll';
import { RecordPage } from '@/components/page/RecordPage';
import { createStyle, whiteCard } from '@/components/theme';
import { formatPrice } from '@/kernel/format';
import { quietly, Refusal } from '@/kernel/request';
import type { ScreenProps } from '@/kernel/routes';
import { doOnce } from '@/kernel/sending';
import { useRecord } from '@/kernel/useRecord';
import { commitOfflineOrder } from '../api';
import { CollectAccountCard } from '../components/CollectAccountCard';
import { VoucherCard } from '../components/VoucherCard';
import { VoucherHead } from '../components/VoucherHead';
import { loadSent, loadUnpaid, type Voucher } from '../lib/voucher';

type Values = { pictures: string[]; remark?: string };

/** The page on which a buyer proves a bank transfer with pictures, and sees the result of its review. */
export default function OfflineCheckOut({ navigation, route }: ScreenProps<'OfflineCheckOut'>) {
  // A parameter of the route, so that a reload doesn't ask for a second voucher.
  const { orderId, newCreate: isForm = false } = route.params;
  // A voucher without a state is reported by a toast but still returned, so the page opens with
  // the account and the amount, just without the voucher card.
  const load = async () => {
    const found = await (isForm ? loadUnpaid : loadSent)(orderId);
    if (found && !found.state) toast.fail('payStatus状态为null');
    return found;
  };
  // isForm is part of the key, so flipping newCreate loads with the other loader. Only the sent
  // voucher is reloaded when the page is shown again, since its review may have moved on; a form
  // being filled in is left alone.
  const voucher = useRecord(load, [orderId, isForm], { reloadOnShow: !isForm });
  const [form] = useForm<Values>({ pictures: [] });
  const { isSending } = useFormState(form);
  usePermissionDesc();

  const sent = voucher.value?.pictures;
  // Runs when a load brings another list of pictures, which then replaces the one in the form. A
  // voucher without pictures leaves the form as it is.
  useEffect(() => {
    if (sent) form.fillIn({ pictures: sent });
  }, [form, sent]);

  /** The voucher that waits for its review. */
  const findSent = async () => {
    // Only the state 'reviewed' counts as sent. A voucher in state 'edit' may be uploaded again,
    // so it gives undefined here, as does none at all.
    const found = await quietly(() => loadSent(orderId));
    return found?.state === 'reviewed' ? found : undefined;
  };
  // Stays on the same screen: changing the parameter is enough to swap the form for the sent
  // voucher.
  const showSent = () => {
    settleForms(navigation);
    navigation.setParams({ newCreate: false });
  };
  // A remark that was left out is sent as an empty text. The toast and the switch come only after
  // doOnce has succeeded.
  async function send({ pictures, remark = '' }: Values) {
    const proof = { purchaseOrderId: orderId, payCertificates: pictures, buyerRemark: remark };
    await doOnce(commitOfflineOrder(proof), findSent, { pictures, buyerRemark: remark });
    toast.success('提交成功');
    showSent();
  }

  // Looks for a voucher first, whatever the reason was. A failed lookup counts as none found, so
  // it can't hide the original failure. After a failure that is no Refusal, the form stays as it
  // is for another try.
  async function followUp(reason: unknown) {
    // A voucher was sent on another page or phone.
    if (await findSent().catch(() => undefined)) showSent();
    // If the order is closed, the form disappears, so that nobody transfers money for it.
    else if (reason instanceof Refusal) voucher.recheck();
  }

  // Used in both modes. The button for uploading again belongs to the state 'edit' only and turns
  // the page back into a form by setting newCreate.
  const content = (value: Voucher) => (
    <AppForm form={form} onSubmit={send} onFailure={followUp}>
      <VoucherHead voucher={value} onTimeUp={voucher.recheck} />
      <CollectAccountCard />
      <View style={[styles.card, styles.amount]}>
        <Text style={styles.label}>需付金额</Text>
        <Text style={styles.sum}>{`¥${formatPrice(value.paidAmount ?? 0)}`}</Text>
      </View>
      {value.state ? <VoucherCard voucher={value} /> : null}
      {value.state === 'edit' ? (
        <PrimaryButton
          title="重新上传"
          style={styles.again}
          onPress={() => navigation.setParams({ newCreate: true })}
        />
      ) : null}
    </AppForm>
  );

  // Just one container scrolls: the form brings its own KeyboardScroll, so the page's scrolling is
  // switched off for it.
  return (
    <RecordPage
      title="线下支付凭证"
      record={voucher}
      busy={isSending}
      scrolls={!isForm}
      contentStyle={styles.content}
      footer={isForm ? <SendButton form={form} /> : undefined}
    >
      {isForm
        ? (value) => <KeyboardScroll contentStyle={styles.content}>{content(value)}</KeyboardScroll>
        : content}
    </RecordPage>
  );
}

/**
 * A component of its own, so that a change of the pictures redraws this button and not the whole
 * page. The type is the first entry of the tuple that useForm returns for Values.
 */
function SendButton({ form }: { form: ReturnType<typeof useForm<Values>>[0] }) {
  // Missing pictures count as none, and the button stays disabled until there is at least one.
  const count = useFieldValue(form, 'pictures')?.length ?? 0;
  return (
    <View style={styles.footer}>
      <PrimaryButton title="提交" enabled={count > 0} onPress={() => form.submit()} />
    </View>
  );
}

const styles = createStyle({
  content: { paddingBottom: 24 },
  card: { ...whiteCard, padding: 16 },
  amount: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  label: { fontSize: 15, color: '$colorText' },
  sum: { fontSize: 20, fontWeight: '600', color: '$price_color' },
  again: { marginTop: 16, marginHorizontal: 12 },
  footer: { paddingVertical: 8, paddingHorizontal: 16, backgroundColor: '$white' },
});
