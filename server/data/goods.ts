import { readFileSync } from 'node:fs';
import path from 'node:path';
import type { PackingName } from '../pictures/packings';
import { tasteOf } from '../pictures/tastes';
import { brands } from './brands';
import { covering } from './partnerships';
import { providersWithoutMall } from './providers';
import { bundles, special } from './specialGoods';
import type { Category, Goods, Listing, Look, Sku } from './types';

export const categories: Category[] = [];

const CAMERA_CODE = '6901028075831';
const fen = (yuan: string | undefined) => Math.round(Number(yuan) * 100);

/** Reads `goods.txt`. Each line is a category, goods of the category above, a comment, or empty. */
function read(): Goods[] {
  const found: Goods[] = [];
  const lines = readFileSync(path.join(__dirname, 'goods.txt'), 'utf8').split('\n');
  for (const line of lines) {
    const [, id = '', rest = ''] = /^(\d+) (.+)$/.exec(line) ?? [];
    if (id.length === 6) found.push(goodsOf(Number(id), rest));
    else if (id) categories.push({ id: Number(id), name: rest, parentId: parentOf(id) });
  }
  return found;
}

/** The parent of a category is the last one before it with a shorter id. */
const parentOf = (id: string) =>
  categories.findLast((above) => String(above.id).length < id.length)?.id;

function goodsOf(id: number, line: string): Goods {
  const columns = line.split('|').map((column) => column.trim());
  const [name = '', brandName, packed = '', price, retail, drawn = '', choices, only] = columns;
  const brand = brands.find((each) => each.name === brandName);
  const categoryId = categories.at(-1)?.id;
  if (!brand || !categoryId) throw new Error(`no brand or category for goods ${id}`);
  const [spec = '', unit = ''] = packed.split('/');
  const vendorId = brand.name === '绿源' ? 20005 : undefined;
  const base = {
    id,
    vendorId,
    price: fen(price),
    retailPrice: fen(retail),
    look: lookOf(drawn, name + (choices ?? '')),
  };
  const attributes = choices
    ? choices.split(';').map(attributeOf)
    : [{ name: '规格', values: [{ value: spec, factor: 1 }] }];
  const goods: Goods = {
    id,
    categoryId,
    brandId: brand.id,
    brand: brand.name,
    name: `${brand.name} ${name}`,
    advertise: brand.slogan,
    spec,
    unit,
    attributes: attributes.map((each) => ({
      name: each.name,
      values: each.values.map(({ value }) => ({ value })),
    })),
    skus: skusOf(base, attributes, Number(only?.slice(1)) || undefined),
    vendorId,
    minQuantity: base.price < 6000 && id < 200000 ? 2 : 1,
    status: 1,
    pictureCount: 2 + (id % 3),
    look: base.look,
  };
  return { ...goods, ...special[id]?.(goods) };
}

/** Reads a look such as "bottle lemon #C8782E". What is missing in it follows from the name. */
function lookOf(drawn: string, name: string): Look {
  const [packing, ...more] = drawn.split(' ');
  const colour = more.find((word) => word.startsWith('#'));
  const motif = more.find((word) => word !== colour);
  const taste = colour && motif ? undefined : tasteOf(name);
  return {
    packing: packing as PackingName,
    motif: (motif as Look['motif']) ?? taste?.motif ?? 'drop',
    colour: colour ?? taste?.colour ?? '#3F86C9',
  };
}

type Attribute = { name: string; values: { value: string; factor: number }[] };

/** Reads an attribute from a text such as "规格 330ml/500ml×1.25". */
function attributeOf(text: string): Attribute {
  const [name = '', values = ''] = text.trim().split(' ');
  return {
    name,
    values: values.split('/').map((choice) => {
      const [value = '', factor = '1'] = choice.split('×');
      return { value, factor: Number(factor) };
    }),
  };
}

type Base = { id: number; vendorId?: number; price: number; retailPrice: number; look: Look };

function skusOf(base: Base, attributes: Attribute[], only?: number) {
  const { id, price, retailPrice, look } = base;
  let choices: { values: string[]; factor: number }[] = [{ values: [], factor: 1 }];
  for (const { values } of attributes)
    choices = choices.flatMap((choice) =>
      values.map(({ value, factor }) => ({
        values: [...choice.values, value],
        factor: choice.factor * factor,
      })),
    );
  return choices.map(({ values, factor }, at): Sku => {
    const skuId = choices.length === 1 ? id : id * 10 + at + 1;
    const taste = choices.length > 1 ? tasteOf(values.join()) : undefined;
    return {
      id: skuId,
      values,
      barcode: id === 100101 ? CAMERA_CODE : barcodeOf(skuId),
      retailPrice: Math.round(retailPrice * factor),
      look: taste && { ...look, colour: taste.colour, motif: taste.motif ?? look.motif },
      listings: {
        ...listingsOf(skuId, Math.round(price * factor), only),
        ...listingsWithoutMall(base, Math.round(price * factor)),
      },
    };
  });
}

/** Makes a bar code of thirteen digits. The last one is the check digit. */
function barcodeOf(skuId: number) {
  const digits = `69${String(skuId).padStart(10, '20')}`;
  const sum = [...digits].reduce((all, digit, at) => all + Number(digit) * (at % 2 ? 3 : 1), 0);
  return digits + ((10 - (sum % 10)) % 10);
}

/** The price and stock of a SKU at each operator. Two of them sell only some of the goods. */
function listingsOf(skuId: number, price: number, only?: number): Record<number, Listing> {
  const listing = (percent: number, step: number): Listing => ({
    price: Math.round((price * percent) / 1000) * 10,
    // One SKU in twenty-one is sold out.
    stock: (skuId + step) % 21 === 14 ? 0 : 60 + ((skuId * 37 + step * 53) % 400),
  });
  if (only) return { [only]: listing(100, 0) };
  // Written as one literal, as adding these keys one by one is slow.
  const all: Record<number, Listing> = {
    1: listing(100, 0),
    1001: listing(100, 0),
    1002: listing(95 + (skuId % 11), 2),
    1003: listing(94 + (skuId % 9), 3),
    1004: listing(97 + (skuId % 8), 4),
  };
  // Goods that show a special state are always in stock, and have only some operators.
  const isSpecial = /^2000/.test(String(skuId));
  if (isSpecial) for (const each of Object.values(all)) each.stock = 300;
  if (isSpecial || skuId % 4 === 3) delete all[1002];
  if (isSpecial || skuId % 3 === 0) delete all[1003];
  return all;
}

const allWithoutMall = providersWithoutMall.map(({ sellerId }) => sellerId);
const partnersWithoutMall = allWithoutMall.filter((id) => covering.has(id));

/** Operators without a mall sell the goods of their suppliers, and every seventh of the others. */
function listingsWithoutMall({ id, vendorId }: Base, price: number): Record<number, Listing> {
  const isSold = vendorId || (id < 200000 && id % 7 === 0);
  if (!isSold) return {};
  return Object.fromEntries(
    (vendorId ? partnersWithoutMall : allWithoutMall).map((operatorId) => [
      operatorId,
      { price: Math.round((price * (95 + (operatorId % 9))) / 1000) * 10, stock: 400 },
    ]),
  );
}

const single = read();
const skus = new Map(single.flatMap((goods) => goods.skus.map((sku) => [sku.id, { goods, sku }])));

/** The goods that have this SKU, as they are at the start. */
export const seedSku = (skuId: number) => skus.get(skuId);

/** Makes a bundle, which costs less than its parts. */
function bundleOf([id, name, percent, ...parts]: (typeof bundles)[number]): Goods {
  const found = parts.map(([skuId, quantity]) => {
    const part = skus.get(skuId);
    if (!part) throw new Error(`no SKU ${skuId} for bundle ${id}`);
    return { ...part, quantity };
  });
  const [first] = found;
  if (!first) throw new Error(`an empty bundle: ${id}`);
  const sum = (priceOf: (sku: Sku) => number) =>
    found.reduce((all, { sku, quantity }) => all + priceOf(sku) * quantity, 0);
  const listingAt = (operatorId: number): Listing => ({
    price: Math.round((sum((sku) => sku.listings[operatorId]?.price ?? 0) * percent) / 1000) * 10,
    stock: 0,
  });
  return {
    ...first.goods,
    id,
    name,
    advertise: `${found.length}款一起买，比单买省${100 - percent}%`,
    spec: '1组',
    unit: '组',
    attributes: [{ name: '规格', values: [{ value: '1组' }] }],
    skus: [
      {
        id,
        values: ['1组'],
        barcode: barcodeOf(id),
        retailPrice: sum((sku) => sku.retailPrice),
        listings: { 1: listingAt(1), 1001: listingAt(1001), 1004: listingAt(1004) },
      },
    ],
    parts: parts.map(([skuId, quantity]) => ({ skuId, quantity })),
    vendorId: undefined,
    minQuantity: 1,
    pictureCount: 1,
    ...special[id]?.(first.goods),
  };
}

/** All goods of the platform. The listings of their SKUs tell who sells them. */
export const goods: Goods[] = [...single, ...bundles.map(bundleOf)];

/** The first-level category to which a category belongs. */
export function shelfOf(categoryId: number): number {
  const above = categories.find(({ id }) => id === categoryId)?.parentId;
  return above ? shelfOf(above) : categoryId;
}

/** The ids of a category and of all below it. */
export function categoryIdsBelow(categoryId: number): Set<number> {
  const ids = new Set([categoryId]);
  for (const { id, parentId } of categories) if (parentId && ids.has(parentId)) ids.add(id);
  return ids;
}

/** The goods in a category and in those below it, as they are at the start. */
export function goodsBelow(categoryId: number): Goods[] {
  const ids = categoryIdsBelow(categoryId);
  return goods.filter((item) => ids.has(item.categoryId));
}
