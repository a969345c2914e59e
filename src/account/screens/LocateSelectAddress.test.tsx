import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { standIns } from '@/device/standIns';
import { onLocated } from '@/domain/area/located';
import { openScreen, startPlatform } from '../../../tests/support/platform';
import { arriveAt, press, pressButton, type } from '../../../tests/support/steps';

const SEARCH = '小区/写字楼/学校等';

/** Lets the calls to a path wait until they are let go. */
function hold(platform: Awaited<ReturnType<typeof startPlatform>>, path: string) {
  // Keeps the handler in force so far, which the replacement below still calls. The executor of a
  // Promise runs at once, so `letGo` is already the real release when `hold` returns.
  const { handle } = platform;
  let letGo = () => {};
  const free = new Promise<void>((done) => {
    letGo = done;
  });
  // The answer is worked out first and then held back, so the request itself is handled as usual.
  // The address is decoded because Chinese keywords are escaped in it. After the release, later
  // matching calls pass without waiting.
  platform.handle = async (request) => {
    const answer = await handle(request);
    if (decodeURIComponent(request.url).includes(path)) await free;
    return answer;
  };
  // `act` lets React finish the updates that the released answers cause before the test looks at
  // the screen.
  return () => act(async () => letGo());
}

test('a place of the map fills the address form, and no other form', async () => {
  await startPlatform('certified shop');
  const other = jest.fn();
  const subscription = onLocated(other);
  await openScreen('CreateAddress', { id: 3002 });
  fireEvent.press(await screen.findByText('定位'));
  fireEvent.press(await screen.findByText('庆丰新村'));
  await screen.findByText('浙江省杭州市西湖区西溪街道');
  // The detail comes from the picked place, while the name below is still the one of the saved
  // address: a pick replaces the region and the detail, not the person.
  expect(screen.getByDisplayValue('天目山路庆丰新村 12 幢')).toBeTruthy();
  expect(screen.getByDisplayValue('林师傅')).toBeTruthy();
  expect(other).toHaveBeenCalledTimes(1);
  subscription.remove();
});

test('what is found fits what is typed, and can be picked', async () => {
  const platform = await startPlatform('certified shop');
  // Holds the answer for 小, so that it arrives after the one for 数码. Once released, it must not
  // replace the newer results.
  const letGo = hold(platform, 'keywords=小');
  await openScreen('LocateSelectAddress', { isLocationPermissionGranted: 'true' });
  await screen.findByText('当前');
  type(SEARCH, '小');
  type(SEARCH, '数码');
  await screen.findByText('文三路数码大厦');
  // The word itself comes back as a kind of place, which is none.
  expect(screen.queryByText('数码')).toBeNull();
  await letGo();
  expect(screen.getByText('文三路数码大厦')).toBeTruthy();
  expect(screen.queryByText('西溪小学')).toBeNull();
  type(SEARCH, '');
  expect(await screen.findByText('当前')).toBeTruthy();
});

test('nobody is told of a place whose map was left', async () => {
  const platform = await startPlatform('certified shop');
  const listener = jest.fn();
  const subscription = onLocated(listener);
  const letGo = hold(platform, 'list/tree');
  await openScreen('LocateSelectAddress', { isLocationPermissionGranted: true });
  fireEvent.press(await screen.findByText('庆丰新村'));
  // The pick has to be waiting for its region before the page is left; otherwise the test would
  // not reach the check that follows that answer.
  await waitFor(() => expect(platform.log.at(-1)?.path).toContain('list/tree'));
  pressButton('返回');
  await arriveAt('MainForBusiness');
  await letGo();
  expect(listener).not.toHaveBeenCalled();
  subscription.remove();
});

test('the phone is found when its location service has been switched on', async () => {
  await startPlatform('certified shop');
  // Set before the page opens, so that its first attempt to locate the phone meets a service that
  // is off.
  standIns.always('locationService', 'off');
  await openScreen('LocateSelectAddress', { isLocationPermissionGranted: true });
  await screen.findByText('定位服务未开启');
  press('去设置');
  expect(await screen.findByText('当前')).toBeTruthy();
  expect(screen.queryByText('定位服务未开启')).toBeNull();
});

test('without the permission the map says where to give it', async () => {
  await startPlatform('certified shop');
  await openScreen('LocateSelectAddress');
  await screen.findByText('打开定位，获取地址');
  // Closing the dialog must leave the search usable, as it also works without the phone's
  // position.
  press('暂不设置');
  type(SEARCH, '数码');
  expect(await screen.findByText('文三路数码大厦')).toBeTruthy();
});
