/*
 * Tests `useRecord` and `RecordPage` against a server whose answers are held back, so that each
 * test chooses when and in which order they arrive. Calls are addressed by their place, counted
 * from 0 in the order they were made. `OrderPage` joins the hook to the page; one test drives the
 * hook alone.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, render, renderHook, screen, waitFor } from '@testing-library/react-native';
import { RefreshControl, Text } from 'react-native';
import { NetInfoProvider } from '@/kernel/netInfo';
import { Refusal } from '@/kernel/request';
import { useRecord } from '@/kernel/useRecord';
import { pullDown } from '../../../tests/support/steps';
import { RecordPage } from './RecordPage';

/**
 * Null is an answer too: there is no such order. `RecordPlace` takes only undefined for a value
 * that hasn't come.
 */
type Order = { id: number; state: string } | null;

/** A server that answers when the test says so. */
function manualServer() {
  const calls: { id: number; answer: (order: Order) => void; fail: (reason: Error) => void }[] = [];
  const getOrder = (id: number) =>
    new Promise<Order>((answer, fail) => void calls.push({ id, answer, fail }));
  // Throws when the call was never made, so a missing request fails the test by its place.
  const call = (place: number) => {
    const found = calls.at(place);
    if (!found) throw new Error(`no call ${place}`);
    return found;
  };
  return {
    calls,
    getOrder,
    // The async `act` lets the promise's handlers and their state updates finish before the test
    // looks at the screen. The order carries the id its call was made with.
    answer: (place: number, state: string | null) =>
      act(async () => call(place).answer(state === null ? null : { id: call(place).id, state })),
    // The default is a plain error, not a `Refusal`, so the page words the failure itself.
    fail: (place: number, reason = new Error('Network request failed')) =>
      act(async () => call(place).fail(reason)),
  };
}

type Server = ReturnType<typeof manualServer>;

function OrderPage({
  server,
  id,
  reloadOnShow,
}: {
  server: Server;
  id: number;
  reloadOnShow?: boolean;
}) {
  // The id is the key: another one makes the hook ask anew.
  const order = useRecord(() => server.getOrder(id), [id], { reloadOnShow });
  return (
    <RecordPage
      title="订单详情"
      record={order}
      footer={({ state }) => <Text>{`操作：${state}`}</Text>}
    >
      {({ state }) => <Text>{`订单${id} ${state}`}</Text>}
    </RecordPage>
  );
}

/**
 * The sign has no text to look for, so its prop is read. This throws unless exactly one
 * `RefreshControl` is on the screen.
 */
const isTurning = () => screen.UNSAFE_getByType(RefreshControl).props.refreshing;

test('a record shows, stays while it is loaded again, and the newest answer wins', async () => {
  const server = manualServer();
  const { rerender } = render(<OrderPage server={server} id={1} />);
  expect(screen.getByText('订单详情')).toBeTruthy();
  expect(screen.getByLabelText('加载中')).toBeTruthy();
  await server.answer(0, '待付款');
  expect(screen.getByText('订单1 待付款')).toBeTruthy();
  expect(screen.getByText('操作：待付款')).toBeTruthy();

  await pullDown();
  expect(isTurning()).toBe(true);
  expect(screen.getByText('订单1 待付款')).toBeTruthy();
  // A failed reload must not replace the record: `RecordPlace` looks at the value before the
  // failure.
  await server.fail(1);
  expect(isTurning()).toBe(false);
  expect(screen.getByText('订单1 待付款')).toBeTruthy();

  // This pull is call 2, for order 1, and is still open when the new id makes call 3.
  await pullDown();
  rerender(<OrderPage server={server} id={2} />);
  // Order 1 has to go at once, not when order 2 arrives.
  expect(screen.queryByText(/订单\d/)).toBeNull();
  // Answered in reverse: the late answer for order 1 must not replace order 2.
  await server.answer(3, '待发货');
  await server.answer(2, '已取消');
  expect(screen.getByText('订单2 待发货')).toBeTruthy();
});

test('a change that was just made outlives the answer that was on its way', async () => {
  const server = manualServer();
  const { result } = renderHook(() => useRecord(() => server.getOrder(1), [1]));
  await server.answer(0, '待付款');
  // Call 1 is on its way when the order is changed locally.
  act(() => void result.current.reload());
  act(() => result.current.setValue((order) => ({ ...order, state: '已取消' })));
  await server.answer(1, '待付款');
  // The answer to call 1 still has the state from before the change, so it is dropped. `loading`
  // stays true because call 2 is open, and its answer counts.
  expect(result.current).toMatchObject({ value: { state: '已取消' }, loading: true });
  await server.answer(2, '已退款');
  expect(result.current).toMatchObject({ value: { state: '已退款' }, loading: false });
});

test('what could not be loaded says why and is asked for again, by hand or with the network', async () => {
  const server = manualServer();
  const page = (isConnected: boolean) => (
    <NetInfoProvider isConnected={isConnected}>
      <OrderPage server={server} id={1} />
    </NetInfoProvider>
  );
  const { rerender } = render(page(true));
  await server.fail(0, new Refusal('您不能查看此订单'));
  expect(screen.getByText('您不能查看此订单')).toBeTruthy();
  // The refusal's own message stands alone, without the usual hint to check the network.
  expect(screen.queryByText(/网络/)).toBeNull();
  fireEvent.press(screen.getByText('重新加载'));
  expect(screen.getByLabelText('加载中')).toBeTruthy();

  // Call 1, made by the press, fails offline. The return of the network alone then makes call 2.
  rerender(page(false));
  await server.fail(1);
  expect(screen.getByText('无法连接到网络')).toBeTruthy();
  rerender(page(true));
  await server.answer(2, null);
  expect(screen.getByText('内容不存在或已被删除')).toBeTruthy();
  // First load, press and reconnection: one call for each.
  expect(server.calls).toHaveLength(3);
});

test('a record is asked for once at first and again when its screen is back in front', async () => {
  const server = manualServer();
  const Stack = createStackNavigator();
  // Holds the container, so the test can navigate from outside the screens.
  const navigation = { current: undefined as { navigate: (name: string) => void } | undefined };
  render(
    <NavigationContainer
      ref={(container) => {
        navigation.current = container as never;
      }}
    >
      <Stack.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
        <Stack.Screen name="Order">
          {() => <OrderPage server={server} id={1} reloadOnShow />}
        </Stack.Screen>
        <Stack.Screen name="Pay">{() => <Text>收银台</Text>}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await server.answer(0, '待付款');
  expect(server.calls).toHaveLength(1);
  await act(async () => navigation.current?.navigate('Pay'));
  // Leaving the page asks for nothing; coming back does.
  expect(server.calls).toHaveLength(1);
  await act(async () => (navigation.current as never as { goBack: () => void }).goBack());
  await waitFor(() => expect(server.calls).toHaveLength(2));
  // The old record stays in sight while call 1 is open.
  expect(screen.getByText('订单1 待付款')).toBeTruthy();

  // The page was left before the answer came, which may be older than what was done meanwhile.
  await act(async () => navigation.current?.navigate('Pay'));
  await act(async () => (navigation.current as never as { goBack: () => void }).goBack());
  await waitFor(() => expect(server.calls).toHaveLength(3));
  await server.answer(2, '待发货');
  // Call 1 is older than call 2, so its late answer must not bring back the earlier state.
  await server.answer(1, '待付款');
  expect(screen.getByText('订单1 待发货')).toBeTruthy();
});
