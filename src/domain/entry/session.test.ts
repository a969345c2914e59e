/*
 * Runs the session functions against a platform started for each test and checks what is then left
 * on the client. A test begins with `start`, which logs a user in, enters a shop and fills the
 * store and storage with things that belong to him. It then makes a call fail, lose its answer or
 * come late where needed, enters a shop or ends the session, and compares the result of `kept`
 * with `NOTHING` or with an earlier result.
 */
import { waitFor } from '@testing-library/react-native';
import * as cookies from '@/device/cookies';
import { pushManager } from '@/device/push';
import { initCommonDataConfigWithChannel } from '@/domain/storeItems';
import { NavigationService } from '@/kernel/navigation';
import { appStorage } from '@/kernel/storage';
import { store } from '@/kernel/store';
import { startPlatform } from '../../../tests/support/startPlatform';
import { logInAs, loseAnswer, overtakeCalls, whoIsIn } from '../../../tests/support/steps';
import { leaveFootprint } from '../goods/footprints';
import { endSession, enterShop, logOutToHome } from './session';
import { loginAsSupplier, logoutAsSupplier } from './supplierSession';

/**
 * Given a return value, so that no real navigation runs. `clearAllMocks` in `start` forgets the
 * calls but keeps this replacement.
 */
const reset = jest.spyOn(NavigationService, 'reset').mockReturnValue();
if (!pushManager) throw new Error('no stand-in');
const removeAliases = jest.spyOn(pushManager, 'deleteAllAliasPromise');
const addAlias = jest.spyOn(pushManager, 'addAliasPromise');

/** What the client keeps of the user and the shop in which he works. */
async function kept() {
  // `forgetSession` stores an empty string here instead of removing the key, and `JSON.parse`
  // would throw on that.
  const relation = JSON.parse((await appStorage.get('storage_operator_info')) || '{}');
  return {
    user: store.get('user')?.id,
    shop: store.get('authUser')?.shopName,
    cartCount: store.get('cartCount'),
    sellerId: relation.sellerId,
    area: (await appStorage.get('addressObj')) || undefined,
    hasAppliedAsSeller: store.get('sellerSettledInfo'),
    supplierId: (await appStorage.get('CurrentSupplierId')) ?? undefined,
    businessMode: (await appStorage.get('businessMode')) ?? undefined,
    searches: (await appStorage.get('order-search-his')) ?? undefined,
  };
}
/**
 * Spread first in an expectation, so that a test names just what may remain; whatever it leaves
 * out must be gone.
 */
const NOTHING = {
  user: undefined,
  shop: undefined,
  cartCount: undefined,
  sellerId: undefined,
  area: undefined,
  hasAppliedAsSeller: undefined,
  supplierId: undefined,
  businessMode: undefined,
  searches: undefined,
};

/**
 * Builds the argument of `enterShop` from the platform's own relation, whose `id` is called
 * `userRegionRelationId` on the client.
 */
const shopOf = (platform: Awaited<ReturnType<typeof startPlatform>>, sellerId: number) => {
  const relation = platform.state.relations.find(
    (one) => one.userId === 20002 && one.sellerId === sellerId,
  );
  if (!relation) throw new Error('no such shop');
  const { id: userRegionRelationId, appId, authId } = relation;
  return { userId: 20002, sellerId, userRegionRelationId, appId, authId };
};

/** A user with three shops works in the one of operator 1001. */
async function start() {
  initCommonDataConfigWithChannel(3, 'qrcode');
  const platform = await startPlatform();
  // The store outlives a single test, so values of the one before are emptied ahead of the login.
  for (const name of ['user', 'authUser', 'cartCount', 'changedPosition'] as const)
    store.set(name, undefined);
  await logInAs(platform, '13800000002');
  // Must come before the values below are set: entering a shop removes the supplier's keys and, if
  // the shop changes, empties the address.
  await enterShop(shopOf(platform, 1001));
  store.set('cartCount', { quantity: 3 });
  await appStorage.set('addressObj', '{"provinceId":110000}');
  store.set('sellerSettledInfo', '1');
  await appStorage.set('CurrentSupplierId', '20005');
  await appStorage.set('businessMode', '1');
  await appStorage.set('order-search-his', '["牛奶"]');
  // Drops the calls made by the login and the first shop, so that a test counts its own alone.
  jest.clearAllMocks();
  return platform;
}

test('another shop comes whole, and nothing of the former stays', async () => {
  const platform = await start();
  const shop = shopOf(platform, 1002);
  await enterShop(shop);
  // The searches stay because the user is the same: `replaceUser` removes traces when the stored
  // user id differs, and here both are 20002. The area goes, as the relation has changed.
  expect(await kept()).toEqual({
    ...NOTHING,
    user: 20002,
    shop: '建国烟酒行（文三路店）',
    sellerId: 1002,
    searches: '["牛奶"]',
  });
  expect(store.get('changedPosition')).toEqual({
    regionId: 1002,
    userRegionRelationId: shop.userRegionRelationId,
  });
  expect(addAlias).toHaveBeenCalledWith({ aliasName: '20002' });
});

test('the client follows the platform into a shop whose answer was lost', async () => {
  const platform = await start();
  loseAnswer('changeUserRegion');
  await enterShop(shopOf(platform, 1002));
  expect(await kept()).toMatchObject({ shop: '建国烟酒行（文三路店）', sellerId: 1002 });
});

test('a choice that comes late does not take the place of the next one', async () => {
  const platform = await start();
  const goOn = overtakeCalls(platform, 'changeUserRegion');
  await expect(enterShop(shopOf(platform, 1002))).rejects.toThrow();
  goOn();
  const shop = shopOf(platform, 1001);
  await enterShop(shop);
  // Looks at the platform's account, not at the client: a late first choice would show there, with
  // shop 1002 in place of 1001.
  const user = platform.state.accounts.find(({ id }) => id === 20002);
  expect(user?.relationId).toBe(shop.userRegionRelationId);
});

test('a friend who follows a shared link before his login brings its sharer his part', async () => {
  const platform = await start();
  const visit = { itemId: 100101, userId: 20002, sharerId: 20001 };
  await leaveFootprint(true, visit.itemId, 1001, visit.sharerId);
  expect(platform.state.linkVisits).not.toContainEqual(visit);
  await enterShop(shopOf(platform, 1001));
  // `resumeShop` starts `tellSharedGoods` without awaiting it, so the visit may arrive after
  // `enterShop` has resolved.
  await waitFor(() => expect(platform.state.linkVisits).toContainEqual(visit));
});

test('a shop that the server refuses changes nothing', async () => {
  const platform = await start();
  const before = await kept();
  platform.switches.failing['/api/user/web/changeUserRegion'] = 500;
  // `chooseShop` comes before `resumeShop`, so a refusal ends `enter` before storage is rewritten.
  await expect(enterShop(shopOf(platform, 1002))).rejects.toThrow();
  expect(await kept()).toEqual(before);
});

test('the certification of the former shop does not stand in for the new one', async () => {
  const platform = await start();
  platform.switches.failing['web/current-user'] = 500;
  // Resolves all the same: `resumeShop` checks the answer for `user`, not the one for `authUser`.
  await enterShop(shopOf(platform, 1002));
  expect(await kept()).toMatchObject({ user: 20002, shop: undefined });
  expect(store.isKnown('authUser')).toBe(false);
});

test('a logout leaves nothing and leads home; a refused one changes nothing', async () => {
  const platform = await start();
  const before = await kept();
  platform.switches.failing['/api/user/web/logoutv2'] = 500;
  expect(await logOutToHome()).toBe(false);
  expect(await kept()).toEqual(before);
  expect(reset).not.toHaveBeenCalled();

  platform.switches.failing = {};
  // Holds `clearCookies` open until the test calls it, to look at the moment between the server's
  // logout and the home.
  let haveGone = () => {};
  const clear = jest.spyOn(cookies, 'clearCookies').mockReturnValueOnce(
    new Promise((done) => {
      haveGone = done;
    }),
  );
  // Not awaited yet, since it can't finish before `haveGone` is called.
  const left = logOutToHome();
  await waitFor(() => expect(clear).toHaveBeenCalled());
  expect(whoIsIn(platform)).toEqual([]);
  // The home isn't open yet: its calls would still go out as the former user.
  expect(reset).not.toHaveBeenCalled();
  haveGone();
  expect(await left).toBe(true);
  expect(await kept()).toEqual(NOTHING);
  expect(store.get('changedPosition')).toEqual({ regionId: '', userRegionRelationId: '' });
  expect(removeAliases).toHaveBeenCalled();
  expect(reset).toHaveBeenCalledWith('MainForBusiness');
});

test('a session ends here also when the server cannot be asked', async () => {
  const platform = await start();
  platform.switches.failing['/api/'] = 'unreachable';
  // Unlike `logOutToHome`, this swallows a failed logout and still clears the phone.
  await endSession();
  expect(await kept()).toEqual(NOTHING);
});

test('a supplier leaves nothing of the buyer before him, and is a guest after his logout', async () => {
  await start();
  const { passwordDigest } = await import('../session/passwordDigest');
  const record = { identify: 'lvyuan', password: '', userType: 'vendor', isApp: true } as const;
  await expect(loginAsSupplier(record)).rejects.toThrow();
  expect(await kept()).toMatchObject({ user: 20002, sellerId: 1001 });

  await loginAsSupplier({ ...record, password: passwordDigest('xiaohe123') });
  // `user` is left out of the comparison: `loginAsSupplier` starts loading the supplier's own
  // without waiting for it.
  expect({ ...(await kept()), user: undefined }).toEqual(NOTHING);
  expect(await appStorage.get('isLoginToSupplier')).toBe('1');
  expect(reset).toHaveBeenLastCalledWith('MainForSupplier');

  expect(await logoutAsSupplier()).toBe(true);
  expect(await kept()).toEqual(NOTHING);
  expect(await appStorage.get('isLoginToSupplier')).toBe('0');
  expect(reset).toHaveBeenLastCalledWith('MainForBusiness');
});
