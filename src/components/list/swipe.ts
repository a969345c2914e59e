import type { ReactNode, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export type SwipeEvents = {
  onSwipeableOpenStartDrag: () => void;
  onSwipeableWillOpen: () => void;
  onSwipeableClose: () => void;
};

/** `reset` closes the row without an animation. */
export type SwipeHandle = { close: () => void; reset: () => void };

/** The properties of `Swipeable`, on phones and in browsers. */
export type SwipeableProps = SwipeEvents & {
  ref: Ref<SwipeHandle>;
  /** The width of what `renderRightActions` draws. */
  width: number;
  /** What lies under the right end of the row. */
  renderRightActions: () => ReactNode;
  /** Of the part that slides. */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};
