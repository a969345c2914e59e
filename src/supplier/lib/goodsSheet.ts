import {
  type BackCategory,
  type CategoryAttribute,
  getAncestors,
  getAttribute,
  getEditGoods,
  getGoodsInfo,
  postItem,
  type SupplierItemEditRecord,
  type SupplierItemPayload,
} from '@/domain/supplier/goodsApi';
import { untellFailure } from '@/kernel/notify';
import { Refusal } from '@/kernel/request';
import type { ScreenProps } from '@/kernel/routes';
import { askedAttributes } from './goodsForm';

/** What the form of goods is made from. */
export type GoodsSheet = {
  /** The first level first. */
  categories: Partial<BackCategory>[];
  attributes: CategoryAttribute[];
  /** Goods that exist, as they are. */
  edited?: { itemId: number; record: SupplierItemEditRecord };
};

type Params = ScreenProps<'SupplierGoodsCreatePage'>['route']['params'];

const loadAttributes = async (categoryId: number) =>
  (await getAttribute(categoryId)).flatMap(({ categoryAttributes }) => categoryAttributes);

/** Nothing where the parameters name neither goods nor a category. */
export async function loadSheet(params: Params): Promise<GoodsSheet | undefined> {
  const { sourcePage, categoryIds, itemId } = params;
  if (sourcePage === 'edit') {
    const record = itemId && (await getEditGoods(itemId));
    if (!itemId || !record) return undefined;
    const { categoryId } = record.itemInfo;
    const [categories, attributes] = await Promise.all([
      getAncestors(categoryId),
      loadAttributes(categoryId),
    ]);
    return {
      categories,
      attributes: askedAttributes(attributes, record),
      edited: { itemId, record },
    };
  }
  if (!categoryIds) return undefined;
  const { levelOne, levelTwo, levelThree } = categoryIds;
  const attributes = await loadAttributes(levelThree.id);
  return {
    categories: [levelOne, levelTwo, levelThree],
    attributes: askedAttributes(attributes),
  };
}

/** Whether the platform has these goods already: each form sends up pictures of its own. */
async function isCreated({ item: { name, mainImage } }: SupplierItemPayload): Promise<boolean> {
  // Those that nobody has bought yet come first.
  const { data } = await getGoodsInfo({ pageNo: 1, name, sortField: '2' });
  return data.some((goods) => goods.mainImage === mainImage);
}

/** Creates goods once, also when it is called again as its answer was lost. */
export async function createGoods(payload: SupplierItemPayload, isRepeated: boolean) {
  if (isRepeated && (await isCreated(payload))) return;
  try {
    await postItem(payload);
  } catch (failure) {
    if (failure instanceof Refusal || !(await isCreated(payload).catch(() => false))) throw failure;
    untellFailure(failure);
  }
}
