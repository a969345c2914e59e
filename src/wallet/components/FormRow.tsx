import type { ReactNode } from 'react';
import { Pressable, Text } from 'react-native';
import { CardTitle, PressCard } from '@/components/button/PressCard';
import type { FormValues } from '@/components/form/formStore';
import { formInputStyle, type TextDescriptor } from '@/components/form/PackInputForm';
import { createStyle } from '@/components/theme';

type Props = {
  /** Marks what has to be filled in. */
  isNeeded?: boolean;
  label?: string;
  /** The chosen value. Without it, only the label is shown, as a placeholder. */
  value?: string;
  children?: ReactNode;
  onPress?: () => unknown;
};

/** A row of the wallet's forms that isn't a text field. */
export function FormRow({ isNeeded, label, value, children, onPress }: Props) {
  return (
    <PressCard style={styles.row} onPress={onPress}>
      {isNeeded ? <Star /> : null}
      {label ? (
        <CardTitle
          role="button"
          name={[label, value].filter(Boolean).join('：')}
          style={styles.texts}
        >
          <Text style={[styles.label, isNeeded && styles.afterStar, !value && styles.hint]}>
            {label}
          </Text>
          {value ? (
            <Text numberOfLines={2} style={[styles.value, value.length <= 10 && styles.short]}>
              {value}
            </Text>
          ) : null}
        </CardTitle>
      ) : null}
      {children}
    </PressCard>
  );
}

const Star = () => (
  <Text accessibilityLabel="必填" style={styles.star}>
    *
  </Text>
);

/** Makes a text field required. */
export const needed = <Values extends object = FormValues>(
  row: TextDescriptor<NoInfer<Values>>,
): TextDescriptor<Values> => ({
  ...row,
  keepsName: true,
  inputStyle: [row.inputStyle, styles.afterStar],
  operateEle: () => (
    <>
      <Star />
      {row.operateEle?.()}
    </>
  ),
});

type ActionProps = { text: string; onPress: () => unknown };

/** A button at the end of a row. */
export const RowAction = ({ text, onPress }: ActionProps) => (
  <Pressable accessibilityRole="button" hitSlop={12} style={styles.action} onPress={onPress}>
    <Text style={styles.actionText}>{text}</Text>
  </Pressable>
);

const styles = createStyle({
  row: { ...formInputStyle._container, height: undefined, minHeight: 54 },
  texts: { flexGrow: 1, flexShrink: 1, flexDirection: 'row', alignItems: 'center' },
  star: { position: 'absolute', left: 0, fontSize: 16, color: '$primaryColor' },
  afterStar: { marginLeft: 14 },
  label: { flexGrow: 1, flexShrink: 1, fontSize: 16, color: '$colorText' },
  hint: { color: '$color_text_secondary' },
  value: { flexShrink: 1, marginLeft: 12, fontSize: 16, color: '$colorText', textAlign: 'right' },
  // On small phones a long label is wrapped, but not a date.
  short: { flexShrink: 0 },
  action: {
    marginLeft: 12,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: '$primaryColor',
  },
  actionText: { fontSize: 13, lineHeight: 22, color: '$primaryColor' },
});
