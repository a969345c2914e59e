/*
 * Publishes display tasks for a single shop and lets it join some of them. `publish` adds a task
 * and returns it, and `join` records the shop's part in it with check-ins and, if it is over, how
 * it ended. Both number their records by the current length of the list, so the order of calls
 * fixes ids and names. Tasks that are only published remain open to the shop.
 */
import { startOfWeek, weekDayOf } from '../rules/deals/displayTasks';
import { findSku } from '../rules/goods/stock';
import type { PlatformState } from '../state';
import type { PublishedTask, ShopTask } from '../state/displayTasks';
import { baskets } from './place';

const HOUR = 3_600_000;
const DAY = 24 * HOUR;
const BUYER = 20001;
const OPERATOR = 1001;
const EVERY_DAY = [1, 2, 3, 4, 5, 6, 7];
const PLACES = ['堆头陈列', '端架陈列', '黄金货架陈列', '收银台陈列'];
/** An order that the shop has received long ago. */
const SIGNED_ORDER = 500023;

/** Display tasks for one shop: many that it can receive, and at least one in each state. */
export function seedDisplayTasks(state: PlatformState, now: number) {
  // The certified relation has to be seeded before this runs, as every task and shop task below
  // carries its shop id.
  const shop = state.relations.find(
    ({ userId, sellerId, authenticationStatus }) =>
      userId === BUYER && sellerId === OPERATOR && authenticationStatus === '1',
  );
  const shopId = Number(shop?.authId);
  const basket = baskets(state, OPERATOR);

  const publish = (more: Partial<PublishedTask> = {}): PublishedTask => {
    // Read before the push. It sets the id, name, number of places, guide pictures and, unless
    // given, the goods of the task.
    const at = state.displayTasks.length;
    const skuIds = more.skuIds ?? Object.keys(basket(at, 1 + (at % 3))).map(Number);
    // Takes the second word of the goods name for the task name, or 新品 if there is none.
    const [, goods = '新品'] = (findSku(state, skuIds[0] ?? 0)?.goods.name ?? '').split(' ');
    const task = {
      id: 15301 + at,
      name: `${goods}${PLACES[at % PLACES.length]}`,
      operatorId: OPERATOR,
      shopIds: [shopId],
      skuIds,
      couponId: 91501,
      places: 30 + at,
      applyFrom: now - 5 * DAY,
      applyTo: now + 25 * DAY,
      cardFrom: now - 5 * DAY,
      cardTo: now + 55 * DAY,
      orderEffectAt: now - 2 * DAY,
      totalCard: 8,
      perWeekCard: 2,
      weekDays: EVERY_DAY,
      description:
        '1. 陈列商品摆放在顾客进店第一眼能看到的位置；\n2. 每个商品至少三个排面，正面朝外，价签清晰；\n3. 活动期间保持货架饱满，缺货后当天补齐；\n4. 打卡照片须拍到完整的陈列面，不得遮挡。',
      guides: [1, 2, 3].map((view) => `/pictures/store/display/guide-${view + (at % 4)}.png`),
      ...more,
    };
    state.displayTasks.push(task);
    return task;
  };

  // This task asks for goods from the old order and moves `orderEffectAt` back from 2 days to 60.
  const signed = state.orders.find(({ id }) => id === SIGNED_ORDER);
  publish({
    skuIds: signed?.lines.slice(0, 2).map(({ skuId }) => skuId),
    orderEffectAt: now - 60 * DAY,
  });
  for (let at = 0; at < 23; at++) publish();
  publish({ places: 0 });

  // Applying opened 40 days ago, so that the joins below, 28 to 35 days ago, fall after it when no
  // shop task existed before.
  const running = { cardFrom: now - 30 * DAY, applyFrom: now - 40 * DAY };
  const join = (task: PublishedTask, times: number[], end?: ShopTask['end']) =>
    state.shopTasks.push({
      id: 15401 + state.shopTasks.length,
      taskId: task.id,
      shopId,
      userId: BUYER,
      joinedAt: now - (28 + state.shopTasks.length) * DAY,
      checkIns: times.map((at) => ({
        at,
        images: [`/pictures/store/display/proof-${at % 89}.png`],
      })),
      end,
    });
  /** Check-ins on the mornings of two days in each of the last weeks. */
  const weeks = (count: number) =>
    Array.from({ length: count }, (_, at) => startOfWeek(now - (count - at) * 7 * DAY)).flatMap(
      (monday) => [monday + DAY + 9.4 * HOUR, monday + 4 * DAY + 10.2 * HOUR],
    );

  // `weeks` gives two check-ins a week, so this is 6 of 12, with one missing in each week.
  join(publish({ ...running, totalCard: 12, perWeekCard: 3 }), weeks(3));
  // Four earlier check-ins and one made a second ago.
  join(publish(running), [...weeks(2), now - 1000]);
  // Leaves out today, so the next task has no check-in due now.
  const otherDays = EVERY_DAY.filter((day) => day !== weekDayOf(now));
  join(publish({ ...running, weekDays: otherDays.slice(0, 3) }), weeks(1));
  // All 6 check-ins are made, but no end is set. The next task is equally full and has ended with
  // status 1.
  join(publish({ ...running, totalCard: 6 }), weeks(3));
  join(publish({ ...running, totalCard: 6, couponId: 9101 }), weeks(3), { status: 1 });
  join(publish({ ...running, totalCard: 4 }), weeks(2), {
    status: -3,
    reason: '照片中陈列面不完整，有两个商品缺货。',
  });
  // The last two ended early with status 3 and differ in `by`; the second has no check-ins.
  join(publish(running), weeks(1), { status: 3, by: -1, reason: '店内装修，暂停陈列' });
  join(publish(running), [], { status: 3, by: -2, reason: '商品停产，任务提前结束。' });
}
