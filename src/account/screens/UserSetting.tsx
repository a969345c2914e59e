/*
 * Builds the account settings page from a profile card, grouped rows and a logout button. The user
 * and his role come from shared state; whether he may choose addresses and the route's update hint
 * decide what else is shown. Rows travel as tuples or false to Group, which drops the false ones
 * and draws the rest. There are two ways out: logout asks in a dialog and then runs under the busy
 * flag, while deletion starts with a notice sheet, opened from rows that the web does not get.
 */
import { useState } from 'react';
import { Pressable, ScrollView, Text, View } from 'react-native';
import { ButtonBar } from '@/components/button/ButtonBar';
import { Icon } from '@/components/icons/Icon';
import { SettingRow, type SettingRowProps } from '@/components/list/SettingRow';
import { ConfirmDialog } from '@/components/overlay/ConfirmDialog';
import { useModal } from '@/components/overlay/ModalProvider';
import { Header } from '@/components/page/Header';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { SafePage } from '@/components/page/SafePage';
import { useCache } from '@/components/page/useCache';
import { AvatarImage } from '@/components/picture/AvatarImage';
import { Badge } from '@/components/text/Badge';
import { createStyle, themes } from '@/components/theme';
import { mayChooseAddress } from '@/domain/area/mayChooseAddress';
import { logOutToHome } from '@/domain/entry/session';
import { customerServiceChatUrl, useServiceData } from '@/domain/service/customerService';
import type { User } from '@/domain/session/user';
import { useWho } from '@/domain/session/who';
import { getAppVersionName } from '@/kernel/appInfo';
import { NavigationService } from '@/kernel/navigation';
import { useOnShow } from '@/kernel/page';
import { isWeb } from '@/kernel/platform';
import type { ScreenProps } from '@/kernel/routes';
import { useCommonData } from '@/kernel/store';
import { useBusy } from '@/kernel/useBusy';
import { WriteOffNoticeSheet } from '../components/WriteOffNoticeSheet';

const { navigate } = NavigationService;

/** All that concerns the user's account, and the way out. */
export default function UserSetting({ route }: ScreenProps<'UserSetting'>) {
  // Without a user in the store the page still renders, with name, id and picture undefined.
  const user = useCommonData((data) => data.user) ?? {};
  const { role } = useWho();
  const service = useServiceData();
  // Starts as true, so the address row is there at first and goes away once the answer is false.
  const [hasAddresses, setHasAddresses] = useState(true);
  const { isBusy, run } = useBusy();
  const { showMid } = useModal();
  // An undefined answer decides nothing: the row then keeps its present state instead of being
  // hidden.
  useOnShow(() => {
    mayChooseAddress().then((may) => may !== undefined && setHasAddresses(may));
  });

  // Nothing is sent until the right button is pressed. It hands logOutToHome to run, whose isBusy
  // drives the overlay at the end of the page.
  const askToLogOut = () =>
    showMid({
      content: (
        <ConfirmDialog
          content="确定退出登录?"
          leftTxtStyle={styles.stay}
          rightWrapper={styles.leave}
          rightTxtStyle={styles.leaveText}
          rightClick={() => run(logOutToHome)}
        />
      ),
    });

  return (
    <SafePage bottomColor={themes.$white}>
      <Header title="账户设置" />
      <View style={styles.fill}>
        <ScrollView contentContainerStyle={styles.content}>
          <Head user={user} />
          {role === 'shop' ? (
            <Group rows={[['account-set-shop', '我的店铺', () => navigate('MyShop')]]} />
          ) : null}
          <Group
            rows={[
              [
                'account-set-password',
                '修改密码',
                () => navigate('ForgetPassword', { mobile: user.mobile }),
              ],
              ['account-set-iphone', '修改手机', () => navigate('UpdatePhone')],
              hasAddresses && ['account-set-address', '地址管理', () => navigate('AddressManage')],
            ]}
          />
          {isWeb ? null : <AppRows hasUpdate={route.params.needShowUpdateHint} />}
          <Group
            rows={[
              [
                'account-set-contact',
                '联系我们',
                () =>
                  navigate('CustomerService', {
                    url: customerServiceChatUrl(user.mobile, service),
                  }),
              ],
            ]}
          />
        </ScrollView>
        <ButtonBar text="退出登录" onPress={askToLogOut} />
        <LoadingOverlay loading={isBusy} />
      </View>
    </SafePage>
  );
}

/**
 * An empty nickname counts as none, hence || and not ??: '' falls through to the mobile number.
 */
function Head({ user }: { user: User }) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="个人资料"
      onPress={() => navigate('UserInfo')}
      style={({ pressed }) => [styles.group, styles.head, pressed && styles.pressed]}
    >
      <AvatarImage src={user.avatar} width={56} height={56} resizeMode="cover" />
      <View style={styles.who}>
        <Text numberOfLines={1} style={styles.name}>
          {user.nickname || user.mobile}
        </Text>
        <Text style={styles.id}>用户id: {user.id}</Text>
      </View>
      <Icon type="ic-zorva-right" size={15} color={themes.$lightGray} />
    </Pressable>
  );
}

/**
 * The title doubles as the React key in Group, so two rows of one group must not share it; extra
 * may be left out.
 */
type Row = [icon: string, title: string, onPress: () => unknown, extra?: SettingRowProps['extra']];

function Group({ rows }: { rows: readonly (Row | false)[] }) {
  // Filtered before drawing, so that last is reckoned on what is seen. Without the address row
  // three entries become two, and 修改手机 at index 1 is the last; measured against rows.length, none
  // would be.
  const shown = rows.filter((row) => row !== false);
  return (
    <View style={styles.group}>
      {shown.map(([icon, title, onPress, extra], index) => (
        <SettingRow
          key={title}
          icon={icon}
          extra={extra}
          last={index === shown.length - 1}
          onPress={onPress}
        >
          {title}
        </SettingRow>
      ))}
    </View>
  );
}

/** Rows that only the app has: its version, its cache, and deleting the account. */
function AppRows({ hasUpdate = false }: { hasUpdate?: boolean }) {
  // The action and the text at the row's end come from one hook, so the shown size can follow the
  // clearing.
  const cache = useCache();
  // The row deletes nothing itself: it sets this flag, which shows the notice sheet, and closing
  // the sheet resets it.
  const [isLeaving, setLeaving] = useState(false);
  // Handed to Group as the extra of the 关于我们 row. The dot joins it only with an update hint, and a
  // missing hint counts as false.
  const version = (
    <View style={styles.version}>
      <Text style={styles.versionText}>{getAppVersionName()}</Text>
      {hasUpdate ? <Badge dot /> : null}
    </View>
  );
  return (
    <>
      <Group
        rows={[
          ['account-set-about', '关于我们', () => navigate('About'), version],
          ['account-set-clear', '清除缓存', cache.askToClear, cache.text],
          ['account-set-logout', '注销账户', () => setLeaving(true)],
        ]}
      />
      <WriteOffNoticeSheet visible={isLeaving} onClose={() => setLeaving(false)} />
    </>
  );
}

const styles = createStyle({
  fill: { flex: 1 },
  content: { padding: 12 },
  group: { marginBottom: 12, borderRadius: 4, backgroundColor: '$white' },
  head: { height: 88, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 12 },
  pressed: { opacity: 0.6 },
  who: { flex: 1, marginHorizontal: 12 },
  name: { fontSize: 18, lineHeight: 25, fontWeight: 'bold', color: '$textColor' },
  id: { marginTop: 4, fontSize: 13, lineHeight: 18, color: '$lightGray' },
  version: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  versionText: { fontSize: 14, color: '$lightGray' },
  stay: { color: '$lightGray' },
  leave: { borderBottomRightRadius: 8, backgroundColor: '$primaryColor' },
  leaveText: { color: '$white' },
});
