/*
 * Offers three ways to bind: one key, tried when the page opens and again by a link; a form with
 * an SMS code; and a separate page for account and password. The form's submission runs through
 * `bind`, and its failures go to `tell`. Whether a login is running is state shared with the other
 * login code: it shows the page as loading and keeps the automatic one-key offer from starting
 * beside a login.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Text } from 'react-native';
import { GradientButton } from '@/components/button/GradientButton';
import { useForm } from '@/components/form/Field';
import { PackInputForm } from '@/components/form/PackInputForm';
import { FormPage } from '@/components/page/FormPage';
import { createStyle } from '@/components/theme';
import { type CodeValues, useCodeForm } from '@/domain/entry/useCodeForm';
import { AgreementRow } from '@/domain/session/AgreementRow';
import { NavigationService } from '@/kernel/navigation';
import type { ScreenProps } from '@/kernel/routes';
import { bindPhone, sendBindingSms } from '../api';
import { LinkRow } from '../components/LinkRow';
import { SocialProfile, writeSocialAccount } from '../components/SocialProfile';
import { askForMobileData, bindByOneKey } from '../lib/bindByOneKey';
import { bind } from '../lib/binding';
import { isLoggingIn, useIsLoggingIn } from '../lib/progress';
import { enterOnce } from '../lib/quickLogin';

/** Binds a social account to a mobile number, which may have an account here or not. */
export default function BindAccount({ navigation, route }: ScreenProps<'BindAccount'>) {
  const [checked, setChecked] = useState(false);
  const loading = useIsLoggingIn();
  // A link can open the page without a profile. The empty object lets it draw all the same.
  const account = route.params.param ?? {};
  const [form] = useForm<CodeValues>();
  const { tell, rows } = useCodeForm(form, sendBindingSms);

  const offerOneKey = useEffectEvent(() => {
    // When a login ends, the page is drawn once more before it closes.
    if (navigation.isFocused() && !isLoggingIn()) bindByOneKey();
  });
  // Runs on mount and not on later drawings. The empty list is enough, because an effect event
  // sees the current props when it is called.
  useEffect(() => offerOneKey(), []);

  // Hands the profile on, so that the password page can show the same account.
  const bindByPassword = () =>
    NavigationService.navigate('BindWXloginAccuntAndPassord', {
      param: writeSocialAccount(account),
    });

  // The form and the button both depend on `checked`, so neither the keyboard nor the button gets
  // past the agreement. `bindPhone` is called within the function given to `bind`, so the request
  // doesn't start before `bind` runs it.
  return (
    <FormPage title="绑定手机" loading={loading}>
      <SocialProfile {...account} />
      <PackInputForm
        form={form}
        packInputArray={[rows.mobile, rows.captcha, { ...rows.smsCode, last: true }]}
        submitEnabled={checked}
        onSubmit={({ mobile, smsCode }) =>
          bind(() => enterOnce(mobile, bindPhone(mobile, smsCode)))
        }
        onFailure={tell}
      />
      <Text style={styles.note}>若输入未注册过的手机号，将为您直接注册。</Text>
      <AgreementRow
        checked={checked}
        onChange={setChecked}
        before=" 我已同意"
        agreement="《用户注册协议》"
        after="并完成注册。"
        style={styles.agreement}
      />
      <GradientButton text="确认" enabled={checked} onPress={form.submit} />
      <LinkRow
        links={[
          { title: '本机号码绑定', onPress: () => bindByOneKey(askForMobileData) },
          { title: '账号密码绑定', onPress: bindByPassword },
        ]}
      />
    </FormPage>
  );
}

const styles = createStyle({
  note: { marginTop: 12, marginHorizontal: 15, fontSize: 12, lineHeight: 18, color: '$gray' },
  agreement: { marginHorizontal: 15 },
});
