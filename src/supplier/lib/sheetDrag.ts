import { Animated, type GestureResponderEvent, Platform } from 'react-native';

/** How far a drag has to go before it says by itself what is wanted. */
const CLEAR_DRAG = 50;
/** Left lower than this after a small drag, the sheet closes. */
const CLOSING_OFFSET = 200;
/** Points that a tap may move. */
const SLIP = 6;

/** Whether a sheet opens when a finger lets go of it: `offset` is 0 while it is open, `dragged` below 0 upwards. */
export function opensAfterDrag(offset: number, dragged: number): boolean {
  if (Math.abs(dragged) > CLEAR_DRAG) return dragged < 0;
  return offset <= CLOSING_OFFSET;
}

type Listeners = {
  onChange: (isOpen: boolean) => void;
  /** Told false before anything but the handle shows, and true once nothing does. */
  onRest: (isResting: boolean) => void;
};

/**
 * Moves a sheet between open, at 0, and closed, `travel` points lower. What has the `handlers` is
 * its handle: a drag moves it, a tap turns it round.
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
