/*
 * Presents one coupon on a decorated panel, with a button to use it, a link to the user's coupons
 * and a ring to close. Both ways onward also call `close`, so that the pop-up does not stay over
 * the screen they open. What is shown comes from the reward record, and nothing is loaded here.
 */
import { Pressable, Text, View } from 'react-native';
import { CloseRing } from '@/components/overlay/Popup';
import { GradientView } from '@/components/page/GradientView';
import { CachedImage } from '@/components/picture/CachedImage';
import { createStyle } from '@/components/theme';
import { lxActivityBg } from '@/domain/promotion/pictures';
import { NavigationService } from '@/kernel/navigation';
import type { RewardRecord } from '../../greetingsApi';

/**
 * The component cannot take itself away: `close` must do that, and the button, the link and the
 * ring all rely on it.
 */
type Props = { data: RewardRecord; close: () => void };

/** Welcomes a new customer with a coupon: the content of `showMid`. */
export default function NewCustomerCouponPopup({ data: { faceValue, activity }, close }: Props) {
  // A record without an activity still opens `Search`, with `activityId` undefined.
  function use() {
    NavigationService.push('Search', { activityId: activity?.id, activityDesc: 'desc' });
    close();
  }
  function look() {
    close();
    NavigationService.navigate('MyCoupon');
  }
  // A missing face value is shown as 0 and a missing name as an empty line. The value is printed
  // without conversion, so 20 appears as "20".
  return (
    <View style={styles.column}>
      <View style={styles.panel}>
        <CachedImage source={lxActivityBg} resizeMode="stretch" style={styles.ground} />
        <View style={styles.value}>
          <Text style={styles.figure}>{faceValue ?? 0}</Text>
          <Text numberOfLines={1} style={styles.name}>
            {activity?.name ?? ''}
          </Text>
        </View>
        <Pressable
          accessibilityRole="button"
          onPress={use}
          style={({ pressed }) => [styles.place, pressed && styles.pressed]}
        >
          <GradientView start="#FFF4E8" end="#F8D495" style={styles.button}>
            <Text style={styles.buttonText}>立即使用</Text>
          </GradientView>
        </Pressable>
        <Pressable accessibilityRole="link" hitSlop={8} onPress={look}>
          <Text style={styles.link}>发放优惠券可在《个人中心-优惠券》查看</Text>
        </Pressable>
      </View>
      <CloseRing size={36} onPress={close} />
    </View>
  );
}

/**
 * The fixed height of `value` keeps the button in place however short the name is: the value ends
 * at 146 + 130 = 276, the button spans 312 to 356, and the link starts at 370 of 410. The
 * background is stretched over the panel, so another width or height distorts it.
 */
const styles = createStyle({
  column: { alignItems: 'center', rowGap: 20 },
  panel: { width: 310, height: 410, alignItems: 'center' },
  ground: { position: 'absolute', top: 0, left: 0, right: 0, bottom: 0 },
  value: { height: 130, marginTop: 146, alignItems: 'center' },
  figure: { fontSize: 40, lineHeight: 52, fontWeight: 'bold', color: '$primaryColor' },
  name: { maxWidth: 210, marginTop: 6, fontSize: 15, color: '#8A2A1C' },
  place: { alignSelf: 'stretch', marginTop: 36, marginHorizontal: 36 },
  pressed: { opacity: 0.8 },
  button: { height: 44, borderRadius: 22, alignItems: 'center', justifyContent: 'center' },
  buttonText: { fontSize: 17, fontWeight: 'bold', color: '#8A1A10' },
  link: { marginTop: 14, fontSize: 12, color: '#FFE3B0' },
});
