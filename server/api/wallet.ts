/*
 * Lets a user open a wallet, look at its balance and statement, withdraw money, change the bank
 * card and close it. Handlers that can't work without a wallet start from `ownWallet`, which
 * refuses; those for which having none is a normal case use `findWallet`. A withdrawal and a
 * change of card each need an SMS code, which an earlier call sends to the phone stored in the
 * wallet. The two kinds of code are kept apart by the purposes 'wallet' and 'card'. Checks come
 * before changes, so a refused call leaves the wallet as it was.
 */
import type {
  BankBranch,
  CardBranch,
  RechargeInstructions,
  Registration,
  SettlementAccountInfo,
  StatementPage,
  WalletAccount,
} from '@/wallet/api';
import { type Call, Refusal, type Routes, userOf } from '../call';
import { branches } from '../data/banks';
import { walletBalance } from '../rules/money/balances';
import { dueFor, WALLET_CHANNEL } from '../rules/money/money';
import { statementOf } from '../rules/money/walletStatement';
import { findPurchase } from '../rules/orders/purchases';
import { pageOf } from '../rules/pages';
import { nextId } from '../state/ids';
import type { Wallet } from '../state/wallets';
import { sendSms, takeSms } from './codes';

/**
 * The paths continue without a slash, so adding `Tools/verifyCode` gives a path that ends in
 * `masgetBankaccountTools/verifyCode`.
 */
const WALLET = '/api/wallet/web/masgetBankaccount';

/** The in-app wallet. */
export const walletRoutes: Routes = {
  'GET /api/pay/center/premasgetpay': (call) => {
    const purchase = findPurchase(call.state, Number(call.query.orderId));
    // Another buyer's purchase is refused as if it didn't exist, so the answer doesn't give away
    // that the id is in use.
    if (purchase.buyerId !== userOf(call).id) throw new Refusal('订单不存在');
    const due = dueFor(call.state, purchase.id);
    if (!due || call.query.payChannel !== WALLET_CHANNEL) throw new Refusal('订单已支付或已关闭');
    return { totalAmount: due.amount };
  },

  [`GET ${WALLET}Tools/userWalletGet`]: (call: Call): WalletAccount => {
    const wallet = findWallet(call);
    // Having no wallet isn't an error here; the other fields are just left out.
    if (!wallet) return { walletnum: '' };
    return {
      walletnum: wallet.number,
      usablebalance: walletBalance(call.state, wallet.userId),
      mobilephone: wallet.mobile,
      userid: wallet.userId,
      accountType: wallet.kind === 'personal' ? '1' : '0',
    };
  },

  [`GET ${WALLET}Tools/verifyCode`]: (call: Call) =>
    sendSms(call, 'wallet', ownWallet(call).mobile),

  [`POST ${WALLET}BankWalletWithdraw/create`]: (call: Call) => {
    const wallet = ownWallet(call);
    const { txnamount, authcode, remark } = call.body;
    const { userId } = wallet;
    // The first test refuses the text '500', 1.5 and NaN, the second 0 and negative numbers. The
    // amount is negated below, so -5 would otherwise be recorded as 5 coming in.
    if (!Number.isSafeInteger(txnamount) || txnamount <= 0) throw new Refusal('提现金额有误');
    // The whole balance may be withdrawn, as only a larger amount is refused.
    if (txnamount > walletBalance(call.state, userId)) throw new Refusal('可提现金额不足');
    // The result isn't used, so only an exception from this call can stop the withdrawal. It
    // therefore has to stay ahead of the push.
    takeSms(call, 'wallet', wallet.mobile, authcode);
    call.state.walletMoves.push({
      at: Date.now(),
      userId,
      amount: -txnamount,
      type: 'withdrawal',
      remark: remark && String(remark),
    });
    return true;
  },

  [`GET ${WALLET}BankWalletWater/page`]: (call: Call): StatementPage => {
    // Days are compared as texts. By default the range is open: '' sorts before every day, and '9'
    // after any year that starts with a smaller digit.
    const { chargeuptype, begincreatedtime = '', endcreatedtime = '9' } = call.query;
    const rows = statementOf(call.state, ownWallet(call)).filter((row) => {
      // A row without a time gets an empty day, which passes only if no first day is asked for.
      const day = row.businesstime?.slice(0, 10) ?? '';
      const isKind = !chargeuptype || row.chargeuptype === chargeuptype;
      return isKind && day >= begincreatedtime && day <= endcreatedtime;
    });
    return { data: pageOf(rows, call.query, 10), total: rows.length };
  },

  [`GET ${WALLET}Tools/rechargeHowto4App`]: (call: Call): RechargeInstructions => ({
    bankName: '华北商业银行朝阳支行',
    bankaccountName: '小禾集（北京）供应链管理有限公司备付金',
    bankaccountNo: '3131000001010088',
    contentTemplate: `请使用户名为“${ownWallet(call).accountName}”的银行账户转账至以下账户，资金将在到账后 10 分钟内计入您的钱包余额。`,
  }),

  [`GET ${WALLET}Tools/bankaccountQuery`]: (call: Call): CardBranch => {
    // Called only to refuse guests; the user himself isn't needed.
    userOf(call);
    const number = String(call.query.bankaccount ?? '');
    if (!/^\d{16,19}$/.test(number)) throw new Refusal('银行卡号有误，请核对后重新查询');
    // The last four digits pick the branch, so a card number gets the same answer each time. With
    // 45 branches, a number ending in 1234 gives 1234 % 45 = 19, the branch with id 20.
    const { bankname, bankcode } = branches[Number(number.slice(-4)) % branches.length] ?? {};
    return { bankname, bankcode };
  },

  [`GET ${WALLET}Tools/bankcodeGet`]: (call: Call): { rows: BankBranch[]; total: number } => {
    userOf(call);
    const { bankkeyword = '', provincename = '', cityname = '', pagenum, pagesize } = call.query;
    // Provinces are stored without their suffix, so 浙江省 has to become 浙江 to be found. Cities are
    // stored with 市, and the shortened name still matches as a part of it. A filter that is left
    // out matches every branch.
    const found = branches.filter(
      ({ bankname, province, city }) =>
        (bankname.includes(bankkeyword) || bankkeyword === '银行') &&
        province.includes(provincename.replace(/[省市]$/, '')) &&
        city.includes(cityname.replace(/市$/, '')),
    );
    return {
      rows: pageOf(found, { pageNo: pagenum, pageSize: pagesize }, 10),
      total: found.length,
    };
  },

  [`POST ${WALLET}UserInfo/imageUpload`]: (call: Call) => {
    userOf(call);
    if (!call.body.fileurl) throw new Refusal('请上传图片');
    return true;
  },

  [`POST ${WALLET}UserInfo/createAccountUserInfo`]: (call: Call) => {
    // Keeps to one wallet per user, on which `findWallet` relies, as it returns the first match.
    if (findWallet(call)) throw new Refusal('您已经开通了钱包账户');
    const { id: userId } = userOf(call);
    const number = `WX${userId}${nextId(call.state)}`;
    // `holderOf` throws on incomplete data before anything is pushed. Its result has neither
    // `userId` nor `number`, so the spread can't overwrite them.
    call.state.wallets.push({ userId, number, ...holderOf(call.body) });
    return true;
  },

  [`POST ${WALLET}UserInfo/updateUserInfo`]: (call: Call) => {
    const wallet = ownWallet(call);
    const holder = holderOf(call.body);
    // Otherwise, anybody holding the phone could withdraw the money.
    if (holder.mobile !== wallet.mobile || holder.bankAccount !== wallet.bankAccount)
      throw new Refusal('更换手机号或银行卡需要验证原手机号');
    // Phone and account number are equal by now, so this can change only the kind, the name and
    // the branch.
    Object.assign(wallet, holder);
    return true;
  },

  [`GET ${WALLET}UserInfo/viewUserInfo`]: (
    call: Call,
  ): { masgetBankaccountBankWalletInfoResponse: SettlementAccountInfo | null } => {
    const wallet = findWallet(call);
    return {
      masgetBankaccountBankWalletInfoResponse: wallet
        ? {
            accountname: wallet.accountName,
            bankaccount: wallet.bankAccount,
            bankcode: wallet.bankCode,
            bank: wallet.bank,
            walletnum: wallet.number,
            status: '2',
            usablebalance: walletBalance(call.state, wallet.userId),
            bindcardflag: '1',
          }
        : null,
    };
  },

  [`POST ${WALLET}Tools/codeAuthSend`]: (call: Call) => {
    const { mobile } = ownWallet(call);
    if (call.body.mobilephone !== mobile) throw new Refusal('请使用钱包预留的手机号接收验证码');
    return sendSms(call, 'card', mobile);
  },

  [`POST ${WALLET}UserInfo/updateCashaccount`]: (call: Call) => {
    const wallet = ownWallet(call);
    const { bankaccount, bank, bankcode, authcode } = call.body;
    // A wrong card is refused before the code is taken.
    checkCard(call.body);
    takeSms(call, 'card', wallet.mobile, authcode);
    Object.assign(wallet, { bankAccount: bankaccount, bank, bankCode: bankcode });
    return true;
  },

  [`POST ${WALLET}BankWallet/cancellation`]: (call: Call) => {
    const wallet = ownWallet(call);
    if (call.body.walletnum !== wallet.number) throw new Refusal('钱包账户不存在');
    // Any balance other than 0 prevents closing.
    if (walletBalance(call.state, wallet.userId))
      throw new Refusal('请先将余额全部提现，再注销结算户');
    // Compares by identity, which works as `wallet` comes from this same array. The entries in
    // `walletMoves` stay.
    call.state.wallets = call.state.wallets.filter((each) => each !== wallet);
    return true;
  },
};

/**
 * Guests are refused by `userOf`, so undefined means a user who is logged in but has no wallet.
 */
const findWallet = (call: Call): Wallet | undefined => {
  const { id } = userOf(call);
  return call.state.wallets.find(({ userId }) => userId === id);
};

function ownWallet(call: Call): Wallet {
  const wallet = findWallet(call);
  if (!wallet) throw new Refusal('您还没有开通钱包账户');
  return wallet;
}

/** Checks that a bank card's branch exists, as money sent to a wrong branch is lost. */
function checkCard({ bankaccount, bank, bankcode }: Partial<Registration>) {
  // `String` turns a missing number into 'undefined', which fails the test like any other text.
  if (!/^\d{8,30}$/.test(String(bankaccount))) throw new Refusal('银行账号有误');
  const branch = branches.find((each) => each.bankcode === bankcode);
  // `bank` has to be the branch's full name: code 313100000101 goes with 华北商业银行朝阳支行, and 华北商业银行
  // alone is refused.
  if (branch?.bankname !== bank) throw new Refusal('开户支行与联行号不一致');
}

/**
 * Turns the client's record into the wallet's fields. Opening and updating both use it, so the
 * same checks hold for both.
 */
function holderOf(record: Registration): Omit<Wallet, 'userId' | 'number'> {
  checkCard(record);
  // Only the text '0' means a company; any other value, or none, is treated as a person.
  const isCompany = record.accounttype === '0';
  // The business licence is added for companies only, so that a person isn't refused for lacking
  // one.
  const pictures = [record.certfront, record.certback, ...(isCompany ? [record.buslicense] : [])];
  if (!record.accountname || !record.idcardno || !pictures.every(Boolean))
    throw new Refusal('开户资料不完整');
  // The lists are read only for a company, so a person's record may come without them.
  if (isCompany && !(record.beneficiaryInfos.length && record.shareholderInfos.length))
    throw new Refusal('请填写受益人和股东信息');
  return {
    kind: isCompany ? 'enterprise' : 'personal',
    mobile: record.mobilephone,
    accountName: record.accountname,
    bankAccount: record.bankaccount,
    bank: record.bank,
    bankCode: record.bankcode,
  };
}
