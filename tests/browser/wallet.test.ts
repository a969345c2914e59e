/*
 * Follows money and wallets through the browser and checks the outcome in the platform's state,
 * not just on the screen. Amounts in the state are in cents, while the pages show yuan. Changes
 * that the page doesn't confirm with a text are polled for, as the click returns before the server
 * has answered.
 */
import type { Page } from '@playwright/test';
import type { Platform } from '../../server/platform';
import { walletBalance } from '../../server/rules/money/balances';
import { isPayment } from '../../server/rules/orders/orders';
import { expect, test } from './journey';
import { button, field, openFirst, takeSmsCode } from './steps';

// The default visitor. The tests that open a wallet replace it with 20007 before they load a page.
test.beforeEach(({ platform }) => {
  platform.state.visitor = 20001;
});

const balance = ({ state }: Platform) => walletBalance(state, 20001);
/**
 * Collects the payments over all orders of a purchase, since one purchase can be split into
 * several orders. Other money moves are left out.
 */
const paymentsFor = ({ state }: Platform, purchaseId: number) =>
  state.orders
    .filter((order) => order.purchaseId === purchaseId)
    .flatMap(({ moneyMoves }) => moneyMoves.filter(isPayment));

test('who cancels in the wallet app pays from his bank account instead', async ({
  page,
  platform,
}) => {
  await openFirst(page, '/cashier?orderId=400001');
  await button(page, '微信支付￥128.50').click();
  await button(page, '取消支付').click();
  await expect(page.getByText('支付失败')).toBeVisible();
  await button(page, '重新支付').click();
  await page.getByRole('radio', { name: '银联钱包' }).click();
  await button(page, '银联钱包￥128.50').click();
  // Read after the cancelled attempt and before the second one, so the difference is that of the
  // bank payment alone: ￥128.50 is 12850.
  const before = balance(platform);
  await takeSmsCode(page, platform, '短信验证码');
  await button(page, '立即支付').click();
  await expect(page.getByText('支付 成功')).toBeVisible();
  expect(balance(platform)).toBe(before - 12850);
});

test('a payment from the bank account whose answer is lost is not sent again', async ({
  page,
  platform,
}) => {
  await openFirst(page, '/ylqbay:orderId:payChannel?orderId=400001&payChannel=masgetpay');
  await takeSmsCode(page, platform, '短信验证码');
  // The server receives and handles the call, but the browser sees a broken connection. The app
  // must then find out by itself that the payment went through.
  await page.route('**/payment/apply', async (route) => {
    await route.fetch();
    await route.abort();
  });
  await button(page, '立即支付').click();
  await expect(page.getByText('支付 成功')).toBeVisible();
  // One payment in the state and one call in the log: the second check would also notice a
  // repeated call that the server had turned down.
  expect(paymentsFor(platform, 400001)).toHaveLength(1);
  expect(platform.log.filter(({ path }) => path.endsWith('/payment/apply'))).toHaveLength(1);
});

test('the statement lists the income of the month, and a withdrawal lowers the balance', async ({
  page,
  platform,
}) => {
  await openFirst(page, '/ylqbdetail:param');
  // The footer's text changes with the state of loading, so all three wordings are matched to keep
  // hold of the same element.
  const footer = page.getByText(/^(上拉加载更多|正在加载中\.\.\.|没有更多啦！)$/).last();
  // Each scroll to the footer may load another page of entries and push it down again. The short
  // timeouts let a failed round end soon, and `toPass` repeats it until the last page is there.
  await expect(async () => {
    await footer.scrollIntoViewIfNeeded({ timeout: 500 });
    await expect(footer).toHaveText('没有更多啦！', { timeout: 500 });
  }).toPass();
  await button(page, '收支类型：全部').click();
  await page.getByText('收入', { exact: true }).click();
  await button(page, '确定').click();
  await expect(page.getByText('提现到银行卡')).toHaveCount(0);
  // Waits for the end of the filtered list, so that it has loaded completely.
  await expect(footer).toHaveText('没有更多啦！');

  const before = balance(platform);
  await button(page, '去提现').click();
  await takeSmsCode(page, platform, '短信验证码');
  await field(page, '提现金额').fill('1.1');
  await button(page, '提交请求').click();
  // 1.1 yuan are 110 cents.
  await expect.poll(() => balance(platform)).toBe(before - 110);
  // Built as the page shows it, with grouped thousands and no trailing zeros: 123456 cents become
  // 1,234.56, and 120000 become 1,200.
  const shown = ((before - 110) / 100).toLocaleString('en-US');
  await expect(page.getByText(shown, { exact: true })).toBeVisible();
});

test('the card of the settlement account is changed with the branch of its own number', async ({
  page,
  platform,
}) => {
  await openFirst(page, '/ylqbdetail:param');
  await button(page, '去修改').click();
  await field(page, '银行卡号').fill('6222000100010005555');
  await takeSmsCode(page, platform, '短信验证码');
  await button(page, '查询').click();
  // The branch has to be found before the form is saved.
  await expect(page.getByText(/支行$/)).toBeVisible();
  // Card and wallet numbers must not be in the browser's address.
  expect(page.url()).not.toMatch(/\d{6}/);
  await button(page, '保存数据').click();
  // Looks the wallet up anew with each poll.
  const card = () => platform.state.wallets.find(({ userId }) => userId === 20001)?.bankAccount;
  await expect.poll(card).toBe('6222000100010005555');
});

const start = {
  model: 'create',
  isCreate: true,
  pushIndustrymapList: [{ key: '501', value: '个体经营者' }],
  pushEnterpriseIndustrymapList: [{ key: 'F52', value: '零售业' }],
};
/**
 * Puts the form's starting data into the address as JSON. `more` is spread last, so it wins over
 * `start`.
 */
const registration = (more = {}) =>
  `/ylqbauth:param?device=picture:camera&param=${encodeURIComponent(JSON.stringify({ ...start, ...more }))}`;

/**
 * Each added picture uses up one button. With a count of 2 the loop sees 2 and then 1, and none is
 * left at the end. Waiting for the count before each click keeps it from hitting a button that is
 * about to go.
 */
async function addPictures(page: Page, count: number) {
  for (let left = count; left > 0; left--) {
    await expect(button(page, '添加图片')).toHaveCount(left);
    await button(page, '添加图片').first().click();
  }
  await expect(button(page, '添加图片')).toHaveCount(0);
  // Waits for the uploads, as the form would otherwise be sent with pictures still on their way.
  await expect(page.getByLabel('上传中')).toHaveCount(0);
}

/**
 * Fills the fields in the order in which they are written.
 */
const fillAll = async (page: Page, texts: Record<string, string>) => {
  for (const [name, text] of Object.entries(texts)) await field(page, name).fill(text);
};

test('a person opens a wallet', async ({ page, platform }) => {
  platform.state.visitor = 20007;
  await openFirst(page, registration());
  await fillAll(page, {
    账户名: '周建国',
    银行账号: '6222000700070007777',
    银行预留手机号: '13800000007',
    证件号码: '110105198806121234',
    身份证地址: '北京市朝阳区幸福路 18 号',
  });
  await button(page, '查询').click();
  await expect(page.getByText(/支行$/)).toBeVisible();
  await addPictures(page, 2);
  await button(page, '长期').click();
  await button(page, '注册用户').click();
  // A new wallet is added at the end of the list, so the last one is polled until it belongs to
  // this visitor.
  await expect
    .poll(() => platform.state.wallets.at(-1))
    .toMatchObject({ userId: 20007, kind: 'personal' });
});

test('a company opens a wallet', async ({ page, platform }) => {
  platform.state.visitor = 20007;
  await openFirst(page, registration());
  // The button's name includes the current choice, so this also checks that the form starts with a
  // personal account.
  await button(page, '帐户类型 个人账户').click();
  await page.getByText('企业账户', { exact: true }).click();
  await button(page, '确定').click();
  await button(page, '编辑').click();
  await fillAll(page, { 银行卡号: '6222000700070008888', 银行关键字: '禾丰银行' });
  await button(page, '查询').click();
  await page.getByText('开户支行：禾丰银行西湖支行').click();
  await expect(page.getByText('禾丰银行西湖支行', { exact: true })).toBeVisible();

  // Chosen before the fields are filled, since the form below is filled with the one number of the
  // combined certificate.
  await button(page, '企业证件类型 三证三号').click();
  await page.getByText('三证合一', { exact: true }).click();
  await button(page, '确定').click();
  await fillAll(page, {
    账户名: '北京建国商贸有限公司',
    经办人手机号: '13800000007',
    企业经营地址: '北京市朝阳区幸福路 18 号',
    社会统一信用代码: '92110105MA01A2B3X4',
    法人代表姓名: '周建国',
    法人代表联系电话: '13800000007',
    证件号码: '110105198806121234',
    法人代表户籍地址: '北京市朝阳区',
  });
  // A company needs three pictures here, where a person needs two.
  await addPictures(page, 3);
  // Both sections must be added first, as the fields filled next belong to them.
  await button(page, '增加受益人').click();
  await button(page, '增加股东信息').click();
  await fillAll(page, {
    受益人名称: '周建国',
    受益人证件号: '110105198806121234',
    受益人电话: '13800000007',
    受益人地址: '北京市朝阳区',
    股东名称: '周建国',
    股东证件号: '110105198806121234',
    股东联系电话: '13800000007',
  });
  await button(page, '注册用户').click();
  // The bank must be the branch picked from the search, not the keyword that was typed.
  await expect
    .poll(() => platform.state.wallets.at(-1))
    .toMatchObject({
      userId: 20007,
      kind: 'enterprise',
      bank: '禾丰银行西湖支行',
    });
});
