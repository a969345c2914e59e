import { test } from './journey';
import { logInAsSupplier } from './steps';

test('a supplier logs in and releases goods to a provider', async ({ phone }) => {
  await logInAsSupplier(phone);
  await phone.tap('商品管理');
  await phone.tap('绿源 蓝莓原浆 50ml×10');
  await phone.tap('未发布 18');
  await phone.tap('禾丰供应链朝阳运营中心');
  await phone.tap('发布');
  await phone.see('已发布 1');
});
