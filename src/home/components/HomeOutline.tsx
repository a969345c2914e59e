import { StyleSheet, View } from 'react-native';
import { GradientView } from '@/components/page/GradientView';
import { SkeletonBlock } from '@/components/skeleton/SkeletonBlock';
import { createStyle, windowWidth } from '@/components/theme';
import { deviceHeight, SafeTopInset } from '@/kernel/constants';

const WIDE = windowWidth - 24;
const LEAD = windowWidth / 5;
const CARD = (WIDE - 16) / 3;
const across = (count: number) => Array.from({ length: count }, (_, at) => at);

/** Lies over the place of the shop until all of it can be seen: banner, shelves and goods. */
export const HomeOutline = () => (
  <View
    accessibilityRole="progressbar"
    accessibilityLabel="加载中"
    style={[StyleSheet.absoluteFill, styles.ground]}
  >
    <SkeletonBlock
      width={windowWidth}
      height={deviceHeight}
      shapes={[
        [12, 12, WIDE, 160, 8],
        ...across(10).map(
          (at) =>
            [LEAD * (at % 5) + LEAD / 2 - 18, 196 + 84 * Math.floor(at / 5), 36, 36, 18] as const,
        ),
        [12, 364, WIDE, 36, 8],
        ...across(6).map(
          (at) =>
            [12 + (CARD + 8) * (at % 3), 416 + 172 * Math.floor(at / 3), CARD, 160, 8] as const,
        ),
      ]}
    />
  </View>
);

/** The head of the home, while nobody knows whose it is. */
export const HeadGround = () => (
  <GradientView isVertical start="#F8473C" end="#FFB199" style={styles.head} />
);

const styles = createStyle({
  ground: { backgroundColor: '$colorBackground' },
  head: { height: SafeTopInset + 48 },
});
