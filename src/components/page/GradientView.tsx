/*
 * Paints a two-colour gradient behind its children, from left to right or from top to bottom, in
 * the theme's primary colours by default.
 */
import { LinearGradient, type LinearGradientProps } from 'expo-linear-gradient';
import { memo, type ReactNode } from 'react';
import type { ColorValue, StyleProp, ViewStyle } from 'react-native';
import { themes } from '@/components/theme';

export type GradientViewProps = {
  /**
   * A colour, unlike the `start` in `options`, which is a point such as `{ x: 0, y: 0 }`.
   */
  start?: ColorValue;
  end?: ColorValue;
  isVertical?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Further settings of the gradient; they win over the ones above. */
  options?: Partial<LinearGradientProps>;
  children?: ReactNode;
};

/**
 * `memo` compares props shallowly, so children or styles created inline still cause a new render
 * with each render of the parent.
 */
export const GradientView = memo(function GradientView({
  start = themes.$primaryColor,
  end = themes.$primaryColor2,
  isVertical = false,
  style,
  options,
  children,
}: GradientViewProps) {
  return (
    <LinearGradient
      colors={[start, end]}
      start={{ x: 0, y: 0 }}
      end={isVertical ? { x: 0, y: 1 } : { x: 1, y: 0 }}
      style={style}
      {...options}
    >
      {children}
    </LinearGradient>
  );
});
