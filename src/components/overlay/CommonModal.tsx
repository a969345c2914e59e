/*
 * Builds a sheet at the bottom edge out of `KitModal`, with `SheetHead` on top and the children
 * under it. The head shows either a row of tabs or a plain title. Which tab is current and whether
 * the sheet is visible both belong to the owner: presses are merely reported through
 * `setCurrentTab` and `onClose`.
 */
import type { ReactNode } from 'react';
import { type ColorValue, type DimensionValue, Pressable, Text, View } from 'react-native';
import { createStyle } from '@/components/theme';
import { KitModal } from './KitModal';
import { SheetHead } from './SheetHead';

type Props<Key> = {
  visible: boolean;
  onClose: () => unknown;
  /**
   * Each `key` identifies a tab for React and for the comparison with `currentTab`, so keys must
   * be unique.
   */
  tabData?: readonly { key: Key; title: string }[];
  currentTab?: Key;
  setCurrentTab?: (key: Key) => unknown;
  /** Shows `title` in place of the tabs, as a sheet without tabs does. */
  noTab?: boolean;
  title?: ReactNode;
  bgColor?: ColorValue;
  /**
   * A percentage counts against the whole layer, so the default covers three quarters of it.
   */
  height?: DimensionValue;
  /** With false only the cross and the back key close it. */
  maskClosable?: boolean;
  children?: ReactNode;
};

/** A high sheet, with tabs where it has several parts. */
export function CommonModal<Key extends string | number>({
  visible,
  onClose,
  tabData = [],
  currentTab,
  setCurrentTab,
  noTab = false,
  title,
  bgColor = '#F7F8FA',
  height = '75%',
  maskClosable = true,
  children,
}: Props<Key>) {
  // An empty `tabData` falls back to `title` even without `noTab`.
  const hasTabs = tabData.length > 0 && !noTab;
  const tabs = (
    <View accessibilityRole="tablist" style={styles.tabs}>
      {tabData.map(({ key, title: name }) => {
        // Strict comparison: a `currentTab` of "1" doesn't mark a tab whose key is the number 1.
        // If nothing matches, no tab is marked.
        const isCurrent = key === currentTab;
        return (
          <Pressable
            key={key}
            accessibilityRole="tab"
            aria-selected={isCurrent}
            onPress={() => setCurrentTab?.(key)}
            style={styles.tab}
          >
            <Text style={[styles.name, isCurrent && styles.current]}>{name}</Text>
            <View style={[styles.bar, isCurrent && styles.currentBar]} />
          </Pressable>
        );
      })}
    </View>
  );
  // `title` goes to `SheetHead` and not to `KitModal`, which would draw a second heading. With
  // tabs the label joins their names, so "A" and "B" become "A、B".
  return (
    <KitModal
      popup
      maskClosable={maskClosable}
      visible={visible}
      animationType="slide-up"
      accessibilityLabel={hasTabs ? tabData.map((tab) => tab.title).join('、') : undefined}
      onClose={onClose}
      style={[styles.sheet, { height, backgroundColor: bgColor }]}
      bodyStyle={styles.body}
    >
      <SheetHead title={hasTabs ? tabs : title} onClose={onClose} />
      {children}
    </KitModal>
  );
}

/**
 * `body` fills what the given sheet height leaves, so that children can stretch or scroll inside
 * it.
 */
const styles = createStyle({
  sheet: { borderTopLeftRadius: 15, borderTopRightRadius: 15 },
  body: { flex: 1 },
  tabs: { flexDirection: 'row' },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  name: { fontSize: 15, fontWeight: 'bold', color: '$ink' },
  current: { color: '$brand_color' },
  bar: { width: 26, height: 2, marginTop: 4 },
  currentBar: { backgroundColor: '$brand_color' },
});
