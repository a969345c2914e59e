/*
 * Checks how the back button of `Header` answers repeated taps, and how `SafePage` pads its
 * content for the insets. Insets and time are both replaced by fixed values, so the results depend
 * neither on a device nor on waiting.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { NavigationService } from '@/kernel/navigation';
import { Header } from './Header';
import { SafePage } from './SafePage';

jest.mock('react-native-safe-area-context', () => ({
  useSafeAreaInsets: () => ({ top: 40, bottom: 24, left: 0, right: 0 }),
}));

test('the back button closes one screen however fast it is tapped', () => {
  const pop = jest.spyOn(NavigationService, 'pop').mockReturnValue();
  // The guard reads this clock: at 11999 only 1999 ms have passed, less than 2000, and the tap is
  // dropped.
  const clock = jest.spyOn(performance, 'now').mockReturnValue(10_000);
  render(<Header title="订单详情" />);
  const tap = () => fireEvent.press(screen.getByRole('button', { name: '返回' }));
  tap();
  clock.mockReturnValue(11_999);
  tap();
  expect(pop).toHaveBeenCalledTimes(1);
  // A dropped tap must not restart the wait: counted from the first tap this is 2000 ms, from the
  // second only 1.
  clock.mockReturnValue(12_000);
  tap();
  expect(pop).toHaveBeenCalledTimes(2);
  jest.restoreAllMocks();
});

test('an own back action is called each time; null leaves the place empty', () => {
  const leave = jest.fn();
  const { rerender } = render(<Header title="编辑" onLeftClick={leave} />);
  fireEvent.press(screen.getByRole('button', { name: '返回' }));
  // The guard sits in the built-in way back, so an own action gets both taps.
  fireEvent.press(screen.getByRole('button', { name: '返回' }));
  expect(leave).toHaveBeenCalledTimes(2);
  rerender(<Header title="编辑" leftContent={null} />);
  expect(screen.queryByRole('button')).toBeNull();
});

// The page's own top padding of 20 gives way to the inset: 0 or 40 is expected, not a sum of 60.
test.each([
  [undefined, 0, 24],
  [{ top: 'always' }, 40, 24],
  [{ bottom: 'never' }, 0, 0],
] as const)('with the insets %j a page is padded by %d and %d', (forceInset, top, bottom) => {
  render(
    <SafePage testID="page" forceInset={forceInset} style={{ paddingTop: 20 }}>
      <Text>内容</Text>
    </SafePage>,
  );
  expect(screen.getByTestId('page')).toHaveStyle({ paddingTop: top, paddingBottom: bottom });
});
