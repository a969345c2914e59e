import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { createStyle } from '@/components/theme';
import { FieldLabel } from './FieldLabel';

export interface WrapInputProps {
  node?: ReactNode;
  label?: string;
  required?: boolean;
  lablelInfoTxt?: string;
  /** The label stands above the content. */
  topLabel?: boolean;
  /** The label stands in a column before the content. */
  leftLabel?: boolean;
  noBottonBorder?: boolean;
}

/** A row of a form: puts a label before anything, or above it. Forms made of blocks have `InputWrap`. */
export function WrapInput({
  node,
  label,
  required,
  lablelInfoTxt,
  topLabel,
  leftLabel,
  noBottonBorder,
}: WrapInputProps) {
  if (topLabel)
    return (
      <View>
        <FieldLabel label={label} required={required} style={styles.above} />
        {lablelInfoTxt ? <Text style={styles.hint}>{lablelInfoTxt}</Text> : null}
        {node}
      </View>
    );
  if (!leftLabel) return node;
  return (
    <View style={[rowStyles.row, noBottonBorder && rowStyles.last]}>
      <RowLabel label={label} required={required} />
      <View style={rowStyles.rest}>{node}</View>
    </View>
  );
}

const LETTERS = 7;

/** The name before a field. Where it needs several lines, none is left with a single letter. */
export function RowLabel({ label = '', required }: { label?: string; required?: boolean }) {
  const letters = [...label];
  const length = Math.ceil(letters.length / Math.ceil(letters.length / LETTERS));
  const text = letters
    .map((letter, at) => (at && at % length === 0 ? `\n${letter}` : letter))
    .join('');
  return <FieldLabel label={text} required={required} style={rowStyles.label} />;
}

/** The rows of a form: a column of labels, and the fields behind it. */
export const rowStyles = createStyle({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: '$line',
  },
  last: { borderBottomWidth: 0 },
  label: { width: 108, lineHeight: 20 },
  rest: { flex: 1 },
});

const styles = createStyle({
  above: { marginTop: 5 },
  hint: { marginBottom: 10, fontSize: 12, color: '$lightGray' },
});
