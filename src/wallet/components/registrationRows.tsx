/*
 * Builds the rows of the registration form as plain descriptors, in one list for a person and
 * another for a company. Both lists use the same row makers, bound to the options of the moment,
 * so they hold no state and have to be built again when an option changes. The company list also
 * takes the numbers of the beneficiary and shareholder blocks and repeats a group of rows for
 * each. The field names matter beyond the screen: toRegistration reads the form's values under the
 * same names.
 */
import { View } from 'react-native';
import type {
  ComponentDescriptor,
  FormFieldDescriptor,
  TextDescriptor,
} from '@/components/form/PackInputForm';
import { createStyle } from '@/components/theme';
import { MOBILE_NUMBER_REG } from '@/kernel/constants';
import {
  type BlockKind,
  type Blocks,
  CERTIFICATE_TYPES,
  COMPANY_CERTIFICATES,
  SHAREHOLDER_CERTIFICATES,
} from '../lib/registration';
import { FormRow, needed, RowAction } from './FormRow';
import { ChoiceField, DateField, PhotoFields, type PhotoName } from './fields';

export type RowOptions = {
  /** Whether the form can be filled in, or only read. */
  enabled: boolean;
  /**
   * Apart from enabled, so that dates can be locked while the texts are open, or the reverse.
   */
  datesEnabled: boolean;
  /** The account is open already, so the wallet gets each picture as soon as it is chosen. */
  registers: boolean;
  /**
   * Only picks the wording of the address row here. The caller chooses between the two lists.
   */
  isCompany: boolean;
};

type Row = FormFieldDescriptor;

/**
 * The name belongs to the row. An element that holds a field gets its own name as a prop, as
 * DateField does.
 */
const component = (name: string, element: ComponentDescriptor['component']): Row => ({
  type: 'component',
  name,
  component: element,
});

/** Functions that make the rows of the form, enabled or not. */
function rowsFor({ enabled, datesEnabled, registers }: RowOptions) {
  return {
    // The extra settings are spread last and replace whole properties. A row that passes its own
    // rules thus loses the required rule made from the message, and one that passes editable no
    // longer follows enabled.
    input: (name: string, text: string, message?: string, more: Partial<TextDescriptor> = {}) =>
      needed({
        name,
        text,
        editable: enabled,
        rules: message ? [{ required: true, message }] : undefined,
        ...more,
      }),
    date: (name: string, label: string, mayLast = false) =>
      component(
        name,
        <DateField name={name} label={label} enabled={datesEnabled} mayLast={mayLast} />,
      ),
    // Giving a text for other also marks the row as needed; there is no way to set one without the
    // other.
    choice: (name: string, label: string, choices: typeof CERTIFICATE_TYPES, other?: string) =>
      component(
        name,
        <ChoiceField
          name={name}
          title={label}
          data={choices}
          disabled={!enabled}
          isNeeded={other !== undefined}
          other={other}
        />,
      ),
    // One row can hold several pictures. Their values are read under the names in the list, such
    // as certfront, not under the row's name.
    photos: (name: string, ...photos: { name: PhotoName; label: string }[]) =>
      component(name, <PhotoFields photos={photos} enabled={enabled} registers={registers} />),
  };
}

const ID_PHOTOS = [
  { name: 'certfront', label: '证件照正面' },
  { name: 'certback', label: '证件照反面' },
] as const;

/**
 * Both kinds of account keep the address in the same field, so only the words differ.
 */
const addressOf = (isCompany: boolean) => (isCompany ? '企业经营地址' : '身份证地址');

/**
 * The two customercertexpiry fields hold the dates of the person's certificate here, but those of
 * the business licence in companyRows.
 */
export function personRows(options: RowOptions): Row[] {
  const { input, date, choice, photos } = rowsFor(options);
  const address = addressOf(options.isCompany);
  return [
    choice('customercerttype', '证件类型', CERTIFICATE_TYPES),
    input('idcardno', '证件号码', '请填写证件号码!'),
    input('address', address, `请填写${address}!`),
    photos('photos', ...ID_PHOTOS),
    date('customercertexpiry', '证件有效期开始日期'),
    date('customercertexpiryend', '证件有效期到期日期', true),
  ];
}

type CompanyOptions = RowOptions & {
  /** The company's kind of certificates: "1" has three numbers, the others have one. */
  certificates: string;
  /**
   * The numbers become part of field names and may have gaps, such as 0, 1, 3, so they don't tell
   * a block's position.
   */
  people: Record<BlockKind, Blocks>;
  onAdd: (kind: BlockKind) => void;
  onDrop: (kind: BlockKind) => void;
};

/**
 * With certificates "1" the tax and organisation numbers get rows too. With "2" they are left out
 * and the licence number is labelled as the unified code; with "3" they are left out and the label
 * stays that of a licence.
 */
export function companyRows(options: CompanyOptions): Row[] {
  const { certificates, people, onAdd, onDrop } = options;
  const { input, date, choice, photos } = rowsFor(options);
  const address = addressOf(options.isCompany);
  const buttons = (kind: BlockKind, text: string) =>
    component(
      `${kind}Buttons`,
      <FormRow isNeeded>
        <View style={styles.buttons}>
          <RowAction text={text} onPress={() => onAdd(kind)} />
          <RowAction text="删除" onPress={() => onDrop(kind)} />
        </View>
      </FormRow>,
    );
  // A separator precedes each block but the first, judged by place and not by number: blocks 0, 1,
  // 3 get beneficiary1 and beneficiary3. Without the underscore these names can't clash with those
  // of fields.
  return [
    choice('corpcerttype', '企业证件类型', COMPANY_CERTIFICATES),
    input('address', address, `请填写${address}`),
    photos('licence', { name: 'buslicense', label: '营业执照' }),
    date('customercertexpiry', '发证(成立)日期'),
    date('customercertexpiryend', '营业执照到期日期', true),
    input('businesslicenseno', certificates === '2' ? '社会统一信用代码' : '营业执照号'),
    ...(certificates === '1'
      ? [input('taxregno', '税务登记号'), input('orgcodecertno', '组织机构代码')]
      : []),
    input('legalperson', '法人代表姓名'),
    input('legalpersonphone', '法人代表联系电话', undefined, {
      keyboardType: 'phone-pad',
      rules: [{ pattern: MOBILE_NUMBER_REG, message: '法人代表手机号码不正确!' }],
    }),
    choice('customercerttype', '证件类型', CERTIFICATE_TYPES),
    input('idcardno', '证件号码', '请填写证件号码!'),
    photos('photos', ...ID_PHOTOS),
    date('corpratecertexpiry', '法人代表证件开始日期'),
    date('corpratecertexpiryend', '法人代表证件到期日期', true),
    input('legalpersonhomeaddress', '法人代表户籍地址'),
    buttons('beneficiary', '增加受益人'),
    ...people.beneficiary.numbers.flatMap((number, place) => [
      ...(place ? [separator(`beneficiary${number}`)] : []),
      ...beneficiaryRows(options, number),
    ]),
    buttons('shareholder', '增加股东信息'),
    ...people.shareholder.numbers.flatMap((number, place) => [
      ...(place ? [separator(`shareholder${number}`)] : []),
      ...shareholderRows(options, number),
    ]),
  ];
}

const separator = (name: string) => component(name, <View style={styles.separator} />);

/**
 * Phone and address stay editable even when enabled is false. There is no row for the certificate
 * type, as toRegistration sends "0" for each beneficiary.
 */
function beneficiaryRows(options: RowOptions, number: number): Row[] {
  const { input, date } = rowsFor(options);
  // For card_no and block 3 this gives beneficiary_card_no3, the pattern by which toRegistration
  // finds the value.
  const name = (field: string) => `beneficiary_${field}${number}`;
  return [
    input(name('name'), '受益人名称', '请填写受益人名称'),
    input(name('card_no'), '受益人证件号', '请填写受益人证件号'),
    date(name('card_start_date'), '发证(成立)日期'),
    date(name('card_end_date'), '证件到期日期', true),
    input(name('phone'), '受益人电话', '请填写受益人电话', {
      editable: true,
      keyboardType: 'phone-pad',
    }),
    input(name('location'), '受益人地址', '请填写受益人地址', { editable: true }),
  ];
}

/**
 * Unlike a beneficiary, a shareholder has a choice of certificate type, and the phone follows
 * enabled like the other texts.
 */
function shareholderRows(options: RowOptions, number: number): Row[] {
  const { input, date, choice } = rowsFor(options);
  const name = (field: string) => `shareholder_${field}${number}`;
  return [
    input(name('name'), '股东名称', '请填写股东名称'),
    choice(name('card_type'), '股东证件类型', SHAREHOLDER_CERTIFICATES, '二代身份证'),
    input(name('card_no'), '股东证件号', '请填写股东证件号'),
    date(name('card_start_date'), '发证(成立)日期'),
    date(name('card_end_date'), '股东证件到期日', true),
    input(name('phone'), '股东联系电话', '请填写股东联系电话', { keyboardType: 'phone-pad' }),
  ];
}

const styles = createStyle({
  buttons: { flexDirection: 'row', marginLeft: 2 },
  separator: { height: 5, backgroundColor: '$fill' },
});
