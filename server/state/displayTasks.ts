import type { TaskStatus } from '@/displaytasks/constants';

/** Published for shops that are to show some goods well. */
export type PublishedTask = {
  id: number;
  name: string;
  operatorId: number;
  /** The shops that it is offered to. */
  shopIds: number[];
  skuIds: number[];
  /** Brings those who pass it this coupon. */
  couponId: number;
  places: number;
  applyFrom: number;
  applyTo: number;
  cardFrom: number;
  cardTo: number;
  /** Orders count that were signed for since. */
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
  /** How it ended. Until then the check-ins tell whether it is in progress or waits for its review. */
  end?: {
    status: Extract<TaskStatus, 1 | 3 | -3>;
    reason?: string;
    /** Of a cancelled one: −1 the shop, −2 the publisher. */
    by?: -1 | -2;
  };
};

export type DisplayTasksState = { displayTasks: PublishedTask[]; shopTasks: ShopTask[] };

export const createDisplayTasks = (): DisplayTasksState => ({ displayTasks: [], shopTasks: [] });
