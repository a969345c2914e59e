/*
 * Lets a shop see the display tasks offered to it, join them, send in photos and cancel. Each call
 * first finds the visitor's shop through the current relation, then the shop's own part in a task,
 * and leaves the changes to the rules for display tasks. A published task is shared by many shops,
 * while a part belongs to one, so the lists and the detail page join the two and work out the
 * status from the part. A shop that hasn't joined has no part, and fields that depend on it stay
 * undefined.
 */
import type {
  CheckInRecord,
  DisplayGoods,
  DisplayTask,
  DisplayTaskDetail,
  ReceiveAnswer,
  TaskStatistics,
} from '@/displaytasks/api';
import { TAB_ITEMS } from '@/displaytasks/constants';
import { type Call, Refusal, type Routes, userOf } from '../call';
import { linePricer } from '../rules/carts/lines';
import { couponOf } from '../rules/deals/coupons';
import {
  cancelShopTask,
  cardTypeOf,
  checkIn,
  partOf,
  placesLeft,
  publishedFor,
  receiveTask,
  startOfWeek,
  statusOf,
  weekDayOf,
} from '../rules/deals/displayTasks';
import { findSku } from '../rules/goods/stock';
import { pageOf } from '../rules/pages';
import { currentRelation } from '../rules/people/relations';
import type { PublishedTask, ShopTask } from '../state/displayTasks';

const P = '/api/promotion/web' as const;
const DAY = 86_400_000;

/** Display tasks: shops present goods well, prove it with photos, and get a coupon. */
export const displayTaskRoutes: Routes = {
  [`GET ${P}/displayTask/statistics`]: (call: Call): TaskStatistics => {
    const tasks = tasksOf(call, call.query.userRegionRelationId);
    // The tabs decide which statuses are counted, so a task whose status belongs to no tab shows
    // up in no number.
    const counts = TAB_ITEMS.map(({ key, numKey }) => [
      numKey,
      tasks.filter(({ status }) => status === key).length,
    ]);
    return Object.fromEntries(counts);
  },

  [`POST ${P}/displayTask/page`]: (call: Call) => {
    const { userRegionRelationId, taskStatus, ...paging } = call.body;
    const tasks = tasksOf(call, userRegionRelationId).filter(
      ({ status }) => status === Number(taskStatus),
    );
    const rows = pageOf(tasks, paging, 10).map(
      ({ task, mine }): DisplayTask => ({
        ...drawFacts(call, task, mine),
        activityName: couponOf(task.couponId)?.name ?? '',
        currUser: placesLeft(call.state, task),
      }),
    );
    return { data: rows, total: tasks.length };
  },

  /** Found by the shop's part in the task, or by the task itself if the shop hasn't joined it yet. */
  [`GET ${P}/displayTask/detail`]: (call: Call): DisplayTaskDetail => {
    const { id, taskId } = call.query;
    const shopId = shopOf(call);
    // A missing, unreadable or zero id falls through to taskId. If an id is given, ownTask refuses
    // parts of other shops, and taskId is then ignored.
    const mine = Number(id) ? ownTask(call, id) : partOf(call.state, Number(taskId), shopId);
    const task = mine
      ? publishedFor(call.state, mine)
      : call.state.displayTasks.find((each) => each.id === Number(taskId));
    // This covers a task that wasn't found as well as one that isn't offered to this shop, and it
    // applies to shops that have joined, too.
    if (!task?.shopIds.includes(shopId)) throw new Refusal('任务不存在');
    return {
      ...drawFacts(call, task, mine),
      activity: { name: couponOf(task.couponId)?.name ?? '' },
      joinDate: mine?.joinedAt,
      needCard: task.totalCard,
      orderEffectAt: task.orderEffectAt,
      taskDesc: task.description,
      imageList: task.guides.map((path) => call.origin + path),
    };
  },

  [`POST ${P}/displayTask/receive`]: (call: Call): ReceiveAnswer => {
    const { userRegionRelationId, taskId } = call.body;
    // Unlike the lists, joining works without a relation id: shopOf skips its comparison for
    // undefined and uses the present relation.
    const shopId = shopOf(call, userRegionRelationId);
    return receiveTask(call.state, Number(taskId), { shopId, userId: userOf(call).id }, Date.now());
  },

  [`POST ${P}/displayUserTask/cancel/batch`]: (call: Call) => {
    const { ids, reason } = call.body;
    if (String(reason ?? '').length > 100) throw new Refusal('取消原因最多100个字');
    // Wrapping and flattening accepts one id, a list or nothing: 7 becomes [7], and a missing
    // value becomes an empty list, which answers false. All ids are checked before the loop
    // cancels the first, so one foreign id stops the whole batch with nothing cancelled.
    const tasks = [ids ?? []].flat().map((id) => ownTask(call, id));
    for (const mine of tasks) cancelShopTask(call.state, mine, reason);
    return tasks.length > 0;
  },

  [`GET ${P}/displayUserCard/detail`]: (call: Call): CheckInRecord => {
    const mine = ownTask(call, call.query.id);
    // The limits and texts come from the published task, the check-ins and the end from the shop's
    // part.
    const { totalCard, perWeekCard, weekDays, description, guides } = publishedFor(
      call.state,
      mine,
    );
    return {
      status: statusOf(call.state, mine),
      reason: mine.end?.reason,
      originalStatus: mine.end?.by,
      totalCard,
      finishCard: mine.checkIns.length,
      taskInfo: {
        totalCard,
        perWeekCard,
        frontWeekCardDays: daysIn(weekDays, '周'),
        taskDesc: description,
        imageList: guides.map((path) => call.origin + path),
      },
      perWeekCardRecords: weeksOf(call, mine),
    };
  },

  [`POST ${P}/displayUserCard/create`]: (call: Call) => {
    const { userTaskId, imageUrls } = call.body;
    // A single image address and a list are both accepted. Ownership is checked while the
    // arguments are worked out, before checkIn runs.
    checkIn(call.state, ownTask(call, userTaskId), [imageUrls ?? []].flat(), Date.now());
    return true;
  },
};

/** The visitor's certified shop. If a call names a relation, it must be the visitor's present one. */
function shopOf(call: Call, relationId?: unknown): number {
  userOf(call);
  const relation = currentRelation(call);
  if (relationId !== undefined && Number(relationId) !== relation?.id)
    throw new Refusal('无权查看该门店的任务');
  // 0 stands for "no certified shop". It must not occur as a real shop id: then tasksOf finds
  // nothing for it and ownTask refuses.
  return Number(relation?.authenticationStatus === '1' ? relation.authId : 0);
}

/** The tasks offered to a shop, each with the shop's part in it. */
function tasksOf(call: Call, relationId: unknown) {
  // shopOf would skip its check for undefined, so a missing relation id is turned into 0, which is
  // refused like any other id that isn't the present relation's.
  const shopId = shopOf(call, relationId ?? 0);
  const { state } = call;
  // Joined tasks stay in the list after the time to apply has passed, while others disappear then.
  // The latest joined come first; tasks without a part sort as 0 and so go to the end in their
  // original order.
  return state.displayTasks
    .filter(({ shopIds }) => shopIds.includes(shopId))
    .map((task) => {
      const mine = partOf(state, task.id, shopId);
      return { task, mine, status: statusOf(state, mine) };
    })
    .filter(({ mine, task }) => mine || task.applyTo > Date.now())
    .toSorted((one, other) => (other.mine?.joinedAt ?? 0) - (one.mine?.joinedAt ?? 0));
}

function ownTask(call: Call, id: unknown): ShopTask {
  const shopId = shopOf(call);
  // An unknown id and the part of another shop get the same refusal, so the answer doesn't reveal
  // which ids exist.
  const mine = call.state.shopTasks.find((each) => each.id === Number(id));
  if (!mine || mine.shopId !== shopId) throw new Refusal('任务不存在');
  return mine;
}

/**
 * Shared by the list and the detail page, which add their own fields to it. Without a part, the
 * status is still worked out, since statusOf is also given undefined.
 */
function drawFacts(call: Call, task: PublishedTask, mine: ShopTask | undefined) {
  const { state } = call;
  return {
    userTaskId: mine?.id,
    taskId: task.id,
    taskName: task.name,
    taskStatus: statusOf(state, mine),
    applyAtStart: task.applyFrom,
    applyAtEnd: task.applyTo,
    cardAtStart: task.cardFrom,
    cardAtEnd: task.cardTo,
    totalCard: task.totalCard,
    perWeekCard: task.perWeekCard,
    weekCardDays: daysIn(task.weekDays),
    finishCard: mine?.checkIns.length,
    cardType: mine && cardTypeOf(state, mine, Date.now()),
    originalStatus: mine?.end?.by,
    reason: mine?.end?.reason,
    skuList: drawGoods(call, task),
  };
}

function drawGoods(call: Call, { operatorId, skuIds }: PublishedTask): DisplayGoods[] {
  // Prices depend on the visitor and on the operator of the task, not on the operator the visitor
  // currently buys from.
  const price = linePricer(call.state, { buyerId: userOf(call).id, operatorId });
  // A SKU that is no longer found is left out, so the list can be shorter than skuIds. The price
  // is that of a line with the minimum quantity, and the position serves as the line's id.
  return skuIds.flatMap((skuId, id) => {
    const found = findSku(call.state, skuId);
    if (!found) return [];
    const { id: itemId, name, minQuantity, vendorId } = found.goods;
    return {
      itemId,
      operatorId,
      price: price({ id, skuId, quantity: minQuantity, isOff: true }).price,
      minQuantity,
      shopId: vendorId ?? operatorId,
      skuId,
      image: `${call.origin}/pictures/goods/${skuId}.svg`,
      name,
    };
  });
}

const NAMES = '一二三四五六日';
/**
 * Days count from 1 to 7 with Monday first: 3 gives 三 and 7 gives 日.
 */
const nameOf = (day: number) => NAMES[day - 1] ?? '';

/** For example "一、三、五", or with `before` "周一、周三、周五". */
const daysIn = (days: number[], before = '') =>
  days.length === 7
    ? `${before}一至${before}日`
    : days.map((day) => before + nameOf(day)).join('、');

/** The check-ins by week, the latest week first, including weeks without any. */
function weeksOf({ origin }: Call, mine: ShopTask): CheckInRecord['perWeekCardRecords'] {
  // Without any check-in, Math.max below would give -Infinity, from which no week can be worked
  // out.
  if (!mine.checkIns.length) return [];
  const times = mine.checkIns.map(({ at }) => at);
  // The loop runs from the week of the latest check-in back to that of the earliest. Going one day
  // back from a week's start and asking startOfWeek again gives exactly the value that the filter
  // compares with, which subtracting seven fixed days might miss when the clocks change. Check-ins
  // on Wednesday the 3rd and Wednesday the 17th give three weeks, the middle one with an empty
  // list.
  const weeks = [];
  for (
    let beginWeek = startOfWeek(Math.max(...times));
    beginWeek >= startOfWeek(Math.min(...times));
    beginWeek = startOfWeek(beginWeek - DAY)
  ) {
    // Six and a half days after a start at midnight is noon of the seventh day, so a clock change
    // of an hour can't push the end into another day.
    const endWeek = beginWeek + 6.5 * DAY;
    weeks.push({
      beginWeek,
      endWeek,
      userCheckInInfoList: mine.checkIns
        .filter(({ at }) => startOfWeek(at) === beginWeek)
        .map(({ at, images }) => ({
          images: images.map((path) => new URL(path, origin).href),
          week: `周${nameOf(weekDayOf(at))}`,
          checkInTime: at,
        })),
    });
  }
  return weeks;
}
