/*
 * Tests the scan screen by way of typed codes and a refused camera. Typed codes show which inputs
 * are turned down and where a good one leads for a shop and for a salesman.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { standIns } from '@/device/standIns';
import { currentRoute, openScreen, startPlatform } from '../../../tests/support/platform';

/**
 * The screen opens with the camera, so tests that type have to switch over first.
 */
const openTyping = async () =>
  fireEvent.press(await screen.findByRole('button', { name: '手动输入条码' }));

// Blanks alone count as no input and get the field's own prompt, while fifty digits are called
// wrong. In both cases the screen must stay open.
test.each([
  ['  ', '请输入商品条码'],
  ['1'.repeat(50), '你输入的商品条码不正确'],
])('"%s" is no bar code', async (text, hint) => {
  await startPlatform('certified shop');
  await openScreen('ScanPage');
  await openTyping();
  fireEvent.changeText(screen.getByLabelText('请输入商品条码'), text);
  fireEvent.press(screen.getByText('查询'));
  expect(await screen.findByText(hint)).toBeTruthy();
  expect(currentRoute()?.name).toBe('ScanPage');
});

// Both cases open with the same `buyerId`; only the salesman's goes along to the goods. The blanks
// typed around `690` must be gone from the parameters.
test.each([
  ['certified shop', 'Search', { barcode: '690' }],
  ['salesman', 'ShopGoodsList', { barcode: '690', buyerId: 20001, customerId: 20001 }],
] as const)('for a %s a code leads to %s', async (seed, name, params) => {
  await startPlatform(seed);
  await openScreen('ScanPage', { buyerId: 20001 });
  await openTyping();
  fireEvent.changeText(screen.getByLabelText('请输入商品条码'), ' 690 ');
  fireEvent.press(screen.getByText('查询'));
  await waitFor(() => expect(currentRoute()?.name).toBe(name));
  expect(currentRoute()?.params).toEqual(params);
});

test('a refused camera is told to the opener, and not asked for again', async () => {
  await startPlatform('certified shop');
  standIns.always('permission.CAMERA', 'denied');
  const setNeverAskAgain = jest.fn();
  await openScreen('ScanPage', { setNeverAskAgain });
  await waitFor(() => expect(setNeverAskAgain).toHaveBeenCalledWith(true));
  await openScreen('ScanPage', { neverAskAgain: true, setNeverAskAgain });
  expect(await screen.findByText(/中开启相机权限/)).toBeTruthy();
  // The count covers both openings: the first reported the refusal, and the second, told of it by
  // `neverAskAgain`, must not report again.
  expect(setNeverAskAgain).toHaveBeenCalledTimes(1);
});
