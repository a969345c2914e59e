/*
 * Walks through a supplier's everyday paths on a simulated platform: searching goods, proving his
 * qualification, filtering providers, and opening or closing the hub's sheet. The last table tests
 * the rule for the dragged sheet directly, without a screen. State and failures are set before a
 * page opens, because its first requests go out with it.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';
import type { Platform } from '../../../server/platform';
import { currentRoute, openScreen, startPlatform } from '../../../tests/support/platform';
import { arriveAt, press, pressButton, seeVanish } from '../../../tests/support/steps';
import { opensAfterDrag } from '../lib/sheetDrag';

let platform: Platform;
beforeEach(async () => {
  platform = await startPlatform('supplier');
});

test('a search without hits is no shop without goods; stopped goods show where they stand', async () => {
  await openScreen('TabSupplierGoods');
  await screen.findByText('绿源 山楂果肉饮料 350ml');
  const search = screen.getByPlaceholderText('请输入商品名称');
  fireEvent(search, 'submitEditing', { nativeEvent: { text: ' 没有的商品 ' } });
  expect(await screen.findByText('暂无数据')).toBeTruthy();
  expect(screen.queryByText(/请添加商品/)).toBeNull();
  // The submit event above carried its text without typing it, so the field is filled here before
  // it is cleared.
  fireEvent.changeText(search, '没有的商品');
  pressButton('清除');
  await screen.findByText('绿源 山楂果肉饮料 350ml');

  pressButton('全部类目');
  fireEvent.press(await screen.findByRole('radio', { name: '休闲零食' }));
  pressButton('确定');
  await seeVanish('绿源 山楂果肉饮料 350ml');
  expect(await screen.findByText(/杂粮脆饼/)).toBeTruthy();
});

test('a new supplier adds goods once he has proved what he is; his password is told as it is', async () => {
  // Another supplier is made the visitor before the page opens; he has no goods and is not yet
  // qualified.
  platform.state.visitor = 20019;
  const path = '/api/user/web/login/vendor/query/isInitialPassword';
  // A failed query must offer a retry and not be read as a changed password. Once the switch is
  // removed, the retry shows the first password.
  platform.switches.failing[path] = 500;
  await openScreen('TabSupplierGoods');
  const retry = await screen.findByRole('button', { name: '加载失败，点击重试' });
  expect(screen.queryByText('初始密码已变更')).toBeNull();
  delete platform.switches.failing[path];
  fireEvent.press(retry);
  expect(await screen.findByText('xiaohe123')).toBeTruthy();
  // Several buttons carry this label on the page, and the first of them is pressed.
  fireEvent.press(screen.getAllByRole('button', { name: '添加商品' })[0] as never);
  await arriveAt('AuthenticationInformation');

  // The same check must stand on the second way to new goods, from within an activity.
  await openScreen('CreateActivity', { applyType: 'FIXED_PRICE', toolId: '20103' });
  press('参与活动区域');
  await screen.findByText('还未添加商品，请添加');
  press('添加商品');
  await arriveAt('AuthenticationInformation');
});

test('providers are filtered by district and state', async () => {
  await openScreen('TabSupplierInfo');
  await screen.findByText('禾丰供应链杭州运营中心');
  press('全国区域');
  fireEvent.press(await screen.findByText('四川省'));
  // 全部 keeps the whole province, so a provider in Chengdu is found without choosing a city.
  fireEvent.press(await screen.findByRole('radio', { name: '全部' }));
  press('确定');
  await screen.findByText('蜀禾商贸成都运营中心');
  await seeVanish('禾丰供应链杭州运营中心');
  fireEvent.press(screen.getByRole('tab', { name: '入驻中' }));
  expect(await screen.findByText('暂无服务商')).toBeTruthy();
});

test('the back key closes the sheet of the hub before it leaves the page', async () => {
  await openScreen('TabSupplierBrandEngine');
  pressButton('全部功能');
  await screen.findByRole('button', { name: '收起' });
  // Raises the event by which Android reports its back key. One press may close the sheet, but the
  // page must still be the current route.
  act(() => DeviceEventEmitter.emit('hardwareBackPress'));
  expect(screen.queryByRole('button', { name: '收起' })).toBeNull();
  expect(currentRoute()?.name).toBe('TabSupplierBrandEngine');
});

test('an activity is begun only with what it is sent with', async () => {
  await openScreen('TabSupplierBrandEngine');
  pressButton('全部功能');
  fireEvent.press(await screen.findByText('满减活动'));
  await arriveAt('CreateActivity');
  // The activity's type and tool id have to arrive with the navigation, as the page is opened from
  // the hub alone.
  expect(currentRoute()?.params).toMatchObject({ applyType: 'PER_DEDUCTION', toolId: '20101' });
});

// Neither number decides alone. A drag of -40 opens from 150 but not from 250, while the stronger
// -60 opens even from 300; a drag of 60 the other way closes although the sheet was left at 20.
test.each([
  [150, -40, true],
  [250, -40, false],
  [300, -60, true],
  [20, 60, false],
])('a sheet left at %i after a drag of %i opens: %s', (offset, dragged, opens) => {
  expect(opensAfterDrag(offset, dragged)).toBe(opens);
});
