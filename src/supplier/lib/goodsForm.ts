import { toCents, toYuan } from '@/kernel/money';
import type {
  AttributeEntry,
  AttributeGroup,
  CategoryAttribute,
  SupplierItemEditPayload,
  SupplierItemEditRecord,
  SupplierItemPayload,
} from '../goodsApi';

/** What the form of goods holds. Amounts are in yuan, as typed. */
export type GoodsFormData = {
  name?: string;
  brandName?: string;
  unit?: string;
  /** Addresses, the main picture first. */
  images?: string[];
  barcode?: string;
  defaultBasePrice?: string;
  defaultPrice?: string;
  defaultOriginalPrice?: string;
  originalPriceUnit?: string;
  /** Removed attributes: in the form, they outlast a login that runs out. */
  deletedIds?: readonly number[];
  /** The value of an attribute: see `attributeKey`. */
  [attribute: `attribute-${number}`]: string | undefined;
};

export const attributeKey = ({ id }: { id: number }) => `attribute-${id}` as const;

const entriesOf = ({ itemInfo }: Pick<SupplierItemEditRecord, 'itemInfo'>) =>
  (itemInfo.otherAttributes ?? []).flatMap(({ group, otherAttributes }) =>
    (otherAttributes ?? []).map((entry) => ({ ...entry, group: entry.group ?? group })),
  );

/**
 * The attributes that the form asks for: those that the category requires. Existing goods are asked only for
 * those that have a value; the others stay as they are.
 */
export function askedAttributes(
  attributes: readonly CategoryAttribute[],
  record?: SupplierItemEditRecord,
): CategoryAttribute[] {
  const told = new Set(
    record && entriesOf(record).flatMap((entry) => (entry.attrVal ? entry.id : [])),
  );
  return attributes.filter(({ id, required }) => required && (!record || told.has(id)));
}

export function toFormData(record: SupplierItemEditRecord): GoodsFormData {
  const { itemInfo, imageList, skuInfoList } = record;
  const { mainImage, name, brandName, unit } = itemInfo;
  const { barcode, originalPriceUnit, extraPrice } = skuInfoList?.[0] ?? {};
  const told = entriesOf(record).flatMap(({ id, attrVal }) =>
    id && attrVal ? [[attributeKey({ id }), attrVal]] : [],
  );
  return {
    ...Object.fromEntries(told),
    name,
    brandName,
    unit,
    images: [mainImage, ...(imageList ?? []).map(({ url }) => url)].filter((url) => url != null),
    barcode,
    originalPriceUnit,
    defaultBasePrice: toYuan(extraPrice?.defaultBasePrice),
    defaultPrice: toYuan(extraPrice?.defaultPrice),
    defaultOriginalPrice: toYuan(extraPrice?.defaultOriginalPrice),
  };
}

/** Why goods can't be sold at these prices. */
export function priceProblem({ defaultBasePrice, defaultPrice }: GoodsFormData) {
  if (toCents(defaultBasePrice) <= 0) return '底价不能为0';
  return toCents(defaultPrice) > toCents(defaultBasePrice) ? undefined : '售价必须大于底价!';
}

const pricesOf = (values: GoodsFormData) => ({
  defaultBasePrice: toCents(values.defaultBasePrice),
  defaultPrice: toCents(values.defaultPrice),
  defaultOriginalPrice: toCents(values.defaultOriginalPrice),
});

const furtherImages = ({ images = [] }: GoodsFormData) => images.slice(1).map((url) => ({ url }));

function groupByGroup(entries: readonly AttributeEntry[]): AttributeGroup[] {
  const groups = new Map<string | undefined, AttributeEntry[]>();
  for (const entry of entries) groups.set(entry.group, [...(groups.get(entry.group) ?? []), entry]);
  return [...groups].map(([group, otherAttributes]) => ({ group, managed: null, otherAttributes }));
}

/** New goods with one SKU; `asked` are the attributes that the form still shows. */
export function toItemPayload(
  values: GoodsFormData,
  categoryList: readonly number[],
  asked: readonly CategoryAttribute[],
): SupplierItemPayload {
  const { name = '', brandName = '', unit, images = [], barcode = '', originalPriceUnit } = values;
  return {
    item: {
      name,
      brandName,
      unit: unit || undefined,
      extra: {
        supportOverlay: '0',
        supportReturn: '1',
        categoryList: JSON.stringify(categoryList),
      },
      mainImage: images[0],
      categoryId: categoryList.at(-1) ?? 0,
      otherAttributes: groupByGroup(
        asked.map((attribute) => ({
          group: attribute.group,
          id: attribute.id,
          attrVal: values[attributeKey(attribute)],
          attrKey: attribute.name,
        })),
      ),
      skuAttributes: [],
      deliveryFeeTempId: 0,
    },
    itemDetail: { images: furtherImages(values) },
    skus: [
      {
        attributes: [],
        extra: { minQuantity: 1 },
        skuCode: '',
        barcode,
        enable: true,
        extraPrice: pricesOf(values),
        originalPriceUnit,
      },
    ],
    itemTypeAndAttributeParam: { itemType: 1 },
  };
}

/**
 * Changed goods: what the form doesn't show goes back unchanged, except for deleted attributes. `inCategory`
 * gives the attributes their names, as the goods may come with ids and values only.
 */
export function toEditPayload(
  values: GoodsFormData,
  { itemInfo, skuInfoList }: SupplierItemEditRecord,
  inCategory: readonly CategoryAttribute[],
  asked: readonly CategoryAttribute[],
  deletedIds: readonly number[],
): SupplierItemEditPayload {
  const { name, brandName, unit, images = [], barcode, originalPriceUnit } = values;
  const sku = skuInfoList?.[0] ?? {};
  const change = (entry: AttributeEntry) => {
    if (deletedIds.some((id) => id === entry.id)) return [];
    const named = inCategory.find(({ id }) => id === entry.id);
    const shown = asked.find(({ id }) => id === entry.id);
    return {
      ...entry,
      ...(named && { group: named.group, attrKey: named.name }),
      ...(shown && { attrVal: values[attributeKey(shown)] }),
    };
  };
  return {
    itemDetailParam: { images: furtherImages(values) },
    itemParam: {
      ...itemInfo,
      mainImage: images[0],
      name,
      brandName,
      unit,
      otherAttributes: groupByGroup(entriesOf({ itemInfo }).flatMap(change)),
    },
    skuParamList: [
      {
        ...sku,
        name,
        brandName,
        unit,
        barcode,
        originalPriceUnit,
        extraPrice: { ...sku.extraPrice, ...pricesOf(values) },
      },
    ],
  };
}
