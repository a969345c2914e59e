/*
 * Follows a shop through a display task, from taking a place to the coupon it earns. Both tests
 * use the seeded first task, whose goods the shop has already received, and pass the time
 * explicitly where days matter.
 */
import { TAB_KEYS } from '@/displaytasks/taskStatus';
import { startState } from '../../seeds';
import {
  cancelShopTask,
  cardTypeOf,
  checkIn,
  hasSigned,
  judgeTask,
  placesLeft,
  receiveTask,
  startOfWeek,
  statusOf,
} from './displayTasks';

const HOUR = 3_600_000;
const DAY = 24 * HOUR;

function start(now = Date.now()) {
  const state = startState('certified shop', {}, now);
  const [signed] = state.displayTasks;
  if (!signed) throw new Error('no tasks');
  const by = { shopId: signed.shopIds[0] ?? 0, userId: 20001 };
  return { state, signed, by };
}

test('a shop takes a place in a task once it has signed for all of its goods', () => {
  const { state, signed, by } = start();
  const free = state.displayTasks.filter((task) => hasSigned(state, task, by.shopId));
  // Confirms what the seeds must provide: the first task alone is both signed for and not yet
  // taken by a shop.
  expect(free.filter(({ id }) => !state.shopTasks.some(({ taskId }) => taskId === id))).toEqual([
    signed,
  ]);
  const [, unsigned] = state.displayTasks;
  const receive = (taskId = 0) => receiveTask(state, taskId, by, Date.now());
  // Success here takes no place; it only tells the client that the goods must be bought first.
  expect(receive(unsigned?.id)).toEqual({ success: true, result: 'purchase' });
  const full = state.displayTasks.find(({ places }) => places === 0);
  expect(receive(full?.id)).toMatchObject({ success: false, error: '任务名额已被领完' });

  expect(receive(signed.id)).toMatchObject({ result: 'received' });
  expect(placesLeft(state, signed)).toBe(signed.places - 1);
  // One shop can't take the same task twice, even with places left.
  expect(receive(signed.id)).toMatchObject({ success: false });
  const mine = state.shopTasks.at(-1);
  if (mine) cancelShopTask(state, mine, '');
  expect(placesLeft(state, signed)).toBe(signed.places);
});

test('a shop checks in once a day, so often a week, and its last photo hands the task in', () => {
  // Nine in the morning keeps steps of whole days on the intended day, even if the clocks change
  // by an hour.
  const monday = startOfWeek(Date.now()) + 9 * HOUR;
  const { state, signed, by } = start(monday);
  // Three check-ins in all, two a week, Monday to Wednesday, so the task needs a second week.
  Object.assign(signed, { totalCard: 3, perWeekCard: 2, weekDays: [1, 2, 3] });
  receiveTask(state, signed.id, by, monday);
  const mine = state.shopTasks.at(-1);
  if (!mine) throw new Error('not received');
  const photo = ['/photo.jpg'];
  const typeOn = (day: number) => cardTypeOf(state, mine, monday + day * DAY);

  // Monday is open (1); Thursday isn't among the week days (3).
  expect([0, 3].map(typeOn)).toEqual([1, 3]);
  expect(() => checkIn(state, mine, [''], monday)).toThrow('请上传打卡照片');
  checkIn(state, mine, photo, monday);
  expect([0, 1].map(typeOn)).toEqual([2, 1]);
  checkIn(state, mine, photo, monday + DAY);
  // Wednesday is an allowed day, but the two check-ins of this week are used up (2). The next
  // Monday counts afresh.
  expect([2, 7].map(typeOn)).toEqual([2, 1]);
  checkIn(state, mine, photo, monday + 7 * DAY);
  // No call hands the task in; the third check-in reaches `totalCard`, and the status follows from
  // that.
  expect(statusOf(state, mine)).toBe(TAB_KEYS.AUDITING);

  judgeTask(state, mine, TAB_KEYS.PASS, undefined, monday + 8 * DAY);
  expect(state.coupons.at(-1)).toMatchObject({ userId: 20001, couponId: signed.couponId });
});
