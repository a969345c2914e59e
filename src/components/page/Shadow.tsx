import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

export type ShadowProps = {
  /** The shadow's colour where it meets the content. */
  startColor?: string;
  /** How far the shadow spreads, in points. */
  distance?: number;
  /** Style of the box; the shadow follows its corners. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** A box with a soft shadow around it. */
export function Shadow({ startColor = '#00000012', distance = 10, style, children }: ShadowProps) {
  return <View style={[{ boxShadow: `0 0 ${distance}px ${startColor}` }, style]}>{children}</View>;
}
