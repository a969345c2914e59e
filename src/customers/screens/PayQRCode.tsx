/*
 * Draws a card with the shop's name and a QR code that holds a web address on the buyers' site,
 * with the id of the purchase order as its only parameter. The code itself doesn't contain an
 * amount; for a merged payment, a text above it tells what is to be paid. The screen takes its
 * data from the route and keeps no state of its own.
 */
import { ScrollView, Text, View } from 'react-native';
import { Header } from '@/components/page/Header';
import { SafePage } from '@/components/page/SafePage';
import { CachedImage } from '@/components/picture/CachedImage';
import { QrCode } from '@/components/picture/QrCode';
import { createStyle } from '@/components/theme';
import type { ScreenProps } from '@/kernel/routes';
import { settings } from '@/kernel/settings';
import { MergedPayment } from '../components/MergedPayment';
import { payCodeBg } from '../pictures';

/** A code that the salesman shows and the customer scans, to pay the order on his own phone. */
export default function PayQRCode({ route }: ScreenProps<'PayQRCode'>) {
  const { purchaseOrderId, authName, isMerged } = route.params;
  // The path belongs to the buyers' site and has to match a page there. For the id 416001 the code
  // ends in ?purchaseOrderId=416001.
  const page = `${settings.buyerUrl}/mine/minecustom/PayQRCodeOrderDetail`;
  return (
    <SafePage>
      <Header title="付款二维码" />
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.card}>
          <CachedImage source={payCodeBg} resizeMode="stretch" style={styles.ground} />
          <View style={styles.head}>
            <Text numberOfLines={1} style={styles.name}>
              {authName}
            </Text>
            {isMerged ? (
              <MergedPayment purchaseOrderId={purchaseOrderId} style={styles.merged} />
            ) : null}
          </View>
          <QrCode
            value={`${page}?purchaseOrderId=${purchaseOrderId}`}
            size={160}
            accessibilityLabel="付款二维码"
          />
        </View>
      </ScrollView>
    </SafePage>
  );
}

/**
 * The sizes depend on each other. The ground is drawn first and so fills the card of 320 × 480
 * behind the rest. The head keeps its height of 62 with or without the merged payment, so the code
 * starts at 125 + 62 = 187 and ends at 347.
 */
const styles = createStyle({
  content: { alignItems: 'center', paddingVertical: 27 },
  card: { width: 320, height: 480, alignItems: 'center', paddingTop: 125 },
  ground: { position: 'absolute', left: 0, top: 0, width: 320, height: 480 },
  head: { height: 62, marginHorizontal: 16, alignItems: 'center' },
  name: { height: 22, fontSize: 16, lineHeight: 22, color: '$white' },
  merged: { marginTop: 4, color: '$white' },
});
