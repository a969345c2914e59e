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
    /** The newest goods that their supplier has made: his list, which may have to be opened first, shows them. */
    createdGoods: { name: string; at: number };
  }
}

/** What the form of goods is made from. */
export type GoodsSheet = {
  /** The first level first. */
  categories: Partial<BackCategory>[];
  /** Those that the form asks for. */
  attributes: CategoryAttribute[];
  /** Goods that exist, as they are, and all attributes of their category. */
  edited?: { itemId: number; record: SupplierItemEditRecord; inCategory: CategoryAttribute[] };
};

type Params = ScreenProps<'SupplierGoodsCreatePage'>['route']['params'];

const loadAttributes = async (categoryId: number) =>
  (await getAttribute(categoryId)).flatMap(({ categoryAttributes }) => categoryAttributes);

/** A category with all above it, for their names: without them the form does its work, too. */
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

/** What a form tells of goods, as it is sent and as the platform keeps it. */
export const contentOf = (
  { name, brandName, unit, mainImage, otherAttributes }: Content['itemInfo'],
  images: Content['imageList'],
  [{ barcode, originalPriceUnit, extraPrice } = {}]: NonNullable<Content['skuInfoList']>,
) => ({
  ...{ name, brandName, unit, mainImage, images },
  // What else stands beside a value is the platform's own.
  attributes: (otherAttributes ?? [])
    .flatMap((group) => group.otherAttributes ?? [])
    .map(({ id, group, attrVal }) => ({ id, group, attrVal })),
  ...{ barcode, originalPriceUnit, extraPrice },
});

const contentIn = ({ itemInfo, imageList, skuInfoList }: Content) =>
  contentOf(itemInfo, imageList, skuInfoList ?? []);

/** Whether another window or phone has changed them: they are now as none of those `known`. */
export const areChanged = (known: readonly Content[], now: Content) =>
  !known.some((one) => sameContent(contentIn(one), contentIn(now)));

/** Goods that were made from this form: each sends up pictures of its own. */
export async function findMade({ name, images: [mainImage] = [] }: GoodsFormData) {
  // Those that nobody has bought yet come first.
  const { data } = await getGoodsInfo({ pageNo: 1, name, sortField: '2' });
  return data.filter((goods) => holdsAll(goods, { mainImage }));
}

export const readContent = async ({ id }: { id: number }) => contentIn(await getEditGoods(id));
