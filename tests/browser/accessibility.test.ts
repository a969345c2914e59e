import type { Page } from '@playwright/test';
import type { AxeResults } from 'axe-core';
import { expect, test } from './journey';
import { button, openFirst } from './steps';

/** Finds serious problems for people with screen readers, each with its element. */
async function barriers(page: Page) {
  await page.addScriptTag({ path: require.resolve('axe-core/axe.min.js') });
  const { violations } = await page.evaluate((): Promise<AxeResults> => {
    // The colours stay as they are, and a card may be named by its title alone.
    const off = ['color-contrast', 'link-in-text-block', 'label-content-name-mismatch'];
    const rules = Object.fromEntries(off.map((rule) => [rule, { enabled: false }]));
    // biome-ignore lint/suspicious/noExplicitAny: the script has just put it there
    return (window as any).axe.run(document, { resultTypes: ['violations'], rules });
  });
  return violations
    .filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .flatMap(({ help, nodes }) =>
      nodes.map(({ html }) => `${help}: ${html.replace(/ (class|style)="[^"]*"/g, '')}`),
    );
}

type Screen = [path: string, open: (page: Page) => Promise<unknown>, visitor?: number];

const screens: Record<string, Screen> = {
  'a home': ['/', (page) => expect(page.getByText('今日热卖')).toBeVisible()],
  'a list': ['/search', (page) => expect(page.getByRole('link').nth(3)).toBeVisible()],
  'a record': [
    '/items/200001?operatorId=1001',
    (page) => expect(button(page, '立即购买')).toBeVisible(),
  ],
  'a form': ['/address/create', (page) => expect(page.getByRole('textbox').first()).toBeVisible()],
  'a dialog': [
    '/items/200001?operatorId=1001',
    async (page) => {
      await button(page, '加入购物车').click();
      await expect(page.getByRole('dialog')).toBeVisible();
    },
  ],
  'a cart with lines that an easy order holds': [
    '/buyer/cart',
    async (page) => {
      await button(page, '同意授权').click();
      await button(page, '我知道了').click();
      await expect(page.getByRole('dialog')).toHaveCount(0);
      await expect(page.getByText(/^合并下单/)).toBeVisible();
      // A tap anywhere on the quantity says why it can't be changed.
      const quantity = page.locator('[aria-label=数量][readonly]').first();
      // The cart may load again for a new district, and move under the tap.
      await expect(async () => {
        await quantity.click({ force: true });
        await expect(page.getByText('暂不能编辑数量')).toBeVisible({ timeout: 1000 });
      }).toPass();
    },
    20011,
  ],
};

for (const [name, [path, open, visitor = 20001]] of Object.entries(screens))
  test(`people with screen readers can use ${name}`, async ({ page, platform }) => {
    platform.state.visitor = visitor;
    await openFirst(page, path);
    await open(page);
    // A page that is on its way out is hidden first, and gone a moment later.
    await expect.poll(() => barriers(page)).toEqual([]);
  });
