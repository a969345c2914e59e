/*
 * Holds what the advertisement blocks share: loading goods, drawing them, and the parts that can
 * be tapped. `useAdGoods` turns a text of ids into goods, and without ids it gives an empty list
 * and sends no request. Its whole result goes to `AdGoodsPlace`, which needs the value, the
 * failure and the way to reload. Taps on heads and items both end in `clickAdToPage`, the item
 * with a link built from its id.
 */
import type { ReactNode } from 'react';
import { Pressable } from 'react-native';
import { RetryLine } from '@/components/page/RetryLine';
import { CachedImage } from '@/components/picture/CachedImage';
import { createStyle } from '@/components/theme';
import { getRecommendList } from '@/design/api';
import { formatMoney } from '@/kernel/format';
import { type Loaded, useRecord } from '@/kernel/useRecord';
import type { HomeAdLink } from '../../api';
import { type AdGoods, clickAdToPage, idsOf, pairGoods } from '../../lib/ads';

/** The goods of a list of ids. */
export const useAdGoods = (itemids: string | undefined) =>
  useRecord(
    async () =>
      idsOf(itemids).length
        ? pairGoods(itemids, await getRecommendList(idsOf(itemids).join(',')))
        : [],
    [itemids],
  );

type GoodsProps = {
  /**
   * A failure goes before a value: the line for trying again then stands in place of the goods.
   * Before there is a value, nothing is drawn.
   */
  goods: Loaded<AdGoods[]>;
  /** Shows at most this many goods. */
  count?: number;
  /**
   * Called by `map`, so the element it returns needs its own `key`.
   */
  children: (item: AdGoods) => ReactNode;
};

/** The goods, or a button that loads them again. */
export const AdGoodsPlace = ({ goods, count, children }: GoodsProps) =>
  goods.failure ? (
    <RetryLine onReload={goods.reload} style={styles.retry} />
  ) : (
    goods.value?.slice(0, count).map(children)
  );

/** The picture above the goods of an advertisement. */
export const AdHead = ({ zone, label }: { zone: HomeAdLink; label: string }) => (
  <Pressable
    accessibilityRole="link"
    accessibilityLabel={label}
    onPress={() => clickAdToPage(zone)}
    style={styles.head}
  >
    <CachedImage source={zone.image} resizeMode="stretch" style={styles.headPicture} />
  </Pressable>
);

type AdItemProps = { item: AdGoods; style?: object; children?: ReactNode };

/** Goods of an advertisement: a tap opens their page. */
export const AdItem = ({ item: { id, goods }, style, children }: AdItemProps) => (
  <Pressable
    accessibilityRole="link"
    accessibilityLabel={goods.name}
    onPress={() => clickAdToPage({ redirecttype: 'item', itemid: id })}
    style={({ pressed }) => [style, pressed && styles.pressed]}
  >
    {children}
  </Pressable>
);

/**
 * Null, undefined and 0 all give a plain "0" and do not reach `formatMoney`.
 */
export const yuan = (fen: number | null | undefined) => (fen ? formatMoney(fen) : '0');

const styles = createStyle({
  retry: { flexGrow: 1 },
  head: { height: 50 },
  headPicture: { width: '100%', height: 50 },
  pressed: { opacity: 0.7 },
});
