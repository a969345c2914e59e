/*
 * Looks up a drawing and a pair of colours by name in `signs`, and centres the drawing on a
 * vertical gradient.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { PathDrawing } from '@/components/icons/PathDrawing';
import { GradientView } from '@/components/page/GradientView';
import { createStyle } from '@/components/theme';
import { type SignName, signs } from '../lib/signs';

type Props = {
  name: SignName;
  /** The size of the background. `style` can make it wider. */
  size: number;
  /**
   * Applied last, so it overrides the size and the corners.
   */
  style?: StyleProp<ViewStyle>;
};

/** A white icon on a coloured background. */
export function Sign({ name, size, style }: Props) {
  const { drawing, ground } = signs[name];
  // Corners and icon scale with `size`: 34 gives a radius of 6.8 and an icon of 19.04.
  return (
    <GradientView
      isVertical
      start={ground[0]}
      end={ground[1]}
      style={[styles.ground, { width: size, height: size, borderRadius: size * 0.2 }, style]}
    >
      <PathDrawing drawing={drawing} width={size * 0.56} height={size * 0.56} color="#fff" />
    </GradientView>
  );
}

const styles = createStyle({ ground: { alignItems: 'center', justifyContent: 'center' } });
