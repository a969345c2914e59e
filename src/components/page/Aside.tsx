import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';
import { moveTo } from '@/components/overlay/motion';

/** Shorter moves don't count: fingers tremble, and pages swing back at their ends. */
const TREMBLE = 6;

/**
 * Tells whether a floating button has to move aside: while the user scrolls down, until he scrolls up
 * again. Call `follow` with the scroll offset; beyond `end` the button stays aside.
 */
export function useAside(end = Number.POSITIVE_INFINITY) {
  const last = useRef(0);
  const [isAside, setAside] = useState(false);
  const follow = (y: number) => {
    const way = y - last.current;
    if (y > 0 && Math.abs(way) < TREMBLE) return;
    last.current = y;
    setAside(y > 0 && (way > 0 || y > end));
  };
  return { isAside, follow };
}

type Props = {
  isAside: boolean;
  /** How far it has to go, to the right or down. */
  x?: number;
  y?: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Floats over a page, and slides out of sight. */
export function Aside({ isAside, x = 0, y = 0, style, children }: Props) {
  const [way] = useState(() => new Animated.Value(isAside ? 1 : 0));
  useEffect(() => {
    moveTo(way, isAside ? 1 : 0, 180);
  }, [way, isAside]);
  const move = (to: number) => way.interpolate({ inputRange: [0, 1], outputRange: [0, to] });
  return (
    <Animated.View
      pointerEvents="box-none"
      style={[style, { transform: [{ translateX: move(x) }, { translateY: move(y) }] }]}
    >
      {children}
    </Animated.View>
  );
}
