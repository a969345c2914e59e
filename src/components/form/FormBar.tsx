import { View } from 'react-native';
import { ButtonBar } from '@/components/button/ButtonBar';
import type { GradientButtonProps } from '@/components/button/GradientButton';
import { createStyle } from '@/components/theme';

/**
 * The button that a form ends with. It stands at the lower end of the page, or below a form that is
 * longer: see `KeyboardScroll`.
 */
export const FormBar = (button: Pick<GradientButtonProps, 'text' | 'onPress' | 'enabled'>) => (
  <View style={styles.end}>
    <ButtonBar {...button} />
  </View>
);

const styles = createStyle({ end: { marginTop: 'auto', paddingTop: 12 } });
