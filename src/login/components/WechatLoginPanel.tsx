/*
 * Offers other ways to log in below the form, and draws nothing when none is available. Whether
 * WeChat can be used is asked once after mounting, so its button may appear a little later than
 * the rest. A WeChat login ends either in a normal login answer or in an account that isn't bound
 * yet, for which a dialog leads on to the binding page.
 */
import { useEffect, useState } from 'react';
import { Text, TouchableOpacity, View } from 'react-native';
import { showConfirmDialog } from '@/components/overlay/dialogs';
import { toast } from '@/components/overlay/toast';
import { Picture, type PictureName } from '@/components/picture/Picture';
import { createStyle } from '@/components/theme';
import { showLockWarning } from '@/domain/entry/LockWarning';
import type { LoginAnswer } from '@/domain/session/api';
import { JVerification } from '@/domain/session/oneKeyLogin';
import { LoginHandler, SocialChannel } from '@/domain/session/socialAccount';
import { NavigationService } from '@/kernel/navigation';
import { readParam, writeParam } from '@/kernel/param';
import { isAndroid } from '@/kernel/platform';
import { useSubmit } from '@/kernel/useSubmit';
import type { SocialLoginAnswer } from '../api';
import { logIn } from '../lib/buyerLogin';
import { loginThrough } from '../lib/socialLogin';

type Props = { oneKeylogin: () => void; privacyChecked: boolean };

const WECHAT = SocialChannel.CHANNEL_WECHAT;

export function WechatLoginPanel({ oneKeylogin, privacyChecked }: Props) {
  // Starts as false and stays so if the channel query fails, which keeps the button hidden.
  const [hasWechat, setHasWechat] = useState(false);

  useEffect(() => {
    LoginHandler.getChannelInfo().then(
      (channels) => {
        const info = channels.find(({ channel }) => channel === WECHAT);
        // A missing channel falls back to an empty object, so all three flags are undefined and
        // the result is false.
        const { isChannelAppInstall, isChannelSupport, isSupportLogin } = info ?? {};
        setHasWechat(Boolean(isChannelAppInstall && isChannelSupport && isSupportLogin));
      },
      () => {},
    );
  }, []);

  const login = useSubmit(
    async (channel: string) => {
      // Covers WeChat only; the one-key button calls the caller's function directly, without this
      // check.
      if (!privacyChecked) {
        toast.info('请先阅读并同意协议');
        return;
      }
      if (!hasWechat) {
        toast.info('请先安装微信应用');
        return;
      }
      // Carries the unbound account out of the callback, whose return value is reserved for a
      // login answer.
      let unbound: SocialLoginAnswer['extra'];
      await logIn(async ({ isLeft }) => {
        const answer = await loginThrough(channel);
        // The flag is the string 'true', not a boolean. With any other value the whole answer is
        // returned as a login; without `extra`, or without an answer, the result is undefined.
        if (answer?.extra?.iserror !== 'true') return answer?.extra && (answer as LoginAnswer);
        // Skipped once `isLeft()` is true, so no dialog opens for a login that was left meanwhile.
        // The callback then returns undefined.
        if (!isLeft()) unbound = answer.extra;
      });
      // Waits until `logIn` has finished, so the dialog doesn't open in the middle of the login.
      if (unbound) offerBinding(unbound);
    },
    (error) => showLockWarning(error),
  );

  const hasOneKey = JVerification.isThere();
  // The button is for Android only; elsewhere an installed WeChat doesn't bring up the panel.
  const hasWechatLogin = hasWechat && isAndroid;
  if (!hasOneKey && !hasWechatLogin) return null;
  return (
    <View style={styles.panel}>
      <View style={styles.row}>
        <View style={styles.line} />
        <Text style={styles.caption}>其他方式登录</Text>
        <View style={styles.line} />
      </View>
      <View style={[styles.row, styles.ways]}>
        {hasWechatLogin ? (
          <Way picture="wechat" title="微信登录" onPress={() => login(WECHAT)} />
        ) : null}
        {hasOneKey ? <Way picture="phone" title="一键登录" onPress={oneKeylogin} /> : null}
      </View>
    </View>
  );
}

/** Offers to bind a social account, which has no account here yet, to a phone number. */
function offerBinding({ errormsg = '', thirdUserInfo }: NonNullable<SocialLoginAnswer['extra']>) {
  // Runs only when the dialog is confirmed. It unpacks the account, keeps just the picture and the
  // name, and packs these again for the binding page.
  const bind = () => {
    const { headimgurl, nickname } = readParam<{ headimgurl: string; nickname: string }>(
      thirdUserInfo,
    );
    NavigationService.navigate('BindAccount', { param: writeParam({ headimgurl, nickname }) });
  };
  // The message is the one from the answer, with a blank text if it has none.
  showConfirmDialog('提示', errormsg, bind, { okText: '继续', activeOk: true });
}

type WayProps = { picture: PictureName; title: string; onPress: () => void };

function Way({ picture, title, onPress }: WayProps) {
  return (
    <TouchableOpacity accessibilityRole="button" onPress={onPress} style={styles.way}>
      <Picture name={picture} style={styles.picture} />
      <Text style={styles.title}>{title}</Text>
    </TouchableOpacity>
  );
}

const styles = createStyle({
  panel: { alignItems: 'center', paddingTop: 24, paddingBottom: 16 },
  caption: { fontSize: 13, color: '$lightGray' },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 12 },
  line: { width: 40, height: 1, backgroundColor: '#f0d9d6' },
  ways: { gap: 20, marginTop: 16 },
  way: {
    width: 124,
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 22,
    borderColor: '#d9d9d9',
    backgroundColor: '$white',
  },
  picture: { width: 26, height: 26 },
  title: { marginLeft: 6, fontSize: 14, color: '$darkGray' },
});
