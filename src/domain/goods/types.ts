import type { Page } from '@/components/list/requestPage';
import type { Id } from '@/kernel/id';

/** Records of the goods calls. All money is in whole fen. */
export type ItemActivity = {
  /** "presell" and "simple" are drawn on pictures, "coupon" as a chip with its `tag`. */
  code: 'presell' | 'simple' | 'coupon' | (string & {});
  tag?: string;
};

/** 0 there is none; 1 the shown price is the member's; 2 `oldCostPrice` is what members pay. */
export type MemberPriceMode = 0 | 1 | 2;

/** Goods as searches and recommendations bring them, and as cards draw them. */
export type MallGoodsItem = {
  id: number;
  /** Takes precedence over `id`: see `readGoods`. */
  itemId?: number;
  name: string;
  /** The name with the hits of a word in `<span class="lightTitle">`. */
  nameWrapper?: string;
  mainImage?: string;
  operatorId: number;
  /** What cards show: the lowest of the item's prices, with its promotion. */
  lowPrice?: number | null;
  /** Struck through where it is higher than the shown one. */
  price?: number | null;
  highPrice?: number | null;
  /** What the lowest price was before a price cut. */
  lowOriginalPrice?: number | null;
  /** Replaces `lowPrice` in the iOS app. */
  iosPrice?: number | null;
  ispromotion?: number;
  /** Without it there is no price block. */
  isMemberPrice?: MemberPriceMode;
  oldCostPrice?: number | null;
  minQuantity?: number;
  unit?: string;
  /** The text "null" means none, too. */
  brandImage?: string | null;
  supportReturn?: number | boolean;
  /** 0 or absent: sold out. */
  inStock?: number;
  skuNum?: number;
  activities?: ItemActivity[] | null;
  vendorId?: number;
  vendorName?: string;
  /** 2: its vendor sends it himself. */
  logisticsMode?: number;
  /** How many pieces open an exchange purchase. */
  conditionNum?: number;
  /** A line under the name. The platform sends it as `beginDate`. */
  note?: string | null;
  /** The text for sharing the goods. */
  advertise?: string | null;
  /** What a shop earns for a piece that is bought through its link. */
  rchCommission?: number | null;
};

/** One line of an add to the cart. */
export type AddCartLine = {
  skuId: number;
  itemId: number;
  /** The price that was shown. */
  price?: number | null;
  quantity: number;
  /** The supplier's shop. */
  shopId?: number;
  operatorId?: Id;
  /** For messages to the user while the add takes long: the name is not sent. */
  name?: string;
};

export type AddCartAnswer = {
  /** Missing if nothing was added. */
  addedCartLines?: unknown;
  /** Pieces in the cart now. */
  quantity?: number;
};

/** What a search asks for; `argsStrify` makes request parameters of it. */
export type SearchArgs = {
  pageNo?: number | string;
  pageSize?: number | string;
  keyword?: string;
  barcode?: string;
  /** 10 best sellers first, 11 last; 40 cheapest first, 41 last; 30 newest first. */
  sort?: number | string;
  /** 1: only what is in stock. */
  inStock?: number | string;
  frontCategoryId?: Id | Id[];
  /** A list, or its entries joined by "_". */
  brandIds?: Id[] | string;
  /** Chosen values by group, or the JSON text of that. */
  attributes?: Record<string, string[]> | string;
  filters?: string;
  publisherId?: Id;
  lowPrice?: number | string;
  highPrice?: number | string;
  /** What else a link brings goes to the server as it is. */
  [other: string]: unknown;
};

export type FilterOption = { key: Id; name: string };

export type SearchResult<Goods = MallGoodsItem> = {
  entities: Page<Goods> & { empty?: boolean };
  attributes?: { group: string; nameAndCounts: { name: string; count?: number }[] }[];
  frontCategories?: FilterOption[];
  brands?: FilterOption[];
  shop?: unknown;
  /** 1: cards may name the vendor. */
  displayVendorName?: number;
};

export type SkuAttribute = { attrKey: string; attrVal: string };

export type AttributeValue = SkuAttribute & {
  enable?: boolean;
  image?: string;
  showImage?: boolean;
  remark?: string;
};

export type AttributeGroup = { attrKey: string; skuAttributes: AttributeValue[] };

/** What a regional operator says of a SKU. */
export type AreaSku = {
  name?: string;
  image?: string;
  minQuantity?: number;
  /** What the parts of a bundle cost one by one. */
  originalPrice?: number;
  defaultPrice?: number;
  operatorId?: number;
  itemId?: number;
  skuId?: number;
};

export type SkuEntry = {
  id: number;
  itemId: number;
  price: number;
  originalPrice?: number | null;
  enable?: boolean;
  shopId?: number;
  /** In lists only, as are the remarks. */
  image?: string;
  attributes?: (SkuAttribute & { remark?: string })[];
  areaSku?: AreaSku | null;
};

/** The SKUs of an item that are in stock. */
export type MakeUpSkuData = {
  itemInfo: {
    skuAttributes?: AttributeGroup[] | null;
    unit?: string;
    /** `supportOverlay` 1: ordered in multiples of the minimum. */
    extra?: { supportOverlay?: number } | null;
  };
  withStockSku: { skuInfo: SkuEntry; stockCount?: number | null }[];
  /** 0: values are shown without their remarks. */
  displaySkuRemark?: number;
};

export type ItemRelation = {
  itemRelationDetailInfoList?: {
    itemId: number;
    itemName: string;
    alias?: string;
    icon?: string;
  }[];
};

/** What an item and all its SKUs are. */
export type ItemStaticRender = {
  item?: {
    id: number;
    name: string;
    businessType?: number;
    /** 1 on sale, −1 delisted, −2 paused. */
    status?: number;
    lowPrice?: number;
    categoryId?: number;
    mainImage?: string;
    advertise?: string;
    unit?: string;
    videoUrl?: string;
    shopId?: number;
    shopName?: string;
    skuAttributes?: AttributeGroup[] | null;
    skuIdList?: number[];
    /** The regional operator's own data: they take precedence over those above. */
    areaItem?: {
      name?: string;
      mainImage?: string;
      status?: number;
      isNationwideAgencyItem?: number;
      operatorId?: number;
      supportReturn?: number;
      logisticsMode?: number;
    } | null;
    extra?: { supportOverlay?: number } | null;
  } | null;
  skuList?: SkuEntry[] | null;
  /** All pictures except the main one. */
  images?: { url: string }[] | null;
  itemRelation?: ItemRelation | null;
  displaySkuRemark?: number;
  displayVendorName?: number;
};

/** A promotion or a coupon in which a SKU takes part. Times are in ms. */
export type MultiPromotion = {
  activity: {
    id: number;
    name?: string;
    /** What stands on a coupon. */
    displayName?: string;
    satisfied?: boolean;
    startAt?: number;
    expiredAt?: number;
    /** How many of a coupon this user can still claim, and all users together. */
    remain?: number;
    totalRemain?: number;
  };
  display?: {
    /** One of `ACTIVITY_KEY_TYPE`. */
    key?: string;
    details?: {
      fee?: number | string;
      quantity?: number;
      discount?: number;
      percent?: number;
      limitedQuantity?: number | string;
      validGiftQuantity?: number | string;
    };
  };
};

/** A presale or a price cut, with its times in ms. */
export type ActivityForSku = {
  activity?: {
    id?: number;
    code?: 'presell' | 'simple' | 'simpleCategory' | (string & {});
    name?: string;
    startAt?: number;
    expiredAt?: number;
    extra?: {
      deposit?: number | string;
      downloadStartAt?: number | string;
      /** When the rest of a presale can be paid. */
      remainStartAt?: string;
      remainEndAt?: string;
    } | null;
  } | null;
  activityPrice?: number;
};

type PriceWithUnit = { price?: number | null; unit?: string | null };

/** Price, stock, limits and promotions of one SKU for a buyer and his delivery area. */
export type ItemDynamicRender = {
  selectedSkuId: number;
  /** The server's time, with which the promotions' times have to be compared. */
  currentTime: number;
  channelPrice?: number;
  channelMinPrice?: number;
  channelMaxPrice?: number;
  stock?: number;
  selectedSkuStock?: number;
  /** 0 or absent: none. */
  purchaseNumLimit?: number;
  /** 1 `purchaseNumLimit` belongs to the promotion, 2 to each order. */
  limitType?: number;
  purchaseLimitPerOrder?: number;
  /** "1": more than the limit may be had at the normal price. */
  buyOriginalPrice?: number;
  isMemberPrice?: MemberPriceMode;
  oldCostPrice?: number | null;
  shipmentCost?: number | null;
  memberCostRecovery?: number | null;
  activityForSku?: ActivityForSku | null;
  /** Promotions by kind. */
  activities?: Record<string, MultiPromotion[] | unknown> | null;
  /** 1: this user may not buy it. */
  itemUserBlack?: number;
  ispromotion?: boolean | number;
  /** Suggested retail price. */
  originalPrice?: number | null;
  originalPriceUnit?: string | null;
  originalMaxPriceInfo?: PriceWithUnit | null;
  originalMinPriceInfo?: PriceWithUnit | null;
  /** 1: several goods sold as one. */
  comboItem?: number;
  sourceType?: number;
  minSkuInfo?: SkuEntry | null;
  /** 1: the stock may be shown as a number. */
  displayItemImpl?: number | string;
  /** 1: shown with the day on which it was made, and how long it keeps. */
  displayItemDate?: number | string;
  beginDate?: string | null;
  overday?: string | null;
  brandImage?: string | null;
  selectedSkuBarcode?: string;
  /** 0: shown, yet not for sale. */
  visible?: number;
};

/** Pictures and settings of a kind of activity. */
export type ActivityImageConfig = {
  backImage?: string;
  mainImage?: string;
  /** Further settings as JSON text. */
  extraJson?: string;
  /** Of the gift sets: whether the user centre leads to them. */
  extraMap?: { showUserCenter?: boolean } | null;
  rule?: string;
};

export type CommentText = {
  /** Replies to a comment have none. */
  id?: number;
  userName?: string;
  userAvatar?: string;
  /** 4: the buyer himself follows up. */
  userType?: number;
  context?: string;
  images?: string[] | null;
  createdAt?: number;
};

/** A comment with the replies to it. */
export type ItemComment = {
  parent: CommentText & {
    rate?: number;
    itemName?: string;
    skuImage?: string;
    skuAttributes?: { attrVal: string }[];
    orderId?: number;
    /** The order line. */
    skuOrderId?: number;
    operatorId?: number;
  };
  children?: CommentText[] | null;
};

export type CommentPage = Partial<Page<ItemComment>>;
