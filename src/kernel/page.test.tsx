/*
 * Checks that `useOnShow` and `useOnHide` follow a screen's focus through a stack with nested
 * tabs, and that a screen wrapped by `withPage` mounts anew after a refresh. In the first test the
 * hooks write to the shared log `seen`, and `news` returns what a single navigation or state
 * change has added to it. The steps of that test build on each other, since each starts from the
 * screen and note that the one before left.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render, screen } from '@testing-library/react-native';
import { useEffect, useState } from 'react';
import { Text } from 'react-native';
import { withPage } from '@/app/withPage';
import { renderInApp, startPlatform } from '../../tests/support/platform';
import { NavigationService } from './navigation';
import { useOnHide, useOnShow } from './page';
import { useCommonData } from './store';

const seen: string[] = [];
const Stack = createStackNavigator();
const Tab = createBottomTabNavigator();

let setNote: (note: string) => void;

/**
 * The show depends on `note` and so runs again when it changes in sight. The hide has no inputs,
 * yet must log the newest note.
 */
function Home() {
  const [note, set] = useState('first');
  useEffect(() => {
    setNote = set;
  }, []);
  useOnShow(() => seen.push(`show ${note}`), [note]);
  useOnHide(() => seen.push(`hide ${note}`));
  return null;
}
const Other = () => null;

function Tabs() {
  return (
    <Tab.Navigator screenOptions={{ headerShown: false }}>
      <Tab.Screen name="HomeBusiness" component={Home} />
      <Tab.Screen name="GoodsSource" component={Other} />
    </Tab.Navigator>
  );
}

const App = () => (
  <NavigationContainer ref={NavigationService.setTopLevelNavigator}>
    <Stack.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
      <Stack.Screen name="MainForBusiness" component={Tabs} />
      <Stack.Screen name="Search" component={Other} />
      <Stack.Screen name="Login" component={Other} />
    </Stack.Navigator>
  </NavigationContainer>
);

afterEach(() => jest.useRealTimers());

/**
 * Empties the log first, so the result holds only what this change caused. Needs fake timers,
 * which it runs down inside `act` so that navigation and effects have settled.
 */
const news = async (change: () => void) => {
  seen.length = 0;
  await act(async () => {
    change();
    await jest.runAllTimersAsync();
  });
  return [...seen];
};

test('the hooks follow the screen in and out of sight', async () => {
  jest.useFakeTimers();
  seen.length = 0;
  render(<App />);
  expect(seen).toEqual(['show first']);
  expect(await news(() => NavigationService.push('Search'))).toEqual(['hide first']);
  expect(await news(() => NavigationService.pop())).toEqual(['show first']);
  const toTab = (screen: string) => () => NavigationService.navigate('MainForBusiness', { screen });
  expect(await news(toTab('GoodsSource'))).toEqual(['hide first']);
  expect(NavigationService.getCurrentNav()?.name).toBe('GoodsSource');
  // A tab name that the navigator doesn't have is expected to lead from GoodsSource back to Home.
  expect(await news(toTab('NoSuchTab'))).toEqual(['show first']);

  // New data for the callback: it runs at once, and only because the screen is in sight.
  expect(await news(() => setNote('second'))).toEqual(['show second']);
  await news(() => NavigationService.push('Search'));
  // The effect does start again for the new note, but the screen isn't in focus, so the task waits
  // for the `pop` below and then logs the third note.
  expect(await news(() => setNote('third'))).toEqual([]);
  expect(await news(() => NavigationService.pop())).toEqual(['show third']);
  // The replaced screen is closed and sends no blur: this hide comes from the cleanup in
  // `useOnHide`.
  expect(await news(() => NavigationService.replace('Login'))).toEqual(['hide third']);
});

/**
 * Stands outside a navigator, where the hook takes the component as shown. `runs` is no input, or
 * each `setRuns` would start the task again without end.
 */
function Part({ tab, end }: { tab: string; end: () => void }) {
  const [runs, setRuns] = useState(0);
  useOnShow(() => {
    setRuns(runs + 1);
    return end;
  }, [tab]);
  return <Text>{`${tab} ${runs}`}</Text>;
}

test('a task runs anew for another input only, and is ended before', async () => {
  const [first, second] = [jest.fn(), jest.fn()];
  const view = render(<Part tab="全部" end={first} />);
  expect(screen.getByText('全部 1')).toBeTruthy();
  view.rerender(<Part tab="全部" end={second} />);
  expect(screen.getByText('全部 1')).toBeTruthy();
  // The new tab first ends the old run with `first`, the function returned back then, and then
  // counts from 1 to 2.
  view.rerender(<Part tab="待付款" end={second} />);
  expect(screen.getByText('待付款 2')).toBeTruthy();
  expect(first).toHaveBeenCalledTimes(1);
  view.unmount();
  expect(second).toHaveBeenCalledTimes(1);
});

test('a wrapped screen makes way for the cover and starts afresh with a new position', async () => {
  let starts = 0;
  let reload: () => void;
  const Page = withPage(() => {
    const { refresh } = useCommonData();
    useEffect(() => {
      starts++;
      reload = () => refresh('changedPosition', { refreshId: starts });
    }, []);
    return <Text>商品</Text>;
  });
  const { switches } = await startPlatform();
  await renderInApp(<Page />);
  await screen.findByText('商品');

  // Must be set before the reload, so that the loading cover stays long enough to be found.
  switches.failing['/api/'] = 'wait';
  await act(async () => reload());
  expect(await screen.findByLabelText('加载中')).toBeTruthy();
  expect(screen.queryByText('商品')).toBeNull();
  switches.failing = {};
  await screen.findByText('商品');
  // The effect has no inputs, so a second start means that the page was mounted again and not
  // merely redrawn.
  expect(starts).toBe(2);
});
