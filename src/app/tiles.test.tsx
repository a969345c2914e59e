/*
 * Walks through the tiles of many pages and checks that each one opens the screen it promises. The
 * table gives the user, the page and its tiles; the loop below it turns every row into one test. A
 * test starts the platform for that user, opens the page once, then presses the tiles one after
 * another and returns to the page after each. The tiles of a row therefore share one navigation
 * state, and the first that fails ends the test for those after it.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { introductions } from '@/domain/introductions/introductions';
import { NavigationService } from '@/kernel/navigation';
import type { RouteName, ScreenName } from '@/kernel/routes';
import { settings } from '@/kernel/settings';
import { currentRoute, openScreen, startPlatform } from '../../tests/support/platform';
import { arriveAt, pressButton } from '../../tests/support/steps';

/** The text of a tile, without its count, and the page to which it leads. */
type Tile = [name: string, page: ScreenName, params?: object];
/**
 * Taken from the first parameter of startPlatform, so the users named in the table are checked
 * against what that function accepts.
 */
type Seed = Parameters<typeof startPlatform>[0];

/**
 * Both tiles of MarketingPlans have to hand this on to the page they open.
 */
const shared = { pageSource: 'MarketingPlans' };
/**
 * A page may have several rows, for other users or for tiles that lie elsewhere:
 * TabSupplierBrandEngine has one row for the tiles on the page itself and one for those in the
 * sheet behind '全部功能'.
 */
const pages: [
  who: Seed,
  page: ScreenName & RouteName,
  tiles: Tile[],
  /** The button that opens the sheet in which the tiles lie. */
  opener?: string,
][] = [
  [
    'certified shop',
    'UserCenterV2',
    [
      ['个人资料', 'UserInfo'],
      ['设置', 'UserSetting'],
      ['消息', 'MessageCenter'],
      ['优惠券', 'MyCoupon'],
      ['积分', 'MyIntegral'],
      ['收藏', 'MyCollection'],
      ['浏览记录', 'BrowseRecord'],
      ['全部订单', 'Orders', { tab: 'all' }],
      ['待付款', 'Orders', { tab: 'unpaid' }],
      ['待发货', 'Orders', { tab: 'unshipped' }],
      ['待收货', 'Orders', { tab: 'unreceived' }],
      ['待评价', 'CommentList'],
      ['售后', 'AfterSales'],
      ['业务员/客服', 'UserSalesMan'],
      ['我的认证', 'MyShop'],
      ['积分兑换', 'MyIntegral', { sourcePageType: 'userHub' }],
      ['邀请奖励', 'InviteReward'],
      ['投诉建议', 'CustomerService'],
      ['礼品购送', 'GiftList'],
      ['定制酒', 'LumoIntroduce', { title: '定制酒' }],
    ],
  ],
  [
    'salesman',
    'UserCenterV2',
    [
      ['收益明细', 'IncomeDetail'],
      ['我要提现', 'Withdrawal'],
      ['邀请门店', 'InviteShop'],
      ['邀请会员', 'InviteMember'],
      ['认证门店', 'CustomAuth'],
      ['订单追踪', 'OrderTrace'],
      ['客户列表', 'CustomList'],
      ['代客下单', 'ShopSearchPage', { isValetOrder: true, isQueryHistoryOrder: undefined }],
      ['历史订单', 'ShopSearchPage', { isValetOrder: true, isQueryHistoryOrder: true }],
      ['我的团队', 'TeamList'],
      ['订单动态', 'OrderDynamic'],
      ['品牌任务', 'Task'],
      ['本月任务', 'CurMonthTask'],
      ['任务清单', 'TaskList'],
      ['客户数据', 'BuyerData'],
      ['商品数据', 'GoodsData'],
      ['全国会员', 'BossPartner'],
    ],
  ],
  [
    'certified shop',
    'MarketingPlans',
    [
      ['收益明细', 'IncomeDetail', shared],
      ['我要提现', 'Withdrawal', shared],
    ],
  ],
  [
    'certified shop',
    'YLQBDetail',
    [
      ['去充值', 'YLQBRechargeHowto'],
      ['去提现', 'YLQBWithDraw'],
      ['去修改', 'BankModify'],
    ],
  ],
  ['salesman', 'InviteMember', [['邀请记录', 'MemberInviteLog']]],
  ['certified shop', 'SaleInviteShop', [['数据统计', 'InviteReward']]],
  ['certified shop', 'InviteReward', [['我要得奖励', 'SaleInviteShop', { isHiddendData: true }]]],
  ['saving shop', 'GiftList', [['查看礼品购送商品', 'PurchasedGifts']]],
  ['saving shop', 'couponsReceive', [['我的优惠券', 'MyCoupon']]],
  [
    'guest',
    'HomeBusiness',
    [
      ['了解更多', 'Activity', { path: settings.openPage }],
      ['我要加盟', 'LumoIntroduce', { title: introductions.franchise.title }],
      ['登录', 'Login'],
    ],
  ],
  [
    'supplier',
    'TabSupplierHome',
    [
      ['品牌商信息', 'SupplierInfo'],
      ['一键覆盖', 'SupplierAreaManager'],
    ],
  ],
  ['supplier', 'SupplierInfo', [['品牌商信息', 'SupplierBrandInfo']]],
  ['supplier', 'SupplierAreaManage', [['开通营销区域', 'SupplierAreaBindShow']]],
  [
    'supplier',
    'TabSupplierBrandEngine',
    [
      ['一键覆盖', 'SupplierAreaManager'],
      ['一键营销', 'TabSupplierMarketing'],
      ['数据视窗', 'TabSupplierHome'],
      ['一键服务', 'TabSupplierInfo'],
      ['商品管理', 'TabSupplierGoods'],
    ],
  ],
  [
    'supplier',
    'TabSupplierBrandEngine',
    [
      ['选择区域', 'SupplierAreaManager'],
      ['已覆盖区域', 'SupplierAreaManager', { selectStatuIndex: 2 }],
      ['满赠活动', 'CreateActivity', { applyType: 'EMIT_FREE_GIFT', toolId: '20102' }],
      ['地区排行', 'SupplierSalesRankArea'],
      ['服务商排行', 'SupplierSalesRankService'],
      ['子品牌排行', 'SupplierSalesRankBrand'],
      ['类目排行', 'SupplierSalesRankCategory'],
    ],
    '全部功能',
  ],
  [
    'certified shop',
    'SellerHome',
    [
      ['我要卖货', 'SellerShopSupport', { title: '大牌厂家入驻' }],
      ['加入诚信保障', 'IntegrityPage'],
    ],
  ],
  [
    'certified shop',
    'SellerShop',
    [
      ['消息记录', 'SellerMessage'],
      ['如何获取更多流量', 'SellerShopSupport', { title: '如何获取更多流量' }],
      ['店铺管理', 'SellerShopManage'],
      ['全部商品', 'SellerAllGoods'],
      ['查看客户', 'QueryCustom'],
      ['资产', 'SellerProperty'],
      ['数据统计', 'SellerAllData'],
      ['营销工作台', 'EasyCRM'],
      ['评价管理', 'CommentManage'],
    ],
  ],
];

for (const [who, page, tiles, opener] of pages)
  test(`a ${who} finds behind each tile of ${page} what it says`, async () => {
    // Every row starts the platform anew with its own user, since the tiles on a page depend on
    // who is logged in: UserCenterV2 has different rows for a shop and a salesman.
    await startPlatform(who);
    // The cast only satisfies the type check; at run time the page of the row is opened.
    await openScreen(page as 'UserInfo');
    // Counts the routes of the root navigator, and gives 0 as long as there is no state.
    const depth = () => NavigationService.getRootState()?.routes.length ?? 0;
    // Measured once the page is open, as the mark for telling a pushed screen from a changed tab.
    // With 2 routes here, a pushed screen makes 3 and is popped; a tab of the same home leaves 2,
    // where a pop would take away the wrong route, so the page is navigated to instead.
    const before = depth();
    // A tile may lead to another tab, too.
    const leave = () =>
      depth() > before ? NavigationService.pop() : NavigationService.navigate(page as 'UserInfo');
    // The order of the tiles matters only in that each round must end on the page where the next
    // one begins.
    for (const [name, target, params] of tiles) {
      // Pressed again in every round, because the tiles are looked up in the sheet and each round
      // starts from the page.
      if (opener) pressButton(opener);
      // The name must end there or be followed by a space: '积分' finds '积分 20' but not '积分兑换'. It
      // goes into the pattern unescaped, so a name with characters such as brackets or a plus sign
      // would need escaping.
      const isCalledSo = { name: new RegExp(`^${name}( |$)`) };
      // Waits until at least one match shows and fails if none does. Tiles may be buttons or
      // links, hence the pattern for the role, and of several matches the first is pressed.
      const [tile] = await screen.findAllByRole(/button|link/ as never as 'button', isCalledSo);
      fireEvent.press(tile as never);
      await arriveAt(target);
      // Compares only the listed parameters, so the page may get more of them. Listing
      // isQueryHistoryOrder as undefined tells '代客下单' from '历史订单', which opens the same page with
      // true.
      if (params) expect(currentRoute()?.params).toMatchObject(params);
      // Runs inside act so that the updates of the navigation are applied before the next check.
      act(leave);
      // Without this wait the next round could look for its tile while the former page is still in
      // front.
      await arriveAt(page);
    }
  });
