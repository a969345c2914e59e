import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

/** A browser makes room by itself. */
export const KeyboardRoom = ({ children }: PropsWithChildren) => (
  <View style={styles.fill}>{children}</View>
);

const styles = StyleSheet.create({ fill: { flex: 1 } });
