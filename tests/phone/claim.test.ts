import { expect, test } from './journey';
import type { Phone } from './phone';

async function openClaim(phone: Phone) {
  await phone.tap('同意');
  await phone.openLink('/buyer/after-sales');
  await phone.fill('订单编号、商品名称', '512002');
  await phone.tap('搜索');
  await phone.tap('申请售后');
}

test('a shop claims goods with as many photos of its album as there is room for', async ({
  phone,
  platform: { state },
}) => {
  state.visitor = 20012;
  await openClaim(phone);
  await phone.tap('添加图片');
  await phone.tap('相册');
  await phone.tap('提交');
  await phone.see('待商家审核');
  // All photos that he has chosen are sent.
  expect(state.claims.at(-1)?.pictures).toHaveLength((await phone.photos()).length);
  for (const { type, bytes } of state.uploads.values()) {
    const photo = Buffer.from(bytes).toString('latin1');
    // Photos are sent as JPEG, as browsers can't show HEIC, and without the place where they were taken.
    expect([type, photo.slice(0, 2)]).toEqual(['image/jpeg', '\xff\xd8']);
    expect(photo).not.toContain('GPS');
  }
});

test('a claim goes on with its words and its photo where the camera has ended the app', async ({
  phone,
  platform: { state },
}) => {
  state.visitor = 20012;
  await phone.start({ hasLittleMemory: true });
  await openClaim(phone);
  await phone.fill('请输入您想说的话', '面碎了');
  // The first press closes the keyboard. The second one asks before the form is lost.
  await phone.back();
  await phone.back();
  await phone.tap('继续填写');
  await phone.tap('添加图片');
  await phone.tap('拍照');
  await phone.start();
  await phone.tap('提交');
  await phone.see('待商家审核');
  expect(state.claims.at(-1)).toMatchObject({ notes: '面碎了', pictures: [expect.any(String)] });
});
