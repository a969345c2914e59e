import type { ItemDynamicData, ItemStaticData } from '@/domain/goods/shapeItem';
import { formatPrice } from '@/kernel/format';

/** The goods as a card in the chat with the customer service, in the chat's own format. */
export function chatCard({ itemInfo }: ItemStaticData, dynamicData: ItemDynamicData) {
  const { channelMinPrice: low, channelMaxPrice: high } = dynamicData;
  const price =
    Number(low) < Number(high)
      ? `¥${formatPrice(low)}-${formatPrice(high)}`
      : (formatPrice(low) ?? '');
  return {
    left: { url: itemInfo.mainImage },
    right1: { text: itemInfo.itemName, color: '#595959', fontSize: 12 },
    right2: { text: '', color: '#595959', fontSize: 12 },
    right3: { text: price, color: '#ff6b6b', fontSize: 14 },
    extraInfos: [`商品ID：${itemInfo.itemId}`],
    url: '',
  };
}
