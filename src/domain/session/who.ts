import { store, useCommonData } from '@/kernel/store';
import { type Who, whoOf } from './role';

// Apart, as scripts read the routes' parameters without the app.
export { type Role, type ShopStatus, shopStatusOf, type Who, whoOf } from './role';

export const getWho = (): Who => whoOf(store.get('user'), store.get('authUser'));
export const useWho = (): Who => useCommonData(({ user, authUser }) => whoOf(user, authUser));

// What he may do: each question once, and lists that differ have names of their own.

const isWaiting = ({ shop }: Who) => shop === 'reviewing' || shop === 'refused';
/** Whoever has none, or one that no longer counts. */
const isWithoutCertification = ({ shop }: Who) => shop === 'uncertified' || shop === 'invalid';

/** On his way to a certification, such a user is offered to close his account instead. */
export const useOffersWriteOff = (): boolean =>
  useCommonData(({ authUser }) => ['3', '4'].includes(String(authUser?.authenticationStatus)));

/** A shop owner whose shop is certified. */
export const isCertifiedShop = (who: Who): boolean =>
  who.role === 'shop' && who.shop === 'certified';

/** Shops whose certification is under review, or was refused, read "认证后可见" for prices. */
export const hidesPrices = (who: Who): boolean => who.role === 'shop' && isWaiting(who);

/** Of goods with a price for members, a shop without a certification reads that price alone. */
export const seesMemberPricesOnly = (who: Who): boolean =>
  who.role === 'shop' && isWithoutCertification(who);

/** Who has to certify a shop before anything else: all but guests and salesmen. */
export const needsCertification = (who: Who): boolean =>
  who.role !== 'guest' && who.role !== 'salesman' && isWithoutCertification(who);

/** What comes before buying, in this order; salesmen buy for a customer. */
export function lacksForBuying(who: Who): 'login' | 'review' | 'certification' | undefined {
  if (who.role === 'guest') return 'login';
  if (hidesPrices(who)) return 'review';
  return needsCertification(who) ? 'certification' : undefined;
}

/** Cards show a button for the cart to whom it may lead on; salesmen need a customer. */
export const showsCartButton = (who: Who, isServing = false): boolean =>
  who.role === 'salesman' ? isServing : !isWaiting(who);

/** Rows of goods show it only to those who can buy at once, and to guests. */
export const showsCartButtonInRows = (who: Who, isServing = false): boolean =>
  showsCartButton(who, isServing) && (who.role === 'salesman' || !isWithoutCertification(who));

/** Goods of lists open for shops that are certified or will be. */
export const mayVisitGoods = ({ shop }: Who): boolean =>
  shop === 'certified' || shop === 'reviewing';

/** Goods are recommended to those who buy: not to salesmen, nor to shops under review. */
export const getsRecommendations = (who: Who): boolean =>
  who.role === 'guest' || (who.role !== 'salesman' && !isWaiting(who));

/** The paid membership is offered to shops that can buy. */
export const maySeeMembership = (who: Who): boolean =>
  who.role !== 'salesman' && !isWaiting(who) && who.shop !== 'uncertified';
