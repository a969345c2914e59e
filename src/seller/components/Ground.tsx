/*
 * Fills a gradient from the first colour to the second and lays two faint white circles over it.
 * Absolute positioning pins it to the top of its parent, so it takes no room in the layout and
 * later siblings start over it.
 */
import { View } from 'react-native';
import { GradientView } from '@/components/page/GradientView';
import { createStyle } from '@/components/theme';

type Props = {
  height: number;
  /** The radius of the lower corners. */
  radius?: number;
  colors?: readonly [from: string, to: string];
};

/** The coloured background at the top of a page. */
export const Ground = ({ height, radius = 0, colors = ['#FF6A4D', '#F51E1D'] }: Props) => (
  <GradientView
    start={colors[0]}
    end={colors[1]}
    style={[
      styles.ground,
      { height, borderBottomLeftRadius: radius, borderBottomRightRadius: radius },
    ]}
  >
    <View style={[styles.circle, styles.right]} />
    <View style={[styles.circle, styles.left]} />
  </GradientView>
);

/**
 * `overflow` cuts the circles off at the edges. Of the left one, 200 wide at `left: -120`, at most
 * 80 stay in sight.
 */
const styles = createStyle({
  ground: { position: 'absolute', top: 0, left: 0, right: 0, overflow: 'hidden' },
  circle: {
    position: 'absolute',
    width: 200,
    height: 200,
    borderRadius: 100,
    backgroundColor: 'rgba(255,255,255,0.09)',
  },
  right: { top: -90, right: -50 },
  left: { top: 40, left: -120 },
});
