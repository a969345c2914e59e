/*
 * Lays out three zones in two columns of equal width: `otf` has the left one to itself with up to
 * four named goods, while `ott1` and `ott2` share the right one with up to two pictures each. Each
 * zone loads its own goods, so a failure in one puts the line for trying again there and not in
 * the others.
 */
import { Text, View } from 'react-native';
import { ProductImage } from '@/components/picture/ProductImage';
import { createStyle } from '@/components/theme';
import type { HomeAd, HomeAdZone } from '../../api';
import { AdGoodsPlace, AdHead, AdItem, useAdGoods } from './parts';

/** A high picture with goods, beside two lower ones. */
export const HomeAdZones = ({ detail = {} }: HomeAd) => (
  <View style={styles.zones}>
    <View style={styles.column}>
      <Zone zone={detail.otf} count={4} hasNames />
    </View>
    <View style={styles.column}>
      <Zone zone={detail.ott1} count={2} />
      <Zone zone={detail.ott2} count={2} />
    </View>
  </View>
);

type ZoneProps = { zone?: HomeAdZone; count: number; hasNames?: boolean };

/**
 * A missing zone is treated as an empty one: its head is still drawn, and the column keeps its
 * division.
 */
function Zone({ zone = {}, count, hasNames = false }: ZoneProps) {
  // Asks for all ids of the zone; `count` limits only how many of the goods are drawn.
  const goods = useAdGoods(zone.itemids);
  return (
    <View style={styles.zone}>
      <AdHead zone={zone} label="专区" />
      <View style={styles.grid}>
        <AdGoodsPlace goods={goods} count={count}>
          {(item) => (
            <AdItem key={item.id} item={item} style={hasNames ? styles.named : styles.goods}>
              <ProductImage src={item.goods.mainImage} width={72} height={70} />
              {hasNames ? (
                <Text numberOfLines={1} style={styles.name}>
                  {item.goods.name}
                </Text>
              ) : null}
            </AdItem>
          )}
        </AdGoodsPlace>
      </View>
    </View>
  );
}

/**
 * The sizes have to fit the 280 of a column, as the rest is cut off. On the left: 50 for the head,
 * 10 of padding, two lines of 100 and a gap of 5 make 265. On the right each zone has 140 and
 * needs 50 + 10 + 70 = 130.
 */
const styles = createStyle({
  zones: { flexDirection: 'row', columnGap: 10, marginTop: 10, marginHorizontal: 10 },
  column: { flex: 1, height: 280, borderRadius: 6, overflow: 'hidden', backgroundColor: '$white' },
  zone: { flex: 1 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 5, padding: 5 },
  goods: { width: '48%', height: 70, alignItems: 'center' },
  named: {
    width: '48%',
    height: 100,
    paddingTop: 4,
    borderRadius: 4,
    alignItems: 'center',
    backgroundColor: '#FFF7F7',
  },
  name: { marginTop: 4, marginHorizontal: 4, fontSize: 12, lineHeight: 16, color: '#222' },
});
