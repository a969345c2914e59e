/*
 * Follows suppliers through stocking goods, applying to a provider, reading figures and making an
 * activity with a photo. Most steps go through the screen; the state of the platform is changed to
 * upset the app, or read to see what arrived. The last journey restarts the app several times and
 * depends on what the phone has stored between them.
 */
import { samples } from '@/developer/samples';
import { expect, test } from './journey';
import { fillInLogin, logInAsSupplier } from './steps';

test('a supplier logs in, releases goods to a provider and stocks them', async ({ phone }) => {
  await logInAsSupplier(phone);
  await phone.tap('商品管理');
  await phone.tap('绿源 蓝莓原浆 50ml×10');
  await phone.tap('未发布 18');
  await phone.tap('禾丰供应链朝阳运营中心');
  await phone.tap('发布');
  await phone.tap('设置库存');
  await phone.fill('实际库存', '20');
  // The keyboard is still open, and must not cover the button.
  await phone.tap('保存');
  await phone.see('保存成功');
  await phone.tap('返回');
  await phone.see('已发布 1');
});

test('a supplier applies to a provider with goods that he reads about first', async ({
  phone,
  platform: { state },
}) => {
  await logInAsSupplier(phone);
  await phone.openPage('SupplierAreaManagerCover', samples.SupplierAreaManagerCover);
  await phone.tap('底价模式');
  await phone.tap('自行发货');
  await phone.tap('线下配送');
  await phone.tap('请选择供货商品');
  await phone.see('底价 ¥9.6/箱');
  await phone.tap('绿源 果味汽水');
  await phone.tap('确定');
  await phone.tap('提交');
  await phone.tap('立即提交');
  // The platform gets the application some time after the tap, so its state is asked until the
  // goods appear.
  await expect.poll(() => state.partnerships.at(-1)?.goodsIds).toEqual([200001]);
});

test('a day whose figures the platform leaves out ends no app', async ({ phone, platform }) => {
  // The second day has a name but no figures. The chart must read it as 0元 and still show 5元 for
  // the first day.
  const days = [{ groupName: '01日', salesAmount: 5, orderAvgAmount: 5 }, { groupName: '02日' }];
  const text = JSON.stringify({ success: true, data: { data: days } });
  // Set before the login, so that every request for these figures in the journey gets this answer.
  platform.switches.failing['sales/group/'] = { text };
  await logInAsSupplier(phone);
  await phone.openPage('TabSupplierHome');
  await phone.tap('前7天');
  await phone.tap(/^客单价 /);
  await phone.tap(/客单价走势：01日 5元，02日 0元/);
});

test('an activity goes on with its badge where the camera has ended the app, and its photo with its supplier', async ({
  phone,
  platform,
}) => {
  const { state } = platform;
  // Applies to this start only; a later `start` without options goes back to the usual memory.
  await phone.start({ hasLittleMemory: true });
  await logInAsSupplier(phone);
  await phone.openPage('CreateActivity', samples.CreateActivity);
  await phone.fill('活动名称', '周年庆');
  await phone.tap('上传活动角标');
  await phone.tap('拍照');
  // Opens the app again with its stored data. The photo must then be uploaded and the name typed
  // before must be back in the form, without another tap.
  await phone.start();
  // Exactly one upload: the photo must be neither lost nor sent twice.
  await expect.poll(() => state.uploads.size).toBe(1);
  await expect.poll(() => phone.read()).toContain('周年庆');
  expect(await phone.photos()).not.toEqual([]);

  // The supplier's login has run out, and a shop uses the phone now: his photos must be gone.
  state.sessions.clear();
  await phone.start();
  await phone.see('登 录');
  await phone.back();
  await phone.tap('我的');
  await fillInLogin(phone, platform, '13800000001');
  await phone.see('进货');
  // Checked after another user has logged in; the same call found photos before.
  expect(await phone.photos()).toEqual([]);
});
