/*
 * Builds the coupons of one operator from four tables, and the offers that sell some of them for
 * points. Each table has its own block of ids, counted up from a base by position. An offer finds
 * its coupon only through such an id, so both are made from the same table. Everything is computed
 * once, when the module loads.
 */
import type { Coupon } from './deals';
import { goods, goodsBelow } from './goods';

const DAY = 24 * 3_600_000;
/**
 * Offsets in milliseconds, not dates: from 30 days back to 60 days ahead.
 */
const always = { startsIn: -30 * DAY, endsIn: 60 * DAY };

/** The operator whose shops have deals and coupons of every kind. */
const OPERATOR = 1004;
/**
 * Entries spread this first and can then override it, as coupon 91421 does with its own startsIn
 * and endsIn. The const assertion keeps the issuer a literal type instead of a string.
 */
const area = { issuer: 'area', operatorId: OPERATOR, ...always } as const;
const platform = { issuer: 'platform', operatorId: OPERATOR, ...always } as const;
const shelf = (categoryId: number) => goodsBelow(categoryId).map(({ id }) => id);

/** One coupon of each kind that shops are given. */
const gifts: Coupon[] = [
  { ...area, id: 91411, name: '老客满减券', fee: 10000, off: 1000 },
  { ...platform, id: 91412, name: '平台立减券', fee: 0, off: 300 },
  { ...area, id: 91413, name: '区域折扣券', fee: 15000, off: 0, percent: 85 },
  {
    ...platform,
    id: 91414,
    name: '乳品三件八折券',
    fee: 0,
    quantity: 3,
    off: 0,
    percent: 80,
    goodsIds: shelf(1002),
  },
  {
    ...platform,
    id: 91415,
    name: '晨牧 高钙低脂牛奶 一箱抵扣券',
    fee: 0,
    off: 0,
    pays: 'piece',
    goodsIds: [100202],
  },
  { ...area, id: 91416, name: '免运费券', fee: 0, off: 600, pays: 'freight' },
  { ...area, id: 91417, name: '运费立减券', fee: 5000, off: 400, pays: 'freight' },
  {
    ...platform,
    id: 91418,
    name: '北岸会员专享券',
    fee: 8000,
    off: 800,
    brands: ['北岸'],
    goodsIds: goods.filter(({ brand }) => brand === '北岸').map(({ id }) => id),
  },
  { ...platform, id: 91419, name: '邀请有礼券', fee: 5000, off: 500, distribution: '拉新奖励' },
  {
    ...platform,
    id: 91420,
    name: '大促囤货券',
    fee: 30000,
    off: 4000,
    startsIn: 3 * DAY,
    endsIn: 10 * DAY,
  },
  {
    ...area,
    id: 91421,
    name: '上月满减券',
    fee: 10000,
    off: 1200,
    startsIn: -40 * DAY,
    endsIn: -4 * DAY,
  },
];

/**
 * Coupons limited to the goods below one category. The fourth row, with category 1006, becomes
 * coupon 91454.
 */
const shelves: [categoryId: number, name: string, fee: number, off: number][] = [
  [10103, '茶饮料券', 8000, 600],
  [10105, '功能饮料券', 12000, 1000],
  [10201, '纯牛奶券', 10000, 800],
  [1006, '酒水券', 30000, 3000],
  [1007, '纸品家清券', 20000, 1500],
  [1008, '个人护理券', 15000, 1200],
  [1009, '冷饮冻品券', 15000, 1000],
  [1012, '文具玩具券', 10000, 1000],
];

/**
 * Coupons without a list of goods. The optional last part is spread over the finished coupon, so
 * it can replace any field.
 */
const sums: [name: string, fee: number, off: number, more?: Partial<Coupon>][] = [
  ['每日补货券', 6000, 300, { claims: { each: 2 } }],
  ['早鸟满减券', 12000, 900, { claims: { all: 0 } }],
  ['周中补货券', 15000, 1100],
  ['周末满减券', 20000, 1600],
  ['整箱囤货券', 30000, 2600],
  ['大单满减券', 50000, 4800],
  ['开学季满减券', 25000, 2000],
  ['夜市备货券', 18000, 1400],
  ['全场九五折券', 10000, 0, { percent: 95 }],
];

/** A coupon for points. A good customer has enough for the first ones; the last three are closed. */
export type PointOffer = {
  id: number;
  couponId: number;
  points: number;
  /** How often one buyer can have it, and how often all together. */
  each?: number;
  /**
   * Zero is a limit, too, and closes the offer, while undefined sets none. A check for truthiness
   * would mix them up.
   */
  all?: number;
  isWithdrawn?: boolean;
};

/**
 * The fifth part goes to the offer and the sixth to the coupon, hence the empty object in the row
 * for 150 points. The last three rows are closed in different ways: none to give out, a period
 * that has ended, and a withdrawal.
 */
const bought: [
  points: number,
  name: string,
  fee: number,
  off: number,
  more?: Partial<PointOffer>,
  coupon?: Partial<Coupon>,
][] = [
  [100, '积分满减券', 5000, 500],
  [300, '积分立减券', 0, 800, { each: 3 }],
  [500, '积分九折券', 20000, 0, { each: 1 }, { percent: 90 }],
  [1000, '积分大额券', 30000, 4000],
  [2600, '积分囤货券', 80000, 12000],
  [200, '新品尝鲜券', 3000, 600, { all: 0 }],
  [150, '春季满减券', 10000, 1000, {}, { startsIn: -50 * DAY, endsIn: -5 * DAY }],
  [80, '试用券', 2000, 200, { isWithdrawn: true }],
];

/**
 * The position must be the same as in savings below: the row for 300 points is at 1, so offer
 * 91472 leads to coupon 91432.
 */
export const pointOffers: PointOffer[] = bought.map(([points, , , , more], at) => ({
  id: 91471 + at,
  couponId: 91431 + at,
  points,
  ...more,
}));

/**
 * The blocks leave little room: an eleventh row in bought would get 91441, the id of the first
 * coupon from sums. New rows belong at the end of their table, as one in the middle renumbers
 * those after it.
 */
export const savings: Coupon[] = [
  ...gifts.map((coupon) => ({ ...coupon, isGift: true })),
  ...bought.map(([, name, fee, off, , more], at) => ({
    ...platform,
    id: 91431 + at,
    name,
    fee,
    off,
    isGift: true,
    ...more,
  })),
  ...sums.map(([name, fee, off, more], at) => ({
    ...area,
    id: 91441 + at,
    name,
    fee,
    off,
    ...more,
  })),
  ...shelves.map(([categoryId, name, fee, off], at) => ({
    ...platform,
    id: 91451 + at,
    name,
    fee,
    off,
    goodsIds: shelf(categoryId),
  })),
];
