import { isConfirmed } from '@/components/overlay/dialogs';
import { deviceEvents } from '@/kernel/events';
import { resetToHome } from '@/kernel/homes';
import { isComingIn } from '@/kernel/openLogin';
import { store } from '@/kernel/store';
import { within } from '@/kernel/utils';
import { REFRESH_CART_PAGE } from '../buying/events';
import { getOperatorList, type OperatorInfo, type OperatorRelation } from '../session/api';
import { readOperatorInfo } from '../session/operatorInfo';
import { FALLBACK_OPERATOR, operatorInfoOf } from '../session/relations';
import { findUser, type User } from '../session/user';
import { getWho } from '../session/who';
import { changeHere, isChangingShop, isLoginSent } from './ownChanges';

// The platform keeps one current shop for each user, and whatever he adds or orders is for that one. Who
// chooses another one on his second phone, or in the mini program, changes it here as well, and doesn't see
// it. So this phone compares its shop with the platform's now and then, beside what its user does: only an
// order waits for the answer. Where they differ, he is asked which one he means.

/**
 * - same: both are in the same shop; or nobody is logged in, or no answer came in time. An order goes on;
 * - kept: he stays in that of this phone. What the platform has worked out meanwhile was for the other one;
 * - left: he has left it, or could not be asked. He orders nothing.
 */
export type Agreement = 'same' | 'kept' | 'left';

/** When the platform was asked, or what it has told was compared; 0 where that came to nothing. */
let askedAt = 0;
let asking: Promise<unknown> = Promise.resolve();

/** Lasts until he has answered, where he is asked. */
let comparing: Promise<Agreement> | undefined;

/**
 * Asks the platform who and where its user is, unless it was asked in the last `maxAge` milliseconds. Nobody
 * waits longer than `patience` for its answer: if the shops differ, he is asked when it comes.
 */
export async function agreeOnShop({ maxAge = 30_000, patience = 3_000 } = {}): Promise<Agreement> {
  if (!comparing && getWho().role !== 'guest') {
    if (Date.now() - askedAt >= maxAge) asking = askPlatform();
    await within(askedAt + patience - Date.now(), asking).catch(() => {});
  }
  return comparing ?? 'same';
}

async function askPlatform(): Promise<void> {
  askedAt = Date.now();
  const asker = store.get('user')?.id;
  const asked = [findUser().catch(() => undefined), store.reload('authUser')] as const;
  const [user, isTold] = await Promise.all(asked);
  askedAt = 0;
  // Somebody else may have logged in since.
  if (isTold && asker === store.get('user')?.id) compareShops(user);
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
  askedAt = Date.now();
  if (!isElsewhere(here)) return 'same';
  return choose(here).catch(() => {
    // He gave no answer, or has read what went wrong: he is asked the next time.
    askedAt = 0;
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
  // Nobody has chosen a shop that is not in his list: the platform is taken back to that of this phone.
  if (!other) return own ? stay(here) : 'same';
  // Nobody stays in a shop that has a new operator by now, has no papers, or is no longer his.
  const isStaying = own?.authId && own !== other ? await wantsToStay(own, other) : false;
  if (isStaying === undefined) throw new Error('Nobody has answered');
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

/** Sends a new shop's licence: the platform makes that shop the current one, though he stays where he is. */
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
