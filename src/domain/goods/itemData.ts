import type { Id } from '@/kernel/id';
import {
  getCommentSummary,
  getItemBaseInfo,
  getItemDynamicInfo,
  type ItemDynamicQuery,
} from './api';
import {
  formatProviderDynamicData,
  formatProviderStaticData,
  type ItemDynamicData,
  type ItemStaticData,
  type SkuInfo,
} from './shapeItem';

/** Loads what is the same for all SKUs of an item; an empty record if there is no such item. */
export async function getItemComboStaticInfo(
  itemId: Id | undefined,
  operatorId: Id | undefined,
  withComments = true,
): Promise<{ itemStaticData?: ItemStaticData }> {
  if (!itemId || !operatorId) return {};
  const comments = withComments
    ? // Goods can be bought even if their comments fail to load.
      getCommentSummary(itemId).catch(() => null)
    : null;
  const render = await getItemBaseInfo(itemId, operatorId);
  if (!render) return {};
  const itemCommentData = (await comments) ?? {};
  const itemStaticData = formatProviderStaticData({ itemStaticData: render, itemCommentData });
  return itemStaticData ? { itemStaticData } : {};
}

/** Price, stock and promotions of the SKU with which an item opens. */
export async function getItemComboDynamicInfo(
  itemId: Id | undefined,
  operatorId: Id | undefined,
  itemStaticData: ItemStaticData | null | undefined,
  authId?: Id,
  customerId?: Id,
  channelId?: Id,
): Promise<{ itemDynamicData?: ItemDynamicData }> {
  if (!itemId || !operatorId || !itemStaticData) return {};
  const query = { itemId, operatorId, authId, customerId, channelId };
  return { itemDynamicData: await getItemDynamicFormatInfo(query, itemStaticData.skusInfo) };
}

/** Price, stock and promotions of a chosen SKU. */
export async function getItemDynamicFormatInfo(
  query: ItemDynamicQuery,
  skusInfo: SkuInfo[],
): Promise<ItemDynamicData> {
  const render = await getItemDynamicInfo(query);
  return formatProviderDynamicData(render.selectedSkuId, render, skusInfo);
}
