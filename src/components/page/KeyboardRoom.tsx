import { createContext, type PropsWithChildren, use, useEffect, useRef, useState } from 'react';
import { Keyboard, type KeyboardEvent, StyleSheet, View } from 'react-native';
import { isIOS } from '@/kernel/platform';

const IsInRoom = createContext(false);

/**
 * Fits its content into the room above the keyboard. Around a scroll view and the button below it, it
 * keeps both in sight; inside another `KeyboardRoom` it does nothing.
 */
export const KeyboardRoom = ({ children }: PropsWithChildren) =>
  use(IsInRoom) ? <View style={styles.fill}>{children}</View> : <Room>{children}</Room>;

function Room({ children }: PropsWithChildren) {
  const place = useRef<View>(null);
  const keyboardTop = useRef<number>(undefined);
  const [covered, setCovered] = useState(0);

  // Measured each time, as views above may change their height while somebody types: React Native's own
  // view for this would go by the old place.
  const measure = () =>
    place.current?.measureInWindow((_x, y, _width, height) => {
      const top = keyboardTop.current;
      setCovered(top === undefined ? 0 : Math.max(0, y + height - top));
    });

  useEffect(() => {
    const move = (event: KeyboardEvent, top?: number) => {
      keyboardTop.current = top;
      Keyboard.scheduleLayoutAnimation(event);
      measure();
    };
    // Only iOS announces the keyboard before it moves.
    const [shows, hides] = isIOS
      ? (['keyboardWillShow', 'keyboardWillHide'] as const)
      : (['keyboardDidShow', 'keyboardDidHide'] as const);
    const listeners = [
      Keyboard.addListener(shows, (event) => move(event, event.endCoordinates.screenY)),
      Keyboard.addListener(hides, (event) => move(event)),
    ];
    return () => {
      for (const listener of listeners) listener.remove();
    };
  }, []);

  return (
    <IsInRoom value>
      <View
        ref={place}
        collapsable={false}
        onLayout={measure}
        style={[styles.fill, { paddingBottom: covered }]}
      >
        {children}
      </View>
    </IsInRoom>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
