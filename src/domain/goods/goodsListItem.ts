import type { MallGoodsItem, SkuEntry } from './types';

/** Goods with their SKUs in stock, as the restocking lists get them. */
export type GoodsWithSkus = MallGoodsItem & {
  withStockSku?: { skuInfo: SkuEntry }[] | null;
  selectedSkuId?: number;
  beginDate?: string | null;
  supportOverlay?: number;
};

/** The `source` of favourites in answers. Requests number the sources otherwise: see `OWN_SOURCES`. */
const FAVOURITES = 2;

/** An entry of the user's own list says where it comes from. */
export type OwnListEntry<Goods = GoodsWithSkus> = {
  frontItemWithSkuDTO: Goods;
  source?: number;
};

export type GoodsListItem = Omit<GoodsWithSkus, 'withStockSku'> & {
  itemId: number;
  imageUrl?: string;
  originalPrice?: number | null;
  skuList: { skuInfo: SkuEntry }[];
  /** Which of them the row shows. */
  skuIndex: number;
  source?: number;
  /** One of the user's favourites. */
  isCollection?: boolean;
  displaySkuRemark?: number;
  displayVendorName?: number;
};

/** Fields of the answer that hold for all its goods. */
type Answer = { displaySkuRemark?: number; displayVendorName?: number };

/** Goods of a restocking list as its cards and its SKU sheet read them. */
export function toGoodsListItem(
  element: GoodsWithSkus | OwnListEntry,
  { displaySkuRemark, displayVendorName }: Answer = {},
): GoodsListItem {
  const isOwn = 'frontItemWithSkuDTO' in element;
  const { withStockSku, beginDate, ...goods } = isOwn ? element.frontItemWithSkuDTO : element;
  const source = isOwn ? element.source : undefined;
  const skuList = withStockSku ?? [];
  const chosen = skuList.findIndex(({ skuInfo }) => skuInfo.id === goods.selectedSkuId);
  return {
    ...goods,
    itemId: goods.itemId ?? goods.id,
    imageUrl: goods.mainImage,
    note: beginDate,
    price: goods.lowPrice,
    originalPrice: skuList[chosen]?.skuInfo.price ?? goods.highPrice,
    skuList,
    skuIndex: Math.max(0, chosen),
    source,
    isCollection: source === FAVOURITES,
    displaySkuRemark,
    displayVendorName,
  };
}
