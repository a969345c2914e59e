/*
 * Draws a white card with an optional head line, the caller's content and an optional foot with a
 * remove button. It holds no state, and removing is left to the caller.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { ActionButton } from '@/components/button/ActionButton';
import { createStyle } from '@/components/theme';
import { formatPrice } from '@/kernel/format';

type Props = {
  /**
   * Without it `head` isn't shown either, and the foot gets no line above it.
   */
  name?: string;
  /** Beside the name. */
  head?: ReactNode;
  children: ReactNode;
  /** Beside the button that takes the card away. */
  foot?: string;
  /**
   * Decides whether there is a foot at all: without it the text in `foot` isn't shown, as on a
   * read-only card.
   */
  onRemove?: () => void;
};

/** The card of one entry in a list of chosen things. */
export const ChosenCard = ({ name, head, children, foot, onRemove }: Props) => (
  <View style={styles.card}>
    {name ? (
      <View style={[styles.line, styles.head]}>
        <Text numberOfLines={2} style={styles.name}>
          {name}
        </Text>
        {head}
      </View>
    ) : null}
    {children}
    {onRemove ? (
      // A card without a name contains rows with lines of their own.
      <View style={[styles.line, name !== undefined && styles.foot]}>
        <Text style={styles.note}>{foot}</Text>
        <ActionButton actionText="移除" onPress={onRemove} styles={styles.remove} />
      </View>
    ) : null}
  </View>
);

/** A specification with its price. */
export const SkuTexts = ({ attrInfo, price }: { attrInfo?: string; price: number }) => (
  <>
    <Text numberOfLines={1} style={styles.attributes}>
      {attrInfo}
    </Text>
    <Text style={styles.price}>{`¥${formatPrice(price)}`}</Text>
  </>
);

/**
 * Exported, so a change here can also reach content drawn outside this card. `attributes` grows to
 * fill its row and `SkuTexts` brings no row of its own, so its two texts need a parent laid out
 * like `line` to stand side by side.
 */
export const styles = createStyle({
  card: {
    marginHorizontal: 12,
    marginBottom: 12,
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: '$white',
  },
  line: { minHeight: 44, flexDirection: 'row', alignItems: 'center', columnGap: 8 },
  head: { paddingVertical: 10, borderBottomWidth: 0.5, borderColor: '$line' },
  name: { flex: 1, fontSize: 15, lineHeight: 21, fontWeight: '500', color: '$darkGray' },
  foot: { borderTopWidth: 0.5, borderColor: '$line' },
  note: { flex: 1, fontSize: 13, lineHeight: 18, color: '$lightGray' },
  remove: { margin: 0, minWidth: 64, height: 28 },
  attributes: { flex: 1, fontSize: 14, lineHeight: 20, color: '$gray' },
  price: { fontSize: 14, lineHeight: 20, color: '$darkGray' },
});
