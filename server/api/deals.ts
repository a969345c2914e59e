/*
 * Serves the pages of deals, from the theme page and lists of goods to the data for buying one
 * item or starting a group. A handler builds a view of the state, the visitor's buying terms and
 * the current time, finds a deal that the operator offers, and passes both to the drawing
 * functions, which make the answer. Looking up a deal by id goes through one check that refuses
 * drafts and deals of other operators, and single items add a second check on top of it. Pages
 * without an offered deal answer null instead of refusing.
 */
import type {
  BuyNowInfo,
  FlashSaleGoods,
  GroupBuyActivity,
  MarketingActivityTheme,
  ProductTeamworkInfo,
  TimedDealActivity,
} from '@/promotion/api';
import { type Call, Refusal, type Routes } from '../call';
import type { Deal, GroupDeal } from '../data/deals';
import { operators } from '../data/operators';
import {
  type DealView,
  drawBuyNow,
  drawGroupGoods,
  drawSaleGoods,
  drawTeamwork,
  drawTheme,
  drawTimedGoods,
  drawTimes,
  findOffer,
  offeredNow,
} from '../rules/deals/dealPages';
import { activityTypeOf, dealOf } from '../rules/deals/deals';
import { pageOf } from '../rules/pages';
import { buyingOf } from '../rules/people/buying';

/** The pages of deals: goods activities, timed deals, group buying, sale periods. */
export const dealRoutes: Routes = {
  'GET /api/promotion/web/marketingActivity/theme': (call): MarketingActivityTheme =>
    drawTheme(viewOf(call), known(call, call.query.id)),

  'GET /api/promotion/web/marketingActivity/dsyh/theme': (call): TimedDealActivity | null => {
    const view = viewOf(call);
    const deal = offeredNow(view, 'timedDeal');
    return deal ? { ...headOf(view, deal), skuList: drawTimedGoods(view, deal) } : null;
  },

  'GET /api/promotion/web/marketingActivity/dsyh/buyNow': (call): BuyNowInfo => {
    const view = viewOf(call);
    const { deal, offer } = offerOf(call, view);
    return drawBuyNow(view, deal, offer);
  },

  'GET /api/promotion/web/marketingActivity/group': (call): GroupBuyActivity | null => {
    const view = viewOf(call);
    const deal = offeredNow(view, 'groupBuy');
    if (!deal) return null;
    const skuInfoList = pageOf(drawGroupGoods(view, deal), call.query);
    return { ...headOf(view, deal), operatorId: view.buying.operatorId, skuInfoList };
  },

  'GET /api/promotion/web/marketingActivity/initiate/teamwork': (call): ProductTeamworkInfo => {
    const view = viewOf(call);
    const { deal, offer } = offerOf(call, view);
    return drawTeamwork(view, deal, offer);
  },

  'POST /api/promotion/preferentialLimitTimeActivity/getGoodsListPage': (
    call,
  ): FlashSaleGoods[] => {
    const { body } = call;
    // The operator comes from the body here, not from the visitor, and this changed copy must be
    // used both for finding the deal and for drawing its goods.
    const buying = { ...buyingOf(call), operatorId: Number(body.operatorId) };
    const deal = known(call, body.id, buying);
    const isKnown = operators.some(({ sellerId }) => sellerId === buying.operatorId);
    if (deal.kind !== 'priceCut' || !isKnown) throw new Refusal('活动不存在');
    const all = drawSaleGoods({ ...viewOf(call), buying }, deal);
    const found = body.itemId ? all.filter(({ itemId }) => itemId === Number(body.itemId)) : all;
    // The answer is a bare list, so the total travels in its first row: with 25 goods found, that
    // row carries totalPageCount 25, a number of goods and not of pages. An empty page has no row
    // to carry it.
    const [first, ...others] = pageOf(found, body);
    return first ? [{ ...first, totalPageCount: found.length }, ...others] : [];
  },

  'POST /api/promotion/preferentialLimitTimeActivity/view/app': (call) => {
    // The state serves as an index: 0 gives 1, 2 gives 3, and 3 gives -1, the same answer as for a
    // deal that isn't found.
    const deal = dealOf(call.state, Number(call.body.id));
    // This call numbers the states from 1 instead of 0.
    return { status: deal ? [1, 2, 3, -1][drawTimes(viewOf(call), deal).flowingStatus] : -1 };
  },
};

/**
 * The time is read once per view, so everything drawn from one view is judged at the same moment.
 */
const viewOf = (call: Call): DealView => ({
  state: call.state,
  buying: buyingOf(call),
  origin: call.origin,
  now: Date.now(),
});

/** Finds a deal by its id, if the operator offers it (by default the visitor's own). */
function known(call: Call, id: unknown, { operatorId } = buyingOf(call)): Deal {
  const deal = dealOf(call.state, Number(id));
  // A deal without an operatorId is compared with the visitor's own and so belongs to every
  // operator. A missing deal passes this line, which is why the next one tests for it separately.
  const isOffered = deal?.status !== 'draft' && (deal?.operatorId ?? operatorId) === operatorId;
  if (!deal || !isOffered) throw new Refusal('活动不存在');
  return deal;
}

/**
 * The tag joins kind and id, for example "groupBuy_12".
 */
const headOf = (view: DealView, deal: GroupDeal) => ({
  ...drawTimes(view, deal),
  id: deal.id,
  activityType: activityTypeOf(deal),
  promotionTag: `${deal.kind}_${deal.id}`,
});

function offerOf(call: Call, view: DealView) {
  const deal = known(call, call.query.activityId);
  // This narrows the type to the two kinds that findOffer is called with; other kinds get the same
  // refusal as an item that isn't in the deal.
  const isOffered = deal.kind === 'timedDeal' || deal.kind === 'groupBuy';
  const offer = isOffered ? findOffer(view, deal, Number(call.query.skuId)) : undefined;
  if (!isOffered || !offer) throw new Refusal('该商品已不在活动中');
  return { deal, offer };
}
