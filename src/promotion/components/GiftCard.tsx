/*
 * Lays out one gift set as a pressable card: an optional head, then the picture beside the name,
 * the goods and the caller's children, then an optional foot. It keeps no state and decides
 * nothing about prices or orders; GiftGoodsCard and GiftOrderCard fill the slots and supply the
 * handlers.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { CardTitle, PressCard } from '@/components/button/PressCard';
import { createStyle, useScaleSize } from '@/components/theme';
import { GiftWall } from '@/domain/cards/combos/ComboItemsStrip';
import type { ComboSubItem } from '@/domain/cards/combos/types';
import { GoodsPicture } from '@/domain/goods/GoodsPicture';

type Props = {
  name?: string;
  picture?: string;
  /**
   * Null and undefined both pass through to GiftWall unchanged.
   */
  parts?: ComboSubItem[] | null;
  onShowParts: () => void;
  /**
   * May be left out, as GiftGoodsCard does, where buying has its own button inside the card.
   */
  onPress?: () => void;
  /** Drawn above the gift set. */
  head?: ReactNode;
  /** Drawn beside the picture, below the list of goods. */
  children: ReactNode;
  /** Drawn at the bottom of the card. */
  foot?: ReactNode;
};

/** A gift set with the goods in it. */
export function GiftCard({ name = '', picture, parts, onShowParts, onPress, ...props }: Props) {
  const scaleSize = useScaleSize();
  // The slots are only placed here, so an absent head or foot adds no view of its own.
  return (
    <PressCard style={styles.card} onPress={onPress}>
      {props.head}
      <View style={styles.row}>
        <GoodsPicture src={picture} size={scaleSize(120)} />
        <View style={styles.texts}>
          <CardTitle name={name}>
            <Text numberOfLines={2} style={styles.name}>
              {name}
            </Text>
          </CardTitle>
          <GiftWall items={parts} onShowMore={onShowParts} />
          {props.children}
        </View>
      </View>
      {props.foot}
    </PressCard>
  );
}

const styles = createStyle({
  card: {
    marginTop: 10,
    marginHorizontal: 12,
    padding: 10,
    rowGap: 8,
    borderRadius: 8,
    backgroundColor: '$white',
  },
  row: { flexDirection: 'row', columnGap: 10 },
  texts: { flex: 1, rowGap: 6 },
  name: { fontSize: 14, lineHeight: 20, fontWeight: '500', color: '$ink' },
});
