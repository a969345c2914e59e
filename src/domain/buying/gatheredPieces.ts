import { toast } from '@/components/overlay/toast';
import { getItemDynamicInfo } from '@/domain/goods/api';
import type { Customer } from '@/domain/session/customer';
import type { Id } from '@/kernel/id';
import { fitQuantity, purchaseLimit, quantityRules } from './quantity';

type Sku = {
  id: number;
  areaSku?: { minQuantity?: number; operatorId?: Id } | null;
  /** Ordered in multiples of the minimum. */
  isMultiple: boolean;
};

/** The pieces of quick taps, but no more than the SKU sheet would allow. */
export async function gatheredPieces(
  taps: number | undefined,
  { id: skuId, areaSku, isMultiple }: Sku,
  customer?: Customer,
): Promise<number> {
  const min = areaSku?.minQuantity || 1;
  if (!taps || taps <= min) return min;
  const query = {
    skuId,
    operatorId: areaSku?.operatorId,
    authId: customer?.authId,
    customerId: customer?.buyerId,
    channelId: customer?.customerChannelId,
  };
  const render = await getItemDynamicInfo(query).catch(() => undefined);
  // Without the limits, the add itself will be refused if there are too many.
  if (!render) return taps;
  const limits = [purchaseLimit(render)];
  const rules = quantityRules({ min, isMultiple, stock: render.stock, limits });
  const { quantity, problem } = fitQuantity(taps, rules);
  if (problem === 'tooMany') toast.info('商品数量已达最大值', 1);
  return quantity;
}
