/*
 * Shows a form for a mobile number, a captcha and an SMS code, with the agreements below it and a
 * link to the page for account and password. The code form supplies the rows and sends the SMS
 * through `sendBindingSms`. The ids of the two agreements come from the environment, and `open`
 * turns them into article pages.
 */
import { Text, View } from 'react-native';
import { useForm } from '@/components/form/Field';
import { PackInputForm } from '@/components/form/PackInputForm';
import { FormPage } from '@/components/page/FormPage';
import { Picture } from '@/components/picture/Picture';
import { createStyle } from '@/components/theme';
import { type CodeValues, useCodeForm } from '@/domain/entry/useCodeForm';
import { useEnv } from '@/kernel/environment';
import { NavigationService } from '@/kernel/navigation';
import { sendBindingSms } from '../api';
import { LinkRow } from '../components/LinkRow';

/** Only links open this page. The binding is finished with an account and its password. */
export default function BindWXloginOneKey() {
  const { registrationId, privacyId } = useEnv();
  const [form] = useForm<CodeValues>();
  const { rows } = useCodeForm(form, sendBindingSms);
  // `push` puts a new article on the stack even if another one is already there, so going back
  // leads to this page.
  const open = (title: string, articleId: number) =>
    NavigationService.push('Article', { title, articleId, buttons: false });

  // `loading` is fixed to false because the page itself runs no login. The four blanks before the
  // agreement stand in a string, as JSX would drop the blanks at the start of a line.
  return (
    <FormPage title="获取手机号码登录以合并到登录内" titleStyle={styles.title} loading={false}>
      <View style={styles.user}>
        <Picture name="bind_user" style={styles.picture} />
        <Text style={styles.name}>用户名</Text>
        <Text style={styles.text}>绑定小禾集账号后,可使用微信快捷登录</Text>
      </View>
      <PackInputForm
        form={form}
        packInputArray={[rows.mobile, rows.captcha, { ...rows.smsCode, last: true }]}
      />
      <Text style={styles.agreement}>
        {'    '}若输入未注册过的手机号，将为您直接注册。注册即视为同意
        <Text
          accessibilityRole="link"
          style={styles.link}
          onPress={() => open('注册协议', registrationId)}
        >
          《用户注册协议》、
        </Text>
        <Text
          accessibilityRole="link"
          style={styles.link}
          onPress={() => open('隐私政策', privacyId)}
        >
          《隐私政策》。
        </Text>
      </Text>
      <LinkRow
        links={[
          { title: '本机号码登录' },
          {
            title: '账号密码登录',
            // Goes without a profile, which the password page accepts: it spreads an undefined
            // `param` into no props at all.
            onPress: () => NavigationService.navigate('BindWXloginAccuntAndPassord'),
          },
        ]}
      />
    </FormPage>
  );
}

/**
 * `link` sets just the colour: a text nested in another takes its size and line height from the
 * outer one, here `agreement`.
 */
const styles = createStyle({
  // Small enough for two lines in the header.
  title: { fontSize: 15, lineHeight: 18 },
  user: { alignItems: 'center', paddingTop: 12, paddingBottom: 20 },
  picture: { width: 80, height: 80 },
  name: { marginTop: 10, fontSize: 16, fontWeight: '600', color: '$textColor' },
  text: { marginTop: 10, fontSize: 14, color: '$gray' },
  agreement: {
    marginVertical: 20,
    marginHorizontal: 15,
    fontSize: 12,
    lineHeight: 20,
    color: '$gray',
  },
  link: { color: '$primaryColor' },
});
