/*
 * Tries out reading codes and stamping photos on one section of the developer kit, which is opened
 * before each test. Results are read from the page as text, or in the stamp's case from the pixels
 * of the picture.
 */
import { expect, test } from './journey';
import { button, openFirst } from './steps';

test.beforeEach(({ page }) => openFirst(page, '/developer/kit?section=codes'));

test('a scanner reads the code of a captured poster, with its logo', async ({ page }) => {
  await button(page, '识别海报').click();
  await expect(
    page.getByText(/^条码：https.*sellerName=朝阳区 运营中心&isFromInvateShop=true$/),
  ).toBeVisible();
});

test('a photo gets a stamp in its lower left corner, through which it can be seen', async ({
  page,
}) => {
  await button(page, '拍照并加水印').click();
  const photo = page.locator('img[src^="blob:"]');
  await expect(photo).toBeAttached();
  const colours = await photo.evaluate(async (image: HTMLImageElement) => {
    // Until the image is decoded, drawing it could leave the canvas empty.
    await image.decode();
    const canvas = document.createElement('canvas');
    canvas.width = image.naturalWidth;
    canvas.height = image.naturalHeight;
    const context = canvas.getContext('2d');
    context?.drawImage(image, 0, 0);
    const colourAt = (x: number, fromBelow: number) => [
      ...(context?.getImageData(x, canvas.height - fromBelow, 1, 1).data ?? []),
    ];
    // Both points lie 60 pixels above the lower edge, one left of the stamp and one inside it.
    return { ground: colourAt(10, 60), stamped: colourAt(400, 60) };
  });
  // The stamp's background is black with an opacity of 30 %.
  const [ground = 0] = colours.ground;
  // A precision of −1 allows a difference of less than 5: red at 200 beside the stamp has to be
  // about 140 under it.
  expect(colours.stamped[0]).toBeCloseTo(0.7 * ground, -1);
});

test('a code is scanned over the page, and the back key closes the scanner', async ({ page }) => {
  await button(page, '扫一扫').click();
  const scanner = page.getByRole('dialog', { name: '扫一扫' });
  await button(page, '模拟相机：读取示例条码').click();
  await expect(page.getByText('条码：6901028075831')).toBeVisible();
  await expect(scanner).toBeHidden();

  await button(page, '扫一扫').click();
  await expect(scanner).toBeVisible();
  // The step back is used up by closing the scanner: the page below stays and reports 已关闭.
  await page.goBack();
  await expect(page.getByText('条码：已关闭')).toBeVisible();
  await expect(scanner).toBeHidden();
});
