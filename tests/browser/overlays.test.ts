/*
 * Drives the feedback gallery in a real browser to check how sheets, alerts and notes stack, close
 * and hand back the focus. A hook opens the gallery past the consent before a test starts. The
 * tests then open dialogs by their gallery buttons, leave them by an answer, Escape or a step
 * back, and count what is still open through `dialogs`.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './journey';
import { button, openFirst } from './steps';

const GALLERY = '/developer/kit?section=feedback';
/**
 * Matches sheets and alerts alike, so a count of 1 after an alert has closed means that the sheet
 * under it is still there.
 */
const dialogs = (page: Page) => page.locator('[aria-modal]');
const sheet = (page: Page) => page.getByRole('dialog', { name: '请选择促销', exact: true });
/** The phone's back key and the browser's button do the same. */
const goBack = (page: Page) => page.evaluate(() => history.back());

test.beforeEach(({ page }) => openFirst(page, GALLERY));

test('toasts lie over alerts over sheets, and only the newest dialog can be used', async ({
  page,
}) => {
  await button(page, 'PopupModal').click();
  await button(page, 'dialog').click();
  await expect(page.getByRole('alertdialog', { name: '提示', exact: true })).toBeVisible();
  // Queries by role skip what is hidden from assistive technology. The button stands on the sheet,
  // and a count of zero shows that the alert has put it out of reach.
  await expect(button(page, 'toast')).toHaveCount(0);

  // An alert wants an answer: the back key neither gives one nor leaves the page.
  await goBack(page);
  await button(page, '取消').click();
  await expect(dialogs(page)).toHaveCount(1);

  await button(page, 'toast').click();
  const note = page.getByText('在弹层之上');
  await expect(note).toBeVisible();
  expect(
    await note.evaluate((element) => {
      // Taps pass through a note, and so would `elementFromPoint`.
      element.style.pointerEvents = 'auto';
      const { x, y, width, height } = element.getBoundingClientRect();
      return element.contains(document.elementFromPoint(x + width / 2, y + height / 2));
    }),
  ).toBe(true);
  await expect(note).toBeHidden();

  await goBack(page);
  await expect(sheet(page)).toBeHidden();
  await expect(page).toHaveURL(GALLERY);
});

test('Escape closes one dialog at a time, and the screen has its focus back', async ({ page }) => {
  // `press` focuses the button before it sends the key, which gives the focus a place to return to
  // at the end.
  await button(page, 'PopupModal').press('Enter');
  await expect(sheet(page)).toBeVisible();
  await page.getByLabel('备注').fill('送到后门');
  await button(page, 'dialog').press('Enter');
  await page.keyboard.press('Escape');
  await expect(page.getByRole('alertdialog')).toBeVisible();
  await button(page, '取消').press('Enter');
  await expect(page.getByLabel('备注')).toHaveValue('送到后门');
  await page.keyboard.press('Escape');
  await expect(dialogs(page)).toHaveCount(0);
  await expect(button(page, 'PopupModal')).toBeFocused();
});

test('a double tap opens one dialog and leaves it open', async ({ page }) => {
  for (const [opener, answer] of [
    ['PopupModal', '完成'],
    ['showBottom', '领取'],
    ['showConfirmDialog', '取消'],
  ] as const) {
    // The second click must neither open another dialog nor fall on the new one and close it: the
    // answer is clicked next, and after that one answer nothing may be left.
    await button(page, opener).dblclick();
    await button(page, answer).click();
    await expect(dialogs(page)).toHaveCount(0);
  }
});

test('dialogs that ask at once come one after the other, beside a note', async ({ page }) => {
  await button(page, 'three at once').click();
  await expect(page.getByText('积分 +5')).toBeVisible();
  for (const question of ['活动已开始', '您有一张新优惠券', '您的店铺已通过认证']) {
    await expect(page.getByRole('alertdialog', { name: question })).toBeVisible();
    await button(page, '确定').click();
  }
  await expect(dialogs(page)).toHaveCount(0);

  await button(page, 'showBottom').click();
  await expect(button(page, '领取')).toBeVisible();
  await goBack(page);
  await expect(dialogs(page)).toHaveCount(0);
  await expect(page).toHaveURL(GALLERY);
});
