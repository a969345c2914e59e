import { expect, type Locator, type Page } from '@playwright/test';
import type { Platform } from '../../server/platform';

/** Opens a path on a new phone: the consent comes first, then the path. */
export async function openFirst(page: Page, path: string) {
  await page.goto(path);
  const agree = page.getByRole('button', { name: '同意', exact: true });
  await agree.click();
  // While the consent fades, a click below it would scroll the page in search of a free place.
  await expect(agree).toHaveCount(0);
}

export const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const HEADER_MARGIN = 12;
/** Goes back by the header. Its button is so small that a page which slides in takes it away. */
export async function pressBack(page: Page) {
  await standStill(page);
  await button(page, '返回').last().click();
}

/** Waits until a page has slid in: before, it would slip away under a click. */
export const standStill = (page: Page) =>
  expect.poll(async () => (await button(page, '返回').last().boundingBox())?.x).toBe(HEADER_MARGIN);
export const field = (page: Page, placeholder: string) =>
  page.getByPlaceholder(placeholder, { exact: true });

/** Types what the captcha picture in front shows. */
export async function solveCaptcha(page: Page, { state }: Platform, placeholder = '图片验证码') {
  const address = await page.locator('img[src*="/captcha/"]').last().getAttribute('src');
  const token = address?.match(/([^/]+)\.svg/)?.[1] ?? '';
  await field(page, placeholder).fill(state.captchas.get(token) ?? '');
}

/** Has a code sent and types it. */
export async function takeSmsCode(page: Page, { state }: Platform, placeholder: string) {
  await button(page, '发送验证码').click();
  await expect(page.getByText(/s后重新发送/)).toBeVisible();
  await field(page, placeholder).fill(state.smsCodes.at(-1)?.code ?? '');
}

export async function logInBySms(page: Page, platform: Platform, mobile: string) {
  await field(page, '请输入手机号').fill(mobile);
  await takeSmsCode(page, platform, '请输入验证码');
  await page.getByRole('checkbox').click();
  await button(page, '登 录').click();
}

export const expectBuyerHome = (page: Page) =>
  expect(page.getByRole('tab', { name: '进货' })).toBeVisible();

/** Milliseconds: the second tap comes just before the client's guards against double taps end. */
const BETWEEN_TAPS = 280;
/** Milliseconds after which the page has finished the work of the first tap. */
const AFTER_GOING = 100;

/**
 * Taps twice, as quickly as people do it, or the second time just after something has gone. Both taps come
 * from within the page, whose timers go off in their order: from outside, a busy machine would bring the
 * second one when the guards are gone.
 */
export async function tapTwice(on: Locator, gone?: Locator) {
  await on.click({ trial: true });
  const leaving = await gone?.elementHandle();
  const how = { wait: leaving ? AFTER_GOING : BETWEEN_TAPS, leaving };
  await on.evaluate(async (first, { wait, leaving }) => {
    const { right, top, height } = first.getBoundingClientRect();
    // A point that a narrower button at the right would cover, too.
    const [x, y] = [right - 30, top + height / 2];
    const tap = async () => {
      const touched = document.elementFromPoint(x, y);
      for (const type of ['mousedown', 'mouseup', 'click']) {
        const place = { clientX: x, clientY: y, detail: 1, bubbles: true, cancelable: true };
        const isLeftToBrowser = touched?.dispatchEvent(new MouseEvent(type, place));
        // Browsers take the focus away only for real touches, so this does it.
        if (type === 'mousedown' && isLeftToBrowser && document.activeElement !== touched)
          (document.activeElement as HTMLElement | null)?.blur();
        await null;
      }
    };
    const text = leaving?.textContent;
    const pause = new Promise<void>((done) => {
      if (!leaving) return setTimeout(done, wait);
      new MutationObserver((_, observer) => {
        // A list may reuse the element for the next row: then its text changes.
        if (leaving.isConnected && leaving.textContent === text) return;
        observer.disconnect();
        setTimeout(done, wait);
      }).observe(document, { subtree: true, childList: true, characterData: true });
    });
    await tap();
    await pause;
    await tap();
  }, how);
}

/** Drags a finger from the middle of something and lets go. */
async function swipe(on: Locator, right: number, down: number) {
  const page = on.page();
  // Waits until it stands still and can be touched.
  await on.tap({ trial: true });
  const box = await on.boundingBox();
  if (!box) throw new Error('Nothing there to swipe');
  const [x, y] = [box.x + box.width / 2, box.y + box.height / 2];
  const phone = await page.context().newCDPSession(page);
  const touch = (type: string, touchPoints: { x: number; y: number }[]) =>
    phone.send('Input.dispatchTouchEvent', { type, touchPoints } as never);
  await touch('touchStart', [{ x, y }]);
  for (let step = 1; step <= 5; step++)
    await touch('touchMove', [{ x: x + (right * step) / 5, y: y + (down * step) / 5 }]);
  await touch('touchEnd', []);
  await phone.detach();
}

export const swipeUp = (on: Locator, distance: number) => swipe(on, 0, -distance);
export const swipeLeft = (on: Locator, distance: number) => swipe(on, -distance, 0);

/** Drags a finger down, as far as a page that is to load again wants it. */
export const pullDown = (on: Locator) => swipeUp(on, -300);
