/*
 * Draws two small tags with an orange to red gradient and the same rounded corners. One takes its
 * text, colours and width from the caller; the other has a fixed text and decides for itself
 * whether it appears.
 */
import { type ColorValue, type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { GradientView } from '@/components/page/GradientView';
import { createStyle } from '@/components/theme';
import { useCommonData } from '@/kernel/store';

const ORANGE = 'rgb(239, 138, 90)';
const RED = 'rgb(234, 63, 61)';

type Props = {
  label?: string;
  style?: StyleProp<ViewStyle>;
  startColor?: ColorValue;
  endColor?: ColorValue;
  width?: number;
};

/** A small label for the corner of a picture: its caller places it by `style`. */
export const FloatingLabel = ({
  label = '',
  style,
  startColor = ORANGE,
  endColor = RED,
  width = 30,
}: Props) => (
  <View style={style}>
    <GradientView start={startColor} end={endColor} style={[styles.tag, { width }]}>
      <Text style={styles.text} numberOfLines={1}>
        {label}
      </Text>
    </GradientView>
  </View>
);

/** "不可退" on goods that can't be returned, for operators who want it shown. */
export function SupportReturnUtils({ notSupportReturn }: { notSupportReturn: boolean }) {
  // `Number` lets both 1 and "1" count as on. Without a user it yields `NaN`, which equals
  // nothing, so the tag stays hidden.
  const isShown = useCommonData(({ authUser }) => Number(authUser?.isShowNonRefundable) === 1);
  // Must stay below the hook, since React needs the same hooks to run on every render.
  if (!notSupportReturn || !isShown) return null;
  // `returnTag` comes after `tag` in the list, so its height of 16 replaces the 14.
  return (
    <GradientView start={ORANGE} end={RED} style={[styles.tag, styles.returnTag]}>
      <Text style={styles.text}>不可退</Text>
    </GradientView>
  );
}

const styles = createStyle({
  tag: {
    height: 14,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopLeftRadius: 4,
    borderBottomRightRadius: 4,
  },
  returnTag: { width: 40, height: 16 },
  text: { fontSize: 10, lineHeight: 12, color: '$white' },
});
