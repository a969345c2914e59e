import { View } from 'react-native';
import { GradientButton, type GradientButtonProps } from '@/components/button/GradientButton';
import { createStyle } from '@/components/theme';

/** The bar below a list, with the button that adds to it. */
export const NewBar = (button: Pick<GradientButtonProps, 'text' | 'onPress'>) => (
  <View style={styles.bar}>
    <GradientButton {...button} styles={{ container: styles.button }} />
  </View>
);

const styles = createStyle({
  bar: { paddingVertical: 8, paddingHorizontal: 12, backgroundColor: '$white' },
  button: { margin: 0, height: 45 },
});
