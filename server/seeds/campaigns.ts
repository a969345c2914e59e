/*
 * Fills the state with one supplier's activities and then with three orders that buy goods from
 * them. Most activities go through `make`, which builds the same form a user would fill in, turns
 * it into a request body and passes it to the campaign rules, then moves the result on step by
 * step. `list` skips those rules and writes a finished record itself. Both draw ids from one
 * counter, so the order of the calls decides the ids. The orders come last, because one of them
 * refers to an activity by its id.
 */
import type { ActivityBody, CampaignKind } from '@/campaigns/api';
import { type ActivityForm, emptyForm, toBody } from '@/campaigns/lib/activityForm';
import { formatDate } from '@/kernel/format';
import { activityKinds } from '../data/activityKinds';
import { findSku } from '../rules/goods/stock';
import { createCampaign, moveCampaign } from '../rules/suppliers/campaigns';
import type { PlatformState } from '../state';
import { place } from './place';

const LVYUAN = 20005;
const SHOP = 20008;
const OPERATOR = 1004;
const DAY = 24 * 3_600_000;

/**
 * An `applyType` without an entry in `activityKinds` gives an empty tool id instead of an error.
 */
const toolOf = (applyType: string) =>
  activityKinds.find((kind) => kind.applyType === applyType)?.toolId ?? '';

/** The activities of 绿源, in every state. Those that are running count at one operator. */
export function seedCampaigns(state: PlatformState, now: number) {
  // Raised before each use, so the first activity gets 92001. The ten seasons take the numbers up
  // to 92010 and the three `list` calls those up to 92013; a call put in between shifts all later
  // ids.
  let last = 92000;
  const day = (days: number) => formatDate(now + days * DAY, 'day');

  // Makes one entry per SKU, even if two SKUs belong to the same goods. The keys of `prices`
  // arrive as strings and are turned back into numbers. An `inputValue` of undefined means that
  // the SKU takes part without a price of its own.
  const goods = (prices: Record<number, string | undefined>, operatorId: number) =>
    Object.entries(prices).map(([id, inputValue]): ActivityForm['goods'][number] => ({
      id: findSku(state, Number(id))?.goods.id ?? 0,
      name: '',
      minPrice: 0,
      maxPrice: 0,
      operatorId,
      skus: [{ id: Number(id), price: 0, select: true, inputValue }],
    }));

  type Terms = Partial<ActivityForm> & {
    /** Fixed prices in yuan, by SKU. */
    prices: Record<number, string | undefined>;
    operatorId?: number;
    /** The first and last day, relative to today. */
    days: [from: number, to: number];
  };
  // `steps` are the moves made after creation, in order. With none the activity stays as it was
  // created.
  function make(
    applyType: CampaignKind,
    name: string,
    { prices, operatorId = OPERATOR, days, ...own }: Terms,
    ...steps: (7 | 1 | -1)[]
  ) {
    // `own` is spread last, so a threshold, gifts or a badge replace the empty defaults. `prices`,
    // `operatorId` and `days` were taken out before, as the form holds them in another shape.
    const form: ActivityForm = {
      ...emptyForm,
      name,
      desc: `${name}，活动商品数量有限，先到先得。`,
      area: { id: operatorId, name: '' },
      goods: goods(prices, operatorId),
      startDay: day(days[0]),
      endDay: day(days[1]),
      ...own,
    };
    // Created the day before it starts, but yesterday at the latest: a start in 5 days gives
    // min(4, -1) = -1, a start 10 days ago gives -11.
    const madeAt = now + Math.min(days[0] - 1, -1) * DAY;
    const body = toBody(applyType, toolOf(applyType), form);
    const campaign = createCampaign(state, LVYUAN, body, madeAt, ++last);
    for (const step of steps) moveCampaign(state, campaign, step);
    return campaign;
  }

  /** Activities that can only be made at a computer. */
  function list(applyType: string, name: string, days: [number, number], bonus?: number) {
    // The form has no goods, and the body is built as a fixed price whatever `applyType` says;
    // only the tool id tells these activities apart.
    const form = { ...emptyForm, name, startDay: day(days[0]), endDay: day(days[1]) };
    const body: ActivityBody = toBody('FIXED_PRICE', toolOf(applyType), form);
    const createdAt = now + (days[0] - 1) * DAY;
    const about = { vendorId: LVYUAN, operatorId: OPERATOR, createdAt, bonus } as const;
    state.campaigns.unshift({ ...about, id: ++last, status: 1, body });
  }

  const open = [7, 1] as const;
  const gift = (skuId: number, inputValue: string) => ({ skuId, name: '', price: 0, inputValue });

  const seasons = '元宵 清明 五一 端午 暑期 中秋 国庆 重阳 双十一 双十二'.split(' ');
  seasons.forEach((season, at) => {
    // The periods run from -330 to -320 days for the first season up to -60 to -50 for the tenth,
    // so all of them are over.
    const from = -330 + at * 30;
    const more = { operatorId: at % 2 ? 1001 : 1101, days: [from, from + 10] } as const;
    // `as const` made `days` a readonly pair, which `Terms` doesn't accept, so it is copied into a
    // mutable one.
    const terms = { ...more, days: [...more.days] as [number, number] };
    if (at % 3 === 0)
      make(
        'PER_DEDUCTION',
        `${season}满减`,
        { ...terms, prices: { 100120: undefined }, threshold: '200', deduction: '15' },
        ...open,
      );
    else if (at % 3 === 1)
      make('FIXED_PRICE', `${season}特价`, { ...terms, prices: { 100217: '75' } }, ...open);
    else
      make(
        'EMIT_FREE_GIFT',
        `${season}满赠`,
        {
          ...terms,
          prices: { 100419: undefined },
          threshold: '300',
          perOrder: '1',
          gifts: [gift(100217, '50')],
        },
        ...open,
      );
  });
  list('AUTU_SET_SHOP', '秋季新品铺店', [-60, -30], 86000);
  list('SHELF_BIDDING', '端架陈列竞价', [-20, 20]);
  list('LIVE_ENTRY', '产地直播专场', [-15, -14]);

  const nuts = { 201906: undefined, 201907: undefined };
  const [soon, running] = [
    [5, 20],
    [-10, 30],
  ] as const;
  const off = { threshold: '300', deduction: '30' };
  const present = {
    threshold: '150',
    perOrder: '1',
    gifts: [gift(201902, '20'), gift(201901, '2')],
  };
  make('PER_DEDUCTION', '未发布的满减', { days: [...soon], prices: nuts, ...off });
  make('FIXED_PRICE', '待审核的特价', { days: [...soon], prices: { 201909: '99' } }, 7);
  // Status 8 is set by hand, as `steps` only takes 7, 1 and -1.
  make('EMIT_FREE_GIFT', '被驳回的满赠', {
    days: [...soon],
    prices: { 201905: undefined },
    ...present,
  }).status = 8;
  make('PER_DEDUCTION', '提前结束的满减', { days: [...running], prices: nuts, ...off }, 7, 1, -1);
  make('FIXED_PRICE', '开年特价', { days: [...soon], prices: { 201909: '99' } }, ...open);
  make(
    'EMIT_FREE_GIFT',
    '年货满赠',
    { days: [...soon], prices: { 201910: undefined }, ...present },
    ...open,
  );
  make('PER_DEDUCTION', '年货满减', { days: [...soon], prices: nuts, ...off }, ...open);
  make(
    'FIXED_PRICE',
    '脆饼直降',
    { days: [...running], prices: { 2019041: '138' }, badge: '/pictures/badge/直降.svg' },
    ...open,
  );
  // Kept because the gift line of the last order below needs its id.
  const gifts = make(
    'EMIT_FREE_GIFT',
    '茯苓糕满赠',
    { days: [...running], prices: { 201905: undefined }, ...present },
    ...open,
  );
  make(
    'PER_DEDUCTION',
    '坚果满减',
    { days: [...running], prices: nuts, ...off, badge: '/pictures/badge/满减.svg' },
    ...open,
  );

  const order = { buyerId: SHOP, operatorId: OPERATOR };
  // `ago` counts hours: 200 hours are a little over 8 days, so even the oldest order falls after
  // the start of the running activities 10 days ago.
  place(state, { ...order, n: 20001, ago: 200, goods: { 201906: 1, 201907: 1 } })
    .pay()
    .ship()
    .receive();
  place(state, { ...order, n: 20002, ago: 100, goods: { 2019041: 2, 2019042: 1 } })
    .pay()
    .ship();
  place(state, {
    ...order,
    n: 20003,
    ago: 50,
    lines: [
      { id: 1, skuId: 201905, quantity: 2 },
      { id: 2, skuId: 201901, quantity: 1, giftOf: gifts.id },
    ],
  })
    .pay()
    .ship();
}
