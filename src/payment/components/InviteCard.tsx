/*
 * Loads the price steps of an order's deal and shows them in a trend panel, with a button to bring
 * in friends where social apps can be reached. On the web a press opens the dialog about
 * downloading the app. Elsewhere the loaded offer goes to `invite`, which reads the seller and
 * then opens the WeChat share.
 */
import { View } from 'react-native';
import { GradientButton } from '@/components/button/GradientButton';
import { goDownloadAppDialog } from '@/components/overlay/dialogs';
import { createStyle } from '@/components/theme';
import { reachesSocialApps } from '@/device/social';
import { PageStyle } from '@/domain/order/pageStyle';
import { PriceTrendPanel } from '@/domain/promotion/PriceTrendPanel';
import { shareToWechat } from '@/domain/promotion/shareToWechat';
import { readOperatorInfo } from '@/domain/session/operatorInfo';
import { env } from '@/kernel/environment';
import { isWeb } from '@/kernel/platform';
import { useRecord } from '@/kernel/useRecord';
import { getInviteData, type InviteData } from '../api';

/** Invites friends to a timed deal: the more join, the lower its price is for all. */
export function InviteCard({ orderId }: { orderId: number }) {
  const { value: offer } = useRecord(() => getInviteData({ orderId }), [orderId]);
  // Covers an offer that hasn't come as well as one without price steps, so an order without such
  // a deal leaves no empty card.
  if (!offer?.priceGrades?.length) return null;
  return (
    <View style={[PageStyle.orderInfoContainer, styles.card]}>
      <PriceTrendPanel levelData={offer.priceGrades} currentPrice={offer.price} />
      {reachesSocialApps ? (
        <GradientButton
          text="邀请好友"
          onPress={() => (isWeb ? goDownloadAppDialog() : invite(offer))}
          styles={{ container: styles.button, btnTitle: styles.label }}
        />
      ) : null}
    </View>
  );
}

/**
 * The defaults replace only undefined, not null.
 */
async function invite({
  price = 0,
  skuId,
  skuName = '',
  mainImage,
  marketingActivityId,
}: InviteData) {
  // The seller's id is part of the shared path, so it must be known before sharing starts; if this
  // read fails, nothing is shared.
  const { sellerId } = await readOperatorInfo();
  // With seller 7, goods 12 and activity 5 the path ends in `?operatorId=7&skuId=12&id=5`.
  await shareToWechat({
    name: `${skuName} 活动价:`,
    price,
    mainImage,
    evnID: env,
    path: `/discount/marketActivity/timeDiscount/index?operatorId=${sellerId}&skuId=${skuId}&id=${marketingActivityId}`,
  });
}

const styles = createStyle({
  card: { minHeight: 0, marginTop: 12, paddingTop: 0, paddingHorizontal: 0 },
  button: { height: 40, marginHorizontal: 40, marginVertical: 12 },
  label: { fontSize: 16 },
});
