/*
 * Draws one row of a form with a label, a text input and, if asked for, a delete mark. The name,
 * keyboard type and change handler go to `useTextEntry`; the other input props go straight to the
 * input, where the hook's result is spread after them and wins. The finished row then passes
 * through `WrapInput`, which may put the label above it.
 */
import { View } from 'react-native';
import { createStyle } from '@/components/theme';
import { TextInputField, type TextInputFieldProps } from '../TextInputField';
import { DeleteMark } from './DeleteMark';
import { type TextEntry, useTextEntry } from './useTextEntry';
import { RowLabel, rowStyles, WrapInput } from './WrapInput';

export interface InputComponentProps
  extends TextEntry,
    Omit<TextInputFieldProps, keyof TextEntry | 'value' | 'onBlur' | 'style' | 'ref'> {
  label?: string;
  required?: boolean;
  /** The label stands above the row. */
  topLabel?: boolean;
  noBottonBorder?: boolean;
  deleteBtn?: boolean;
  onDelete?: () => unknown;
}

/** A row of a form with a line of text. */
export function InputComponent({
  name,
  keyboardType,
  onChange,
  label,
  required,
  topLabel,
  noBottonBorder,
  deleteBtn,
  onDelete,
  ...input
}: InputComponentProps) {
  const entry = useTextEntry({ name, keyboardType, onChange });
  const row = (
    <View style={[rowStyles.row, noBottonBorder && rowStyles.last]}>
      {topLabel ? null : <RowLabel label={label} required={required} />}
      <TextInputField
        accessibilityLabel={label}
        {...input}
        {...entry}
        style={[rowStyles.rest, styles.input]}
      />
      {deleteBtn ? <DeleteMark label={label} onDelete={onDelete} /> : null}
    </View>
  );
  // Without `topLabel`, `WrapInput` returns `row` unchanged, as it gets no `leftLabel`. The row
  // then has its own label, so the two conditions must stay opposite, or the label shows twice.
  return <WrapInput topLabel={topLabel} label={label} required={required} node={row} />;
}

const styles = createStyle({ input: { height: 50 } });
