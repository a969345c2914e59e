import { test } from './journey';

test('a supplier logs in and releases goods to a provider', async ({ phone }) => {
  await phone.tap('同意');
  await phone.tap('我的');
  await phone.tap('duvo服务');
  await phone.fill('请输入账号', 'lvyuan');
  await phone.fill('请输入密码', 'xiaohe123');
  await phone.tap('我已阅读并同意');
  await phone.tap('登 录');
  await phone.tap('商品管理');
  await phone.tap('绿源 蓝莓原浆 50ml×10');
  await phone.tap('未发布 18');
  await phone.tap('禾丰供应链朝阳运营中心');
  await phone.tap('发布');
  await phone.see('已发布 1');
});
