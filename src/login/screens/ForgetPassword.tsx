/*
 * Resets a password with a number, a captcha, an SMS code and the new password typed twice. The
 * same page serves a logged-in user, whose number comes as a parameter, and a guest, who types it.
 * `reset` compares the passwords, sends the request, waits for the toast to end and then leaves; a
 * failed request goes to `tell`.
 */
import { useForm } from '@/components/form/Field';
import { PackInputForm } from '@/components/form/PackInputForm';
import { withIcon } from '@/components/form/withIcon';
import { toast } from '@/components/overlay/toast';
import { FormPage } from '@/components/page/FormPage';
import { leave } from '@/components/page/leave';
import { createStyle } from '@/components/theme';
import { type CodeValues, newPassword, useCodeForm } from '@/domain/entry/useCodeForm';
import type { ScreenProps } from '@/kernel/routes';
import { sendPasswordSms, updatePassword } from '../api';

type Values = CodeValues & { password: string; confirm: string };

/** Sets a new password, after a code has proved the account's mobile number. */
export default function ForgetPassword({ navigation, route }: ScreenProps<'ForgetPassword'>) {
  // An empty number means a guest: it leaves the field editable and chooses the title 忘记密码.
  const { mobile = '' } = route.params;
  const [form] = useForm<Values>({ mobile });
  const { tell, rows } = useCodeForm(form, sendPasswordSms);

  // The number stays inside `values` so that it doesn't hide the outer `mobile`, which is the
  // parameter and is empty for a guest.
  async function reset({ smsCode, password, confirm, ...values }: Values) {
    // Compared before the request, so that a typing mistake doesn't cost the SMS code.
    if (password !== confirm) {
      toast.info('密码和确认密码不一致，请重新输入', 2);
      return;
    }
    await updatePassword(values.mobile, smsCode, password);
    // The form stays busy until the page is left, so that it can't be sent twice.
    await new Promise<void>((end) => toast.info('重置成功', 2, end));
    leave(navigation);
  }

  return (
    <FormPage title={mobile ? '修改密码' : '忘记密码'} form={form}>
      <PackInputForm
        form={form}
        packInputArray={[
          withIcon('fmb', {
            ...rows.mobile,
            editable: !mobile,
            inputStyle: mobile && styles.fixed,
          }),
          withIcon('fvc', rows.captcha),
          withIcon('fvc2', rows.smsCode),
          withIcon('fpw', newPassword('password', '密码', '请设置密码')),
          withIcon('fpw', {
            ...newPassword('confirm', '确认密码', '请输入确认密码'),
            last: true,
          }),
        ]}
        submitText="确  定"
        onSubmit={reset}
        onFailure={tell}
      />
    </FormPage>
  );
}

const styles = createStyle({
  fixed: { color: '$gray' },
});
