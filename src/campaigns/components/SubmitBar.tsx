import { View } from 'react-native';
import { PrimaryButton } from '@/components/button/PrimaryButton';
import { createStyle } from '@/components/theme';

type Button = { title: string; onPress: () => unknown };

/** What a page or a sheet ends with; the lesser choice stands first. */
export const SubmitBar = ({ title, onPress, other }: Button & { other?: Button }) => (
  <View style={styles.bar}>
    {other ? <PrimaryButton {...other} style={[styles.button, styles.other]} /> : null}
    <PrimaryButton title={title} onPress={onPress} style={[styles.button, styles.main]} />
  </View>
);

const styles = createStyle({
  bar: {
    flexDirection: 'row',
    columnGap: 12,
    paddingVertical: 8,
    paddingHorizontal: 12,
    backgroundColor: '$white',
  },
  button: { flex: 1 },
  main: { backgroundColor: '$brand_color' },
  other: { backgroundColor: '#7FA8F0' },
});
