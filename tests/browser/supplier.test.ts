/*
 * Plays supplier and shop against one platform: the supplier's steps run in the given page, the
 * shop's in a second browser context, and what the one changes is checked on the other. Both tests
 * start with `openGoods`. The shared `state` is where a test names the visiting shop before it
 * opens the shop's page, and where the first test settles the purchase. Since an open page may
 * still show old data, the tests reload it before they check what the other side has done.
 */
import type { Page } from '@playwright/test';
import { pay } from '../../server/rules/money/money';
import { expect, test } from './journey';
import { button, field, openFirst } from './steps';

/**
 * The whole text has to match, so a longer text that merely contains the price doesn't count.
 * `first()` is needed because a locator with several matches fails in strict mode, and a price may
 * stand in more than one place.
 */
const seePrice = (shop: Page, price: string) =>
  expect(shop.getByText(price, { exact: true }).first()).toBeVisible();

/** The supplier logs in, and looks at his goods. */
async function openGoods(page: Page) {
  await openFirst(page, '/login/SupplierLogin?device=picture:camera');
  await field(page, '请输入您的账号').fill('lvyuan');
  await field(page, '请输入您的密码').fill('xiaohe123');
  await button(page, '登  录').click();
  await button(page, '商品管理').click();
}

/**
 * Expects the page of one of the goods to be open. It releases the goods to the operator whose
 * checkbox bears the given name.
 */
async function release(page: Page, operator: string) {
  // Matched by its beginning, so that whatever follows these words in the button's name doesn't
  // matter.
  await page.getByRole('button', { name: /^未发布/ }).click();
  await page.getByRole('checkbox', { name: operator }).click();
  await button(page, '发布').click();
}

test('what a supplier creates, releases and stocks, a shop buys', async ({
  page,
  browser,
  platform: { state },
}) => {
  await openGoods(page);

  await button(page, '添加商品').first().click();
  // Goes down the categories level by level, so the order counts. Names match as substrings: '果汁'
  // would also find '果汁类' if both were on show, and the click would fail.
  for (const name of ['水饮', '果汁', '果汁类']) await page.getByRole('radio', { name }).click();
  await button(page, '下一步').click();
  await page.getByLabel('商品名称', { exact: true }).fill('野樱莓汁 300ml');
  await button(page, '品牌 请选择品牌').click();
  await field(page, '请输入品牌').fill('绿源');
  await field(page, '请输入品牌').press('Enter');
  await page.getByRole('radio', { name: '绿源' }).click();
  await button(page, '添加图片').click();
  // Waits until the picture is counted, so that the form isn't sent without it.
  await expect(page.getByText('1/9')).toBeVisible();
  await field(page, '请输入产地').fill('辽宁省丹东市');
  for (const name of ['保质期', '包装方式']) {
    await button(page, `${name} 请选择${name}`).click();
    // Confirms the picker without touching it, so it takes what the picker has selected at first.
    await button(page, '确定').click();
  }
  await button(page, '删除生产许可证编号').click();
  await button(page, '确定').click();
  await field(page, '请输入条形码').fill('6901234567892');
  await field(page, '请输入底价').fill('40');
  await field(page, '请输入售价').fill('50');
  await button(page, '提交').click();
  await expect(page).toHaveURL('/supplier/goods');
  const search = page.getByRole('searchbox', { name: '请输入商品名称' });
  // The list opens already filtered by the new name. The search below then shows that a part of
  // the name is enough.
  await expect(search).toHaveValue('野樱莓汁 300ml');
  await expect(page.getByText('未发布')).toBeVisible();
  await search.fill('野樱莓');
  await search.press('Enter');
  await expect(page.getByText('未发布')).toBeVisible();

  await page.getByText('野樱莓汁 300ml').click();
  await release(page, '禾丰供应链朝阳运营中心');
  await expect(page.getByText(/还没有库存/)).toBeVisible();
  await button(page, '设置库存').click();
  await page.getByLabel('实际库存').fill('20');
  await button(page, '保存').click();
  await expect(page.getByText('保存成功')).toBeVisible();
  await page.goBack();

  // A shop finds them, and buys two.
  state.visitor = 20001;
  // A context has its own cookies and storage, so the shop doesn't share the supplier's login.
  const shop = await (await browser.newContext()).newPage();
  await openFirst(shop, `/search?keyword=${encodeURIComponent('野樱莓')}`);
  await shop.getByText('野樱莓汁 300ml').first().click();
  await seePrice(shop, '¥50/pcs');
  await button(shop, '立即购买').click();
  // One press takes the quantity from 1 to 2. The stock and the amount checked below rest on this.
  await button(shop, '增加').click();
  // The layer's button has the same name as the one on the page beneath it, hence the last match.
  await button(shop, '立即购买').last().click();
  await button(shop, '提交订单').click();
  await expect(shop).toHaveURL(/\/cashier/);
  // Pays on the server's state, so no payment app is needed in the browser. The purchase just
  // submitted is the last in the list.
  pay(state, state.purchases.at(-1)?.id ?? 0, { channel: 'wechatpay-app' });

  await page.reload();
  await page.getByRole('tab', { name: '上架概况' }).click();
  // 20 in stock less the 2 sold leaves 18 for sale, while the actual stock stays at 20.
  await expect(page.getByText('可销库存：18')).toBeVisible();
  await expect(page.getByText('实际库存：20')).toBeVisible();
  // The preview is the shop's own page, and leads back.
  await button(page, '商品详情预览').click();
  await expect(page.getByText('辽宁省丹东市')).toBeVisible();
  await page.goBack();

  // After the reload nothing lies below the page but the supplier's own home.
  await button(page, '返回').click();
  await button(page, '商品管理').click();
  // Two bottles at ¥50 each.
  await expect(page.getByText('¥ 100')).toBeVisible();
});

test('what a supplier stops, no shop can buy; a new price counts once it is released', async ({
  page,
  browser,
  platform: { state },
}) => {
  await openGoods(page);
  const search = page.getByRole('searchbox', { name: '请输入商品名称' });
  await search.fill('香菇 干货');
  await search.press('Enter');
  await page.getByText('绿源 香菇 干货 250g').click();

  state.visitor = 20014;
  const shop = await (await browser.newContext()).newPage();
  await openFirst(shop, '/items/201911?operatorId=1004');
  await seePrice(shop, '¥396/箱');

  // Waits until the pressed button has gone, which shows that the change went through. Without
  // this the shop's reload could come too early and still show the former state.
  const turnSale = async (name: string) => {
    await button(page, name).click();
    await button(page, '确定').click();
    await expect(button(page, name)).toHaveCount(0);
  };
  await turnSale('停止销售');
  await shop.reload();
  await expect(shop.getByText('抱歉，该商品已经暂停售卖了~')).toBeVisible();
  await turnSale('恢复销售');
  await shop.reload();
  await expect(button(shop, '立即购买')).toBeVisible();

  await button(page, '编辑商品').click();
  await field(page, '请输入产地').fill('辽宁省丹东市');
  await field(page, '请输入售价').fill('399');
  await button(page, '提交').click();
  await button(page, '确定').click();
  // Submitting the edit leaves the goods released to nobody with the new data. The shop keeps
  // seeing ¥396 until the release below.
  await expect(page.getByRole('button', { name: '已发布 0' })).toBeVisible();
  await shop.reload();
  await seePrice(shop, '¥396/箱');
  await release(page, '京禾商贸朝阳运营中心');
  // The count has to rise before the shop reloads, or the old price could still come.
  await expect(page.getByRole('button', { name: '已发布 1' })).toBeVisible();
  await shop.reload();
  await seePrice(shop, '¥399/箱');
  await shop.getByRole('tab', { name: '详情' }).click();
  await expect(shop.getByText('辽宁省丹东市')).toBeVisible();
});
