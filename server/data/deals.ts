import { savings } from './savings';

/** The platform's offers. Money is in fen, times are in ms from the start. */
const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

export type Period = {
  startsIn: number;
  endsIn: number;
  /** The deal only begins when a visitor opens the goods first. */
  waitsForVisitor?: boolean;
};

/** The fields of all deals. A deal only counts for the SKUs that it names. */
type Common = Period & {
  id: number;
  /** The operator at which it counts; without one, it counts at all. */
  operatorId?: number;
  /** A draft, or a deal that was stopped early, counts for nobody. */
  status?: 'draft' | 'stopped';
  /** The terms on the deal's page, and its banner. */
  rules?: string;
  banner?: string;
  /** The address of the badge that its goods have while it is running. */
  badge?: string;
};

/** How many pieces of a SKU one buyer can have. */
export type Limit = { pieces: number; per: 'deal' | 'order' };

/** SKUs at a lower price. Pieces above the limit cost the normal price, or can't be ordered. */
export type PriceCut = Common & {
  kind: 'priceCut';
  name: string;
  prices: Record<number, number>;
  limit?: Limit;
  /** How many pieces all buyers together can have at this price, and how many were sold before the start. */
  quotas?: Record<number, { pieces: number; soldBefore?: number }>;
  /** A sale period of the home: its goods are shown together, and their number is limited. */
  isSalePeriod?: boolean;
};

/** Goods that are ordered with a deposit. The rest is due once they have arrived. */
export type Presale = Common & {
  kind: 'presale';
  name: string;
  skuId: number;
  deposit: number;
  balanceIn: number;
};

export type Step = {
  /** The sum or the number of pieces from which the step counts. */
  fee?: number;
  quantity?: number;
  off?: number;
  /** What is still to pay, in per cent: 85 is a discount of 15%. */
  percent?: number;
};

/** Goods that get cheaper when they are bought together, or that come with gifts. */
export type Promotion = Common & {
  kind: 'promotion';
  key: 'deduction' | 'per.deduction' | 'step.deduction' | 'percent.discount' | 'emit.free.gift';
  label: string;
  describe: string;
  /** Counts the goods of one warehouse, or those of all. */
  scope: 'shop' | 'crossShop';
  skuIds: number[];
  steps: Step[];
  /** An order can have `count` of these SKUs as gifts. Of some, only `pieces` are given away in all. */
  gifts?: { skuIds: number[]; count: number; pieces?: Record<number, number> };
};

/** Goods at a special price, once enough of others is in the cart. */
export type Exchange = Common & {
  kind: 'exchange';
  label: string;
  skuIds: number[];
  /** The sum or the number of pieces that has to be reached. */
  fee?: number;
  quantity?: number;
  prices: Record<number, number>;
  /** Only for a buyer's first order, or only for buyers who have ordered before; without it, for all. */
  audience?: 'new' | 'regular';
  /** In how many orders a buyer can use it. */
  times?: number;
};

/** The price and rules of a SKU in a deal. They replace all others. */
export type Offer = {
  price: number;
  /** Lower prices, and how many paid pieces each needs. The lowest one comes last. */
  levels?: { from: number; price: number }[];
  /** How many pieces were paid for before the oldest order. */
  soldBefore?: number;
  minQuantity?: number;
  /** Only multiples of `minQuantity` can be ordered. */
  isMultiple?: boolean;
  /** The greatest quantity for one buyer. More can't be ordered at any price. */
  limit?: Limit;
};

/** Timed deals and group buys. Their goods are ordered alone, and need many buyers. */
export type GroupDeal = Common & {
  kind: 'timedDeal' | 'groupBuy';
  name: string;
  /** The offers by SKU. */
  offers: Record<number, Offer>;
  /** How many shops a team needs. */
  size?: number;
};

export type Deal = PriceCut | Presale | Promotion | Exchange | GroupDeal;

export type Coupon = Period & {
  id: number;
  /** Issued by a regional operator, or by the platform. */
  issuer: 'area' | 'platform';
  operatorId?: number;
  name: string;
  /** The sum or the number of pieces that the goods have to reach. */
  fee: number;
  quantity?: number;
  /** The discount. With `percent` it is the part that is still to pay, in per cent. */
  off: number;
  percent?: number;
  /** Pays for one piece of the goods, or for freight up to `off`. */
  pays?: 'piece' | 'freight';
  /** The goods for which it counts; without them, it counts for all. */
  goodsIds?: number[];
  /** Can only be claimed with this code. */
  code?: string;
  /** Can't be claimed: it is given to buyers, or exchanged for points. */
  isGift?: boolean;
  /** How often one buyer can claim it, and how often all together. */
  claims?: { each?: number; all?: number };
  /** How it is distributed: to win new customers, or by the club of the brands that it names. */
  distribution?: string;
  brands?: string[];
};

const always = { startsIn: -30 * DAY, endsIn: 60 * DAY };
/** The only goods with promotions for which the cart prompts. Other carts have no prompts. */
const prompting = [200014, 200015, 200016, 200017, 200018, 200019];

/** The deals at the start. `state.deals` has all of them. */
export const seedDeals: Deal[] = [
  {
    id: 9001,
    kind: 'promotion',
    key: 'deduction',
    label: '满减',
    describe: '活动商品满200元减20元',
    scope: 'shop',
    skuIds: prompting,
    steps: [{ fee: 20000, off: 2000 }],
    ...always,
  },
  {
    id: 9002,
    kind: 'promotion',
    key: 'emit.free.gift',
    label: '满赠',
    describe: '活动商品满300元，任选2件赠品',
    scope: 'shop',
    skuIds: prompting,
    steps: [{ fee: 30000 }],
    gifts: { skuIds: [200020, 200021, 200022], count: 2 },
    ...always,
  },
  {
    id: 9003,
    kind: 'promotion',
    key: 'percent.discount',
    label: '跨店满折',
    describe: '活动商品满3件享8.5折',
    scope: 'crossShop',
    skuIds: prompting,
    steps: [{ quantity: 3, percent: 85 }],
    ...always,
  },
  {
    id: 9004,
    kind: 'exchange',
    label: '换购',
    skuIds: prompting,
    fee: 10000,
    prices: { 200023: 990, 200024: 990 },
    ...always,
  },
  // Five promotions for the goods of one page. The cart doesn't prompt for them.
  ...(
    [
      ['deduction', '满减', '满600元减30元', [{ fee: 60000, off: 3000 }]],
      ['per.deduction', '每满减', '每满1000元减60元', [{ fee: 100000, off: 6000 }]],
      [
        'step.deduction',
        '阶梯满减',
        '满1000元减50元，满2000元减150元',
        [
          { fee: 100000, off: 5000 },
          { fee: 200000, off: 15000 },
        ],
      ],
      ['percent.discount', '满折', '满5件享9.5折', [{ quantity: 5, percent: 95 }]],
      ['percent.discount', '跨店满折', '满10件享9折', [{ quantity: 10, percent: 90 }]],
    ] as const
  ).map(
    ([key, label, describe, steps], at): Promotion => ({
      id: 9051 + at,
      kind: 'promotion',
      key,
      label,
      describe,
      scope: at === 4 ? 'crossShop' : 'shop',
      skuIds: [200013],
      steps: [...steps],
      ...always,
    }),
  ),
  {
    id: 9011,
    kind: 'priceCut',
    name: '限时抢购',
    isSalePeriod: true,
    prices: { 100102: 2790, 100103: 4280, 100106: 3990 },
    startsIn: -HOUR,
    endsIn: 2 * HOUR,
  },
  {
    id: 9012,
    kind: 'priceCut',
    name: '限时抢购',
    isSalePeriod: true,
    prices: { 100201: 4980, 100203: 4490 },
    startsIn: 10 * MINUTE,
    endsIn: 3 * HOUR,
  },
  {
    id: 9013,
    kind: 'priceCut',
    name: '限时抢购',
    isSalePeriod: true,
    prices: { 100301: 3890, 100302: 3890 },
    startsIn: DAY,
    endsIn: DAY + 4 * HOUR,
  },
  {
    id: 9021,
    kind: 'timedDeal',
    name: '定时约惠',
    offers: {
      100109: {
        price: 9800,
        levels: [
          { from: 100, price: 9600 },
          { from: 200, price: 9300 },
        ],
        soldBefore: 62,
      },
    },
    startsIn: -DAY,
    endsIn: 2 * DAY,
  },
  {
    id: 9022,
    kind: 'groupBuy',
    name: '拼团',
    offers: { 100110: { price: 4180 } },
    size: 3,
    ...always,
  },
  {
    id: 9031,
    kind: 'priceCut',
    name: '直降',
    prices: { 200003: 990 },
    startsIn: -DAY,
    endsIn: 2 * DAY + 3 * HOUR,
  },
  {
    id: 9032,
    kind: 'priceCut',
    name: '直降',
    prices: { 200004: 990 },
    startsIn: MINUTE,
    endsIn: 2 * DAY,
    waitsForVisitor: true,
  },
  {
    id: 9033,
    kind: 'priceCut',
    name: '直降',
    prices: { 200014: 3600 },
    limit: { pieces: 5, per: 'deal' },
    ...always,
  },
  {
    id: 9034,
    kind: 'priceCut',
    name: '直降',
    prices: { 200015: 2500 },
    limit: { pieces: 3, per: 'order' },
    ...always,
  },
  {
    id: 9041,
    kind: 'presale',
    name: '预售',
    skuId: 200005,
    deposit: 3000,
    startsIn: -DAY,
    endsIn: 2 * DAY,
    balanceIn: 2 * DAY,
  },
  {
    id: 9042,
    kind: 'presale',
    name: '预售',
    skuId: 200006,
    deposit: 3000,
    startsIn: MINUTE,
    endsIn: 2 * DAY,
    balanceIn: 2 * DAY,
    waitsForVisitor: true,
  },
];

/** Coupons for a part of the shop, each with the name of its picture. */
export const shelfCoupons = [
  { id: 9121, name: '水饮券', off: 800, fee: 10000, goodsIds: [100104, 100108, 100109] },
  { id: 9122, name: '零食券', off: 1500, fee: 20000, goodsIds: [100411, 100412, 100413] },
  { id: 9123, name: '纸品券', off: 2000, fee: 30000, goodsIds: [100702, 100703] },
];

export const coupons: Coupon[] = [
  {
    id: 9101,
    issuer: 'area',
    operatorId: 1001,
    name: '朝阳区满减券',
    off: 1000,
    fee: 10000,
    ...always,
  },
  { id: 9102, issuer: 'platform', name: '平台满减券', off: 1500, fee: 20000, ...always },
  {
    id: 9103,
    issuer: 'platform',
    name: '周末囤货券',
    off: 3000,
    fee: 20000,
    startsIn: 2 * DAY,
    endsIn: 9 * DAY,
  },
  {
    id: 9104,
    issuer: 'platform',
    name: '周年庆兑换券',
    off: 2000,
    fee: 15000,
    code: 'XIAOHE2027COUPON',
    ...always,
  },
  ...[500, 800, 1200, 2000].map(
    (off, at): Coupon => ({
      id: 9111 + at,
      issuer: at % 2 ? 'platform' : 'area',
      operatorId: at % 2 ? undefined : 1001,
      name: `商品券 满${off / 10}减${off / 100}`,
      off,
      fee: off * 10,
      goodsIds: [200013],
      ...always,
    }),
  ),
  // The coupons in a row on the home.
  ...shelfCoupons.map(
    ({ id, name, off, fee, goodsIds }): Coupon => ({
      id,
      issuer: 'platform',
      name,
      off,
      fee,
      goodsIds,
      ...always,
    }),
  ),
  ...savings,
  // The coupon for shops that have invited another one.
  {
    id: 91701,
    issuer: 'platform',
    name: '邀请奖励券',
    off: 1500,
    fee: 15000,
    isGift: true,
    ...always,
  },
  {
    id: 91501,
    issuer: 'area',
    operatorId: 1001,
    name: '陈列达人券',
    off: 3000,
    fee: 20000,
    isGift: true,
    ...always,
  },
];

export type Prize = { id: number; name: string } & (
  | { kind: 'nothing' }
  | { kind: 'coupon'; couponId: number }
  | { kind: 'goods'; skuId: number; quantity: number }
);

/** The prize wheel. An order from `minPayAmount` on earns one draw. */
export const wheel = {
  id: 9023,
  minPayAmount: 10000,
  perDayTimes: 3,
  ...always,
  prizes: [
    { id: 9061, name: '谢谢参与', kind: 'nothing' },
    { id: 9062, name: '平台满减券', kind: 'coupon', couponId: 9102 },
    { id: 9063, name: '便携牙具盒', kind: 'goods', skuId: 200020, quantity: 2 },
    { id: 9064, name: '谢谢参与', kind: 'nothing' },
    { id: 9065, name: '朝阳区满减券', kind: 'coupon', couponId: 9101 },
    { id: 9066, name: '小方巾', kind: 'goods', skuId: 200021, quantity: 3 },
    { id: 9067, name: '谢谢参与', kind: 'nothing' },
  ] satisfies Prize[],
};
