import type { ReactNode } from 'react';
import { ScrollView, type ScrollViewProps, type StyleProp, type ViewStyle } from 'react-native';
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
      contentContainerStyle={contentStyle}
      {...rest}
    />
  </KeyboardRoom>
);
