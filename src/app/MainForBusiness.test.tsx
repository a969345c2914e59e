import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { appStorage } from '@/kernel/storage';
import { currentRoute, openScreen, startPlatform } from '../../tests/support/platform';

const tap = (title: string) => fireEvent.press(screen.getByRole('tab', { name: title }));

test.each([
  ['guest', '我的', 'Login', 'UserCenterV2'],
  ['new shop', '分类', 'UserAuth', 'GoodsSource'],
  ['certified shop', '进货', 'TabCartV2', 'TabCartV2'],
  ['salesman', '分类', 'GoodsSource', 'GoodsSource'],
] as const)('%s taps %s: %s opens', async (seed, title, route, tapped) => {
  await startPlatform(seed);
  await openScreen('HomeBusiness');
  tap(title);
  // Decided at once: the tab never shows in between.
  expect(currentRoute()?.name).toBe(route);
  if (route === 'UserAuth') expect(currentRoute()?.params).toEqual({ param: '{"model":"create"}' });
  await waitFor(async () =>
    expect(await appStorage.get('loginFrom')).toBe(JSON.stringify({ routeName: tapped })),
  );
});
