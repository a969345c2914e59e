/*
 * Shows a form for a new invoice title and sends it to the platform. The kind of invoice and its
 * receiver are form values, and their positions in KINDS and RECEIVERS decide which rows appear
 * and which codes are sent. PackInputForm hands the typed texts to `send`, which builds the title,
 * creates it through `useCreate`, announces SAVED and leaves the page.
 */
import { Text, View } from 'react-native';
import { SegmentedControl } from '@/components/button/SegmentedControl';
import { useFieldValue, useForm } from '@/components/form/Field';
import { longText, PackInputForm, type TextDescriptor } from '@/components/form/PackInputForm';
import { withTitle } from '@/components/form/withTitle';
import { toast } from '@/components/overlay/toast';
import { FormPage } from '@/components/page/FormPage';
import { leave } from '@/components/page/leave';
import { createStyle } from '@/components/theme';
import { INVOICE_KIND, INVOICE_TYPE } from '@/domain/order/orderCodes';
import { TAX_NUMBER_REG } from '@/kernel/constants';
import { deviceEvents } from '@/kernel/events';
import { NavigationService } from '@/kernel/navigation';
import type { ScreenProps } from '@/kernel/routes';
import { useCreate } from '@/kernel/sending';
import { SAVED } from '../constants';
import { createInvoice, getInvoiceList } from '../invoiceApi';

type Texts = Record<
  | 'company'
  | 'title'
  | 'taxpayerCode'
  | 'regAddress'
  | 'regPhone'
  | 'regBankName'
  | 'regBankAccount',
  string
>;
/** The choices are values of the form, too, so that a login before sending brings them back. */
type Values = Partial<Texts> & { kind: string; receiver: string };

/**
 * The order of both lists carries meaning: index 0 is the electronic invoice or the person, index
 * 1 the VAT invoice or the company. The code tests the index as true or false, so a third entry
 * would be treated like the second.
 */
const KINDS = ['电子普通发票', '增值税专用发票'];
const RECEIVERS = ['个人', '公司'];

/** Makes a new title for invoices. */
export default function InvoiceCreate({ navigation }: ScreenProps<'InvoiceCreate'>) {
  const [form] = useForm<Values>({ kind: KINDS[0], receiver: RECEIVERS[0] });
  const kind = KINDS.indexOf(useFieldValue(form, 'kind') ?? '');
  const receiver = RECEIVERS.indexOf(useFieldValue(form, 'receiver') ?? '');
  const create = useCreate(getInvoiceList, () => NavigationService.push('InvoiceList'));

  async function send(texts: Partial<Texts>) {
    // `title` starts as the company's name, or 个人 without one, and a typed title in `texts`
    // replaces it, so the spread has to come after it. A company's electronic invoice thus takes
    // its title from `company`, a VAT invoice from its own title row. A VAT invoice gets no
    // `invoiceType` here.
    const title = {
      title: texts.company ?? '个人',
      ...texts,
      ...(kind
        ? { invoiceKind: INVOICE_KIND.vat }
        : {
            invoiceKind: INVOICE_KIND.electronic,
            invoiceType: receiver ? INVOICE_TYPE.company : INVOICE_TYPE.person,
          }),
    };
    // The platform keeps a company's name as the title.
    await create({ ...title, company: undefined }, () => createInvoice(title));
    // Reached once `create` has resolved. When it rejects, the event, the toast and the leaving
    // are all skipped.
    deviceEvents.emit(SAVED);
    toast.info('创建成功');
    leave(navigation);
  }

  return (
    <FormPage title="新建发票" form={form}>
      <SegmentedControl
        values={KINDS}
        selectedIndex={kind}
        onValueChange={(value) => {
          // Tapping the kind that is already selected must not reset the form, or typed texts
          // would be lost. A real change starts again with the person as receiver.
          if (value !== KINDS[kind]) form.resetFields({ kind: value, receiver: RECEIVERS[0] });
        }}
        style={styles.kinds}
      />
      {kind ? null : (
        <View style={styles.receiver}>
          <Text style={styles.label}>发票抬头</Text>
          <SegmentedControl
            values={RECEIVERS}
            selectedIndex={receiver}
            onValueChange={(value) => form.fillIn({ receiver: value })}
            style={styles.types}
          />
        </View>
      )}
      <PackInputForm
        form={form}
        packInputArray={kind ? vatFields : receiver ? companyFields : []}
        submitText="保存"
        onSubmit={send}
      />
    </FormPage>
  );
}

/**
 * Builds a required row whose prompt and error text come from the same label. The `required` rule
 * has to refuse an empty text, since patterns such as /^.{0,50}$/ let it pass. Without a pattern,
 * as for `regPhone`, `message` is not used.
 */
const field = <Name extends string>(
  name: Name,
  text: string,
  pattern?: RegExp,
  message = `${text}不能超过50个字符`,
): TextDescriptor<Record<Name, string>> =>
  withTitle(text, {
    name,
    text: `请填写${text}`,
    rules: [
      { required: true, message: `请填写${text}` },
      ...(pattern ? [{ pattern, message }] : []),
    ],
  });

const taxpayerCode = (message: string) => ({
  ...field('taxpayerCode', '纳税人识别码', TAX_NUMBER_REG, message),
  autoCapitalize: 'characters' as const,
  autoCorrect: false,
});

/**
 * This list and `vatFields` call `field` and `taxpayerCode` while the module loads, so those
 * constants must be defined above them.
 */
const companyFields = [
  {
    ...field('company', '公司抬头', /^.{0,80}$/, '请输入正确的公司抬头(不超80个字符)'),
    ...longText,
  },
  {
    ...taxpayerCode('请输入15或者18或者20位大写字母、数字组成的纳税人识别码'),
    last: true,
  },
];

const vatFields = [
  { ...field('title', '公司抬头', /^.{0,50}$/), ...longText },
  taxpayerCode('纳税人识别码应为15或者18或者20位大写字母、数字组成'),
  { ...field('regAddress', '注册地址', /^.{0,50}$/), ...longText },
  { ...field('regPhone', '注册电话'), keyboardType: 'phone-pad' as const },
  { ...field('regBankName', '开户银行', /^.{0,50}$/), ...longText },
  {
    ...field('regBankAccount', '银行账号', /^.{0,50}$/),
    keyboardType: 'number-pad' as const,
    last: true,
  },
];

const styles = createStyle({
  kinds: { marginTop: 4, marginBottom: 16, marginHorizontal: 12 },
  receiver: {
    height: 54,
    marginBottom: 8,
    paddingHorizontal: 15,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    backgroundColor: '$white',
  },
  label: { fontSize: 16, color: '$textColor' },
  types: { width: 150 },
});
