import type { FormValues } from '@/components/form/formStore';
import { formatDate } from '@/kernel/format';
import type { ScreenProps } from '@/kernel/routes';
import { serverNow } from '@/kernel/serverClock';
import type { AccountType, BeneficiaryInfo, Registration, ShareholderInfo } from '../api';
import type { BankCard } from './useBankCard';

/** The parameters with which the form is opened. */
export type RegistrationStart = NonNullable<ScreenProps<'YlqbAuth'>['route']['params']['param']>;

type Choice = { label: string; value: string };

export const ACCOUNT_TYPES: readonly Choice[] = [
  { label: '个人账户', value: '1' },
  { label: '企业账户', value: '0' },
];
export const CERTIFICATE_TYPES: readonly Choice[] = [
  { label: '身份证', value: '1' },
  { label: '护照', value: '2' },
  { label: '港澳通行证', value: '3' },
  { label: '台湾往来大陆通行证', value: '4' },
  { label: '临时身份证', value: '5' },
];
export const COMPANY_CERTIFICATES: readonly Choice[] = [
  { label: '三证三号', value: '1' },
  { label: '三证合一', value: '2' },
  { label: '个体工商户', value: '3' },
];
export const SHAREHOLDER_CERTIFICATES: readonly Choice[] = [
  { label: '二代身份证', value: '0' },
  { label: '统一信用代码', value: '252' },
  { label: '营业执照', value: '211' },
];

export const LONG_TERM = '2099-12-31';

/**
 * The first value of a date. For a new account it is today. For an open one it is blank, as the real date
 * isn't known here: today would look like it, and would replace it in the wallet.
 */
export const unknownDate = ({ model }: Pick<RegistrationStart, 'model'>) =>
  model === 'create' ? formatDate(serverNow(), 'day') : '';

/** The text fields for one person. In the form, the number of the person's block is added to each name. */
const BENEFICIARY = ['name', 'card_no', 'phone', 'location'] as const;
const SHAREHOLDER = ['name', 'card_no', 'phone'] as const;

export type BlockKind = 'beneficiary' | 'shareholder';

/** The blocks for people of a company: the numbers of those in the form, and that of the next one. */
export type Blocks = { numbers: number[]; next: number };

export const startBlocks = (count = 0): Blocks => ({
  numbers: Array.from({ length: count }, (_, place) => place),
  next: count,
});
export const addBlock = ({ numbers, next }: Blocks): Blocks => ({
  numbers: [...numbers, next],
  next: next + 1,
});
/** Removes the last block. Its number is not used again. */
export const dropBlock = ({ numbers, next }: Blocks): Blocks => ({
  numbers: numbers.slice(0, -1),
  next,
});

/** The first values of a new block. */
export const blockValues = (kind: BlockKind, number: number, date: string): FormValues => ({
  [`${kind}_card_type${number}`]: '0',
  [`${kind}_card_start_date${number}`]: date,
  [`${kind}_card_end_date${number}`]: date,
});

/** The default choice of a list: the first one for a new account, none for an open one. */
export const firstOf = (
  { model }: Pick<RegistrationStart, 'model'>,
  choices: readonly { key?: string }[] = [],
) => (model === 'create' ? (choices[0]?.key ?? '') : '');

/** The first values of the form. They include all choices, so that these survive a login before sending. */
export function startValues(start: RegistrationStart): FormValues {
  const isPerson = start.isPersonals ?? true;
  const industries = isPerson ? start.pushIndustrymapList : start.pushEnterpriseIndustrymapList;
  const date = unknownDate(start);
  const people = (kind: BlockKind, list: readonly object[] = []) =>
    Object.assign(
      {},
      ...list.map((person, number) => ({
        ...blockValues(kind, number, date),
        ...Object.fromEntries(
          Object.entries(person).map(([name, value]) => [name + number, value]),
        ),
      })),
    );
  const picture = (url: string | undefined) => (url ? [url] : []);
  return {
    accounttype: start.accounttype === '0' ? '0' : '1',
    isPerson,
    people: {
      beneficiary: startBlocks(start.pushBeneficiaryList?.length),
      shareholder: startBlocks(start.pushShareholderList?.length),
    },
    bankaccount: start.bankaccount,
    bank: start.bank,
    bankcode: start.bankcode,
    accountname: start.accountname,
    mobilephone: start.mobilephone,
    idcardno: start.idcardno,
    address: start.address,
    businesslicenseno: start.businesslicenseno,
    taxregno: start.taxregno,
    orgcodecertno: start.orgcodecertno,
    legalperson: start.legalperson,
    legalpersonphone: start.legalpersonphone,
    legalpersonhomeaddress: start.legalpersonhomeaddress,
    industry: start.industry ?? firstOf(start, industries),
    customercerttype: start.customercerttype ?? '1',
    corpcerttype: start.corpcerttype ?? '1',
    customercertexpiry: start.customercertexpiry ?? date,
    customercertexpiryend: start.customercertexpiryend ?? date,
    corpratecertexpiry: start.corpratecertexpiry ?? date,
    corpratecertexpiryend: start.corpratecertexpiryend ?? date,
    certfront: picture(start.certfront),
    certback: picture(start.certback),
    buslicense: picture(start.buslicense),
    ...people('beneficiary', start.pushBeneficiaryList),
    ...people('shareholder', start.pushShareholderList),
  };
}

export type RegistrationState = {
  accountType: AccountType;
  /** The form shows the fields for a person, not those for a company. */
  isPerson: boolean;
  card: BankCard;
  companycategory: string;
  beneficiaries: Blocks;
  shareholders: Blocks;
};

const text = (value: unknown): string => (value === undefined || value === null ? '' : `${value}`);

/** The record to send. `valueAt` also reads fields that are hidden. */
export function toRegistration(
  valueAt: (name: string) => unknown,
  state: RegistrationState,
): Registration {
  const { accountType, isPerson, card, companycategory, beneficiaries, shareholders } = state;
  const isCompany = accountType === '0';
  const read = (name: string) => text(valueAt(name));
  const threeNumbers = isCompany && read('corpcerttype') === '1';
  const typed = (names: readonly string[]) =>
    Object.fromEntries(names.map((name) => [name, read(name)]));
  const of = (kind: BlockKind, number: number) => (name: string) =>
    read(`${kind}_${name}${number}`);
  const company = [
    'businesslicenseno',
    'legalperson',
    'legalpersonphone',
    'legalpersonhomeaddress',
    ...beneficiaries.numbers.flatMap((number) =>
      BENEFICIARY.map((name) => `beneficiary_${name}${number}`),
    ),
    ...shareholders.numbers.flatMap((number) =>
      SHAREHOLDER.map((name) => `shareholder_${name}${number}`),
    ),
  ];
  const [certfront, certback, buslicense] = ['certfront', 'certback', 'buslicense'].map((name) =>
    text((valueAt(name) as string[] | undefined)?.[0]),
  );
  return {
    ...typed(isPerson ? [] : company),
    ...card,
    accounttype: accountType,
    accountname: read('accountname').trim(),
    mobilephone: read('mobilephone'),
    idcardno: read('idcardno').trim(),
    address: read('address'),
    customercerttype: read('customercerttype'),
    corpcerttype: read('corpcerttype'),
    taxregno: threeNumbers ? read('taxregno') : '',
    orgcodecertno: threeNumbers ? read('orgcodecertno') : '',
    customercertexpiry: read('customercertexpiry'),
    customercertexpiryend: read('customercertexpiryend'),
    corpratecertexpiry: read('corpratecertexpiry'),
    corpratecertexpiryend: read('corpratecertexpiryend'),
    industry: read('industry'),
    companycategory,
    certfront: certfront ?? '',
    certback: certback ?? '',
    buslicense: buslicense ?? '',
    beneficiaryInfos: (isCompany ? beneficiaries.numbers : []).map((number): BeneficiaryInfo => {
      const own = of('beneficiary', number);
      return {
        beneficiary_name: own('name'),
        beneficiary_card_type: '0',
        beneficiary_card_no: own('card_no'),
        beneficiary_card_start_date: own('card_start_date'),
        beneficiary_card_end_date: own('card_end_date'),
        beneficiary_phone: own('phone'),
        beneficiary_location: own('location'),
      };
    }),
    shareholderInfos: (isCompany ? shareholders.numbers : []).map((number): ShareholderInfo => {
      const own = of('shareholder', number);
      return {
        shareholder_name: own('name'),
        shareholder_card_type: own('card_type'),
        shareholder_card_no: own('card_no'),
        shareholder_card_start_date: own('card_start_date'),
        shareholder_card_end_date: own('card_end_date'),
        shareholder_phone: own('phone'),
      };
    }),
  };
}

/** The message for the first field that is missing in a record; undefined if it is complete. */
export function missingIn(record: Registration): string | undefined {
  const isEmpty = (name: string) => !text(record[name]).trim();
  const isCompany = record.accounttype === '0';
  const kind = record.corpcerttype;
  const checks: [isMissing: boolean, message: string][] = [
    [isEmpty('accountname'), '账户名不能为空!'],
    [isEmpty('bankaccount'), '银行账号不能为空!'],
    [isEmpty('bank'), '无开户支行信息!'],
    [isEmpty('bankcode'), '无联行号信息'],
    [isEmpty('idcardno'), '证件号不能为空!'],
    [isEmpty('address'), isCompany ? '企业经营地址不能为空!' : '身份证地址不能为空!'],
    [isEmpty('certfront'), '证件正面照不能为空!'],
    [isEmpty('certback'), '证件反面照不能为空!'],
  ];
  if (isCompany)
    checks.push(
      [isEmpty('buslicense'), '营业执照图片不能为空!'],
      [
        isEmpty('businesslicenseno'),
        kind === '2' ? '社会统一信用代码不能为空!' : '营业执照号不能为空!',
      ],
      [kind === '1' && isEmpty('taxregno'), '税务登记号不能为空!'],
      [kind === '1' && isEmpty('orgcodecertno'), '组织机构代码不能为空!'],
      [isEmpty('legalperson'), '法人代表姓名不能为空!'],
      [isEmpty('legalpersonphone'), '法人代表联系电话不能为空!'],
      [isEmpty('legalpersonhomeaddress'), '法人代表户籍地址不能为空!'],
      [!record.beneficiaryInfos.length, '至少有一位受益人!'],
      [!record.shareholderInfos.length, '至少有一位股东!'],
    );
  return checks.find(([isMissing]) => isMissing)?.[1];
}
