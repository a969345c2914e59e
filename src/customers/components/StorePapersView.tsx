/*
 * Shows labelled texts and, below them, square pictures in one scrolling page. It holds no state:
 * rows and picture addresses come from the caller, and a row reacts to a press only if it brings
 * an action.
 */
import type { ReactNode } from 'react';
import { Pressable, ScrollView, Text, useWindowDimensions, View } from 'react-native';
import { SafeImage } from '@/components/picture/SafeImage';
import { createStyle } from '@/components/theme';

/**
 * The label is the row's React key and must differ from the others in the list.
 */
export type PapersRow = {
  label: string;
  value?: string;
  /** A button beside the value. */
  action?: { icon: ReactNode; name: string; onPress: () => unknown };
};

/** A shop's papers to read: first the texts, then the pictures. */
export function StorePapersView({ rows, images = [] }: { rows: PapersRow[]; images?: string[] }) {
  // 360 as designed, or less in a narrow window.
  const side = Math.min(360, useWindowDimensions().width - 24);
  // A window 320 wide gives pictures of 320 - 24 = 296; from 384 on they stay at 360. A row
  // without an action is a disabled Pressable with no button role, so screen readers don't
  // announce it as one.
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <View style={styles.rows}>
        {rows.map(({ label, value, action }) => (
          <Pressable
            key={label}
            accessibilityRole={action && 'button'}
            accessibilityLabel={action && `${action.name} ${value}`}
            disabled={!action}
            onPress={action?.onPress}
            style={styles.row}
          >
            <Text style={styles.label}>{label}</Text>
            <Text numberOfLines={3} style={styles.value}>
              {value}
            </Text>
            {action?.icon}
          </Pressable>
        ))}
      </View>
      {images.map((uri) => (
        <SafeImage
          key={uri}
          source={{ uri }}
          style={[styles.picture, { width: side, height: side }]}
        />
      ))}
    </ScrollView>
  );
}

/**
 * `value` takes the free width, which keeps an icon at the right edge.
 */
const styles = createStyle({
  page: { paddingBottom: 24, rowGap: 12 },
  rows: { paddingLeft: 16, backgroundColor: '$white' },
  row: {
    flexDirection: 'row',
    columnGap: 8,
    minHeight: 48,
    paddingVertical: 14,
    paddingRight: 16,
    borderBottomWidth: 0.5,
    borderBottomColor: '$line',
  },
  label: { fontSize: 14, lineHeight: 20, color: '$inkFaint' },
  value: { flex: 1, fontSize: 14, lineHeight: 20, color: '$ink' },
  picture: { alignSelf: 'center' },
});
