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

// The client's own constants come with React Native, which Node.js can't load: only their types do.
const noAreaCoupon: typeof CANCEL_AREA_ACTIVITY_ID = -1;
const noPlatformCoupon: typeof CANCEL_PLATFORM_ACTIVITY_ID = -2;

/** What an order's page asks for, in the words of `quote`. */
export const readBenefits = ({ body }: Call): Partial<Ask> => {
  const benefits: (CardParam | PointParam)[] = body.benefitParams ?? [];
  return {
    ...readCoupons(body.couponParams),
    points: benefits.reduce((sum, each) => sum + ('amount' in each ? Number(each.amount) : 0), 0),
    cardIds: benefits.flatMap((each) => ('benefitId' in each ? Number(each.benefitId) : [])),
  };
};

/** A kind of which nothing is said gets its best coupon. */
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

/** Only what is bought, and how much of it: prices are the platform's. */
export function readLines(state: PlatformState, ask: Ask, lines: PreOrderLine[] = []): AskedLine[] {
  const easyOrder = ask.easyOrderId && easyOrderOf(state, ask);
  // The lines of an easy order that joins come with it.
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
