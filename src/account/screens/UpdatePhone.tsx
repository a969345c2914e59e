/*
 * Moves an account to another mobile number in two steps on one page. `verify` proves the old
 * number with an SMS code and stores the token it gets; having that token switches the page to the
 * second form, whose `change` sends it along with the new number. Both steps use `NumberForm`,
 * which differs by whether a fixed number is given. After success the shared user is updated and
 * the settings page opens.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useForm } from '@/components/form/Field';
import { PackInputForm } from '@/components/form/PackInputForm';
import { withIcon } from '@/components/form/withIcon';
import { toast } from '@/components/overlay/toast';
import { FormPage } from '@/components/page/FormPage';
import { StepBar } from '@/components/page/StepBar';
import { createStyle, themes } from '@/components/theme';
import { type CodeValues, useCodeForm } from '@/domain/entry/useCodeForm';
import { readUser } from '@/domain/session/user';
import { NavigationService } from '@/kernel/navigation';
import { insist } from '@/kernel/request';
import type { ScreenProps } from '@/kernel/routes';
import { doOnce } from '@/kernel/sending';
import { store, useCommonData } from '@/kernel/store';
import { resetPhone, sendSms, verifyOldPhone } from '../api';

/** Gives the account another number, once the user has proved that the present one is his. */
export default function UpdatePhone({ navigation }: ScreenProps<'UpdatePhone'>) {
  const user = useCommonData((data) => data.user);
  // Undefined means that the old number is not yet proved. The token also decides which step is
  // shown.
  const [verifyToken, setVerifyToken] = useState<string>();

  async function verify(values: CodeValues) {
    const answer = await verifyOldPhone(values);
    // An accepted code without a token is stored as an empty text, which still differs from
    // undefined and so opens the second step. An answer that has not passed leaves the first step
    // in place.
    if (answer?.passed) setVerifyToken(answer.verifyToken ?? '');
  }

  async function change(values: CodeValues) {
    const { mobile } = values;
    // `readUser` and the new number let `doOnce` find out whether the change took effect when its
    // answer got lost.
    await doOnce(insist(resetPhone(values, verifyToken ?? '')), readUser, { mobile });
    // The present user is read from the store at this point, after the waiting, so that other
    // fields changed meanwhile are not overwritten with older ones.
    store.set('user', { ...store.get('user'), mobile });
    store.reload('authUser');
    // The form stays busy until the page is left, so that it can't be sent twice.
    await new Promise<void>((end) => toast.info('修改成功', 2, end));
    if (navigation.isFocused()) NavigationService.navigate('UserSetting');
  }

  // The keys decide when a form starts afresh. The first is rebuilt when the user's number
  // arrives, so that it is filled in. The key 'new' keeps the old number and its codes out of the
  // second step, and it stays the same when `change` stores the new number, so the form isn't
  // rebuilt while still busy.
  return verifyToken === undefined ? (
    <NumberForm
      key={user?.mobile}
      step={0}
      name="旧手机号"
      mobile={user?.mobile ?? ''}
      submitText="下一步"
      onSubmit={verify}
    />
  ) : (
    <NumberForm key="new" step={1} name="新手机号" submitText="完成" onSubmit={change} />
  );
}

const STEPS = [{ title: '验证旧手机号' }, { title: '绑定新手机号' }];
/**
 * Taken from `themes` because this is a plain object and not made by `createStyle`, which resolves
 * names such as '$gray'.
 */
const STEP_COLORS = { activeColor: themes.$primaryColor };

type FormProps = {
  step: number;
  name: string;
  /** The present number, which can't be edited; without it the user types a new one. */
  mobile?: string;
  submitText: string;
  onSubmit: (values: CodeValues) => Promise<unknown>;
};

/**
 * An empty `mobile`, as while the user is loading, still counts as given: the row stays locked,
 * and the `required` rule refuses to submit it.
 */
function NumberForm({ step, name, mobile, submitText, onSubmit }: FormProps) {
  const [form] = useForm<CodeValues>({ mobile });
  const { rows, tell } = useCodeForm(form, sendSms);
  // Replaces the first rule of the shared mobile row, which `slice(1)` below drops, so that the
  // message names the old or the new number. The remaining rules apply to a typed number only; the
  // present one can't be corrected here, so it is merely required.
  const required = { required: true, message: `请输入${name}` };
  return (
    <FormPage title="修改手机" form={form}>
      <View style={styles.steps}>
        <StepBar steps={STEPS} current={step} styleOptions={STEP_COLORS} />
      </View>
      <PackInputForm
        form={form}
        packInputArray={[
          withIcon('fmb', {
            ...rows.mobile,
            text: name,
            editable: mobile === undefined,
            inputStyle: mobile !== undefined && styles.fixed,
            rules: [required, ...(mobile === undefined ? (rows.mobile.rules?.slice(1) ?? []) : [])],
          }),
          withIcon('fvc', rows.captcha),
          withIcon('fvc2', { ...rows.smsCode, last: true }),
        ]}
        submitText={submitText}
        onSubmit={onSubmit}
        onFailure={tell}
      />
    </FormPage>
  );
}

const styles = createStyle({
  steps: { marginHorizontal: 12, marginBottom: 4 },
  fixed: { color: '$gray' },
});
