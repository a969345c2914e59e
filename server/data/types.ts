import type { Design } from '../pictures/labels';
import type { Motif } from '../pictures/motifs';
import type { PackingName } from '../pictures/packings';

/** Types for goods and for those who sell them. All money is in whole fen. */
export type Operator = {
  sellerId: number;
  sellerName: string;
  location: {
    provinceId: number;
    province: string;
    cityId: number;
    city: string;
    regionId: number;
    region: string;
  };
  /** The ids of districts that it serves besides its own. */
  otherRegionIds?: number[];
  /** The mall that the home shows first: 1 the recommended, 2 the local one. 0: there is only one. */
  mallSwitch: 0 | 1 | 2;
  /** Certifies new shops at once; they only give their name. */
  isOpenToAll?: boolean;
  /** The operator has designed his own home. */
  hasHome: boolean;
  /** The QR code of the operator's chat group. */
  groupPicture?: string;
  /** The operator's agent in the customer-service chat. */
  chatAgent?: string;
  salesman?: { name: string; mobile: string };
  factorySalesmen?: { name: string; mobile: string; avatar?: string }[];
};

/** A warehouse. The goods of an order come from one. */
export type Warehouse = {
  /** "W" and the operator's id. For a supplier's warehouse, "-" and his id follow. */
  code: string;
  name: string;
  operatorId: number;
  /** The supplier to whom the warehouse belongs; missing for the operator's own. */
  vendorId?: number;
  /** The smallest sum for which the warehouse sends an order. */
  minAmount: number;
  freight: Freight;
};

/** The freight of an order is `fee`, or nothing from the sum `freeFrom` on. */
export type Freight = {
  fee: number;
  freeFrom: number;
  /** Paid to the driver instead of with the order. */
  isCollect?: boolean;
  isWaivedForMembers?: boolean;
};

export type Vendor = { id: number; name: string; address: string };
export type Brand = {
  id: number;
  name: string;
  hasLogo: boolean;
  slogan: string;
  /** The design of its logo and labels. */
  motif: Motif;
  colour: string;
  design: Design;
};
export type Category = { id: number; name: string; parentId?: number };

/** The price of a SKU at one operator, and the stock with which he starts. */
export type Listing = {
  price: number;
  /** The price for members. Others see it as an offer. */
  memberPrice?: number;
  stock: number;
  /** The operator has delisted the goods. */
  isOff?: boolean;
};

export type Sku = {
  /** A single SKU has the id of its goods. Otherwise a digit follows: 2000011 is the first SKU of 200001. */
  id: number;
  /** The value of each attribute, in the order of the goods' attributes. */
  values: string[];
  barcode: string;
  /** The suggested retail price of a piece, and the unit that it is for. */
  retailPrice: number;
  retailUnit?: string;
  /** Set by the supplier later: the lowest price that he accepts for a unit, and the price for shops. */
  basePrice?: number;
  price?: number;
  /** Set if it looks different from the goods, because of its taste or colour. */
  look?: Look;
  /** The listings by operator. An operator without one doesn't sell the SKU. */
  listings: Record<number, Listing>;
};

export type Goods = {
  id: number;
  categoryId: number;
  brandId: number;
  brand: string;
  name: string;
  /** A short advertising text below the name. */
  advertise?: string;
  /** The content of a unit, and the unit in which shops order. */
  spec: string;
  unit: string;
  attributes: { name: string; values: { value: string; remark?: string }[] }[];
  skus: Sku[];
  /** The supplier, if he sends the goods himself. Otherwise they are in the operator's warehouse. */
  vendorId?: number;
  minQuantity: number;
  /** Only multiples of `minQuantity` can be ordered. */
  isMultiple?: boolean;
  /** The greatest quantity in one order. */
  orderLimit?: number;
  /** 1 on sale, −1 delisted, −2 paused. */
  status: 1 | -1 | -2;
  /** Always sold out in this district. */
  soldOutRegionId?: number;
  /** Not sold in this district: there the goods have no price. */
  closedRegionId?: number;
  /** Shown, but not for sale. */
  isHidden?: boolean;
  /** Goods of the whole country, which can't be in one order with regional ones. */
  isNationwide?: boolean;
  isNotReturnable?: boolean;
  /** An e-book, which isn't delivered. */
  isEbook?: boolean;
  /** A membership for this many days. It is hidden, sold by the member centre only, and not delivered. */
  membershipDays?: number;
  /** A gift set. The buyer names the receivers, who get one each. */
  isGift?: boolean;
  /** The SKUs of a bundle, which are sold as one. */
  parts?: { skuId: number; quantity: number }[];
  /** Goods with the same number are shown as a series. */
  seriesId?: number;
  pictureCount?: number;
  video?: string;
  parameters?: { group: string; rows: [name: string, value: string, id?: number][] }[];
  introduction?: string;
  look: Look;
  /** Increased with each change by the supplier. */
  version?: number;
  /** Pictures uploaded by the supplier, as paths on this server. The main one comes first. */
  pictures?: string[];
  /** The name of a group of the supplier's goods, which can only be edited at a computer. */
  group?: string;
};

/** The look of goods in pictures: their packing, the drawing on it, and the main colour. */
export type Look = { packing: PackingName; motif: Motif; colour: string };
