/*
 * Fills the general InvitedSignUp form for a shop's link: the route's parameters become the
 * invitation, and the page adds a strip with the delivery area, the registering call and a message
 * for numbers that are known already. The area comes from a record that is loaded by operatorId,
 * so the strip appears only after the answer has arrived. The registration joins what the form
 * collects with the four old values from the route.
 */
import { Pressable, Text } from 'react-native';
import { ActivityRulesModal } from '@/components/overlay/ActivityRulesModal';
import { useModal } from '@/components/overlay/ModalProvider';
import { toast } from '@/components/overlay/toast';
import { createStyle } from '@/components/theme';
import { getSupplierInfo } from '@/domain/supplier/supplierApi';
import { isWeb } from '@/kernel/platform';
import type { ScreenProps } from '@/kernel/routes';
import { useRecord } from '@/kernel/useRecord';
import { loginBySmsActive } from '../api';
import { InvitedSignUp } from '../invited/InvitedSignUp';

/** The page behind a shop's link: who registers here counts as invited by that shop. */
export default function SaleInviteShopVerify({ route }: ScreenProps<'SaleInviteShopVerify'>) {
  const { operatorId, oldUserId, oldUserMobile, oldStoreId, oldStoreName } = route.params;
  // Without an operatorId no request is made; the area then stays undefined and DeliveryArea draws
  // nothing.
  const { value: operator } = useRecord(
    () => (operatorId ? getSupplierInfo(operatorId) : undefined),
    [operatorId],
  );
  return (
    <InvitedSignUp
      invitation={route.params}
      notice={<DeliveryArea area={operator?.extra?.salesAreaName} />}
      register={({ mobile, smsCode, sellerId, salesManPhone }) =>
        loginBySmsActive(
          mobile,
          smsCode,
          sellerId,
          salesManPhone,
          oldUserId ?? '',
          oldUserMobile ?? '',
          oldStoreId ?? '',
          oldStoreName ?? '',
        )
      }
      toParam={(_, userId) => ({ currentUserId: userId, oldUserId })}
      // The browser tells where to find the app; inside the app there is a dialog instead.
      tellKnown={isWeb ? tellOfApp : undefined}
    />
  );
}

const tellOfApp = () => toast.info('手机号已注册，可以在应用市场搜索“小禾集”App下载，直接登录');

/**
 * Shows the area on one line and opens the whole text in a dialog. The hook stands above the early
 * return, because hooks must run in the same order on each render.
 */
function DeliveryArea({ area }: { area?: string }) {
  const { showMid } = useModal();
  if (!area) return null;
  return (
    <Pressable
      accessibilityRole="button"
      style={styles.strip}
      onPress={() => showMid({ content: <ActivityRulesModal title="配送范围" content={area} /> })}
    >
      <Text numberOfLines={1} style={styles.text}>{`配送范围:  ${area}`}</Text>
      <Text style={styles.more}>{' >'}</Text>
    </Pressable>
  );
}

/**
 * The absolute position takes the strip out of the layout, so it lies over the top 40 points of
 * its parent. In a long area flexShrink makes the text give way, which keeps the arrow visible.
 */
const styles = createStyle({
  strip: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: 40,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 16,
  },
  text: { flexShrink: 1, fontSize: 14, color: '$primaryColor' },
  more: { fontSize: 14, color: '$primaryColor' },
});
