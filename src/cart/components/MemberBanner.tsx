/*
 * Shows a bar with the amount that a membership would save, a link to the page about it and a
 * close button. The amount follows the cart summary in the store, while closing is remembered only
 * in local state. Salesmen don't see the bar at all.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { CachedImage } from '@/components/picture/CachedImage';
import { createStyle } from '@/components/theme';
import { memberDiscountIcon } from '@/domain/promotion/pictures';
import { useWho } from '@/domain/session/who';
import { formatPrice } from '@/kernel/format';
import { NavigationService } from '@/kernel/navigation';
import { useOnShow } from '@/kernel/page';
import { useCart } from '../lib/useCart';

/** Tells a buyer what a membership would save him. Once closed, it returns when the cart is shown again. */
export function MemberBanner() {
  const [isClosed, setClosed] = useState(false);
  const isSalesman = useWho().role === 'salesman';
  // The discount is taken only when `isMemberPrice` is 2. Any other value, and a cart without
  // data, gives 0 and so hides the banner.
  const saving = useCart(({ data }) =>
    data?.cartSummary?.isMemberPrice === 2 ? data.cartSummary.memberDiscountPrice : 0,
  );
  // Has to stand before the early return: a closed banner renders null but stays mounted, and this
  // hook is what brings it back.
  useOnShow(() => setClosed(false));
  // Written as a negated comparison so that undefined and NaN hide the banner too; `saving <= 0`
  // would be false for both and let them through.
  if (isClosed || isSalesman || !(saving > 0)) return null;
  return (
    <View style={styles.banner}>
      <CachedImage source={memberDiscountIcon} style={styles.icon} />
      <Text style={styles.text}>
        成为会员可优惠<Text style={styles.saving}>¥{formatPrice(saving)}</Text>
      </Text>
      <Pressable
        accessibilityRole="link"
        hitSlop={8}
        onPress={() => NavigationService.navigate('VIPIntroduce')}
        style={({ pressed }) => [styles.open, pressed && styles.pressed]}
      >
        <Text style={styles.openText}>去开通</Text>
        <Icon type="item-right-go-arrow" size={10} color="#fff" />
      </Pressable>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="关闭"
        hitSlop={12}
        onPress={() => setClosed(true)}
      >
        <Icon type="bottom-modal-close" size={14} color="#86909C" />
      </Pressable>
    </View>
  );
}

/**
 * `text` takes the free width, which holds the link and the close button at the right end.
 */
const styles = createStyle({
  banner: {
    height: 36,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 12,
    backgroundColor: '#FFEFD3',
  },
  icon: { width: 18, height: 18, marginRight: 6 },
  text: { flex: 1, fontSize: 13, lineHeight: 18, color: '$darkGray' },
  saving: { color: '$primaryColor' },
  open: {
    height: 22,
    flexDirection: 'row',
    alignItems: 'center',
    marginRight: 12,
    paddingHorizontal: 8,
    borderRadius: 11,
    backgroundColor: '#D2843C',
  },
  openText: { fontSize: 12, lineHeight: 16, color: '$white' },
  pressed: { opacity: 0.7 },
});
