import { isValidObject } from '@/kernel/utils';
import type {
  ActivityForSku,
  CommentPage,
  ItemDynamicRender,
  ItemRelation,
  ItemStaticRender,
  MultiPromotion,
  SkuEntry,
} from './types';

/** A SKU with the name and picture that the regional operator gives it. */
export type SkuInfo = Omit<SkuEntry, 'originalPrice' | 'areaSku'> & {
  name?: string;
  image?: string;
  originalPrice?: number | '' | null;
  areaSku: NonNullable<SkuEntry['areaSku']>;
};

/** What the product page, the SKU sheets and the goods-source tab read of an item. */
export type ItemStaticData = {
  skusInfo: SkuInfo[];
  maxOriginalPrice: number;
  itemRelation: ItemRelation;
  images: { url: string }[];
  displaySkuRemark?: number;
  displayVendorName?: number;
  itemInfo: ItemInfo;
  commentData: CommentPage;
};

type Item = NonNullable<ItemStaticRender['item']>;
type AreaItem = NonNullable<Item['areaItem']>;

export type ItemInfo = Pick<
  Partial<Item>,
  | 'advertise'
  | 'categoryId'
  | 'lowPrice'
  | 'videoUrl'
  | 'shopId'
  | 'shopName'
  | 'skuAttributes'
  | 'skuIdList'
  | 'businessType'
  | 'status'
  | 'mainImage'
> &
  Pick<AreaItem, 'isNationwideAgencyItem' | 'operatorId' | 'supportReturn' | 'logisticsMode'> & {
    itemId?: number;
    itemName?: string;
    unit: string;
    /** Ordered in multiples of the minimum. */
    supportOverlay: boolean;
  };

/** The one promotion of a SKU that sets its price. Times are in ms from now. */
export type SinglePromotion = {
  hasSinglePromotion: boolean;
  promotionType: 'presell' | 'simple' | null;
  activity?: NonNullable<ActivityForSku['activity']>;
  isStart?: boolean;
  startTimeRest?: number;
  expiredRest?: number;
  /** The deposit of a presale. */
  presellPay?: number;
  /** When the rest of a presale is due. */
  downloadStartAt?: number;
  activityPrice?: number;
};

/** Price, stock and promotions of the chosen SKU. */
export type ItemDynamicData = Pick<
  ItemDynamicRender,
  | 'channelMinPrice'
  | 'channelMaxPrice'
  | 'isMemberPrice'
  | 'oldCostPrice'
  | 'shipmentCost'
  | 'memberCostRecovery'
  | 'ispromotion'
  | 'itemUserBlack'
  | 'limitType'
  | 'purchaseLimitPerOrder'
  | 'comboItem'
  | 'sourceType'
  | 'minSkuInfo'
> & {
  singlePromotion: SinglePromotion;
  coupons: MultiPromotion[];
  couponsZB: MultiPromotion[];
  multiPromotions: MultiPromotion[];
  purchaseNumLimit: number;
  /** How many can be bought. */
  selectedSkuStock: number;
  price?: number;
  sku: Partial<SkuInfo>;
  /** Suggested retail prices: of the SKU, and of the dearest and cheapest one. */
  dynamicOriginalPrice?: number | null;
  selectSkuoriginalPriceUnit?: string | null;
  maxSkuInfoOriginalPrice?: number | null;
  maxSkuInfoOriginalPriceUnit?: string | null;
  minSkuInfoOriginalPrice?: number | null;
  minSkuInfoOriginalPriceUnit?: string | null;
  /** The answer as it came. */
  itemDynamicData: ItemDynamicRender;
};

/** Kinds of promotions that `multiPromotions` leaves out. */
export const EXCLUDE_MULTI_PROMOTION = ['coupon', 'transportfee', 'friendHelp', 'couponZB'];
/** A price cut for a whole category is shown as one for the goods. */
export const SIMPLE_CATEGORY_TYPE = 'simpleCategory';

export function formatProviderStaticData({
  itemStaticData: render,
  itemCommentData,
}: {
  itemStaticData: ItemStaticRender | null;
  itemCommentData?: CommentPage;
}): ItemStaticData | null {
  if (!render) return null;
  const item: Partial<Item> = render.item ?? {};
  const areaItem = item.areaItem ?? {};
  const skus = render.skuList ?? [];
  return {
    skusInfo: skus.map((sku) => ({
      ...sku,
      name: sku.areaSku?.name,
      image: sku.areaSku?.image,
      areaSku: sku.areaSku ?? { minQuantity: 1 },
    })),
    maxOriginalPrice: Math.max(0, ...skus.map(({ originalPrice }) => originalPrice ?? 0)),
    itemRelation: render.itemRelation ?? {},
    images: render.images ?? [],
    displaySkuRemark: render.displaySkuRemark,
    displayVendorName: render.displayVendorName,
    itemInfo: {
      itemId: item.id,
      itemName: areaItem.name || item.name,
      mainImage: areaItem.mainImage || item.mainImage,
      status: areaItem.status ?? item.status,
      unit: item.unit || 'pcs',
      advertise: item.advertise,
      categoryId: item.categoryId,
      lowPrice: item.lowPrice,
      videoUrl: item.videoUrl,
      shopId: item.shopId,
      shopName: item.shopName,
      skuAttributes: item.skuAttributes,
      skuIdList: item.skuIdList,
      businessType: item.businessType,
      isNationwideAgencyItem: areaItem.isNationwideAgencyItem,
      operatorId: areaItem.operatorId,
      supportReturn: areaItem.supportReturn,
      logisticsMode: areaItem.logisticsMode,
      supportOverlay: item.extra?.supportOverlay === 1,
    },
    commentData: itemCommentData ?? {},
  };
}

export function formatProviderDynamicData(
  selectedSkuId: number,
  render: ItemDynamicRender,
  skusInfo: SkuInfo[] = [],
): ItemDynamicData {
  const sku = skusInfo.find(({ id }) => id === selectedSkuId);
  const { activities, originalMaxPriceInfo, originalMinPriceInfo } = render;
  return {
    singlePromotion: singlePromotionOf(render),
    coupons: listIn(activities?.coupon),
    couponsZB: listIn(activities?.couponZB),
    multiPromotions: Object.entries(activities ?? {})
      .filter(([kind]) => !EXCLUDE_MULTI_PROMOTION.includes(kind))
      .flatMap(([, promotions]) => listIn(promotions)),
    purchaseNumLimit: render.purchaseNumLimit ?? 0,
    selectedSkuStock: purchasable(render),
    price: render.channelPrice,
    channelMinPrice: render.channelMinPrice,
    channelMaxPrice: render.channelMaxPrice,
    isMemberPrice: render.isMemberPrice,
    oldCostPrice: render.oldCostPrice,
    shipmentCost: render.shipmentCost,
    memberCostRecovery: render.memberCostRecovery,
    ispromotion: render.ispromotion,
    itemUserBlack: render.itemUserBlack,
    limitType: render.limitType,
    purchaseLimitPerOrder: render.purchaseLimitPerOrder,
    comboItem: render.comboItem,
    sourceType: render.sourceType,
    minSkuInfo: render.minSkuInfo,
    sku: { ...sku, originalPrice: sku?.originalPrice || '' },
    dynamicOriginalPrice: render.originalPrice,
    selectSkuoriginalPriceUnit: render.originalPriceUnit,
    maxSkuInfoOriginalPrice: originalMaxPriceInfo?.price,
    maxSkuInfoOriginalPriceUnit: originalMaxPriceInfo?.unit,
    minSkuInfoOriginalPrice: originalMinPriceInfo?.price,
    minSkuInfoOriginalPriceUnit: originalMinPriceInfo?.unit,
    itemDynamicData: render,
  };
}

const listIn = (promotions: unknown): MultiPromotion[] =>
  Array.isArray(promotions) ? promotions : [];

/** Ignores unknown promotions, and price cuts that are dearer than the normal price. */
function singlePromotionOf(render: ItemDynamicRender): SinglePromotion {
  const { activityForSku, channelPrice, currentTime } = render;
  const activity = activityForSku?.activity ?? {};
  const common = {
    ...activityForSku,
    hasSinglePromotion: true,
    activity,
    isStart: Number(activity.startAt) < currentTime,
    startTimeRest: Number(activity.startAt) - currentTime,
    expiredRest: Number(activity.expiredAt) - currentTime,
  };
  if (activity.code === 'presell') {
    const { deposit, downloadStartAt } = activity.extra ?? {};
    return {
      ...common,
      promotionType: 'presell',
      presellPay: Number(deposit ?? 0),
      downloadStartAt: downloadStartAt ? Number(downloadStartAt) - currentTime : 0,
    };
  }
  const isCut = activity.code === 'simple' || activity.code === SIMPLE_CATEGORY_TYPE;
  const activityPrice = activityForSku?.activityPrice;
  if (isCut && activityPrice !== undefined && activityPrice <= (channelPrice ?? 0))
    return { ...common, promotionType: 'simple', activityPrice };
  return { hasSinglePromotion: false, promotionType: null };
}

/** How many pieces can be bought: never more than the stock, whatever the purchase limit says. */
function purchasable(render: ItemDynamicRender): number {
  const { purchaseNumLimit = 0, buyOriginalPrice, stock, selectedSkuStock } = render;
  if (!(purchaseNumLimit > 0)) return selectedSkuStock ?? 0;
  if (buyOriginalPrice === 1)
    return isValidObject(stock) && stock > 0 ? stock : (selectedSkuStock ?? 0);
  return Math.min(purchaseNumLimit, selectedSkuStock ?? stock ?? purchaseNumLimit);
}

/** What the price of the chosen SKU is now: the deposit of a presale, a running price cut, else its own. */
export function shownPrice({ singlePromotion, price }: ItemDynamicData): number | undefined {
  const { promotionType, isStart, presellPay, activityPrice } = singlePromotion;
  if (promotionType === 'presell') return presellPay;
  return isStart ? activityPrice : price;
}

/** False for a presale that asks for the whole price at once. */
export const isPaidInTwoSteps = ({
  promotionType,
  presellPay = 0,
  activityPrice = 0,
}: SinglePromotion): boolean => promotionType === 'presell' && presellPay < activityPrice;

export const getSelectedSkuLabel = (attributes?: { attrVal: string }[] | null) =>
  attributes?.length ? attributes.map(({ attrVal }) => attrVal).join(' / ') : '默认';

/** Picture addresses come without their scheme, too: "//host/path". */
export const checkUrl = (url: string) => (url.startsWith('http') ? url : `https:${url}`);
