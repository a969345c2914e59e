import { CART_GIFT_INVALID_TYPE } from '@/domain/buying/cartCodes';
import type {
  CartPromotion,
  CartRenderData,
  ChosenExchangeSku,
  ExchangeActivity,
  ExchangeSku,
} from '@/domain/buying/types';
import { ORDER_SOURCE } from '@/domain/checkout/api';
import type { PreOrderLine, RedirectParams } from '@/domain/checkout/handOver';
import { ACTIVITY_CODE } from '@/domain/promotion/promotionCodes';
import type { User } from '@/domain/session/user';
import type { Id } from '@/kernel/id';
import type { EasyOrder } from '../api';
import { EXCHANGE_TYPE } from '../constants';
import { type CartState, isChosen } from './cartState';
import { cannotJoin, type PlacedLine, skuIdsOf } from './cartTree';
import { promotionInForce } from './lineRules';

/** Goods of the nationwide agency, or of the regional operator. */
export type SettlementHalf = 'nationwide' | 'regional';
/** The half of the cart that is ordered; without it all goods go together. */
export type SettlementChoice = SettlementHalf | undefined;

const isShort = ({ extra }: { extra?: { giftLineInventoryStatus?: string } }) =>
  extra?.giftLineInventoryStatus === CART_GIFT_INVALID_TYPE.lockStock;

/** A line may count for its shop's promotion and for one over several shops. */
const promotionsOf = ({ groupActivityData, crossActivity }: PlacedLine): CartPromotion[] =>
  [groupActivityData, crossActivity].filter((promotion) => promotion !== undefined);

const isGiftPromotion = ({ activityCode }: CartPromotion) =>
  Object.values<string>(ACTIVITY_CODE).includes(activityCode);

const isOfKind =
  (choice: SettlementChoice) =>
  ({ isNational }: { isNational?: boolean }) =>
    choice === undefined || choice === (isNational ? 'nationwide' : 'regional');

/** The ticked lines that go into the order. */
export function submittedLines(state: CartState, choice?: SettlementChoice): PlacedLine[] {
  const { tree, easyOrder, easyOrderChecked } = state;
  const joined = easyOrderChecked && easyOrder ? skuIdsOf(easyOrder) : undefined;
  return tree.validLines
    .filter(isOfKind(choice))
    .filter((line) => isChosen(state, line) && !(joined && cannotJoin(line, joined)));
}

/** The easy order that joins: it is the regional operator's, so nationwide goods go without it. */
export function joiningOrder(state: CartState, choice?: SettlementChoice): EasyOrder | undefined {
  const lines = submittedLines(state, choice);
  const isNationwide = lines.length > 0 && lines.every(isOfKind('nationwide'));
  return state.easyOrderChecked && !isNationwide ? state.easyOrder : undefined;
}

/** What is to pay for the ticked lines, with an easy order that joins. */
export const payableOf = (state: CartState): number =>
  (state.data?.cartSummary?.summaryRealPrice ?? 0) + (joiningOrder(state)?.order.paidFee ?? 0);

/** How to say that a minimum isn't reached: "toast" if the platform names no warehouse. */
export function minimumProblem(state: CartState): 'warehouses' | 'toast' | undefined {
  const limits = state.data?.cartSummary?.warehouseLimitInfo;
  if (limits?.satisfyAllMinAmount) return undefined;
  const short = limits?.notSatisfyWarehouses ?? [];
  const joining = joiningOrder(state)?.order.paidFee;
  if (joining === undefined) return short.length ? 'warehouses' : 'toast';
  // The easy order counts towards the operator's own minimums; with it, suppliers' minimums don't matter.
  const isBelow = short.some(
    ({ isSelfSupport, startingAmount }) => isSelfSupport && startingAmount > joining,
  );
  return isBelow ? 'warehouses' : undefined;
}

/** The question for a buyer who would order without gifts or exchange goods that he has earned. */
export function offerQuestion(state: CartState): string | undefined {
  const { cartSummary, marketingActivityInfoResultList } = state.data ?? {};
  const exchanges = marketingActivityInfoResultList ?? [];
  const isGiftShort = cartSummary?.extra?.hasSelectedGiftLineInventoryShortage === 'true';
  const isExchangeShort = exchanges.some(({ selectMarkGiftSkuInfo }) =>
    selectMarkGiftSkuInfo?.some(isShort),
  );
  const isExchangeOpen = exchanges.some(
    ({ isValid, selectMarkGiftSkuInfo }) => isValid && !selectMarkGiftSkuInfo?.length,
  );
  const isGiftOpen =
    !isGiftShort &&
    submittedLines(state)
      .flatMap(promotionsOf)
      .some(
        ({ satisfied, candidateGiftCartLines, selectedGiftCartLines }) =>
          satisfied && candidateGiftCartLines?.length && !selectedGiftCartLines?.length,
      );
  if (isGiftOpen || isExchangeOpen) return '您有优惠未领取，是否继续下单？';
  if (isGiftShort && isExchangeShort) return '赠品和换购商品库存不足，是否继续下单？';
  if (isGiftShort) return '赠品库存不足，更换赠品或直接下单？';
  if (isExchangeShort) return '换购商品库存不足，无法换购，是否继续下单？';
  return undefined;
}

/** Nationwide and regional goods are settled one after the other. */
export function mustSplit({ cartSummary }: CartRenderData): boolean {
  return Boolean(cartSummary?.nationwideAgency && cartSummary.nonNationwideAgencyList);
}

/** The exchange purchase whose goods are offered once more before the order. */
export function lowPriceOffer({ data }: CartState): ExchangeActivity | undefined {
  const first = data?.marketingActivityInfoResultList?.find(
    ({ activityType }) => activityType === EXCHANGE_TYPE.forAll,
  );
  return first?.markGiftSpecialSkuInfo?.length ? first : undefined;
}

type Circumstances = {
  choice: SettlementChoice;
  divisionIds: string;
  user: User | undefined;
  buyerId?: Id;
  authId?: Id;
};

/** What the order confirmation is handed. */
export function toRedirectParams(
  state: CartState,
  { choice, divisionIds, user, buyerId, authId }: Circumstances,
): RedirectParams {
  const lines = submittedLines(state, choice);
  const easyOrder = joiningOrder(state, choice);
  const orderLineList: PreOrderLine[] = [
    ...lines.map(toOrderLine),
    ...(easyOrder?.orderLines ?? []).map(({ skuInfo: { itemId, skuId }, quantity }) => ({
      itemId,
      skuId,
      quantity,
    })),
    ...extrasOf(state, choice).map(({ line }) => line),
  ];
  return {
    operatorId: lines.at(-1)?.operatorId,
    cartLineIds: lines.map(({ cartLineId }) => cartLineId),
    orderLineList,
    orderSource: ORDER_SOURCE.cart,
    divisionIds,
    authId,
    buyerId,
    valetId: buyerId ? user?.id : undefined,
    valetName: buyerId ? user?.nickname : undefined,
    zupOrderId: easyOrder?.order.orderId || undefined,
  };
}

function toOrderLine(line: PlacedLine): PreOrderLine {
  const { itemId, skuId, quantity, itemPromotion, candidateShopPromotions } = line;
  return {
    itemId,
    skuId,
    quantity,
    activityId: itemPromotion?.activityId,
    shopActivityId: promotionInForce(candidateShopPromotions)?.activityId,
    bundleId: promotionsOf(line).find(isGiftPromotion)?.activityId,
  };
}

/** A gift or exchange goods that the buyer has chosen, and the deal that has to be reached for it. */
export type Extra = { title: string; dealId: Id; line: PreOrderLine };

/**
 * The gifts and exchange goods of an order. Exchange goods are neither nationwide nor regional: they go with
 * each half that earns them.
 */
export function extrasOf(state: CartState, choice?: SettlementChoice): Extra[] {
  const promotions = submittedLines(state, choice).flatMap(promotionsOf).filter(isGiftPromotion);
  const ofGifts = new Map(promotions.map((promotion) => [promotion.activityId, promotion]));
  return [
    ...[...ofGifts.values()].flatMap(toGifts),
    ...(state.data?.marketingActivityInfoResultList ?? []).flatMap((activity) =>
      (activity.isValid ? (activity.selectMarkGiftSkuInfo ?? []) : [])
        .filter((sku) => !isShort(sku))
        .map((sku) => toExchange(activity, sku)),
    ),
  ];
}

const toGifts = ({ activityId, activityCode, selectedGiftCartLines }: CartPromotion): Extra[] =>
  (selectedGiftCartLines ?? [])
    .filter((gift) => !isShort(gift))
    .map(({ title, itemId, skuId, quantity }) => ({
      title,
      dealId: activityId,
      line: { itemId, skuId, quantity, bundleId: activityId, promotionTag: activityCode },
    }));

export const toExchange = (
  { id, activityType, promotionActivityCode, markGiftSkuInfo }: ExchangeActivity,
  { title, skuId, ...chosen }: Pick<ExchangeSku, 'title' | 'skuId'> & Partial<ChosenExchangeSku>,
): Extra => ({
  title,
  dealId: id,
  line: {
    itemId: chosen.itemId ?? markGiftSkuInfo?.find((sku) => sku.skuId === skuId)?.itemId,
    skuId,
    quantity: chosen.quantity ?? 1,
    marketingActivityId: id,
    promotionTag: promotionActivityCode,
    marketingActivityType: activityType,
  },
});
