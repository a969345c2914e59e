/*
 * Tries out three jobs with pictures of views: reading a QR code from a captured poster, saving
 * that poster, and drawing a captured stamp onto a photo. Poster and stamp are ordinary views on
 * the page, reached through refs when a button is pressed. Results land in two states, one for the
 * text of a code and one for the stamped photo.
 */
import { useRef, useState } from 'react';
import { Text, View } from 'react-native';
import { ActionButton } from '@/components/button/ActionButton';
import { CachedImage } from '@/components/picture/CachedImage';
import { QrCode } from '@/components/picture/QrCode';
import { saveView } from '@/components/picture/saveView';
import { scan } from '@/components/scanner/CodeScannerView';
import { scanCode } from '@/components/scanner/scanCode';
import { createStyle } from '@/components/theme';
import { captureView } from '@/device/capture';
import { stampPhoto } from '@/device/photoDrawing';
import { takeStandInPicture } from '@/device/standInPicture';

const LINK =
  'https://buyer.example.com/auth/InviteShopVerify?sellerId=1001&salesManPhone=13800000006&sellerName=朝阳区 运营中心&isFromInvateShop=true';

/** QR codes, the scanner, and a photo with a stamp. */
export function CodeSection() {
  const poster = useRef<View>(null);
  const stamp = useRef<View>(null);
  // Both the poster reader and the scanner write here, and so do their messages for a failure or a
  // closed scanner.
  const [code, setCode] = useState('');
  const [photo, setPhoto] = useState<string>();

  // The second argument of the last `then` takes a rejection from the capture as well as from the
  // scan, so both end as text on the page.
  const readPoster = async () =>
    captureView(poster.current)
      .then(scan)
      .then(setCode, (error) => setCode(`没有识别到二维码：${error.message}`));
  // The picture is taken first, then the stamp is captured. If a step rejects, `setPhoto` isn't
  // reached and the former photo stays.
  const stampOne = async () =>
    setPhoto(await stampPhoto(await takeStandInPicture(), await captureView(stamp.current)));

  // `collapsable={false}` keeps the poster and the stamp as native views. Android may otherwise
  // flatten a view that just lays out its children, and the capture would have nothing to hold on
  // to.
  return (
    <View style={styles.section}>
      <View ref={poster} collapsable={false} style={styles.poster}>
        <Text style={styles.name}>惠民便利店</Text>
        <QrCode value={LINK} size={135} accessibilityLabel="邀请门店二维码" />
      </View>
      <Text selectable>{`条码：${code}`}</Text>
      <View style={styles.row}>
        <ActionButton actionText="识别海报" onPress={readPoster} />
        <ActionButton actionText="保存海报" onPress={() => saveView(poster.current)} />
        <ActionButton
          actionText="扫一扫"
          onPress={async () => setCode((await scanCode()) ?? '已关闭')}
        />
      </View>
      <View ref={stamp} collapsable={false} style={styles.stamp}>
        <Text style={styles.time}>9:05</Text>
        <Text style={styles.place}>北京市朝阳区建国路 88 号</Text>
      </View>
      <View style={styles.row}>
        <ActionButton actionText="拍照并加水印" onPress={stampOne} />
      </View>
      {photo ? <CachedImage source={photo} style={styles.photo} alt="加水印的照片" /> : null}
    </View>
  );
}

const styles = createStyle({
  section: { padding: 16, gap: 16 },
  poster: { alignItems: 'center', gap: 12, padding: 24, backgroundColor: '$primaryColor' },
  name: { fontSize: 16, color: '$white' },
  row: { flexDirection: 'row', gap: 8 },
  stamp: {
    width: 220,
    padding: 8,
    gap: 4,
    borderRadius: 8,
    backgroundColor: 'rgba(0,0,0,0.3)',
  },
  time: { fontSize: 14, fontWeight: '600', color: '$white' },
  place: { fontSize: 11, color: '$white' },
  photo: { width: 240, height: 320 },
});
