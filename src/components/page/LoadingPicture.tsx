/*
 * Draws a still plant with a ring turning over it: a faint full circle and a quarter arc in the
 * full colour. Both drawings use the same 40 by 40 view box, so they stay aligned at whatever size
 * `style` gives.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Path, Svg } from '@/components/picture/svg';
import { Turning } from './endless';

/**
 * `color` has to be a six-digit hex: the ring's faint circle appends `26` to it as alpha, about
 * 15%.
 */
type Props = { color: string; style?: StyleProp<ViewStyle> };

/** The rice plant of the logo inside a turning ring. */
export function LoadingPicture({ color, style }: Props) {
  return (
    <View style={style}>
      <Svg width="100%" height="100%" viewBox="0 0 40 40">
        <Path
          d="M20 29c-3-7-2.6-12.5.7-18 2.2 6 2 12-.7 18ZM19.4 29c-.6-6-4-9.6-9-10.7 6.5-.4 9.8 3.7 9.6 10.700ZM20.4 29c0-5.8 2.8-10 8.6-11.7-4.2 3.4-5.7 6.7-7.6 11.700Z"
          fill={color}
        />
      </Svg>
      <Turning style={StyleSheet.absoluteFill}>
        <Svg width="100%" height="100%" viewBox="0 0 40 40">
          <Path d="M20 3a17 17 0 1 0 0 34 17 17 0 0 0 0-34Z" {...LINE} stroke={`${color}26`} />
          <Path d="M20 3a17 17 0 0 1 17 17" {...LINE} stroke={color} />
        </Svg>
      </Turning>
    </View>
  );
}

/**
 * Radius 17 plus half the stroke makes 18.5 of the 20 units from centre to edge, so the ring isn't
 * clipped.
 */
const LINE = { fill: 'none', strokeWidth: 3, strokeLinecap: 'round' } as const;
