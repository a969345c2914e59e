/*
 * Lists three social apps and lets the user bind or unbind an account of each. The server's list
 * of bound keys decides what a row offers. Binding first gets credentials from the app's login and
 * then sends them; unbinding asks for confirmation first. Both end in `change`, which checks the
 * outcome against the server and reloads the list, while `run` marks the page as busy.
 */
import { Text, View } from 'react-native';
import { KitButton } from '@/components/button/KitButton';
import { Icon } from '@/components/icons/Icon';
import { showConfirmDialog } from '@/components/overlay/dialogs';
import { toast } from '@/components/overlay/toast';
import { RecordPage } from '@/components/page/RecordPage';
import { createStyle, themes } from '@/components/theme';
import { type Authorisation, reachesSocialApps } from '@/device/social';
import { LoginHandler, SocialChannel } from '@/domain/session/socialAccount';
import { doOnce } from '@/kernel/sending';
import { useBusy } from '@/kernel/useBusy';
import { useRecord } from '@/kernel/useRecord';
import { bindSocialAccount, getBindType, type ThirdAccount, unbindSocialAccount } from '../api';

/**
 * What sets one app apart from the others, so that the page can treat them all alike.
 */
type Row = {
  key: ThirdAccount;
  name: string;
  /**
   * The first part of the icon's name; the row adds an ending for its state.
   */
  icon: string;
  channel: string;
  /** What the server takes of the credentials. */
  credentials: (given: Authorisation) => Authorisation;
};

/**
 * The order here is the order on the page. Each `key` has to be the one the server uses, as it is
 * looked up in the server's list and sent back when binding.
 */
const ROWS: readonly Row[] = [
  {
    key: 'qq',
    name: 'QQ',
    icon: 'ic-zorva-QQ',
    channel: SocialChannel.CHANNEL_QQ,
    // Picks the named fields, so whatever else the login returns is not sent along.
    credentials: ({ accessToken, openId }) => ({ accessToken, openId }),
  },
  {
    key: 'wechat',
    name: '微信',
    icon: 'ic-zorva-weixin',
    channel: SocialChannel.CHANNEL_WECHAT,
    // This app hands over a code, not a token.
    credentials: ({ code }) => ({ code }),
  },
  {
    key: 'weibo',
    name: '新浪微博',
    icon: 'ic-zorva-weibo',
    channel: SocialChannel.CHANNEL_SINA,
    credentials: ({ accessToken }) => ({ accessToken }),
  },
];

/** The accounts of other apps with which the user can log in here. */
export default function BindAccountManage() {
  const bound = useRecord(getBindType, []);
  // Without an answer every app counts as installed: logging in with a missing one fails by itself.
  const { value: channels = [] } = useRecord(
    () => LoginHandler.getChannelInfo().catch(() => []),
    [],
  );
  const { isBusy, run } = useBusy();

  // `sent` is a request already under way, as the callers start it while passing it in.
  const change = (key: ThirdAccount, sent: Promise<unknown>) => {
    // Taken from the list loaded before the request; it is the state that the check below compares
    // with.
    const wasBound = bound.value?.includes(key);
    // Asks the server afresh. For an unbound `wechat`, `wasBound` is false; once the new list
    // includes it, true !== false says that the change has happened. Unbinding works the same way
    // with the values swapped.
    const isChanged = async () => (await getBindType()).includes(key) !== wasBound;
    // `finally` reloads after a failure as well, so the rows show what the server has, whatever
    // came of the request.
    return doOnce(sent, isChanged).finally(bound.reload);
  };
  const bind = ({ key, channel, credentials }: Row) => {
    // Compares strictly with false: a channel that is not listed, or has no such field, does not
    // hold the user up.
    const isMissing = channels.some(
      (info) => info.channel === channel && info.isChannelAppInstall === false,
    );
    if (isMissing) {
      toast.info('请先安装应用');
      return;
    }
    // Login and binding share one `run`, so the page stays busy from one to the other.
    run(async () => {
      // A login that fails or is called off becomes undefined and ends the attempt without a
      // message or a request.
      const given = await LoginHandler.login({ channel }).catch(() => undefined);
      if (!given) return;
      await change(key, bindSocialAccount(key, credentials(given)));
    });
  };
  // The request is made inside the confirmed callback. Calling `unbindSocialAccount` any earlier
  // would send it before the user has agreed.
  const askToUnbind = ({ key, name }: Row) =>
    showConfirmDialog(name, '解除绑定?', () => run(() => change(key, unbindSocialAccount(key))), {
      activeOk: true,
    });

  return (
    <RecordPage title="账号绑定" record={bound} busy={isBusy}>
      {(keys) => (
        <>
          <View style={styles.rows}>
            {ROWS.map((row, index) => {
              // The state picks the icon too: a bound `qq` row shows `ic-zorva-QQ-jihuo`, an
              // unbound one `ic-zorva-QQ-weibangding`.
              const isBound = keys.includes(row.key);
              // A bound account can be released on any platform, while the button to bind one
              // appears only where `reachesSocialApps` holds. Elsewhere an unbound row has no
              // button.
              return (
                <View key={row.key} style={[styles.row, index > 0 && styles.parted]}>
                  <Icon type={`${row.icon}-${isBound ? 'jihuo' : 'weibangding'}`} size={24} />
                  <Text style={styles.name}>{row.name}</Text>
                  {isBound ? (
                    <KitButton size="small" onPress={() => askToUnbind(row)}>
                      <View style={styles.bound}>
                        <Icon type="ic-zorva-checked" size={14} color={themes.$lightGray} />
                        <Text style={styles.boundText}>已绑定</Text>
                      </View>
                    </KitButton>
                  ) : reachesSocialApps ? (
                    <KitButton size="small" type="ghost" onPress={() => bind(row)}>
                      +绑定
                    </KitButton>
                  ) : null}
                </View>
              );
            })}
          </View>
          <Text style={styles.note}>
            账号关联之后，用户可以用QQ、微信、新浪微博账号快速登录“网上商城”
          </Text>
        </>
      )}
    </RecordPage>
  );
}

const styles = createStyle({
  rows: { marginTop: 12, paddingHorizontal: 12, backgroundColor: '$white' },
  row: { height: 56, flexDirection: 'row', alignItems: 'center' },
  parted: { borderTopWidth: 1, borderTopColor: '$colorBorder' },
  name: { flex: 1, marginLeft: 12, fontSize: 14, color: '$textColor' },
  bound: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  boundText: { fontSize: 12, color: '$lightGray' },
  note: { margin: 12, fontSize: 12, lineHeight: 18, color: '$colorTextAssist' },
});
