import { useEffect, useState } from 'react';
import { Animated, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';
import { isWeb } from '@/kernel/platform';

/** Scrolled this far, a list gets a bar that stays at the top. */
const FAR = 130;
const FADE_MS = 1000;

/** Whether a list has its sticky bar, and the opacity with which that fades in. */
export function useStickyBar() {
  const [isSticky, setSticky] = useState(false);
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (!isSticky) return;
    opacity.setValue(0);
    const fade = Animated.timing(opacity, {
      toValue: 1,
      duration: FADE_MS,
      useNativeDriver: !isWeb,
    });
    fade.start();
    return () => fade.stop();
  }, [isSticky, opacity]);
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    setSticky(nativeEvent.contentOffset.y > FAR);
  return { isSticky, opacity, onScroll };
}
