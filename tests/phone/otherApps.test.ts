/*
 * Checks the ways out of the app: the system settings, a sibling app and the dialler. `otherApp`
 * tells what was opened outside, and `comeBack` returns from there.
 */
import { samples } from '@/developer/samples';
import { expect, test } from './journey';

test('a shop allows the camera in the settings, reaches a sibling app and calls a driver', async ({
  phone,
  platform: { state },
}) => {
  state.visitor = 20001;
  // With this answer Android no longer shows its own question, so the settings are the only way to
  // the camera.
  await phone.allow('CAMERA', 'never_ask_again');
  await phone.tap('同意');
  await phone.tap('扫一扫');
  await phone.tap('设置');
  expect(await phone.otherApp()).toBe('package:com.xiaohe.ordering');
  // Granted while the app is away, so it has to notice the change on its return.
  await phone.allow('CAMERA', 'granted');
  await phone.comeBack();
  await phone.see('手电筒');
  await phone.back();

  await phone.tap('我的');
  await phone.tap('融采汇开店');
  await expect.poll(() => phone.read()).toContain('canOpen=true');
  await phone.back();
  // The order is changed before its page opens, so that the page loads the parcel without a
  // courier. Index 1 is the parcel under the tab 包裹2.
  const order = state.orders.find(({ id }) => id === samples.OrderLogistics.orderId);
  // The second parcel is brought by a driver, without a courier.
  Object.assign(order?.parcels[1] ?? {}, { courier: undefined });
  await phone.openPage('OrderLogistics', samples.OrderLogistics);
  await phone.tap('复制');
  expect(await phone.copied()).toBe('755000150');
  await phone.tap('包裹2');
  await phone.tap(/^拨打/);
  expect(await phone.otherApp()).toMatch(/^tel:\d+$/);
});
