/*
 * Logs a browser user in by comparing the typed number with the one the carrier vouches for. A
 * press checks the form, looks for a usable SDK, and then hands logIn a function that gets the
 * carrier's token and sends it to the server with the number. Failures on the carrier's side are
 * shown where they happen and thrown on, which ends the attempt. The button for other ways
 * replaces this page with the ordinary login form.
 */
import { useEffect, useState } from 'react';
import {
  Keyboard,
  Linking,
  Pressable,
  ScrollView,
  Text,
  TouchableOpacity,
  View,
} from 'react-native';
import { GradientButton } from '@/components/button/GradientButton';
import { Icon } from '@/components/icons/Icon';
import { showConfirmDialog, showOkConfirmDialog } from '@/components/overlay/dialogs';
import { toast } from '@/components/overlay/toast';
import { GradientView } from '@/components/page/GradientView';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { leave } from '@/components/page/leave';
import { SafePage } from '@/components/page/SafePage';
import { createStyle } from '@/components/theme';
import type { WebOneKeySdk } from '@/device/oneKeyWeb';
import { showLockWarning } from '@/domain/entry/LockWarning';
import { AgreementRow } from '@/domain/session/AgreementRow';
import { typedMobile } from '@/domain/session/typedText';
import { SafeTopInset } from '@/kernel/constants';
import { NavigationService } from '@/kernel/navigation';
import type { ScreenProps } from '@/kernel/routes';
import { settings } from '@/kernel/settings';
import { useSubmit } from '@/kernel/useSubmit';
import { loginTokenVerifyH5 } from '../api';
import { FieldRow } from '../components/FieldRow';
import { logIn, resumeLogin } from '../lib/buyerLogin';
import { readChannel } from '../lib/channel';
import { useIsLoggingIn } from '../lib/progress';
import { getToken, initialise, usableSdk } from '../lib/webOneKeyLogin';

type Props = ScreenProps<'OneKeyLoginWeb'>;

const UNUSABLE = '不符合认证要求，请开启数据流量并关闭Wi-Fi重试，或使用其他方式登录';

/** The login page of browsers: over mobile data, the carrier confirms the number that is typed. */
export default function OneKeyLoginWeb({ navigation, route }: Props) {
  // Holds the text after typedMobile, so the field shows the same value that is sent.
  const [mobile, setMobile] = useState('');
  const [checked, setChecked] = useState(true);
  const loading = useIsLoggingIn();
  // `void` drops the promise, because React would take a returned value for the effect's cleanup
  // function.
  useEffect(() => void resumeLogin(), []);

  // The early returns below show their own message and count as a finished submit. Only a thrown
  // error reaches the second function, which gets the typed number along with it.
  const submit = useSubmit(
    async () => {
      if (!checked) {
        toast.info('您尚未同意注册协议');
        return;
      }
      // Only an empty field is stopped here; the length of the number isn't checked.
      if (!mobile) {
        toast.fail('请输入本机手机号码');
        return;
      }
      Keyboard.dismiss();
      // Looked up on each press, so a user who has changed his connection can simply try again.
      const sdk = usableSdk();
      if (!sdk) {
        showOkConfirmDialog('提示', UNUSABLE);
        return;
      }
      // The token comes first: if the carrier refuses, neither the channel is read nor the server
      // called. Missing sids are sent as empty strings.
      const end = await logIn(async () => {
        const token = await askCarrier(sdk);
        const { sid = '', sid2 = '' } = route.params;
        const { advChannel, advChannelCode } = await readChannel(route.params);
        return loginTokenVerifyH5(token, mobile, advChannel, advChannelCode, sid, sid2);
      });
      // Other ends get no offer, since the dialog is meant to lie over the home.
      if (end === 'home') offerApp();
    },
    (error) => showLockWarning(error, mobile),
  );

  // fromOneKeyLogin keeps the login page from sending a browser guest straight back here. With
  // only sid '7' in the params, it passes on sid '7' and an empty sid2.
  function otherWays() {
    const { from, sid = '', sid2 = '' } = route.params;
    NavigationService.replace('Login', { from, fromOneKeyLogin: true, sid, sid2 });
  }

  return (
    <SafePage>
      <GradientView style={styles.band} />
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="返回"
        onPress={() => leave(navigation)}
        style={styles.back}
      >
        <Icon type="ic-zorva-fanhui1-copy" width={28} height={28} color="#fff" />
      </Pressable>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <Text accessibilityRole="header" style={styles.title}>
          一键登录
        </Text>
        <View style={styles.card}>
          <FieldRow
            icon="login-phone"
            value={mobile}
            onChange={(text) => setMobile(typedMobile(text))}
            placeholder="请输入本机手机号码"
            keyboardType="number-pad"
            autoComplete="tel"
            returnKeyType="go"
            onSubmitEditing={submit}
            rowStyle={styles.field}
          />
          <AgreementRow
            checked={checked}
            onChange={setChecked}
            before="  我已阅读并同意"
            agreement="《用户注册协议》"
            withPrivacy={false}
            style={styles.agreement}
          />
        </View>
        <GradientButton text="认证" onPress={submit} />
        <Text style={styles.hint}>请开启数据流量，关闭Wi-Fi使用</Text>
        <TouchableOpacity accessibilityRole="button" onPress={otherWays} style={styles.others}>
          <Text style={styles.othersText}>其他方式登录</Text>
        </TouchableOpacity>
      </ScrollView>
      <LoadingOverlay loading={loading} />
    </SafePage>
  );
}

/** Gets the carrier's token for the phone's number, and shows a message if that fails. */
async function askCarrier(sdk: WebOneKeySdk): Promise<string> {
  // `return await` is needed: with a plain `return`, a rejected getToken would pass this catch by
  // and no message would appear. Throwing again keeps the login from going on without a token.
  try {
    await initialise(sdk);
    return await getToken(sdk);
  } catch (error) {
    toast.fail((error as Error).message);
    throw error;
  }
}

/** Offers the app, after a login in the browser has opened the home. */
function offerApp() {
  // Opens the download only from the confirm button; the cancel button leaves the user on the
  // home.
  const download = () => Linking.openURL(settings.downloadUrl);
  showConfirmDialog('登录成功', '下载APP可以查看更多商品优惠信息', download, {
    okText: '免费下载APP',
    cancelText: '返回',
    activeOk: true,
  });
}

/**
 * The band is drawn first and positioned absolutely, so the white title and the card lie over it.
 * Its height includes the top inset: an inset of 44 gives 244.
 */
const styles = createStyle({
  band: { position: 'absolute', top: 0, left: 0, right: 0, height: 200 + SafeTopInset },
  back: {
    width: 44,
    height: 44,
    marginTop: SafeTopInset,
    marginLeft: 6,
    alignItems: 'center',
    justifyContent: 'center',
  },
  content: { paddingBottom: 24 },
  title: {
    marginTop: 8,
    marginBottom: 24,
    marginHorizontal: 20,
    fontSize: 26,
    fontWeight: '600',
    color: '$white',
  },
  card: { marginHorizontal: 20, padding: 16, borderRadius: 12, backgroundColor: '$white' },
  field: { marginTop: 4 },
  agreement: { marginTop: 8 },
  hint: { fontSize: 13, color: '$lightGray', textAlign: 'center' },
  others: { height: 44, marginTop: 12, alignItems: 'center', justifyContent: 'center' },
  othersText: { fontSize: 15, color: '$gray' },
});
