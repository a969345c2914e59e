import { Animated, type GestureResponderEvent, Platform } from 'react-native';

/** A drag of more points opens or closes the sheet by its direction alone. */
const CLEAR_DRAG = 50;
/** After a shorter drag, the sheet closes if it is lower than this. */
const CLOSING_OFFSET = 200;
/** How many points a finger may move during a tap. */
const SLIP = 6;

/** Whether a sheet opens when it is let go. `offset` is 0 when open, `dragged` is negative upwards. */
export function opensAfterDrag(offset: number, dragged: number): boolean {
  if (Math.abs(dragged) > CLEAR_DRAG) return dragged < 0;
  return offset <= CLOSING_OFFSET;
}

type Listeners = {
  onChange: (isOpen: boolean) => void;
  /** Called with false before the content comes into sight, with true once only the handle shows. */
  onRest: (isResting: boolean) => void;
};

/**
 * Moves a sheet between open, at 0, and closed, `travel` points lower. The view with the `handlers` is its
 * handle: dragging moves the sheet, a tap opens or closes it.
 */
export function createSheetDrag(travel: number, { onChange, onRest }: Listeners) {
  const offset = new Animated.Value(travel);
  let at = travel;
  let hold = { at, finger: 0 };
  const settle = (opens: boolean) => {
    at = opens ? 0 : travel;
    if (opens) onRest(false);
    const useNativeDriver = Platform.OS !== 'web';
    Animated.timing(offset, { toValue: at, duration: 300, useNativeDriver }).start(
      ({ finished }) => finished && onRest(!opens),
    );
  };
  const letGo = ({ nativeEvent }: GestureResponderEvent) => {
    const dragged = nativeEvent.pageY - hold.finger;
    const isTap = Math.abs(dragged) < SLIP;
    const opens = isTap ? hold.at > 0 : opensAfterDrag(at, dragged);
    settle(opens);
    onChange(opens);
  };
  return {
    offset,
    settle,
    handlers: {
      onStartShouldSetResponder: () => true,
      onResponderGrant: ({ nativeEvent }: GestureResponderEvent) => {
        hold = { at, finger: nativeEvent.pageY };
        onRest(false);
      },
      onResponderMove: ({ nativeEvent }: GestureResponderEvent) => {
        at = Math.min(travel, Math.max(0, hold.at + nativeEvent.pageY - hold.finger));
        offset.setValue(at);
      },
      onResponderRelease: letGo,
      onResponderTerminate: letGo,
    },
  };
}
