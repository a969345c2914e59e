import { type PropsWithChildren, useRef, useState } from 'react';
import { KeyboardAvoidingView, StyleSheet, View } from 'react-native';

/** Leaves its content the room above the keyboard, wherever on the page it stands. */
export function KeyboardRoom({ children }: PropsWithChildren) {
  // React Native counts from the parent, which may begin far below the window's upper edge.
  const place = useRef<View>(null);
  const [top, setTop] = useState(0);
  return (
    <View
      ref={place}
      collapsable={false}
      onLayout={() => place.current?.measureInWindow((_x, y) => setTop(y))}
      style={styles.fill}
    >
      <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={top} style={styles.fill}>
        {children}
      </KeyboardAvoidingView>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
