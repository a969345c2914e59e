/*
 * Draws a strip with the logo, a slogan and a button that opens the download address from the
 * settings.
 */
import { Linking, Text, View } from 'react-native';
import { KitButton } from '@/components/button/KitButton';
import { Picture } from '@/components/picture/Picture';
import { createStyle } from '@/components/theme';
import { isWeb } from '@/kernel/platform';
import { settings } from '@/kernel/settings';
import { useCommonData } from '@/kernel/store';

/** Invites buyers in a browser to download the app. */
export function ItemDownloadBanner() {
  // The selector reduces the user to a yes or no, and a missing user or an empty id counts as
  // logged out.
  const isLoggedIn = useCommonData(({ user }) => Boolean(user?.id));
  // Both conditions must hold: the native app shows nothing, and neither does a browser without a
  // logged-in user. The strip takes up no height then.
  if (!isWeb || !isLoggedIn) return null;
  return (
    <View style={styles.strip}>
      <Picture name="logo" style={styles.logo} />
      <Text numberOfLines={1} style={styles.text}>
        订货，就用小禾集
      </Text>
      <KitButton
        type="warning"
        size="small"
        style={styles.button}
        onPress={() => Linking.openURL(settings.downloadUrl)}
      >
        免费下载
      </KitButton>
    </View>
  );
}

const styles = createStyle({
  strip: {
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 8,
    paddingHorizontal: 12,
    backgroundColor: '#FFF7F5',
  },
  logo: { width: 30, height: 30 },
  text: { flex: 1, fontSize: 14, color: '$ink' },
  button: { height: 28, borderRadius: 14, paddingHorizontal: 12 },
});
