/*
 * Shows goods as a carousel that moves on by itself, with two tiles on each slide. The raw service
 * data goes through `readGoods` and is then cut into pairs, and each pair becomes a slide. A
 * `Tile` receives its goods together with the widget's colours, opens them on a tap, and decides
 * by the current user whether it has a cart button.
 */
import { Text, View } from 'react-native';
import { CardTitle, PressCard } from '@/components/button/PressCard';
import { ControlCarousel } from '@/components/list/ControlCarousel';
import { createStyle } from '@/components/theme';
import { CartButton } from '@/domain/buying/CartButton';
import { GoodsPicture } from '@/domain/goods/GoodsPicture';
import { getItemActivity } from '@/domain/goods/itemActivity';
import { openItem } from '@/domain/goods/openGoods';
import { readGoods } from '@/domain/goods/readGoods';
import type { MallGoodsItem } from '@/domain/goods/types';
import { showsCartButton, useWho } from '@/domain/session/who';
import { chunkArray } from '@/kernel/utils';
import type { WidgetProps } from '../widget';

type Settings = { textColor: string; buttonColor: string };

/** Goods that take turns, two at a time. */
export default function DesignListCarousel({
  designContext,
  serviceDatas,
}: WidgetProps<Settings, MallGoodsItem[]>) {
  // Five goods make slides of two, two and one. Missing data counts as an empty list.
  const pairs = chunkArray((serviceDatas._DATA_ ?? []).map(readGoods), 2);
  // Leaves before the carousel is drawn, as its fixed height would otherwise keep an empty gap on
  // the page.
  if (!pairs.length) return null;
  return (
    <ControlCarousel autoplay infinite autoplayInterval={5000} height={230}>
      {pairs.map((pair) => (
        <View key={pair[0]?.id} style={styles.pair}>
          {pair.map((item) => (
            <Tile key={item.id} item={item} {...designContext} />
          ))}
        </View>
      ))}
    </ControlCarousel>
  );
}

/**
 * The coloured bar at the bottom has no handler of its own: it is part of the card, whose
 * `onPress` opens the goods.
 */
function Tile({ item, textColor, buttonColor }: { item: MallGoodsItem } & Partial<Settings>) {
  // The hook is called on every render, outside any condition; only the button that depends on its
  // answer is optional.
  const mayBuy = showsCartButton(useWho());
  return (
    <PressCard onPress={() => openItem(item)} style={styles.tile}>
      <GoodsPicture
        src={item.mainImage}
        size={120}
        activity={getItemActivity(item).activityType}
        style={styles.picture}
      />
      <View style={styles.row}>
        <CardTitle name={item.name} style={styles.title}>
          <Text style={styles.name} numberOfLines={2}>
            {item.name}
          </Text>
        </CardTitle>
        {mayBuy ? <CartButton goods={item} asksSheet /> : null}
      </View>
      <View style={[styles.more, { backgroundColor: buttonColor }]}>
        <Text style={[styles.moreText, { color: textColor }]}>查看更多</Text>
      </View>
    </PressCard>
  );
}

/**
 * The height of `pair` is the same 230 that the carousel is given, so the two must change
 * together. Two tiles of 44% leave 12% of the width, which `space-evenly` splits into three gaps
 * of 4%.
 */
const styles = createStyle({
  pair: { flexDirection: 'row', justifyContent: 'space-evenly', height: 230, paddingTop: 8 },
  tile: { width: '44%' },
  picture: { alignSelf: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', height: 48, columnGap: 4 },
  title: { flex: 1 },
  name: { fontSize: 13, lineHeight: 18, color: '$ink' },
  more: { height: 28, borderRadius: 14, alignItems: 'center', justifyContent: 'center' },
  moreText: { fontSize: 12 },
});
