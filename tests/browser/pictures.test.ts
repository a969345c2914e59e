/*
 * Puts pictures into the upload fields of the gallery, and checks refusals, failed uploads and the
 * full-screen viewer. `pick` plays the whole way from a button through the album to the file
 * chooser, and hands over the same tiny image under different names. The results are read from the
 * page and from the platform's stored uploads.
 */
import type { Locator, Page } from '@playwright/test';
import { expect, test } from './journey';
import { button, openFirst } from './steps';

const PIXEL = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mO8cuXKfwAIMwNT7eH9MgAAAABJRU5ErkJggg==',
  'base64',
);

/** The licence takes one picture, the photos of the shop five. */
const addLicence = (page: Page) => button(page, '添加图片').first();
const addPhotos = (page: Page) => button(page, '添加图片').nth(1);

/** Takes pictures from the album by way of a button. */
async function pick(page: Page, opener: Locator, ...files: string[]) {
  await opener.click();
  // Listening has to begin before the click that opens the chooser, or the event could be missed.
  // Hence the promise is kept here and awaited after the click.
  const album = page.waitForEvent('filechooser');
  await button(page, '相册').click();
  await (await album).setFiles(
    files.map((file) => ({ name: file, mimeType: 'image/png', buffer: PIXEL })),
  );
}

test.beforeEach(async ({ page, platform: { state } }) => {
  state.visitor = state.accounts.find(({ mobile }) => mobile === '13800000001')?.id;
  await openFirst(page, '/developer/kit?section=upload');
});

test('a picture from the album is refused with the reason, or uploaded and shown', async ({
  page,
  platform,
}) => {
  // Content and type are those of the PNG as ever; just the name differs, so it is the ending that
  // gets this file refused.
  await pick(page, addLicence(page), 'licence.tiff');
  await expect(page.getByRole('alertdialog')).toContainText('上传图片类型错误');
  await button(page, '确定').click();

  await pick(page, addLicence(page), 'licence.png');
  await expect(page.locator('img[src*="/pictures/uploads/"]')).toBeVisible();
  // Exactly one upload with unchanged bytes: the refused file has left nothing on the platform.
  expect([...platform.state.uploads.values()].map(({ bytes }) => Buffer.from(bytes))).toEqual([
    PIXEL,
  ]);

  platform.switches.failing['/api/user/files/upload'] = 500;
  await button(page, '查看第 1 张图片').first().click();
  await pick(page, button(page, '更换图片'), 'other.png');
  await expect(page.getByRole('alertdialog')).toContainText('上传失败');
  await button(page, '取消').click();
  // A failed replacement leaves the earlier picture in its place.
  await expect(page.locator('img[src*="/pictures/uploads/"]')).toHaveCount(1);
});

test('several pictures are added at once and looked at one by one; back closes the viewer', async ({
  page,
}) => {
  await pick(page, addPhotos(page), 'shelf.png', 'door.png');
  // Two photos join the three that the field already shows, so the last one added is number 5.
  await button(page, '查看第 5 张图片').click();
  const viewer = page.getByRole('dialog', { name: '查看图片' });
  await expect(viewer).toContainText('5/5');

  // A positive distance drags to the right, from x = 187 to 387 for 200, and brings the picture
  // before: 5/5 becomes 4/5.
  const swipe = async (distance: number) => {
    // Waits until it stands still and can be touched.
    await viewer.click({ trial: true });
    await page.mouse.move(187, 400);
    await page.mouse.down();
    await page.mouse.move(187 + distance, 400, { steps: 5 });
    await page.mouse.up();
  };
  await swipe(200);
  await expect(viewer).toContainText('4/5');
  await swipe(200);
  await expect(viewer).toContainText('3/5');

  await page.goBack();
  await expect(viewer).toBeHidden();
  await expect(addLicence(page)).toBeVisible();
});
