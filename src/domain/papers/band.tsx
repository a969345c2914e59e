/*
 * Builds a heading as a form row of type `component`, so that it can stand in a list of rows
 * between real fields. The title doubles as the row's name; `right`, where given, is pushed to the
 * far edge.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import type { ComponentDescriptor } from '@/components/form/PackInputForm';
import { createStyle } from '@/components/theme';

/** The heading of a part of a shop's papers, as a row of their form. */
export const band = (title: string, right?: ReactNode): ComponentDescriptor => ({
  type: 'component',
  name: title,
  component: (
    <View style={styles.band}>
      <Text accessibilityRole="header" style={styles.text}>
        {title}
      </Text>
      {right}
    </View>
  ),
});

const styles = createStyle({
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 40,
    paddingHorizontal: 15,
    backgroundColor: '$colorBackground',
  },
  text: { fontSize: 14, color: '$inkFaint' },
});
