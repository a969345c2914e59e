/*
 * Tests what an app opens with: a stored login, a link, or no network. `phone.start` ends a
 * running app and hands its storage to the next one, which makes it a restart and not a new phone.
 */
import { expect, test } from './journey';
import { fillInLogin, logInBySms } from './steps';

test('who comes back is still logged in, and a shared link opens its page', async ({
  phone,
  platform,
}) => {
  await logInBySms(phone, platform, '13800000001');
  await phone.start();
  await phone.tap('我的');
  await phone.see('惠民便利店');

  await phone.openLink('/items/100301?operatorId=1001');
  await phone.see('麦小匠 红烧牛肉面 桶装 110g');
  await phone.back();
  await phone.see('惠民便利店');

  // Here the link starts the app, while `openLink` above reaches one that is already running.
  await phone.start({ link: '/items/100301' });
  await phone.see('麦小匠 红烧牛肉面 桶装 110g');
});

test('a link opens its form once its guest has logged in, and fills nothing in', async ({
  phone,
  platform,
}) => {
  // The link carries a made-up detail for address 3002. The form must show the platform's detail
  // for it instead, which the last line waits for.
  const given = encodeURIComponent(JSON.stringify({ id: 3002, detail: '假冒' }));
  await phone.start({ link: `/address/create?id=3002&addressInfo=${given}` });
  await phone.tap('同意');
  await fillInLogin(phone, platform, '13800000001');
  await phone.see('编辑收货地址');
  await expect.poll(() => phone.read()).toContain('望京西园三区');
});

test('a page that the network has kept back comes with it', async ({ phone, platform }) => {
  platform.state.visitor = 20001;
  await phone.tap('同意');
  await phone.see('水饮');
  // Cut off only after the home page has loaded, so that the next page is the one that meets the
  // failure.
  await phone.setNetwork(false);
  await phone.see('请检查您的网络设置');
  await phone.tap('取消');
  await phone.tap('进货');
  await phone.tap('同意授权');
  await phone.see('无法连接到网络');
  // Nothing is tapped after this: the waiting page has to load by itself.
  await phone.setNetwork(true);
  await phone.see('去结算(2)');

  // The question about the network closes by itself when the network is back.
  await phone.setNetwork(false);
  await phone.see('请检查您的网络设置');
  await phone.setNetwork(true);
  await phone.tap('我的');
  await phone.see('惠民便利店');
});
