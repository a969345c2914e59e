import { useEffect, useState } from 'react';
import { Animated, Easing, Platform, View } from 'react-native';
import { createStyle } from '../theme';

/** x, y, width, height and the radius of the corners. */
export type Shape = readonly [number, number, number, number, number?];

interface SkeletonBlockProps {
  width: number;
  height: number;
  shapes: readonly Shape[];
  /** Draws the shapes this often, each time `pitch` further down. */
  repeat?: number;
  pitch?: number;
}

const HALF_PULSE_MS = 700;

/** Grey shapes that stand where content will be, and breathe while it loads. */
export function SkeletonBlock({
  width,
  height,
  shapes,
  repeat = 1,
  pitch = 0,
}: SkeletonBlockProps) {
  // Between "#f5f5f5" and "#e7e7e7" on white.
  const [opacity] = useState(() => new Animated.Value(0.42));

  useEffect(() => {
    const to = (toValue: number) =>
      Animated.timing(opacity, {
        toValue,
        duration: HALF_PULSE_MS,
        easing: Easing.inOut(Easing.quad),
        useNativeDriver: Platform.OS !== 'web',
      });
    const pulse = Animated.loop(Animated.sequence([to(1), to(0.42)]));
    pulse.start();
    return () => pulse.stop();
  }, [opacity]);

  return (
    <Animated.View
      accessibilityElementsHidden
      importantForAccessibility="no-hide-descendants"
      style={{ width, height, overflow: 'hidden', opacity }}
    >
      {Array.from({ length: repeat }, (_, row) =>
        shapes.map(([left, y, shapeWidth, shapeHeight, borderRadius]) => {
          const top = y + row * pitch;
          const place = { left, top, width: shapeWidth, height: shapeHeight, borderRadius };
          return <View key={`${left} ${top}`} style={[styles.shape, place]} />;
        }),
      )}
    </Animated.View>
  );
}

const styles = createStyle({
  shape: { position: 'absolute', backgroundColor: '#e7e7e7' },
});
