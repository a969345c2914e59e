/*
 * Turns a supplier's activity form into a campaign and into the deal by which shops are charged.
 * The two share one id: the campaign in `state.campaigns` keeps the body and the stored status,
 * the deal in `state.deals` the times and terms. createCampaign checks the body before it writes
 * either, moveCampaign advances the campaign and switches the deal on or off, and rowOf and
 * recordOf read results back from the orders. A body with a `tree` is a promotion, one without is
 * a fixed price. Money is in fen.
 */
import type { ActivityBody, ActivityListRow, ActivityRecord } from '@/campaigns/api';
import { termsOf } from '@/campaigns/lib/activityForm';
import { Refusal } from '../../call';
import { kindOf } from '../../data/activityKinds';
import type { Deal } from '../../data/deals';
import { providers } from '../../data/operators';
import type { PlatformState } from '../../state';
import type { Campaign } from '../../state/campaigns';
import { nextId } from '../../state/ids';
import type { Order } from '../../state/orders';
import { addDays } from '../../time';
import { dealOf, timesOf } from '../deals/deals';
import { findSku, listingOf, priceAt } from '../goods/stock';
import { refundedOf, statusOf } from '../orders/orders';
import { coveredBy } from './partnerships';

/** The client sends the beginning of an activity's last day, but that day counts in full. */
const endOfDay = (beginning: number) => addDays(beginning, 1) - 1;
/**
 * Undoes endOfDay: the last millisecond of a day plus one is the next midnight, and a day less is
 * the beginning that the client sent.
 */
const beginningOfDay = (end: number) => addDays(end + 1, -1);
const COMPLETED = 400;

/** The operators for whose shops a supplier can make activities: those who take a service fee. */
export const activityOperators = (state: PlatformState, vendorId: number) =>
  coveredBy(state, vendorId)
    .filter(({ cooperationMode }) => cooperationMode === 2)
    .flatMap(({ operatorId }) => providers.find(({ sellerId }) => sellerId === operatorId) ?? []);

/** Saves a new activity. Shops don't see it until it is opened. */
export function createCampaign(
  state: PlatformState,
  vendorId: number,
  body: ActivityBody,
  now = Date.now(),
  id = nextId(state),
): Campaign {
  const terms = readTerms(body);
  // A promotion names its operator in the tree, a fixed price in the body itself. A missing one
  // gives NaN, which equals no operator's id, so check refuses it.
  const operatorId = Number('tree' in body ? terms.operatorId : body.operatorId);
  check(state, vendorId, operatorId, body, now);
  const campaign: Campaign = { id, vendorId, operatorId, createdAt: now, status: 0, body };
  state.campaigns.unshift(campaign);
  state.deals.push(dealFor(state, campaign));
  return campaign;
}

/** A key is "operator:SKU". */
const skuIn = (key: string) => Number(key.split(':')[1]);

/** The terms of an activity, with numeric ids; the operator is in its first condition. */
function readTerms(body: ActivityBody) {
  const terms = termsOf(body);
  const [first] = 'tree' in body ? (body.tree.condition.children?.[0]?.children ?? []) : [];
  return {
    ...terms,
    operatorId: first?.params?.operatorIds,
    skuIds: terms.goodsKeys.map(skuIn),
    gifts: terms.gifts.map(({ skuId, quantity }) => [Number(skuId), Number(quantity)] as const),
  };
}

function check(
  state: PlatformState,
  vendorId: number,
  operatorId: number,
  body: ActivityBody,
  now: number,
) {
  const { goodsKeys, skuIds, prices, gifts, fee = 0, discount = 0, perOrder } = readTerms(body);
  const kind = kindOf(body.toolId);
  const refuseIf = (isWrong: boolean, reason: string) => {
    if (isWrong) throw new Refusal(reason);
  };
  refuseIf(!body.name?.trim(), '请输入活动名称');
  refuseIf(
    !activityOperators(state, vendorId).some(({ sellerId }) => sellerId === operatorId),
    '该运营商尚未与您合作',
  );
  // The negation also refuses an undefined or NaN time, for which `<=` is false.
  refuseIf(!(body.startAt <= body.expiredAt), '活动开始时间不能晚于结束时间');
  refuseIf(endOfDay(body.expiredAt) <= now, '活动结束时间不能早于今天');
  refuseIf(!skuIds.length, '请选择活动商品');
  refuseIf(
    goodsKeys.some((key) => Number(key.split(':')[0]) !== operatorId),
    '活动商品不属于所选区域',
  );
  for (const skuId of [...skuIds, ...gifts.map(([giftId]) => giftId)]) {
    const found = findSku(state, skuId);
    // Gifts pass the same tests as the goods sold. An unknown SKU fails here, as undefined isn't
    // the vendor's id.
    refuseIf(found?.goods.vendorId !== vendorId, '只能选择自己的商品');
    refuseIf(!found || !listingOf(found.sku, operatorId), '该运营商未上架所选商品');
  }

  // Refuses zero, negative amounts, NaN and fractions, so half a fen doesn't get into a price.
  const isAmount = (amount: number) => Number.isSafeInteger(amount) && amount > 0;
  if (kind === 'FIXED_PRICE')
    for (const [key, price] of Object.entries(prices)) {
      const found = findSku(state, skuIn(key));
      refuseIf(!isAmount(price), '一口价金额必须大于0');
      // The list price itself is allowed: at 39600 fen, 39600 passes and 39601 doesn't.
      refuseIf(!found || price > priceAt(state, found.sku, operatorId), '一口价不能高于原价');
    }
  else if (kind === 'PER_DEDUCTION') {
    refuseIf(!isAmount(discount), '扣减金额必须是大于0的数');
    refuseIf(discount >= fee, '扣减金额必须小于使用条件');
  } else if (kind === 'EMIT_FREE_GIFT') {
    refuseIf(!gifts.length || !gifts.every(([, pieces]) => isAmount(pieces)), '请选择赠送商品');
    refuseIf(!isAmount(Number(perOrder)), '请输入单笔订单可领取赠品数量');
  } else throw new Refusal('暂不支持创建该类型的活动');
}

/** The deal by which prices are calculated for this activity. */
function dealFor(state: PlatformState, { id, operatorId, body }: Campaign): Deal {
  const { skuIds, prices, fee = 0, discount = 0, gifts, perOrder } = readTerms(body);
  // Times are kept as distances from `startedAt`, and the last day is stretched to its end. The
  // deal starts as a draft, so it has no effect until moveCampaign clears that status.
  const common = {
    id,
    operatorId,
    startsIn: body.startAt - state.startedAt,
    endsIn: endOfDay(body.expiredAt) - state.startedAt,
    status: 'draft',
    badge: body.brandImage || undefined,
  } as const;
  if (!('tree' in body))
    return {
      ...common,
      kind: 'priceCut',
      name: body.name,
      prices: Object.fromEntries(Object.entries(prices).map(([key, price]) => [skuIn(key), price])),
    };
  const promotion = { ...common, kind: 'promotion', scope: 'shop', skuIds } as const;
  const sum = `活动商品满${fee / 100}元`;
  // Here the sum comes off once: with a fee of 30000 and a discount of 2050, goods worth 118800
  // still save 2050.
  if (!gifts.length)
    return {
      ...promotion,
      key: 'deduction',
      label: '满减',
      describe: `${sum}减${discount / 100}元`,
      steps: [{ fee, off: discount }],
    };
  // The step has no `off`, so the gift lowers no price. `count` is how many one order may take,
  // `pieces` how many of each SKU the campaign gives in all.
  return {
    ...promotion,
    key: 'emit.free.gift',
    label: '满赠',
    describe: `${sum}，任选${perOrder}件赠品`,
    steps: [{ fee }],
    gifts: {
      skuIds: gifts.map(([skuId]) => skuId),
      count: Number(perOrder),
      pieces: Object.fromEntries(gifts),
    },
  };
}

export function findCampaign(state: PlatformState, vendorId: number, id: unknown): Campaign {
  const campaign = state.campaigns.find((each) => each.id === Number(id));
  // An unknown id and another supplier's campaign get the same answer.
  if (campaign?.vendorId !== vendorId) throw new Refusal('活动不存在');
  return campaign;
}

/** Opens a new activity step by step (status 7, then 1), or ends one that isn't over (-1). */
export function moveCampaign(state: PlatformState, campaign: Campaign, status: number) {
  // A status other than 7 or 1 finds no entry here and is refused below, unless it is -1.
  const isNext = { 7: campaign.status === 0, 1: campaign.status === 7 }[status];
  // Read before the status changes. Waiting and running activities (1 and 2) can be ended, as can
  // unopened ones; 3 is over and -1 already ended.
  const canBeEnded = [0, 7, 1, 2].includes(flowingStatus(state, campaign));
  if (!(status === -1 ? canBeEnded : isNext)) throw new Refusal('活动状态已变更，请刷新后重试');
  campaign.status = status as Campaign['status'];
  const deal = dealOf(state, campaign.id);
  // Shops buy in the app, so activities only for the web have no effect.
  const isForApp = /IOS|ANDROID/.test(campaign.body.extra.deviceSource);
  // No status means that the deal is in force; step 7 leaves it a draft.
  if (deal && status === 1) deal.status = isForApp ? undefined : 'draft';
  if (deal && status === -1) deal.status = 'stopped';
}

function flowingStatus(
  state: PlatformState,
  campaign: Campaign,
  now = Date.now(),
): ActivityListRow['flowingStatus'] {
  // Only an opened campaign depends on the clock; 0, 7 and -1 are passed on as they are. Below, 3
  // is over, 2 running and 1 waiting.
  if (campaign.status !== 1) return campaign.status;
  const { startAt, endAt } = periodOf(state, campaign);
  if (endAt <= now) return 3;
  return startAt <= now ? 2 : 1;
}

/** Activities that can only be made at a computer have no deal here, so their own times count. */
function periodOf(state: PlatformState, { id, body }: Campaign) {
  const deal = dealOf(state, id);
  return deal ? timesOf(state, deal) : { startAt: body.startAt, endAt: endOfDay(body.expiredAt) };
}

/** A row in the list of activities, with its results added up from the orders. */
export function rowOf(state: PlatformState, campaign: Campaign): ActivityListRow {
  const { id, vendorId, operatorId, body, bonus } = campaign;
  const { startAt, endAt } = periodOf(state, campaign);
  // Compared with undefined because 0 is a real answer: an order whose one gift was refunded saves
  // 1 - 1 = 0 and still counts.
  const orders = state.orders.filter((order) => !order.closed && savedIn(order, id) !== undefined);
  const sum = (some: Order[]) => some.reduce((all, { sums }) => all + sums.total, 0);
  return {
    id,
    name: body.name,
    toolId: body.toolId,
    toolType: kindOf(body.toolId),
    flowingStatus: flowingStatus(state, campaign),
    startAt,
    expiredAt: beginningOfDay(endAt),
    operatorId,
    shopId: vendorId,
    orderCount: orders.length,
    orderAmountCount: sum(orders),
    orderRealAmountCount: sum(orders.filter((order) => statusOf(order) === COMPLETED)),
    discountAmountCount: orders.reduce((all, order) => all + (savedIn(order, id) ?? 0), 0),
    estimatedBonus: bonus,
  };
}

/** What an order saved through a deal, in fen or in gifts; undefined if the deal had no part in it. */
function savedIn(order: Order, dealId: number): number | undefined {
  // A deal is looked for in three places in turn: cut prices on lines, gift lines, then the
  // promotions of the whole order. The first two are added up over the lines.
  const cut = order.lines.filter((line) => line.cut?.dealId === dealId);
  if (cut.length) return cut.reduce((sum, { sums }) => sum + sums.cuts, 0);
  const presents = order.lines.filter(({ giftOf }) => giftOf === dealId);
  if (presents.length)
    return presents.reduce((sum, line) => sum + line.quantity - refundedOf(order, line), 0);
  return order.promotions?.find((each) => each.dealId === dealId)?.off;
}

/**
 * Adds the texts and terms to the row, in the same two shapes that the body can have.
 */
export function recordOf(state: PlatformState, campaign: Campaign): ActivityRecord {
  const { body, createdAt, operatorId } = campaign;
  return {
    ...rowOf(state, campaign),
    desc: body.desc,
    operatorName: providers.find(({ sellerId }) => sellerId === operatorId)?.sellerName,
    createdAt,
    extra: body.extra,
    ...('tree' in body
      ? { tree: body.tree }
      : {
          subActivities: body.subActivities.map(({ operatorId, productKey, discountValue }) => ({
            operatorId,
            productKey,
            discountValue,
          })),
        }),
  };
}
