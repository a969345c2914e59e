/*
 * Sets a bold label and its value side by side, the value in one of three colours. The caller's
 * valueStyle comes last among the styles, so it overrides both that colour and the bold weight.
 */
import type { ReactNode } from 'react';
import { type StyleProp, Text, type TextStyle, View } from 'react-native';
import { createStyle, themes } from '@/components/theme';

type Props = {
  label: string;
  text?: ReactNode;
  infoType?: keyof typeof COLORS;
  boldInfo?: boolean;
  /** So many lines of the value show. */
  numberOfLines?: number;
  labelStyle?: StyleProp<TextStyle>;
  valueStyle?: StyleProp<TextStyle>;
};

/**
 * The keys are also the type of infoType, so a colour added here can be used by callers at once.
 */
const COLORS = { warning: themes.$primaryColor, info: '#666666', importance: '#333' };

/** A label in bold, and its value. */
export const LabelValueUnit = ({
  label,
  text,
  infoType = 'info',
  boldInfo = false,
  numberOfLines,
  labelStyle,
  valueStyle,
}: Props) => (
  <View style={styles.row}>
    <Text style={[styles.label, labelStyle]}>{`${label} `}</Text>
    <Text
      numberOfLines={numberOfLines}
      style={[styles.value, { color: COLORS[infoType] }, boldInfo && styles.bold, valueStyle]}
    >
      {text}
    </Text>
  </View>
);

/**
 * The value takes the rest of the row, so its further lines wrap beside the label and not below
 * it.
 */
const styles = createStyle({
  row: { flexDirection: 'row' },
  label: { fontSize: 14, lineHeight: 22, fontWeight: 'bold', color: '$darkGray' },
  value: { flex: 1, fontSize: 14, lineHeight: 22 },
  bold: { fontWeight: 'bold' },
});
