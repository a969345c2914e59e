/*
 * Shows an alert with a QR code to follow and a service phone number, for areas without an
 * operator. Callers use the exported function and don't wait for the dialog to close; the content
 * loads the current number itself once it is on screen.
 */
import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import { KitModal } from '@/components/overlay/KitModal';
import { SafeImage } from '@/components/picture/SafeImage';
import { createStyle } from '@/components/theme';
import { getServicePhone } from '@/domain/service/customerService';
import { settings } from '@/kernel/settings';
import { Lumo_gzh_qrcode } from '../pictures';

/** Tells that no operator serves the shop's area yet, and where to hear of one. */
export const showUnservedArea = () =>
  void KitModal.alert('温馨提示', <UnservedArea />, [{ text: '我知道了' }]);

function UnservedArea() {
  // Starts with the number from the settings, so the dialog has one to show while the request
  // runs.
  const [phone, setPhone] = useState(settings.servicePhone);
  useEffect(() => {
    // Runs once for each opening, as the content is mounted anew with every alert.
    getServicePhone().then(setPhone);
  }, []);
  return (
    <View style={styles.content}>
      <Text style={styles.text}>
        您店铺所在区域的服务运营商正在招商中，请关注“小禾集”公众号获取最新的消息
      </Text>
      <SafeImage source={{ uri: Lumo_gzh_qrcode }} style={styles.code} />
      <Text style={styles.text}>平台联系电话</Text>
      <Text style={styles.phone}>{phone}</Text>
    </View>
  );
}

const styles = createStyle({
  content: { alignItems: 'center', rowGap: 12 },
  text: { fontSize: 14, lineHeight: 20, textAlign: 'center', color: '$inkSoft' },
  code: { width: 160, height: 160 },
  phone: { fontSize: 22, fontWeight: '600', color: '$ink' },
});
