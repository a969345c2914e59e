import { isConfirmed } from '@/components/overlay/dialogs';
import { deviceEvents } from '@/kernel/events';
import { resetToHome } from '@/kernel/homes';
import { isComingIn } from '@/kernel/openLogin';
import { store } from '@/kernel/store';
import { within } from '@/kernel/utils';
import { REFRESH_CART_PAGE } from '../buying/events';
import { getOperatorList, type OperatorInfo, type OperatorRelation } from './api';
import { readOperatorInfo } from './operatorInfo';
import { changeHere, isChangingShop, isLoginSent } from './ownChanges';
import { FALLBACK_OPERATOR, operatorInfoOf } from './relations';
import { findUser, type User } from './user';
import { getWho } from './who';

// The platform keeps one current shop for each user, and whatever he adds or orders is for that one. Who
// chooses another one on his second phone, or in the mini program, changes it here as well, and doesn't see
// it. So this phone compares its shop with the platform's now and then, beside what its user does: only an
// order waits for the answer. Where they differ, he is asked which one he means.

/**
 * Both are in the same shop; or he stays in that of this phone, and what the platform has worked out
 * meanwhile was for the other one; or he has left it, or can't be asked: then he orders nothing.
 */
export type Agreement = 'same' | 'kept' | 'left';

/** Milliseconds for which holds what was compared. */
const FRESH = 30_000;
const PATIENCE = 3_000;

let comparedAt = 0;
let comparing: Promise<Agreement> | undefined;

/**
 * Asks the platform who and where its user is, unless that was compared within `maxAge`. An answer that takes
 * longer than `patience` holds nobody up: if the shops differ, he is asked when it comes.
 */
export async function agreeOnShop({
  maxAge = FRESH,
  patience = PATIENCE,
} = {}): Promise<Agreement> {
  if (comparing) return comparing;
  if (getWho().role === 'guest' || Date.now() - comparedAt < maxAge) return 'same';
  const asker = store.get('user')?.id;
  const told = Promise.all([findUser().catch(() => undefined), store.reload('authUser')]);
  const agreement = told.then(([user, isTold]) =>
    // Somebody else may have logged in since.
    isTold && asker === store.get('user')?.id ? compareShops(user) : 'same',
  );
  return within(patience, told).then(
    () => agreement,
    () => 'same',
  );
}

/** Compares the shops by what the platform has told already. */
export function compareShops(user = store.get('user')): Promise<Agreement> {
  comparing ??= compare(user).finally(() => {
    comparing = undefined;
  });
  return comparing;
}

async function compare(user: User | undefined): Promise<Agreement> {
  const here = await readOperatorInfo();
  if (user?.id && here.userId && String(user.id) !== String(here.userId)) {
    // Who is coming in will be written down as the user of this phone.
    if (isComingIn() || (await isLoginSent())) return 'same';
    await (await loadSession()).turnAway();
    return 'left';
  }
  if (isChangingShop() || !store.isKnown('authUser')) return 'same';
  comparedAt = Date.now();
  if (!isElsewhere(here)) return 'same';
  return choose(here).catch(() => {
    // The request client has told why he could not be asked, or not go there: he is asked the next time.
    comparedAt = 0;
    return 'left';
  });
}

/** Hardly ever needed: the home opens without it. */
const loadSession = () => import('./session');

type Place = { sellerId?: number; authId?: number };

/** What one of them doesn't tell says nothing. */
const isSame = (one: Place, other: Place) =>
  (['sellerId', 'authId'] as const).every(
    (name) => !one[name] || !other[name] || Number(one[name]) === Number(other[name]),
  );

/** Where the platform has its user. */
function platformShop(): Place {
  const { sellerId, shopId: authId } = store.get('authUser') ?? {};
  return { sellerId, authId };
}

/** Whoever has no shop here yet is led to it by the home, and salesmen order for those of others. */
const isElsewhere = (here: Partial<OperatorInfo>): here is OperatorInfo =>
  getWho().role !== 'salesman' &&
  Boolean(here.sellerId) &&
  here.sellerId !== FALLBACK_OPERATOR &&
  !isSame(here, platformShop());

async function choose(here: OperatorInfo): Promise<Agreement> {
  const shops = (await getOperatorList(here.userId)) ?? [];
  const own = shops.find(({ id }) => id === here.userRegionRelationId);
  const other = shops.find(
    (shop) => shop.sellerId !== FALLBACK_OPERATOR && isSame(shop, platformShop()),
  );
  // What can't be chosen was not chosen.
  if (!other) return own ? stay(here) : 'same';
  // Nobody stays in a shop that has a new operator by now, has no papers, or is no longer his.
  const isStaying = own?.authId && own !== other ? await wantsToStay(own, other) : false;
  if (isStaying === undefined) return 'left';
  if (isStaying) return stay(here);
  await (await loadSession()).enterShop(operatorInfoOf(here.userId, other));
  resetToHome();
  return 'left';
}

/** Resolves with nothing where the app is closed over the question. */
function wantsToStay(own: OperatorRelation, other: OperatorRelation) {
  const nameOf = ({ shopname = '', sellerName = '' }: OperatorRelation) =>
    own.shopname === other.shopname ? `${shopname}（${sellerName}）` : shopname;
  const text = [
    `本机：${nameOf(own)}`,
    `其他设备：${nameOf(other)}`,
    '刚加入的商品可能在另一家的购物车',
    '同一时间只能使用一家，请选择',
  ].join('\n');
  const answers = { okText: '留在本机这家', cancelText: '换到那家', activeOk: true };
  return isConfirmed('您在其他设备上切换了门店', text, { ...answers, page: null });
}

/** Takes the platform back to the shop of this phone. */
async function stay(here: OperatorInfo): Promise<Agreement> {
  await (await loadSession()).chooseShop(here);
  await store.reload('authUser');
  // The cart may have been read meanwhile, and was that of the other shop.
  store.reload('cartCount');
  deviceEvents.emit(REFRESH_CART_PAGE, true);
  return 'kept';
}

/** Sends new papers, which make theirs the current shop. Nobody has chosen it: he stays where he is. */
export function stayInShop<Answer>(send: () => Promise<Answer>): Promise<Answer> {
  const sending = send();
  changeHere(async () => {
    await sending.catch(() => {});
    await store.reload('authUser');
    const here = await readOperatorInfo();
    if (isElsewhere(here)) await stay(here);
  }).catch(() => {});
  return sending;
}
