import type { CardParam, CouponParam, PointParam, PreOrderLine } from '@/domain/checkout/handOver';
import type {
  CANCEL_AREA_ACTIVITY_ID,
  CANCEL_PLATFORM_ACTIVITY_ID,
} from '@/domain/promotion/promotionCodes';
import type { Call } from '../../call';
import type { PlatformState } from '../../state';
import type { AskedLine } from '../carts/lines';
import { couponOf } from '../deals/coupons';
import { dealOf, isGroupDeal } from '../deals/deals';
import { type Ask, easyOrderOf } from '../money/quote';

// Only the types of the client's constants: their values import React Native, which Node.js can't load.
const noAreaCoupon: typeof CANCEL_AREA_ACTIVITY_ID = -1;
const noPlatformCoupon: typeof CANCEL_PLATFORM_ACTIVITY_ID = -2;

/** The benefits that a checkout asks for, in the form that `quote` takes. */
export const readBenefits = ({ body }: Call): Partial<Ask> => {
  const benefits: (CardParam | PointParam)[] = body.benefitParams ?? [];
  return {
    ...readCoupons(body.couponParams),
    points: benefits.reduce((sum, each) => sum + ('amount' in each ? Number(each.amount) : 0), 0),
    cardIds: benefits.flatMap((each) => ('benefitId' in each ? Number(each.benefitId) : [])),
  };
};

/** The chosen coupon of each issuer; undefined takes the best one. */
export function readCoupons(
  params: CouponParam[] = [],
): Pick<Ask, 'areaCoupon' | 'platformCoupon'> {
  const chosen = (issuer: 'area' | 'platform', none: number) => {
    if (params.some(({ activityId }) => Number(activityId) === none)) return 'none' as const;
    const param = params.find(({ activityId }) => couponOf(Number(activityId))?.issuer === issuer);
    return param && Number(param.benefitId);
  };
  return {
    areaCoupon: chosen('area', noAreaCoupon),
    platformCoupon: chosen('platform', noPlatformCoupon),
  };
}

/** Reads SKUs and quantities only, as the platform sets the prices. */
export function readLines(state: PlatformState, ask: Ask, lines: PreOrderLine[] = []): AskedLine[] {
  const easyOrder = ask.easyOrderId && easyOrderOf(state, ask);
  // `quote` adds the lines of the easy order itself.
  const joining = new Set(easyOrder ? easyOrder.lines.map(({ skuId }) => skuId) : []);
  return lines
    .map((line, at) => readLine(state, line, at))
    .filter((line) => isExtra(line) || !joining.has(line.skuId));
}

const isExtra = ({ giftOf, exchangeOf }: AskedLine) => Boolean(giftOf ?? exchangeOf);

function readLine(state: PlatformState, line: PreOrderLine, at: number): AskedLine {
  const { skuId, quantity, bundleId, promotionTag, shopActivityId, marketingActivityId } = line;
  const isGift = bundleId && /gift$/i.test(promotionTag ?? '');
  const deal = dealOf(state, Number(marketingActivityId));
  return {
    id: at + 1,
    skuId: Number(skuId),
    quantity: Number(quantity),
    promotionId: isGift ? undefined : Number(shopActivityId ?? bundleId) || undefined,
    giftOf: isGift ? Number(bundleId) : undefined,
    exchangeOf: deal?.kind === 'exchange' ? deal.id : undefined,
    dealId: isGroupDeal(deal) ? deal.id : undefined,
  };
}
