/*
 * Draws a scrolling bar of tabs, slides an underline to the active one, and shows that tab's page.
 * The active index is worked out on each draw from the props, with the component's own state as
 * the last resort, and is handed down to the bar. Tabs report their places once they are laid out;
 * until the active tab's place is known there is neither an underline nor a scroll towards it. A
 * press goes back up, is stored, and then reaches one of the two handlers.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import {
  Animated,
  type ColorValue,
  Platform,
  Pressable,
  ScrollView,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { createStyle, getThemeValue } from '@/components/theme';

export interface TabRecord {
  title?: string;
  label?: string;
  key?: string;
}

export interface UnderlineTabsProps<Tab extends TabRecord> {
  tabs: readonly Tab[];
  /** A number: the active index; a text: the key of the active tab. */
  page?: number | string;
  /** The active index, used when `page` is absent. */
  activeTab?: number;
  /**
   * Read on the first draw only, as the start of the component's own index; a later change has no
   * effect.
   */
  initialPage?: number;
  /** Called on a tab press; when given, `onChange` is not called. */
  goToPage?: (index: number, tab: Tab) => void;
  /** Mind the order of the arguments: it differs from `goToPage`. */
  onChange?: (tab: Tab, index: number) => void;
  /** The pages, one for each tab, or a function that builds the active one. */
  children?: ReactNode | ((tab: Tab, index: number) => ReactNode);
  tabBarBackgroundColor?: ColorValue;
  tabBarActiveTextColor?: ColorValue;
  tabBarInactiveTextColor?: ColorValue;
  underlineStyle?: StyleProp<ViewStyle>;
  tabBarUnderlineStyle?: StyleProp<ViewStyle>;
  tabStyle?: StyleProp<ViewStyle>;
  /**
   * Styles the box of a tab, not its text, and counts only when `tabStyle` is absent.
   */
  tabBarTextStyle?: StyleProp<ViewStyle>;
  tabTextStyle?: StyleProp<TextStyle>;
  tabTextActiveStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  scrollViewStyle?: StyleProp<ViewStyle>;
  animated?: boolean;
  /**
   * Wins over `animated`, which is its default; governs both the underline and the scroll of the
   * bar.
   */
  hasAnimation?: boolean;
  useOnPan?: boolean;
  scrollEnabled?: boolean;
}

/** A tab bar with an underline under the active tab, and that tab's page below it. */
export function UnderlineTabs<Tab extends TabRecord>(props: UnderlineTabsProps<Tab>) {
  const { tabs, children, goToPage, onChange, initialPage = 0 } = props;
  const [ownIndex, setOwnIndex] = useState(initialPage);
  const active = activeIndex(props, ownIndex);
  // Undefined when `tabs` is empty or the index lies outside it; a function in `children` is then
  // not called.
  const activeTab = tabs[active];

  const press = (tab: Tab, index: number) => {
    // Stored even when `page` or `activeTab` rules, where it doesn't change which tab is active.
    setOwnIndex(index);
    if (goToPage) goToPage(index, tab);
    else onChange?.(tab, index);
  };

  return (
    <>
      <TabBar {...props} active={active} onPress={press} />
      {typeof children === 'function'
        ? activeTab && children(activeTab, active)
        : Array.isArray(children)
          ? children[active]
          : null}
    </>
  );
}

function activeIndex(
  { tabs, page, activeTab }: Pick<UnderlineTabsProps<TabRecord>, 'tabs' | 'page' | 'activeTab'>,
  ownIndex: number,
) {
  // A number is taken as it stands, whereas an unknown key falls back to the first tab.
  if (typeof page === 'number') return page;
  if (typeof page === 'string')
    return Math.max(
      tabs.findIndex((tab) => tab.key === page),
      0,
    );
  return activeTab ?? ownIndex;
}

interface TabBarProps<Tab extends TabRecord> extends UnderlineTabsProps<Tab> {
  active: number;
  onPress: (tab: Tab, index: number) => void;
}

type Span = { x: number; width: number };

function TabBar<Tab extends TabRecord>({
  tabs,
  active,
  onPress,
  animated = true,
  hasAnimation = animated,
  useOnPan = true,
  scrollEnabled = useOnPan,
  ...look
}: TabBarProps<Tab>) {
  // The places of the tabs by index, within the scrolled row. Tabs report one at a time, so each
  // report is merged into the newest state, or reports that arrive together would overwrite each
  // other.
  const [spans, setSpans] = useState<Record<number, Span>>({});
  const [barWidth, setBarWidth] = useState(0);
  const row = useRef<ScrollView>(null);
  const span = spans[active];
  // Browsers don't report a tab's new place when its neighbours grow: with other labels all tabs are
  // drawn anew.
  const places = Platform.OS === 'web' ? tabs.map((tab) => tab.label ?? tab.title).join() : '';
  const activeColor = look.tabBarActiveTextColor ?? getThemeValue('$brand_primary');

  // Brings the middle of the active tab to the middle of the bar. A tab at 300 with a width of 80
  // in a bar of 375 gives 300 + 40 - 187.5 = 152.5; near the left end the result would be negative
  // and becomes 0.
  useEffect(() => {
    if (!span || !barWidth) return;
    row.current?.scrollTo({
      x: Math.max(span.x + span.width / 2 - barWidth / 2, 0),
      animated: hasAnimation,
    });
  }, [span, barWidth, hasAnimation]);

  return (
    <View
      style={[styles.bar, { backgroundColor: look.tabBarBackgroundColor }, look.style]}
      onLayout={(event) => setBarWidth(event.nativeEvent.layout.width)}
    >
      <ScrollView
        ref={row}
        horizontal
        scrollEnabled={scrollEnabled}
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.row, look.scrollViewStyle]}
        accessibilityRole="tablist"
      >
        {tabs.map((tab, index) => (
          <Pressable
            key={`${places} ${tab.key ?? index}`}
            accessibilityRole="tab"
            aria-selected={index === active}
            onPress={() => onPress(tab, index)}
            onLayout={({ nativeEvent: { layout } }) =>
              setSpans((known) => ({ ...known, [index]: { x: layout.x, width: layout.width } }))
            }
            style={[styles.tab, look.tabStyle ?? look.tabBarTextStyle]}
          >
            <Text
              numberOfLines={1}
              style={
                index === active
                  ? [
                      styles.label,
                      look.tabTextStyle,
                      { color: activeColor },
                      look.tabTextActiveStyle,
                    ]
                  : [
                      styles.label,
                      look.tabTextStyle,
                      { color: look.tabBarInactiveTextColor ?? getThemeValue('$color_text_base') },
                    ]
              }
            >
              {tab.label ?? tab.title}
            </Text>
          </Pressable>
        ))}
        {span ? (
          <Underline
            span={span}
            animated={hasAnimation}
            style={look.underlineStyle ?? look.tabBarUnderlineStyle}
          />
        ) : null}
      </ScrollView>
    </View>
  );
}

function Underline({
  span,
  animated,
  style,
}: {
  span: Span;
  animated: boolean;
  style?: StyleProp<ViewStyle>;
}) {
  // Starts under the tab that is active when the line first appears, so it doesn't fly in from the
  // left edge.
  const [x] = useState(() => new Animated.Value(span.x));

  // A new target stops the running move, and the next one sets out from where the line stands.
  // Just the position glides: the width changes at once. Browsers have no native driver for it.
  useEffect(() => {
    if (!animated) return x.setValue(span.x);
    const move = Animated.timing(x, {
      toValue: span.x,
      duration: 200,
      useNativeDriver: Platform.OS !== 'web',
    });
    move.start();
    return () => move.stop();
  }, [x, span.x, animated]);

  // Lies over the tabs, so it must let touches through to them.
  return (
    <Animated.View
      pointerEvents="none"
      style={[styles.underlineBox, { width: span.width, transform: [{ translateX: x }] }]}
    >
      <View style={[styles.underline, style]} />
    </Animated.View>
  );
}

const styles = createStyle({
  bar: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: '$colorBorder' },
  row: { flexGrow: 1, justifyContent: 'space-around' },
  tab: { height: 44, paddingHorizontal: 12, alignItems: 'center', justifyContent: 'center' },
  label: { fontSize: '$tabs_font_size_heading' },
  underlineBox: { position: 'absolute', left: 0, bottom: 0, alignItems: 'center' },
  underline: {
    width: '100%',
    height: 2,
    borderColor: '$brand_primary',
    backgroundColor: '$brand_primary',
  },
});
