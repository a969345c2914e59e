import { follow } from '@/domain/buying/adds';
import { addToCart, canAddToCart } from '@/domain/buying/addToCart';
import { getItemComboDynamicInfo, getItemComboStaticInfo } from '@/domain/goods/itemData';
import type { MallGoodsItem } from '@/domain/goods/types';
import { readOperatorInfo } from '@/domain/session/operatorInfo';
import { NavigationService } from '@/kernel/navigation';
import type { HomeAdLink } from '../api';

/** Opens the goods or the page that a picture of an advertisement links to. */
export async function clickAdToPage({ redirecttype, itemid, url }: HomeAdLink): Promise<void> {
  const { sellerId } = await readOperatorInfo();
  if (!sellerId) return;
  if (redirecttype === 'item' && itemid)
    NavigationService.push('ItemDetail', { itemId: itemid, operatorId: sellerId });
  else if (redirecttype === 'url' && url) NavigationService.navigate('Activity', { path: url });
}

export const idsOf = (itemids: string | undefined): string[] =>
  (itemids ?? '')
    .split(',')
    .map((id) => id.trim())
    .filter(Boolean);

export type AdGoods = { id: string; goods: MallGoodsItem };

/**
 * Pairs the goods of an advertisement with the ids that open and buy them. That is their own id if it was
 * asked for, else the one at the same place in the list. Delisted goods are missing in the answer.
 */
export function pairGoods(itemids: string | undefined, answer: unknown): AdGoods[] {
  const ids = idsOf(itemids);
  if (!Array.isArray(answer)) return [];
  return (answer as MallGoodsItem[]).flatMap((goods, at) => {
    const own = String(goods?.id);
    const id = ids.includes(own) ? own : ids[at];
    return id ? [{ id, goods }] : [];
  });
}

/** Puts goods into the cart without a choice of the SKU, in the smallest quantity. */
export async function addAdGoods({ id, goods }: AdGoods): Promise<void> {
  if (!canAddToCart()) return;
  await follow(goods.name, undefined, async (add) => {
    const { sellerId } = await readOperatorInfo();
    // The request client tells a failure.
    const line = await lineOf(id, sellerId).catch(() => undefined);
    if (line) await addToCart(line, undefined, { toast: '加入购物车成功', add });
  });
}

async function lineOf(id: string, operatorId: number | undefined) {
  const { itemStaticData } = await getItemComboStaticInfo(id, operatorId, false);
  const { itemDynamicData } = await getItemComboDynamicInfo(id, operatorId, itemStaticData);
  const { itemInfo } = itemStaticData ?? {};
  const { sku, price } = itemDynamicData ?? {};
  if (!itemInfo?.itemId || !sku?.id) return undefined;
  return {
    skuId: sku.id,
    itemId: itemInfo.itemId,
    price,
    quantity: sku.areaSku?.minQuantity || 1,
    shopId: itemInfo.shopId,
    operatorId: sku.areaSku?.operatorId,
  };
}
