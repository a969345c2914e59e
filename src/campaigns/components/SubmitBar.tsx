/*
 * Puts one or two buttons side by side in a white bar, the main one filled and the optional other
 * one outlined.
 */
import { View } from 'react-native';
import { ActionButton } from '@/components/button/ActionButton';
import { PrimaryButton } from '@/components/button/PrimaryButton';
import { createStyle } from '@/components/theme';

/**
 * Describes either button; the main one's fields are props of the bar itself, the second comes
 * whole as `other`.
 */
type Button = { title: string; onPress: () => unknown };

/** The buttons at the end of a page or a sheet; the less important one comes first. */
export const SubmitBar = ({ title, onPress, other }: Button & { other?: Button }) => (
  <View style={styles.bar}>
    {other ? (
      <ActionButton
        actionText={other.title}
        onPress={other.onPress}
        styles={styles.other}
        textStyle={styles.otherText}
      />
    ) : null}
    <PrimaryButton title={title} onPress={onPress} style={styles.main} />
  </View>
);

/**
 * `main` and `other` both have `flex: 1`: two buttons share the width equally, and a single one
 * fills it.
 */
const styles = createStyle({
  bar: {
    flexDirection: 'row',
    columnGap: 12,
    paddingVertical: 8,
    paddingHorizontal: 12,
    backgroundColor: '$white',
  },
  main: { flex: 1, backgroundColor: '$brand_color' },
  other: { flex: 1, height: 45, margin: 0, borderColor: '$brand_color' },
  otherText: { fontSize: 16, fontWeight: '600', color: '$brand_color' },
});
