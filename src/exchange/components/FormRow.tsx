import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { FieldLabel } from '@/components/form/dataForm/FieldLabel';
import { createStyle } from '@/components/theme';

type Props = {
  label: string;
  hint?: string;
  required?: boolean;
  /** The field stands below its name, not beside it. */
  isBlock?: boolean;
  /** No line under it. */
  last?: boolean;
  /** A word in the text that the platform does not allow. */
  word?: string;
  children: ReactNode;
};

/** One field of the listing form with its name. */
export const FormRow = ({ label, hint, required, isBlock, last, word, children }: Props) => (
  <View style={[styles.row, last && styles.last]}>
    <View style={isBlock ? styles.block : styles.line}>
      <View style={!isBlock && styles.name}>
        <FieldLabel label={label} required={required} isMarkFirst style={styles.label} />
        {hint ? <Text style={styles.hint}>{hint}</Text> : null}
      </View>
      {children}
    </View>
    {word ? (
      <Text accessibilityRole="alert" style={styles.word}>
        {word}为敏感词信息，请修改
      </Text>
    ) : null}
  </View>
);

const styles = createStyle({
  row: { paddingVertical: 12, borderBottomWidth: 0.5, borderColor: '$line' },
  last: { borderBottomWidth: 0 },
  block: { rowGap: 8 },
  line: {
    minHeight: 32,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 12,
  },
  name: { flexShrink: 1 },
  label: { fontSize: 16, lineHeight: 22 },
  hint: { marginTop: 2, fontSize: 12, lineHeight: 17, color: '$inkFaint' },
  word: { marginTop: 6, fontSize: 12, lineHeight: 17, color: '$primaryColor' },
});
