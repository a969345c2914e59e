import type { TaskStatistics } from './api';
import { TAB_KEYS, type TaskStatus } from './taskStatus';

type TabItem = {
  key: TaskStatus;
  name: string;
  bgColor: string;
  color: string;
  /** The field with the number of tasks on this tab. */
  numKey: keyof TaskStatistics;
};

const ORANGE = { bgColor: '#FFF7E8', color: '#FF7D00' };
const RED = { bgColor: '#FFECE8', color: '#F51E1D' };

/** The tabs of the list, from left to right. */
export const TAB_ITEMS: readonly TabItem[] = [
  { key: TAB_KEYS.RECEIVE, name: '可领取', ...RED, numKey: 'waitReceiveCount' },
  { key: TAB_KEYS.PROCESSING, name: '进行中', ...ORANGE, numKey: 'underwayCount' },
  { key: TAB_KEYS.AUDITING, name: '待审核', ...ORANGE, numKey: 'waitAuditCount' },
  {
    key: TAB_KEYS.PASS,
    name: '已通过',
    bgColor: '#E8FFEA',
    color: '#00B42A',
    numKey: 'passCount',
  },
  { key: TAB_KEYS.REJECT, name: '已驳回', ...RED, numKey: 'rejectedCount' },
  {
    key: TAB_KEYS.CANCELED,
    name: '已取消',
    bgColor: '#F7F8FA',
    color: '#4E5969',
    numKey: 'cancelCount',
  },
];

export const tabOf = (status: number | undefined) => TAB_ITEMS.find(({ key }) => key === status);

/** The values of `cardType` with which the shop can't check in now. With any other it can. */
export const CARD_DONE = 2;
export const CARD_CLOSED = 3;

/** Who has cancelled a task. */
export const CANCELLERS: Record<number, string> = { [-1]: '门店取消', [-2]: '供应商取消' };
