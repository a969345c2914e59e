/*
 * Runs `saveDeliverAddress` against a started test platform and reads the outcome from storage
 * under `addressObj`. `start` picks the seeded user, and `asked` tells which calls the platform
 * received. The cases cover where an empty area is filled from, when a stored one stays, what
 * happens when a source fails, and which of two overlapping calls wins.
 */
import * as device from '@/device/position';
import { standIns } from '@/device/standIns';
import { initCommonDataConfigWithChannel } from '@/domain/storeItems';
import { appStorage } from '@/kernel/storage';
import { store } from '@/kernel/store';
import type { SeedName } from '../../../server/state';
import { startPlatform } from '../../../tests/support/startPlatform';
import { LOCATION_CONSENT, saveDeliverAddress } from './saveDeliverAddress';

const chaoyang = {
  ...{ provinceId: 110000, province: '北京', cityId: 110100, city: '北京市' },
  ...{ regionId: 110105, region: '朝阳区' },
};
const xihu = {
  ...{ provinceId: 330000, province: '浙江省', cityId: 330100, city: '杭州市' },
  ...{ regionId: 330106, region: '西湖区' },
};
/**
 * Expected only where the area comes from the phone's position; the certified shop's area has no
 * street.
 */
const xixi = { streetId: 330106004, street: '西溪街道' };

/**
 * An absent record is parsed as 'null', so "nothing stored" can be compared like a value.
 */
const storedArea = async () => JSON.parse((await appStorage.get('addressObj')) || 'null');

async function start(seed: SeedName) {
  initCommonDataConfigWithChannel(3, 'qrcode');
  const platform = await startPlatform(seed);
  // The session is dropped and the user loaded again, so that a test doesn't go on with the user
  // of the one before.
  store.forgetSession();
  await store.reload('user');
  return platform;
}

const asked = (platform: Awaited<ReturnType<typeof start>>) =>
  platform.log.map(({ path }) => path.split('/').at(-1)).filter((name) => name !== 'current-user');

test.each([
  ['the area of the certified shop', 'certified shop', '', chaoyang],
  ['where the phone is, when a guest has agreed', 'guest', '1', { ...xihu, ...xixi }],
  ['where the phone is, when a shop has no area', 'new shop', '1', { ...xihu, ...xixi }],
  ['nothing without his consent', 'guest', '0', null],
] as const)('an empty area becomes %s', async (_, seed, consent, expected) => {
  const platform = await start(seed);
  await appStorage.set(LOCATION_CONSENT, consent);
  await saveDeliverAddress();
  expect(await storedArea()).toEqual(expected);
  // This call would lead a guest to the login.
  if (seed === 'guest') expect(asked(platform)).not.toContain('getAddress');
});

test('a stored area stays, and nobody is asked', async () => {
  const platform = await start('certified shop');
  await appStorage.set('addressObj', JSON.stringify(xihu));
  await saveDeliverAddress();
  expect(asked(platform)).toEqual([]);
  // `force` replaces the stored area by that of the shop.
  await saveDeliverAddress({ force: true });
  expect(await storedArea()).toEqual(chaoyang);
});

test('without an answer of phone, map or platform the caller goes on', async () => {
  const platform = await start('guest');
  await appStorage.set(LOCATION_CONSENT, '1');
  standIns.next('position', '0 0');
  await saveDeliverAddress();
  for (const path of ['regeo', 'list/tree']) {
    platform.switches.failing = { [path]: 500 };
    await saveDeliverAddress();
  }
  platform.switches.failing = {};
  const fix = jest.spyOn(device, 'getPosition').mockReturnValueOnce(new Promise(() => {}));
  // The three that stay real keep the event loop turning while the clock stands still; the loop
  // below relies on `setImmediate`.
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
  const done = saveDeliverAddress();
  // Turns the event loop until the position has been asked for, because time advanced earlier
  // would not count for that wait. The bound of 50 keeps the loop from running forever.
  for (let turn = 0; turn < 50 && !fix.mock.calls.length; turn++) await new Promise(setImmediate);
  await jest.advanceTimersByTimeAsync(5000);
  await done;
  jest.useRealTimers();
  expect(await storedArea()).toBeNull();
});

test('of two customers the one that was opened last counts, however late the first one answers', async () => {
  const platform = await start('salesman');
  const shopIn = (sellerId: number) =>
    platform.state.certifications.find((each) => each.sellerId === sellerId)?.id;
  // Taken before `platform.handle` is replaced, so the new handler calls the former one and not
  // itself.
  const { handle } = platform;
  let answerFirst = () => {};
  const held = new Promise<void>((done) => {
    answerFirst = done;
  });
  platform.handle = async (request) => {
    const answer = await handle(request);
    // The first customer's answer is ready but held back, so the second call finishes before it.
    if (request.url.includes(`authId=${shopIn(1001)}`)) await held;
    return answer;
  };
  const first = saveDeliverAddress({ authId: shopIn(1001), force: true });
  await saveDeliverAddress({ authId: shopIn(1002), force: true });
  expect(await storedArea()).toMatchObject(xihu);
  answerFirst();
  await first;
  // Releasing the older answer must not overwrite the area of customer 1002.
  expect(await storedArea()).toMatchObject(xihu);
});
