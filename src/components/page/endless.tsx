import { useEffect, useState } from 'react';
import { Animated, Easing, type EasingFunction, type ViewProps } from 'react-native';

/** Turns its content round and round. */
export function Turning({ style, ...rest }: ViewProps) {
  const turn = useLoop([1], 900, Easing.linear);
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  return <Animated.View style={[style, { transform: [{ rotate }] }]} {...rest} />;
}

/** Lets its content fade and come back. */
export function Breathing({ style, ...rest }: ViewProps) {
  const fade = useLoop([1, 0], 700, Easing.inOut(Easing.quad));
  const opacity = fade.interpolate({ inputRange: [0, 1], outputRange: [0.42, 1] });
  return <Animated.View style={[style, { opacity }]} {...rest} />;
}

/** Runs from 0 through the stops, each in the same time, and starts over. */
function useLoop(stops: readonly number[], duration: number, easing: EasingFunction) {
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const moves = stops.map((toValue) =>
      Animated.timing(progress, {
        toValue,
        duration,
        easing,
        useNativeDriver: true,
        isInteraction: false,
      }),
    );
    const loop = Animated.loop(Animated.sequence(moves));
    loop.start();
    return () => loop.stop();
  }, []);
  return progress;
}
