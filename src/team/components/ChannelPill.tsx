import { Text } from 'react-native';
import { createStyle } from '@/components/theme';

/** What kind of store a customer has. */
export const ChannelPill = ({ name }: { name: string }) => <Text style={styles.pill}>{name}</Text>;

const styles = createStyle({
  pill: {
    paddingHorizontal: 8,
    borderRadius: 11,
    overflow: 'hidden',
    fontSize: 12,
    lineHeight: 22,
    color: '$inkSoft',
    backgroundColor: '$fill',
  },
});
