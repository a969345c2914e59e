import { View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import { useTouches } from '@/components/page/touches';
import type { FingerAreaProps } from './types';

/** Reports taps and sideways slides on a chart; the page still scrolls up and down. */
export function FingerArea({
  onTouch,
  onLeave,
  accessibilityLabel,
  style,
  children,
}: FingerAreaProps) {
  // Any touch on the screen calls `onLeave`. One on the chart itself calls `onTouch` right after that.
  useTouches(onLeave);
  const touch = ({ x, y }: { x: number; y: number }) => onTouch(x, y);
  const tap = Gesture.Tap().withTestId('tap').runOnJS(true).onEnd(touch);
  const slide = Gesture.Pan()
    .runOnJS(true)
    .activeOffsetX([-6, 6])
    .failOffsetY([-10, 10])
    .onStart(touch)
    .onUpdate(touch);
  return (
    <GestureDetector gesture={Gesture.Race(slide, tap)} touchAction="pan-y">
      <View
        collapsable={false}
        accessible
        accessibilityRole="image"
        accessibilityLabel={accessibilityLabel}
        style={style}
      >
        {children}
      </View>
    </GestureDetector>
  );
}
