/*
 * Draws the bar at the bottom of a deal's page from the deal's state. `ActivityBar` looks up a
 * text for the state: where there is one, it shows a grey, dead button with it, otherwise the red
 * one that can be pressed. The bar and both buttons are exported, so other pages can put together
 * bars of their own.
 */
import type { ReactNode } from 'react';
import { Pressable, Text, View } from 'react-native';
import { GradientView } from '@/components/page/GradientView';
import { createStyle, themes } from '@/components/theme';
import type { ActivityTimes } from './activityTimes';

type Props = Pick<ActivityTimes, 'flowingStatus'> & {
  /** The button's text while the deal runs. */
  text: string;
  onPress: () => unknown;
};

/**
 * Indexed by `flowingStatus`, so the order matters. The gap at 1 is the running deal: no text
 * there means the red button.
 */
const CLOSED = ['活动未开始', undefined, '活动已结束', '活动已失效'];

/** The bar below a deal: a button while it runs, else why there is none. */
export function ActivityBar({ flowingStatus, text, onPress }: Props) {
  // A missing status counts as 0 and shows the deal as not begun, so nothing can be pressed before
  // the state is known.
  const closed = CLOSED[flowingStatus ?? 0];
  return (
    <BottomBar>
      {closed ? <GreyButton text={closed} /> : <RedButton text={text} onPress={onPress} />}
    </BottomBar>
  );
}

export const BottomBar = ({ children }: { children: ReactNode }) => (
  <View style={styles.bar}>{children}</View>
);

/**
 * A plain `View` without a press handler; the role and `aria-disabled` still present it to screen
 * readers as a button that is off.
 */
export const GreyButton = ({ text }: { text: string }) => (
  <View accessibilityRole="button" aria-disabled style={[styles.button, styles.grey]}>
    <Text style={styles.text}>{text}</Text>
  </View>
);

export const RedButton = ({ text, onPress }: Pick<Props, 'text' | 'onPress'>) => (
  <Pressable
    accessibilityRole="button"
    onPress={onPress}
    style={({ pressed }) => [styles.fill, pressed && styles.pressed]}
  >
    <GradientView start="#F55E4F" end={themes.$primaryColor} style={styles.button}>
      <Text style={styles.text}>{text}</Text>
    </GradientView>
  </Pressable>
);

const styles = createStyle({
  bar: { flexDirection: 'row', padding: 8, paddingHorizontal: 12, backgroundColor: '$white' },
  fill: { flex: 1 },
  pressed: { opacity: 0.7 },
  button: {
    flexGrow: 1,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
  },
  grey: { backgroundColor: '#BFBFBF' },
  text: { fontSize: 16, fontWeight: '500', color: '$white' },
});
