/*
 * Wraps each chart so that its code is fetched on first use, inside a box that already has the
 * final height, so that the page doesn't jump when the chart appears.
 */
import type { ComponentType } from 'react';
import { View } from 'react-native';
import { onDemand } from '@/components/page/onDemand';
import type { BarChartProps, ChinaMapProps, Drawn, LineChartProps, RingChartProps } from './types';

type Load<Props> = () => Promise<{ default: ComponentType<Drawn<Props>> }>;

/** A chart that is loaded when it is first shown; its height is reserved meanwhile. */
function chart<Props extends object>(load: Load<Props>, usualHeight: number) {
  // Made once for each chart, outside of rendering: a new component on each render would lose its
  // state.
  const Chart = onDemand(load);
  return ({ height = usualHeight, ...props }: Props & { height?: number }) => (
    <View style={{ height }}>
      <Chart {...(props as unknown as Props)} height={height} />
    </View>
  );
}

/**
 * Three charts ask for this same module, which is loaded just once.
 */
const drawings = () => import('./allCharts');

export const LineChart = chart<LineChartProps>(
  async () => ({ default: (await drawings()).LineChart }),
  235,
);
export const BarChart = chart<BarChartProps>(
  async () => ({ default: (await drawings()).BarChart }),
  200,
);
export const RingChart = chart<RingChartProps>(
  async () => ({ default: (await drawings()).RingChart }),
  275,
);
export const ChinaMap = chart<ChinaMapProps>(() => import('./ChinaMap'), 250);
