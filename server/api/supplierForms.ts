/*
 * Turns a supplier's goods into the record that his edit form shows, and submitted forms back into
 * goods. Creating and editing share their checks: contentOf converts what concerns the goods as a
 * whole, pricesOf what concerns a SKU, and editGoods receives the result. Both throw before
 * editGoods is called, so a refused form changes nothing. Pictures leave with the origin in front,
 * but are stored as paths only.
 */
import type {
  SupplierItemEditPayload,
  SupplierItemEditRecord,
  SupplierItemPayload,
} from '@/supplier/goodsApi';
import { Refusal, type Routes } from '../call';
import { brands } from '../data/brands';
import { attributesOf, BASIC } from '../data/categoryAttributes';
import { categories } from '../data/goods';
import type { Goods, Sku } from '../data/types';
import { backCategoriesOf, backCategoryPath } from '../rules/goods/backCategories';
import { pieceOf } from '../rules/goods/items';
import {
  basePriceOf,
  editGoods,
  findOwnGoods,
  ownPriceOf,
  versionOf,
} from '../rules/suppliers/supply';
import { attributesIn, mainPicture } from './supplierGoods';
import { supplierOf } from './supplierHub';

/** The form of these goods gets attributes without names, so that it has to find them in the category. */
const NAMELESS = 201903;

/** The forms in which suppliers create and edit goods. */
export const supplierFormRoutes: Routes = {
  'GET /api/seller/item/edit/{id}/v2': (call): SupplierItemEditRecord => {
    const goods = findOwnGoods(call.state, supplierOf(call).id, call.params.id);
    // The first picture goes out as mainImage, so only the rest is listed here. Goods without
    // stored pictures get drawn views instead.
    const further = goods.pictures?.slice(1) ?? drawnViews(goods);
    return {
      imageList: further.map((path) => ({ url: call.origin + path })),
      itemInfo: {
        id: goods.id,
        categoryId: backCategoriesOf(goods.categoryId).at(-1)?.id ?? goods.categoryId,
        mainImage: mainPicture(call, goods),
        name: goods.name,
        brandName: goods.brand,
        unit: goods.unit,
        version: versionOf(goods),
        advertise: goods.advertise,
        videoUrl: goods.video,
        extra: {
          supportOverlay: goods.isMultiple ? '1' : '0',
          supportReturn: goods.isNotReturnable ? '0' : '1',
          orderLimit: goods.orderLimit,
        },
        otherAttributes: goods.parameters?.map(({ group, rows }) => ({
          ...(goods.id !== NAMELESS && { group }),
          managed: null,
          otherAttributes: rows.map(([attrKey, attrVal, id]) =>
            goods.id === NAMELESS && attributesOf(goods.categoryId).some((each) => each.id === id)
              ? { id, attrVal }
              : { group, id, attrKey, attrVal },
          ),
        })),
      },
      skuInfoList: goods.skus.map((sku) => ({
        id: sku.id,
        attributes: attributesIn(goods, sku),
        barcode: sku.barcode,
        originalPriceUnit: pieceOf(goods),
        extra: { minQuantity: goods.minQuantity },
        extraPrice: {
          defaultBasePrice: basePriceOf(sku),
          defaultPrice: ownPriceOf(sku),
          defaultOriginalPrice: sku.retailPrice,
        },
      })),
    };
  },

  'POST /api/item': (call) => {
    const vendor = supplierOf(call);
    if (!call.state.vendors.has(vendor.id)) throw new Refusal('请先完善资质信息');
    const { item, itemDetail, skus } = call.body as SupplierItemPayload;
    // New goods get one SKU, made from the first that the form sends.
    const [sku] = skus;
    if (!sku) throw new Refusal('请填写商品规格');
    // The groups are flattened because required attributes are looked up by id, whatever group
    // they came in.
    const told = item.otherAttributes.flatMap((group) => group.otherAttributes);
    const path = backCategoryPath(item.categoryId);
    // The buyers' category, as suppliers' categories have more levels.
    const known = categories.findLast(({ id }) => path.some((each) => each.id === id));
    if (path.length < 3 || !known) throw new Refusal('请选择三级类目');
    // An attribute sent with an empty value counts as missing, just like one that wasn't sent.
    const missing = attributesOf(known.id).find(
      ({ id, required }) => required && !told.some((each) => each.id === id && each.attrVal),
    );
    // Other required attributes may be missing, as the supplier can remove them from his form.
    if (missing?.group === BASIC) throw new Refusal(`请填写${missing.name}`);
    // One above the highest id in use. The only SKU gets the same id, by which stock requests
    // later find the goods.
    const id = Math.max(...call.state.goods.keys()) + 1;
    // An empty unit becomes pcs too, hence || and not ??. The result goes into contentOf as well,
    // so that unit, spec and SKU value agree, for example pcs and 1pcs.
    const unit = item.unit || 'pcs';
    editGoods(call.state, {
      ...contentOf({ ...item, unit }, itemDetail.images),
      id,
      categoryId: known.id,
      vendorId: vendor.id,
      introduction: [{ url: item.mainImage }, ...itemDetail.images]
        .map(({ url }) => `<img src="${url}">`)
        .join(''),
      spec: `1${unit}`,
      attributes: [{ name: '规格', values: [{ value: `1${unit}` }] }],
      minQuantity: sku.extra.minQuantity,
      status: 1,
      look: { packing: 'box', motif: 'drop', colour: '#3F86C9' },
      skus: [{ id, values: [`1${unit}`], listings: {}, ...pricesOf(sku) }],
    });
    return id;
  },

  'POST /api/item/check-again-update': (call) => {
    const { itemId, name, mainImage } = call.body;
    // The goods themselves aren't needed: the call matters for its refusal if they aren't the
    // supplier's own. Nothing is stored by this route.
    findOwnGoods(call.state, supplierOf(call).id, itemId);
    checkHead({ name, mainImage });
    return true;
  },

  'PUT /api/item/all': (call) => {
    const { itemParam, itemDetailParam, skuParamList } = call.body as SupplierItemEditPayload;
    const before = findOwnGoods(call.state, supplierOf(call).id, itemParam.id);
    // Each SKU sent is laid over the stored one with its id, so that fields unknown to the form,
    // such as listings, survive. Ids that the goods don't have vanish through the empty array, and
    // so do stored SKUs that the form leaves out.
    const skus = skuParamList.flatMap((param) => {
      const sku = before.skus.find(({ id }) => id === param.id);
      return sku ? { ...sku, ...pricesOf(param) } : [];
    });
    if (!skus.length) throw new Refusal('请填写商品规格');
    // The order of the spreads matters: contentOf returns its keys even when they are undefined
    // and so clears old values, while id, category and seller stay as they were.
    editGoods(call.state, {
      ...before,
      ...contentOf(itemParam, itemDetailParam.images),
      minQuantity: (skuParamList[0]?.extra as { minQuantity?: number })?.minQuantity ?? 1,
      skus,
    });
    return true;
  },
};

function checkHead({ name, mainImage }: Head) {
  // A name of nothing but spaces is refused. The length counts the untrimmed text: 255 characters
  // pass, 256 don't.
  if (!name?.trim() || name.length > 255) throw new Refusal('请输入商品名称(255个字以内)');
  if (!mainImage) throw new Refusal('请上传商品图片');
}

type Head = { name?: string; mainImage?: string };

/** What a form says about the goods as a whole. What the form leaves out is deleted. */
function contentOf(item: SupplierItemEditPayload['itemParam'], further: { url: string }[]) {
  checkHead(item);
  // The form sends only the brand's name, so it must match exactly to yield the id.
  const brand = brands.find(({ name }) => name === item.brandName);
  if (!brand) throw new Refusal('请选择品牌');
  const extra = item.extra as Extra | undefined;
  // Switches come as text, and only '1' means yes. Without extra, isMultiple is false and
  // isNotReturnable is true.
  return {
    name: item.name ?? '',
    brand: brand.name,
    brandId: brand.id,
    unit: item.unit ?? 'pcs',
    advertise: item.advertise as string | undefined,
    video: item.videoUrl as string | undefined,
    isMultiple: extra?.supportOverlay === '1',
    isNotReturnable: extra?.supportReturn !== '1',
    orderLimit: extra?.orderLimit,
    pictures: [item.mainImage ?? '', ...further.map(({ url }) => url)].map(pathIn),
    pictureCount: further.length,
    parameters: item.otherAttributes?.map(({ group = '', otherAttributes }) => ({
      group,
      rows: otherAttributes.map(({ attrKey, attrVal, id }): [string, string, number?] => [
        attrKey ?? '',
        attrVal ?? '',
        id,
      ]),
    })),
  } satisfies Partial<Goods>;
}

type Extra = { supportOverlay?: string; supportReturn?: string; orderLimit?: number };

const pathIn = (url: string) => new URL(url, 'http://localhost').pathname;

/**
 * Numbering starts at 2, as the main picture is the first: goods 100120 with a pictureCount of 2
 * get 100120-2.svg and 100120-3.svg.
 */
const drawnViews = ({ id, pictureCount = 1 }: Goods) =>
  Array.from({ length: pictureCount }, (_, at) => `/pictures/goods/${id}-${at + 2}.svg`);

type SkuForm = Pick<
  SupplierItemPayload['skus'][number],
  'extraPrice' | 'barcode' | 'originalPriceUnit'
>;

/**
 * Checks a SKU's barcode and prices and renames the fields for storage. Missing prices count as 0,
 * which is refused for the base price but kept for the retail price.
 */
function pricesOf({ extraPrice, barcode, originalPriceUnit }: Partial<SkuForm>) {
  const { defaultBasePrice = 0, defaultPrice = 0, defaultOriginalPrice = 0 } = extraPrice ?? {};
  if (!/^\d+$/.test(barcode ?? '')) throw new Refusal('请输入正确的条形码');
  const prices = [defaultBasePrice, defaultPrice, defaultOriginalPrice];
  // Number.isSafeInteger refuses text, NaN and fractions as well, so 12.5 fails here.
  if (!prices.every((price) => Number.isSafeInteger(price) && price >= 0))
    throw new Refusal('价格格式不正确');
  if (!defaultBasePrice) throw new Refusal('底价不能为0');
  // Equal prices are refused too: with a base price of 5000 the lowest price is 5001.
  if (defaultPrice <= defaultBasePrice) throw new Refusal('售价必须大于底价!');
  return {
    barcode: barcode ?? '',
    retailUnit: originalPriceUnit || undefined,
    basePrice: defaultBasePrice,
    price: defaultPrice,
    retailPrice: defaultOriginalPrice,
  } satisfies Partial<Sku>;
}
