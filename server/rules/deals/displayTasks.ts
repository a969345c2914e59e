/*
 * Runs a shop's part in a display task: taking a place, checking in with photos, and ending by
 * cancellation or verdict. A published task holds the rules, and a shop task holds the check-ins
 * and, once finished, its `end`. The status is worked out from these two on demand, so there is no
 * stored status to keep in step. `checkIn` and `cancelShopTask` rely on it to refuse work outside
 * the processing phase.
 */
import { CARD_CLOSED, CARD_DONE } from '@/displaytasks/constants';
import { TAB_KEYS, type TaskStatus } from '@/displaytasks/taskStatus';
import { Refusal } from '../../call';
import type { PlatformState } from '../../state';
import type { PublishedTask, ShopTask } from '../../state/displayTasks';
import { nextId } from '../../state/ids';
import { giveCoupon } from './coupons';

const DAY = 86_400_000;

/** The day of the week: Monday is 1, Sunday 7. */
export const weekDayOf = (at: number) => new Date(at).getDay() || 7;

const startOfDay = (at: number) => new Date(at).setHours(0, 0, 0, 0);
/**
 * Goes back to Monday and adds half a day before rounding down, so a day of 23 or 25 hours can't
 * lead to the wrong date. From a Wednesday it goes back 2 days to about midnight, on to about
 * noon, then to Monday 0:00 local time.
 */
export const startOfWeek = (at: number) =>
  startOfDay(startOfDay(at) - (weekDayOf(at) - 1) * DAY + DAY / 2);

const taskOf = ({ displayTasks }: PlatformState, id: number): PublishedTask => {
  const task = displayTasks.find((each) => each.id === id);
  if (!task) throw new Refusal('任务不存在');
  return task;
};

export const publishedFor = (state: PlatformState, { taskId }: ShopTask) => taskOf(state, taskId);

/**
 * `end` comes first, so a verdict or cancellation outweighs the number of check-ins.
 */
export function statusOf(state: PlatformState, mine: ShopTask | undefined): TaskStatus {
  if (!mine) return TAB_KEYS.RECEIVE;
  if (mine.end) return mine.end.status;
  const isDone = mine.checkIns.length >= publishedFor(state, mine).totalCard;
  return isDone ? TAB_KEYS.AUDITING : TAB_KEYS.PROCESSING;
}

/** How many shops can still join a task; a cancelled one frees its place. */
export const placesLeft = ({ shopTasks }: PlatformState, { id, places }: PublishedTask) =>
  places -
  shopTasks.filter(({ taskId, end }) => taskId === id && end?.status !== TAB_KEYS.CANCELED).length;

/**
 * Finds a cancelled part too, so a shop that cancelled can't take the task again, though its place
 * is free for others.
 */
export const partOf = ({ shopTasks }: PlatformState, taskId: number, shopId: number) =>
  shopTasks.find((each) => each.taskId === taskId && each.shopId === shopId);

/** Whether a shop has received all goods of a task in one order. */
export const hasSigned = ({ orders }: PlatformState, task: PublishedTask, shopId: number) =>
  orders.some(({ authId, lines, parcels }) => {
    if (authId !== shopId) return false;
    // A parcel without `receivedAt` counts as received at 0, and so falls before any positive
    // `orderEffectAt`.
    const received = parcels
      .filter(({ receivedAt = 0 }) => receivedAt >= task.orderEffectAt)
      .flatMap((parcel) => parcel.lines.map(({ lineId }) => lineId));
    // Lines and parcels are those of one order, so goods spread over two orders don't add up.
    // Quantities aren't compared.
    return task.skuIds.every((skuId) =>
      lines.some((line) => line.skuId === skuId && received.includes(line.id)),
    );
  });

/** Whether the shop can check in now: the answer is the client's `cardType`. */
export function cardTypeOf(state: PlatformState, mine: ShopTask, now: number) {
  const { cardFrom, cardTo, weekDays, perWeekCard } = publishedFor(state, mine);
  const since = (from: number) => mine.checkIns.filter(({ at }) => at >= from).length;
  // Tested before the opening times, so a shop that has checked in today is told it is done, even
  // if the task has closed since.
  if (since(startOfDay(now)) || since(startOfWeek(now)) >= perWeekCard) return CARD_DONE;
  return now < cardFrom || now > cardTo || !weekDays.includes(weekDayOf(now)) ? CARD_CLOSED : 1;
}

/**
 * A shop that isn't invited gets the same refusal as for an unknown task. Reasons that an invited
 * shop may meet are returned as an `error` instead of thrown.
 */
export function receiveTask(
  state: PlatformState,
  taskId: number,
  by: Pick<ShopTask, 'shopId' | 'userId'>,
  now: number,
) {
  const task = taskOf(state, taskId);
  if (!task.shopIds.includes(by.shopId)) throw new Refusal('任务不存在');
  if (partOf(state, taskId, by.shopId)) return { success: false, error: '您已领取过该任务' };
  if (now < task.applyFrom || now > task.applyTo)
    return { success: false, error: '当前不在任务报名时间内' };
  if (placesLeft(state, task) < 1) return { success: false, error: '任务名额已被领完' };
  // Nothing is stored, so the place isn't held while the shop buys; it must call again after
  // receiving the goods.
  if (!hasSigned(state, task, by.shopId)) return { success: true, result: 'purchase' };
  state.shopTasks.push({ id: nextId(state), taskId, ...by, joinedAt: now, checkIns: [] });
  return { success: true, result: 'received' };
}

export function checkIn(state: PlatformState, mine: ShopTask, images: string[], now: number) {
  if (statusOf(state, mine) !== TAB_KEYS.PROCESSING) throw new Refusal('任务当前不能打卡');
  const cardType = cardTypeOf(state, mine, now);
  if (cardType === CARD_DONE) throw new Refusal('您已完成本次打卡');
  if (cardType === CARD_CLOSED) throw new Refusal('今天不在打卡时间内');
  // `every` is true for an empty list, so the length needs its own test.
  if (!images.length || !images.every(Boolean)) throw new Refusal('请上传打卡照片');
  mine.checkIns.push({ at: now, images });
}

/**
 * Once the last check-in is made the status is AUDITING, and the shop can no longer withdraw. The
 * entry stays in the state with its `end`, which `placesLeft` uses to free the place.
 */
export function cancelShopTask(state: PlatformState, mine: ShopTask, reason?: string) {
  if (statusOf(state, mine) !== TAB_KEYS.PROCESSING) throw new Refusal('任务当前不能取消');
  mine.end = { status: TAB_KEYS.CANCELED, by: -1, reason };
}

/** The publisher's answer to a shop's task: passed, refused or cancelled. */
export function judgeTask(
  state: PlatformState,
  mine: ShopTask,
  status: number,
  reason: string | undefined,
  now: number,
) {
  // A task gets one verdict only, so its coupon can't be given twice.
  if (mine.end) throw new Refusal('任务已结束');
  if (status === TAB_KEYS.PASS) {
    mine.end = { status };
    giveCoupon(state, publishedFor(state, mine).couponId, mine.userId, now);
  } else if (status === TAB_KEYS.REJECT) mine.end = { status, reason };
  else if (status === TAB_KEYS.CANCELED) mine.end = { status, reason, by: -2 };
  else throw new Refusal('没有这个状态');
}
