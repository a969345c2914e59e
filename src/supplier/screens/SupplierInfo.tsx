/*
 * Builds a scrolling settings page for a supplier from a brand head, groups of rows and a logout
 * button. The head reads the shop from the common store by itself, so the page passes it nothing
 * and redraws it only through that store. Rows either go to another screen, start a call, clear
 * the cache or set the flag that mounts the account modal. Logging out passes through a confirm
 * dialog first and then through `run`, whose `isBusy` drives the loading overlay.
 */
import { useState } from 'react';
import { Pressable, ScrollView, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { SettingRow } from '@/components/list/SettingRow';
import { showConfirmDialog } from '@/components/overlay/dialogs';
import { NavBar } from '@/components/page/Header';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { SafePage } from '@/components/page/SafePage';
import { useCache } from '@/components/page/useCache';
import { SafeImage } from '@/components/picture/SafeImage';
import { createStyle, whiteCard } from '@/components/theme';
import { logoutAsSupplier } from '@/domain/entry/supplierSession';
import { call } from '@/domain/service/call';
import { supplier_default_avatarV2, supplier_mine_top_bgV2 } from '@/domain/supplier/pictures';
import { useEnv } from '@/kernel/environment';
import { NavigationService } from '@/kernel/navigation';
import { isWeb } from '@/kernel/platform';
import { settings } from '@/kernel/settings';
import { useCommonData } from '@/kernel/store';
import { useBusy } from '@/kernel/useBusy';
import { AccountInfoModal } from '../components/AccountInfoModal';

/**
 * Taken off its object once, for both components below, so `navigate` has to work without `this`.
 */
const { navigate } = NavigationService;

/** The supplier's own page: his brand, his account, and the way out. */
export default function SupplierInfo() {
  const { privacyId } = useEnv();
  // The hook runs on the web too, where just its row is left out: hooks must be called in the same
  // order at each render, so the platform check belongs in the JSX and not around this line.
  const cache = useCache('将清空所有缓存，是否继续', '立即清空');
  // The modal is mounted only while this is true, so whatever state it keeps inside starts afresh
  // at each opening.
  const [showsAccount, setShowsAccount] = useState(false);
  const { isBusy, run } = useBusy();
  // `logoutAsSupplier` is handed over uncalled. Writing `run(logoutAsSupplier())` would start the
  // logout before `run` could take note of it.
  const askToLogOut = () =>
    showConfirmDialog('提示', '您确定要退出吗？', () => run(logoutAsSupplier));

  // Order matters among these children: the back bar is positioned absolutely and comes after the
  // ScrollView, so it is drawn over the brand head and stays put while the content scrolls beneath
  // it.
  return (
    <SafePage>
      <ScrollView contentContainerStyle={styles.content}>
        <BrandHead />
        <View style={styles.group}>
          {isWeb ? null : (
            <SettingRow icon="account-set-clear" extra={cache.text} onPress={cache.askToClear}>
              清除缓存
            </SettingRow>
          )}
          <SettingRow icon="account-set-about" onPress={() => navigate('CopyRight')}>
            版权信息
          </SettingRow>
          <SettingRow
            last
            icon="account-set-password"
            onPress={() =>
              navigate('Article', { title: '隐私政策', articleId: privacyId, buttons: false })
            }
          >
            隐私政策
          </SettingRow>
        </View>
        <View style={styles.group}>
          <SettingRow last icon="supplier-user-info" onPress={() => setShowsAccount(true)}>
            账号信息
          </SettingRow>
        </View>
        <View style={styles.group}>
          <SettingRow last icon="account-set-contact" onPress={() => call(settings.servicePhone)}>
            联系我们
          </SettingRow>
        </View>
        <Pressable
          accessibilityRole="button"
          onPress={askToLogOut}
          style={({ pressed }) => [styles.group, styles.leave, pressed && styles.pressed]}
        >
          <Text style={styles.leaveText}>退出登录</Text>
        </Pressable>
      </ScrollView>
      <View style={styles.back}>
        <NavBar headerStyle={styles.bar} headerLeftIconColor="#fff" />
      </View>
      <LoadingOverlay loading={isBusy} />
      {showsAccount ? <AccountInfoModal onClose={() => setShowsAccount(false)} /> : null}
    </SafePage>
  );
}

/** The brand's name and pictures. While they load, no default picture takes their place. */
function BrandHead() {
  // May be undefined until the shop is there, hence the `?.` at each use below.
  const shop = useCommonData((data) => data.supplierShop);
  // Counts as loading only while there is no shop yet. When a known shop is fetched again, the
  // flag is true but `!shop` is false, so the pictures stay instead of blinking out.
  const isLoading = useCommonData((data) => Boolean(data.targetLoadings?.supplierShop)) && !shop;
  // Three outcomes: null during the first load, the shop's own address if it has one, else the
  // usual picture. `||` is used rather than `??` so that an empty address falls back as well.
  const pictureOf = (address: string | undefined, usual: string) =>
    isLoading ? null : { uri: address || usual };
  // The background picture comes first and fills the head absolutely, so the logo, names and arrow
  // are drawn on top of it. Without a shop name, `trim` takes the trailing space off the label.
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`品牌商信息 ${shop?.name ?? ''}`.trim()}
      onPress={() => navigate('SupplierBrandInfo')}
      style={styles.head}
    >
      <SafeImage
        source={pictureOf(shop?.backgroundUrl, supplier_mine_top_bgV2)}
        defaultSource={null}
        resizeMode="cover"
        style={styles.ground}
      />
      <SafeImage
        source={pictureOf(shop?.imageUrl, supplier_default_avatarV2)}
        defaultSource={null}
        style={styles.logo}
      />
      <View style={styles.names}>
        <Text numberOfLines={1} style={styles.name}>
          {shop?.name}
        </Text>
        <Text numberOfLines={2} style={styles.slogan}>
          {shop?.sloganInfo}
        </Text>
      </View>
      <Icon type="item-right-go-arrow" size={16} color="#fff" />
    </Pressable>
  );
}

/**
 * The head's 60 of top padding keeps its row clear of the back bar and leaves 180 of the 240 to
 * centre it in. `leave` follows `group` in the button's style array, so its values win over those
 * of the white card.
 */
const styles = createStyle({
  content: { paddingBottom: 24 },
  head: {
    height: 240,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 12,
    paddingTop: 60,
    paddingHorizontal: 20,
    backgroundColor: '$brand_color',
  },
  ground: { position: 'absolute', top: 0, left: 0, right: 0, bottom: 0 },
  logo: { width: 75, height: 75, borderRadius: 12, backgroundColor: '$white' },
  names: { flex: 1, rowGap: 4 },
  name: { fontSize: 18, lineHeight: 25, fontWeight: 'bold', color: '$white' },
  slogan: { fontSize: 12, lineHeight: 17, color: '$white' },
  group: { ...whiteCard },
  leave: { height: 48, alignItems: 'center', justifyContent: 'center' },
  leaveText: { fontSize: 15, lineHeight: 21, color: '$brand_color' },
  pressed: { opacity: 0.6 },
  back: { position: 'absolute', top: 0, left: 0 },
  bar: { backgroundColor: 'transparent' },
});
