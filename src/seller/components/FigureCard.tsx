import type { ReactNode } from 'react';
import { Pressable, type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { SvgIcon } from '@/components/icons/SvgIcon';
import { createStyle } from '@/components/theme';

export type Figure = readonly [label: string, value: string];

type GridProps = {
  figures: readonly Figure[];
  columns?: number;
  /** White text, for a dark background. */
  isLight?: boolean;
};

/** Figures side by side, each below its label. */
export const FigureGrid = ({ figures, columns = 2, isLight = false }: GridProps) => (
  <View style={styles.grid}>
    {figures.map(([label, value]) => (
      <View key={label} style={[styles.figure, { width: `${100 / columns}%` }]}>
        <Text style={[styles.label, isLight && styles.light]}>{label}</Text>
        <Text numberOfLines={1} style={[styles.value, isLight && styles.light]}>
          {value}
        </Text>
      </View>
    ))}
  </View>
);

type CardProps = GridProps & {
  title: ReactNode;
  /** Called by a tap on the title, which asks what the figures mean. */
  onHelp?: () => unknown;
  style?: StyleProp<ViewStyle>;
};

export const FigureCard = ({ title, onHelp, style, ...grid }: CardProps) => (
  <View style={[styles.card, style]}>
    <Pressable
      accessibilityRole={onHelp ? 'button' : 'header'}
      disabled={!onHelp}
      hitSlop={8}
      onPress={onHelp}
      style={styles.head}
    >
      {typeof title === 'string' ? <Text style={styles.title}>{title}</Text> : title}
      {onHelp ? <SvgIcon icon="wenhao" /> : null}
    </Pressable>
    <FigureGrid {...grid} />
  </View>
);

const styles = createStyle({
  card: { padding: 14, borderRadius: 8, backgroundColor: '$white' },
  head: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 6 },
  title: { fontSize: 16, lineHeight: 22, fontWeight: '600', color: '$ink' },
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  // Keeps the figures on one line, even if one of their labels needs two.
  figure: { marginTop: 14, gap: 4, justifyContent: 'space-between' },
  label: { fontSize: 12, lineHeight: 17, color: '$inkFaint' },
  value: { fontSize: 20, lineHeight: 26, fontWeight: '600', color: '$ink' },
  light: { color: '$white' },
});
