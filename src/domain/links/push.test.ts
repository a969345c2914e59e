/*
 * Checks the way from a push notice to the screen it opens, and the start of the push service with
 * its aliases. Navigation is spied on and time is faked, so the delays of `handlePushNotice` can
 * be measured to the millisecond. The code under test keeps the app's state and the last launch
 * notice in module variables, which outlive a single test, so the order of steps matters.
 */
import { pretendNotice, pushManager } from '@/device/push';
import { standIns } from '@/device/standIns';
import { AGREE_PRIVACY } from '@/kernel/constants';
import { NavigationService } from '@/kernel/navigation';
import { settings } from '@/kernel/settings';
import { appStorage } from '@/kernel/storage';
import {
  addAlias,
  getAgreePrivacy,
  getCacheMessage,
  handleCacheMessage,
  handlePushNotice,
  setAppState,
} from './push';

const navigate = jest.spyOn(NavigationService, 'navigate').mockImplementation(() => {});
const getCurrentNav = jest.spyOn(NavigationService, 'getCurrentNav');

beforeEach(() => {
  jest.useFakeTimers();
  // By default a screen is present, which makes the app count as running and gives the short
  // delay.
  getCurrentNav.mockReturnValue({ name: 'HomeBusiness', params: undefined });
});
afterEach(() => {
  jest.useRealTimers();
  navigate.mockClear();
  standIns.reset();
});

const item = { path: '/items/9?sharer=2' };
/**
 * The same page as `item`, written as a web address: `jumpTo` cuts off the host and navigates by
 * the rest.
 */
const url = `${settings.buyerUrl}/items/9?sharer=2`;

describe('a tapped notice', () => {
  // No redirect and an empty record both lead to the message centre. A record with other fields
  // but no `url` opens nothing, and neither does text that fails to parse.
  test.each([
    ['a record', { url }, [[item]]],
    ['its JSON text', JSON.stringify({ url }), [[item]]],
    ['nothing', undefined, [['MessageCenter']]],
    ['an empty record', '{}', [['MessageCenter']]],
    ['fields but no link', { type: 3 }, []],
    ['a text that is no JSON', 'items/9', []],
    ['a page of another host', { url: 'https://elsewhere.example/items/9' }, []],
  ])('with %s opens after two seconds: %#', async (_name, redirect, opened) => {
    // Not awaited yet: the promise settles only after the faked clock has moved on.
    const done = handlePushNotice({ redirect });
    await jest.advanceTimersByTimeAsync(1999);
    expect(navigate).not.toHaveBeenCalled();
    await jest.advanceTimersByTimeAsync(1);
    await done;
    expect(navigate.mock.calls).toEqual(opened);
  });

  test('waits for the first screen of a cold start', async () => {
    // With no current screen and no active state, the delay is 7000 ms instead of 2000.
    getCurrentNav.mockReturnValue(undefined);
    handlePushNotice({ redirect: { url } });
    await jest.advanceTimersByTimeAsync(6999);
    expect(navigate).not.toHaveBeenCalled();
    await jest.advanceTimersByTimeAsync(1);
    expect(navigate.mock.calls).toEqual([[item]]);
  });

  test('an app in front counts as running even between two screens', async () => {
    getCurrentNav.mockReturnValue(undefined);
    setAppState('active');
    handlePushNotice({ redirect: { url } });
    await jest.advanceTimersByTimeAsync(2000);
    expect(navigate).toHaveBeenCalledTimes(1);
    // The state lives in the module, so it is set back lest later tests start with an active app.
    setAppState('background');
  });
});

test('the notice that launched the app opens at once, and only once', async () => {
  standIns.always('push', url);
  const notice = await getCacheMessage();
  expect(notice).toEqual({ event: { redirect: { url } }, redirect: { url } });
  // A launch notice has no delay, so the clock need not be advanced.
  if (notice) await handleCacheMessage(notice);
  expect(navigate.mock.calls).toEqual([[item]]);
  expect(await getCacheMessage()).toBeUndefined();

  // An empty answer forgets the last text, so the same notice counts as new afterwards.
  standIns.always('push', 'none');
  expect(await getCacheMessage()).toBeUndefined();
  standIns.always('push', url);
  expect(await getCacheMessage()).toEqual(notice);
});

describe('the push service', () => {
  // Narrows the type for the spies below, as `pushManager` may be undefined.
  if (!pushManager) throw new Error('no stand-in');
  const initPush = jest.spyOn(pushManager, 'initPush');
  const addAliasPromise = jest.spyOn(pushManager, 'addAliasPromise');
  // Removing the old aliases fails in this whole block; `clearAllMocks` clears the calls but keeps
  // this behaviour.
  jest.spyOn(pushManager, 'deleteAllAliasPromise').mockRejectedValue(new Error('offline'));
  afterEach(() => jest.clearAllMocks());

  // Consent comes either from the argument, without a look at storage, or from the stored value.
  // Both starts register the handler, yet one notice must navigate once.
  test('starts after consent only, and tells a notice once however often it was started', async () => {
    await getAgreePrivacy();
    expect(initPush).not.toHaveBeenCalled();
    await getAgreePrivacy(true);
    await appStorage.set(AGREE_PRIVACY, '1');
    await getAgreePrivacy();
    expect(initPush).toHaveBeenCalledTimes(2);
    pretendNotice(url, 'running');
    await jest.advanceTimersByTimeAsync(2000);
    expect(navigate.mock.calls).toEqual([[item]]);
  });

  test('takes the new alias although the old ones could not be removed', async () => {
    addAliasPromise.mockResolvedValueOnce('added');
    expect(await addAlias({ aliasName: '20001' })).toBe('added');
    // A failed call gives undefined instead of throwing, so logging in can go on.
    addAliasPromise.mockRejectedValueOnce(new Error('offline'));
    expect(await addAlias({ aliasName: '20001' })).toBeUndefined();
  });
});
