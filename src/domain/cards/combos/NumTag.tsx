import { Text } from 'react-native';
import { GradientView } from '@/components/page/GradientView';
import { createStyle } from '@/components/theme';

/** How much of goods is in a group, at the top right corner of their picture. */
export const NumTag = ({ count }: { count: number }) => (
  <GradientView start="#FF9535" end="#F56311" style={styles.tag}>
    <Text style={styles.text}>{`x${count}`}</Text>
  </GradientView>
);

const styles = createStyle({
  tag: {
    position: 'absolute',
    top: 0,
    right: 0,
    minWidth: 17,
    height: 12,
    paddingHorizontal: 3,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
  },
  text: { fontSize: 9, lineHeight: 12, color: '$white' },
});
