/*
 * Shows what salesmen and sharing shops have earned, and handles their withdrawals, bank cards and
 * sales tasks. A person may ask in either role: asksAsSharer reads the role from the request, and
 * the handler then takes the plain user or goes through salesmanOf. Commissions are worked out by
 * the income rules and merely paged and renamed here. Cards and withdrawals are filtered by user
 * id. Tasks come in two layers, the task on offer and the salesman's part in it, and after
 * acceptance the part's id is the one that requests carry.
 */
import type { Page } from '@/components/list/requestPage';
import type { SalesmanIncome } from '@/domain/service/salesmen';
import type {
  Bank,
  BankCard,
  IncomeRecord,
  PreIncomeLine,
  PreIncomeTotals,
  SalesmanTask,
  TaskReport,
  WithdrawalInfo,
  WithdrawalRecord,
} from '@/income/api';
import { SHARER } from '@/income/constants';
import type { TaskCount } from '@/usercenter/api';
import { type Call, Refusal, type Routes, userOf } from '../call';
import { banks } from '../data/banks';
import { pageOf } from '../rules/pages';
import {
  type Commission,
  commissionsOf,
  estimateOf,
  incomeOf,
  LEAST_WITHDRAWAL,
  mayWithdraw,
  sumOf,
  withdraw,
} from '../rules/people/income';
import { salesmanOf } from '../rules/people/salesmen';
import {
  offeredTo,
  openPart,
  partsOf,
  receiveSalesTask,
  report,
  stateOf,
  taskOf,
} from '../rules/people/salesTasks';
import { type Month, monthAt, orderedIn } from '../rules/suppliers/salesFigures';
import { nextId } from '../state/ids';
import type { SalesTask } from '../state/income';
import { timeText } from '../time';

const MANAGEMENT = '/api/trade/saleman/management';
const DRAWCASH = '/api/user/web/userDrawcash';
const CARD = '/api/user/web/userBankCard';
const TASK = '/api/user/web/usertask';

/** The income of salesmen and of shops that share goods: commissions, tasks and withdrawals. */
export const incomeRoutes: Routes = {
  [`GET ${MANAGEMENT}/getMyIncome`]: (call): { data: SalesmanIncome } => {
    const isSharer = asksAsSharer(call.query.userType);
    // The role counts twice: it picks whose income is read, and it tells incomeOf which kind of
    // income to work out.
    return { data: incomeOf(call.state, isSharer ? userOf(call) : salesmanOf(call), isSharer) };
  },
  [`GET ${MANAGEMENT}/getMyIncomeInfo`]: (call) =>
    pageOfIncome(call, commissionsOf(call.state, salesmanOf(call), false)),
  'GET /api/trade/buyer/management/getMyIncomeInfo': (call) =>
    pageOfIncome(call, commissionsOf(call.state, userOf(call), true)),

  [`GET ${MANAGEMENT}/getMyIncomePreTotalMoney`]: (call): { data: PreIncomeTotals } => {
    const salesman = salesmanOf(call);
    const month = monthOf(call);
    // estimateOf gets the full list of commissions along with the month, while sumMoney adds up
    // just those ordered in that month.
    const all = commissionsOf(call.state, salesman, false);
    const totalMoney = estimateOf(call.state, salesman, month, all);
    return { data: { totalMoney, sumMoney: sumOf(orderedIn(all, month)) } };
  },
  [`GET ${MANAGEMENT}/getMyIncomePreInfo`]: (call): { data: Page<PreIncomeLine> } => {
    // The same selection that sumMoney is built on, so the lines and that total cover the same
    // orders.
    const all = orderedIn(commissionsOf(call.state, salesmanOf(call), false), monthOf(call));
    // Closed is tested first, so a closed order reads as closed even if it is marked complete.
    const data = pageOf(all, call.query).map(({ order, kind, isComplete, money }) => ({
      orderId: order.id,
      comPriceType: kind === 'own' ? 0 : 1,
      orderTime: timeText(order.placedAt),
      orderType: order.closed ? '已关闭' : isComplete ? '已完成' : '进行中',
      money,
    }));
    return { data: { data, total: all.length } };
  },

  [`GET ${DRAWCASH}/checkUserDrawcashCountBySalemanid`]: (call): WithdrawalInfo => ({
    drawcashDesc:
      '订单完成后，佣金即可提现；任务激励审核通过后即可提现。每月最多提现两次，3 个工作日内到账。',
    drawcashLimit: LEAST_WITHDRAWAL,
    isDrawcash: mayWithdraw(call.state, userOf(call)),
  }),
  // Adds up the withdrawals with status '1', whichever role they were made in; others count as 0.
  // The status is text in the state, so comparing it with the number 1 would match nothing.
  [`GET ${DRAWCASH}/sumUserUnDrawcashBySalemanid`]: (call): number =>
    withdrawalsOf(call).reduce((sum, { amount, status }) => sum + (status === '1' ? amount : 0), 0),
  [`GET ${DRAWCASH}/listBySalesManId`]: (call): Page<WithdrawalRecord> => {
    const { status, userType } = call.query;
    // The role has to match, while the status is optional: without one, withdrawals of whatever
    // status are listed.
    const found = withdrawalsOf(call).filter(
      (each) => each.isSharer === asksAsSharer(userType) && (!status || each.status === status),
    );
    // Shows the first and last four digits of the card: 1234567890123456 becomes 1234 **** ****
    // 3456. The card is the one held by the withdrawal, not looked up among the user's cards, and
    // just the status is taken out of rest.
    const data = pageOf(found, call.query).map(({ card, amount, at, paidAt, ...rest }) => ({
      bankCard: `${card.bankCardNo.slice(0, 4)} **** **** ${card.bankCardNo.slice(-4)}`,
      bankType: card.bankName,
      drawcash: amount,
      status: Number(rest.status),
      createdAt: at,
      approveAt: paidAt,
    }));
    return { data, total: found.length };
  },
  [`POST ${MANAGEMENT}/createUserDraw`]: (call) => {
    // The role arrives as type in this request, not as userType as in the queries above. It must
    // reach withdraw as well, since it decides which income the money is drawn from.
    const isSharer = asksAsSharer(call.body.type);
    const user = isSharer ? userOf(call) : salesmanOf(call);
    return withdraw(call.state, user, call.body.drawcash, isSharer);
  },

  // The card stored first stands for the user; with no card the answer is an empty object rather
  // than a refusal.
  [`GET ${CARD}/view`]: (call): Partial<BankCard> => cardsOf(call)[0] ?? {},
  [`GET ${CARD}/viewList`]: (call): BankCard[] => cardsOf(call),
  [`POST ${CARD}/create`]: (call) => {
    const { id: userId } = userOf(call);
    // Checked before the push, so a refused card isn't stored. The id and owner come from the
    // server, as readCard returns neither.
    const card = readCard(call);
    call.state.bankCards.push({ ...card, id: nextId(call.state), userId });
    return true;
  },
  [`POST ${CARD}/update`]: (call) => {
    const { id: userId } = userOf(call);
    // Both owner and id must match, so another user's card is reported as not existing.
    const card = call.state.bankCards.find(
      (each) => each.userId === userId && each.id === Number(call.body.id),
    );
    if (!card) throw new Refusal('银行卡不存在');
    Object.assign(card, readCard(call));
    return true;
  },
  'GET /api/user/web/bankInfo/list': (): { bankList: Bank[] } => ({
    bankList: banks.map(({ bankName, bankCode }) => ({ bankName, bankCode })),
  }),

  [`GET ${TASK}/getTask`]: (call): SalesmanTask[] =>
    offeredTo(call.state, salesmanOf(call)).map((task) => drawTask(task)),
  [`POST ${TASK}/receiveTask`]: (call) =>
    receiveSalesTask(call.state, salesmanOf(call), Number(call.body.taskId)).id,
  [`GET ${TASK}/getMonthTask`]: (call): SalesmanTask[] => {
    // A task belongs to the month if the two spans overlap, not just if it starts there. For
    // March, with bounds of 1 March and 1 April, a task from 20 February to 5 March is included,
    // and one that starts on 1 April isn't.
    const { from, until } = monthAt(new Date());
    return ownTasks(call)
      .filter(({ task }) => task.from < until && task.until >= from)
      .map(({ task, part }) => drawTask(task, part.id));
  },
  [`GET ${TASK}/getMyTask`]: (call): Page<SalesmanTask> => {
    // Compares text with text: stateOf yields strings such as '3', and query values arrive as
    // strings too.
    const found = ownTasks(call).filter(({ part }) => stateOf(part) === call.query.status);
    const data = pageOf(found, call.query).map(({ task, part }) => drawTask(task, part.id));
    return { data, total: found.length };
  },
  [`GET ${TASK}/getMyTaskCount`]: (call): TaskCount => {
    const own = partsOf(call.state, salesmanOf(call));
    // State '3' is the one counted as finished; total covers the salesman's parts in whatever
    // state.
    return { finished: own.filter((part) => stateOf(part) === '3').length, total: own.length };
  },
  [`GET ${TASK}/getTaskSalesInfo`]: (call): TaskReport => {
    const part = partsOf(call.state, salesmanOf(call)).find(
      ({ id }) => id === Number(call.query.id),
    );
    if (!part) throw new Refusal('任务不存在');
    // new URL puts the server's origin before a bare path and leaves a path that is already a full
    // URL as it is.
    return {
      taskReport: part.report,
      paths: part.paths.map((path) => new URL(path, call.origin).href),
    };
  },
  [`POST ${TASK}/uploadAttachment`]: (call) => {
    const part = openPart(call.state, salesmanOf(call), Number(call.body.taskSalesId));
    // Accepts a list, a single path or nothing: '/a.png' becomes ['/a.png'] and a missing value
    // becomes []. The new list replaces the old one, so pictures sent earlier must be sent again
    // to be kept, and an empty list clears them.
    const paths = [call.body.paths ?? []].flat().map(String);
    if (paths.length > 5) throw new Refusal('最多上传5张图片');
    part.paths = paths;
    return true;
  },
  [`POST ${TASK}/submitTask`]: (call) => {
    // The same kind of id as taskSalesId in uploadAttachment, under another name; both go to
    // openPart.
    const part = openPart(call.state, salesmanOf(call), Number(call.body.id));
    report(part, String(call.body.taskReport ?? ''));
    return true;
  },
};

/**
 * Number makes '1' and 1 equal, as the value comes from a query or from a JSON body. A missing
 * value becomes NaN and counts as a salesman.
 */
const asksAsSharer = (userType: unknown) => Number(userType) === SHARER;

function pageOfIncome({ query }: Call, all: Commission[]): { data: Page<IncomeRecord> } {
  const data = pageOf(all, query).map(({ order, shopName, sold, refunded, money }) => ({
    orderCode: String(order.id),
    orderMoney: sold,
    refundMoney: refunded,
    money,
    buyer: shopName,
    ordertime: timeText(order.placedAt),
  }));
  return { data: { data, total: all.length } };
}

/** Reads a month like "2024-3". */
function monthOf({ query }: Call): Month {
  // Date counts months from 0, hence the minus one: "2024-3" becomes new Date(2024, 2), the first
  // of March. "2024-03" gives the same.
  const [year = 0, month = 0] = String(query.date).split('-').map(Number);
  return monthAt(new Date(year, month - 1));
}

const withdrawalsOf = (call: Call) => {
  const { id } = userOf(call);
  // filter has already made a new array, so reverse doesn't disturb the order in the state. Later
  // entries come first.
  return call.state.withdrawals.filter(({ userId }) => userId === id).reverse();
};

const cardsOf = (call: Call) => {
  const { id } = userOf(call);
  // Filters and strips in one pass: a foreign card becomes an empty array, which flatMap drops,
  // and the user's own cards lose their userId.
  return call.state.bankCards.flatMap(({ userId, ...card }) => (userId === id ? card : []));
};

/**
 * Returns exactly the fields a client may set. The bank's name is taken from the table by its
 * code, so name and code can't disagree. The number must be 12 to 19 digits without spaces. Since
 * it throws on bad input, both callers run it before they write to the state.
 */
function readCard({ body }: Call): Omit<BankCard, 'id'> {
  const { userName, bankCode, bankCardNo } = body;
  const bank = banks.find((each) => each.bankCode === bankCode);
  if (!userName || !bank) throw new Refusal('请填写持卡人和银行');
  if (!/^\d{12,19}$/.test(bankCardNo)) throw new Refusal('银行卡号有误，请核对后重新填写');
  return { userName, bankName: bank.bankName, bankCode, bankCardNo };
}

/** The salesman's tasks, the newest first. */
const ownTasks = (call: Call) =>
  partsOf(call.state, salesmanOf(call))
    .map((part) => ({ part, task: taskOf(call.state, part.taskId) }))
    .reverse();

/**
 * The id defaults to the task's own, as needed for tasks on offer. For accepted tasks callers pass
 * the part's id, which the report and attachment routes expect back.
 */
const drawTask = (task: SalesTask, id = task.id): SalesmanTask => ({
  id,
  taskName: task.name,
  taskDetails: task.details,
  beginDate: task.from,
  endDate: task.until,
  taskBonus: task.bonus,
});
