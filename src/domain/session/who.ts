import { store, useCommonData } from '@/kernel/store';
import { type Who, whoOf } from './role';

// In a file of its own, as scripts read the routes' parameters without loading the app.
export { type Role, type ShopStatus, shopStatusOf, type Who, whoOf } from './role';

export const getWho = (): Who => whoOf(store.get('user'), store.get('authUser'));
export const useWho = (): Who => useCommonData(({ user, authUser }) => whoOf(user, authUser));

// What a user may do. Each question has one function here; where pages differ, each has its own.

const isWaiting = ({ shop }: Who) => shop === 'reviewing' || shop === 'refused';
/** The shop has no certification, or one that is no longer valid. */
const isWithoutCertification = ({ shop }: Who) => shop === 'uncertified' || shop === 'invalid';

/** Whether the certification page also offers to close the account. */
export const useOffersWriteOff = (): boolean =>
  useCommonData(({ authUser }) => ['3', '4'].includes(String(authUser?.authenticationStatus)));

/** A shop owner whose shop is certified. */
export const isCertifiedShop = (who: Who): boolean =>
  who.role === 'shop' && who.shop === 'certified';

/** Shops whose certification is under review, or was refused, read "认证后可见" for prices. */
export const hidesPrices = (who: Who): boolean => who.role === 'shop' && isWaiting(who);

/** A shop without a certification sees prices only on goods that have a price for members. */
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

/** Whether cards have a cart button: it may also lead to the login or the certification. */
export const showsCartButton = (who: Who, isServing = false): boolean =>
  who.role === 'salesman' ? isServing : !isWaiting(who);

/** Rows of goods show the cart button only to users who can buy at once, and to guests. */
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
