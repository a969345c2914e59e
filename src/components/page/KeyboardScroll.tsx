import type { ReactNode } from 'react';
import {
  ScrollView,
  type ScrollViewProps,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native';
import { KeyboardRoom } from './KeyboardRoom';

type Props = Pick<ScrollViewProps, 'refreshControl' | 'tabIndex'> & {
  contentStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** What scrolls on a page in the room that the keyboard leaves free. */
export const KeyboardScroll = ({ contentStyle, ...rest }: Props) => (
  <KeyboardRoom>
    <ScrollView
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={[styles.content, contentStyle]}
      {...rest}
    />
  </KeyboardRoom>
);

// What a short page ends with stands at its lower end.
const styles = StyleSheet.create({ content: { flexGrow: 1 } });
