/*
 * Finds screens from the developer page in two ways, by opening a group and by typing a word, and
 * judges each by the address it leads to.
 */
import { expect, test } from './journey';
import { button, field, openFirst } from './steps';

test('every screen is found by its name or feature, and opens with something to show', async ({
  page,
  platform,
}) => {
  platform.state.visitor = 20001;
  await openFirst(page, '/developer');
  await button(page, '订单 9').click();
  await button(page, 'OrderDetail').click();
  await expect(page).toHaveURL('/buyer/order/detail/500001');

  await page.goBack();
  await field(page, '名称、功能或路径').fill('article');
  await field(page, '名称、功能或路径').press('Enter');
  // [^?]* keeps the match within the path: /article/28 inside a query would not count.
  await expect(page).toHaveURL(/^[^?]*\/article\/28/);
  await expect(page.getByText('用户协议', { exact: true })).toBeVisible();
});
