/*
 * Opens list screens against a test platform twice and compares the rows: first with pages of
 * 1000, then with small ones that are scrolled through to the end. The table names who looks, at
 * which screen, how the query changes and how the list is reached. watchPages stands between
 * client and platform, sets the page size and records what each path was asked; newRows waits
 * until the list holds other rows than before. Both passes share one platform, so the first must
 * be unmounted before the second opens.
 */
import { FlashList } from '@shopify/flash-list';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { samples } from '@/developer/samples';
import { MARKETING_PLANS } from '@/income/constants';
import type { ScreenName } from '@/kernel/routes';
import type { Platform } from '../../server/platform';
import { openScreen, startPlatform } from '../../tests/support/platform';
import { letTimePass, press } from '../../tests/support/steps';

/**
 * Visitors that the test sets on the platform. SUPPLIER also selects the seed: its rows start the
 * 'supplier' platform with history, the others the 'guest' one.
 */
const [SHOP, SALESMAN, PARTNER, CLAIMANT, SAVER, SUPPLIER] = [
  20001, 20006, 20010, 20012, 20014, 20005,
];

/**
 * One case of the test, spread into its arguments; owner and screen also fill the %i and %s of its
 * title.
 */
type List = [
  owner: number,
  screen: ScreenName,
  /** Changes the list's query while it is read. */
  choose?: () => unknown,
  more?: {
    /**
     * Replaces the sample parameters of the screen as a whole; the two are not merged.
     */
    params?: object;
    /** The way from the screen to the list. */
    enter?: () => Promise<unknown>;
    /** The list takes a page that is not full for its last: the platform must not shorten them. */
    hasFullPages?: true;
  },
];
/**
 * Lets the table use the shorthand { hasFullPages }; as a const it has the literal type true that
 * the list type demands.
 */
const hasFullPages = true;

/**
 * Returns a function, because the table is built before any screen exists. When it runs, it takes
 * the first of several matches and throws if there is none.
 */
const tap = (role: 'tab' | 'button' | 'radio', name: string | RegExp) => () => {
  const [found] = screen.getAllByRole(role, { name });
  fireEvent.press(found as never);
};
/**
 * Submits after the change and passes the text again, so it works both for fields that search
 * while typing and for those that search on submit.
 */
const word = (placeholder: string, text: string) => () => {
  const field = screen.getByPlaceholderText(placeholder);
  fireEvent.changeText(field, text);
  fireEvent(field, 'submitEditing', { nativeEvent: { text } });
};

/** Chooses from the menu that unfolds below a bar. */
const pick = (bar: string | RegExp, option: string) => async () => {
  tap('button', bar)();
  // The option is awaited because the menu is on screen only after the bar was pressed.
  fireEvent.press(await screen.findByRole('radio', { name: option }));
};
const chooseCategory = async () => {
  await pick('全部类目', '休闲零食')();
  tap('button', '确定')();
};
const turnWheel = (field: RegExp, value: string) => async () => {
  tap('button', field)();
  fireEvent.press(await screen.findByText(value));
  // waitFor repeats this block until it no longer throws. Each attempt confirms the wheel if it is
  // still there, and the block ends once the field's button bears the chosen value.
  await waitFor(() => {
    if (screen.queryByText('确定')) press('确定');
    screen.getByRole('button', { name: new RegExp(value) });
  });
};

const seeWants = async () => {
  tap('tab', '我的')();
  await screen.findAllByRole('button', { name: /人想要/ });
  // Takes only goods with at least two digits of takers, so that their list has rows for several
  // pages: '12人想要' and '99+人想要' match, '9人想要' does not.
  tap('button', /^(99\+|\d\d)人想要/)();
  await screen.findByText(/人想要该商品/);
};
const seeComments = async () => {
  fireEvent.press(await screen.findByRole('button', { name: '查看所有评论' }));
  await screen.findByRole('tab', { name: /^带图/ });
};
const seeLiveGoods = async () => {
  fireEvent.press(await screen.findByRole('button', { name: /^直播商品/ }));
  await screen.findByRole('header', { name: /^直播商品/ });
};

const LISTS: List[] = [
  [SHOP, 'BrandsWall'],
  [SHOP, 'SalesPromotion', undefined, { hasFullPages }],
  [SHOP, 'Search', tap('button', '销量')],
  [SHOP, 'MessageCenter', tap('tab', '订单消息')],
  [SHOP, 'BrowseRecord'],
  [SHOP, 'MyCollection'],
  [SHOP, 'Orders', tap('tab', '待付款')],
  [SHOP, 'SearchOrders', undefined, { params: { keyword: '大米' } }],
  [SHOP, 'CommentList', tap('tab', '已评价')],
  [SHOP, 'MyTaskList', tap('tab', /^可领取/)],
  [SHOP, 'ExchangeGoods', tap('tab', '我的')],
  [SHOP, 'YLQBDetail', turnWheel(/^收支类型/, '支出')],
  [SHOP, 'InviteReward', tap('radio', '已认证'), { hasFullPages }],
  [SHOP, 'MarketingPlans', tap('button', '销量')],
  [SHOP, 'GoodsSource', tap('button', '为你推荐')],
  [SHOP, 'ExchangeGoods', undefined, { enter: seeWants }],
  [SHOP, 'ItemDetail', tap('tab', /^带图/), { enter: seeComments }],
  [SHOP, 'YLQBBankCodeList', undefined, { enter: async () => tap('button', '查询')() }],
  [SHOP, 'PreorderDetailGoods'],
  [SHOP, 'WithdrawalTrace', tap('tab', '已入账'), { params: { pageSource: MARKETING_PLANS } }],
  [SHOP, 'Activity', undefined, { params: { path: '/guides' }, hasFullPages }],
  [SAVER, 'Live', undefined, { enter: seeLiveGoods }],
  [CLAIMANT, 'AfterSales', tap('tab', '处理中')],
  [SAVER, 'MyCoupon', tap('tab', /^已使用/)],
  [SAVER, 'ScoreInfo', tap('tab', '兑换记录'), { hasFullPages }],
  [SAVER, 'ShoppingCard', tap('tab', /^不可使用/)],
  [SAVER, 'ShoppingCardRecord'],
  [SAVER, 'VIPBuyRecord'],
  [SAVER, 'couponsReceive'],
  [SAVER, 'GroupActivity', undefined, { hasFullPages }],
  [SAVER, 'PromotionActivityWithGoods'],
  [SAVER, 'FlashSales', tap('tab', /即将开抢/)],
  [SAVER, 'GiftList'],
  [SAVER, 'PurchasedGifts'],
  [SAVER, 'GiftRecord'],
  [SALESMAN, 'CustomList', word('请输入门店名称', '福满')],
  [SALESMAN, 'OrderTrace', tap('tab', '待付款')],
  [
    SALESMAN,
    'OrderTrace',
    tap('tab', '待付款'),
    { params: { isQueryHistoryOrder: true, authId: 220012 } },
  ],
  [SALESMAN, 'OrderTraceSearch'],
  [SALESMAN, 'CustomOrderList', tap('tab', '待付款')],
  [SALESMAN, 'ShopSearchPage', word('请输入门店名称', '福满')],
  [SALESMAN, 'TeamList'],
  [SALESMAN, 'OrderDynamic'],
  [SALESMAN, 'CustormList', word('请输入门店名称', '福满')],
  [SALESMAN, 'BuyerData', tap('tab', /^活跃客户/)],
  [SALESMAN, 'BossPartner'],
  [SALESMAN, 'BossCustomer'],
  [SALESMAN, 'IncomeDetail', tap('tab', '任务激励')],
  [SALESMAN, 'PreBonus'],
  [SALESMAN, 'ShopGoodsList', tap('button', '销量')],
  [SALESMAN, 'ValetGoodsSource', tap('button', '为你推荐')],
  [SALESMAN, 'GoodsData'],
  [PARTNER, 'Popularize', tap('tab', '会员')],
  [SUPPLIER, 'SupplierService', tap('tab', '已覆盖'), { hasFullPages }],
  [SUPPLIER, 'TabSupplierGoods', pick('GMV从高到低', 'GMV从低到高')],
  [SUPPLIER, 'TabSupplierGoods', pick('全部状态', '正常')],
  [SUPPLIER, 'TabSupplierGoods', word('请输入商品名称', '干货')],
  [SUPPLIER, 'TabSupplierGoods', chooseCategory],
  [SUPPLIER, 'TabSupplierMarketing', pick('全部状态', '已结束')],
  [SUPPLIER, 'TabSupplierMarketing', pick('全部类型', '满减活动')],
  [SUPPLIER, 'ActivityAddGoods', word('请输入商品名称', '绿豆')],
  [SUPPLIER, 'ActivityAddGiftGoods'],
  [SUPPLIER, 'SupplierAreaManage', pick('选择合作模式', '底价模式')],
  [SUPPLIER, 'SupplierAreaManage', pick('选择状态', '可用')],
  [SUPPLIER, 'SupplierSalesRankArea', tap('tab', '前7天'), { hasFullPages }],
  [SUPPLIER, 'SupplierSalesRankGoods', tap('tab', '前7天'), { hasFullPages }],
  [SUPPLIER, 'SupplierShopOrderStatistics'],
  [SUPPLIER, 'SupplierGoodsSalesStatistics', word('请输入商品名称', '干货')],
];

/**
 * Fields that may differ from one page of a list to the next. They are left out of the recorded
 * question, and a request without any of them is not treated as a list at all.
 */
const PAGE_FIELDS = ['pageNo', 'page', 'pagenum', 'pageSize', 'pagesize', 'afterId'];
const SIZE_FIELDS = ['pageSize', 'pagesize'];

/** Lets the platform answer with pages of another size, and keeps what it was asked besides. */
function watchPages(platform: Platform) {
  // Kept before it is replaced below, so that the wrapper can pass requests on without calling
  // itself.
  const { handle } = platform;
  const pages = { size: 0, questions: new Map<string, Set<string>>() };
  platform.handle = async (request) => {
    const url = new URL(request.url);
    const isJson = request.headers.get('content-type')?.includes('json');
    // A body can be read only once, so a clone is read and the request stays usable for the
    // handler.
    const body = isJson ? await request.clone().json() : undefined;
    // Joins the query string with the JSON body; where both have a field, the body's value wins.
    const asked: Record<string, unknown> = { ...Object.fromEntries(url.searchParams), ...body };
    if (!PAGE_FIELDS.some((field) => field in asked)) return handle(request);

    // For a body of keyword '大米', pageNo 2 and pageSize 10 this leaves [["keyword","大米"]], the
    // same for every page. The order of the fields counts: the same fields in another order make a
    // second question.
    const question = Object.entries(asked).filter(([field]) => !PAGE_FIELDS.includes(field));
    const questions = pages.questions.get(url.pathname) ?? new Set();
    pages.questions.set(url.pathname, questions.add(JSON.stringify(question)));
    // Size 0 leaves the client's own page size in place, though the question has been recorded by
    // now.
    if (!pages.size) return handle(request);
    for (const field of SIZE_FIELDS) {
      // Both spellings are written, whichever the client used. With a JSON body only the body
      // changes, otherwise only the query string.
      if (body) body[field] = pages.size;
      else url.searchParams.set(field, `${pages.size}`);
    }
    const { method, headers } = request;
    return handle(new Request(url, { method, headers, body: body && JSON.stringify(body) }));
  };
  return pages;
}

/**
 * Several screens can be mounted at once; the last list in the tree is taken. Without a list this
 * is undefined, which rowsShown turns into no rows.
 */
const list = () => screen.UNSAFE_queryAllByType(FlashList).at(-1);
/** Fields that differ between two answers for the same record, such as the time, or whether it was read. */
const ANSWER_FIELDS = ['currentTime', 'totalPageCount', 'status'];
/**
 * Turns each row into text for comparison. The replacer drops the answer fields at every depth: {
 * id: 1, status: 0 } becomes {"id":1}.
 */
const rowsShown = (): string[] =>
  (list()?.props.data ?? []).map((row: unknown) =>
    JSON.stringify(row, (field, value) => (ANSWER_FIELDS.includes(field) ? undefined : value)),
  );

/** The rows, once they are others than the former ones. */
async function newRows(former: string[] = []) {
  // Throwing makes waitFor try again. An empty list counts as not loaded yet, so a query that
  // finds nothing, or the same rows as before, runs into the timeout and fails the test.
  const rows = await waitFor(() => {
    const found = rowsShown();
    if (!found.length || `${found}` === `${former}`) throw new Error(`${former.length} rows stay`);
    return found;
  });
  // Lets updates that are still pending settle before the caller scrolls or chooses; the rows
  // returned are those found above.
  await act(async () => {});
  return rows;
}

/**
 * A position past the end: with the offset equal to the content's height, 1e6 - 1e6 - 700 leaves
 * -700 to scroll, which is below any threshold for loading more.
 */
const END = {
  contentOffset: { x: 0, y: 1e6 },
  contentSize: { width: 375, height: 1e6 },
  layoutMeasurement: { width: 375, height: 700 },
};
function scrollToEnd() {
  // Some lists ignore a scroll that comes soon after another.
  letTimePass(400);
  // Read anew on each call, after the time has passed, so that the handlers are those of the
  // latest render. A list need not have both.
  const { onMomentumScrollBegin, onScroll } = list()?.props ?? {};
  act(() => {
    onMomentumScrollBegin?.({ nativeEvent: END } as never);
    onScroll?.({ nativeEvent: END } as never);
  });
}

// Some lists show the present month, of which some days must have passed.
letTimePass(new Date().setDate(20) - Date.now());

test.each(LISTS)(
  '%i reads %s to its end, each row once',
  async (...[owner, name, choose, more = {}]) => {
    const platform = await startPlatform(owner === SUPPLIER ? 'supplier' : 'guest', {
      hasHistory: owner === SUPPLIER,
    });
    // Must precede the opening of the screen, whose requests are answered for this visitor.
    platform.state.visitor = owner;
    const pages = watchPages(platform);
    const open = async () => {
      const params = more.params ?? samples[name as keyof typeof samples];
      const view = await openScreen(name, params as never);
      await more.enter?.();
      return view;
    };

    // All rows in one answer.
    pages.size = 1000;
    const { unmount } = await open();
    const all = await newRows();
    let wanted = all;
    if (choose) {
      await choose();
      // Waits for rows other than the unfiltered ones, so each choice in the table has to change
      // the list.
      wanted = await newRows(all);
    }
    unmount();

    // A third of the shorter list, rounded up, so that both lists take more than one page: with 12
    // rows in all and 7 wanted, min is 7 and the size ceil(7 / 3) = 3, which makes pages of 3, 3
    // and 1.
    pages.size = more.hasFullPages ? 0 : Math.ceil(Math.min(all.length, wanted.length) / 3);
    await open();
    let read = await newRows();
    if (choose) {
      // Goes past the first page before the query changes, so that a list which keeps its old page
      // number or old rows shows up in the comparison.
      scrollToEnd();
      read = await newRows(read);
      // Forgets the questions of the former query; only those asked from the choice onwards have
      // to agree.
      pages.questions.clear();
      await choose();
      read = await newRows(read);
    } else expect(read.length).toBeLessThan(all.length);
    // Counts rows only. A row that came twice ends the loop early or overshoots, and the
    // comparison below then fails.
    while (read.length < wanted.length) {
      scrollToEnd();
      read = await newRows(read);
    }
    // One more scroll at the end must add nothing.
    scrollToEnd();
    await act(async () => {});
    expect(rowsShown()).toEqual(wanted);
    // Each path may have been asked one question only, page fields aside. A later page that lost
    // the filter would be a second one.
    for (const asked of pages.questions.values()) expect([...asked]).toHaveLength(1);
  },
);
