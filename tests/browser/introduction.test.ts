/*
 * Takes a guest from the introductions to an account of his own. One test follows the link after a
 * long framed picture, and the other fills in the form for joining, then finds the new account
 * after a reload and again by way of the home.
 */
import { expect, test } from './journey';
import { button, field, openFirst, pressBack } from './steps';

test('a guest reads on to the end of a long picture, and from there to the next', async ({
  page,
}) => {
  await openFirst(page, '/home/lumo-introduce?title=小禾集');
  const picture = page.frameLocator('iframe').locator('img');
  // Until the picture is there and has its size, the height is missing or small, so it is measured
  // again and again.
  await expect.poll(async () => (await picture.boundingBox())?.height).toBeGreaterThan(1000);
  const next = page.getByRole('link', { name: '我要加盟' });
  // A page that still scrolls takes no tap.
  await next.click({ trial: true });
  await next.click();
  await expect(page.getByRole('heading', { name: '我要加盟' })).toBeVisible();
  await pressBack(page);
  await expect(page.getByRole('heading', { name: '小禾集', exact: true })).toBeVisible();
});

test('a guest becomes an operator, and finds his account on the home', async ({
  page,
  platform,
}) => {
  await openFirst(page, '/');
  const slide = page.getByRole('link', { name: '小禾集B2B/B运营服务平台' }).first();
  await slide.click();
  await button(page, '我要加入').click();
  await field(page, '请输入公司名称').fill('朝阳好货商贸');
  await page.getByRole('radio', { name: '快消' }).click();
  await page.getByRole('radio', { name: '渠道方' }).click();
  await field(page, '请输入联系人姓名').fill('高明');
  await page.keyboard.press('Enter');
  await expect(field(page, '请输入联系电话')).toBeFocused();
  // Keys go to whatever has the focus, hence the check before. The number is typed with spaces and
  // comes back without them, in u13912345678.
  await page.keyboard.type('139 1234 5678');
  await button(page, '发送验证码').click();
  await expect(page.getByText(/秒后重新发送/)).toBeVisible();
  // The countdown is awaited first: read too early, the newest code might not be there yet.
  await field(page, '请输入验证码').fill(platform.state.smsCodes.at(-1)?.code ?? '');
  await button(page, '立即提交').click();
  await expect(page.getByText('u13912345678')).toBeVisible();
  await page.reload();
  await expect(page.getByText('u13912345678')).toBeVisible();
  await pressBack(page);
  await slide.click();
  await expect(page.getByText('u13912345678')).toBeVisible();
});
