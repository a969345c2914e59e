/*
 * Shows the page that follows an application, in two variants chosen by the route's `type`. A
 * brand application shows its consultant, taken from the route parameters or, when these bring no
 * number, loaded from the server. The other variant shows the service number and the login address
 * of the back office, which can be copied. The main button follows the same choice: it leaves the
 * seller mode for a brand and goes to the seller home otherwise.
 */
import { Pressable, ScrollView, Text, useWindowDimensions, View } from 'react-native';
import { PrimaryButton } from '@/components/button/PrimaryButton';
import { SvgIcon } from '@/components/icons/SvgIcon';
import { SafePage } from '@/components/page/SafePage';
import { copyAndTell } from '@/components/text/copyAndTell';
import { createStyle } from '@/components/theme';
import { call } from '@/domain/service/call';
import { MOBILE_NUMBER_REG } from '@/kernel/mobileNumber';
import { NavigationService } from '@/kernel/navigation';
import type { ScreenProps } from '@/kernel/routes';
import { settings } from '@/kernel/settings';
import { store, useCommonData } from '@/kernel/store';
import { useRecord } from '@/kernel/useRecord';
import { getInvestmentSettlementInfo } from '../api';
import { Sign } from '../components/Sign';
import { ApplicationKind } from '../constants';
import { consultantIn } from '../lib/application';
import { leaveSellerMode } from '../lib/leaveSellerMode';

/**
 * Read once, when the module loads, so the page doesn't follow a later change of the settings.
 */
const { servicePhone, backOffice } = settings;
/**
 * The configured address must not end in a slash, because one is added here.
 */
const loginAddress = `${backOffice.supplierUrl}/login`;

/** Tells the user what happens after his application. */
export default function AlreadyCommitInfo({ route }: ScreenProps<'AlreadyCommitInfo'>) {
  // 155 pixels on the phone for which the page was designed.
  const paddingTop = useWindowDimensions().height * 0.19;
  // Anything but the brand kind, an absent `type` included, gets the shop variant.
  const isBrand = route.params.type === ApplicationKind.brand;
  return (
    <SafePage style={styles.page}>
      <ScrollView tabIndex={0} contentContainerStyle={[styles.content, { paddingTop }]}>
        <Text accessibilityRole="header" style={styles.title}>
          {isBrand ? '提交成功' : '您已提交开店信息'}
        </Text>
        <View style={styles.sign}>
          <SvgIcon icon="already-commit-info" />
        </View>
        <Text style={styles.text}>
          {'我是您的专属入驻顾问，可帮您快速\n入驻商城，搭建店铺，快联系我吧！'}
        </Text>
        {isBrand ? <Consultant {...route.params} /> : <BackOffice />}
        <PrimaryButton
          title={isBrand ? '返回个人中心' : '返回首页'}
          style={styles.button}
          onPress={isBrand ? leaveSellerMode : toSellerHome}
        />
      </ScrollView>
    </SafePage>
  );
}

/** Goes back to the seller mode's home, or opens it in place of this page. */
const toSellerHome = () => NavigationService.returnTo('MainForSeller', { screen: 'SellerHome' });

/**
 * The number is grouped only for display: 1234567890 becomes 123 456 7890, and a number that isn't
 * exactly ten digits is shown as it is. The call gets the ungrouped number.
 */
const BackOffice = () => (
  <>
    <Pressable accessibilityRole="button" hitSlop={8} onPress={() => call(servicePhone)}>
      <Text style={styles.hotline}>
        小禾集客服 {servicePhone.replace(/^(\d{3})(\d{3})(\d{4})$/, '$1 $2 $3')}
      </Text>
    </Pressable>
    <Text style={styles.caption}>后台登录地址：</Text>
    <View style={styles.address}>
      <Text selectable style={styles.link}>
        {loginAddress}
      </Text>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="复制后台登录地址"
        hitSlop={14}
        onPress={() => copyAndTell(loginAddress, '复制成功 !')}
      >
        <SvgIcon icon="copy-icon" />
      </Pressable>
    </View>
  </>
);

/**
 * Describes both the route parameters and the loaded record; either field may be missing.
 */
type Person = { userName?: string; mobile?: string };

/**
 * Takes the consultant from the parameters or from the server, then settles on one of four results
 * in this order: a card for retrying, an empty card while waiting, nothing, or the consultant's
 * card.
 */
function Consultant(given: Person) {
  // Part of the loader's dependencies below, so the request starts once the user's id turns up.
  const userId = useCommonData(({ user }) => user?.id);
  // A missing id can mean that nobody is signed in or that the user isn't known yet. This tells
  // the two apart: the empty card holds its place in the second case and goes away in the first.
  const isUserKnown = useCommonData(() => store.isKnown('user'));
  // Browser addresses don't hold the consultant's name and number: after a reload they are loaded.
  const { value, loading, failure, reload } = useRecord(
    () => (userId && !given.mobile ? getInvestmentSettlementInfo() : undefined),
    [userId, given.mobile],
  );
  // The number decides for both fields, so a name and a number from different sources are not
  // mixed. Given a name without a number, the loaded pair is used and the given name is dropped.
  // This runs before the checks below, so `value` may still be undefined here.
  const { userName, mobile }: Person = given.mobile ? given : consultantIn(value);
  // Must come before the check for an empty name or number, which would otherwise turn a failed
  // load into a blank space with no way to retry.
  if (failure)
    return (
      <Pressable accessibilityRole="button" onPress={reload} style={styles.card}>
        <Text style={styles.failed}>
          顾问信息加载失败{'\n'}
          <Text style={styles.again}>重新加载</Text>
        </Text>
      </Pressable>
    );
  // Keeps the height of his card while it loads, so that the button below doesn't move.
  if (!userName || !mobile) return loading || !isUserKnown ? <View style={styles.card} /> : null;
  // A number that isn't a mobile number is still shown, but the card is then neither pressable nor
  // announced as a button.
  const canCall = MOBILE_NUMBER_REG.test(mobile);
  return (
    <Pressable
      accessibilityRole={canCall ? 'button' : undefined}
      disabled={!canCall}
      onPress={() => call(mobile)}
      style={styles.card}
    >
      <View style={styles.person}>
        <Sign name="consultant" size={40} style={styles.round} />
        <Text style={styles.role}>入驻顾问</Text>
      </View>
      <View style={styles.names}>
        <Text numberOfLines={1} style={styles.name}>
          {userName}
        </Text>
        <Text style={styles.mobile}>{mobile}</Text>
      </View>
    </Pressable>
  );
}

/**
 * `card` serves the consultant, the failure and the empty placeholder, so its fixed height has to
 * fit all three. `round` is half of the sign's size of 40, which makes it a circle.
 */
const styles = createStyle({
  page: { backgroundColor: '$white' },
  content: { alignItems: 'center', paddingBottom: 20 },
  title: { marginBottom: 24, fontSize: 22, lineHeight: 30, fontWeight: '600', color: '$ink' },
  // The height of the icon, which loads later.
  sign: { height: 132, justifyContent: 'center' },
  text: { marginTop: 20, fontSize: 15, lineHeight: 24, textAlign: 'center', color: '$inkSoft' },
  hotline: { marginTop: 14, fontSize: 16, lineHeight: 24, color: '$primaryColor' },
  caption: { marginTop: 20, fontSize: 14, color: '$inkFaint' },
  address: {
    maxWidth: '92%',
    marginTop: 10,
    paddingVertical: 8,
    paddingHorizontal: 14,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    borderRadius: 18,
    backgroundColor: '$fill',
  },
  link: { flexShrink: 1, fontSize: 14, lineHeight: 20, color: '$ink' },
  card: {
    width: 200,
    height: 90,
    marginTop: 20,
    paddingHorizontal: 14,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    borderRadius: 8,
    backgroundColor: '$fill',
  },
  person: { alignItems: 'center', gap: 4 },
  round: { borderRadius: 20 },
  role: { fontSize: 11, lineHeight: 15, color: '$inkFaint' },
  names: { flex: 1, gap: 6 },
  name: { fontSize: 16, lineHeight: 22, fontWeight: '600', color: '$ink' },
  mobile: { fontSize: 14, lineHeight: 20, color: '$inkSoft' },
  failed: { flex: 1, fontSize: 14, lineHeight: 24, textAlign: 'center', color: '$inkSoft' },
  again: { color: '$primaryColor' },
  button: { width: 290, maxWidth: '90%', marginTop: 45 },
});
