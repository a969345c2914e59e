import { samples } from '@/developer/samples';
import { authRoutes, featureRoutes, pathOf, type RouteRow, tabSets } from '@/kernel/routes';
import { expect, test } from './journey';
import { logInAsSupplier } from './steps';

const GROUPS: Record<string, Record<string, RouteRow>> = {
  ...featureRoutes,
  login: { ...authRoutes, ...featureRoutes.login },
  home: tabSets.MainForBusiness,
  'seller mode': tabSets.MainForSeller,
};

const [SHOP, SALESMAN, PARTNER, SAVER] = [20001, 20006, 20010, 20014];
/** Whose the pages are; all others belong to a shop. */
const OWNERS: Record<string, number> = {
  customers: SALESMAN,
  income: SALESMAN,
  invitation: SALESMAN,
  partner: PARTNER,
  promotion: SAVER,
  team: SALESMAN,
  valet: SALESMAN,
};
const SUPPLIERS = ['supplier', 'campaigns', 'dashboard', 'coverage'];

/** Pages on which the keyboard still covers a field: each leaves the list once it is mended. */
const COVERED = [
  'AsApply',
  'CreateComment',
  'ExchangePublish',
  'SupplierAreaManager',
  'SupplierAreaManagerCover',
  'SupplierGoodsCreatePage',
  'SupplierSetStock',
  'TabCartV2',
  'Test3',
  'YLQBWithDraw',
];

/** The link that opens a page with its usual parameters. */
function linkTo(name: string, row: RouteRow): string {
  const rest: Record<string, unknown> = { ...(samples as Record<string, object>)[name] };
  const path = pathOf(row).replace(/(?<=\/):(\w+)/g, (_, key) => {
    const value = rest[key] ?? 1;
    delete rest[key];
    return encodeURIComponent(String(value));
  });
  const query = Object.entries(rest).map(([key, value]) => [
    key,
    typeof value === 'object' ? JSON.stringify(value) : String(value),
  ]);
  return `/${path}?${new URLSearchParams(query)}`;
}

/** What the app says where it has nothing to show. */
const FAILURE = /加载失败|无法浏览页面|系统错误|已经找不到了/;

for (const [group, routes] of Object.entries(GROUPS))
  test(`the pages of ${group} open, and no keyboard covers a field`, async ({
    phone,
    platform: { state },
  }) => {
    if (SUPPLIERS.includes(group)) await logInAsSupplier(phone);
    else {
      state.visitor = OWNERS[group] ?? SHOP;
      await phone.tap('同意');
    }
    const found: string[] = [];
    for (const [name, row] of Object.entries(routes)) {
      await phone.openLink(linkTo(name, row));
      const text = await phone.read();
      if (!text || FAILURE.test(text)) found.push(`${name} shows ${text || 'nothing'}`);
      const covered = await phone.coveredFields();
      if (covered.length && !COVERED.includes(name)) found.push(`${name} hides ${covered}`);
      await phone.back();
    }
    expect(found).toEqual([]);
  });
