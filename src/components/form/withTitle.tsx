import type { TextDescriptor } from '@/components/form/PackInputForm';
import { createStyle } from '@/components/theme';
import { FieldLabel } from './dataForm/FieldLabel';

/** A row of a form with its title before the text. */
export const withTitle = <Values extends object>(
  title: string,
  row: TextDescriptor<Values>,
  /** Marks it as one that has to be filled. */
  required = false,
): TextDescriptor<Values> => ({
  accessibilityLabel: title,
  ...row,
  inputStyle: [styles.input, row.inputStyle],
  operateEle: () => (
    <>
      <FieldLabel label={title} required={required} isMarkFirst style={styles.title} />
      {row.operateEle?.()}
    </>
  ),
});

/** Titles have up to six characters. */
export const TITLE_WIDTH = 108;

const styles = createStyle({
  // With a fixed line height the title stands level with the field's text, whatever the font.
  title: {
    position: 'absolute',
    left: 0,
    fontSize: 16,
    lineHeight: 20,
    color: '$textColor',
  },
  input: { marginLeft: TITLE_WIDTH },
});

/** For rows that draw themselves. */
export const rowTitle = styles.title;
