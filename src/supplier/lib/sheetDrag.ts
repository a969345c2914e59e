import { Animated, Platform } from 'react-native';

/** How far a drag has to go before it says by itself what is wanted. */
const CLEAR_DRAG = 50;
/** Left lower than this after a small drag, the sheet closes. */
const CLOSING_OFFSET = 200;

/** Whether a sheet opens when a finger lets go of it: `offset` is 0 while it is open, `dragged` below 0 upwards. */
export function opensAfterDrag(offset: number, dragged: number): boolean {
  if (Math.abs(dragged) > CLEAR_DRAG) return dragged < 0;
  return offset <= CLOSING_OFFSET;
}

/** Moves a sheet between open, at 0, and closed, `travel` points lower. */
export function createSheetDrag(travel: number) {
  const offset = new Animated.Value(travel);
  let at = travel;
  let start = travel;
  const settle = (opens: boolean) => {
    at = opens ? 0 : travel;
    const useNativeDriver = Platform.OS !== 'web';
    Animated.timing(offset, { toValue: at, duration: 300, useNativeDriver }).start();
  };
  return {
    offset,
    settle,
    begin() {
      start = at;
    },
    move(dragged: number) {
      at = Math.min(travel, Math.max(0, start + dragged));
      offset.setValue(at);
    },
    /** Tells whether it is open now. */
    end(dragged: number) {
      const opens = opensAfterDrag(at, dragged);
      settle(opens);
      return opens;
    },
  };
}
