/*
 * Makes two titles from the name; the card's title gets a price chosen by the kind of promotion,
 * if there is one.
 */
import type { ItemDynamicData, ItemStaticData } from '@/domain/goods/shapeItem';
import { formatPrice } from '@/kernel/format';

/** The titles under which the goods are shared. A card for friends adds the price. */
export function shareTitles({ itemInfo }: ItemStaticData, data: ItemDynamicData | undefined) {
  const name = itemInfo.itemName ?? '';
  const price = data && sharedPrice(data);
  return { webPage: name, miniProgram: price ? `${name} ¥${price}` : name };
}

function sharedPrice({ singlePromotion, channelMinPrice }: ItemDynamicData) {
  const { promotionType, presellPay, activityPrice } = singlePromotion;
  if (promotionType === 'presell') return formatPrice(presellPay);
  const [reduced, usual] = [formatPrice(activityPrice), formatPrice(channelMinPrice)];
  if (promotionType !== 'simple' || !reduced) return usual;
  // 990 and 1200 fen give "9.9（原价12）"; `shareTitles` puts the ¥ in front.
  return usual ? `${reduced}（原价${usual}）` : reduced;
}
