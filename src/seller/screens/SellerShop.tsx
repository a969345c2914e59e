/*
 * Draws the seller's shop tab: a header with the ways to open a shop or return to buying, above a
 * scrolling column with a banner, shortcuts, news and growth tasks. Three constant lists are
 * prepared when the module loads and passed to shared components. Shortcuts navigate to their own
 * routes, the banner and the open button lead to the support page, and the news and the tasks run
 * the common notice.
 */
import { Pressable, ScrollView, Text, View } from 'react-native';
import { SvgIcon } from '@/components/icons/SvgIcon';
import { GradientView } from '@/components/page/GradientView';
import { useLightStatusBar } from '@/components/page/useLightStatusBar';
import { createStyle } from '@/components/theme';
import { SafeTopInset } from '@/kernel/constants';
import { NavigationService } from '@/kernel/navigation';
import { Ground } from '../components/Ground';
import { MenuCard } from '../components/MenuCard';
import { Shortcuts } from '../components/Shortcuts';
import { Sign } from '../components/Sign';
import { leaveSellerMode } from '../lib/leaveSellerMode';
import { openSupportPage } from '../lib/openSupportPage';
import { useNotice } from '../lib/useNotice';

/**
 * The routes keep their literal types through "as const", so navigate receives known names rather
 * than any string. The icons are elements made once at load and reused at each render. Seven
 * entries in four columns give a row of four and a row of three; a new one would fill the gap.
 */
const entries = [
  { name: '店铺管理', icon: <SvgIcon icon="seller-shop-manag" />, route: 'SellerShopManage' },
  { name: '全部商品', icon: <SvgIcon icon="seller-all-goods" />, route: 'SellerAllGoods' },
  { name: '查看客户', icon: <SvgIcon icon="seller-see-customer" />, route: 'QueryCustom' },
  { name: '资产', icon: <Sign name="money" size={36} />, route: 'SellerProperty' },
  { name: '数据统计', icon: <Sign name="figures" size={36} />, route: 'SellerAllData' },
  { name: '营销工作台', icon: <Sign name="play" size={36} />, route: 'EasyCRM' },
  { name: '评价管理', icon: <Sign name="comments" size={36} />, route: 'CommentManage' },
] as const;
/**
 * Turns each entry into what Shortcuts is given: the route is taken out of the object and lives on
 * in the handler, while name and icon pass through unchanged.
 */
const shortcuts = entries.map(({ route, ...entry }) => ({
  ...entry,
  // Each handler closes over its own route, so the fourth shortcut opens SellerProperty whatever
  // was tapped before.
  onPress: () => NavigationService.navigate(route),
}));

/**
 * The hint is added by the map because it is the same for each task. It is fixed text, so a
 * finished task would still show it. A task that needs another hint has to set it after the
 * spread, or the shared one wins.
 */
const growth = [
  { name: '新手任务', detail: '帮助你快速完成店铺设置' },
  { name: '店铺装修', detail: '创建店铺主页' },
  { name: '产生订单', detail: '产生第一笔付款订单' },
  { name: '订单发货', detail: '学习订单基础管理' },
  { name: '店铺认证', detail: '完成店铺认证' },
  { name: '完成提现', detail: '完成一次提现操作' },
].map((task) => ({ ...task, hint: '去完成' }));

/** The tab with the seller's shop and everything to manage in it. */
export default function SellerShop() {
  // Serves the news card and the growth rows, neither of which has a destination of its own.
  const notice = useNotice();
  // Needed with the white texts on the coloured head, as on the other tabs that draw a ground.
  useLightStatusBar();
  // The ground and the head have the same height, 140 plus the inset, so the colour ends where the
  // scrolling part begins; change both together. The calls to openSupportPage sit in arrows to
  // keep the press event out of its title argument, and the banner passes the very title it shows.
  // The button back to buying is just 26 high, and its hitSlop of 10 raises the touch height to
  // 46.
  return (
    <View style={styles.page}>
      <Ground height={140 + SafeTopInset} />
      <View style={styles.head}>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="消息记录"
          hitSlop={12}
          onPress={() => NavigationService.navigate('SellerMessage')}
          style={styles.messages}
        >
          <SvgIcon icon="seller-message" />
        </Pressable>
        <View style={styles.owner}>
          <SvgIcon icon="seller-defaut-avatar" />
          <Pressable
            accessibilityRole="button"
            onPress={() => openSupportPage()}
            style={styles.open}
          >
            <Text style={styles.openText}>我要开店</Text>
          </Pressable>
          <Pressable accessibilityRole="button" hitSlop={10} onPress={leaveSellerMode}>
            <GradientView start="#FFE4C2" end="#FFC898" style={styles.buy}>
              <Text style={styles.buyText}>我要买</Text>
            </GradientView>
          </Pressable>
        </View>
      </View>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <Pressable
          accessibilityRole="button"
          onPress={() => openSupportPage('如何获取更多流量')}
          style={styles.banner}
        >
          <View style={styles.texts}>
            <Text style={styles.title}>如何获取更多流量</Text>
            <Text style={styles.note}>看看好店都怎么做</Text>
          </View>
          <Sign name="advertising" size={46} />
        </Pressable>
        <View style={styles.card}>
          <Shortcuts shortcuts={shortcuts} columns={4} />
        </View>
        <Pressable accessibilityRole="button" onPress={notice} style={[styles.card, styles.news]}>
          <SvgIcon icon="seller-notice" />
          <View style={styles.texts}>
            <Text style={styles.note}>· 敬请期待下个版本发布更多内容！</Text>
            <Text style={styles.note}>· 又一王炸功能上线，已进入测试阶段！</Text>
          </View>
          <SvgIcon icon="item-right-arrows" />
        </Pressable>
        <View style={styles.growth}>
          <Text accessibilityRole="header" style={styles.title}>
            商家成长
          </Text>
        </View>
        <MenuCard rows={growth} rowHeight={72} onPress={notice} />
      </ScrollView>
    </View>
  );
}

/**
 * Two automatic margins place the parts of the head. The one above the owner row pushes it to the
 * bottom, and the one right of the open button pushes the buy button to the far edge. That row has
 * no right padding and the buy button is rounded on its left side alone, so it looks attached to
 * the edge of the screen. With an inset of 44 the head is 184 high; paddings of 58 and 16 leave
 * 110 for the content.
 */
const styles = createStyle({
  page: { flex: 1, backgroundColor: '#F3F4F5' },
  head: { height: 140 + SafeTopInset, paddingTop: SafeTopInset + 14, paddingBottom: 16 },
  messages: { alignSelf: 'flex-end', marginRight: 14 },
  owner: {
    marginTop: 'auto',
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 14,
    gap: 12,
  },
  open: {
    width: 109,
    height: 32,
    marginRight: 'auto',
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 16,
    borderColor: '$white',
  },
  openText: { fontSize: 15, color: '$white' },
  buy: {
    width: 63,
    height: 26,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopLeftRadius: 13,
    borderBottomLeftRadius: 13,
  },
  buyText: { fontSize: 13, color: '#B06A21' },
  content: { padding: 10, gap: 10 },
  banner: {
    height: 73,
    paddingHorizontal: 14,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 8,
    backgroundColor: '#FFF1E8',
  },
  texts: { flex: 1, gap: 4 },
  title: { fontSize: 16, lineHeight: 22, fontWeight: '600', color: '$ink' },
  note: { fontSize: 12, lineHeight: 17, color: '$inkSoft' },
  card: { padding: 10, borderRadius: 8, backgroundColor: '$white' },
  news: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  growth: { marginTop: 4, marginLeft: 4 },
});
