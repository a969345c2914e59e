/*
 * Draws one login form for two kinds of user, switched by a flag: shop buyers also get links to
 * other ways in, suppliers get a service phone button instead. The typed login is left to
 * QuickLogin; this component keeps the choices around it and hands them down. The busy state comes
 * from the shared progress module rather than from local state. On opening, effects close a
 * leftover sheet and find out who is logged in, and the page closes itself if that turns up a
 * user. In a browser, a guest who hasn't come from the one-key page is sent there.
 */
import { useEffect, useState } from 'react';
import { Text, TouchableOpacity, useWindowDimensions, View } from 'react-native';
import { useModal } from '@/components/overlay/ModalProvider';
import { toast } from '@/components/overlay/toast';
import { Header } from '@/components/page/Header';
import { KeyboardScroll } from '@/components/page/KeyboardScroll';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { leave, leaveToHome } from '@/components/page/leave';
import { SafePage } from '@/components/page/SafePage';
import { useHardwareBack } from '@/components/page/useHardwareBack';
import { SHORT_WINDOW, useIsTyping } from '@/components/page/useIsTyping';
import { Picture } from '@/components/picture/Picture';
import { createStyle } from '@/components/theme';
import { getServicePhone } from '@/domain/service/customerService';
import { ServicePhoneDialog } from '@/domain/service/ServicePhoneDialog';
import { JVerification } from '@/domain/session/oneKeyLogin';
import { NavigationService } from '@/kernel/navigation';
import { isAndroid, isIOS, isNative, isWeb } from '@/kernel/platform';
import type { ScreenProps } from '@/kernel/routes';
import { settings } from '@/kernel/settings';
import { store, useCommonData } from '@/kernel/store';
import { LoginTabs } from '../components/LoginTabs';
import { QuickLogin } from '../components/QuickLogin';
import { WechatLoginPanel } from '../components/WechatLoginPanel';
import { useBindingAnswer } from '../lib/binding';
import { logIn, resumeLogin } from '../lib/buyerLogin';
import {
  checkOneKeyLoginEnable,
  executeOneKeyLogin,
  getOneKeyLoginListener,
} from '../lib/oneKeyLogin';
import { isLoggingIn, useIsLoggingIn } from '../lib/progress';

/** The login page for buyers; suppliers can log in here, too. */
export default function Login({ navigation, route }: ScreenProps<'Login'>) {
  const user = useCommonData((data) => data.user);
  const { showMid, hide } = useModal();
  // True for buyers, false for suppliers. The tabs are drawn on native only, so in a browser this
  // stays true.
  const [isShopLogin, setIsShopLogin] = useState(true);
  const [isQuickLogin, setIsQuickLogin] = useState(true);
  // Shared by QuickLogin and the WeChat panel, so a tick given in one counts for the other.
  const [checked, setChecked] = useState(false);
  const loading = useIsLoggingIn();
  // The stored number serves until getServicePhone answers, so the phone button has something to
  // show at once.
  const [servicePhone, setServicePhone] = useState(settings.servicePhone);
  // On short phones the page scrolls to the field. Hiding the logo above would move it out of sight again.
  const isShort = useWindowDimensions().height < SHORT_WINDOW;
  // The hook has to stay on the left of `&&`. Behind `!isShort` it would be skipped on short
  // windows, and React needs the same hooks on each render.
  const hidesLogo = useIsTyping() && !isShort;

  useBindingAnswer(route.key);

  const { from, fromUnauthorized, fromOneKeyLogin } = route.params;
  // Serves the header's arrow, the hardware back button and the effect that closes the page for a
  // known user.
  function goBack() {
    // A supplier's login can't be left, as it sends all calls to the suppliers' server until it ends.
    if (loading && !isShopLogin) return;
    if (fromUnauthorized) leaveToHome(navigation);
    else leave(navigation);
  }
  useHardwareBack(goBack);

  // Closes a sheet of the page below, which would cover the form.
  useEffect(hide, []);

  // isLoggingIn() is asked when the effect runs, so a login already under way isn't crossed by a
  // second resume or a reload of the user.
  useEffect(() => {
    // When a login ends, the page is drawn once more before it closes.
    if (navigation.isFocused() && !isLoggingIn()) findOutWhoIsIn();
  }, [navigation]);

  // The user may have been unknown when the page opened. If he turns out to be logged in, it closes.
  const [wasKnown] = useState(() => store.isKnown('user'));
  // Example: the page opens with the user unknown, the reload brings an id and no login is
  // running, so this turns true and the page closes. If the store knew the user at opening, it
  // stays false for as long as the page lives.
  const isUseless = !wasKnown && !loading && Boolean(user?.id);
  // The guard in goBack can't hold this call up, since isUseless is true only while `loading` is
  // false.
  useEffect(() => {
    if (isUseless) goBack();
  }, [isUseless]);

  // fromOneKeyLogin breaks a circle: the one-key page sends users here with it set, and without it
  // this page would send them straight back. A user who isn't known yet counts as a guest, too.
  const isWebGuest = isWeb && !user?.id && !fromOneKeyLogin;
  useEffect(() => {
    if (isWebGuest) NavigationService.replace('OneKeyLoginWeb', { from });
  }, [isWebGuest]);

  // A browser changes to the one-key page. A phone first asks whether one-key login can be used,
  // and only a yes starts it, with logIn passed to the listener. On Android the WeChat panel calls
  // this, elsewhere the link below the form.
  function startOneKeyLogin() {
    if (isWeb) {
      NavigationService.replace('OneKeyLoginWeb', { from });
      return;
    }
    checkOneKeyLoginEnable((enabled) => {
      if (enabled) executeOneKeyLogin(getOneKeyLoginListener(logIn, false), false);
      else toast.info('请打开手机流量');
    });
  }

  // The tab changes at once and the number follows when it arrives. It is fetched again on each
  // change to the suppliers' tab.
  function selectTab(isShop: boolean) {
    setIsShopLogin(isShop);
    // Only suppliers see the service phone.
    if (!isShop) getServicePhone().then(setServicePhone);
  }

  return (
    <SafePage style={styles.page}>
      <Picture name="longin-all-bg" contentFit="fill" style={styles.background} />
      <Header
        title=""
        headerStyle={styles.header}
        headerLeftIconColor="#333"
        onLeftClick={goBack}
      />
      <KeyboardScroll contentStyle={styles.content}>
        <Picture
          name={isShopLogin ? 'logo' : 'brand_logo'}
          style={[styles.logo, hidesLogo && styles.smallLogo]}
        />
        {isNative ? <LoginTabs isShopLogin={isShopLogin} onChange={selectTab} /> : null}
        <View style={isWeb && styles.webForm}>
          <QuickLogin
            isQuickLogin={isQuickLogin}
            isShopLogin={isShopLogin}
            checked={checked}
            setChecked={setChecked}
          />
        </View>
        {isShopLogin ? (
          <View style={styles.links}>
            {isWeb || (isIOS && JVerification.isThere()) ? (
              <>
                <Link title="一键快捷登录" onPress={startOneKeyLogin} />
                <View style={styles.divider} />
              </>
            ) : null}
            <Link
              title={isQuickLogin ? '账号密码登录' : '手机验证码登录'}
              onPress={() => setIsQuickLogin(!isQuickLogin)}
            />
          </View>
        ) : null}
        <View style={styles.fill} />
        {isShopLogin && isAndroid ? (
          <WechatLoginPanel oneKeylogin={startOneKeyLogin} privacyChecked={checked} />
        ) : null}
        {isShopLogin ? null : (
          <TouchableOpacity
            accessibilityRole="button"
            onPress={() => showMid({ content: <ServicePhoneDialog serviceNum={servicePhone} /> })}
            style={styles.phone}
          >
            <Text style={styles.phoneText}>电话咨询</Text>
          </TouchableOpacity>
        )}
      </KeyboardScroll>
      <LoadingOverlay loading={loading} />
    </SafePage>
  );
}

/**
 * The order matters: the user is reloaded only if resumeLogin had nothing to take up. Nothing is
 * returned, as the page learns of the user through useCommonData.
 */
async function findOutWhoIsIn() {
  if (!(await resumeLogin())) await store.reload('user');
}

/**
 * `styles` is declared further down, which works because it is read only when a link is drawn,
 * after the module has loaded.
 */
const Link = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <TouchableOpacity accessibilityRole="button" onPress={onPress} style={styles.link}>
    <Text style={styles.linkText}>{title}</Text>
  </TouchableOpacity>
);

/**
 * `content` grows to the height of the window and `fill` takes the spare room, which pushes the
 * WeChat panel or the phone button to the bottom. `smallLogo` overrides only the height, from 110
 * to 0, so the picture stays mounted while the user types.
 */
const styles = createStyle({
  page: { backgroundColor: '$white' },
  background: { position: 'absolute', top: 0, left: 0, width: '100%', height: '100%' },
  header: { backgroundColor: 'transparent' },
  fill: { flex: 1 },
  content: { flexGrow: 1, paddingHorizontal: 26 },
  logo: { width: 110, height: 110, alignSelf: 'center' },
  smallLogo: { height: 0 },
  webForm: { marginTop: 25 },
  links: { flexDirection: 'row', justifyContent: 'center', alignItems: 'center', marginTop: 8 },
  link: { height: 44, paddingHorizontal: 16, justifyContent: 'center' },
  linkText: { fontSize: 14, color: '$gray' },
  divider: { width: 1, height: 12, backgroundColor: '#d9d9d9' },
  phone: {
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: isIOS ? 30 : 10,
  },
  phoneText: { fontSize: 15, color: '$primaryColor' },
});
