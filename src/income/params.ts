import { hidden, id, needed, oneOf, record, text } from '@/kernel/param';
import { MARKETING_PLANS } from './constants';

/** Opened by a shop that earns by sharing; by default they serve a salesman. */
const variant = { pageSource: oneOf(MARKETING_PLANS) };

/** What it asks for its lists pass on: a link could ask for anything. */
export const taskFields = {
  id: needed(id),
  taskName: hidden(text),
  taskDetails: hidden(text),
};
const task = needed(record(taskFields));

export const incomeParams = {
  IncomeDetail: variant,
  Withdrawal: variant,
  WithdrawalTrace: variant,
  /** The platform tells the rest: a card's number has no place in an address. */
  AccountDetail: { accountInfo: record({ id: needed(id) }) },
  TaskDetail: { task },
  CurTaskHandle: { task },
  /** The salesman's part in a task. */
  TasViewHandle: {
    param: needed(record({ ...taskFields, model: needed(oneOf('create', 'edit', 'query')) })),
  },
};

type IncomeParams = typeof incomeParams;
declare module '@/kernel/routes' {
  interface RouteParams extends IncomeParams {}
}
