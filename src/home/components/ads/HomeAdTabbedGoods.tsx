/*
 * Shows the goods of one selected tab as a grid of three to a line. The selected place lives in
 * the block and decides which text of ids goes to `Grid`; that loads the goods and draws a `Card`
 * for each. A card opens the page of its goods when tapped, and its cart button hands `add` to
 * `whenKnown`. The count of running additions belongs to the single card, so one that is busy
 * leaves the others as they are.
 */
import { useState } from 'react';
import { Pressable, Text, useWindowDimensions, View } from 'react-native';
import { LoadingPicture } from '@/components/page/LoadingPicture';
import { Picture } from '@/components/picture/Picture';
import { ProductImage } from '@/components/picture/ProductImage';
import { createStyle, themes } from '@/components/theme';
import { HIDDEN_PRICE, usePriceText } from '@/domain/goods/usePriceText';
import { whenKnown } from '@/domain/session/whoIsThere';
import { formatPrice, Unit } from '@/kernel/format';
import type { HomeAd } from '../../api';
import { type AdGoods, addAdGoods, idsOf } from '../../lib/ads';
import { AdTabs } from './AdTabs';
import { AdGoodsPlace, AdItem, useAdGoods, yuan } from './parts';

/** Goods under up to four tabs, with buttons that put them into the cart. */
export function HomeAdTabbedGoods({ detail }: HomeAd) {
  const [selected, setSelected] = useState(0);
  const tabs = (detail?.list ?? []).slice(0, 4);
  const itemids = tabs[selected]?.itemids;
  // Stands after `useState`, as hooks have to run in the same order on each render, with tabs or
  // without.
  if (!tabs.length) return null;
  // The ids are the key of the grid, so a tab with other ids gets a new grid with fresh cards and
  // does not inherit the state of the former tab.
  return (
    <View style={styles.block}>
      <AdTabs
        names={tabs.map(({ name }) => name)}
        selected={selected}
        onSelect={setSelected}
        colours={[themes.$primaryColor, '#333']}
        fontSize={16}
      />
      <Grid key={itemids} itemids={itemids} />
    </View>
  );
}

function Grid({ itemids }: { itemids: string | undefined }) {
  const goods = useAdGoods(itemids);
  // Keeps room for the goods while they load.
  const lines = Math.ceil((goods.value?.length ?? idsOf(itemids).length) / 3);
  // Seven ids make Math.ceil(7 / 3) = 3 lines, so at least 3 * (214 + 10) = 672 in height. If only
  // six goods come back, the loaded count takes over and it falls to 448.
  return (
    <View style={[styles.grid, { minHeight: lines * (CARD_HEIGHT + GAP) }]}>
      <AdGoodsPlace goods={goods}>{(item) => <Card key={item.id} item={item} />}</AdGoodsPlace>
    </View>
  );
}

function Card({ item }: { item: AdGoods }) {
  // The 50 are the margins of the block (2 * 10), the padding of the grid (2 * 5) and two gaps of
  // 10. Change it together with those styles, or three cards no longer fill a line. A window of
  // 350 gives cards of 100.
  const width = (useWindowDimensions().width - 50) / 3;
  // A count and not a flag: after two quick taps the first addition to end leaves 1, and the
  // loading picture stays until the second has ended too. Both calls update from the latest count,
  // not from the one they saw when tapped.
  const [running, setRunning] = useState(0);
  async function add() {
    setRunning((count) => count + 1);
    await addAdGoods(item);
    setRunning((count) => count - 1);
  }
  const { isNotShowPrice } = usePriceText();
  const { mainImage, name, minQuantity, unit, lowPrice = 0, lowOriginalPrice = 0 } = item.goods;
  // The defaults above replace undefined but not null, hence the second fallback here. The former
  // price appears only if it is higher: 900 against 1200 shows it, 1200 against 1200 leaves the
  // line empty.
  const former = isNotShowPrice ? HIDDEN_PRICE : `¥${formatPrice(lowOriginalPrice ?? 0)}`;
  // The cart button lies over `AdItem` as its sibling, not inside it, so a tap on it does not open
  // the page of the goods.
  return (
    <View style={[styles.card, { width }]}>
      <AdItem item={item}>
        <ProductImage src={mainImage} width={width} height={115} resizeMode="contain" />
        <Text numberOfLines={2} style={styles.name}>
          {name}
        </Text>
        <Text numberOfLines={1} style={styles.minimum}>
          {minQuantity ?? 1}
          {Unit(unit)}起订
        </Text>
        <Text numberOfLines={1} style={styles.price}>
          ¥{yuan(lowPrice)}
        </Text>
        <Text numberOfLines={1} style={styles.former}>
          {Number(lowPrice) < Number(lowOriginalPrice) ? former : ''}
        </Text>
      </AdItem>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`${name ?? ''}加入购物车`}
        hitSlop={8}
        onPress={() => whenKnown(add)}
        style={({ pressed }) => [styles.add, pressed && styles.pressed]}
      >
        {running ? (
          <LoadingPicture color={themes.$primaryColor} style={styles.addPicture} />
        ) : (
          <Picture name="card-cart" style={styles.addPicture} />
        )}
      </Pressable>
    </View>
  );
}

/**
 * Used by the styles and by the height that `Grid` reserves, so the two stay in step.
 */
const CARD_HEIGHT = 214;
const GAP = 10;

const styles = createStyle({
  block: { marginTop: 10, marginHorizontal: 10 },
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'flex-start',
    gap: GAP,
    paddingTop: 6,
    paddingHorizontal: 5,
  },
  card: {
    height: CARD_HEIGHT,
    borderRadius: 6,
    overflow: 'hidden',
    backgroundColor: '$white',
  },
  name: {
    height: 34,
    marginTop: 4,
    marginHorizontal: 6,
    fontSize: 12,
    lineHeight: 17,
    color: '#222',
  },
  minimum: { marginHorizontal: 6, fontSize: 10, lineHeight: 15, color: '$inkSoft' },
  price: {
    marginTop: 3,
    marginLeft: 6,
    fontSize: 14,
    lineHeight: 18,
    fontWeight: 'bold',
    color: '$primaryColor',
  },
  former: {
    marginLeft: 6,
    fontSize: 10,
    lineHeight: 14,
    color: '$lightGray',
    textDecorationLine: 'line-through',
  },
  add: { position: 'absolute', right: 6, bottom: 8 },
  addPicture: { width: 22, height: 22 },
  pressed: { opacity: 0.6 },
});
