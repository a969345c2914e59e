/*
 * Opens the Guide and Advertisement screens against a test platform and checks mainly which route
 * they end on. Stored values and platform answers are set before a screen opens, because it reads
 * them at once. Several tests open Guide, unmount it, change the conditions and open it again, to
 * compare two starts. The fixed waits have to outlast the delays in the screens.
 */
import { screen, userEvent, waitFor } from '@testing-library/react-native';
import { supportPathRouter } from '@/app/intercept';
import * as imageCache from '@/device/imageCache';
import { standIns } from '@/device/standIns';
import * as oneKeyLogin from '@/domain/session/oneKeyLogin';
import { appStorage } from '@/kernel/storage';
import { currentRoute, openScreen, startPlatform } from '../../../tests/support/platform';
import { arriveAt, whoIsIn } from '../../../tests/support/steps';
import { entryFlag } from '../lib/entry';

const advertisement = { imageUrl: 'https://img.example/a.png', linkUrl: '/items/9' };
const store = async (texts: Record<string, string>) => {
  for (const [key, text] of Object.entries(texts)) await appStorage.set(key, text);
};
/**
 * The seller id makes enterAgain take the resumeShop branch; with the user id alone it would only
 * reload the user.
 */
const relation = { userId: 20001, sellerId: 1, userRegionRelationId: 7, appId: '1' };

afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

describe('Guide', () => {
  // Columns: case name, stored flags, whether the picture is cached, expected route. The
  // advertisement needs both the flag and the cache; in the third row the missing flag decides,
  // though the picture is cached.
  test.each([
    ['has entered this version', { [entryFlag()]: '1' }, true, 'Advertisement'],
    ['has a picture that left the cache', { [entryFlag()]: '1' }, false, 'MainForBusiness'],
    ['never entered this version', {}, true, 'MainForBusiness'],
  ])('a known user who %s', async (_who, flags, isCached, route) => {
    jest.spyOn(imageCache, 'isImageCached').mockResolvedValue(isCached);
    await store({ ...flags, advertisement: JSON.stringify(advertisement) });
    await startPlatform('certified shop');
    await openScreen('Guide');
    await arriveAt(route);
  });

  test('the user of the stored shop comes back in while his login lasts', async () => {
    const platform = await startPlatform('certified shop');
    await store({ storage_operator_info: JSON.stringify(relation) });
    // The platform fails, so the user stays unknown.
    platform.switches.failing['/api/user/web/'] = 500;
    const view = await openScreen('Guide');
    // The buttons show that enter() resolved with false: a failure that is not an answer lets the
    // user choose instead of sending him to the login page.
    expect(await screen.findByText('已有账户登录')).toBeTruthy();
    view.unmount();
    platform.switches.failing = { '/api/user/web/current-user': 500 };
    await openScreen('Guide');
    await arriveAt('MainForBusiness');
    // The shop is not changed on the platform, as another phone may have chosen another one.
    expect(platform.log.some(({ path }) => path.endsWith('changeUserRegion'))).toBe(false);
  });

  test('a stored number lets nobody in whose login has run out', async () => {
    const platform = await startPlatform();
    const view = await openScreen('Guide');
    expect(await screen.findByText('我是店老板')).toBeTruthy();
    view.unmount();
    await store({ storage_operator_info: JSON.stringify(relation) });
    await openScreen('Guide');
    // Here the login is refused by an answer, so enterAgain opens the login page itself instead of
    // leaving the choice to the buttons.
    await arriveAt('Login');
    expect(whoIsIn(platform)).toEqual([]);
  });

  test('the phone state is asked for after the consent only, and refused once', async () => {
    const login = jest.spyOn(oneKeyLogin, 'initJVerificationSdk');
    standIns.always('permission', 'denied');
    await startPlatform();
    const view = await openScreen('Guide');
    // 600 ms outlasts the 500 ms delay in Guide, so the null below shows that the missing consent
    // stopped the question, not that it was too early to look.
    await new Promise((done) => setTimeout(done, 600));
    expect(await appStorage.get('read_phone_state_granted')).toBeNull();
    view.unmount();

    await store({ agreePrivacy: '1' });
    await openScreen('Guide');
    expect(await screen.findByText('拒绝后将可能无法接收到消息推送')).toBeTruthy();
    await waitFor(async () => expect(await appStorage.get('read_phone_state_granted')).toBe('1'));
    // askForPhoneState starts the SDK only when the permission is granted; the spy covers both
    // openings.
    expect(login).not.toHaveBeenCalled();
  });
});

describe('Advertisement', () => {
  beforeEach(async () => {
    await startPlatform('certified shop');
    await store({ advertisement: JSON.stringify(advertisement) });
  });

  test('leaves by itself after three seconds', async () => {
    await openScreen('Advertisement');
    expect(await screen.findByText('跳过(3)')).toBeTruthy();
    expect(await screen.findByText('跳过(1)')).toBeTruthy();
    await arriveAt('MainForBusiness');
  });

  test('without an advertisement the home comes at once', async () => {
    await store({ advertisement: '' });
    await openScreen('Advertisement');
    expect(screen.queryByText(/跳过/)).toBeNull();
    await arriveAt('MainForBusiness');
  });

  test('a tap opens the link for good', async () => {
    supportPathRouter('');
    await openScreen('Advertisement');
    await userEvent.setup().press(await screen.findByRole('link'));
    await arriveAt('ItemDetail');
    // 3200 ms outlasts the countdown of three times 1000 ms; a timer left running would have
    // brought the home by now.
    await new Promise((done) => setTimeout(done, 3200));
    expect(currentRoute()?.name).toBe('ItemDetail');
  });
});
