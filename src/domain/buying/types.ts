import type { ItemActivity, MemberPriceMode, SkuAttribute } from '@/domain/goods/types';
import type { UserCoupon } from './userCoupon';

export type CartRenderData = {
  /** Missing, or with 0 `totalLines`: the cart is empty. */
  cartGroup?: CartRoot | null;
  /** An empty cart may have none. */
  cartSummary?: CartSummary;
  marketingActivityInfoResultList?: ExchangeActivity[] | null;
  /** Ticked lines above a purchase limit, with the quantity that is allowed. */
  toUpdateCartLines?: OverLimitLine[] | null;
};

type Counts = { totalLines: number; checkedLines: number };

export type CartRoot = Counts & {
  validLines: number;
  childGroups: (CartValidGroup | CartInvalidGroup)[];
};
export type CartValidGroup = {
  groupType: 'VALID';
  childGroups?: (CartWarehouseGroup | CartCrossShopGroup)[] | null;
};
export type CartInvalidGroup = { groupType: 'INVALID'; childGroups?: CartLineGroup[] | null };

/** A promotion that counts the goods of several shops. */
export type CartCrossShopGroup = Counts & {
  groupType: 'ACTIVITY';
  promotion: CartPromotion;
  childGroups: CartWarehouseGroup[];
};
export type CartWarehouseGroup = Counts & {
  groupType: 'WAREHOUSE';
  warehouse?: CartWarehouse | null;
  shopInfos?: { shopId: number; shopName: string }[] | null;
  /** Coupons of the shop that can be claimed. */
  shopCouponList?: UserCoupon[] | null;
  /** The ticked goods reach the warehouse's minimum. */
  satisfyMinAmount?: boolean;
  childGroups: (CartLineGroup | CartShopPromotionGroup)[];
};
export type CartShopPromotionGroup = {
  groupType: 'ACTIVITY';
  promotion: CartPromotion;
  childGroups: CartLineGroup[];
};
export type CartLineGroup = { groupType: 'LINE'; cartLine: CartLine };

export type CartGroup =
  | CartValidGroup
  | CartInvalidGroup
  | CartCrossShopGroup
  | CartWarehouseGroup
  | CartShopPromotionGroup
  | CartLineGroup;

/** A group of any kind. The platform may write null for what a kind doesn't have. */
export type CartNode = {
  cartLine?: CartLine | null;
  promotion?: CartPromotion | null;
  childGroups?: readonly CartNode[] | null;
};

export type CartWarehouse = {
  /** The operator's own; else it belongs to a supplier. */
  isSelfSupport: boolean;
  minAmount?: number;
  vendorId?: number;
  operatorId?: number;
  shopId?: number;
  shopName?: string;
  warehouseCode?: string;
  warehouseName?: string;
};

export type CartPromotion = {
  activityId: number;
  activityCode: string;
  activityLabel?: string;
  activityDescribe?: string;
  /** The ticked goods fulfil the promotion's condition. */
  satisfied: boolean;
  display: {
    /** One of `ACTIVITY_KEY_TYPE`. */
    key: string;
    details: {
      fee?: number;
      quantity?: number;
      /** What is taken off. */
      discount?: number;
      /** What is still to pay, in hundredths: 85 is 8.5 折. */
      percent?: number;
      limitedQuantity?: number;
      validGiftQuantity?: number;
    };
  };
  candidateGiftCartLines?: CartLine[] | null;
  selectedGiftCartLines?: CartLine[] | null;
  selectedGiftLineQuantities?: number;
  giftLimitLineQuantities?: number;
  matchCartLineIds?: number[];
};

export type CartLine = {
  cartLineId: number;
  itemId: number;
  skuId: number;
  operatorId: number;
  shopId?: number;
  title: string;
  skuImageUrl?: string;
  brandImage?: string | null;
  barcode?: string;
  attributes?: SkuAttribute[] | null;
  price: { unitRealPrice: number; summaryRealPrice: number };
  quantity: number;
  checked: boolean;
  qtyLocked?: boolean;
  checkBoxLocked?: boolean;
  buyLimit?: CartBuyLimit;
  itemPromotion?: { activityId: number; activityCode: ItemActivity['code'] } | null;
  candidateShopPromotions?: ShopPromotion[] | null;
  itemAttributes?: { supportReturn?: number; itemBusinessType?: number };
  isMemberPrice?: MemberPriceMode;
  oldCostPrice?: number | null;
  /** 1: several goods, sold as one. */
  sourceType?: number;
  comboItem?: number;
  minQuantity?: number;
  /** How many pieces open an exchange purchase. */
  conditionNum?: number;
  extra?: {
    /** One of `CART_INVALID_TYPE`. */
    invalidType?: string;
    /** "shortage": a gift or an exchange that has run out. */
    giftLineInventoryStatus?: string;
  };
  /** Settled apart from regional goods. */
  isNational?: boolean;
  itemType?: number;
  bizCode?: string;
};

export type CartBuyLimit = {
  min: number;
  max?: number;
  skuMinimumQuantity: number;
  unit?: string;
  inventoryMaxQuantity: number;
  /** More than the limit may be had at the normal price. */
  allowLimit?: boolean;
  /** 1 the limit belongs to a promotion, 2 to each order. */
  limitType?: number;
  purchaseLimitPerOrder?: number;
  /** Ordered in multiples of the minimum. */
  supportOverlay?: boolean;
};

export type ShopPromotion = {
  activityId: number;
  activityCode: string;
  activityLabel?: string;
  activityDescribe?: string;
  startAt?: number;
  expiredAt?: number;
  /** "CHECKED": the one in force. */
  extra?: { status?: string };
};

export type OverLimitLine = {
  cartLineId: number;
  itemName: string;
  limitType: number;
  quantity: number;
  unit?: string;
};

export type NamedDiscount = { name: string; discountAmount: number };
export type SettlementGroup = {
  cartLineGroupInfos: { cartLineId: number; skuImageUrl?: string }[];
  totalAmount: number;
};

/** The totals of the ticked lines. */
export type CartSummary = {
  summaryRealPrice: number;
  summaryOriginalPrice: number;
  summaryShopDiscountPrice: number;
  fullReductionDiscount: NamedDiscount[];
  summaryItemDiscountPrice: number;
  skuDiscount: NamedDiscount[];
  checkedItems: number;
  /** 2: a membership would save `memberDiscountPrice`. */
  isMemberPrice: MemberPriceMode;
  memberDiscountPrice: number;
  memberAmountPrice: number;
  shipmentCost: number;
  shipmentCostFree: number;
  footerCheckoutHintList?: {
    checkoutGroupType: string;
    buttonText: string;
    clickable: number;
    effectCheckedItems: number;
  }[];
  /** If both groups are there, the buyer orders them one after the other. */
  nationwideAgency?: SettlementGroup | null;
  nonNationwideAgencyList?: SettlementGroup | null;
  warehouseLimitInfo?: {
    satisfyAllMinAmount: boolean;
    notSatisfyWarehouses: (CartWarehouse & { startingAmount: number })[];
    /** The amount that is missing in total; the platform spells the name like this. */
    startingAmout: number;
  };
  extra?: { hasSelectedGiftLineInventoryShortage?: string };
};

/** Goods that may be added at a special price once enough is bought. */
export type ExchangeActivity = {
  id: number;
  /** 2 for new customers, 3 for all. */
  activityType: number;
  promotionActivityCode: string;
  isValid: boolean;
  /** 1: counts the sum of the goods, else their pieces. */
  exchangePurchaseType?: number;
  diffAmount?: number;
  exchangeAmount?: number;
  orderAmount?: number;
  startAt?: number;
  expireAt?: number;
  currentDate?: number;
  /** Has never ordered. */
  isNewUser?: boolean;
  /** The user has exchanged as often as he may. */
  isReachedLimitCount?: boolean;
  /** 0 not begun, 1 running, 2 over, 3 no longer valid. */
  flowingStatus?: number;
  /** Its terms, and its banner. */
  desc?: string | null;
  image?: string | null;
  selectMarkGiftSkuInfo?: ChosenExchangeSku[] | null;
  markGiftSkuInfo?: OpenExchangeSku[] | null;
  /** What the checkout offers, until something is chosen. */
  markGiftSpecialSkuInfo?: ExchangeSku[] | null;
};

/** Goods at an exchange price, as the checkout offers them. */
export type ExchangeSku = {
  cartLineId: number;
  skuId: number;
  skuImageUrl?: string;
  title: string;
  attributes?: SkuAttribute[] | null;
  switchPrice?: number;
  price: { unitRealPrice?: number };
};

/** Goods at an exchange price, as the page of the exchange purchase offers them. */
export type OpenExchangeSku = ExchangeSku & {
  itemId: number;
  /** Chosen for the cart. */
  checked?: boolean;
  extra?: CartLine['extra'];
};

/** Goods at an exchange price that are in the cart. */
export type ChosenExchangeSku = Omit<ExchangeSku, 'attributes' | 'price'> & {
  itemId: number;
  operatorId: number;
  quantity: number;
  /** A list of pairs, or a record of name and value. */
  skuAttributes?: SkuAttribute[] | Record<string, string> | null;
  itemAttributes?: { itemBusinessType?: number };
  extra?: CartLine['extra'];
};
