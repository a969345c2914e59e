/*
 * Runs the app against a test platform to check how suppliers' pages get their login and their
 * shop. The tests start as some kind of user, open a page and then look at the screen, the stored
 * keys, the store and the platform's log of calls. A login is made to run out by taking away the
 * visitor together with either the platform's sessions or the app's own session; the pages must
 * then lead to SupplierLogin.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { NavigationService } from '@/kernel/navigation';
import { appStorage } from '@/kernel/storage';
import { store } from '@/kernel/store';
import { openScreen, startPlatform } from '../../tests/support/platform';
import { arriveAt, press, pressButton, seeVanish, type } from '../../tests/support/steps';

const page = 'AuthenticationInformation';
const NAME = '请输入活动名称（16字以内）';

test('a supplier finds his page and his shop at the suppliers’ server, also after a start', async () => {
  const { log } = await startPlatform('supplier');
  await openScreen(page);
  expect(await screen.findByText('批发商')).toBeTruthy();
  // SupplierScreen shows its page without waiting for the shop, so the shop may arrive after the
  // text.
  await waitFor(() => expect(store.get('supplierShop')?.id).toBe(20005));
  expect(await appStorage.get('CurrentSupplierId')).toBe('20005');
  expect(log.at(-1)).toMatchObject({ side: 'supplier', path: '/api/item/shop/single/20005' });
});

test('from a page with nothing beneath it, a supplier comes to his own home', async () => {
  await startPlatform('supplier');
  await openScreen(page);
  await act(async () => NavigationService.reset(page));
  await screen.findByText('批发商');
  pressButton('返回');
  await arriveAt('MainForSupplier');
});

test('the way back from any tab leads to the page on which his home opens', async () => {
  await startPlatform('supplier');
  await openScreen('TabSupplierBrandEngine');
  // Another tab has to be selected first; going back then follows the backBehavior that
  // MainForSupplier sets.
  fireEvent.press(screen.getByRole('tab', { name: '营销' }));
  await arriveAt('TabSupplierMarketing');
  await act(async () => NavigationService.goBack());
  await arriveAt('TabSupplierBrandEngine');
});

// The second page makes no call that would be refused without a login.
test.each(['TabSupplierGoods', 'SupplierInfo'] as const)(
  'a supplier whose login has run out is asked for it again on %s, or becomes a guest',
  async (name) => {
    // Stored before the start, so that the app begins with a supplier's login on record; closing
    // the login page must turn it to '0'.
    await appStorage.set('isLoginToSupplier', '1');
    const { state } = await startPlatform('supplier');
    store.forgetSession();
    state.visitor = undefined;
    await openScreen(name);
    await arriveAt('SupplierLogin');
    pressButton('关闭');
    await arriveAt('MainForBusiness');
    expect(await appStorage.get('isLoginToSupplier')).toBe('0');
  },
);

test('a buyer who opens its link is asked for a supplier’s login, and keeps his own', async () => {
  await appStorage.remove('isLoginToSupplier');
  const { log } = await startPlatform('certified shop');
  await openScreen(page);
  await arriveAt('SupplierLogin');
  // The login has to be asked for before any call to the suppliers' server, not as the answer to a
  // refused one.
  expect(log.filter(({ side }) => side === 'supplier')).toEqual([]);

  pressButton('关闭');
  await arriveAt('MainForBusiness');
  // The reload makes a fresh call, so the last entry of the log tells which server the app talks
  // to now.
  await store.reload('user');
  expect(log.at(-1)).toMatchObject({ side: 'buyer' });
  expect(store.get('user')?.id).toBe(20001);
});

test('no sheet of the page before covers the login', async () => {
  await appStorage.set('isLoginToSupplier', '1');
  const { state } = await startPlatform('supplier');
  await openScreen('CreateActivity', { toolId: '20101', applyType: 'PER_DEDUCTION' });
  await screen.findByText('参与活动区域');
  // The login goes only after the page has loaded, so it is the tap that finds it gone.
  state.sessions.clear();
  state.visitor = undefined;
  press('参与活动区域');
  await arriveAt('SupplierLogin');
  await seeVanish('请选择运营商');
  expect(screen.getByPlaceholderText('请输入您的账号')).toBeTruthy();
});

describe('a supplier’s form whose login runs out', () => {
  // Opens existing goods for editing, types an origin, removes a packaging, lets the login run
  // out, submits, and logs in with the given account. The account decides the outcome: 'lvyuan'
  // gets the form back with its changes, 'qinghe' does not.
  async function logInAnewAs(account: string) {
    await appStorage.set('isLoginToSupplier', '1');
    const { state } = await startPlatform('supplier');
    await openScreen('SupplierGoodsCreatePage', { sourcePage: 'edit', itemId: 100120 });
    await screen.findByDisplayValue('绿源 山楂果肉饮料 350ml');
    type('请输入产地', '山东省临沂市');
    pressButton('删除包装方式');
    press('确定');
    state.sessions.clear();
    state.visitor = undefined;
    press('提交');
    await arriveAt('SupplierLogin');
    type('请输入您的账号', account);
    type('请输入您的密码', 'xiaohe123');
    press('登  录');
  }

  test('is there for him again as it was', async () => {
    await logInAnewAs('lvyuan');
    await arriveAt('SupplierGoodsCreatePage');
    expect(await screen.findByDisplayValue('山东省临沂市')).toBeTruthy();
    // Had the form been loaded anew, the removed packaging would be back.
    expect(screen.queryByText(/包装方式/)).toBeNull();
    pressButton('返回');
    press('确定');
    await arriveAt('SupplierGoodsDetail');
  });

  test('is not there for another one', async () => {
    await logInAnewAs('qinghe');
    // Shop 20019 shows that the other supplier is in. The stack must then hold nothing but the
    // home, so that going back can't reach the first one's form.
    await waitFor(() => expect(store.get('supplierShop')?.id).toBe(20019));
    const routes = NavigationService.getRootState()?.routes.map(({ name }) => name);
    expect(routes).toEqual(['MainForSupplier']);
  });

  test('is left by a guest, and is empty for whoever logs in next', async () => {
    await appStorage.set('isLoginToSupplier', '1');
    const { state } = await startPlatform('supplier');
    const activity = { toolId: '20101', applyType: 'PER_DEDUCTION' };
    await openScreen('CreateActivity', activity);
    await waitFor(() => expect(store.get('supplierShop')?.id).toBe(20005));
    type(NAME, '绿源端午');
    state.sessions.clear();
    state.visitor = undefined;
    press('参与活动区域');
    await arriveAt('SupplierLogin');
    pressButton('关闭');
    await arriveAt('MainForBusiness');
    expect(store.get('user')).toEqual({});

    act(() => NavigationService.navigate('SupplierLogin'));
    await arriveAt('SupplierLogin');
    type('请输入您的账号', 'qinghe');
    type('请输入您的密码', 'xiaohe123');
    press('登  录');
    await waitFor(() => expect(store.get('supplierShop')?.id).toBe(20019));
    act(() => NavigationService.push('CreateActivity', activity));
    await screen.findByPlaceholderText(NAME);
    // A draft that is restored late would come in after the field is there, so it gets 100 ms
    // before the field is checked.
    await act(async () => new Promise((resolve) => setTimeout(resolve, 100)));
    expect(screen.queryByDisplayValue('绿源端午')).toBeNull();
  });
});
