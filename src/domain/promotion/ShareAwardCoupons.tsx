/*
 * Draws a card that names the number of coupons won, with a banner overlapping its top edge. Its
 * one button calls onClose and leads nowhere else.
 */
import { Pressable, Text, useWindowDimensions, View } from 'react-native';
import { GradientView } from '@/components/page/GradientView';
import { Picture } from '@/components/picture/Picture';
import { createStyle } from '@/components/theme';

/**
 * A missing number counts as 0 and is shown as such; the card does not hide itself.
 */
type Props = { num?: number; onClose: () => void };

/** Tells of the coupons that a share has brought. */
export function ShareAwardCoupons({ num = 0, onClose }: Props) {
  // Leaves 20 free on either side, up to a width of 375: a window of 360 gives 320, one of 430
  // gives 375 and not 390.
  const width = Math.min(375, useWindowDimensions().width - 40);
  return (
    <View style={styles.box}>
      <Picture name="share_award" style={styles.banner} />
      <GradientView isVertical start="#FFF1EC" end="#FFFFFF" style={[styles.card, { width }]}>
        <View style={styles.headline}>
          <GradientView start="#FFFFFF00" end="#E83B41" style={styles.rule} />
          <Text style={styles.title}>恭喜您获得</Text>
          <GradientView start="#E83B41" end="#FFFFFF00" style={styles.rule} />
        </View>
        <Text style={styles.count}>{`${num}张优惠券`}</Text>
        <Text style={styles.hint}>可在“我的-优惠券”中查看</Text>
        <Pressable accessibilityRole="button" onPress={onClose} style={styles.button}>
          <GradientView start="#FF6A4D" end="#E83B41" style={styles.pill}>
            <Text style={styles.buttonText}>确定</Text>
          </GradientView>
        </Pressable>
      </GradientView>
    </View>
  );
}

/**
 * The negative margin pulls the card 25 up under the banner, and the zIndex keeps the banner on
 * top, since the card comes later and would otherwise be painted over it. The card's padding of 44
 * makes up for the overlap and leaves 44 - 25 = 19 between the banner and the headline.
 */
const styles = createStyle({
  box: { alignItems: 'center' },
  banner: { zIndex: 1, width: 230, height: 135, marginBottom: -25 },
  card: {
    height: 247,
    alignItems: 'center',
    paddingTop: 44,
    borderRadius: 12,
  },
  headline: { flexDirection: 'row', alignItems: 'center', columnGap: 10 },
  rule: { width: 32, height: 1 },
  title: { fontSize: 18, color: '#E83B41' },
  count: { marginTop: 14, fontSize: 24, fontWeight: 'bold', textAlign: 'center', color: '#E83B41' },
  hint: { marginTop: 12, fontSize: 14, textAlign: 'center', color: '$gray' },
  button: { alignSelf: 'stretch', marginTop: 24, paddingHorizontal: 28 },
  pill: { height: 44, borderRadius: 22, alignItems: 'center', justifyContent: 'center' },
  buttonText: { fontSize: 16, fontWeight: '500', color: '$white' },
});
