import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

/** Browsers make room for the keyboard by themselves. */
export const KeyboardRoom = ({ children }: PropsWithChildren) => (
  <View style={styles.fill}>{children}</View>
);

const styles = StyleSheet.create({ fill: { flex: 1 } });
