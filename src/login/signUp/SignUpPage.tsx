/*
 * Runs the common registration form and leaves the sending to the register function of the page
 * that uses it. Leaving the mobile field asks the server about the number, and the answer sets
 * isCleared, on which the submit button depends. A number from a sibling app also brings up a
 * dialog; agreeing sets siblingMobile, which mounts QuickCreation as a second way to an account.
 * That way bypasses register and goes through enterNewAccount to the certification.
 */
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { GradientButton } from '@/components/button/GradientButton';
import { useForm } from '@/components/form/Field';
import { type FormFieldDescriptor, PackInputForm } from '@/components/form/PackInputForm';
import { errorModal, showConfirmDialog } from '@/components/overlay/dialogs';
import { toast } from '@/components/overlay/toast';
import { FormPage } from '@/components/page/FormPage';
import { createStyle } from '@/components/theme';
import { type CodeValues, newPassword, useCodeForm } from '@/domain/entry/useCodeForm';
import { AgreementRow } from '@/domain/session/AgreementRow';
import type { LoginAnswer } from '@/domain/session/api';
import { openUserAuth } from '@/domain/session/userAuth';
import { appName } from '@/kernel/appInfo';
import { MOBILE_NUMBER_REG } from '@/kernel/constants';
import { NavigationService } from '@/kernel/navigation';
import { useBusy } from '@/kernel/useBusy';
import { checkMobileV2, type MobileCheck, sendSms } from '../api';
import { QuickCreation } from './QuickCreation';
import { enterNewAccount, type SignUpValues } from './registration';

type Props = {
  submitText: string;
  /** The agreement is ticked when the page opens. */
  isAgreed: boolean;
  /** The user whose link or QR code led here. */
  sid2?: string;
  /** Rows below the common ones. */
  moreRows?: FormFieldDescriptor<SignUpValues>[];
  /** Sends the registration and opens the next page. If it fails, the form stays. */
  register: (values: SignUpValues) => Promise<unknown>;
};

/**
 * The two values of checkFlag that get special treatment. Any other value that isn't empty simply
 * clears the number.
 */
const TAKEN = '2';
const IN_SIBLING_APP = '3';

/** The form of a new buyer. It can be sent once the platform has accepted the mobile number. */
export function SignUpPage({ submitText, isAgreed, sid2, moreRows = [], register }: Props) {
  const [checked, setChecked] = useState(isAgreed);
  const [isCleared, setCleared] = useState(false);
  const { isBusy, run } = useBusy();
  const [siblingMobile, setSiblingMobile] = useState<string>();
  const [form] = useForm<SignUpValues & CodeValues>();
  // Reads the form at the moment of the call, so after an await it gives the present text and not
  // that of an earlier render.
  const typedMobile = () => form.getFieldValue('mobile') ?? '';

  function offerQuickCreation(mobile: string, page: string | undefined, appkey?: string) {
    const message = `您在 ${appName(appkey)} 上用注册了该账号，是否用此电话快速创建账号`;
    // The flag for a sibling app has cleared the number already, so emptying the field must also
    // take the clearance back; otherwise the button would stay enabled.
    const forget = () => {
      form.setFieldsValue({ mobile: '' });
      setCleared(false);
    };
    Keyboard.dismiss();
    showConfirmDialog('提示', message, () => setSiblingMobile(mobile), {
      onCancel: forget,
      activeOk: true,
      page,
    });
  }

  async function checkMobile() {
    const mobile = typedMobile();
    if (!MOBILE_NUMBER_REG.test(mobile)) return;
    // Taken before the call, so the dialog is tied to the page where the number was typed, even if
    // the user moves on during the call.
    const page = NavigationService.getPageKey();
    let answer: MobileCheck;
    try {
      answer = await checkMobileV2(mobile);
    } catch {
      // The sending of the code starts this function without awaiting it, so an error that was let
      // through would become an unhandled rejection.
      return;
    }
    // The number may have been changed during the call.
    if (mobile !== typedMobile()) return;
    if (!answer?.checkFlag) {
      toast.info('手机号校验失败');
      return;
    }
    // '2' gives false and a toast. '3' gives true and then the offer, so the ordinary form is open
    // to such a number as well.
    setCleared(answer.checkFlag !== TAKEN);
    if (answer.checkFlag === TAKEN) toast.info('用户已存在', 2);
    if (answer.checkFlag === IN_SIBLING_APP) offerQuickCreation(mobile, page, answer.appkey);
  }

  // The repeated check isn't awaited: the SMS code is requested at the same time, and the button
  // becomes enabled when the check succeeds.
  const { tell, rows } = useCodeForm(form, (proof) => {
    // If the check of the number has failed before, it is repeated here.
    if (!isCleared) checkMobile();
    return sendSms({ prefix: '86', ...proof });
  });

  // No logIn is passed, because the SMS code has logged the user in already. `run` keeps the page
  // busy until the shop is entered.
  const quickCreateAccount = (answer: LoginAnswer) =>
    run(async () => {
      if (await enterNewAccount(answer)) openUserAuth();
    });

  const askForAgreement = () => errorModal('提示', '请勾选注册协议', undefined, { activeOk: true });

  // The agreement is tested twice: the button asks for it before the form is submitted at all, and
  // onSubmit covers a submission that starts elsewhere in the form.
  return (
    <FormPage title="注册" form={form} loading={isBusy} style={styles.page}>
      <PackInputForm
        form={form}
        packInputArray={[
          { ...rows.mobile, onBlur: checkMobile },
          rows.captcha,
          rows.smsCode,
          newPassword('password', '密码', '请设置密码'),
          ...moreRows,
        ]}
        submitEnabled={isCleared}
        onSubmit={(values) => (checked ? register(values) : askForAgreement())}
        onFailure={tell}
      />
      <AgreementRow
        checked={checked}
        onChange={setChecked}
        before="  我已阅读并同意"
        agreement="《用户注册协议》"
        style={styles.agreement}
      />
      <GradientButton
        text={submitText}
        enabled={isCleared}
        onPress={checked ? form.submit : askForAgreement}
      />
      {siblingMobile ? (
        <QuickCreation
          mobile={siblingMobile}
          sid2={sid2}
          onClose={() => setSiblingMobile(undefined)}
          onLogin={quickCreateAccount}
        />
      ) : null}
    </FormPage>
  );
}

const styles = createStyle({
  page: { backgroundColor: '$white' },
  agreement: { marginTop: 12, marginHorizontal: 15 },
});
