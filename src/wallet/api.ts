/*
 * Turns the wallet's actions into requests: reading the account and its statement, finding bank
 * branches, opening or changing the account and withdrawing money. Calls that fill in the user's
 * id themselves go through withUser, which waits until the store knows the user. The two paged
 * queries replace missing answers by an empty page, while the other reads hand null on to the
 * caller. No error is caught here, so a failed request rejects the promise the caller holds.
 */
import { doPay } from '@/domain/payment/api';
import type { Id } from '@/kernel/id';
import { request } from '@/kernel/request';
import { store } from '@/kernel/store';

/**
 * Answer only types the result for the compiler; it doesn't check or change what arrives.
 */
const post = <Answer>(path: string, data: object) =>
  request<Answer>(path, { method: 'POST', data });

/** Hands the user's id to a call, which is made at once where the user is loaded already. */
const withUser = <Answer>(call: (id: Id | undefined) => Promise<Answer>): Promise<Answer> =>
  store.isKnown('user')
    ? call(store.get('user')?.id)
    : store.know('user').then((user) => call(user?.id));

/**
 * Any field may be missing, so an absent balance has to be told apart from a balance of 0.
 */
export type WalletAccount = {
  /** Empty for a user without a wallet. */
  walletnum?: string;
  /** Fen. */
  usablebalance?: number;
  /** SMS codes go to this number. */
  mobilephone?: string;
  userid?: Id;
  accountType?: AccountType;
};

/** "1" a person's account, "0" a company's. */
export type AccountType = '0' | '1';

/**
 * The same id is sent as userCode here, as userId in sendSms and as userid in
 * walletWithdrawCreate, so keep each spelling. Without a user the call is still made, with an
 * undefined id.
 */
export const userWalletGet = () =>
  withUser((userCode) =>
    request<WalletAccount | null>('/api/wallet/web/masgetBankaccountTools/userWalletGet', {
      data: { userCode },
    }),
  );

/** Sends a code to the wallet's mobile number. */
export const sendSms = () =>
  withUser((userId) =>
    request<unknown>('/api/wallet/web/masgetBankaccountTools/verifyCode', { data: { userId } }),
  );

type WalletOrder = { orderId: Id; payChannel: 'masgetpay' };

/**
 * Both the answer and its totalAmount can be missing, which leaves the amount unknown rather than
 * 0.
 */
export const getPremasgetpay = (order: WalletOrder) =>
  request<{ totalAmount?: number } | null>('/api/pay/center/premasgetpay', { data: order });

/**
 * Goes through the shared doPay instead of a request of its own, with the phone and the SMS code
 * added to the order.
 */
export const getPremasgetpayApply = (payment: WalletOrder & { mobile: string; smsCode: string }) =>
  doPay(payment);

/**
 * A withdrawal of 12.50 yuan has a txnamount of 1250. The fields are spread after userid, so one
 * of that name in the argument would replace the user's own id.
 */
export const walletWithdrawCreate = (withdrawal: {
  authcode: string;
  /** Fen. */
  txnamount: number;
  remark?: string;
}) =>
  withUser((userid) =>
    post<unknown>('/api/wallet/web/masgetBankaccountBankWalletWithdraw/create', {
      userid,
      ...withdrawal,
    }),
  );

/** "1" is income, everything else expense. */
export type ChargeType = '' | '1' | '2';

export type WalletStatementRow = {
  ordernumber: string;
  waternum?: string;
  walletnum?: string;
  raccountname?: string;
  summary?: string;
  /**
   * Gives the direction that amount lacks: 500 with "1" is 5.00 yuan received, 500 with "2" is the
   * same sum spent.
   */
  chargeuptype?: string;
  /** Fen, without a sign. */
  amount?: number;
  /** Before and after the entry. */
  lastbalance?: number;
  curbalance?: number;
  watertype?: string;
  watertypename?: string;
  businesstime?: string;
};

export type StatementPage = { data: WalletStatementRow[]; total: number };

export const getWalletDetail = async (query: {
  pageNo: number;
  pageSize: number;
  chargeuptype: ChargeType;
  begincreatedtime: string;
  endcreatedtime: string;
}): Promise<StatementPage> => {
  const path = '/api/wallet/web/masgetBankaccountBankWalletWater/page';
  // A null answer can't be destructured, hence the empty object: null ends up as no rows and a
  // total of 0.
  const { data, total } =
    (await request<Partial<StatementPage> | null>(path, { data: query })) ?? {};
  return { data: data ?? [], total: total ?? 0 };
};

/** How money gets into a wallet. */
export type RechargeInstructions = {
  bankName?: string;
  bankaccountName?: string;
  bankaccountNo?: string;
  contentTemplate?: string;
};

export const getRechargeHowto = () =>
  request<RechargeInstructions | null>('/api/wallet/web/masgetBankaccountTools/rechargeHowto4App');

export type CardBranch = { bankname?: string; bankcode?: string };

/**
 * Finds the branch for a card's number. Even an answer that isn't null may lack the name or the
 * code.
 */
export const bankaccountQuery = (query: { bankaccount: string }) =>
  request<CardBranch | null>('/api/wallet/web/masgetBankaccountTools/bankaccountQuery', {
    data: query,
  });

export type BankBranch = { id: number; hbankname: string; bankname: string; bankcode: string };

export type BranchQuery = {
  bankaccount: string;
  bankkeyword: string;
  provincename: string;
  cityname: string;
};

/**
 * Here the paging fields are pagenum and pagesize, not pageNo and pageSize as in getWalletDetail.
 * The answer's rows are renamed to data, so both functions return the same shape.
 */
export const getBankCodeList = async (pagenum: number, pagesize: number, query: BranchQuery) => {
  const data = { pagenum, pagesize, ...query };
  const answer = await request<{ rows?: BankBranch[]; total?: number } | null>(
    '/api/wallet/web/masgetBankaccountTools/bankcodeGet',
    { data },
  );
  return { data: answer?.rows ?? [], total: answer?.total ?? 0 };
};

/** "3" and "4" are the two sides of an identity card, "1" is a business licence. */
export const imageUploadReq = (picture: { filetype: '1' | '3' | '4'; fileurl: string }) =>
  post<unknown>('/api/wallet/web/masgetBankaccountUserInfo/imageUpload', picture);

export type BeneficiaryInfo = {
  beneficiary_name: string;
  /**
   * Fixed to one kind of paper, whereas a shareholder's card type may be any string.
   */
  beneficiary_card_type: '0';
  beneficiary_card_no: string;
  beneficiary_card_start_date: string;
  beneficiary_card_end_date: string;
  beneficiary_phone: string;
  beneficiary_location: string;
};

export type ShareholderInfo = {
  shareholder_name: string;
  shareholder_card_type: string;
  shareholder_card_no: string;
  shareholder_card_start_date: string;
  shareholder_card_end_date: string;
  shareholder_phone: string;
};

/** What is sent to open a wallet, or to change its holder. */
export type Registration = {
  /**
   * Written in lower case here but accountType in WalletAccount, so the value has to be copied by
   * hand from one to the other.
   */
  accounttype: AccountType;
  accountname: string;
  bankaccount: string;
  bank: string;
  bankcode: string;
  mobilephone: string;
  industry: string;
  companycategory: string;
  customercerttype: string;
  corpcerttype: string;
  idcardno: string;
  address: string;
  customercertexpiry: string;
  customercertexpiryend: string;
  corpratecertexpiry: string;
  corpratecertexpiryend: string;
  taxregno: string;
  orgcodecertno: string;
  certfront: string;
  certback: string;
  buslicense: string;
  beneficiaryInfos: BeneficiaryInfo[];
  /**
   * The index signature below accepts any further name, so the compiler won't report a misspelled
   * extra field, only a missing listed one.
   */
  shareholderInfos: ShareholderInfo[];
  /** Other fields of the form. */
  [field: string]: unknown;
};

/**
 * Takes the same record as updateUserInfo and differs only in the path, so the caller must know
 * whether the wallet is to be opened or changed.
 */
export const createAccountUserInfo = (record: Registration) =>
  post<unknown>('/api/wallet/web/masgetBankaccountUserInfo/createAccountUserInfo', record);

export const updateUserInfo = (record: Registration) =>
  post<unknown>('/api/wallet/web/masgetBankaccountUserInfo/updateUserInfo', record);

export type SettlementAccountInfo = {
  accountname?: string;
  bankaccount?: string;
  /** Of the card's branch. */
  bankcode?: string;
  bank?: string;
  walletnum?: string;
  status?: string;
  /**
   * May arrive as text: convert it before calculating, since "100" + 50 gives "10050".
   */
  usablebalance?: number | string;
  bindcardflag?: string;
};

/**
 * The account sits one level down, and both the answer and that level can be null.
 */
export const viewUserInfo = () =>
  request<{ masgetBankaccountBankWalletInfoResponse?: SettlementAccountInfo | null } | null>(
    '/api/wallet/web/masgetBankaccountUserInfo/viewUserInfo',
  );

export const updateCashaccount = (card: {
  bankaccount: string;
  mobilephone: string;
  bank: string;
  bankcode: string;
  authcode: string;
}) => post<unknown>('/api/wallet/web/masgetBankaccountUserInfo/updateCashaccount', card);

/** `trantype` "4" is for the change of a card. */
export const codeAuthSend = (query: { trantype: '4'; mobilephone: string; bankaccount: string }) =>
  post<unknown>('/api/wallet/web/masgetBankaccountTools/codeAuthSend', query);

/**
 * The caller supplies the id here, as withUser isn't used. walletnum is required although
 * WalletAccount may lack it, so it has to be checked first.
 */
export const cancellation = (wallet: { userid?: Id; walletnum: string }) =>
  post<unknown>('/api/wallet/web/masgetBankaccountBankWallet/cancellation', wallet);
