import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { STORAGE_OPERATOR_INFO } from '@/kernel/constants';
import { appStorage } from '@/kernel/storage';
import { store } from '@/kernel/store';
import { currentRoute, openScreen, startPlatform } from '../../../tests/support/platform';

const shop = (more = {}) =>
  appStorage.set(
    STORAGE_OPERATOR_INFO,
    JSON.stringify({ userId: 20001, sellerId: 1001, userRegionRelationId: 1, ...more }),
  );
const pathsOf = ({ log }: { log: { path: string }[] }) => log.map(({ path }) => path);
const wait = { timeout: 20_000 };

beforeEach(() => appStorage.set(STORAGE_OPERATOR_INFO, ''));

test('guests see the way in, also where the phone remembers a shop, and no calls are made for them', async () => {
  const platform = await startPlatform('guest');
  await shop({ authenticationStatus: '2' });
  await openScreen('HomeBusiness');
  fireEvent.press(await screen.findByText('立即登录', {}, wait));
  await waitFor(() => expect(currentRoute()?.name).toBe('Login'));
  expect(screen.queryByText('推荐商城')).toBeNull();
  for (const path of pathsOf(platform))
    expect(path).not.toMatch(/integral|unreadCount|coupon|turntable|switch/);
}, 60_000);

test('a shop opens on the mall that its operator has chosen, and finds the other one beside it', async () => {
  const platform = await startPlatform('certified shop');
  await shop();
  await openScreen('HomeBusiness');
  const local = await screen.findByRole('tab', { name: '本地商城', selected: true }, wait);
  expect(local).toBeTruthy();

  platform.switches.failing['/api/item/ad/renderForApp'] = 500;
  fireEvent.press(screen.getByText('推荐商城'));
  const again = await screen.findByText('重新加载', {}, wait);
  platform.switches.failing = {};
  fireEvent.press(again);
  expect(await screen.findByText('便利店常备', {}, wait)).toBeTruthy();

  // Another refresh builds the home anew: the mall stays, and nothing pops up again.
  const greetings = () =>
    pathsOf(platform).filter((path) => path.endsWith('alertUserNewGetRewards')).length;
  await waitFor(() => expect(greetings()).toBe(1), wait);
  await act(async () => store.set('changedPosition', { refreshId: 1 }));
  await screen.findByRole('tab', { name: '推荐商城', selected: true }, wait);
  expect(await screen.findByText('便利店常备', {}, wait)).toBeTruthy();
  expect(greetings()).toBe(1);
}, 120_000);
