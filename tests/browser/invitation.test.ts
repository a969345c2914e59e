/*
 * Follows invited shops from the link to their papers, and in one case on to an order. The app's
 * own shopLink and salesmanLink build the links, which are then cut to a path so that they open on
 * the test's server. register covers the stretch that the tests share, and they part after it.
 */
import type { Page } from '@playwright/test';
import { salesmanLink, shopLink } from '@/invitation/lib/links';
import type { Platform } from '../../server/platform';
import { judgePapers } from '../../server/rules/people/certifications';
import { expect, test } from './journey';
import { button, field, openFirst, takeSmsCode } from './steps';

const NEW = '13911112222';
/**
 * Needs encoding in a link: a bare & would begin another parameter, and # would end the query.
 */
const operatorName = '朝阳 & 通州 #1';
/** The operator's name on the platform: the one in the link could be false. */
const OPERATOR = '禾丰供应链朝阳运营中心';
/**
 * Takes off the scheme and the host, so that just the path with its query is left, such as /a?b=1.
 * A link that is a path already stays as it is.
 */
const pathOf = (link: string) => link.replace(/^https?:\/\/[^/]+/, '');

async function register(page: Page, platform: Platform) {
  // Chat apps load the page again when their user comes back to it.
  await page.reload();
  await expect(page.getByText(OPERATOR)).toBeVisible();
  await field(page, '请输入手机号').fill(NEW);
  await takeSmsCode(page, platform, '请输入验证码');
  await page.getByRole('checkbox').click();
  await button(page, '立即入驻').click();
  await expect(page.getByText('认证资料')).toBeVisible();
}

test('a shop that another one has invited gets as far as its first order', async ({
  page,
  platform,
}) => {
  const { state } = platform;
  const inviter = { sellerId: 1001, userId: 20001, mobile: '13800000001', operatorName };
  await openFirst(page, pathOf(shopLink({ ...inviter, operatorId: 1001, shopName: '惠民' })));
  await register(page, platform);

  await button(page, '添加图片').first().click();
  // The wait is set up before the press that opens the chooser, as the event could be over by the
  // time a later one began.
  const album = page.waitForEvent('filechooser');
  await button(page, '相册').click();
  await (await album).setFiles('src/images/launcher.png');
  // The test doesn't type this name: it appears after the picture is chosen, and the form goes on
  // once it is there.
  await expect(field(page, '请输入店铺名称')).not.toHaveValue('');
  await page.getByText('请选择省市区街道').click();
  await page.getByRole('radio', { name: '朝阳区' }).click();
  await button(page, '确定').click();
  await field(page, '请输入店铺地址').fill('幸福路 1 号');
  await page.getByRole('checkbox').click();
  await button(page, '提交认证').click();
  await expect(page.getByText('您的申请已提交')).toBeVisible();

  const papers = state.certifications.at(-1);
  // The inviter's mobile has come all the way from the link to the papers, as oldUserMobile.
  expect(papers).toMatchObject({ tel: NEW, sellerId: 1001, oldUserMobile: '13800000001' });
  // The verdict is given straight in the platform's state, with no screen for it. The condition is
  // there for the types, since the check above has already failed if there are no papers. The
  // newest coupon then belongs to 20001, the inviter, and not to the new shop.
  if (papers) judgePapers(state, papers, '1');
  expect(state.coupons.at(-1)).toMatchObject({ userId: 20001 });

  await button(page, '去首页').click();
  await expect(page.getByRole('tab', { name: '进货' })).toBeVisible();
  await page.goto('/items/100101?operatorId=1001');
  await button(page, '立即购买').click();
  // The page behind has a button of the same name, so the second press is looked for inside the
  // dialog.
  await page
    .getByRole('dialog')
    .getByRole('button', { name: /立即购买|确定/ })
    .click();
  await expect(button(page, '提交订单')).toBeVisible();
});

test('whoever leaves his papers for later is reminded of them at home', async ({
  page,
  platform,
}) => {
  const inviter = { sellerId: 1001, mobile: '13800000006', operatorName };
  await openFirst(page, pathOf(salesmanLink(inviter)));
  await register(page, platform);
  await field(page, '请输入店铺名称').fill('新家小卖部');
  // The browser's way back, too, brings up this page's own question.
  await page.goBack();
  await button(page, '确定').click();
  await button(page, '去认证').click();
  await expect(page.getByText('认证资料')).toBeVisible();
});

test.describe('in a browser', () => {
  test.use({ behaviour: 'web' });

  test('the certification of an invited shop knows its salesman after a reload, too', async ({
    page,
    platform,
  }) => {
    const inviter = { sellerId: 1001, mobile: '13800000006', operatorName };
    await page.goto(pathOf(salesmanLink(inviter)));
    await register(page, platform);
    await page.reload();
    // Both numbers must outlast the reload: the salesman's came with the link, the shop's own was
    // typed in register.
    await expect(field(page, '请输入业务员电话')).toHaveValue('13800000006');
    await expect(field(page, '请输入您的联系电话')).toHaveValue(NEW);
    await expect(page.getByText(OPERATOR)).toBeVisible();
  });
});
