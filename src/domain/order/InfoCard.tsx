/*
 * Builds the cards of an order's page from rows with a label on the left and a value on the right.
 * `NumberRow` and `FeeRow` both end in an `InfoRow`: they prepare the value and return null when
 * there is nothing to show, so callers can list their rows without conditions.
 */
import type { ReactNode } from 'react';
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { CopyButton } from '@/components/button/CopyButton';
import { ColonText } from '@/components/text/ColonText';
import { createStyle, whiteCard } from '@/components/theme';
import { isValidObject } from '@/kernel/utils';
import { yuan } from './texts';

/**
 * Without a title, or with an empty one, the card starts directly with its children.
 */
type CardProps = { title?: string; style?: StyleProp<ViewStyle>; children: ReactNode };

/** A white card of an order's page. */
export const InfoCard = ({ title, style, children }: CardProps) => (
  <View style={[styles.card, style]}>
    {title ? (
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
    ) : null}
    {children}
  </View>
);

type RowProps = {
  label: string;
  value?: ReactNode;
  hasColon?: boolean;
  isHighlighted?: boolean;
  /**
   * The value is cut after this many lines; the default is a single one.
   */
  lines?: number;
  /** Stands before the value, which stays aligned with the right edge. */
  extra?: ReactNode;
};

/**
 * Alone, the value fills the rest of the row and aligns its text to the right. With an `extra`,
 * the automatic margin pushes both to the right edge, and the value takes only the width it needs,
 * so that the `extra` stands close to it.
 */
export const InfoRow = ({ label, value, hasColon, isHighlighted, lines = 1, extra }: RowProps) => (
  <View style={styles.row}>
    <Text style={styles.label}>
      {label}
      {hasColon ? <ColonText /> : null}
    </Text>
    {extra ? <View style={styles.extra}>{extra}</View> : null}
    <Text
      selectable
      numberOfLines={lines}
      style={[
        styles.value,
        extra ? styles.beside : styles.alone,
        isHighlighted && styles.highlighted,
      ]}
    >
      {value}
    </Text>
  </View>
);

/**
 * The number may be text. It is shown as it is, but copied as a string.
 */
type NumberProps = { label: string; number: number | string | null | undefined };

/** A number with a button to copy it. */
export const NumberRow = ({ label, number }: NumberProps) =>
  isValidObject(number) ? (
    <InfoRow
      label={label}
      hasColon
      value={number}
      extra={<CopyButton text={String(number)} what={label} />}
    />
  ) : null;

type FeeProps = {
  label: string;
  fen: number | null | undefined;
  isDeduction?: boolean;
  /** Shows the row for an amount of 0, too. */
  isForced?: boolean;
  isHighlighted?: boolean;
  hasLine?: boolean;
};

/** The row of an amount; an amount of 0 has no row. */
export function FeeRow({ label, fen, isDeduction, isForced, isHighlighted, hasLine }: FeeProps) {
  // Null and undefined count as 0 here: they have no row either, unless it is forced.
  if (!fen && !isForced) return null;
  // The minus is put before the text from `yuan`, so a deduction is passed as an amount without a
  // sign.
  const value = `${isDeduction ? '-' : ''}${yuan(fen)}`;
  const row = <InfoRow label={label} value={value} isHighlighted={isHighlighted} />;
  // The line belongs to a wrapper around the row, as `InfoRow` takes no style of its own.
  return hasLine ? <View style={styles.line}>{row}</View> : row;
}

const styles = createStyle({
  card: { ...whiteCard, paddingVertical: 8, paddingHorizontal: 12 },
  title: { paddingVertical: 6, fontSize: 15, fontWeight: '600', color: '$darkGray' },
  row: { flexDirection: 'row', alignItems: 'flex-start', columnGap: 12, paddingVertical: 6 },
  label: { fontSize: 14, lineHeight: 20, color: '$gray' },
  value: { fontSize: 14, lineHeight: 20, color: '$darkGray', textAlign: 'right' },
  extra: { marginLeft: 'auto' },
  alone: { flex: 1 },
  beside: { flexShrink: 1 },
  highlighted: { fontWeight: '600', color: '$price_color' },
  line: { borderTopWidth: 0.5, borderColor: '$colorBorder' },
});
