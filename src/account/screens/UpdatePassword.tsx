/*
 * Changes the password of the signed-in user. The form checks the rows, `change` compares the two
 * entries of the new password and sends the old and the new one, and after the success message the
 * user goes to the settings page.
 */
import { useForm } from '@/components/form/Field';
import { PackInputForm } from '@/components/form/PackInputForm';
import { toast } from '@/components/overlay/toast';
import { FormPage } from '@/components/page/FormPage';
import { newPassword } from '@/domain/entry/useCodeForm';
import { NavigationService } from '@/kernel/navigation';
import { insist, isAnswer } from '@/kernel/request';
import type { ScreenProps } from '@/kernel/routes';
import { doOnce } from '@/kernel/sending';
import { updatePasswd } from '../api';

type Values = { oldPassword: string; newPassword: string; confirmPassword: string };

export default function UpdatePassword({ navigation }: ScreenProps<'UpdatePassword'>) {
  const [form] = useForm<Values>();

  async function change(values: Values) {
    // Compared here, before anything is sent, because the confirmation is not part of the request.
    if (values.newPassword !== values.confirmPassword) {
      toast.info('新密码和确认密码不一致，请重新输入');
      return;
    }
    // If the connection breaks after the platform has made the change, repeating the same request
    // would fail, as the old password no longer holds. The check therefore sends the new password
    // as both old and new.
    await doOnce(
      insist(updatePasswd(values.oldPassword, values.newPassword)),
      // After a lost answer: the new password can only replace itself if it is in force. A refusal is final,
      // as more tries may lock the account.
      async (failure) => !isAnswer(failure) && updatePasswd(values.newPassword, values.newPassword),
    );
    // Waits until the toast has closed, about 2 seconds, which keeps the form's submit pending. If
    // the user has gone elsewhere by then, he is not pulled away.
    await new Promise<void>((end) => toast.info('修改成功', 2, end));
    if (navigation.isFocused()) NavigationService.navigate('UserSetting');
  }

  return (
    <FormPage title="修改密码" form={form}>
      <PackInputForm
        form={form}
        packInputArray={[
          {
            name: 'oldPassword',
            isFleeting: true,
            type: 'password',
            text: '原密码',
            autoComplete: 'current-password',
            autoCapitalize: 'none',
            // Spaces around the old password are removed, so ' abc ' counts as 'abc'.
            clean: (typed) => typed.trim(),
            rules: [{ required: true, message: '请输入原密码' }],
          },
          newPassword('newPassword', '新密码', '请输入新密码'),
          { ...newPassword('confirmPassword', '确认密码', '请输入确认密码'), last: true },
        ]}
        submitText="确认"
        onSubmit={change}
      />
    </FormPage>
  );
}
