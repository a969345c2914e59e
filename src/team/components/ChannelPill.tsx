import { Text } from 'react-native';
import { createStyle } from '@/components/theme';

/** The customer channel of a store, as a small label. */
export const ChannelPill = ({ name }: { name: string }) => (
  <Text numberOfLines={1} style={styles.pill}>
    {name}
  </Text>
);

const styles = createStyle({
  pill: {
    // Leaves more room for the store's name beside it.
    maxWidth: '40%',
    paddingHorizontal: 8,
    borderRadius: 11,
    overflow: 'hidden',
    fontSize: 12,
    lineHeight: 22,
    color: '$inkSoft',
    backgroundColor: '$fill',
  },
});
