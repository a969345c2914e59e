import { type StyleProp, Text, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { ActionButton } from '@/components/button/ActionButton';
import { BubbleMenu } from '@/components/overlay/BubbleMenu';
import { createStyle } from '@/components/theme';
import { placeButtons } from './orderButtons';
import { type OrderButtonsProps, useOrderButtons } from './useOrderButtons';

type Props = OrderButtonsProps & { outStyles?: StyleProp<ViewStyle> };

/** What can be done with an order or a parcel: three buttons, and "更多" for the others. */
export function OrderActions({ outStyles, ...props }: Props) {
  // Smaller buttons, so that three of them and "更多" fit side by side on the smallest phones.
  const isNarrow = useWindowDimensions().width < 350;
  const { shown, more } = placeButtons(useOrderButtons(props));
  if (!shown.length) return null;
  return (
    <View style={[styles.bar, isNarrow && styles.narrow, outStyles]}>
      {more.length ? (
        <BubbleMenu opensUp entries={more} style={styles.more}>
          <Text style={styles.moreText}>更多</Text>
        </BubbleMenu>
      ) : null}
      {shown.map(({ key, text, isPrimary, onPress }) =>
        onPress ? (
          <ActionButton
            key={key}
            actionText={text}
            isPrimary={isPrimary}
            styles={styles.button}
            textStyle={isNarrow && styles.narrowText}
            onPress={onPress}
          />
        ) : (
          <Text key={key} style={styles.plain}>
            {text}
          </Text>
        ),
      )}
    </View>
  );
}

const styles = createStyle({
  bar: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    columnGap: 10,
  },
  narrow: { columnGap: 5 },
  // Without a margin, the last button ends where the rest of the card ends.
  button: { marginHorizontal: 0 },
  narrowText: { paddingHorizontal: 5 },
  plain: { fontSize: 14, color: '$colorTextNote' },
  more: { marginRight: 'auto', paddingVertical: 8, paddingRight: 8 },
  moreText: { fontSize: 14, color: '$lightGray' },
});
