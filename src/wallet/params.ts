import { flag, hidden, id, list, needed, number, oneOf, record, text } from '@/kernel/param';

/** Numbers of cards, wallets and people never show in the browser's address. */
const secret = hidden(text);

const statementRow = record({
  ordernumber: text,
  waternum: text,
  walletnum: secret,
  raccountname: text,
  summary: text,
  chargeuptype: text,
  amount: number,
  lastbalance: number,
  curbalance: number,
  watertype: text,
  watertypename: text,
  businesstime: text,
});

const choices = list(record({ key: text, value: text }));

const beneficiary = record({
  beneficiary_name: text,
  beneficiary_card_type: text,
  beneficiary_card_no: secret,
  beneficiary_card_start_date: text,
  beneficiary_card_end_date: text,
  beneficiary_phone: secret,
  beneficiary_location: text,
});

const shareholder = record({
  shareholder_name: text,
  shareholder_card_type: text,
  shareholder_card_no: secret,
  shareholder_card_start_date: text,
  shareholder_card_end_date: text,
  shareholder_phone: secret,
});

/** Everything that the registration of a wallet starts with, the lists to choose from included. */
const registration = record({
  model: oneOf('create', 'edit'),
  isCreate: flag,
  isEdit: flag,
  isOnlyBankEdit: flag,
  isPersonals: flag,
  accounttype: text,
  accountname: text,
  bankaccount: secret,
  bank: text,
  bankcode: text,
  mobilephone: secret,
  industry: text,
  companycategory: text,
  customercerttype: text,
  idcardno: secret,
  address: text,
  customercertexpiry: text,
  customercertexpiryend: text,
  corpcerttype: text,
  businesslicenseno: text,
  taxregno: text,
  orgcodecertno: text,
  legalperson: text,
  legalpersonphone: secret,
  legalpersonhomeaddress: text,
  corpratecertexpiry: text,
  corpratecertexpiryend: text,
  certfront: text,
  certback: text,
  buslicense: text,
  pushRespmsg: text,
  pushBeneficiaryList: list(beneficiary),
  pushShareholderList: list(shareholder),
  pushIndustrymapList: choices,
  pushEnterpriseIndustrymapList: choices,
  pushCompanycategorymapList: choices,
});

export const walletParams = {
  YLQBPay: { orderId: needed(id), payChannel: text },
  YLQBDetail: {
    param: record({ usablebalance: number, bankaccount: secret, mobilephone: secret }),
  },
  YLQBDetailInfo: { param: statementRow },
  YLQBRechargeHowto: {
    param: record({
      bankName: text,
      bankaccountName: text,
      bankaccountNo: secret,
      contentTemplate: text,
    }),
  },
  YlqbAuth: { param: registration },
  /** What the search for a branch starts with. */
  YLQBBankCodeList: { param: record({ bankaccounts: secret, banks: text }) },
  BankModify: {
    param: record({
      bankaccounts: secret,
      mobilephone: secret,
      userid: text,
      walletnum: secret,
      accountType: text,
    }),
  },
};

type WalletParams = typeof walletParams;
declare module '@/kernel/routes' {
  interface RouteParams extends WalletParams {}
}
