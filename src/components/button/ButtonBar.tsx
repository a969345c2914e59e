import { type StyleProp, View, type ViewStyle } from 'react-native';
import { createStyle } from '@/components/theme';
import { GradientButton, type GradientButtonProps } from './GradientButton';

type Props = Pick<GradientButtonProps, 'text' | 'onPress' | 'enabled'> & {
  style?: StyleProp<ViewStyle>;
};

/** The main button of a page, in the bar at its lower end. */
export const ButtonBar = ({ style, ...button }: Props) => (
  <View style={[styles.bar, style]}>
    <GradientButton {...button} styles={{ container: styles.button }} />
  </View>
);

const styles = createStyle({
  bar: { paddingVertical: 8, paddingHorizontal: 12, backgroundColor: '$white' },
  button: { margin: 0 },
});
