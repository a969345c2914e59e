import { expect, test } from './journey';

test('a shop claims goods with two photos from its album', async ({
  phone,
  platform: { state },
}) => {
  state.visitor = 20012;
  await phone.tap('同意');
  await phone.openLink('/buyer/after-sales');
  await phone.fill('订单编号、商品名称', '512002');
  await phone.tap('搜索');
  await phone.tap('申请售后');
  await phone.tap('添加图片');
  await phone.tap('相册');
  await phone.tap('提交');
  await phone.see('待商家审核');
  expect(state.claims.at(-1)?.pictures).toHaveLength(2);
  const sent = [...state.uploads.values()].map(({ bytes }) =>
    Buffer.from(bytes).toString('latin1'),
  );
  expect(sent).toEqual([expect.not.stringContaining('GPS'), expect.not.stringContaining('GPS')]);
});
