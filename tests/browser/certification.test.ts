/*
 * Fills in a shop's certification form, once to send it and once to leave it and return. The first
 * test follows the data from an uploaded picture to the certification stored by the platform. The
 * second moves through the browser's history and checks that typed text survives without a
 * question being asked.
 */
import { expect, test } from './journey';
import { button, field, openFirst } from './steps';

test('a shop sends in its papers: the licence fills in the form', async ({ page, platform }) => {
  const { state } = platform;
  state.visitor = 20007;
  await openFirst(page, '/userAuth');
  await button(page, '添加图片').first().click();
  // The wait starts before the click that opens the chooser; started afterwards, it could miss the
  // event.
  const album = page.waitForEvent('filechooser');
  await button(page, '相册').click();
  await (await album).setFiles('src/images/launcher.png');
  await expect(field(page, '请输入社会信用代码')).not.toHaveValue('');
  await expect(field(page, '请输入店铺名称')).not.toHaveValue('');

  await page.getByText('请选择省市区街道').click();
  await page.getByRole('radio', { name: '朝阳区' }).click();
  await button(page, '确定').click();
  await field(page, '请输入店铺地址').fill('幸福路 1 号');
  await page.getByRole('button', { name: /^区域商城/ }).click();
  await page.getByText('京禾商贸朝阳运营中心').click();
  await page.getByRole('checkbox').click();
  await button(page, '提交认证').click();
  await expect(page.getByText('您的申请已提交')).toBeVisible();
  // The operator picked by name in the form has to arrive as seller 1004.
  expect(state.certifications.at(-1)).toMatchObject({ buyerId: 20007, sellerId: 1004 });

  await button(page, '去首页').click();
  await expect(page.getByRole('tab', { name: '进货' })).toBeVisible();
});

test('the browser’s way forward loses nothing of a form: nobody is asked', async ({
  page,
  platform: { state },
}) => {
  state.visitor = 20007;
  await openFirst(page, '/userAuth');
  const name = field(page, '请输入店铺名称');
  await name.fill('幸福小店');
  await field(page, '请输入社会信用代码').fill('91110105MA01ABCD2X');
  await page.getByText('小禾集使用协议').click();
  await expect(page).not.toHaveURL(/userAuth/);
  // Kept so that each step forward can be checked against the very same page.
  const agreement = page.url();
  // Twice: the first time may leave the browser's history and the pages apart.
  for (const _ of [1, 2]) {
    // This call only asks for the step and returns at once; the expectations after it wait for the
    // outcome.
    await page.evaluate(() => history.back());
    await expect(name).toHaveValue('幸福小店');
    await expect(page).toHaveURL(/userAuth/);
    await page.evaluate(() => history.forward());
    await expect(page).toHaveURL(agreement);
    await expect(name).toBeHidden();
    await expect(page.getByRole('alertdialog')).toHaveCount(0);
  }
});
