import { samples } from '@/developer/samples';
import { expect, test } from './journey';

/** Pages, the button that opens a layer over each, and a text of that layer. */
const LAYERS = [
  ['ItemDetail', '加入购物车', '数量'],
  ['UserSetting', '退出登录', '确定退出登录?'],
  ['UserInfo', '性别', '取消'],
  ['UserInfo', '更换头像', '相册'],
] as const;

test('the back key closes what lies over a page before it leaves the page', async ({
  phone,
  platform: { state },
}) => {
  state.visitor = 20001;
  await phone.tap('同意');
  for (const [page, button, layer] of LAYERS) {
    await phone.openPage(page, (samples as Record<string, object>)[page]);
    const before = await phone.read();
    await phone.tap(button);
    await phone.see(layer);
    await phone.back();
    expect([await phone.page(), await phone.read()]).toEqual([page, before]);
    await phone.back();
    expect(await phone.page()).toBe('MainForBusiness');
  }

  // The back key makes a filled form ask for a confirmation, which the key itself doesn't answer.
  await phone.openPage('CreateAddress');
  await phone.fill('收货人', '王小明');
  await phone.back();
  const form = await phone.read();
  await phone.back();
  await phone.see('继续填写');
  await phone.back();
  await phone.tap('继续填写');
  expect([await phone.page(), await phone.read()]).toEqual(['CreateAddress', form]);
});
