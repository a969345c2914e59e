import type { Design } from '../pictures/labels';
import type { Motif } from '../pictures/motifs';
import type { PackingName } from '../pictures/packings';

/** What the platform sells and who sells it. All money is in whole fen. */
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
  /** Districts that it serves besides its own. */
  otherRegionIds?: number[];
  /** The mall with which the home begins: 1 the recommended one, 2 the local one, 0 has no switch. */
  mallSwitch: 0 | 1 | 2;
  /** Takes new shops in by their name alone: they are certified at once. */
  isOpenToAll?: boolean;
  /** Has designed a home of its own. */
  hasHome: boolean;
  /** The QR code of the chat group of its shops. */
  groupPicture?: string;
  /** Its own seat in the customer-service chat. */
  chatAgent?: string;
  salesman?: { name: string; mobile: string };
  factorySalesmen?: { name: string; mobile: string; avatar?: string }[];
};

/** Goods leave from a warehouse: each order is packed in one. */
export type Warehouse = {
  /** "W" and the operator's id, for a vendor "-" and his id behind it. */
  code: string;
  name: string;
  operatorId: number;
  /** The supplier whose shop this is; the operator's own warehouse has none. */
  vendorId?: number;
  /** Below this sum it sends nothing. */
  minAmount: number;
  freight: Freight;
};

/** `fee` for each order that stays below `freeFrom`. */
export type Freight = {
  fee: number;
  freeFrom: number;
  /** Paid to the driver, not with the order. */
  isCollect?: boolean;
  isWaivedForMembers?: boolean;
};

export type Vendor = { id: number; name: string; address: string };
export type Brand = {
  id: number;
  name: string;
  hasLogo: boolean;
  slogan: string;
  /** How its logo and its labels look. */
  motif: Motif;
  colour: string;
  design: Design;
};
export type Category = { id: number; name: string; parentId?: number };

/** What one operator sells a SKU for, and how much of it the seeds put on his shelf. */
export type Listing = {
  price: number;
  /** For members; others see it as an offer. */
  memberPrice?: number;
  stock: number;
  /** The operator has taken it off his shelves. */
  isOff?: boolean;
};

export type Sku = {
  /** An only SKU has the id of its goods; of several, 2000011 is the first of 200001. */
  id: number;
  /** One value for each attribute of the goods, in their order. */
  values: string[];
  barcode: string;
  /** Suggested price of a piece in the shop, and what a piece is called there. */
  retailPrice: number;
  retailUnit?: string;
  /** What its supplier has set since: the least that he wants for a unit, and what shops pay. */
  basePrice?: number;
  price?: number;
  /** Where it looks otherwise than the goods: a taste, a colour. */
  look?: Look;
  /** By operator; who is not named does not sell it. */
  listings: Record<number, Listing>;
};

export type Goods = {
  id: number;
  categoryId: number;
  brandId: number;
  brand: string;
  name: string;
  /** A line of praise under the name. */
  advertise?: string;
  /** What one unit holds, and the unit in which shops order. */
  spec: string;
  unit: string;
  attributes: { name: string; values: { value: string; remark?: string }[] }[];
  skus: Sku[];
  /** The supplier who sends it himself; without one it lies in the operator's warehouse. */
  vendorId?: number;
  minQuantity: number;
  /** Ordered in multiples of `minQuantity`, not from it on. */
  isMultiple?: boolean;
  /** Most pieces in one order. */
  orderLimit?: number;
  /** 1 on sale, −1 taken off the shelves, −2 paused. */
  status: 1 | -1 | -2;
  /** Can't be had in this district, whatever lies on the shelf. */
  soldOutRegionId?: number;
  /** Not sold to this district at all: its page has no price there. */
  closedRegionId?: number;
  /** Shown, yet not for sale. */
  isHidden?: boolean;
  /** Nationwide goods are settled apart from regional ones. */
  isNationwide?: boolean;
  isNotReturnable?: boolean;
  /** Nothing is packed: it is read on a screen. */
  isEbook?: boolean;
  /** A membership for so many days: hidden, yet sold by the member centre; nothing is sent. */
  membershipDays?: number;
  /** A gift set: the buyer names who gets one each, and it is sent to them. */
  isGift?: boolean;
  /** A brand bundle: SKUs of other goods, sold as one. */
  parts?: { skuId: number; quantity: number }[];
  /** Goods of one series name each other. */
  seriesId?: number;
  pictureCount?: number;
  video?: string;
  parameters?: { group: string; rows: [name: string, value: string, id?: number][] }[];
  introduction?: string;
  look: Look;
  /** Counts the changes that its supplier has made. */
  version?: number;
  /** What its supplier sent up, the main picture first: paths on this server. */
  pictures?: string[];
  /** Belongs to others of its supplier, who looks after them at his computer. */
  group?: string;
};

/** What pictures show: the packing, what is drawn on it, and its main colour. */
export type Look = { packing: PackingName; motif: Motif; colour: string };
