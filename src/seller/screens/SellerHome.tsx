/*
 * Draws the landing screen of the seller mode: a coloured ground, a fixed header over it, and a
 * scrolling column of cards. The visitor figures are constants, so nothing is fetched for them.
 * Taps either open the support page, navigate to a named route, leave the mode, or run the one
 * handler that useNotice returns. Beside this, a look-up keyed by the user id runs, and the
 * component reads back its loading flag but not its answer. That flag drives an overlay, which
 * lets touches through so that the screen stays usable meanwhile.
 */
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { PressCard } from '@/components/button/PressCard';
import { Icon } from '@/components/icons/Icon';
import { SvgIcon } from '@/components/icons/SvgIcon';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { useLightStatusBar } from '@/components/page/useLightStatusBar';
import { createStyle } from '@/components/theme';
import { SafeTopInset } from '@/kernel/constants';
import { NavigationService } from '@/kernel/navigation';
import { useCommonData } from '@/kernel/store';
import { useRecord } from '@/kernel/useRecord';
import { Ground } from '../components/Ground';
import { SampleShops } from '../components/SampleShops';
import { Sign } from '../components/Sign';
import { hasAppliedForShop } from '../lib/application';
import { leaveSellerMode } from '../lib/leaveSellerMode';
import { openSupportPage } from '../lib/openSupportPage';
import { useNotice } from '../lib/useNotice';

/**
 * Each handler is wrapped in an arrow, so the press event never reaches openSupportPage as its
 * title: the first entry passes its own title, the second passes none. The name is also the React
 * key in the row below, so two offers must not share one. With "as const" each sign keeps its
 * literal type instead of widening to string, which matters when it is handed to Sign.
 */
const offers = [
  { name: '我要卖货', sign: 'goods', onPress: () => openSupportPage('大牌厂家入驻') },
  { name: '开店需知', sign: 'notes', onPress: () => openSupportPage() },
  {
    name: '加入诚信保障',
    sign: 'integrity',
    // Navigation happens inside the arrow, at the tap. A bare call here would run once while the
    // module loads and leave no handler behind.
    onPress: () => NavigationService.navigate('IntegrityPage'),
  },
] as const;

/**
 * The line break inside each text splits the caption into two short lines, which fits the narrow
 * half-width tile. These entries carry no handler, because the tiles share the notice, and their
 * names serve as React keys.
 */
const ways = [
  { name: '扫码加客', text: '智能快捷\n批量分享到微信', icon: 'customer-qr' },
  { name: '抓住访客', text: '你的访客\n就是你的买家', icon: 'customer-foot' },
];

/** The first tab of the seller mode, where shops look for customers. */
export default function SellerHome() {
  // One handler serves both tiles of the last card and the sample shops, so those taps get the
  // same answer. The offers above keep handlers of their own.
  const notice = useNotice();
  // Undefined stands for a guest here. Both the look-up and the overlay depend on it: without an
  // id the callback returns undefined and no request is made, and when the id changes after a
  // login, the dependency list makes the look-up run for the new user.
  const userId = useCommonData(({ user }) => user?.id);
  // Decides where the notices lead. If this fails, they lead to a page that checks it again.
  const { loading } = useRecord(() => (userId ? hasAppliedForShop() : undefined), [userId]);
  // Goes with the white back arrow, label and title that the header draws over the ground.
  useLightStatusBar();
  // Order matters in this tree. The ground comes first so that later siblings paint over it, and
  // it is 40 taller than the header: with an inset of 44 they measure 140 and 100. The overlay
  // comes last, to lie on top, and pointerEvents "none" keeps it from swallowing taps. It is also
  // tied to a known user, so a guest never sees it. In the visitors card the inner button and the
  // card open the same page; the innermost one takes the touch, so a tap opens it once.
  return (
    <View style={styles.page}>
      <Ground height={96 + SafeTopInset} radius={15} />
      <View style={styles.head}>
        <Pressable
          accessibilityRole="button"
          hitSlop={12}
          onPress={leaveSellerMode}
          style={styles.back}
        >
          <Icon type="ic-zorva-fanhui1-copy" size={28} color="#fff" />
          <Text style={styles.backText}>返回</Text>
        </Pressable>
        <Text accessibilityRole="header" style={styles.title}>
          客源
        </Text>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="消息记录"
          hitSlop={12}
          onPress={() => NavigationService.navigate('SellerMessage')}
          style={styles.messages}
        >
          <SvgIcon icon="seller-message" size={22} />
        </Pressable>
      </View>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <PressCard style={[styles.card, styles.visitors]} onPress={() => openSupportPage()}>
          <View style={styles.side}>
            <Text style={styles.note}>总访客</Text>
            <Text style={styles.count}>0</Text>
          </View>
          <View style={styles.opening}>
            <Pressable
              accessibilityRole="button"
              onPress={() => openSupportPage()}
              style={styles.open}
            >
              <Text style={styles.openText}>我要开店</Text>
            </Pressable>
            <Text style={styles.small}>新店等待开张</Text>
          </View>
          <Text style={[styles.note, styles.side]}>注册第0天</Text>
        </PressCard>
        <View style={[styles.card, styles.offers]}>
          <View style={styles.strip}>
            <View style={styles.line} />
            <Text style={styles.slogan}>小禾集 商家招募季</Text>
            <View style={styles.line} />
          </View>
          <View style={styles.row}>
            {offers.map(({ name, sign, onPress }) => (
              <Pressable
                key={name}
                accessibilityRole="button"
                onPress={onPress}
                style={styles.offer}
              >
                <Sign name={sign} size={80} style={styles.wide} />
                <Text numberOfLines={1} style={styles.caption}>
                  {name}
                </Text>
              </Pressable>
            ))}
          </View>
        </View>
        <View style={[styles.card, styles.ways]}>
          <Text accessibilityRole="header" style={styles.heading}>
            拓展客源
          </Text>
          <View style={styles.row}>
            {ways.map(({ name, text, icon }) => (
              <Pressable key={name} accessibilityRole="button" onPress={notice} style={styles.way}>
                <View style={styles.texts}>
                  <Text style={styles.name}>{name}</Text>
                  <Text style={styles.small}>{text}</Text>
                </View>
                <SvgIcon icon={icon} size={38} />
              </Pressable>
            ))}
          </View>
        </View>
        <SampleShops onPress={notice} />
      </ScrollView>
      <View pointerEvents="none" style={StyleSheet.absoluteFill}>
        <LoadingOverlay loading={loading && userId !== undefined} />
      </View>
    </View>
  );
}

/**
 * Values that begin with $ are theme names, the others plain colours. The head adds the inset to
 * its height because its top padding takes it away again: with an inset of 44 it is 100 high, and
 * 56 remain for the row. The back button and the messages button both have flex 1, which keeps the
 * title centred although their contents differ in width. The two outer parts of the visitors card
 * use the same trick around the opening button.
 */
const styles = createStyle({
  page: { flex: 1, backgroundColor: '#F3F4F5' },
  head: {
    height: 56 + SafeTopInset,
    paddingTop: SafeTopInset,
    paddingHorizontal: 10,
    flexDirection: 'row',
    alignItems: 'center',
  },
  back: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  backText: { fontSize: 15, color: '$white' },
  title: { fontSize: 18, fontWeight: '600', color: '$white' },
  messages: { flex: 1, alignItems: 'flex-end' },
  content: { paddingHorizontal: 10, paddingBottom: 20, gap: 10 },
  card: { borderRadius: 8, backgroundColor: '$white' },
  visitors: { height: 70, flexDirection: 'row', alignItems: 'center' },
  side: { flex: 1, alignItems: 'center', textAlign: 'center' },
  note: { fontSize: 13, lineHeight: 18, color: '$inkSoft' },
  count: { fontSize: 18, lineHeight: 24, fontWeight: '600', color: '$primaryColor' },
  opening: { alignItems: 'center', gap: 4 },
  open: {
    height: 30,
    paddingHorizontal: 20,
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 15,
    borderColor: '$primaryColor',
  },
  openText: { fontSize: 14, color: '$primaryColor' },
  small: { fontSize: 11, lineHeight: 16, color: '$inkFaint' },
  offers: { minHeight: 167, padding: 14, gap: 14 },
  strip: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  line: { flex: 1, height: 1, backgroundColor: '#FFC9C2' },
  slogan: { fontSize: 14, lineHeight: 18, fontWeight: '600', color: '$primaryColor' },
  row: { flexDirection: 'row', gap: 10 },
  offer: { flex: 1, alignItems: 'center', gap: 8 },
  wide: { width: '100%', borderRadius: 8 },
  caption: { fontSize: 13, lineHeight: 18, color: '$ink' },
  ways: { minHeight: 130, padding: 14, gap: 12 },
  heading: { fontSize: 16, lineHeight: 22, fontWeight: '600', color: '$ink' },
  way: {
    flex: 1,
    paddingVertical: 10,
    paddingHorizontal: 6,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2,
    borderRadius: 6,
    backgroundColor: '$colorBackground',
  },
  texts: { flex: 1, gap: 4 },
  name: { fontSize: 14, lineHeight: 20, fontWeight: '600', color: '$ink' },
});
