import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { GradientView } from '@/components/page/GradientView';
import { SkeletonBlock } from '@/components/skeleton/SkeletonBlock';
import { createStyle } from '@/components/theme';
import { SafeTopInset } from '@/kernel/constants';

const across = (count: number) => Array.from({ length: count }, (_, at) => at);

/** A grey outline of banner, shelves and goods, which covers the shop until it has loaded. */
export function HomeOutline() {
  const { width, height } = useWindowDimensions();
  const wide = width - 24;
  const lead = width / 5;
  const card = (wide - 16) / 3;
  return (
    <View
      accessibilityRole="progressbar"
      accessibilityLabel="加载中"
      style={[StyleSheet.absoluteFill, styles.ground]}
    >
      <SkeletonBlock
        width={width}
        height={height}
        shapes={[
          [12, 12, wide, 160, 8],
          ...across(10).map(
            (at) =>
              [lead * (at % 5) + lead / 2 - 18, 196 + 84 * Math.floor(at / 5), 36, 36, 18] as const,
          ),
          [12, 364, wide, 36, 8],
          ...across(6).map(
            (at) =>
              [12 + (card + 8) * (at % 3), 416 + 172 * Math.floor(at / 3), card, 160, 8] as const,
          ),
        ]}
      />
    </View>
  );
}

/** The background at the top of the home, while the user is not known yet. */
export const HeadGround = ({ isTall }: { isTall: boolean }) => (
  <GradientView
    isVertical
    start="#F8473C"
    end="#FFB199"
    style={isTall ? styles.tallHead : styles.head}
  />
);

const styles = createStyle({
  ground: { backgroundColor: '$colorBackground' },
  head: { height: SafeTopInset + 48 },
  // The height with the tabs of two malls.
  tallHead: { height: 143 },
});
