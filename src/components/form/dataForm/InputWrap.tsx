import type { ReactNode } from 'react';
import {
  type StyleProp,
  Text,
  type TextStyle,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { createStyle } from '@/components/theme';
import { FieldLabel } from './FieldLabel';

export interface InputWrapProps {
  /** The field itself. */
  node?: ReactNode;
  label?: string;
  /** A hint beside the label. */
  lablelInfoTxt?: string;
  required?: boolean;
  /** False asks the user to upload correct papers. */
  verifyIfPassed?: boolean;
  /** What is wrong with the field, told at its label. */
  problem?: string;
  labelStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  onLayout?: ViewProps['onLayout'];
}

/**
 * A block of a form: the label, with hint and problem, and the field under it. Forms made of rows have
 * `WrapInput`.
 */
export const InputWrap = ({
  node,
  label,
  lablelInfoTxt,
  required,
  verifyIfPassed = true,
  problem,
  labelStyle,
  style,
  onLayout,
}: InputWrapProps) => (
  <View style={[styles.block, style]} onLayout={onLayout}>
    <View style={styles.head}>
      <FieldLabel label={label} required={required} style={[styles.label, labelStyle]} />
      {lablelInfoTxt ? <Text style={styles.hint}>{lablelInfoTxt}</Text> : null}
      {problem ? (
        <View accessibilityRole="alert" style={styles.problem}>
          <Icon type="icon_explain" size={14} color="#CC342C" />
          <Text style={styles.problemText}>{problem}</Text>
        </View>
      ) : null}
    </View>
    {node}
    {verifyIfPassed ? null : (
      <Text accessibilityRole="alert" style={styles.refused}>
        请上传正确的证照
      </Text>
    )}
  </View>
);

const styles = createStyle({
  block: { marginTop: 25 },
  head: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: 4,
    marginBottom: 12,
  },
  label: { fontSize: 16, color: '#000' },
  hint: { flexShrink: 1, fontSize: 12, lineHeight: 18, color: '$lightGray' },
  problem: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', columnGap: 4 },
  problemText: { flexShrink: 1, fontSize: 13, lineHeight: 18, color: '#CC342C' },
  refused: { marginTop: 8, fontSize: 15, color: '#CC342C' },
});
