/*
 * Lays out pressable icons in rows of `columns`, each above its name, which is cut to one line.
 * The names are the React keys, so they have to differ.
 */
import type { ReactNode } from 'react';
import { Pressable, Text, View } from 'react-native';
import { createStyle } from '@/components/theme';

export type Shortcut = { name: string; icon: ReactNode; onPress: () => unknown };

/**
 * `columns` has to be above zero. With 4, each shortcut takes 25% of the width and the fifth
 * starts a new row.
 */
type Props = { shortcuts: readonly Shortcut[]; columns: number };

/** A grid of icons with their names. */
export const Shortcuts = ({ shortcuts, columns }: Props) => (
  <View style={styles.grid}>
    {shortcuts.map(({ name, icon, onPress }) => (
      <Pressable
        key={name}
        accessibilityRole="button"
        onPress={onPress}
        style={({ pressed }) => [
          styles.shortcut,
          { width: `${100 / columns}%` },
          pressed && styles.pressed,
        ]}
      >
        {icon}
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
      </Pressable>
    ))}
  </View>
);

/**
 * A full row adds up to 100%, so a gap in `grid` would push its last shortcut down.
 */
const styles = createStyle({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  shortcut: { paddingVertical: 10, alignItems: 'center', gap: 8 },
  name: { fontSize: 13, lineHeight: 18, color: '$ink' },
  pressed: { opacity: 0.6 },
});
