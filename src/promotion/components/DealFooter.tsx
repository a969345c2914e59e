import type { ComponentProps } from 'react';
import { ListFooter } from '@/components/list/ListFooter';
import { createStyle } from '@/components/theme';

/** The end of a list, on pages with a coloured background picture. */
export const DealFooter = (props: Omit<ComponentProps<typeof ListFooter>, 'style'>) => (
  <ListFooter {...props} style={styles.text} />
);

const styles = createStyle({ text: { paddingTop: 12, color: '$white' } });
