/*
 * Draws a wide button whose whole state hangs on `onPress`: without it the button is disabled,
 * announced as such and grey. The handler is called without arguments, so it never receives the
 * press event.
 */
import { Pressable, Text } from 'react-native';
import { createStyle } from '@/components/theme';

type Props = { text: string; onPress?: () => unknown };

/** The only button of an order's page; grey when there is nothing to do. */
export const StateButton = ({ text, onPress }: Props) => (
  <Pressable
    accessibilityRole="button"
    aria-disabled={!onPress}
    disabled={!onPress}
    onPress={() => onPress?.()}
    style={({ pressed }) => [styles.button, !onPress && styles.grey, pressed && styles.pressed]}
  >
    <Text style={styles.text}>{text}</Text>
  </Pressable>
);

/**
 * The radius of 23 is half the height of 46, which makes the ends round; change them together.
 */
const styles = createStyle({
  button: {
    height: 46,
    marginVertical: 16,
    borderRadius: 23,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '$primaryColor',
  },
  grey: { backgroundColor: '#C7C7C7' },
  pressed: { opacity: 0.7 },
  text: { fontSize: 17, fontWeight: '600', color: '$white' },
});
