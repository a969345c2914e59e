import { KitModal } from '@/components/overlay/KitModal';
import { themes } from '@/components/theme';
import { deviceEvents } from '@/kernel/events';
import { resetToHome } from '@/kernel/homes';
import { isAnswer, type RequestError } from '@/kernel/request';
import { store } from '@/kernel/store';
import { within } from '@/kernel/utils';
import {
  dropTapped,
  goOnAdding,
  holdAdds,
  isPutOff,
  putOffAdds,
  shopChanges,
  takeArrived,
  unplacedNames,
} from '../buying/adds';
import { REFRESH_CART_PAGE } from '../buying/events';
import { getOperatorList, type OperatorInfo, type OperatorRelation } from './api';
import { readOperatorInfo } from './operatorInfo';
import { FALLBACK_OPERATOR, operatorInfoOf } from './relations';
import { getWho } from './who';

// The platform keeps one current shop for each user: who chooses another one on his second phone, or in the
// mini program, changes it here as well. Goods would get into a cart that he doesn't see.

/**
 * The platform has the shop in which this phone works; or has it again; or he has gone to the other one,
 * or can't choose yet: then he orders nothing.
 */
export type Agreement = 'same' | 'kept' | 'left';

/** Hardly ever needed: the home opens without it. */
const loadSession = () => import('./session');

/** Longer than that nobody waits for a question that hardly ever comes. */
const PATIENCE = 3_000;
/** What was compared just now is not asked for again. */
const FRESH = 3_000;
/** So often the platform is asked while goods are put into the cart. */
const WATCH = 60_000;

let agreeing: Promise<Agreement> | undefined;
let askedAt = 0;
let comparedAt = 0;
/** Once the shop is the same: what had arrived when the platform was asked lies in its cart. */
let placeArrived = () => {};
/** New papers on their way; each tells whether the platform may have them. */
const papers = new Set<Promise<boolean>>();

/**
 * Finds out whether the platform has its user in the shop in which this phone works; if not, he chooses.
 * Until then nothing is added to a cart. `isKnown` compares what the platform has told already. Without an
 * answer nobody is held up for longer than `patience`.
 */
export const agreeOnShop = ({ isKnown = false, patience = PATIENCE } = {}): Promise<Agreement> =>
  agreeing ?? begin(() => agree(isKnown, patience));

/** For what would cover the question: it waits for an answer that is on its way, and asks nobody. */
export const pendingAgreement = (): Promise<Agreement> | undefined => agreeing;

function begin(work: () => Promise<Agreement>): Promise<Agreement> {
  agreeing = holdAdds(work).finally(() => {
    agreeing = undefined;
  });
  return agreeing;
}

/**
 * Goods come into the cart of the shop in which the platform has its user: who taps on for long is asked
 * soon after another phone has chosen one. Nothing waits for that.
 */
export async function watchShop(): Promise<void> {
  if (!hasShop() || agreeing || Date.now() - askedAt < WATCH) return;
  if (await tellShop()) await agreeOnShop({ isKnown: true });
}

/**
 * Sends new papers, which make theirs the current shop. Nobody has chosen it: who has another one stays
 * there, and is not asked.
 */
export function stayInShop<Answer>(send: () => Promise<Answer>): Promise<Answer> {
  const sending = send();
  const arriving = sending.then(
    () => true,
    (failure) => !isAnswer(failure),
  );
  papers.add(arriving);
  arriving.then(async (mayBeThere) => {
    await agreeing;
    papers.delete(arriving);
    if (mayBeThere) await begin(stay);
  });
  return sending;
}

async function stay(): Promise<Agreement> {
  const here = await readOperatorInfo();
  if (!here.authId || !(await store.reload('authUser')) || !isElsewhere(here)) return 'same';
  return keep(here).catch(() => 'same');
}

const hasShop = () => !['guest', 'salesman'].includes(getWho().role);

async function agree(isKnown: boolean, patience: number): Promise<Agreement> {
  if (!hasShop()) return 'same';
  // Who has put off his answer is in the other shop, for all that is known.
  const isOpen = isPutOff();
  if (!isKnown && !isOpen && Date.now() - comparedAt < FRESH) return 'same';
  if (!(await learnShop(isKnown, patience)) && !isOpen) return 'same';
  // One that is being entered here is known to the platform before it is to this phone.
  await shopChanges();
  const here = await readOperatorInfo();
  if (isElsewhere(here) && (await Promise.all(papers)).includes(true)) return stay();
  while (isElsewhere(here)) {
    try {
      const agreement = await settle(here);
      goOnAdding();
      return agreement;
    } catch (failure) {
      // Whose login has run out is at the login by now.
      if ((failure as RequestError).status === 401) return 'left';
      if (await ask('门店信息加载失败', UNSETTLED, AGAIN, LATER)) continue;
      // He may look around meanwhile.
      putOffAdds(agreeOnShop);
      return 'left';
    }
  }
  goOnAdding();
  placeArrived();
  return 'same';
}

function tellShop(): Promise<boolean> {
  askedAt = Date.now();
  const place = takeArrived();
  return store.reload('authUser').then((isTold) => {
    if (isTold) {
      comparedAt = Date.now();
      placeArrived = place;
    }
    return isTold;
  });
}

async function learnShop(isKnown: boolean, patience: number): Promise<boolean> {
  if (isKnown) return Boolean(await store.know('authUser'));
  const telling = tellShop();
  return within(patience, telling).catch(() => {
    telling.then((comesLate) => {
      if (comesLate) agreeOnShop({ isKnown: true });
    });
    return false;
  });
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
  const { enterShop } = await loadSession();
  // What waits for this answer would get into the cart of the other one.
  dropTapped();
  await enterShop(operatorInfoOf(here.userId, chosen));
  resetToHome();
  return 'left';
}

async function keep(here: OperatorInfo): Promise<Agreement> {
  const { chooseShop } = await loadSession();
  await chooseShop(here);
  const isTold = await store.reload('authUser');
  takeArrived()();
  // Its cart may have been read meanwhile, and was that of the other shop.
  store.reload('cartCount');
  deviceEvents.emit(REFRESH_CART_PAGE, true);
  // Whatever else the platform tells of it, nobody can do more.
  return isTold && isElsewhere(here) ? 'same' : 'kept';
}

function wantsToStay(own: OperatorRelation, chosen: OperatorRelation) {
  const isOneShop = own.shopname === chosen.shopname;
  const nameOf = ({ shopname = '', sellerName = '' }: OperatorRelation) =>
    isOneShop ? `${shopname}（${sellerName}）` : shopname;
  const tapped = unplacedNames();
  const text = [
    `本机：${nameOf(own)}`,
    `其他设备：${nameOf(chosen)}`,
    ...(tapped ? [`刚加入的${tapped}可能在那家的购物车`] : []),
    '同一时间只能使用一家，请选择',
  ].join('\n');
  const stay = { text: '留在本机这家', answer: true };
  return ask('您在其他设备上切换了门店', text, stay, { text: '换到那家', answer: false });
}

type Choice = { text: string; answer: boolean };

const UNSETTLED = '您在其他设备上切换了门店，核对后才能加入购物车和下单';
const AGAIN = { text: '重试', answer: true };
const LATER = { text: '稍后再说', answer: false };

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
