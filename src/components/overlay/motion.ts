import { useLayoutEffect, useState } from 'react';
import { Animated, Easing, Platform } from 'react-native';

const useNativeDriver = Platform.OS !== 'web';

/** Moves a value from 0 to 1 when its owner appears. */
export function useEntrance(duration: number): Animated.Value {
  const [progress] = useState(() => new Animated.Value(duration ? 0 : 1));
  useLayoutEffect(() => {
    if (duration) moveTo(progress, 1, duration);
  }, []);
  return progress;
}

/** Keeps what is no longer visible until it has moved out. */
export function usePresence(visible: boolean, duration: number) {
  const [progress] = useState(() => new Animated.Value(0));
  const [present, setPresent] = useState(visible);
  if (visible && !present) setPresent(true);
  useLayoutEffect(() => {
    if (!present) return;
    moveTo(progress, visible ? 1 : 0, duration, () => !visible && setPresent(false));
  }, [visible, present]);
  return { present, progress };
}

/** Moves a value to 0 or to 1. */
export function moveTo(
  progress: Animated.Value,
  toValue: number,
  duration: number,
  then?: () => void,
) {
  const easing = toValue ? Easing.out(Easing.cubic) : Easing.in(Easing.quad);
  Animated.timing(progress, { toValue, duration, easing, useNativeDriver }).start(
    ({ finished }) => finished && then?.(),
  );
}
