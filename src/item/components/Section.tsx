import type { ReactNode } from 'react';
import { Pressable, type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { createStyle } from '@/components/theme';

type CardProps = { style?: StyleProp<ViewStyle>; children?: ReactNode };

/** The white cards of which the page is made. */
export const Card = ({ style, children }: CardProps) => (
  <View style={[styles.card, style]}>{children}</View>
);

type RowProps = {
  label: string;
  /** What the row opens, for screen readers. */
  name?: string;
  onPress?: () => void;
  children?: ReactNode;
};

/** A row of the card with options: a label, its content, and an arrow if it opens something. */
export const OptionRow = ({ label, name, onPress, children }: RowProps) => (
  <Pressable
    accessibilityRole={onPress ? 'button' : undefined}
    accessibilityLabel={name}
    disabled={!onPress}
    onPress={onPress}
    style={({ pressed }) => [styles.row, pressed && styles.pressed]}
  >
    <RowContent label={label}>{children}</RowContent>
  </Pressable>
);

/** The content of such a row, where something around it is the button. */
export const RowContent = ({ label, children }: Pick<RowProps, 'label' | 'children'>) => (
  <View style={styles.content}>
    <Text style={styles.label}>{label}</Text>
    <View style={styles.value}>{children}</View>
    <Icon type="item-right-go-arrow" size={14} color="#C9CDD4" style={styles.arrow} />
  </View>
);

const styles = createStyle({
  card: {
    marginTop: 10,
    marginHorizontal: 12,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: '$white',
  },
  row: { paddingHorizontal: 12, paddingVertical: 14 },
  pressed: { backgroundColor: '$colorBackground' },
  content: { flexDirection: 'row', alignItems: 'flex-start' },
  label: { width: 44, fontSize: 14, lineHeight: 20, color: '$inkFaint' },
  value: { flex: 1, rowGap: 6 },
  arrow: { marginTop: 3, marginLeft: 6 },
});
