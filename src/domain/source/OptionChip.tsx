/*
 * Draws a labelled pill that can be on or off and reports presses. It keeps no state: whether one
 * or several chips may be chosen together is decided by the parent through `isChosen`.
 */
import { Pressable, type StyleProp, Text, type ViewStyle } from 'react-native';
import { createStyle } from '@/components/theme';

type Props = {
  label: string;
  isChosen: boolean;
  onPress: () => void;
  /** The choice stands: it can't be changed here. */
  disabled?: boolean;
  /**
   * Applied last, so it wins over the chip's own look, including the colours of a chosen one.
   */
  style?: StyleProp<ViewStyle>;
};

/** One of several values to filter by. */
export const OptionChip = ({ label, isChosen, onPress, disabled = false, style }: Props) => (
  <Pressable
    accessibilityRole="checkbox"
    accessibilityLabel={label}
    accessibilityState={{ checked: isChosen, disabled }}
    disabled={disabled}
    style={[styles.chip, isChosen && styles.chosen, style]}
    onPress={onPress}
  >
    <Text style={[styles.text, isChosen && styles.chosenText]} numberOfLines={1}>
      {label}
    </Text>
  </Pressable>
);

/**
 * The border is there in both states, in the fill colour until the chip is chosen, so choosing
 * doesn't change its size.
 */
const styles = createStyle({
  chip: {
    height: 32,
    justifyContent: 'center',
    paddingHorizontal: 8,
    borderWidth: 1,
    borderColor: '$fill',
    borderRadius: 16,
    backgroundColor: '$fill',
  },
  chosen: { borderColor: '$primaryColor', backgroundColor: '#FFECE8' },
  text: { fontSize: 12, textAlign: 'center', color: '$ink' },
  chosenText: { color: '$primaryColor' },
});
