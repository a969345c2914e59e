import { sameContent } from '@/components/form/path';
import {
  type BackCategory,
  type CategoryAttribute,
  editItem,
  getAncestors,
  getAttribute,
  getEditGoods,
  getGoodsInfo,
  postItem,
  type SupplierItemEditPayload,
  type SupplierItemEditRecord,
  type SupplierItemPayload,
} from '@/domain/supplier/goodsApi';
import type { ScreenProps } from '@/kernel/routes';
import { sendAndAsk } from '@/kernel/useSendOnce';
import { askedAttributes } from './goodsForm';

/** Tells the name of new goods to the supplier's list. */
export const GOODS_CREATED = 'goodsCreated';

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

/** Creates goods once, also when it is called again as its answer was lost. */
export async function createGoods(payload: SupplierItemPayload, isRepeated: boolean) {
  const { name, mainImage } = payload.item;
  const isThere = async () => {
    // Those that nobody has bought yet come first.
    const { data } = await getGoodsInfo({ pageNo: 1, name, sortField: '2' });
    // Each form sends up pictures of its own.
    return data.some((goods) => goods.mainImage === mainImage);
  };
  if (!isRepeated || !(await isThere())) await sendAndAsk(() => postItem(payload), isThere);
}

/** What a form changes of goods. */
function contentOf(
  { name, brandName, unit, mainImage, otherAttributes }: SupplierItemEditRecord['itemInfo'],
  images: SupplierItemEditRecord['imageList'],
  [sku]: NonNullable<SupplierItemEditRecord['skuInfoList']>,
) {
  const { barcode, originalPriceUnit, extraPrice } = sku ?? {};
  return {
    name,
    brandName,
    unit,
    mainImage,
    otherAttributes,
    images,
    barcode,
    originalPriceUnit,
    extraPrice,
  };
}

const contentIn = ({ itemInfo, imageList, skuInfoList }: SupplierItemEditRecord) =>
  contentOf(itemInfo, imageList, skuInfoList ?? []);

/** Whether another window or phone has changed them meanwhile. */
export const areChanged = (one: SupplierItemEditRecord, other: SupplierItemEditRecord) =>
  !sameContent(contentIn(one), contentIn(other));

export const saveGoods = (itemId: number, payload: SupplierItemEditPayload) =>
  sendAndAsk(
    () => editItem(payload),
    async () => {
      const { itemParam, itemDetailParam, skuParamList } = payload;
      return sameContent(
        contentIn(await getEditGoods(itemId)),
        contentOf(itemParam, itemDetailParam.images, skuParamList),
      );
    },
  );
