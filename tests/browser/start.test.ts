import { expect, test } from './journey';

test('a first start asks for consent, then shows the business home', async ({ page }) => {
  await page.goto('/');
  await page.getByRole('button', { name: '同意', exact: true }).click();
  await expect(page.getByRole('tab', { name: /进货/ })).toBeVisible();
});
