/*
 * Lays out the lines of a form or of a page that only shows something: a label at the left, a
 * value at the right. `Row` does the work, `Fact` is the same row with a grey label, `Block`
 * groups rows on white, and `Counted` gives a text with red numbers that can stand in a row as its
 * child.
 */
import type { ReactNode } from 'react';
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { createStyle } from '@/components/theme';

/**
 * What stands at the right is chosen in the order `children`, `value`, `prompt`; an empty text or
 * null counts as missing and lets the next one through.
 */
type Props = {
  label: string;
  /** Small, behind the label. */
  note?: string;
  /** The text at the right. */
  value?: string;
  /** Shown while there is no value. */
  prompt?: string;
  /** Shown instead of the value. */
  children?: ReactNode;
  /**
   * Makes the whole row a button and adds the arrow; without it the row is plain.
   */
  onPress?: () => unknown;
  /** The text may take several lines. */
  wraps?: boolean;
  /**
   * Puts the label in the grey of a prompt, so that the value stands out.
   */
  isFact?: boolean;
};

/** One line of a form. */
export function Row({
  label,
  note,
  value,
  prompt,
  children,
  onPress,
  wraps = false,
  isFact = false,
}: Props) {
  // Built once, as the pressable and the plain row differ only in what wraps it.
  const content = (
    <>
      <Text style={[styles.label, isFact && styles.prompt]}>
        {label}
        {note ? <Text style={styles.note}>{note}</Text> : null}
      </Text>
      <View style={styles.value}>
        {children || (
          <Text
            numberOfLines={wraps ? undefined : 1}
            style={[styles.text, !value && styles.prompt]}
          >
            {value || prompt}
          </Text>
        )}
      </View>
      {onPress ? <Icon type="item-right-go-arrow" size={14} color="#999" /> : null}
    </>
  );
  // The handler is called without the press event, so a function with optional parameters can't
  // mistake the event for one.
  return onPress ? (
    <Pressable
      accessibilityRole="button"
      onPress={() => onPress()}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      {content}
    </Pressable>
  ) : (
    <View style={styles.row}>{content}</View>
  );
}

/** A row of a page that only shows something. */
export const Fact = (props: Omit<Props, 'isFact'>) => <Row isFact {...props} />;

/** Rows that belong together. */
export const Block = ({ children }: { children: ReactNode }) => (
  <View style={styles.block}>{children}</View>
);

/** "已选 2 个商品，共 3 个规格", with its numbers in red. */
export const Counted = ({ parts }: { parts: readonly (string | number)[] }) => (
  <Text style={styles.text}>
    {parts.map((part, at) =>
      typeof part === 'number' ? (
        <Text key={parts.slice(0, at + 1).join('')} style={styles.count}>
          {part}
        </Text>
      ) : (
        part
      ),
    )}
  </Text>
);

/**
 * `prompt` sets nothing but a colour and comes last in the style arrays, so it overrides the
 * colour of `label` or `text` and leaves their size alone.
 */
const styles = createStyle({
  block: { marginBottom: 12, backgroundColor: '$white' },
  row: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 8,
    marginHorizontal: 12,
    paddingVertical: 8,
    borderBottomWidth: 0.5,
    borderColor: '$line',
  },
  pressed: { opacity: 0.6 },
  label: { fontSize: 15, lineHeight: 21, color: '$darkGray' },
  note: { fontSize: 13, color: '$lightGray' },
  value: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    columnGap: 6,
  },
  text: { flexShrink: 1, fontSize: 15, lineHeight: 21, textAlign: 'right', color: '$darkGray' },
  prompt: { color: '$lightGray' },
  count: { color: '#DB3524' },
});
