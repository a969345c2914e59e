/*
 * Draws the bottom bar from the navigator's state: a slot for each route, coloured by focus, with
 * the icon and title from the route's options. A tap first emits tabPress and changes the tab only
 * if no listener has prevented it. With centre given, the middle slot becomes a raised button that
 * runs its own handler and emits nothing. The bar grows by the device's bottom inset, while the
 * slots stay at its top.
 */
import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import type { ReactNode } from 'react';
import { Pressable, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { createStyle } from '@/components/theme';

/**
 * A slot's 48 and 1 for the border; the bottom inset is added when the bar is drawn.
 */
export const TAB_BAR_HEIGHT = 49;

type Props = BottomTabBarProps & {
  activeColor: string;
  inactiveColor: string;
  /** A raised button in the place of the middle tab, which a tap then never selects. */
  centre?: { icon: ReactNode; onPress?: () => void };
};

/** The tab bar of the home modes. */
export function TabBar(props: Props) {
  const { state, descriptors, navigation, activeColor, inactiveColor, centre } = props;
  const { bottom } = useSafeAreaInsets();
  return (
    <View accessibilityRole="tablist" style={[styles.bar, { height: TAB_BAR_HEIGHT + bottom }]}>
      {state.routes.map((route, at) => {
        const { title, tabBarIcon } = descriptors[route.key]?.options ?? {};
        const focused = state.index === at;
        const color = focused ? activeColor : inactiveColor;
        const label = title ? <Text style={[styles.title, { color }]}>{title}</Text> : null;

        // Of five routes this picks index 2, the true middle; of four it is index 2 as well, the
        // one right of the middle.
        if (centre && at === Math.floor(state.routes.length / 2))
          return (
            <Pressable
              key={route.key}
              accessibilityRole="tab"
              aria-selected={false}
              style={[styles.slot, styles.spread, styles.centreSlot]}
              onPress={centre.onPress}
            >
              <View style={styles.dome}>
                <View style={styles.circle} />
              </View>
              <View>{centre.icon}</View>
              {label}
            </Pressable>
          );

        const open = () => {
          const { defaultPrevented } = navigation.emit({
            type: 'tabPress',
            target: route.key,
            canPreventDefault: true,
          });
          // A tap on the focused tab still emits the event, so its screen can react, but it does
          // not navigate.
          if (!focused && !defaultPrevented) navigation.navigate(route.name);
        };
        return (
          <Pressable
            key={route.key}
            accessibilityRole="tab"
            aria-selected={focused}
            accessibilityLabel={descriptors[route.key]?.options.tabBarAccessibilityLabel ?? title}
            style={[styles.slot, centre && styles.spread]}
            onPress={open}
          >
            {tabBarIcon?.({ focused, color, size: 25 })}
            {label}
          </Pressable>
        );
      })}
    </View>
  );
}

/**
 * The raised slot is 72 high and starts 24 above the others, so it ends where they do, at 48. The
 * dome's height is the same 24: change one and the other has to follow.
 */
const styles = createStyle({
  bar: {
    flexDirection: 'row',
    backgroundColor: '$white',
    borderTopWidth: 1,
    borderTopColor: '#e8e8e8',
    userSelect: 'none',
  },
  slot: { flex: 1, height: 48, alignItems: 'center', justifyContent: 'center', gap: 2 },
  title: { fontSize: 11, lineHeight: 14, textAlign: 'center' },
  // With a raised button, all titles stand at the bottom, in one line with the button's.
  spread: { justifyContent: 'space-between', paddingTop: 6, paddingBottom: 2 },
  centreSlot: { height: 72, marginTop: -24, paddingTop: 5 },
  // Of the circle only the part above the bar has an outline.
  dome: { position: 'absolute', top: 0, height: 24, overflow: 'hidden' },
  circle: {
    width: 55,
    height: 55,
    borderRadius: 27.5,
    borderWidth: 1,
    borderColor: '#e8e8e8',
    backgroundColor: '$white',
  },
});
