import { samples } from '@/developer/samples';
import { authRoutes, featureRoutes, tabSets } from '@/kernel/routes';
import { expect, test } from './journey';
import { logInAsSupplier } from './steps';

const { Main: _older, ...modes } = tabSets;
const { AuthenticationInformation, ...certification } = featureRoutes.certification;
const GROUPS: Record<string, object> = {
  ...featureRoutes,
  ...modes,
  certification: { ...certification, UserAuth: '' },
  payment: { ...featureRoutes.payment, Cashier: '' },
  login: { ...authRoutes, ...featureRoutes.login },
  supplier: { ...featureRoutes.supplier, AuthenticationInformation },
};

const [SHOP, SALESMAN, PARTNER, SAVER] = [20001, 20006, 20010, 20014];
/** The users who open the pages of each feature. All others are opened by a shop. */
const OWNERS: Record<string, number> = {
  customers: SALESMAN,
  income: SALESMAN,
  invitation: SALESMAN,
  partner: PARTNER,
  promotion: SAVER,
  benefits: SAVER,
  team: SALESMAN,
  valet: SALESMAN,
};
const SUPPLIERS = ['supplier', 'campaigns', 'dashboard', 'coverage', 'MainForSupplier'];

/** Pages that open another one: the first has no order here, the second only stands for the other. */
const LEADS_TO: Record<string, string> = {
  SelectCard: 'HomeBusiness',
  ShopGoodsDetail: 'ItemDetail',
};

/** Texts of pages that have nothing to show. */
const FAILURE = /加载失败|无法浏览页面|系统错误|已经找不到了|不存在/;

// On the smallest screen: what fits there fits on every phone.
test.use({ opening: { isNarrow: true } });

for (const [group, routes] of Object.entries(GROUPS))
  test(`the pages of ${group} open, with room for each text and above the keyboard for each field`, async ({
    phone,
    platform: { state },
  }) => {
    if (SUPPLIERS.includes(group)) await logInAsSupplier(phone);
    else {
      state.visitor = OWNERS[group] ?? SHOP;
      await phone.tap('同意');
    }
    const found: string[] = [];
    for (const name of Object.keys(routes)) {
      const params = (samples as Record<string, object>)[name];
      const shown =
        group in modes
          ? await phone.openPage(group, { screen: name, params })
          : await phone.openPage(name, params);
      if (shown !== (LEADS_TO[name] ?? name)) found.push(`${name} leads to ${shown}`);
      const text = await phone.read();
      if (!text || FAILURE.test(text)) found.push(`${name} shows ${text || 'nothing'}`);
      const unreadable = await phone.unreadableTexts();
      if (unreadable.length) found.push(`${name} has no room for ${unreadable}`);
      const covered = await phone.coveredFields();
      if (covered.length) found.push(`${name} hides ${covered}`);
      await phone.back();
    }
    expect(found).toEqual([]);
  });
