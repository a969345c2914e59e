import type { ReactNode } from 'react';
import { FlatList, Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { createStyle, themes } from '@/components/theme';
import type { OrderGoods } from '@/domain/checkout/api';

type Props = {
  lines: OrderGoods[];
  renderLine: (line: OrderGoods) => ReactNode;
  /** The counts at the right end, one per line. */
  counts: string[];
  /** Stands beside a single picture. */
  text?: ReactNode;
  /** Gifts and exchange goods, which have a grey background. */
  isExtra?: boolean;
  /** Opens the list of all these goods. */
  onPress: () => unknown;
};

/** The goods of an order side by side, and at the right how many they are. */
export const GoodsStrip = ({
  lines,
  renderLine,
  counts,
  text,
  isExtra = false,
  onPress,
}: Props) => (
  <View style={[styles.strip, isExtra && styles.extra]}>
    <FlatList
      horizontal
      data={lines}
      keyExtractor={({ lineId }) => String(lineId)}
      renderItem={({ item }) => <View style={styles.goods}>{renderLine(item)}</View>}
      showsHorizontalScrollIndicator={false}
      style={text ? styles.single : styles.list}
    />
    {text ? <View style={styles.text}>{text}</View> : null}
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={counts.join('，')}
      hitSlop={8}
      onPress={onPress}
      style={({ pressed }) => [styles.more, pressed && styles.pressed]}
    >
      <View>
        {counts.map((count) => (
          <Text key={count} style={styles.count}>
            {count}
          </Text>
        ))}
      </View>
      <Icon type="item-right-go-arrow" size={16} color={themes.$lightGray} />
    </Pressable>
  </View>
);

const styles = createStyle({
  strip: { flexDirection: 'row', alignItems: 'center', paddingVertical: 10, paddingHorizontal: 12 },
  extra: {
    height: 70,
    marginBottom: 10,
    marginHorizontal: 12,
    paddingHorizontal: 8,
    borderRadius: 8,
    backgroundColor: '#FAFAFA',
  },
  list: { flex: 1 },
  single: { flexGrow: 0 },
  text: { flex: 1 },
  goods: { marginRight: 8 },
  more: { flexDirection: 'row', alignItems: 'center', paddingLeft: 8, paddingVertical: 8 },
  pressed: { opacity: 0.6 },
  count: { fontSize: 12, lineHeight: 18, textAlign: 'right', color: '$gray' },
});
