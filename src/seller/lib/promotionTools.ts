/*
 * Holds the fixed data for the promotion tools and the two memberships. Prices and amounts are
 * texts to display, and nothing is calculated from them. `sign` selects the icon and its colours,
 * and `purchase` holds what `PurchaseSheet` shows.
 */
import type { SignName } from './signs';

export type PromotionTool = {
  title: string;
  sign: SignName;
  tip: string;
  tipColor: string;
  tipsDetail?: string;
  oldPirce?: string;
  /**
   * Separate from `purchase.price`, which the sheet shows, so a new price has to be entered in
   * both.
   */
  price?: string;
  detail: string;
  btnTitle: string;
  /** The options when buying the tool. Without them, its button only says that a shop is needed. */
  purchase?: { name?: string; price: string; weeks?: readonly string[]; place?: string };
};

/**
 * Spread first in each tool, so that a field set after it wins: "朋友圈好店推广" takes `FREE` but
 * replaces its orange with the green of `PAID`.
 */
const PAID = { tip: '收费服务', tipColor: '#41AE2E' };
const FREE = { tip: '限时免费', tipColor: '#FF8E27' };

/**
 * The sheet's heading is the `title` unless `purchase.name` is set, as for "App官方推荐", whose
 * heading is "APP官方推荐".
 */
export const promotionTools: PromotionTool[] = [
  {
    ...PAID,
    title: '广告套餐',
    sign: 'advertising',
    price: '3000.00/周',
    detail: '在首页最显眼的位置展示您的店铺，让周边门店一打开就看到您的好货。',
    btnTitle: '购买',
    purchase: { price: '3000.00/次（3000.00元/周）', weeks: ['1周'], place: 'APP首页广告' },
  },
  {
    ...PAID,
    title: 'App官方推荐',
    sign: 'recommended',
    price: '300.00/周',
    detail: '由官方向同品类的采购商推荐您的店铺，新店也能快速获得第一批客户。',
    btnTitle: '购买',
    purchase: {
      name: 'APP官方推荐',
      price: '300.00/次（300.00元/周）',
      weeks: ['1周', '10周', '15周', '20周', '30周', '40周', '50周', '80周'],
    },
  },
  {
    ...FREE,
    title: '店铺电子名片',
    sign: 'card',
    detail: '一张名片带上店铺、主营与联系方式，发给老客户，点开就能下单。',
    btnTitle: '推广店铺',
  },
  {
    ...FREE,
    title: '热销旺铺',
    sign: 'crown',
    oldPirce: '200.00/月',
    price: '0.00/月',
    detail: '每周成交满额即点亮旺铺标识，搜索结果中优先展示。',
    btnTitle: '已开启（本周还差20000元点亮）',
  },
  {
    ...PAID,
    title: '修改店铺名',
    sign: 'rename',
    oldPirce: '500.00/次',
    price: '300.00/次',
    detail: '换一个更好记的店名，原有客户与评价全部保留。',
    btnTitle: '购买',
    purchase: { price: '300.00/次' },
  },
  {
    ...FREE,
    title: '朋友圈好店推广',
    sign: 'circle',
    tipColor: '#41AE2E',
    tipsDetail: '1016万同行在用',
    detail: '自动生成图文海报，一键分享到朋友圈，把身边的同行变成客户。',
    btnTitle: '购买',
  },
];

/**
 * The value is a text, as it can be an amount like "500" or a phrase. The casts to `Privilege[]`
 * below keep `as const` from turning the two lists into tuples of different literals, so the same
 * code can draw either, while `ground` does become a fixed pair.
 */
export type Privilege = { name: string; value: string; sign: SignName };

/** The benefits of the paid membership, and of the ordinary one. */
export const memberships = {
  vip: {
    name: 'VIP会员礼包',
    slogan: 'VIP会员专享超值礼包',
    ground: ['#FF2C03', '#E9393F'],
    privileges: [
      { name: '暂时入口', value: '500', sign: 'entry' },
      { name: '抓住访客', value: '300', sign: 'visitors' },
      { name: '新款超量发布权', value: '2500', sign: 'release' },
      { name: '批量推新品', value: '200', sign: 'fresh' },
    ] as Privilege[],
  },
  normal: {
    name: '普通会员特权',
    slogan: '开店即享普通会员特权',
    ground: ['#373737', '#0D0D0D'],
    privileges: [
      { name: '新款超量发布权', value: '10款免得', sign: 'release' },
      { name: '免费电子名片', value: '免费使用', sign: 'card' },
      { name: '朋友圈好店推广', value: '免费使用', sign: 'circle' },
      { name: '商圈发布权', value: '5条免费', sign: 'recommended' },
      { name: '当面扫码加客', value: '免费使用', sign: 'code' },
      { name: '热销旺铺', value: '免费使用', sign: 'crown' },
    ] as Privilege[],
  },
} as const;
