/** `pageSource` of the income pages when they are opened by a shop that earns by sharing goods. */
export const MARKETING_PLANS = 'MarketingPlans';
/** The platform's `userType` for such a shop. */
export const SHARER = 3 as const;
export const sharerType = ({ pageSource }: { pageSource?: string }) =>
  pageSource === MARKETING_PLANS ? { userType: SHARER } : {};

/** The states of a salesman's tasks, each with a tab of its own. */
export const TASK_STATES = [
  { key: '0', title: '待提报', model: 'create' },
  { key: '1', title: '待审核', model: 'query' },
  { key: '2', title: '被驳回', model: 'edit' },
  { key: '3', title: '已通过', model: 'query' },
] as const;
export type TaskState = (typeof TASK_STATES)[number];
export const UNDER_REVIEW = '1';
export const APPROVED = '3';

export const WITHDRAWAL_STATES = [
  { key: '', title: '全部' },
  { key: '2', title: '已入账' },
  { key: '1', title: '待入账' },
  { key: '3', title: '已失效' },
] as const;
export type WithdrawalStatus = Exclude<(typeof WITHDRAWAL_STATES)[number]['key'], ''>;
