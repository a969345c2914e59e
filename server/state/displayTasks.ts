import type { TaskStatus } from '@/displaytasks/taskStatus';

/** A display task for shops. */
export type PublishedTask = {
  id: number;
  name: string;
  operatorId: number;
  /** The shops that can receive it. */
  shopIds: number[];
  skuIds: number[];
  /** The coupon with which it is rewarded. */
  couponId: number;
  places: number;
  applyFrom: number;
  applyTo: number;
  cardFrom: number;
  cardTo: number;
  /** Only orders that were signed for after this time count. */
  orderEffectAt: number;
  totalCard: number;
  perWeekCard: number;
  /** Days on which shops can check in: 1 is Monday, 7 is Sunday. */
  weekDays: number[];
  description: string;
  guides: string[];
};

export type ShopTask = {
  id: number;
  taskId: number;
  shopId: number;
  userId: number;
  joinedAt: number;
  checkIns: { at: number; images: string[] }[];
  /** The end of a task. Without it, the check-ins tell whether it is in progress or waits for its review. */
  end?: {
    status: Extract<TaskStatus, 1 | 3 | -3>;
    reason?: string;
    /** Who has cancelled it: −1 the shop, −2 the supplier. */
    by?: -1 | -2;
  };
};

export type DisplayTasksState = { displayTasks: PublishedTask[]; shopTasks: ShopTask[] };

export const createDisplayTasks = (): DisplayTasksState => ({ displayTasks: [], shopTasks: [] });
