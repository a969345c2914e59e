import type { ComponentProps } from 'react';
import type { ColorValue, StyleProp, ViewStyle } from 'react-native';
import { Path, Svg } from '@/components/picture/svg';
import type { IconDrawing } from './draw';

type Props = {
  /** Without one the area stays blank. */
  drawing: IconDrawing | undefined;
  width: number;
  height: number;
  color?: ColorValue;
  viewBox?: string;
  style?: StyleProp<ViewStyle>;
};

const INK = '#333333';

export function PathDrawing({
  drawing = [],
  width,
  height,
  color,
  viewBox = '0 0 1024 1024',
  style,
}: Props) {
  return (
    <Svg
      width={width}
      height={height}
      viewBox={viewBox}
      style={[KEPT, style] as ComponentProps<typeof Svg>['style']}
    >
      {drawing.map(({ d, fill, line }) => {
        const paint = color ?? fill ?? INK;
        const look = line
          ? { fill: 'none', stroke: paint, strokeWidth: line, ...ROUND }
          : { fill: paint };
        // A filled shape and its outline have the same path, so the key needs the line, too.
        return <Path key={`${line} ${d}`} d={d} {...look} />;
      })}
    </Svg>
  );
}

// Keeps long texts beside an icon from squeezing it in browsers, and spares them cutting it at its edges.
const KEPT = { flexShrink: 0, overflow: 'visible' } as const;
const ROUND = { strokeLinecap: 'round', strokeLinejoin: 'round' } as const;
