import { KitModal } from '@/components/overlay/KitModal';
import { themes } from '@/components/theme';
import { deviceEvents } from '@/kernel/events';
import { resetToHome } from '@/kernel/homes';
import type { RequestError } from '@/kernel/request';
import { store } from '@/kernel/store';
import { within } from '@/kernel/utils';
import { holdAdds, shopChanges } from '../buying/adds';
import { REFRESH_CART_PAGE } from '../buying/events';
import { getOperatorList, type OperatorInfo, type OperatorRelation } from './api';
import { readOperatorInfo } from './operatorInfo';
import { FALLBACK_OPERATOR, operatorInfoOf } from './relations';
import { chooseShop, enterShop } from './session';
import { getWho } from './who';

// The platform keeps one current shop for each user: who chooses another one on his second phone, or in the
// mini program, changes it here as well. Goods would get into a cart that he doesn't see.

/** The platform has the shop in which this phone works; or has it again; or he has gone to the other one. */
export type Agreement = 'same' | 'kept' | 'left';

/** Longer than that nobody waits for a question that hardly ever comes. */
const PATIENCE = 3_000;
/** What was compared just now is not asked for again. */
const FRESH = 3_000;

let agreeing: Promise<Agreement> | undefined;
let comparedAt = 0;

/**
 * Finds out whether the platform has its user in the shop in which this phone works; if not, he chooses.
 * Until then nothing is added to a cart. `isKnown` compares what the platform has told already.
 */
export const agreeOnShop = ({ isKnown = false } = {}): Promise<Agreement> =>
  agreeing ?? begin(() => agree(isKnown));

function begin(work: () => Promise<Agreement>): Promise<Agreement> {
  agreeing = holdAdds(work).finally(() => {
    agreeing = undefined;
  });
  return agreeing;
}

/** New papers make theirs the current shop. Nobody has chosen it: who has another one stays there. */
export async function stayInShop(): Promise<void> {
  await agreeing;
  await begin(async () => {
    const here = await readOperatorInfo();
    const isTold = await store.reload('authUser');
    if (!isTold || !here.authId || !isElsewhere(here)) return 'same';
    return keep(here).catch(() => 'same');
  });
}

async function agree(isKnown: boolean): Promise<Agreement> {
  if (getWho().role !== 'shop') return 'same';
  if (!isKnown && Date.now() - comparedAt < FRESH) return 'same';
  if (!(await learnShop(isKnown))) return 'same';
  // One that is being entered here is known to the platform before it is to this phone.
  await shopChanges();
  const here = await readOperatorInfo();
  while (isElsewhere(here)) {
    try {
      return await settle(here);
    } catch (failure) {
      // Whose login has run out is at the login by now.
      if ((failure as RequestError).status === 401) return 'left';
      if (!(await ask('提示', '门店信息加载失败', { text: '重试', answer: true }))) return 'left';
    }
  }
  return 'same';
}

async function learnShop(isKnown: boolean): Promise<boolean> {
  if (isKnown) return Boolean(await store.know('authUser'));
  const telling = store.reload('authUser');
  const isTold = await within(PATIENCE, telling).catch(() => {
    telling.then((comesLate) => {
      if (comesLate) agreeOnShop({ isKnown: true });
    });
    return false;
  });
  if (isTold) comparedAt = Date.now();
  return isTold;
}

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

/** Whoever has no shop here yet is led to it by the home. */
const isElsewhere = (here: Partial<OperatorInfo>): here is OperatorInfo =>
  Boolean(here.userId) &&
  here.userId === store.get('user')?.id &&
  Boolean(here.sellerId) &&
  here.sellerId !== FALLBACK_OPERATOR &&
  !isSame(here, platformShop());

async function settle(here: OperatorInfo): Promise<Agreement> {
  const there = platformShop();
  const shops = (await getOperatorList(here.userId)) ?? [];
  const own = shops.find(({ id }) => id === here.userRegionRelationId);
  const chosen = shops.find((shop) => shop.sellerId !== FALLBACK_OPERATOR && isSame(shop, there));
  if (!own && !chosen) return 'same';
  // Nobody stays in a shop that has a new operator by now, has no papers, or is no longer his.
  const isLost = !own?.authId || own === chosen;
  // What can't be chosen was not chosen.
  const isStaying = !chosen || (!isLost && (await wantsToStay(own, chosen)));
  if (isStaying) return keep(here);
  if (isStaying === undefined) return 'left';
  await enterShop(operatorInfoOf(here.userId, chosen));
  resetToHome();
  return 'left';
}

async function keep(here: OperatorInfo): Promise<Agreement> {
  await chooseShop(here);
  await store.reload('authUser');
  // Its cart may have been read meanwhile, and was that of the other shop.
  store.reload('cartCount');
  deviceEvents.emit(REFRESH_CART_PAGE, true);
  return 'kept';
}

function wantsToStay(own: OperatorRelation, chosen: OperatorRelation) {
  const isOneShop = own.shopname === chosen.shopname;
  const nameOf = ({ shopname = '', sellerName = '' }: OperatorRelation) =>
    isOneShop ? `${shopname}（${sellerName}）` : shopname;
  const text = `本机：${nameOf(own)}\n其他设备：${nameOf(chosen)}\n同一时间只能使用一家，请选择`;
  const stay = { text: '留在本机这家', answer: true };
  return ask('您在其他设备上切换了门店', text, stay, { text: '换到那家', answer: false });
}

type Choice = { text: string; answer: boolean };

/** A question of no page: it stays until it is answered. Nothing comes where the app has been closed over it. */
const ask = (title: string, text: string, main: Choice, ...others: Choice[]) =>
  new Promise<boolean | undefined>((resolve) => {
    const toButton = ({ text: name, answer }: Choice) => ({
      text: name,
      onPress: () => resolve(answer),
    });
    const style = { color: '#fff', backgroundColor: themes.$primaryColor };
    KitModal.alert(title, text, [...others.map(toButton), { ...toButton(main), style }], {
      page: null,
      onGone: () => resolve(undefined),
    });
  });
