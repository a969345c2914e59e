/*
 * Draws a shade over its whole parent with a clear frame in the middle, marks the frame's four
 * corners and runs a thin line down through it over and over. One animated value from 0 to 1 moves
 * the line. Nothing measures the screen: the shaded views stretch equally around a frame of fixed
 * size, and that keeps it centred. Touches pass through to what lies below.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, Platform, StyleSheet, View } from 'react-native';
import { createStyle } from '../theme';

export type ScanMaskProps = {
  /** Size of the frame. */
  width?: number;
  height?: number;
  /** Size of its corner marks. */
  edgeWidth?: number;
  edgeHeight?: number;
  /** Shade around the frame, 0 to 1. */
  outerMaskOpacity?: number;
  /** Milliseconds in which the line crosses the frame. */
  lineAnimationDuration?: number;
};

/** A frame in a shade, with a line that runs through it. */
export function ScanMask({
  width = 260,
  height = 250,
  edgeWidth = 20,
  edgeHeight = 20,
  outerMaskOpacity = 0.5,
  lineAnimationDuration = 2000,
}: ScanMaskProps) {
  // Made once by the lazy initializer, so that a redraw goes on with the same value and the line
  // doesn't start over.
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    // Each round of the loop starts at 0 again, so the line jumps back to the top instead of
    // running upwards. As the animation never ends by itself, isInteraction is off: otherwise work
    // that waits for interactions to finish would be held up.
    const running = Animated.loop(
      Animated.timing(progress, {
        toValue: 1,
        duration: lineAnimationDuration,
        easing: Easing.inOut(Easing.quad),
        useNativeDriver: Platform.OS !== 'web',
        isInteraction: false,
      }),
    );
    running.start();
    return () => running.stop();
  }, [lineAnimationDuration]);

  const shade = { backgroundColor: `rgba(0,0,0,${outerMaskOpacity})` };
  const edge = { width: edgeWidth, height: edgeHeight };
  // The line is 2 high, so its way is 2 shorter than the frame: at a height of 250 it runs from 0
  // to 248 and stops flush with the lower edge.
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [0, height - 2] });
  return (
    <View style={StyleSheet.absoluteFill} pointerEvents="none">
      <View style={[styles.fill, shade]} />
      <View style={[styles.middle, { height }]}>
        <View style={[styles.fill, shade]} />
        <View style={{ width, height }}>
          <View style={[styles.edge, styles.top, styles.left, edge]} />
          <View style={[styles.edge, styles.top, styles.right, edge]} />
          <View style={[styles.edge, styles.bottom, styles.left, edge]} />
          <View style={[styles.edge, styles.bottom, styles.right, edge]} />
          <Animated.View style={[styles.line, { transform: [{ translateY }] }]} />
        </View>
        <View style={[styles.fill, shade]} />
      </View>
      <View style={[styles.fill, shade]} />
    </View>
  );
}

const EDGE = 3;

const styles = createStyle({
  fill: { flex: 1 },
  middle: { flexDirection: 'row' },
  edge: { position: 'absolute', borderColor: '$primaryColor' },
  top: { top: 0, borderTopWidth: EDGE },
  bottom: { bottom: 0, borderBottomWidth: EDGE },
  left: { left: 0, borderLeftWidth: EDGE },
  right: { right: 0, borderRightWidth: EDGE },
  line: { height: 2, marginHorizontal: 8, backgroundColor: '$primaryColor' },
});
