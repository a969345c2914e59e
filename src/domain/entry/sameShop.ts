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

// The platform keeps one current shop for each user, and all that he adds or orders is for that one. If he
// changes it on another phone, or in the mini program, this phone doesn't notice. So it compares its shop
// with the platform's now and then, in the background: only an order waits for that. If they differ, he is
// asked which one he means.

/**
 * - same: both have the same shop, nobody is logged in, or no answer came in time. An order goes on;
 * - kept: the user stays in this phone's shop. What the platform told meanwhile was for the other one: the
 *   confirmation of an order is loaded anew;
 * - left: he has changed to the other shop, or couldn't be asked. An order ends.
 */
export type Agreement = 'same' | 'kept' | 'left';

/** When the platform was asked, or the shops were compared; 0 if that has failed. */
let askedAt = 0;
let asking: Promise<unknown> = Promise.resolve();

/** The running comparison: if the user is asked, it lasts until he has answered. */
let comparing: Promise<Agreement> | undefined;

/**
 * Asks the platform for its user and his shop, unless it was asked in the last `maxAge` milliseconds. Waits
 * `patience` milliseconds at most: if the shops differ, the user is asked when the answer comes.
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
    // A login is under way: its user is about to be stored on this phone.
    if (isComingIn() || (await isLoginSent())) return 'same';
    await (await loadSession()).turnAway();
    return 'left';
  }
  if (isChangingShop() || !store.isKnown('authUser')) return 'same';
  askedAt = Date.now();
  if (!isElsewhere(here)) return 'same';
  return choose(here).catch(() => {
    // The user gave no answer, or was told what failed: he is asked the next time.
    askedAt = 0;
    return 'left';
  });
}

/** Loaded only when it is needed, which is rare, so that the home opens without it. */
const loadSession = () => import('./session');

type Place = { sellerId?: number; authId?: number };

/** An id that one of them lacks isn't compared. */
const isSame = (one: Place, other: Place) =>
  (['sellerId', 'authId'] as const).every(
    (name) => !one[name] || !other[name] || Number(one[name]) === Number(other[name]),
  );

/** The current shop of the user, as the platform has it. */
function platformShop(): Place {
  const { sellerId, shopId: authId } = store.get('authUser') ?? {};
  return { sellerId, authId };
}

/** Never for salesmen, who order for others' shops, nor without a shop here: the home leads to one. */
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
  // The platform's shop isn't in the user's list, so he can't have chosen it: this phone's one is restored.
  if (!other) return own ? stay(here) : 'same';
  // He can't stay in a shop that has a new operator by now, has no papers, or is no longer his.
  const isStaying = own?.authId && own !== other ? await wantsToStay(own, other) : false;
  if (isStaying === undefined) throw new Error('Nobody has answered');
  if (isStaying) return stay(here);
  await (await loadSession()).enterShop(operatorInfoOf(here.userId, other));
  resetToHome();
  return 'left';
}

/** Resolves with undefined if the app is closed before he has answered. */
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

/** Makes this phone's shop the current one on the platform again. */
async function stay(here: OperatorInfo): Promise<Agreement> {
  await (await loadSession()).chooseShop(here);
  await store.reload('authUser');
  // The cart may have been read meanwhile, and was that of the other shop.
  store.reload('cartCount');
  deviceEvents.emit(REFRESH_CART_PAGE, true);
  return 'kept';
}

/** Sends a new shop's papers. The platform makes that shop the current one: this restores the former one. */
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
