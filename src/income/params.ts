import { hidden, id, needed, oneOf, record, text } from '@/kernel/param';
import { MARKETING_PLANS } from './constants';

/** Set by a shop that earns by sharing goods; without it the pages serve a salesman. */
const variant = { pageSource: oneOf(MARKETING_PLANS) };

/** Links only bring the id, as they could describe any task. The list passes on the rest. */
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
  /** Only the id is passed, as a card's number has no place in an address. */
  AccountDetail: { accountInfo: record({ id: needed(id) }) },
  TaskDetail: { task },
  CurTaskHandle: { task },
  /** `id` is that of the salesman's own record of the task. */
  TasViewHandle: {
    param: needed(record({ ...taskFields, model: needed(oneOf('create', 'edit', 'query')) })),
  },
};

type IncomeParams = typeof incomeParams;
declare module '@/kernel/routes' {
  interface RouteParams extends IncomeParams {}
}
