import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { createStyle } from '@/components/theme';

/** A white card of a supplier's figures. */
export const Panel = ({ children }: { children: ReactNode }) => (
  <View style={styles.panel}>{children}</View>
);

/** What stands beside the title comes after it, the last of it at the right end. */
export const PanelTitle = ({ title, children }: { title: string; children?: ReactNode }) => (
  <View style={styles.head}>
    <Text accessibilityRole="header" style={styles.title}>
      {title}
    </Text>
    {children}
  </View>
);

const styles = createStyle({
  panel: {
    marginTop: 12,
    marginHorizontal: 12,
    padding: 12,
    borderRadius: 12,
    backgroundColor: '$white',
  },
  head: { minHeight: 28, flexDirection: 'row', alignItems: 'center', columnGap: 6 },
  title: { fontSize: 16, lineHeight: 22, fontWeight: '600', color: '$ink' },
});
