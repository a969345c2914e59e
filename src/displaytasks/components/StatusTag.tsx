/*
 * Turns a status number into a coloured label by looking it up with tabOf, and draws nothing when
 * TAB_ITEMS has no entry for it.
 */
import { Text } from 'react-native';
import { createStyle } from '@/components/theme';
import { tabOf } from '../constants';

/** A tag with the state of a task. */
export function StatusTag({ status }: { status: number }) {
  const tab = tabOf(status);
  if (!tab) return null;
  const { name, color, bgColor: backgroundColor } = tab;
  return <Text style={[styles.tag, { color, backgroundColor }]}>{name}</Text>;
}

const styles = createStyle({
  tag: {
    paddingHorizontal: 8,
    borderRadius: 4,
    overflow: 'hidden',
    fontSize: 12,
    lineHeight: 22,
  },
});
