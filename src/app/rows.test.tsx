/*
 * Presses one row, or a button in it, on many lists and checks that the right page opens with the
 * parameters of that very row. Each case of the table starts a platform of its own, makes one of
 * `people` the visitor, opens the list and finds the row by its text. It then presses the row, its
 * button or an entry of the button's menu, and compares the route that follows. Because the chosen
 * rows are not the first of their lists, a list that always handed on its first entry would fail.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { LOCATION_CONSENT } from '@/domain/area/saveDeliverAddress';
import type { ScreenName } from '@/kernel/routes';
import { appStorage } from '@/kernel/storage';
import { findSku } from '../../server/rules/goods/stock';
import { findOrder } from '../../server/rules/orders/deliveries';
import { currentRoute, openScreen, startPlatform } from '../../tests/support/platform';
import { arriveAt } from '../../tests/support/steps';

/** Who looks at a list. */
const people = {
  ...{ shop: 20001, owner: 20002, claimant: 20012, saver: 20014 },
  ...{ salesman: 20006, supplier: 20005 },
};

/**
 * One case, read from left to right: who opens which list with what, which row and button are
 * pressed, and which page follows with which parameters. A number in `row` is looked up as an
 * order and stands for the name of the goods in its first line; a string is sought on the screen
 * as it is. That is why the salesman's cases write '516001' in quotes: there the order number
 * itself is the text to find.
 */
type Row = [
  who: keyof typeof people,
  list: ScreenName,
  given: object,
  /** An order by its number, else what stands in the row. */
  row: number | string,
  /** The button to press in the row, and the one in its menu; without any, the row itself is pressed. */
  buttons: string | undefined,
  page: ScreenName,
  params: object,
];

/**
 * Handed to the detail page as an object, while the cases that come from the marketing list expect
 * the same id inside a text.
 */
const activity = { id: 92022, operatorId: 1004, shopId: 20005 };

/** None of them is the first of its list. */
const rows: Row[] = [
  ['shop', 'Orders', { tab: 'unpaid' }, 500003, '去支付', 'Cashier', { orderId: 400003 }],
  [
    ...(['shop', 'Orders', { tab: 'unpaid' }, 500005, '查看并重新提交凭证'] as const),
    ...(['OfflineCheckOut', { orderId: 400005 }] as const),
  ],
  ['shop', 'Orders', { tab: 'unreceived' }, 500013, undefined, 'OrderDetail', { orderId: 500013 }],
  [
    ...(['shop', 'Orders', { tab: 'unreceived' }, 500013, '查看物流'] as const),
    ...(['OrderLogistics', { orderId: 500013 }] as const),
  ],
  [
    ...(['shop', 'Orders', { tab: 'unreceived' }, 500014, '确认收货'] as const),
    ...(['OrderConfirm', { orderId: 500014 }] as const),
  ],
  [
    ...(['shop', 'Orders', { tab: 'finished' }, 500017, '立即评价'] as const),
    ...(['CreateComment', { orderLineIds: '[50001700,50001701]' }] as const),
  ],
  [
    ...(['shop', 'Orders', { tab: 'finished' }, 500032, '申请售后'] as const),
    ...(['AsApply', { tradeOrderId: 500032, tradeOrderLineId: 50003200 }] as const),
  ],
  [
    ...(['shop', 'Orders', { tab: 'unreceived' }, '百味坊 香辣豆干 90g', '退款'] as const),
    ...(['AsApply', { tradeOrderLineId: 50001401, onlyRefund: true }] as const),
  ],
  [
    ...(['shop', 'OrderDetail', { orderId: 500032 }, '订单详情', '更多 补开发票'] as const),
    ...(['InvoiceSelect', { orderId: 500032, from: 'order' }] as const),
  ],
  [
    ...(['claimant', 'OrderDetail', { orderId: 512030 }, '订单详情', '更多 查看售后流程'] as const),
    ...(['ASDetail', { asid: 12030 }] as const),
  ],
  ['claimant', 'AfterSales', {}, 512004, '申请售后', 'AsApply', { tradeOrderLineId: 51200400 }],
  ['claimant', 'AfterSales', { tab: 'processing' }, 512035, undefined, 'ASDetail', { asid: 12035 }],
  [
    ...(['claimant', 'AfterSales', { tab: 'processing' }, 512036, '退回商品'] as const),
    ...(['ReturnDelivery', { roid: 12036, t: 'replacement' }] as const),
  ],
  [
    ...(['salesman', 'OrderTrace', { tab: 'WAIT_FOR_PAY' }, '516001', '付款二维码'] as const),
    ...(['PayQRCode', { purchaseOrderId: 416001, authName: '福满便利店（东门店）' }] as const),
  ],
  [
    ...(['salesman', 'OrderTrace', { tab: 'WAIT_FOR_PAY' }, '516001', '催促付款'] as const),
    ...(['FriendPay', { purchaseOrderId: 416001, storeName: '福满便利店（东门店）' }] as const),
  ],
  [
    ...(['salesman', 'CustomList', {}, '福满便利店（东门店）', undefined] as const),
    ...(['CustomAuthData', { param: expect.stringContaining('福满便利店（东门店）') }] as const),
  ],
  [
    ...(['salesman', 'OrderTrace', { tab: 'WAIT_FOR_PAY' }, '516001', '更多 修改价格'] as const),
    ...(['SalesmanModifyPrice', { orderId: 516001, purchaseOrderId: 416001 }] as const),
  ],
  [
    ...(['salesman', 'CustomOrderList', { buyerid: 22001 }, '516007', '更多 修改记录'] as const),
    ...(['SalesmanModifyPriceRecord', { orderId: 516007 }] as const),
  ],
  [
    ...(['shop', 'Orders', { tab: 'finished' }, 500017, '更多 申请售后'] as const),
    ...(['BatchApply', { tradeOrderId: 500017 }] as const),
  ],
  ['salesman', 'CustomList', {}, '王建华的订单', undefined, 'CustomOrderList', { buyerid: 22001 }],
  [
    ...(['shop', 'Search', { keyword: '牛奶' }, '晨牧 儿童成长牛奶 190ml', undefined] as const),
    ...(['ItemDetail', { itemId: 100207, operatorId: 1001 }] as const),
  ],
  [
    ...(['shop', 'ItemDetail', { itemId: 200017, operatorId: 1001 }] as const),
    ...(['进入店铺：绿源食品旗舰店', undefined, 'Search', { vendorIds: 20005 }] as const),
  ],
  ['shop', 'BrandsWall', {}, '麦小匠', undefined, 'Search', { brandIds: '510' }],
  ['shop', 'GoodsSource', {}, '绿源 核桃乳 240ml', undefined, 'ItemDetail', { operatorId: 1001 }],
  [
    ...(['shop', 'TabCartV2', {}, '小菌团 乳酸菌饮品 100ml', undefined] as const),
    ...(['ItemDetail', { itemId: 100204, operatorId: 1001 }] as const),
  ],
  [
    ...(['shop', 'MyTaskList', { status: 0 }, '无醇啤酒黄金货架陈列', undefined] as const),
    ...(['MyTaskDetails', { id: 15402, taskId: 15327 }] as const),
  ],
  [
    ...(['shop', 'MyTaskList', { status: 0 }, '无醇啤酒黄金货架陈列', '打卡记录'] as const),
    ...(['PunchingCardRecord', { id: 15402 }] as const),
  ],
  [
    ...(['shop', 'ExchangeGoods', { tab: 2 }, '禾田大豆油5L', '编辑'] as const),
    ...(['ExchangePublish', { id: 15047 }] as const),
  ],
  [
    ...(['shop', 'YLQBDetail', {}, '-240.6', undefined] as const),
    ...(['YLQBDetailInfo', { param: expect.stringContaining('24060') }] as const),
  ],
  [
    ...(['shop', 'MessageList', { id: 2 }, '新品到货：蓝莓果汁饮料直降', undefined] as const),
    ...(['ItemDetail', { itemId: '200003' }] as const),
  ],
  [
    ...(['shop', 'MyCollection', {}, '茶小憩 蜂蜜绿茶 1L', undefined] as const),
    ...(['ItemDetail', { itemId: 100118 }] as const),
  ],
  [
    ...(['shop', 'Activity', { path: '/category' }, '桶装水', undefined] as const),
    ...(['Search', { frontCategoryId: 1010102 }] as const),
  ],
  [
    ...(['shop', 'Activity', { path: '/guides' }, '整箱起订怎么算更划算', undefined] as const),
    ...(['Article', { articleId: 102 }] as const),
  ],
  [
    ...(['owner', 'MyShop', {}, '建国生鲜（武侯店）的认证资料', undefined] as const),
    ...(['UserAuth', { param: expect.stringContaining('建国生鲜') }] as const),
  ],
  [
    ...([
      'saver',
      'FlashSales',
      { value: 0, operatorId: 1004 },
      '茶小憩 茉莉清茶 无糖 500ml',
      undefined,
    ] as const),
    ...(['ItemDetail', { itemId: 100106, operatorId: 1004 }] as const),
  ],
  [
    ...(['saver', 'ShoppingCard', {}, '卡号 XH14007', '查看使用详情'] as const),
    ...(['ShoppingCardRecord', { id: 14007 }] as const),
  ],
  [
    ...(['saver', 'PurchasedGifts', {}, '订单号：514062', '领取记录'] as const),
    ...(['GiftRecord', { giftOrderId: 514062 }] as const),
  ],
  [
    ...(['saver', 'GiftDetails', { giftOrderId: 514062 }, '领取记录', undefined] as const),
    ...(['GiftRecord', { giftOrderId: 514062 }] as const),
  ],
  [
    ...(['saver', 'PurchasedGifts', {}, '订单号：514061', '赠送'] as const),
    ...(['SendGifts', { giftOrderId: 514061 }] as const),
  ],
  [
    ...(['salesman', 'Task', {}, '冷柜投放回访', undefined] as const),
    ...(['TaskDetail', { task: expect.stringContaining('17207') }] as const),
  ],
  [
    ...(['salesman', 'CurMonthTask', {}, '沉睡客户唤醒', undefined] as const),
    ...(['CurTaskHandle', { task: expect.stringContaining('沉睡客户唤醒') }] as const),
  ],
  [
    ...(['supplier', 'TabSupplierGoods', {}, '绿源 山楂果肉饮料 350ml', undefined] as const),
    ...(['SupplierGoodsDetail', { itemId: 100120 }] as const),
  ],
  [
    ...(['supplier', 'SupplierGoodsDetail', { itemId: 100120 }, '设置库存', undefined] as const),
    ...(['SupplierSetStock', { itemId: 100120, skuId: 100120 }] as const),
  ],
  [
    ...(['supplier', 'TabSupplierMarketing', {}, '茯苓糕满赠', '查看'] as const),
    ...(['ActivityDetail', { item: expect.stringContaining('92022') }] as const),
  ],
  [
    ...(['supplier', 'TabSupplierMarketing', {}, '茯苓糕满赠', '复制活动'] as const),
    ...(['CreateActivity', { activityInfo: expect.stringContaining('92022') }] as const),
  ],
  [
    ...(['supplier', 'ActivityDetail', { item: activity }, '活动商品', undefined] as const),
    ...(['ActivitySelectGoods', { activitySelectedGoods: { length: 1 } }] as const),
  ],
  [
    ...(['supplier', 'TabSupplierInfo', {}, '粤禾供应链深圳运营中心', undefined] as const),
    ...(['SupplierServiceInfo', { vendorPartnershipId: 19005, operatorId: 1101 }] as const),
  ],
];

test.each(rows)('%s, %s %j: %s, %s', async (who, list, given, row, buttons, page, params) => {
  // Only the salesman and the supplier start a platform of their own kind; everybody else begins
  // as a certified shop and is told apart by the visitor set next.
  const isStaff = who === 'salesman' || who === 'supplier';
  const { state } = await startPlatform(isStaff ? who : 'certified shop');
  // Has to be set before the screen opens, so that its first calls are already answered for this
  // person.
  state.visitor = people[who];
  await appStorage.set(LOCATION_CONSENT, '1');
  // The type of the parameters depends on the route, and `list` may be any route here, so the cast
  // stands in for a check that the compiler cannot make.
  await openScreen(list, given as never);
  // For 500003 this takes the first line of that order, whose goods name becomes the text to look
  // for. A row given as a string leaves `line` undefined and is used as it stands.
  const [line] = typeof row === 'number' ? findOrder(state, row).lines : [];
  const text = line ? (findSku(state, line.skuId)?.goods.name ?? '') : String(row);
  // The space parts the button from the entry of its menu: '更多 修改价格' presses 更多 and then 修改价格,
  // while '去支付' leaves `entry` undefined. A label that contains a space itself can therefore not
  // be written in the table.
  const [button, entry] = buttons?.split(' ') ?? [];
  if (button) {
    const [found] = await screen.findAllByText(text);
    // Collects the row texts and the buttons in the order of the screen, so the one right after
    // the row's text is its own button. With two rows A and B the list is A, button, B, button; B
    // stands at 2, and 3 is pressed. The button therefore has to come after the text that names
    // the row. The text goes into the pattern as it is, so one with signs such as `(` or `+` would
    // not match itself.
    const texts = screen.getAllByText(new RegExp(`^(${text}|${button})$`));
    fireEvent.press(texts[texts.indexOf(found as never) + 1] as never);
    // The menu appears only after the press above, so its entry is waited for.
    if (entry) fireEvent.press(await screen.findByText(entry));
  } else {
    // Prefers a link or button whose accessible name is the text, since the same words may also
    // stand elsewhere as plain text. Failing that, it takes the first plain text; `getAllByText`
    // throws while there is none, which makes `waitFor` try again.
    const found = await waitFor(() => {
      const [named] = screen.queryAllByRole(/link|button/ as never, { name: text });
      return named ?? screen.getAllByText(text)[0];
    });
    // A press on a plain text is passed up to the nearest parent that handles it, so the text
    // inside a row is enough to open the row.
    fireEvent.press(found as never);
  }
  await arriveAt(page);
  // Compares only the parameters that the case names, so a page may be given more than these.
  // Types count, however: the message list hands on '200003' as a text, while the search hands on
  // 100207 as a number. `{ length: 1 }` asks for exactly one selected item without saying which.
  expect(currentRoute()?.params).toMatchObject(params);
});
