/*
 * Draws a submit button whose title lies on a gradient while enabled and on flat grey otherwise.
 * The title is built once and put into whichever background applies. The outer container sets the
 * height and margin, and the background stretches to fill it.
 */
import {
  type ColorValue,
  type GestureResponderEvent,
  type StyleProp,
  Text,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { GradientView } from '@/components/page/GradientView';
import { createStyle } from '@/components/theme';

export interface GradientButtonProps {
  text?: string;
  onPress: (event: GestureResponderEvent) => void;
  /**
   * Chooses the background and is checked again in the press handler, so `onPress` isn't called
   * while it is false.
   */
  enabled?: boolean;
  /** Laid over the base style of the same part. */
  styles?: {
    container?: StyleProp<ViewStyle>;
    /**
     * Used only while the button is enabled.
     */
    btnBGLinearGradient?: StyleProp<ViewStyle>;
    /**
     * Takes the place of `btnBGLinearGradient` while the button is disabled.
     */
    btnBG?: StyleProp<ViewStyle>;
    btnTitle?: StyleProp<TextStyle>;
  };
  /** This and the next three are without effect: every button has the theme's colours. */
  colorfrom?: ColorValue;
  colorto?: ColorValue;
  start?: object;
  end?: object;
}

/** The large rounded submit button. */
export function GradientButton({
  text = '',
  onPress,
  enabled = true,
  styles,
}: GradientButtonProps) {
  const title = <Text style={[base.title, styles?.btnTitle]}>{text}</Text>;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={text}
      aria-disabled={!enabled}
      activeOpacity={0.7}
      onPress={(event) => enabled && onPress(event)}
    >
      <View style={[base.container, styles?.container]}>
        {enabled ? (
          <GradientView style={[base.fill, styles?.btnBGLinearGradient]}>{title}</GradientView>
        ) : (
          <View style={[base.fill, base.disabled, styles?.btnBG]}>{title}</View>
        )}
      </View>
    </TouchableOpacity>
  );
}

/**
 * `fill` has no height of its own and takes the container's 50 through `flex: 1`, so a different
 * height belongs in `styles.container`.
 */
const base = createStyle({
  container: { height: 50, margin: 20 },
  fill: { flex: 1, borderRadius: 30, alignItems: 'center', justifyContent: 'center' },
  disabled: { backgroundColor: '#ccc' },
  title: { fontSize: 20, fontWeight: '600', color: '$white', textAlign: 'center' },
});
