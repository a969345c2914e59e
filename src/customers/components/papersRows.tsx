import type { ReactNode } from 'react';
import { Pressable, Text, View } from 'react-native';
import { ChoiceLook } from '@/components/form/ChoiceRow';
import { type ComponentDescriptor, formInputStyle } from '@/components/form/PackInputForm';
import { TITLE_WIDTH } from '@/components/form/withTitle';
import { createStyle } from '@/components/theme';

/** A row of a shop's papers that can't be changed here. */
export const fixedRow = (title: string, value: ReactNode): ComponentDescriptor => ({
  type: 'component',
  name: title,
  component: (
    <View style={[formInputStyle.container, styles.row]}>
      <Text style={styles.title}>{title}</Text>
      <Text style={styles.value}>{value}</Text>
    </View>
  ),
});

type Choice = {
  value?: ReactNode;
  placeholder: string;
  required?: boolean;
  onPress: () => unknown;
};

/** A row that opens a choice in a sheet. */
export const choiceRow = (title: string, { onPress, ...look }: Choice): ComponentDescriptor => ({
  type: 'component',
  name: title,
  component: (
    <Pressable accessibilityRole="button" onPress={onPress}>
      <ChoiceLook title={title} {...look} />
    </Pressable>
  ),
});

const styles = createStyle({
  row: { height: 'auto', minHeight: 54, paddingVertical: 12 },
  title: {
    minWidth: TITLE_WIDTH,
    paddingRight: 8,
    fontSize: 16,
    lineHeight: 22,
    color: '$textColor',
  },
  value: { flex: 1, fontSize: 16, lineHeight: 22, color: '$inkSoft' },
});
