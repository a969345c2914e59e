/*
 * Holds two small labels for goods cards, one for the smallest order and one for an activity, with
 * a common style sheet so that they look the same wherever they are used.
 */
import { Text, View } from 'react-native';
import { createStyle } from '@/components/theme';
import type { ItemActivity } from '@/domain/goods/types';
import { Unit } from '@/kernel/format';

/**
 * The amount goes into the text as it is, so the caller decides whether there is one to show. The
 * word is the caller's choice, too.
 */
type Minimum = { minQuantity?: number | null; unit?: string | null; word: '起售' | '起订' };

/** The smallest order, as "6箱起售". */
export const MinimumHint = ({ minQuantity, unit, word }: Minimum) => (
  <Text style={styles.hint} numberOfLines={1}>{`${minQuantity}${Unit(unit)}${word}`}</Text>
);

/** The text of an activity; a coupon has the mark "券" before it. */
export const ActivityChip = ({ code, tag }: Partial<ItemActivity>) => (
  <View style={styles.chip}>
    {code === 'coupon' && <Text style={styles.coupon}>券</Text>}
    <Text style={styles.tag} numberOfLines={1}>
      {tag}
    </Text>
  </View>
);

/**
 * The chip is 16 high with a border of 0.5 above and below, which leaves 15 for the text: hence
 * the line height. A long text shrinks and is cut, while the coupon mark keeps its width.
 */
const styles = createStyle({
  hint: { fontSize: 12, lineHeight: 16, color: '$inkSoft' },
  chip: {
    flexDirection: 'row',
    alignSelf: 'flex-start',
    alignItems: 'center',
    maxWidth: '100%',
    height: 16,
    borderWidth: 0.5,
    borderColor: '$primaryColor',
    borderRadius: 3,
    overflow: 'hidden',
  },
  coupon: {
    height: 16,
    paddingHorizontal: 3,
    fontSize: 10,
    lineHeight: 15,
    color: '$primaryColor',
    backgroundColor: '#FFECE8',
  },
  tag: {
    flexShrink: 1,
    paddingHorizontal: 4,
    fontSize: 10,
    lineHeight: 15,
    color: '$primaryColor',
  },
});
