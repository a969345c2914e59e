/*
 * Checks supplier campaigns from the form to the money: a form is turned into a body,
 * createCampaign stores it with its deal, moveCampaign opens it, and quote or placeOrder show what
 * shops save. Each test gets a new state whose seeded deals are removed, so they don't mix into
 * the sums. Amounts in the form are yuan as text, those in the results are fen.
 */
import { type ActivityForm, emptyForm, toBody } from '@/campaigns/lib/activityForm';
import { formatDate } from '@/kernel/format';
import { activityKinds } from '../../data/activityKinds';
import { startState } from '../../seeds';
import type { PlatformState } from '../../state';
import { checkBooks } from '../books';
import { moveDeal } from '../deals/deals';
import { cancel } from '../money/money';
import { quote } from '../money/quote';
import { placeOrder } from '../orders/placeOrder';
import { createCampaign, moveCampaign, rowOf } from './campaigns';

const LVYUAN = 20005;
const SHOP = 20014;
const OPERATOR = 1004;
/** Costs ¥396 at this operator; `SWEET` and `SALTY` are two SKUs of other goods. */
const MUSHROOMS = 201911;
const [SWEET, SALTY] = [2019041, 2019042];
const GIFT = 201902;
const today = formatDate(Date.now(), 'day');

let state: PlatformState;
beforeEach(() => {
  state = startState('guest');
  state.deals = [];
});

/**
 * `inputValue` is the fixed price in yuan, so '99.9' becomes 9990 fen; campaigns with a threshold
 * leave it out.
 */
const goodsOf = (skuId: number, inputValue?: string) => ({
  id: skuId,
  name: '',
  minPrice: 0,
  maxPrice: 0,
  operatorId: OPERATOR,
  skus: [{ id: skuId, price: 0, select: true, inputValue }],
});

function create(applyType: 'PER_DEDUCTION' | 'EMIT_FREE_GIFT' | 'FIXED_PRICE', own: object) {
  const form: ActivityForm = {
    ...emptyForm,
    name: '绿源活动',
    desc: '说明',
    area: { id: OPERATOR, name: '' },
    goods: [goodsOf(MUSHROOMS)],
    startDay: today,
    endDay: today,
    ...own,
  };
  const toolId = activityKinds.find((kind) => kind.applyType === applyType)?.toolId ?? '';
  return createCampaign(state, LVYUAN, toBody(applyType, toolId, form));
}
function open(...campaign: Parameters<typeof create>) {
  const created = create(...campaign);
  // Both steps are needed, as status 1 is accepted only from 7.
  moveCampaign(state, created, 7);
  moveCampaign(state, created, 1);
  return created;
}

/**
 * Lines are numbered by position, with the gift last. Integer keys of an object are read in
 * ascending order, so SWEET comes before SALTY however they are written.
 */
const ask = (goods: Record<number, number>, gift?: { giftOf: number; skuId: number }) => ({
  buyerId: SHOP,
  operatorId: OPERATOR,
  lines: [
    ...Object.entries(goods).map(([skuId, quantity]) => ({ skuId: Number(skuId), quantity })),
    ...(gift ? [{ ...gift, quantity: 1 }] : []),
  ].map((line, id) => ({ id, ...line })),
  areaCoupon: 'none' as const,
  platformCoupon: 'none' as const,
});
const saved = (goods: Record<number, number>, operatorId = OPERATOR) => {
  // A fixed price shows in `cuts`, a threshold in `promotions`; the sum serves both.
  const { cuts, promotions } = quote(state, { ...ask(goods), operatorId }).sums;
  return cuts + promotions;
};

test('money is taken off once, for the chosen SKUs at one operator, until it is ended', () => {
  const terms = { threshold: '300', deduction: '20.5' };
  const draft = create('PER_DEDUCTION', terms);
  expect(saved({ [MUSHROOMS]: 1 })).toBe(0);
  moveCampaign(state, draft, 7);
  expect(saved({ [MUSHROOMS]: 1 })).toBe(0);
  moveCampaign(state, draft, 1);
  expect(saved({ [MUSHROOMS]: 1 })).toBe(2050);
  // Three pieces cost ¥1188, over three times the threshold, yet ¥20.5 comes off once.
  expect(saved({ [MUSHROOMS]: 3 })).toBe(2050);
  expect(saved({ [SWEET]: 3 })).toBe(0);
  expect(saved({ [MUSHROOMS]: 3 }, 1001)).toBe(0);

  const { orders } = state;
  placeOrder(state, ask({ [MUSHROOMS]: 2 }));
  // `orders` was taken before the purchase, so this finds the new order only because placeOrder
  // appends to that same array.
  const order = orders.at(-1);
  expect(rowOf(state, draft)).toMatchObject({
    flowingStatus: 2,
    orderCount: 1,
    orderAmountCount: order?.sums.total,
    discountAmountCount: 2050,
  });
  moveCampaign(state, draft, -1);
  expect(saved({ [MUSHROOMS]: 3 })).toBe(0);
  expect(order?.sums.promotions).toBe(2050);
  // The results are read from the orders, so they outlive the campaign.
  expect(rowOf(state, draft)).toMatchObject({ flowingStatus: -1, orderCount: 1 });
  expect(() => moveCampaign(state, draft, 1)).toThrow();
});

test('of several on the same goods the best one that is reached counts, unless another is chosen', () => {
  open('PER_DEDUCTION', { threshold: '500', deduction: '30' });
  const newer = open('PER_DEDUCTION', { threshold: '300', deduction: '20' });
  const gifts = [{ skuId: GIFT, name: '', price: 0, inputValue: '9' }];
  const giving = open('EMIT_FREE_GIFT', { threshold: '300', perOrder: '1', gifts });
  // One piece at ¥396 reaches ¥300 but not ¥500; two at ¥792 reach both, and the larger deduction
  // wins.
  expect(saved({ [MUSHROOMS]: 1 })).toBe(2000);
  expect(saved({ [MUSHROOMS]: 2 })).toBe(3000);

  const basket = ask({ [MUSHROOMS]: 2 });
  const lines = basket.lines.map((line) => ({ ...line, promotionId: newer.id }));
  expect(quote(state, { ...basket, lines }).sums.promotions).toBe(2000);
  const { sums, lines: kept } = quote(
    state,
    ask({ [MUSHROOMS]: 2 }, { giftOf: giving.id, skuId: GIFT }),
  );
  // Taking the gift uses up the goods' one promotion, so no money comes off and the gift stays as
  // the second line.
  expect([sums.promotions, kept.length]).toEqual([0, 2]);
});

test('a fixed price holds for the SKU that was ticked, and through the last day', () => {
  const { id } = open('FIXED_PRICE', { goods: [goodsOf(SWEET, '99.9')] });
  expect(quote(state, ask({ [SWEET]: 1, [SALTY]: 1 })).lines.map(({ price }) => price)).toEqual([
    9990, 15800,
  ]);
  const endAt = new Date(`${today}T23:59:59`).getTime();
  // Up to the last second the price falls from 15800 to 9990 fen, which is 5810; one second later
  // the day is over.
  expect(quote(state, ask({ [SWEET]: 1 }), endAt).sums.cuts).toBe(5810);
  expect(quote(state, ask({ [SWEET]: 1 }), endAt + 1000).sums.cuts).toBe(0);
  moveDeal(state, id, { endsIn: 0 });
  expect(saved({ [SWEET]: 1 })).toBe(0);
});

test('only so many gifts are given in all; one that comes back is given again', () => {
  const gifts = [{ skuId: GIFT, name: '', price: 0, inputValue: '1' }];
  const campaign = open('EMIT_FREE_GIFT', { threshold: '300', perOrder: '1', gifts });
  const basket = ask({ [MUSHROOMS]: 1 }, { giftOf: campaign.id, skuId: GIFT });
  const gift = () => quote(state, basket).lines.find(({ giftOf }) => giftOf);
  expect(gift()).toMatchObject({ price: 0, problem: undefined });

  const purchase = placeOrder(state, basket);
  expect(rowOf(state, campaign).discountAmountCount).toBe(1);
  // The campaign's single gift is now in an order that isn't closed; cancelling that order gives
  // it back.
  expect(gift()?.problem).toBe('soldOut');
  expect(() => placeOrder(state, basket)).toThrow('售罄');
  cancel(state, purchase.id, 'buyer');
  expect(gift()?.problem).toBeUndefined();

  moveCampaign(state, campaign, -1);
  expect(() => placeOrder(state, { ...basket, readLines: 2 })).toThrow('有变化');
  expect(checkBooks(state)).toEqual([]);
});

test('who comes by the browser alone has nothing of it in the app', () => {
  const terms = { threshold: '300', deduction: '20' };
  const campaign = open('PER_DEDUCTION', { ...terms, sources: 'H5,WECHAT' });
  expect(saved({ [MUSHROOMS]: 1 })).toBe(0);
  // The campaign runs, but moveCampaign has left its deal a draft, so quote takes nothing off.
  expect(rowOf(state, campaign).flowingStatus).toBe(2);
});

test.each([
  ['活动结束时间不能早于今天', 'PER_DEDUCTION', { startDay: '2020-01-01', endDay: '2020-01-02' }],
  ['扣减金额必须小于使用条件', 'PER_DEDUCTION', { threshold: '10', deduction: '10' }],
  ['一口价不能高于原价', 'FIXED_PRICE', { goods: [goodsOf(MUSHROOMS, '396.01')] }],
  [
    '该运营商未上架所选商品',
    'FIXED_PRICE',
    { goods: [{ ...goodsOf(201915, '1'), operatorId: 1105 }], area: { id: 1105 } },
  ],
  ['只能选择自己的商品', 'FIXED_PRICE', { goods: [goodsOf(100101, '1')] }],
] as const)('the platform refuses: %s', (reason, kind, own) => {
  // `own` overrides valid terms, and check stops at the first broken rule, so each row must pass
  // the ones tested before its own. ¥396.01 is one fen too much, and a deduction equal to the
  // threshold is refused too.
  expect(() => create(kind, { threshold: '300', deduction: '20', ...own })).toThrow(reason);
});
