/*
 * Shows a row with a label and the total discount, and under it a list of the single amounts that
 * a press on the row folds or unfolds. Whether there is anything to unfold depends on the
 * discounts above zero. Without them the row is plain text: no button role, no arrow, no reaction
 * to a press.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { createStyle, themes } from '@/components/theme';
import type { NamedDiscount } from '@/domain/buying/types';
import { formatPrice } from '@/kernel/format';

type Props = {
  /**
   * Printed as given and never added up here, so the caller has to keep it in step with
   * `discounts`. Above 0 it gets a minus sign, while 0 is shown without one.
   */
  label: string;
  /** Fen that are taken off in all. */
  total: number;
  /** The single discounts that make up `total`. */
  discounts: NamedDiscount[];
};

/** The sum of all discounts, and below it each single one, which can be folded away. */
export function FoldableDiscounts({ label, total, discounts }: Props) {
  // The list starts unfolded. The state belongs to this component, so it survives new discounts as
  // long as the row stays mounted.
  const [isFolded, setFolded] = useState(false);
  // Amounts of 500, 0 and 300 give two lines, because a promotion that takes nothing off is left
  // out.
  const parts = discounts.filter(({ discountAmount }) => discountAmount > 0);
  const hasParts = parts.length > 0;
  return (
    <>
      <Pressable
        accessibilityRole={hasParts ? 'button' : undefined}
        aria-expanded={hasParts ? !isFolded : undefined}
        disabled={!hasParts}
        onPress={() => setFolded(!isFolded)}
        style={styles.row}
      >
        <Text style={styles.label}>{label}</Text>
        <Text style={styles.total}>
          {total > 0 ? '-¥' : '¥'}
          <Text style={styles.figure}>{formatPrice(total)}</Text>
        </Text>
        <View style={styles.toggle}>
          {hasParts ? (
            <Icon
              type={isFolded ? 'fiflter-pull' : 'fiflter-up'}
              size={14}
              color={themes.$lightGray}
            />
          ) : null}
        </View>
      </Pressable>
      {hasParts && !isFolded ? (
        <View style={styles.parts}>
          {parts.map(({ name, discountAmount }, at) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: two promotions may have one name
            <View key={at} style={styles.part}>
              <Text numberOfLines={1} style={styles.name}>
                {name}
              </Text>
              <Text style={styles.amount}>{`-¥${formatPrice(discountAmount)}`}</Text>
            </View>
          ))}
        </View>
      ) : null}
    </>
  );
}

/**
 * `toggle` keeps its width of 20 also without an arrow, so the total stands at the same place
 * whether or not the row can be folded.
 */
const styles = createStyle({
  row: { minHeight: 40, flexDirection: 'row', alignItems: 'center' },
  label: { flex: 1, fontSize: 14, color: '$darkGray' },
  total: { fontSize: 12, fontWeight: '500', color: '$price_color' },
  figure: { fontSize: 16 },
  toggle: { width: 20, alignItems: 'flex-end' },
  parts: { paddingHorizontal: 12, borderRadius: 8, backgroundColor: '#F7F7F7' },
  part: { height: 44, flexDirection: 'row', alignItems: 'center' },
  name: { flex: 1, marginRight: 12, fontSize: 13, color: '$gray' },
  amount: { fontSize: 13, color: '$price_color' },
});
