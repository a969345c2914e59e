/*
 * Declares which parameters the wallet's routes take, and adds their types to the route map of the
 * whole app. Small readers for single values are combined into records and lists, which the routes
 * at the end use. The same object thus serves at run time and as the source of types such as
 * RegistrationStart, so a field added here also reaches the screens' types.
 */
import {
  type FieldsOf,
  flag,
  hidden,
  id,
  list,
  needed,
  number,
  oneOf,
  record,
  text,
} from '@/kernel/param';
import type { BeneficiaryInfo, ShareholderInfo, WalletStatementRow } from './api';

/**
 * The satisfies clause makes the compiler compare these fields with the API's type without
 * widening the record's own type.
 */
const statementRow = record({
  ordernumber: text,
  waternum: text,
  walletnum: text,
  raccountname: text,
  summary: text,
  chargeuptype: text,
  amount: number,
  lastbalance: number,
  curbalance: number,
  watertype: text,
  watertypename: text,
  businesstime: text,
} satisfies FieldsOf<WalletStatementRow>);

/**
 * The key is what gets stored: firstOf takes the key of the first choice as the default industry.
 */
const choices = list(record({ key: text, value: text }));

/**
 * startValues adds the block's number to each of these keys, so beneficiary_name of the first
 * person fills the field beneficiary_name0. A renamed key would leave its field unfilled.
 */
const beneficiary = record({
  beneficiary_name: text,
  beneficiary_card_type: text,
  beneficiary_card_no: text,
  beneficiary_card_start_date: text,
  beneficiary_card_end_date: text,
  beneficiary_phone: text,
  beneficiary_location: text,
} satisfies FieldsOf<BeneficiaryInfo>);

const shareholder = record({
  shareholder_name: text,
  shareholder_card_type: text,
  shareholder_card_no: text,
  shareholder_card_start_date: text,
  shareholder_card_end_date: text,
  shareholder_phone: text,
} satisfies FieldsOf<ShareholderInfo>);

/** The wallet's owner and the card to which it pays out. Links can't set them, as they could name a thief. */
const holder = {
  accountname: hidden(text),
  bankaccount: hidden(text),
  bank: hidden(text),
  bankcode: hidden(text),
  mobilephone: hidden(text),
  idcardno: hidden(text),
  address: hidden(text),
  customercertexpiry: hidden(text),
  customercertexpiryend: hidden(text),
  businesslicenseno: hidden(text),
  taxregno: hidden(text),
  orgcodecertno: hidden(text),
  legalperson: hidden(text),
  legalpersonphone: hidden(text),
  legalpersonhomeaddress: hidden(text),
  corpratecertexpiry: hidden(text),
  corpratecertexpiryend: hidden(text),
  certfront: hidden(text),
  certback: hidden(text),
  buslicense: hidden(text),
  pushRespmsg: hidden(text),
  pushBeneficiaryList: hidden(list(beneficiary)),
  pushShareholderList: hidden(list(shareholder)),
};

/** The parameters of the registration. Links can only bring its mode and the lists of choices. */
const registration = record({
  ...holder,
  model: oneOf('create', 'edit'),
  isCreate: flag,
  isEdit: flag,
  isOnlyBankEdit: flag,
  isPersonals: flag,
  accounttype: text,
  industry: text,
  companycategory: text,
  customercerttype: text,
  corpcerttype: text,
  pushIndustrymapList: choices,
  pushEnterpriseIndustrymapList: choices,
  pushCompanycategorymapList: choices,
});

export const walletParams = {
  YLQBPay: { orderId: needed(id), payChannel: text },
  YLQBDetailInfo: { param: hidden(statementRow) },
  YlqbAuth: { param: registration },
  /** The card number and bank with which the search for a branch starts. */
  YLQBBankCodeList: { param: hidden(record({ bankaccounts: text, banks: text })) },
};

/**
 * An interface can't extend a typeof expression directly, hence the alias.
 */
type WalletParams = typeof walletParams;
/**
 * Merges into the existing interface, so importing screens get typed parameters for these routes.
 */
declare module '@/kernel/routes' {
  interface RouteParams extends WalletParams {}
}
