/*
 * Tests the test support itself: a seed must decide who is logged in, and a route must open as its
 * real screen.
 */
import { screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { useCommonData } from '@/kernel/store';
import { currentRoute, openScreen, renderInApp, startPlatform } from './platform';

/**
 * Without a user, or with one that has no shop name, it shows 游客.
 */
const Shop = () => <Text>{useCommonData((data) => data.authUser)?.shopName ?? '游客'}</Text>;

test.each([
  ['certified shop', '惠民便利店'],
  ['guest', '游客'],
] as const)('a part sees the platform as the seed says: %s', async (seed, shop) => {
  // The platform comes first, as drawing the app's root already needs it to know the user.
  await startPlatform(seed);
  await renderInApp(<Shop />);
  expect(await screen.findByText(shop)).toBeTruthy();
});

test('a route opens as in the app', async () => {
  await startPlatform();
  await openScreen('CopyRight');
  expect(await screen.findByText('版权信息')).toBeTruthy();
  expect(currentRoute()?.name).toBe('CopyRight');
});
