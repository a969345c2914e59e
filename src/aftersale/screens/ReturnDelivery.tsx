/*
 * Sends the courier and tracking number of goods that a buyer returns or exchanges, then shows the
 * list of claims. The couriers are loaded first, since the form needs them for its choice. Sending
 * is paired with a lookup of the claim, which tells whether the parcel is already registered when
 * an answer is lost. The last parcel seen by that lookup is kept, so that a refusal can be
 * explained with the number the platform holds.
 */
import { Field, useForm, useFormState } from '@/components/form/Field';
import { PackInputForm } from '@/components/form/PackInputForm';
import { withTitle } from '@/components/form/withTitle';
import { errorModal } from '@/components/overlay/dialogs';
import { KeyboardScroll } from '@/components/page/KeyboardScroll';
import { RecordPage } from '@/components/page/RecordPage';
import { createStyle } from '@/components/theme';
import { Refusal } from '@/kernel/request';
import type { ScreenProps } from '@/kernel/routes';
import { doOnce } from '@/kernel/sending';
import { useRecord } from '@/kernel/useRecord';
import {
  buyerSendBackReplacement,
  buyerSendBackReturn,
  type ClaimParcel,
  type Courier,
  getAfterSalesDetail,
  getExpressList,
} from '../api';
import { CourierField } from '../components/CourierField';
import { showClaims } from '../lib/sending';

type Values = { courier: Courier; trackingNumber: string };

/** The form for the courier and tracking number of goods on their way back. */
export default function ReturnDelivery({ navigation, route }: ScreenProps<'ReturnDelivery'>) {
  const { roid: reverseOrderId, t } = route.params;
  // An answer of null becomes an empty list, so CourierField gets an array in either case.
  const couriers = useRecord(async () => (await getExpressList()) ?? [], []);
  const [form] = useForm<Values>();
  const { isSending } = useFormState(form);

  async function submit({ courier, trackingNumber }: Values) {
    // Just 'return' picks the call for returns; any other value of t is sent as an exchange.
    const send = t === 'return' ? buyerSendBackReturn : buyerSendBackReplacement;
    const parcel = {
      trackingNumber,
      expressCorpNo: courier.companyCode,
      expressCorpName: courier.companyName ?? null,
    };
    // Filled by find as a side effect and read in the catch below. It stays undefined as long as
    // no lookup has succeeded.
    let known: ClaimParcel | null | undefined;
    const find = async () => {
      const claim = await getAfterSalesDetail(reverseOrderId);
      known = claim?.reverseOrder.buyerLogisticInfo;
      return claim;
    };
    // Shaped like the claim that find returns, so that the two can be compared; it holds just the
    // parcel.
    const wanted = { reverseOrder: { buyerLogisticInfo: parcel } };
    await doOnce(send({ reverseOrderId, ...parcel }), find, wanted).catch((failure) => {
      // Other failures, and refusals without a registered number, are thrown on. That skips
      // showClaims, so the form stays open with its values.
      if (!(failure instanceof Refusal) || !known?.trackingNumber) throw failure;
      // An earlier attempt has arrived, and its tracking number can't be changed any more.
      const { expressCorpName, trackingNumber: number } = known;
      const text = `平台已登记的退货物流：${expressCorpName ?? ''} ${number}。如需更正，请联系客服`;
      errorModal('退货物流未更改', text);
    });
    showClaims(navigation, 'afterSale');
  }

  // The pattern for the number takes Latin letters and digits only: EX12cn passes and E-12
  // doesn't. Its star also accepts empty text, which is left to the required rule and its own
  // message.
  return (
    <RecordPage title="退货物流单号" record={couriers} scrolls={false} busy={isSending}>
      {(found) => (
        <KeyboardScroll contentStyle={styles.content}>
          <PackInputForm
            form={form}
            packInputArray={[
              {
                name: 'courier',
                type: 'component',
                component: (
                  <Field name="courier" rules={[{ required: true, message: '请选择快递公司' }]}>
                    <CourierField couriers={found} />
                  </Field>
                ),
              },
              withTitle<Values>('物流单号', {
                name: 'trackingNumber',
                type: 'text',
                text: '退货物流单号',
                autoCapitalize: 'characters',
                rules: [
                  { required: true, message: '请输入快递单号' },
                  { pattern: /^[a-zA-Z\d]*$/, message: '请输入正确的快递单号' },
                ],
                last: true,
              }),
            ]}
            submitText="提交"
            style={styles.form}
            onSubmit={submit}
          />
        </KeyboardScroll>
      )}
    </RecordPage>
  );
}

const styles = createStyle({
  content: { paddingTop: 12 },
  form: { marginHorizontal: 12 },
});
