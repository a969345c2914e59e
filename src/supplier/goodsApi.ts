import { requestList } from '@/components/list/requestPage';
import type { BackCategory, ItemStatus } from '@/domain/supplier/goodsApi';
import type { Id } from '@/kernel/id';
import { request } from '@/kernel/request';

// The goods of a supplier, as he keeps them. Money is in fen where nothing else is said.

export type SkuAttribute = { id?: number; attrKey: string; attrVal: string };

export type SupplierSkuInfo = {
  id: number;
  /** The supplier whose goods these are. */
  shopId: number;
  attributes?: SkuAttribute[];
  extraPrice?: {
    defaultBasePrice?: number;
    defaultOriginalPrice?: number;
    defaultPrice?: number;
  };
};

export type SupplierItemDetail = {
  id: number;
  name: string;
  mainImage?: string;
  status: ItemStatus;
  /** Set for goods that are neither edited nor stocked on the phone. */
  group?: unknown;
  version: number;
  categoryName?: string;
  brandName?: string;
  supportReturn?: unknown;
  skuInfos: SupplierSkuInfo[];
};

export type PublishOperator = {
  operatorId: number;
  operatorName: string;
  /** 1 floor price; any other value is a service fee. */
  cooperationMode: number;
  /** 1: the operator delivers the goods, 2: the supplier. */
  logisticsMode: number;
  /** 1 on the operator's shelf, −1 off it. */
  areaItemStatus?: number;
};

export type OperatorPublishList = {
  unPushOperators?: PublishOperator[];
  /** The operator has still to agree. */
  auditingOperators?: PublishOperator[];
  pushedOperators?: PublishOperator[];
};

export type AreaSku = {
  operatorId: number;
  attributes?: SkuAttribute[];
  /** 1 on the shelf. */
  status: number;
  basePrice: number;
  originalPrice: number;
  defaultPrice: number;
  realQuantity: number;
  warningQuantity: number;
  sellableQuantity?: number;
};

/** The SKUs of one item at one operator. */
export type AreaSkuGroup = { operatorName: string; onShelfCount: number; areaSkuList: AreaSku[] };

export type CategoryAttribute = {
  id: number;
  name: string;
  group: string;
  required?: boolean;
  /** Free text in place of a choice. */
  customizable?: boolean;
  attrVals?: string[] | null;
};

export type CategoryAttributeGroup = { categoryAttributes: CategoryAttribute[] };
export type Brand = { id: number; name: string };

export type AttributeEntry = {
  group?: string;
  id?: number;
  attrKey?: string;
  attrVal?: string | null;
};

export type AttributeGroup = {
  group?: string;
  managed?: null;
  otherAttributes: AttributeEntry[];
};

export type Prices = {
  defaultBasePrice?: number;
  defaultPrice?: number;
  defaultOriginalPrice?: number;
};

/** Fields that the phone doesn't show: they go back to the platform unchanged. */
export type Unshown = { [field: string]: unknown };

export type SupplierItemEditRecord = {
  /** The pictures after the main one. */
  imageList?: { url: string }[] | null;
  itemInfo: Unshown & {
    categoryId: number;
    mainImage?: string;
    name?: string;
    brandName?: string;
    unit?: string;
    otherAttributes?: AttributeGroup[] | null;
  };
  skuInfoList?:
    | (Unshown & { barcode?: string; originalPriceUnit?: string; extraPrice?: Unshown & Prices })[]
    | null;
};

export type SupplierItemPayload = {
  item: {
    name: string;
    brandName: string;
    unit?: string;
    /** `categoryList` is the JSON text of the three ids. */
    extra: { supportOverlay: '0'; supportReturn: '1'; categoryList: string };
    mainImage?: string;
    categoryId: number;
    otherAttributes: AttributeGroup[];
    skuAttributes: [];
    deliveryFeeTempId: 0;
  };
  itemDetail: { images: { url: string }[] };
  skus: {
    attributes: [];
    extra: { minQuantity: 1 };
    skuCode: '';
    barcode: string;
    enable: true;
    extraPrice: Prices;
    originalPriceUnit?: string;
  }[];
  itemTypeAndAttributeParam: { itemType: 1 };
};

export type SupplierItemEditPayload = {
  itemDetailParam: { images: { url: string }[] };
  itemParam: SupplierItemEditRecord['itemInfo'];
  skuParamList: (NonNullable<SupplierItemEditRecord['skuInfoList']>[number] & {
    name?: string;
    brandName?: string;
    unit?: string;
  })[];
};

export type InventoryRow = {
  operatorId: number;
  operatorName: string;
  /** 1: the operator delivers the goods, 2: the supplier. */
  logisticsMode: number;
  skuId: number;
  warehouseCode: string;
  realQuantity: number;
  warningQuantity: number;
};

export type InventoryChange = Pick<
  InventoryRow,
  'skuId' | 'warehouseCode' | 'operatorId' | 'realQuantity' | 'warningQuantity'
> & { warehouseType: 100 };

/** A category with all that lie above it, the first level first. */
export const getAncestors = (categoryId: number) =>
  requestList<BackCategory>('/api/backCategories/ancestors', { data: { categoryId } });

export const getAttribute = (categoryId: number) =>
  requestList<CategoryAttributeGroup>(`/api/seller/item/category-attribute/${categoryId}`);

export const getBrands = (name?: string) =>
  requestList<Brand>('/api/brands', { data: { count: 20, name } });

export const getEditGoods = (itemId: Id) =>
  request<SupplierItemEditRecord>(`/api/seller/item/edit/${encodeURIComponent(itemId)}/v2`, {
    keepsCodes: true,
  });

export const postItem = (data: SupplierItemPayload) =>
  request<unknown>('/api/item', { method: 'POST', data });

/** Rejects when the platform does not allow the item to be changed like this. */
export const checkAgainUpdate = (data: {
  name: string;
  imageList: string[];
  itemId: Id;
  mainImage?: string;
  supportReturn: '1';
}) => request<unknown>('/api/item/check-again-update', { method: 'POST', data });

export const editItem = (data: SupplierItemEditPayload) =>
  request<unknown>('/api/item/all', { method: 'PUT', data });

export const serverItemDetail = (itemId: Id) =>
  request<SupplierItemDetail>('/api/trade/order/vendor/dashboard/itemDetail', { data: { itemId } });

export const serverOperatorPublishList = (itemId: Id) =>
  request<OperatorPublishList>('/api/trade/order/vendor/dashboard/operatorPublishList', {
    data: { itemId },
  });

export const publishedAreaSkus = (itemId: Id) =>
  requestList<AreaSkuGroup>('/api/trade/order/vendor/dashboard/publishedAreaSkus', {
    data: { itemId },
  });

/** Releases an item to operators. Truthy when that worked. */
export const batchPublishItems = (itemId: Id, operatorIds: readonly Id[]) =>
  request<unknown>('/api/item/item/batch-publish-items', {
    method: 'POST',
    data: { itemId, itemIdSet: [itemId], operatorIdSet: operatorIds.map(String) },
  });

/** `error` says why the item's sale can't be stopped or resumed now. */
export const offShelfCheck = (itemId: Id) =>
  request<{ error?: string | null }>('/api/item/vendor/offShelfCheck', {
    method: 'POST',
    data: { itemIdSet: [itemId] },
  });

export type SaleSwitch = Pick<SupplierItemDetail, 'version'> & { itemId: Id };

export const stopSelling = (data: SaleSwitch) =>
  request<unknown>('/api/item/vendor/stop-selling', { method: 'POST', data });

export const resumeSelling = (data: SaleSwitch) =>
  request<unknown>('/api/item/vendor/resume-selling', { method: 'POST', data });

export const searchInventory = (skuId: Id) =>
  requestList<InventoryRow>('/api/ipm/vendor/inventory/queryBySkuId', { data: { skuId } });

export const adjustInventory = (row: InventoryChange) =>
  request<unknown>('/api/ipm/vendor/inventory/adjust', { method: 'POST', data: { params: [row] } });

/** Truthy while the supplier's account at the back office has its first password. */
export const getShowIsInitialPassword = (mobile = '') =>
  request<unknown>('/api/user/web/login/vendor/query/isInitialPassword', { data: { mobile } });
