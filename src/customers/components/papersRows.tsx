import type { ReactNode } from 'react';
import { Pressable, Text, View } from 'react-native';
import { ChoiceLook } from '@/components/form/ChoiceRow';
import { Field } from '@/components/form/Field';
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
  /** The form's name for one choice out of a few: nobody is asked whether he wants to lose it. */
  field?: string;
  onPress: () => unknown;
};

/** A row that opens a choice in a sheet. */
export function choiceRow(title: string, { field, onPress, ...look }: Choice): ComponentDescriptor {
  const row = (
    <Pressable accessibilityRole="button" onPress={onPress}>
      <ChoiceLook title={title} {...look} />
    </Pressable>
  );
  const fleeting = field && (
    <Field isFleeting name={field}>
      {() => row}
    </Field>
  );
  return { type: 'component', name: title, component: fleeting || row };
}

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
