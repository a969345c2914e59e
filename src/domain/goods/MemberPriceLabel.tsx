/*
 * Draws a fixed label, a small picture followed by "会员价", which takes no props and so looks the
 * same beside each price.
 */
import { Text, View } from 'react-native';
import { Picture } from '@/components/picture/Picture';
import { createStyle } from '@/components/theme';

/** Stands behind a price that members pay, where there is room for its name. */
export const MemberPriceLabel = () => (
  <View style={styles.label}>
    <Picture name="membership_label" style={styles.crown} />
    <Text allowFontScaling={false} style={styles.text}>
      会员价
    </Text>
  </View>
);

/**
 * The box is fixed at 54 by 16, which is why the text has font scaling off: enlarged system fonts
 * would outgrow it.
 */
const styles = createStyle({
  label: {
    width: 54,
    height: 16,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: 2,
    borderRadius: 3,
    backgroundColor: '#FFD997',
  },
  crown: { width: 13, height: 12 },
  text: { fontSize: 10, lineHeight: 14, fontWeight: '600', color: '#7A4A00' },
});
