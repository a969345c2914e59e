/*
 * Lets a user delete his account by proving his number with a captcha and an SMS code. The outer
 * component takes the number from the store, or leaves for DestroyAccount if the account has lost
 * it. The inner form collects the codes, asks for confirmation and then runs the deletion, whose
 * failure is handed to the code form's tell.
 */
import { useFieldValue, useForm } from '@/components/form/Field';
import { PackInputForm } from '@/components/form/PackInputForm';
import { withTitle } from '@/components/form/withTitle';
import { ConfirmDialog } from '@/components/overlay/ConfirmDialog';
import { useModal } from '@/components/overlay/ModalProvider';
import { FormPage } from '@/components/page/FormPage';
import { createStyle } from '@/components/theme';
import { deleteAccount } from '@/domain/entry/session';
import { type CodeValues, useCodeForm } from '@/domain/entry/useCodeForm';
import { NavigationService } from '@/kernel/navigation';
import { useOnShow } from '@/kernel/page';
import { insist } from '@/kernel/request';
import { useCommonData } from '@/kernel/store';
import { useBusy } from '@/kernel/useBusy';
import { removeUser, sendSmsByDestroy } from '../api';

/** Deletes the account of a user who proves that its number is his. */
export default function WriteOff() {
  const mobile = useCommonData((data) => data.authUser?.mobile) ?? '';
  // An interrupted deletion has already taken the number off the account: there is none left to prove.
  const isHalfDeleted = useCommonData(({ user }) => Boolean(user?.id && !user.mobile));
  // Depends on the flag, since the user may reach the store after the page is shown. Replacing
  // keeps this page out of the way back.
  useOnShow(() => {
    if (isHalfDeleted) NavigationService.replace('DestroyAccount');
  }, [isHalfDeleted]);
  // The number may still be loading when the page opens.
  return <WriteOffForm key={mobile} mobile={mobile} />;
}

/**
 * A number that arrives later remounts this form through its key, so what was typed before is
 * gone.
 */
function WriteOffForm({ mobile }: { mobile: string }) {
  const [form] = useForm<CodeValues>({ mobile });
  const { rows, tell } = useCodeForm(form, sendSmsByDestroy);
  const [captcha, smsCode] = [useFieldValue(form, 'captcha'), useFieldValue(form, 'smsCode')];
  const { isBusy, run } = useBusy();
  const { showMid } = useModal();

  // The catch sits inside run, so isBusy lasts until tell has been given the failure.
  const remove = (values: CodeValues) =>
    run(() => deleteAccount(insist(removeUser(values))).catch(tell));
  // The dialog holds on to the values of the moment of submitting, and 确认 sends those.
  const ask = (values: CodeValues) =>
    showMid({
      content: (
        <ConfirmDialog
          content="注销账户后，将无法登录小禾集"
          rightText="确认"
          rightTxtStyle={styles.remove}
          rightClick={() => remove(values)}
        />
      ),
    });

  // The overrides must follow the spread, or the row's own text and editable would win. While the
  // number is missing, mobile is '' and the button stays disabled.
  return (
    <FormPage title="申请注销" loading={isBusy}>
      <PackInputForm
        form={form}
        packInputArray={[
          withTitle('注销账号', {
            ...rows.mobile,
            text: '请输入注销账号',
            editable: false,
            inputStyle: styles.fixed,
          }),
          withTitle('图形验证码', { ...rows.captcha, text: '请输入图形验证码' }),
          withTitle('验证码', { ...rows.smsCode, text: '请输入验证码', last: true }),
        ]}
        submitText="确认注销"
        submitEnabled={Boolean(mobile && captcha && smsCode)}
        onSubmit={ask}
      />
    </FormPage>
  );
}

const styles = createStyle({
  fixed: { color: '$gray' },
  remove: { color: '#E34D59' },
});
