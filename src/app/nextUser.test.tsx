/*
 * Lets two users follow each other on one phone and checks that nothing of the first stays in the
 * storage, the store or the screens. The first user leaves traces on purpose: a search word, a
 * brand application and an operator account. Two answers of the platform are held back meanwhile,
 * one until after the logout and one until after the next login, because late answers could bring
 * the old user back.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { keepOperatorAccount } from '@/domain/introductions/operatorAccount';
import { commonDataItems } from '@/domain/storeItems';
import { sendBrand } from '@/introduction/lib/brandApplication';
import { NavigationService } from '@/kernel/navigation';
import { store } from '@/kernel/store';
import type { ItemName } from '@/kernel/storeItems';
import type { Platform } from '../../server/platform';
import { openScreen, startPlatform } from '../../tests/support/platform';
import { arriveAt, fillInLogin, hold, press } from '../../tests/support/steps';

/** What the phone keeps, in its store and its storage. */
async function memory() {
  const entries = await AsyncStorage.multiGet(await AsyncStorage.getAllKeys());
  // JSON writes an item without a value as null, so an emptied item adds no text that the patterns
  // below could match.
  const items = commonDataItems.map(({ name }) => [name, store.get(name as ItemName)]);
  return JSON.stringify([...entries, ...items]);
}

async function logIn(platform: Platform, mobile: string) {
  act(() => NavigationService.navigate('Login'));
  await fillInLogin(platform, mobile);
  await arriveAt('HomeBusiness');
}

const SALESMAN = { mobile: '13800000006', name: '王海涛', tool: '代客下单' };
const SHOP = { mobile: '13800000001', name: '惠民便利店', tool: '积分兑换' };
/** Its home greets it with coupons. */
const GREETED = { mobile: '13800000009', name: '和顺便利店', tool: '积分兑换' };

// Each pair joins the salesman with a shop, so the two `tool` texts differ and the user centre
// shows whose page it is.
test.each([
  { first: SALESMAN, next: SHOP },
  { first: GREETED, next: SALESMAN },
])('nothing of $first.name is left when $next.name takes the phone', async ({ first, next }) => {
  const platform = await startPlatform();
  await openScreen('HomeBusiness');
  await waitFor(() => expect(store.isKnown('user')).toBe(true));
  // Held before the login, since the home that follows it asks for the rewards; `greet` lets the
  // answer go only when the next user is in.
  const greet = hold(platform, 'NewGetRewards');
  await logIn(platform, first.mobile);
  act(() => NavigationService.navigate('UserCenterV2'));
  expect(await screen.findByText(first.tool)).toBeTruthy();
  act(() => NavigationService.navigate('SearchPop'));
  const field = await screen.findByPlaceholderText('牛奶');
  fireEvent.changeText(field, `${first.name}买过的`);
  fireEvent(field, 'submitEditing', { nativeEvent: { text: `${first.name}买过的` } });
  await arriveAt('Search');
  // Shows that `memory` does see such a trace; without this the check after the logout could pass
  // with nothing ever written.
  expect(await memory()).toMatch(`${first.name}买过的`);
  const company = { brandName: '山野', category: '其它', companyName: '山野食品公司' };
  await sendBrand({ ...company, username: first.name, mobile: first.mobile });
  // The account holds the mobile number, by which the pattern after the logout would find it.
  await keepOperatorAccount(`u${first.mobile}`);

  // Calls of the first user are answered after his logout.
  const letGo = hold(platform, 'current-user');
  act(() => void ['user', 'authUser'].map((name) => store.reload(name as ItemName)));
  act(() => NavigationService.navigate('UserSetting'));
  fireEvent.press(await screen.findByRole('button', { name: '退出登录' }));
  press('确定');
  await arriveAt('HomeBusiness');
  await letGo();
  expect(await memory()).not.toMatch(new RegExp(`${first.name}|${first.mobile}|submit_id`));

  await logIn(platform, next.mobile);
  await greet();
  // With this last call of the home, all messages for the first user would have shown.
  await waitFor(() => expect(platform.log.map(({ path }) => path).join()).toContain('turntable'));
  expect(screen.queryByText(/优惠券可在/)).toBeNull();
  act(() => NavigationService.navigate('UserCenterV2'));
  expect(await screen.findByText(next.tool)).toBeTruthy();
  // Screens that still stand beneath the front one count too, hence the hidden elements. The tool
  // must match a whole text, the name any part of one.
  for (const text of [first.tool, new RegExp(first.name)])
    expect(screen.queryByText(text, { includeHiddenElements: true })).toBeNull();
});
