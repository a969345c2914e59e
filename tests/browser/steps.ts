import { expect, type Page } from '@playwright/test';
import type { Platform } from '../../server/platform';

/** Opens a path on a new phone: the consent comes first, then the path. */
export async function openFirst(page: Page, path: string) {
  await page.goto(path);
  await page.getByRole('button', { name: '同意', exact: true }).click();
}

export const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
export const field = (page: Page, placeholder: string) =>
  page.getByPlaceholder(placeholder, { exact: true });

/** Types what the captcha picture in front shows. */
export async function solveCaptcha(page: Page, { state }: Platform) {
  const address = await page.locator('img[src*="/captcha/"]').last().getAttribute('src');
  const token = address?.match(/([^/]+)\.svg/)?.[1] ?? '';
  await field(page, '图片验证码').fill(state.captchas.get(token) ?? '');
}

/** Has a code sent and types it. */
export async function takeSmsCode(page: Page, { state }: Platform, placeholder: string) {
  await button(page, '发送验证码').click();
  await expect(page.getByText(/s后重新发送/)).toBeVisible();
  await field(page, placeholder).fill(state.smsCodes.at(-1)?.code ?? '');
}

export const expectBuyerHome = (page: Page) =>
  expect(page.getByRole('tab', { name: '进货' })).toBeVisible();
