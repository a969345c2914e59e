import { Text } from 'react-native';
import { createStyle } from '@/components/theme';

/** What kind of store a customer has. */
export const ChannelPill = ({ name }: { name: string }) => (
  <Text numberOfLines={1} style={styles.pill}>
    {name}
  </Text>
);

const styles = createStyle({
  pill: {
    // What stands beside it, the store's own name, has more room.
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
