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

/** A scroll view in the room above the keyboard. */
export const KeyboardScroll = ({ contentStyle, ...rest }: Props) => (
  <KeyboardRoom>
    <ScrollView
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={[styles.content, contentStyle]}
      {...rest}
    />
  </KeyboardRoom>
);

// Lets a short page have its last part at its lower end.
const styles = StyleSheet.create({ content: { flexGrow: 1 } });
