/*
 * Lays out a title and any field in the container style of `PackInputForm`, so that such rows look
 * like those of the packed forms.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { formInputStyle } from '@/components/form/PackInputForm';
import { createStyle } from '@/components/theme';

type Props = { title: string; last?: boolean; children: ReactNode };

/** A row of a form with its title before the field. */
export function FormRow({ title, last = false, children }: Props) {
  return (
    <View style={[formInputStyle.container, last && styles.last]}>
      <Text style={styles.title}>{title}</Text>
      {children}
    </View>
  );
}

/**
 * The fixed title width lets the fields of all rows begin at the same place.
 */
const styles = createStyle({
  last: { borderBottomWidth: 0 },
  title: { width: 90, fontSize: 16, color: '$gray' },
});
