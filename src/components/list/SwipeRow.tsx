import { type ReactNode, useEffect, useRef, useState } from 'react';
import {
  type ColorValue,
  Pressable,
  type StyleProp,
  Text,
  View,
  type ViewStyle,
} from 'react-native';
import { createStyle } from '@/components/theme';
import { deviceEvents } from '@/kernel/events';
import { Swipeable } from './Swipeable';
import type { SwipeHandle } from './swipe';

export type SwipeAction = { text: string; color: ColorValue; onPress: () => unknown };

type Props = {
  /** Tells the row from all others that are on the screen. */
  swipeKey: string;
  /** From left to right. */
  actions: readonly SwipeAction[];
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Sent with the key of a row that opens: all others close. */
export const SWIPE_OPENS = 'event_swipeable_rig_will_open';
const ACTION_WIDTH = 64;

/** A row of a list that slides left, off the buttons that it covers. */
export function SwipeRow({ swipeKey, actions, style, children }: Props) {
  const row = useRef<SwipeHandle>(null);
  // The buttons exist only while the row is open: neither a keyboard nor a screen reader finds hidden ones.
  const [openKey, setOpenKey] = useState<string>();
  const isOpen = openKey === swipeKey;

  useEffect(() => {
    if (!openKey) return;
    const opening = deviceEvents.addListener(SWIPE_OPENS, (key) => {
      if (key !== openKey) row.current?.close();
    });
    return () => opening.remove();
  }, [openKey]);
  useEffect(() => {
    if (!openKey || isOpen) return;
    // The list has handed the views of an open row to another one.
    row.current?.reset();
    setOpenKey(undefined);
  }, [openKey, isOpen]);

  return (
    <Swipeable
      ref={row}
      style={style}
      width={actions.length * ACTION_WIDTH}
      onSwipeableOpenStartDrag={() => setOpenKey(swipeKey)}
      onSwipeableWillOpen={() => deviceEvents.emit(SWIPE_OPENS, swipeKey)}
      onSwipeableClose={() => setOpenKey(undefined)}
      renderRightActions={() => (
        <View style={[styles.actions, { width: actions.length * ACTION_WIDTH }]}>
          {isOpen
            ? actions.map(({ text, color, onPress }) => (
                <Pressable
                  key={text}
                  accessibilityRole="button"
                  onPress={() => {
                    row.current?.close();
                    onPress();
                  }}
                  style={({ pressed }) => [
                    styles.action,
                    { backgroundColor: color },
                    pressed && styles.pressed,
                  ]}
                >
                  <Text style={styles.text}>{text}</Text>
                </Pressable>
              ))
            : null}
        </View>
      )}
    >
      {children}
    </Swipeable>
  );
}

const styles = createStyle({
  actions: { flexDirection: 'row' },
  action: {
    width: ACTION_WIDTH,
    alignItems: 'center',
    justifyContent: 'center',
    // Two characters stand side by side.
    paddingHorizontal: 16,
  },
  pressed: { opacity: 0.8 },
  text: { fontSize: 13, lineHeight: 18, color: '$white', textAlign: 'center' },
});
