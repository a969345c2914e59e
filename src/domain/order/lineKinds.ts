/*
 * Decides how an order line is drawn: its row, its tag, whether it has a page and what replaces
 * its quantity. `lineKind` looks up `masterId` in a table first and falls back on the gift and
 * bundle marks of the line.
 */
import { type DealTag, dealTags } from '@/domain/goods/dealTags';
import { ITEM_BUSINESS_TYPE } from '@/domain/goods/goodsCodes';
import type { OrderLine } from './orderRecord';

export type LineTag = DealTag & { atTop?: boolean };
type Kind = {
  row: 'addOn' | 'full';
  tag?: LineTag;
  /** Its goods have no page of their own. */
  isClosed?: boolean;
};

/**
 * Presents take their tag from the shared deal tags, by the same id.
 */
const present = (masterId: number): Kind => ({
  row: 'full',
  tag: dealTags[masterId],
  isClosed: true,
});

/** By `masterId`. */
const KINDS: Record<number, Kind> = {
  2: { row: 'addOn' },
  3: { row: 'addOn', tag: { label: '新人换购', start: '#39C479', end: '#14B74C' } },
  4: { row: 'addOn', tag: { label: '换购', start: '#4FA5F5', end: '#375EE8' } },
  5: { row: 'full', tag: dealTags[5] },
  6: { row: 'full', tag: dealTags[6] },
  7: { row: 'addOn', tag: { label: '奖品', start: '#FF1919', end: '#FF9519', atTop: true } },
  8: present(8),
  9: present(9),
};

const GIFT: LineTag = { label: '赠品', start: '#F55E4F', end: '#F51E1D', atTop: true };
const BUNDLE: LineTag = { label: '品牌搭售', start: '#2BC1ED', end: '#1B96F6' };

const { cxy, knowledge, entityCard, virtualCard, ebook } = ITEM_BUSINESS_TYPE;
/**
 * `ebook` is left out, so an e-book keeps its page although it shows a medium.
 */
const WITHOUT_PAGE: readonly number[] = [cxy, knowledge, entityCard, virtualCard];

/** How a line is drawn: add-ons and gifts on a small row, what was bought on a large one. */
export function lineKind({ masterId = 0, isGift, skuInfo, extraInfo }: OrderLine) {
  const kind = KINDS[masterId];
  const { businessType = 0, sourceType } = skuInfo?.skuExtra ?? {};
  // The table goes before the gift mark: a line with `masterId` 7 stays an add-on tagged "奖品" even
  // if `isGift` is set.
  const isGiftRow = !kind && Boolean(isGift);
  // This can hold for a line in the table, too. With `masterId` 2 and `sourceType` 1, `isBundle`
  // is true but the tag stays undefined, as the table's entry decides it.
  const isBundle = !isGiftRow && sourceType === 1;
  const media: Record<number, string | undefined> = {
    [ebook]: '电子书',
    [knowledge]: extraInfo?.courseType === 'video' ? '视频课' : '音频课',
  };
  return {
    row: isGiftRow ? ('gift' as const) : (kind?.row ?? ('full' as const)),
    tag: isGiftRow ? GIFT : kind ? kind.tag : isBundle ? BUNDLE : undefined,
    isBundle,
    hasPage: !kind?.isClosed && !WITHOUT_PAGE.includes(businessType),
    /** Stands in the place of the quantity. */
    medium: media[businessType],
  };
}
