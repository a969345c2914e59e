/*
 * Runs the login page's three kinds of login over one shared set of fields. The props choose the
 * kind, which decides the form that is shown, the checks and the request. A submit first checks
 * the agreement, then the fields, and only then sends. Buyers go through `logIn` and suppliers
 * through `runLogin`, while errors of both end in one handler that refreshes the captcha.
 */
import { useRef, useState } from 'react';
import { Keyboard, Text, TouchableOpacity, View } from 'react-native';
import { PrimaryButton } from '@/components/button/PrimaryButton';
import { toast } from '@/components/overlay/toast';
import { createStyle } from '@/components/theme';
import { showLockWarning } from '@/domain/entry/LockWarning';
import { introductions } from '@/domain/introductions/introductions';
import { AgreementRow } from '@/domain/session/AgreementRow';
import type { ImageCaptchaHandle } from '@/domain/session/ImageCaptcha';
import { NavigationService } from '@/kernel/navigation';
import { useSubmit } from '@/kernel/useSubmit';
import { captchaChallenge } from '../api';
import { runLogin } from '../lib/progress';
import {
  type LoginFields,
  type LoginKind,
  loginAsBuyer,
  loginSupplierOf,
  problemOf,
} from '../lib/quickLogin';
import { useCaptchaNeed } from '../lib/useCaptchaNeed';
import { useRepeatedLogin } from '../lib/useRepeatedLogin';
import { PasswordForm } from './PasswordForm';
import { SmsForm } from './SmsForm';

type Props = {
  /** For shops: true logs in by SMS code, false by password. */
  isQuickLogin?: boolean;
  isShopLogin: boolean;
  checked: boolean;
  setChecked: (checked: boolean) => void;
};

/**
 * Holds the fields of all kinds at once; the password and supplier logins share `account`,
 * `password` and `captcha`.
 */
const EMPTY: LoginFields = { mobile: '', smsCode: '', account: '', password: '', captcha: {} };

const introduce = () => NavigationService.push('LumoIntroduce', introductions.brandEngine);

/** The forms of the login page. What was typed stays when another form is chosen. */
export function QuickLogin({ isQuickLogin = true, isShopLogin, checked, setChecked }: Props) {
  const [fields, setFields] = useState(EMPTY);
  const [needsCaptcha, checkCaptcha, awaitCheck] = useCaptchaNeed(captchaChallenge);
  const logIn = useRepeatedLogin();
  // Null while no captcha is drawn, hence the optional calls on it below.
  const captcha = useRef<ImageCaptchaHandle>(null);

  // The shop flag is looked at first: without it the kind is 'supplier', whatever `isQuickLogin`
  // says. With it, `isQuickLogin` false gives 'password'.
  const kind: LoginKind = !isShopLogin ? 'supplier' : isQuickLogin ? 'sms' : 'password';
  // Only decides whether the button is enabled. The captcha isn't counted here; `problemOf` is
  // told about it when the form is sent.
  const isFilled =
    kind === 'sms' ? fields.mobile && fields.smsCode : fields.account && fields.password;
  // Merges into the latest state, not the rendered one, so two updates in the same render, such as
  // a captcha report and an edit, don't undo each other.
  const change = (part: Partial<LoginFields>) => setFields((last) => ({ ...last, ...part }));

  const submit = useSubmit(
    async () => {
      // The button is disabled without the tick, but the keyboard's "go" key also calls `submit`,
      // so the check is needed here too.
      if (!checked) {
        toast.info('您尚未同意小禾集使用协议');
        return;
      }
      const problem = problemOf(kind, fields, needsCaptcha);
      if (problem) {
        toast.fail(problem);
        return;
      }
      Keyboard.dismiss();
      // This branch returns before the captcha refresh at the end, which therefore applies to
      // buyers only.
      if (kind === 'supplier') {
        await runLogin(async ({ isLeft }) => {
          await awaitCheck();
          await loginSupplierOf(fields, isLeft);
        });
        return;
      }
      const end = await logIn([kind, fields], async () => {
        // The SMS form has no captcha, so that kind has no check to wait for.
        if (kind === 'password') await awaitCheck();
        return loginAsBuyer(kind, fields, needsCaptcha);
      });
      // A captcha can be used only once. After "again" the next try doesn't need a new one.
      if (end !== 'again') captcha.current?.refresh();
    },
    (error) => {
      // The warning gets the identity that was used: the mobile number for an SMS login, otherwise
      // the account.
      showLockWarning(error, kind === 'sms' ? fields.mobile : fields.account);
      captcha.current?.refresh();
      // A failed attempt may change whether this account needs a captcha, so the question is asked
      // again.
      if (kind !== 'sms') checkCaptcha(fields.account);
    },
  );

  return (
    <View>
      {/* Stays mounted while it is hidden, as its button has to wait a minute between two codes. */}
      <View style={kind !== 'sms' && styles.hidden}>
        <SmsForm fields={fields} onChange={change} onSubmit={submit} />
      </View>
      {kind === 'sms' ? null : (
        <PasswordForm
          fields={fields}
          needsCaptcha={needsCaptcha}
          captcha={captcha}
          onChange={change}
          onAccountLeft={() => checkCaptcha(fields.account)}
          onSubmit={submit}
        />
      )}
      <AgreementRow checked={checked} onChange={setChecked} style={styles.agreement} />
      <PrimaryButton title="登  录" enabled={checked && Boolean(isFilled)} onPress={submit} />
      {kind === 'supplier' ? (
        <TouchableOpacity accessibilityRole="link" onPress={introduce} style={styles.introduce}>
          <Text style={styles.introduceText}>新品牌商注册</Text>
        </TouchableOpacity>
      ) : null}
    </View>
  );
}

const styles = createStyle({
  hidden: { display: 'none' },
  agreement: { marginTop: 18, marginBottom: 14 },
  introduce: { height: 44, alignItems: 'center', justifyContent: 'center', marginTop: 4 },
  introduceText: { fontSize: 14, color: '$gray' },
});
