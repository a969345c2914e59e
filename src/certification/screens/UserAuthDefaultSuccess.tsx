/*
 * Shows a welcome page with the ways to go on: downloading the app, opening the mini program and,
 * except on the web, going to the home screen. Only the mini program's address has to be loaded,
 * and the page is drawn without waiting for it. The ground picture comes first and is positioned
 * absolutely, so the header and the card are laid out as if it weren't there and are drawn over
 * it.
 */
import { Linking, Pressable, ScrollView, Text, View } from 'react-native';
import { GradientButton } from '@/components/button/GradientButton';
import { Header } from '@/components/page/Header';
import { SafePage } from '@/components/page/SafePage';
import { CachedImage } from '@/components/picture/CachedImage';
import { Picture } from '@/components/picture/Picture';
import { createStyle } from '@/components/theme';
import { SafeTopInset } from '@/kernel/constants';
import { resetToHome } from '@/kernel/homes';
import { isWeb } from '@/kernel/platform';
import { settings } from '@/kernel/settings';
import { useRecord } from '@/kernel/useRecord';
import { getMiniHomePageRoute } from '../api';
import { welcomeGround } from '../pictures';

/** Welcomes an invited shop, which can order in the app or in the mini program. */
export default function UserAuthDefaultSuccess() {
  // Only the value is taken: a load that is still running or has failed changes nothing in the
  // rest of the page.
  const { value } = useRecord(getMiniHomePageRoute, []);
  // Undefined until the address is known, which is why the button checks it before calling
  // `openURL`, which needs a string.
  const miniProgram = value?.wx_index_url;
  return (
    <SafePage>
      <CachedImage source={{ uri: welcomeGround }} resizeMode="cover" style={styles.ground} />
      <Header headerStyle={styles.header} />
      <ScrollView style={styles.card} contentContainerStyle={styles.content}>
        <Picture name="checkout/create-order-succeed" style={styles.mark} />
        <Text accessibilityRole="header" style={styles.title}>
          欢迎加入小禾集！
        </Text>
        <Text style={styles.text}>订货 就用小禾集</Text>
        <View style={styles.buttons}>
          <GradientButton
            text="下载小禾集App"
            onPress={() => Linking.openURL(settings.downloadUrl)}
          />
          <Pressable
            accessibilityRole="button"
            style={({ pressed }) => [styles.outlined, pressed && styles.pressed]}
            onPress={() => miniProgram && Linking.openURL(miniProgram)}
          >
            <Text style={styles.outlinedText}>小程序订货</Text>
          </Pressable>
          {isWeb ? null : (
            <Pressable
              accessibilityRole="link"
              style={({ pressed }) => [styles.home, pressed && styles.pressed]}
              onPress={resetToHome}
            >
              <Text style={styles.homeText}>去首页</Text>
            </Pressable>
          )}
        </View>
      </ScrollView>
    </SafePage>
  );
}

/**
 * The card's top margin gives way to the safe area: with an inset of 44 it is 132, with none it is
 * 176. `content` centres its children, so `buttons` has to stretch itself, or it would be only as
 * wide as its content. The outlined button's radius of 24 is half its height of 48, which makes
 * its ends half circles.
 */
const styles = createStyle({
  header: { backgroundColor: 'transparent' },
  ground: { position: 'absolute', top: 0, left: 0, right: 0, height: 360 },
  card: {
    flex: 1,
    marginTop: 176 - SafeTopInset,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    backgroundColor: '$white',
  },
  content: { alignItems: 'center', paddingTop: 60, paddingBottom: 24 },
  mark: { width: 120, height: 120 },
  title: { marginTop: 16, fontSize: 20, lineHeight: 28, fontWeight: '600', color: '$ink' },
  text: { marginTop: 8, fontSize: 14, lineHeight: 20, color: '$inkFaint' },
  buttons: { alignSelf: 'stretch', marginTop: 32 },
  outlined: {
    height: 48,
    marginHorizontal: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: '#E7373B',
    borderRadius: 24,
  },
  pressed: { opacity: 0.6 },
  outlinedText: { fontSize: 18, color: '$primaryColor' },
  home: { height: 44, marginTop: 8, alignItems: 'center', justifyContent: 'center' },
  homeText: { fontSize: 15, color: '$inkSoft' },
});
