import { Pressable, type StyleProp, Text, type ViewStyle } from 'react-native';
import { createStyle } from '../theme';
import { useReconnect } from './useReconnect';

type Props = { onReload: () => unknown; style?: StyleProp<ViewStyle> };

/** In the place of a part that could not be loaded, where `LoadFailure` would be too large. */
export function RetryLine({ onReload, style }: Props) {
  useReconnect(onReload);
  return (
    <Pressable accessibilityRole="button" onPress={onReload} style={[styles.line, style]}>
      <Text style={styles.text}>加载失败，点击重试</Text>
    </Pressable>
  );
}

const styles = createStyle({
  line: {
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: 24,
    paddingHorizontal: 8,
  },
  text: { fontSize: 14, lineHeight: 20, textAlign: 'center', color: '$inkFaint' },
});
