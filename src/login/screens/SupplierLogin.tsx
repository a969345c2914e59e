/*
 * Collects account, password and, where the server asks for it, a captcha, and logs a supplier in
 * with them. Leaving the account field starts the check for the captcha, and a submission waits
 * for that check before it sends the login. The progress of the login is kept outside the page;
 * while it runs, the overlay is shown and neither the close button nor the hardware back key
 * leaves. A failure renews the captcha and repeats the check, as the need for one may have
 * changed.
 */
import { useEffect, useRef, useState } from 'react';
import { Keyboard, Pressable, Text, TouchableOpacity } from 'react-native';
import { PrimaryButton } from '@/components/button/PrimaryButton';
import type { TextInputHandle } from '@/components/form/TextInputField';
import { SvgIcon } from '@/components/icons/SvgIcon';
import { useModal } from '@/components/overlay/ModalProvider';
import { toast } from '@/components/overlay/toast';
import { KeyboardScroll } from '@/components/page/KeyboardScroll';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { leave } from '@/components/page/leave';
import { SafePage } from '@/components/page/SafePage';
import { useHardwareBack } from '@/components/page/useHardwareBack';
import { Picture } from '@/components/picture/Picture';
import { createStyle } from '@/components/theme';
import { showLockWarning } from '@/domain/entry/LockWarning';
import { loginAsSupplier } from '@/domain/entry/supplierSession';
import { call } from '@/domain/service/call';
import { digestOf } from '@/domain/session/digest';
import type { ImageCaptchaHandle } from '@/domain/session/ImageCaptcha';
import { SafeTopInset } from '@/kernel/constants';
import type { ScreenProps } from '@/kernel/routes';
import { settings } from '@/kernel/settings';
import { useSubmit } from '@/kernel/useSubmit';
import { supplierCaptchaChallenge } from '../api';
import { CaptchaInput, type CaptchaValue } from '../components/CaptchaInput';
import { FieldRow } from '../components/FieldRow';
import { RevealButton } from '../components/RevealButton';
import { runLogin, useIsLoggingIn } from '../lib/progress';
import { useCaptchaNeed } from '../lib/useCaptchaNeed';

/** The login page for suppliers, which is opened by a link. */
export default function SupplierLogin({ navigation, route }: ScreenProps<'SupplierLogin'>) {
  const [account, setAccount] = useState('');
  const [password, setPassword] = useState('');
  const [captcha, setCaptcha] = useState<CaptchaValue>({});
  // In order: whether a captcha is needed, the function that starts a check for an account, and
  // the one that waits for a check.
  const [needsCaptcha, checkCaptcha, awaitCheck] = useCaptchaNeed(supplierCaptchaChallenge);
  const [isHidden, setHidden] = useState(true);
  const loading = useIsLoggingIn();
  const { hide } = useModal();
  // Null while no captcha is drawn, hence the optional call in the error handler.
  const captchaInput = useRef<ImageCaptchaHandle>(null);
  const passwordInput = useRef<TextInputHandle>(null);

  function close() {
    // The page can't be left while a login is in progress.
    if (!loading) leave(navigation);
  }
  useHardwareBack(close);

  // Closes a sheet of the page below, which would cover the form.
  useEffect(hide, []);

  // The first thing that is missing, in the order of the chain. With an empty account and an empty
  // password it is '请输入用户名'; with both filled in and no captcha needed, the last part yields
  // false, which enables the button.
  const problem =
    (!account && '请输入用户名') ||
    (needsCaptcha && !captcha.value && '请输入验证码') ||
    (!password && '请输入密码');

  const submit = useSubmit(
    async () => {
      // The button is disabled while something is missing, but the keyboard's go key also calls
      // submit, so the form is checked here too.
      if (problem) {
        toast.fail(problem);
        return;
      }
      Keyboard.dismiss();
      // Only the digest of the password is put in the record. If no captcha is needed, spreading
      // false adds nothing, so the keys captcha and token are absent rather than undefined.
      const record = {
        password: await digestOf(password),
        identify: account,
        userType: 'vendor',
        isApp: true,
        ...(needsCaptcha && { captcha: captcha.value, token: captcha.token }),
      } as const;
      // isLeft is handed on so that loginAsSupplier can find out whether the user has gone back in
      // the meantime.
      await runLogin(async ({ isLeft }) => {
        // Pressing the button right after typing can start the check and the login almost
        // together; this puts the check first.
        await awaitCheck();
        await loginAsSupplier(record, isLeft, route.params.from);
      });
    },
    (error) => {
      // The account is passed along for the notice about a lock. The old picture is replaced
      // before the new check, so a further attempt starts with a fresh captcha.
      showLockWarning(error, account);
      captchaInput.current?.refresh();
      checkCaptcha(account);
    },
  );

  // Both text fields trim each change, so spaces at either end don't get into the state: ' lvyuan
  // ' is kept as 'lvyuan'. The keyboard's key moves from the account to the password, and submits
  // from the password and the captcha.
  return (
    <SafePage style={styles.page}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="关闭"
        onPress={close}
        style={styles.close}
      >
        <Picture name="login_close" style={styles.closePicture} />
      </Pressable>
      <KeyboardScroll contentStyle={styles.content}>
        <Text accessibilityRole="header" style={styles.title}>
          zuvizu
        </Text>
        <FieldRow
          value={account}
          onChange={(text) => setAccount(text.trim())}
          onBlur={() => checkCaptcha(account)}
          placeholder="请输入您的账号"
          keyboardType="email-address"
          autoCorrect={false}
          autoComplete="username"
          returnKeyType="next"
          submitBehavior="submit"
          onSubmitEditing={() => passwordInput.current?.focus()}
        />
        <FieldRow
          ref={passwordInput}
          value={password}
          onChange={(text) => setPassword(text.trim())}
          placeholder="请输入您的密码"
          secureTextEntry={isHidden}
          keyboardType="email-address"
          autoCorrect={false}
          autoComplete="current-password"
          returnKeyType="go"
          onSubmitEditing={submit}
        >
          <RevealButton isHidden={isHidden} onChange={setHidden}>
            <SvgIcon icon={isHidden ? 'pwdClose' : 'pwdOpen'} size={24} />
          </RevealButton>
        </FieldRow>
        {needsCaptcha ? (
          <CaptchaInput
            server="supplier"
            ref={captchaInput}
            onChange={setCaptcha}
            returnKeyType="go"
            onSubmitEditing={submit}
          />
        ) : null}
        <PrimaryButton title="登  录" enabled={!problem} onPress={submit} style={styles.submit} />
        <TouchableOpacity
          accessibilityRole="button"
          onPress={() => call(settings.servicePhone)}
          style={styles.hotline}
        >
          <Text style={styles.text}>
            如有疑问请联系平台运营人员，或<Text style={styles.highlight}>电话咨询</Text>
          </Text>
        </TouchableOpacity>
      </KeyboardScroll>
      <LoadingOverlay loading={loading} />
    </SafePage>
  );
}

/**
 * The close button measures 44 by 44 around a picture of 24, which gives a finger more room. Its
 * top margin keeps it below the status bar.
 */
const styles = createStyle({
  page: { backgroundColor: '$white' },
  close: {
    width: 44,
    height: 44,
    marginTop: SafeTopInset,
    marginLeft: 6,
    alignItems: 'center',
    justifyContent: 'center',
  },
  closePicture: { width: 24, height: 24 },
  content: { paddingTop: 32, paddingBottom: 24, paddingHorizontal: 32 },
  title: { marginBottom: 24, fontSize: 28, fontWeight: 'bold', color: '$textColor' },
  submit: { marginTop: 32 },
  hotline: { height: 44, marginTop: 8, alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: 13, color: '$gray' },
  highlight: { color: '$primaryColor' },
});
