import { View } from 'react-native';
import { Breathing } from '@/components/page/endless';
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

/** Grey shapes that stand where content will be, and breathe while it loads. */
export function SkeletonBlock({
  width,
  height,
  shapes,
  repeat = 1,
  pitch = 0,
}: SkeletonBlockProps) {
  return (
    <Breathing
      accessibilityElementsHidden
      importantForAccessibility="no-hide-descendants"
      style={{ width, height, overflow: 'hidden' }}
    >
      {Array.from({ length: repeat }, (_, row) =>
        shapes.map(([left, y, shapeWidth, shapeHeight, borderRadius]) => {
          const top = y + row * pitch;
          const place = { left, top, width: shapeWidth, height: shapeHeight, borderRadius };
          return <View key={`${left} ${top}`} style={[styles.shape, place]} />;
        }),
      )}
    </Breathing>
  );
}

const styles = createStyle({
  shape: { position: 'absolute', backgroundColor: '#e7e7e7' },
});
