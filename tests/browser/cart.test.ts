/*
 * Takes carts through the checkout and compares what the page shows with what the platform has
 * stored. Each test first picks a visitor and trims the state, then opens the cart, because the
 * page reads its data on opening. Most checks of sums go through one helper that follows an order
 * to the cashier. Gifts, easy orders, minimum amounts and orders for a customer each take their
 * own turn between cart and confirmation.
 */
import type { Page } from '@playwright/test';
import { dueFor } from '../../server/rules/money/money';
import { ordersOf } from '../../server/rules/orders/orders';
import type { PlatformState } from '../../server/state';
import { expect, test } from './journey';
import { button, openFirst, standStill, swipeLeft } from './steps';

/** Opens the cart, and agrees to the notice that comes before the first one. */
async function openCart(page: Page, path = '/buyer/cart') {
  // The click waits for the notice, so this serves a context's first visit only. Later visits use
  // goBack or goto.
  await openFirst(page, path);
  await button(page, '同意授权').click();
}
const box = (page: Page, name: string) => page.getByRole('checkbox', { name, exact: true });

/** Coupons are chosen at the checkout: without any, cart and order come to the same. */
const withoutCoupons = (state: PlatformState) => {
  state.coupons = [];
};
/**
 * Purchases are appended, so the last one is the newest. Read it only once the cashier is open, as
 * the purchase may not exist before.
 */
const newest = ({ purchases }: PlatformState) => purchases.at(-1)?.id ?? 0;

/** Places the order, and checks that confirmation, platform and cashier have the same sum. */
async function orderFor(page: Page, state: PlatformState, sum: string) {
  await expect(page.getByText(/^共\d+pcs，需付款：/)).toContainText(`：¥${sum}`);
  await button(page, '提交订单').click();
  await expect(page).toHaveURL(/\/cashier/);
  const due = dueFor(state, newest(state))?.amount ?? 0;
  // The platform counts in cents and the page in yuan: 18440 / 100 is 184.4. A thousands comma has
  // to go before Number can read the sum.
  expect(due / 100).toBe(Number(sum.replace(',', '')));
  // The cashier shows two decimals. A sum with one gets a zero, 184.4 becoming 184.40, while
  // 297.16 does not match the pattern and stays as it is.
  await expect(page.getByText(`¥ ${sum.replace(/\.\d$/, '$&0')}`)).toBeVisible();
}

test('a "+" right before the checkout is ordered, at the sum of the cart', async ({
  page,
  platform: { state },
}) => {
  state.visitor = 20001;
  withoutCoupons(state);
  await openCart(page);
  await button(page, '增加').first().click();
  await button(page, '去结算(2)').click();
  await orderFor(page, state, '184.4');
  await page.goBack();
  await expect(page.getByText('购物车没有商品喔')).toBeVisible();
});

test('a line slides off its buttons, and back when it or another one is touched', async ({
  page,
  platform: { state },
}) => {
  state.visitor = 20001;
  await openCart(page);
  const name = (text: string) => page.getByRole('link', { name: text });
  const [first, second] = [name('山泉谷 天然饮用水 550ml'), name('小菌团 乳酸菌饮品 100ml')];
  await swipeLeft(first, 150);
  await expect(button(page, '删除')).toBeInViewport();
  // A tap on an open row only closes it: the link is not followed, so the address is still the
  // cart's.
  await first.tap();
  await expect(button(page, '删除')).toHaveCount(0);
  await expect(page).toHaveURL(/cart/);

  await swipeLeft(first, 150);
  await expect(box(page, '选择山泉谷 天然饮用水 550ml')).not.toBeInViewport();
  await swipeLeft(second, 150);
  // Opening the second row has closed the first, whose box is back in view. One 删除 is left, which
  // belongs to the second row.
  await expect(box(page, '选择山泉谷 天然饮用水 550ml')).toBeInViewport();
  await expect(button(page, '删除')).toHaveCount(1);
  // Browsers take no tap so soon after a finger has slid.
  await button(page, '移入收藏').click();
  await button(page, '确定').click();
  await expect(first).toBeVisible();
  await expect(second).toHaveCount(0);
});

test('a row that scrolls away hands nothing on: neither what was typed, nor that it was open', async ({
  page,
  platform: { state },
}) => {
  state.visitor = 20001;
  const [line] = state.cart;
  if (!line) throw new Error('Nothing in the cart');
  // Forty copies of one line, with ids 5000 to 5039, make the list long enough to scroll. As they
  // are all alike, a row that kept something from another one stands out.
  state.cart = Array.from({ length: 40 }, (_, at) => ({ ...line, id: 5000 + at }));
  await openCart(page);
  const rows = page.getByRole('checkbox', { name: /^选择山泉谷/ });
  const fields = page.getByRole('textbox', { name: '数量' });
  await swipeLeft(page.getByRole('link', { name: /^山泉谷/ }).nth(1), 150);
  await expect(button(page, '删除')).toBeInViewport();
  // The field still has the focus when its row scrolls away.
  await fields.first().evaluate((field: HTMLInputElement) => field.focus({ preventScroll: true }));
  await page.keyboard.insertText('7');
  await expect(fields.first()).toHaveValue('7');

  // The wheel acts where the mouse is, so it must first be over the list.
  await page.mouse.move(190, 400);
  // Scrolls on by 500 pixels, without a pause between attempts, until the recommendations below
  // the list are in the page.
  await expect(async () => {
    await page.mouse.wheel(0, 500);
    await expect(page.getByText('猜你喜欢')).toBeVisible({ timeout: 200 });
  }).toPass({ intervals: [0] });
  await expect(page.locator('input:focus')).toHaveCount(0);
  const seen = await rows.evaluateAll((boxes) => boxes.map((box) => box.getBoundingClientRect().x));
  // A closed row has its box at x = 24, and an open one would add a second value to the set. With
  // no rows at all the set would be empty, and the test would fail as well.
  expect(new Set(seen)).toEqual(new Set([24]));
  const quantities = await fields.evaluateAll((all) =>
    all.map((f) => (f as HTMLInputElement).value),
  );
  expect(new Set(quantities)).toEqual(new Set([String(line.quantity)]));
  await expect(button(page, '删除')).toHaveCount(0);
});

test('gifts that were earned are chosen, and ordered with the goods', async ({
  page,
  platform: { state },
}) => {
  state.visitor = 20011;
  withoutCoupons(state);
  state.cart = state.cart.filter(({ skuId }) => skuId === 200016 || skuId === 200017);
  // Without an easy order to join, the button reads 去结算 and not 合并下单, as it does in the next test.
  state.orders = state.orders.filter(({ kind }) => kind !== 'easy');
  await openCart(page);
  await button(page, '领取赠品').click();
  await standStill(page);
  await box(page, '皓白 便携牙具盒（赠品）').click();
  await box(page, '绒绒家 小方巾（赠品）').click();
  await expect(page.getByText('已选择2/2pcs')).toBeVisible();
  await button(page, '确定').click();
  await expect(button(page, '更换赠品')).toBeVisible();

  // 15 % off five pieces.
  await expect(page.getByText('合计：¥297.16')).toBeVisible();
  // The number counts the two bought lines; the two gifts are not in it.
  await button(page, '去结算(2)').click();
  await button(page, '立即下单').click();
  await button(page, '跳过并结算').click();
  await orderFor(page, state, '297.16');
  // The gifts are sent from a warehouse of their own.
  const lines = ordersOf(state, newest(state)).flatMap((order) => order.lines);
  // The order of the lines counts here. Bought goods have no giftOf, and both gifts carry the same
  // one, 9002.
  expect(lines.map(({ skuId, giftOf }) => [skuId, giftOf])).toEqual([
    [200016, undefined],
    [200017, undefined],
    [200020, 9002],
    [200021, 9002],
  ]);
});

test('an easy order joins the regional goods; the nationwide ones stay for an order of their own', async ({
  page,
  platform: { state },
}) => {
  state.visitor = 20011;
  withoutCoupons(state);
  await openCart(page);
  await button(page, '我知道了').click();
  await button(page, '合并下单(7)').click();
  await button(page, '立即下单').click();
  await button(page, '结算区域商品').click();
  await button(page, '跳过并结算').click();
  await expect(page.getByText(/^共\d+pcs，需付款：/)).toBeVisible();
  await button(page, '提交订单').click();
  await expect(page).toHaveURL(/\/cashier/);
  const skuIds = ordersOf(state, newest(state)).flatMap(({ lines }) =>
    lines.map(({ skuId }) => skuId),
  );
  // Three of the goods are named, in whatever order they come; the length then rules out that more
  // than six were ordered.
  expect(skuIds).toEqual(expect.arrayContaining([200014, 200015, 200024]));
  expect(skuIds).toHaveLength(6);
  expect(state.orders.find(({ kind }) => kind === 'easy')?.closed).toBeTruthy();

  await page.goBack();
  await expect(page.getByText('待补单订单')).toBeHidden();
  await expect(box(page, '选择老仓 酱香型白酒 53度 500ml')).toBeVisible();
  // The ordered goods may still be recommended: only their box tells that they are in the cart.
  await expect(box(page, '选择百味坊 午餐肉罐头 340g')).toHaveCount(0);
});

test('goods that make up the minimum open the way to the order', async ({
  page,
  platform: { state },
}) => {
  state.visitor = 20011;
  state.orders = state.orders.filter(({ kind }) => kind !== 'easy');
  state.cart = state.cart.filter(({ skuId }) => skuId === 200016);
  for (const line of state.cart) line.quantity = 1;
  await openCart(page);
  await button(page, '去结算(1)').click();
  // One piece costs ¥45.80, which leaves 80.00 − 45.80 = 34.20 to the minimum.
  await expect(page.getByText('起售金额80.00元，所购商品还差34.20元')).toBeVisible();
  await page.getByRole('dialog').getByRole('button', { name: '去凑单' }).click();
  await expect(page).toHaveURL(/\/search/);
  // For goods with several SKUs, a sheet asks which one, and how many.
  await button(page, '绿源 果味汽水加入购物车').click();
  const sheet = page.getByRole('dialog');
  await sheet.getByText('青柠味').click();
  await sheet.getByRole('button', { name: '增加' }).click();
  await sheet.getByRole('button', { name: '加入购物车' }).click();
  // The cart changes only when the request arrives, so it is polled. The new line comes after the
  // old one, with 12 pieces after a single tap on 增加.
  await expect.poll(() => state.cart.map(({ quantity }) => quantity)).toEqual([1, 12]);

  await page.goBack();
  await expect(page.getByText('去结算(2)')).toBeVisible();
  // The button counts lines and the confirmation pieces: two lines with 1 and 12 pieces give 2
  // here and 13 there.
  await button(page, '去结算(2)').click();
  await expect(page.getByText(/^共13pcs，需付款：/)).toBeVisible();
});

test('a salesman orders for his customer once', async ({ page, platform: { state } }) => {
  state.visitor = 20006;
  // The address of a customer's cart carries the authId of the relation between the shop and this
  // seller.
  const shop = state.relations.find(
    ({ userId, sellerId }) => userId === 20001 && sellerId === 1001,
  );
  const before = state.purchases.length;
  const cart = `/cart/index?buyerId=20001&authId=${shop?.authId}&shopName=惠民便利店`;
  await openCart(page, cart);
  await expect(page.getByRole('heading', { name: '惠民便利店' })).toBeVisible();
  await button(page, '去结算(2)').click();
  await button(page, '提交订单').click();
  await expect(page.getByText('订单生成成功')).toBeVisible();
  await button(page, '追踪订单').click();
  // The emptied cart is not on his way back.
  await page.goBack();
  await expect(page.getByRole('tab', { name: '进货' })).toBeVisible();
  await page.goto(cart);
  // The heading shows that the page has come. Only then does the lack of 全选 mean an empty cart.
  await expect(page.getByRole('heading', { name: '惠民便利店' })).toBeVisible();
  await expect(page.getByText('全选')).toBeHidden();
  expect(state.purchases).toHaveLength(before + 1);
});
