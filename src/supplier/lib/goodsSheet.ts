import { sameContent } from '@/components/form/path';
import { type BackCategory, getGoodsInfo } from '@/domain/supplier/goodsApi';
import type { ScreenProps } from '@/kernel/routes';
import { holdsAll } from '@/kernel/sending';
import {
  type CategoryAttribute,
  getAncestors,
  getAttribute,
  getEditGoods,
  type SupplierItemEditRecord,
} from '../goodsApi';
import { askedAttributes, type GoodsFormData } from './goodsForm';

export const GOODS_EDITED = 'goodsEdited';

declare module '@/kernel/storeItems' {
  interface CommonItems {
    /** The goods that a supplier has created last: his list searches for them when it shows. */
    createdGoods: { name: string; at: number };
  }
}

/** What `GoodsForm` needs to know. */
export type GoodsSheet = {
  /** The first level first. */
  categories: Partial<BackCategory>[];
  /** The attributes that the form asks for. */
  attributes: CategoryAttribute[];
  /** Only for an edit: the goods as they are, and all attributes of their category. */
  edited?: { itemId: number; record: SupplierItemEditRecord; inCategory: CategoryAttribute[] };
};

type Params = ScreenProps<'SupplierGoodsCreatePage'>['route']['params'];

const loadAttributes = async (categoryId: number) =>
  (await getAttribute(categoryId)).flatMap(({ categoryAttributes }) => categoryAttributes);

/** A category with all above it. They only show their names, so the form can do without them. */
const loadChain = (categoryId: number) => getAncestors(categoryId).catch(() => []);

/** Nothing where the parameters name neither goods nor a category. */
export async function loadSheet(params: Params): Promise<GoodsSheet | undefined> {
  const { sourcePage, categoryIds, itemId } = params;
  if (sourcePage === 'edit') {
    const record = itemId && (await getEditGoods(itemId));
    if (!itemId || !record) return undefined;
    const { categoryId } = record.itemInfo;
    const [categories, inCategory] = await Promise.all([
      loadChain(categoryId),
      loadAttributes(categoryId),
    ]);
    return {
      categories,
      attributes: askedAttributes(inCategory, record),
      edited: { itemId, record, inCategory },
    };
  }
  if (!categoryIds) return undefined;
  const { levelOne, levelTwo, levelThree } = categoryIds;
  const [chain, attributes] = await Promise.all([
    loadChain(levelThree.id),
    loadAttributes(levelThree.id),
  ]);
  return {
    categories: chain.at(-1)?.id === levelThree.id ? chain : [levelOne, levelTwo, levelThree],
    attributes: askedAttributes(attributes),
  };
}

type Content = SupplierItemEditRecord;

/** What the form tells about goods, in one shape for what is sent and what the platform keeps. */
export const contentOf = (
  { name, brandName, unit, mainImage, otherAttributes }: Content['itemInfo'],
  images: Content['imageList'],
  [{ barcode, originalPriceUnit, extraPrice } = {}]: NonNullable<Content['skuInfoList']>,
) => ({
  ...{ name, brandName, unit, mainImage, images },
  // The other fields of an attribute are the platform's own.
  attributes: (otherAttributes ?? [])
    .flatMap((group) => group.otherAttributes ?? [])
    .map(({ id, group, attrVal }) => ({ id, group, attrVal })),
  ...{ barcode, originalPriceUnit, extraPrice },
});

const contentIn = ({ itemInfo, imageList, skuInfoList }: Content) =>
  contentOf(itemInfo, imageList, skuInfoList ?? []);

/** Whether another window or phone has changed the goods: they equal none of the `known` versions. */
export const areChanged = (known: readonly Content[], now: Content) =>
  !known.some((one) => sameContent(contentIn(one), contentIn(now)));

/** Finds goods that were created from these values, by the main picture: each form uploads its own. */
export async function findMade({ name, images: [mainImage] = [] }: GoodsFormData) {
  // This order begins with goods that nobody has bought yet.
  const { data } = await getGoodsInfo({ pageNo: 1, name, sortField: '2' });
  return data.filter((goods) => holdsAll(goods, { mainImage }));
}

export const readContent = async ({ id }: { id: number }) => contentIn(await getEditGoods(id));
