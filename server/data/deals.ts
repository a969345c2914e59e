import { savings } from './savings';

/** What the platform offers besides its prices. Money is in fen, times in ms from its start. */
const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

export type Period = {
  startsIn: number;
  endsIn: number;
  /** Its time only begins to run when somebody first opens the goods. */
  waitsForVisitor?: boolean;
};

/** What all deals have; each names its SKUs, and counts for no others. */
type Common = Period & {
  id: number;
  /** Without one it counts at all operators. */
  operatorId?: number;
  /** Not released yet, or ended before its time: it counts for nobody. */
  status?: 'draft' | 'stopped';
  /** What its page tells of its terms, and the banner at its head. */
  rules?: string;
  banner?: string;
  /** Address of a picture that marks its goods while it runs. */
  badge?: string;
};

/** Pieces of a SKU that one buyer may have. */
export type Limit = { pieces: number; per: 'deal' | 'order' };

/** SKUs for less. Pieces above the limit cost the normal price, or can't be ordered at all. */
export type PriceCut = Common & {
  kind: 'priceCut';
  name: string;
  prices: Record<number, number>;
  limit?: Limit;
  /** Pieces of a SKU that all buyers together may have for less, and those before the seeds. */
  quotas?: Record<number, { pieces: number; soldBefore?: number }>;
  /** A sale period of the home: its goods stand together, and have a number. */
  isSalePeriod?: boolean;
};

/** Ordered with a deposit; the rest is due once the goods are there. */
export type Presale = Common & {
  kind: 'presale';
  name: string;
  skuId: number;
  deposit: number;
  balanceIn: number;
};

export type Step = {
  /** Reached with this sum, or with this many pieces. */
  fee?: number;
  quantity?: number;
  off?: number;
  /** What is still to pay, in hundredths: 85 is 15 % off. */
  percent?: number;
};

/** Goods that are cheaper together, or bring gifts. */
export type Promotion = Common & {
  kind: 'promotion';
  key: 'deduction' | 'per.deduction' | 'step.deduction' | 'percent.discount' | 'emit.free.gift';
  label: string;
  describe: string;
  /** Counts the goods of one warehouse, or of all. */
  scope: 'shop' | 'crossShop';
  skuIds: number[];
  steps: Step[];
  /** Out of these SKUs an order may take as many; of some there are only so many pieces in all. */
  gifts?: { skuIds: number[]; count: number; pieces?: Record<number, number> };
};

/** Once enough is bought, some goods may be added at a special price. */
export type Exchange = Common & {
  kind: 'exchange';
  label: string;
  skuIds: number[];
  /** Reached with this sum of the goods, or with this many pieces. */
  fee?: number;
  quantity?: number;
  prices: Record<number, number>;
  /** Only for a first order, or only for who has ordered before; without it for all. */
  audience?: 'new' | 'regular';
  /** Orders in which a buyer may use it. */
  times?: number;
};

/** How a SKU is sold in a deal of its own, whatever holds for it elsewhere. */
export type Offer = {
  price: number;
  /** What it costs once so many pieces are paid for, from the first lower price to the lowest. */
  levels?: { from: number; price: number }[];
  /** Pieces that were paid for before all orders that the platform remembers. */
  soldBefore?: number;
  minQuantity?: number;
  /** Ordered in multiples of `minQuantity`, not from it on. */
  isMultiple?: boolean;
  /** Nobody gets more, at any price. */
  limit?: Limit;
};

/** Timed deals and group buys: bought by themselves, once many take part. */
export type GroupDeal = Common & {
  kind: 'timedDeal' | 'groupBuy';
  name: string;
  /** By SKU. */
  offers: Record<number, Offer>;
  /** Shops that a group needs. */
  size?: number;
};

export type Deal = PriceCut | Presale | Promotion | Exchange | GroupDeal;

export type Coupon = Period & {
  id: number;
  /** A regional operator's, or the platform's. */
  issuer: 'area' | 'platform';
  operatorId?: number;
  name: string;
  /** The sum that its goods must reach, or how many pieces. */
  fee: number;
  quantity?: number;
  /** What it takes off them; with `percent` that share stays to pay, in hundredths. */
  off: number;
  percent?: number;
  /** It pays for one piece of its goods, or as much of the freight as it takes off. */
  pays?: 'piece' | 'freight';
  /** Without them it counts for all goods. */
  goodsIds?: number[];
  /** Who has this code may claim it. */
  code?: string;
  /** Nobody can claim it: it is given, or costs points. */
  isGift?: boolean;
  /** How often one buyer may claim it, and how often all together. */
  claims?: { each?: number; all?: number };
  /** Brings new customers, or comes from a club whose brands it names. */
  distribution?: string;
  brands?: string[];
};

const always = { startsIn: -30 * DAY, endsIn: 60 * DAY };
/** Only these count for the promotions that prompt: everybody else buys undisturbed. */
const prompting = [200014, 200015, 200016, 200017, 200018, 200019];

/** Those that are there from the start; `state.deals` has all. */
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
  // A product page with five promotions; none of them prompts.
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

/** Coupons for a shelf, with the name of their picture. */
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
  // Those of the home's row of coupons.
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
  // For whoever brings a new shop.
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

/** The prize wheel: an order that is big enough earns one draw. */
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
