/*
 * Draws the attributes of an item as groups of radio chips, and supplies the title, row and chip
 * that the sheet also uses outside those groups. No chip keeps state: the parent passes the choice
 * and the list of open values, and each render works out from them which chips are marked or
 * disabled. A tap hands the whole value back through `onPress`, and the marking changes only when
 * the parent passes a new choice.
 */
import type { ReactNode } from 'react';
import { Pressable, Text, View } from 'react-native';
import { SafeImage } from '@/components/picture/SafeImage';
import { createStyle } from '@/components/theme';
import type { AttributeGroup, AttributeValue } from '@/domain/goods/types';
import { type Choice, isChosen, pairText } from './skuChoice';

type Props = {
  groups: readonly AttributeGroup[];
  choice: Choice;
  /** Pair texts of the values that can be had. */
  open: readonly string[];
  /**
   * Closed values never get here, as their chip is disabled, but a tap on the value already chosen
   * does, so the handler must cope with it.
   */
  onPress: (value: AttributeValue) => void;
};

/** The values of all attributes, to choose one of each. */
export const SkuChips = ({ groups, choice, open, onPress }: Props) =>
  groups.map(({ attrKey, skuAttributes }) => (
    <View key={attrKey} accessibilityRole="radiogroup" accessibilityLabel={attrKey}>
      <AttributeTitle title={attrKey} />
      <ChipRow>
        {skuAttributes.map((value) => (
          <Chip
            key={value.attrVal}
            text={value.attrVal}
            picture={value.showImage ? value.image : undefined}
            isChosen={isChosen(value, choice)}
            isOpen={open.includes(pairText(value))}
            onPress={() => onPress(value)}
          />
        ))}
      </ChipRow>
    </View>
  ));

export const AttributeTitle = ({ title }: { title?: string }) => (
  <Text style={styles.title}>{title}</Text>
);

export const ChipRow = ({ children }: { children: ReactNode }) => (
  <View style={styles.row}>{children}</View>
);

type ChipProps = {
  text: string;
  /**
   * Without a text here no picture is drawn; `SkuChips` leaves it out unless the value has
   * `showImage`.
   */
  picture?: string;
  isChosen: boolean;
  /**
   * Left out by chips that are no SKU values, such as those of a series, which are then open.
   */
  isOpen?: boolean;
  onPress?: () => void;
};

/**
 * Later styles win: a chip that is both chosen and closed gets the closed colours, though
 * `aria-checked` still reports it as chosen.
 */
export const Chip = ({ text, picture, isChosen, isOpen = true, onPress }: ChipProps) => (
  <Pressable
    accessibilityRole="radio"
    accessibilityLabel={text}
    aria-checked={isChosen}
    aria-disabled={!isOpen}
    disabled={!isOpen}
    onPress={onPress}
    style={[styles.chip, isChosen && styles.chosen, !isOpen && styles.closed]}
  >
    {picture ? <SafeImage source={picture} style={styles.picture} /> : null}
    <Text
      numberOfLines={1}
      style={[styles.text, isChosen && styles.chosenText, !isOpen && styles.closedText]}
    >
      {text}
    </Text>
  </Pressable>
);

/**
 * The chip's border is there in every state, in the background's colour at first, so choosing
 * changes colours but not the size. `maxWidth` and the text's `flexShrink` make a long value end
 * within the row.
 */
const styles = createStyle({
  title: { marginTop: 16, marginBottom: 10, fontSize: 14, fontWeight: '500', color: '$ink' },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    maxWidth: '100%',
    minWidth: 56,
    height: 32,
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: '#F7F7F7',
    borderRadius: 16,
    backgroundColor: '#F7F7F7',
  },
  chosen: { borderColor: '$primaryColor', backgroundColor: '#FFEFED' },
  closed: { borderColor: '$colorBorder', backgroundColor: '$white' },
  picture: { width: 18, height: 18, marginRight: 6 },
  text: { flexShrink: 1, fontSize: 13, color: '$darkGray' },
  chosenText: { color: '$primaryColor' },
  closedText: { color: '#bfbfbf' },
});
