/*
 * Puts the buttons in a row and wraps each in a place with the same flex; a child that is null or
 * false gets no place, so the others share its room.
 */
import { Children, type ReactNode } from 'react';
import { View } from 'react-native';
import { createStyle } from '@/components/theme';

/** The buttons under a poster, each as wide as the other. */
export const PosterBar = ({ children }: { children: ReactNode }) => (
  <View style={styles.bar}>
    {Children.map(children, (button) => button && <View style={styles.place}>{button}</View>)}
  </View>
);

const styles = createStyle({
  bar: {
    height: 60,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 12,
    paddingHorizontal: 16,
    backgroundColor: '$white',
  },
  place: { flex: 1 },
});
