/*
 * Opens links whose parameters carry made-up names, accounts and sums, and checks that the pages
 * show what the test platform has instead. A row of the first table is opened twice, by openLink
 * and then by openTarget while its page is open, with the same check after each. The second table
 * opens two links in a row and checks that what the first one showed gives way to what the second
 * one names.
 */
import { act, screen, waitFor } from '@testing-library/react-native';
import { openLink, startPlatform } from '../../tests/support/platform';
import { shownTexts } from '../../tests/support/shownTexts';
import { openTarget } from './intercept';
import { type LinkTarget, resolveLink } from './routeLinks';

/** Marks all values that a link could bring and no page may show. */
const THIEF = '假冒';
/**
 * Spread into the parameters of the pages for a shop's papers, both the shop's own and those that
 * a salesman sees.
 */
const papers = {
  shopName: THIEF,
  license: THIEF,
  licenseNameShow: THIEF,
  contact: THIEF,
  tel: THIEF,
  address: THIEF,
  imagess: [`https://pictures.xiaohe.example/${THIEF}.jpg`],
};
/**
 * The account goes in under two names, bankaccount and bankaccounts, so that a page which reads
 * either would show the marker.
 */
const card = { bankaccount: THIEF, bankaccounts: THIEF, bank: THIEF, bankcode: THIEF };
const wallet = { ...card, mobilephone: THIEF, accountname: THIEF, walletnum: THIEF };
const line = { orderLineId: 1, goodsid: 1, goodsname: THIEF, price: 1, qty: 1 };
/**
 * The ids are ones that the test platform knows and only the name is made up, so a page has to
 * look the name up by its id.
 */
const customer = { buyerId: 22001, authId: 220012, shopName: THIEF };
const offer = { makeupType: 'makeup', activityDesc: THIEF };
/**
 * Used together with a task id that the platform knows, 17206 or 17303, so that there is a real
 * task to show in place of the marker.
 */
const task = { taskName: THIEF, taskDetails: THIEF };
const partnership = { vendorPartnershipId: 19001 };
const application = { name: THIEF, headPortrait: THIEF, reason: THIEF };
/**
 * A sum can't hold the marker, so 777 plays its part. Sums are in cents: a page that took one from
 * the link would show 7.77, which the check looks for.
 */
const money = { payMoney: 777, orderMoney: 777, changeBeforePaidAmount: 777, buyerId: 20001 };

const picture = `https://pictures.xiaohe.example/${THIEF}.jpg`;

/**
 * A row holds who is logged in, the link's path, its parameters, and a text or pattern to wait
 * for. That text is either the platform's own data for the ids given or a title or notice of the
 * page. Where it begins with 请从, the page must ask to be opened again from another page rather
 * than show what the link brought.
 */
const cases: [
  who: 'guest' | 'certified shop' | 'salesman' | 'supplier',
  path: string,
  given: object,
  own: string | RegExp,
][] = [
  [
    'certified shop',
    '/YLQBRechargeHowto:param',
    { param: { bankaccountNo: THIEF, bankaccountName: THIEF, contentTemplate: THIEF } },
    '3131000001010088',
  ],
  ['certified shop', '/bankmodify:param', { param: wallet }, '6222000100010001234'],
  [
    'certified shop',
    '/ylqbauth:param',
    {
      param: {
        ...wallet,
        model: 'edit',
        isEdit: true,
        idcardno: THIEF,
        address: THIEF,
        pushRespmsg: THIEF,
        pushBeneficiaryList: [{ beneficiary_name: THIEF }],
      },
    },
    '6222000100010001234',
  ],
  [
    'certified shop',
    '/ylqbpay/detail-info/ylqbdetailinfo',
    { param: { ordernumber: '1', raccountname: THIEF, amount: 777, chargeuptype: '1' } },
    '请从收支明细重新打开',
  ],
  [
    'certified shop',
    '/address/create',
    { id: 3001, addressInfo: { id: 3001, receiveUserName: THIEF, detail: THIEF } },
    '林婉清',
  ],
  [
    'certified shop',
    '/userAuth',
    { param: { ...papers, model: 'query', id: 30004, registerMobile: THIEF } },
    '惠民便利店',
  ],
  [
    'certified shop',
    '/myshop/selectregion:param',
    {
      param: {
        model: 'edit',
        authId: 30004,
        relationId: 30003,
        locations: { province: THIEF, city: THIEF, cityId: 110100 },
        sellerIds: 1002,
        sellerTexts: THIEF,
        salesManTel: THIEF,
      },
    },
    '禾丰供应链朝阳运营中心',
  ],
  [
    'salesman',
    '/SalesmanModifyPrice',
    { ...money, orderId: 516001, modifyPriceRecord: [line] },
    /红烧牛肉面/,
  ],
  [
    'salesman',
    '/salesmanModifyPriceRecord',
    { ...money, orderId: 516001, modifyPriceRecord: [line] },
    /红烧牛肉面/,
  ],
  [
    'salesman',
    '/mine/minecustom/customauthhandle:param',
    { param: { ...papers, model: 'query', id: 220011 } },
    /^福满便利店/,
  ],
  ['salesman', '/mine/minecustom/customauthdata:param', { param: papers }, /^福满便利店/],
  ['salesman', '/cart/index', customer, '福满便利店（东门店）'],
  ['salesman', '/valetOrder/ShopGoodsList', { ...customer, ...offer }, '福满便利店（东门店）'],
  [
    'salesman',
    '/data/goodsdata',
    { item: { ...customer, id: 220012 }, ...offer },
    '福满便利店（东门店）',
  ],
  [
    'salesman',
    '/mine/minecustom/PayQRCode',
    { purchaseOrderId: 416002, authName: THIEF },
    '付款二维码',
  ],
  [
    'salesman',
    '/mine/minecustom/ordertracesearch',
    { orderId: 516001, orderSts: THIEF, channelName: THIEF },
    '待付款',
  ],
  ['certified shop', '/search', { keyword: '牛奶', ...offer }, '晨牧 纯牛奶 250ml'],
  [
    'certified shop',
    '/search',
    { isSearchWithVendor: true, vendorIds: 20005, vendorName: THIEF },
    '绿源食品旗舰店',
  ],
  ['salesman', '/task/taskdetail:task', { task: { ...task, id: 17206 } }, '端午礼盒预订'],
  [
    'salesman',
    '/mine/minetask/taskviewhandle:param',
    { param: { ...task, id: 17303, model: 'edit' } },
    '门店陈列整改',
  ],
  [
    'certified shop',
    '/partner/regist:param',
    { param: { ...application, model: 'edit', isEdit: true, status: '2' } },
    '认证提交',
  ],
  [
    'guest',
    '/auth/InviteShopVerify',
    { sellerId: 1001, sellerName: THIEF, isFromInvateShop: true },
    '禾丰供应链朝阳运营中心',
  ],
  [
    'certified shop',
    '/userAuth',
    { param: { model: 'create', isFromInvateShop: true, sellerId: 1001, sellerName: THIEF } },
    '禾丰供应链朝阳运营中心',
  ],
  [
    'supplier',
    '/supplier/CreateActivity',
    { activitTitleName: THIEF, toolId: 20101, applyType: 'PER_DEDUCTION' },
    '满减活动',
  ],
  ['guest', '/account/bind', { param: { nickname: THIEF, headimgurl: THIEF } }, '绑定手机'],
  ['guest', '/home/lumo-introduce', { title: THIEF, imgUrl: picture }, '小禾集'],
  ['guest', '/seller/shop/seller-shop-support', { title: THIEF, imgUrl: picture }, '开店需知'],
  ['guest', '/article/28', { title: THIEF, buttons: false }, '小禾集用户注册协议'],
  ['guest', '/web-page', { title: THIEF }, '重新加载'],
  [
    'certified shop',
    '/buyer/logistics',
    { nm: THIEF, no: THIEF, tno: THIEF },
    '请从售后详情重新打开',
  ],
  [
    'certified shop',
    '/buyer/PreorderDetailGoods',
    { cacheKey: 'x', warehouseCode: 'x', warehouseName: THIEF },
    '商品信息',
  ],
  [
    'supplier',
    '/supplier/GoodsManagement/GoodsCreate',
    {
      categoryIds: {
        levelOne: { id: 1001, name: THIEF },
        levelTwo: { id: 10104, name: THIEF },
        levelThree: { id: 1010401, name: THIEF },
      },
    },
    '已选择  水饮 > 果汁 > 果汁类',
  ],
  [
    'supplier',
    '/supplier/SupplierAreaManagerCover',
    { statisticName: THIEF, statisticType: 3, statisticId: 1116, status: 0, ...partnership },
    '覆盖营销区域',
  ],
  [
    'supplier',
    '/supplier/SupplierAreaManage/SupplierAreaDetail',
    { id: 1, name: THIEF, feeRate: THIEF, contactName: THIEF },
    '开通营销区域',
  ],
];

test.each(cases)('%s: the link %s shows what the platform has', async (who, path, given, own) => {
  await startPlatform(who);
  // Objects and arrays go into the query as JSON, all else as plain text, and both are
  // percent-encoded: id 3001 becomes id=3001, while a param of { model: 'edit' } becomes
  // param=%7B%22model%22%3A%22edit%22%7D.
  const query = Object.entries(given).map(([name, value]) => {
    const text = typeof value === 'object' ? JSON.stringify(value) : String(value);
    return `${name}=${encodeURIComponent(text)}`;
  });
  const link = `${path}?${query.join('&')}`;
  await openLink(link);
  // The wait for the expected text comes first. Before it is there the page may still be loading,
  // and a missing marker would prove nothing.
  const check = async () => {
    await waitFor(() => {
      // The text may stand in an input field as well as in plain text, and may be there several
      // times. Throwing makes waitFor try again, and names the text if the time runs out.
      const shown = [...screen.queryAllByText(own), ...screen.queryAllByDisplayValue(own)];
      if (!shown.length) throw new Error(`${own} is not there`);
    });
    const shown = shownTexts(screen.toJSON());
    expect(shown).not.toContain(THIEF);
    expect(shown).not.toContain('7.77');
  };
  await check();
  // Once more with the page open already.
  await act(async () => openTarget(resolveLink(link) as LinkTarget));
  // An open page can be handed the same parameters a second time; they must not get onto the
  // screen that way either.
  await check();
});

/**
 * The report page takes its parameters as one JSON object under the name param.
 */
const reportOn = (param: object) =>
  `/mine/minetask/taskviewhandle:param?param=${encodeURIComponent(JSON.stringify(param))}`;

// A row holds who is logged in, a first link with a text of its page, and a second link with a
// text of its own. Both links of a row have the same path and differ in their parameters, so a
// page that kept its old state would be noticed. In the last row the second report is a new one,
// and '0/200' shows that nothing is written in it yet.
test.each([
  ['certified shop', '/checkout?orderId=400013', /105\.60/, '/checkout?orderId=400014', /736\.40/],
  [
    ...(['certified shop', '/search?keyword=牛奶', '晨牧 纯牛奶 250ml'] as const),
    ...(['/search?keyword=大米', '禾田 稻花香大米 10kg'] as const),
  ],
  [
    'salesman',
    reportOn({ id: 17303, model: 'edit' }),
    '已完成 3 家门店的整改。',
    reportOn({ id: 17305, model: 'create' }),
    '0/200',
  ],
] as const)(
  '%s: what the link %s opens gives way to what another link names',
  async (who, first, its, second, own) => {
    await startPlatform(who);
    await openLink(first);
    const find = (text: string | RegExp) => [
      ...screen.queryAllByText(text),
      ...screen.queryAllByDisplayValue(text),
    ];
    // Exactly one hit is asked for, so a text that is shown twice fails, too.
    await waitFor(() => expect(find(its)).toHaveLength(1));
    await act(async () => openTarget(resolveLink(second) as LinkTarget));
    await waitFor(() => expect(find(own)).toHaveLength(1));
    // Looked at only once the second text is there; the first one must be gone by then and not
    // stand beside it.
    expect(find(its)).toEqual([]);
  },
);
