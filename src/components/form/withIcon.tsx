import { Picture, type PictureName } from '@/components/picture/Picture';
import { createStyle } from '@/components/theme';
import type { TextDescriptor } from './PackInputForm';

/** A row of a form with one of the app's pictures before its text. */
export const withIcon = <Values extends object>(
  icon: PictureName,
  row: TextDescriptor<Values>,
): TextDescriptor<Values> => ({
  ...row,
  hasIcon: true,
  inputStyle: [styles.input, row.inputStyle],
  operateEle: () => (
    <>
      <Picture name={icon} style={styles.icon} />
      {row.operateEle?.()}
    </>
  ),
});

const styles = createStyle({
  icon: { position: 'absolute', left: 0, width: 20, height: 20 },
  input: { marginLeft: 30 },
});
