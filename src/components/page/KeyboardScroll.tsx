import type { ReactNode } from 'react';
import {
  KeyboardAvoidingView,
  ScrollView,
  type ScrollViewProps,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native';

type Props = Pick<ScrollViewProps, 'refreshControl'> & {
  contentStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** The page of a form: it scrolls in what the keyboard leaves free. */
export function KeyboardScroll({ refreshControl, contentStyle, children }: Props) {
  return (
    <KeyboardAvoidingView behavior="padding" style={styles.fill}>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        refreshControl={refreshControl}
        contentContainerStyle={contentStyle}
      >
        {children}
      </ScrollView>
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
