/*
 * Checks that `NoNetworkWrapper` reloads just once, by rendering it under a `NetInfoProvider`
 * whose `isConnected` the test switches.
 */
import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { NetInfoProvider } from '@/kernel/netInfo';
import { NoNetworkWrapper } from './NoNetwork';

test('a screen opened without a network reloads once when it is there', () => {
  const refresh = jest.fn();
  const page = (isConnected: boolean) => (
    <NetInfoProvider isConnected={isConnected}>
      <NoNetworkWrapper refresh={refresh}>
        <Text>商品</Text>
      </NoNetworkWrapper>
    </NetInfoProvider>
  );
  const { rerender } = render(page(false));
  expect(screen.getByText('无法连接到网络')).toBeTruthy();
  expect(screen.queryByText('商品')).toBeNull();

  // A later loss leaves the content alone.
  for (const isConnected of [true, false, true]) {
    // Rerendering the same tree keeps the state of the mounted components, which a fresh render
    // would lose.
    rerender(page(isConnected));
    expect(screen.getByText('商品')).toBeTruthy();
    // The first `true` reloads; the loss and the second `true` must leave the count at 1.
    expect(refresh).toHaveBeenCalledTimes(1);
  }
});
