/*
 * Leads the user through deleting the account in one page with two steps. `goOn` runs after the
 * agreement: it has the server check whether deletion is possible, reloads the user and then
 * either moves on to the proof or deletes at once. The proof unbinds the phone number with a code
 * sent by SMS, and `destroy` follows when that has worked. The `asked` state decides which step
 * shows.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { useForm } from '@/components/form/Field';
import { FormBar } from '@/components/form/FormBar';
import { KitCheckbox } from '@/components/form/KitCheckbox';
import { PackInputForm } from '@/components/form/PackInputForm';
import { Icon } from '@/components/icons/Icon';
import { errorModal } from '@/components/overlay/dialogs';
import { FormPage } from '@/components/page/FormPage';
import { createStyle, themes } from '@/components/theme';
import { deleteAccount } from '@/domain/entry/session';
import { type CodeValues, useCodeForm } from '@/domain/entry/useCodeForm';
import { readUser } from '@/domain/session/user';
import { NavigationService } from '@/kernel/navigation';
import { refusal } from '@/kernel/request';
import type { ScreenProps } from '@/kernel/routes';
import { doOnce } from '@/kernel/sending';
import { store, useCommonData } from '@/kernel/store';
import { useBusy } from '@/kernel/useBusy';
import { checkBeforeDestroy, destroyAccount, sendSmsByDestroy, unBindPhone } from '../api';

/** Deletes the account: an agreement first, then the proof that its number is the user's. */
export default function DestroyAccount({ route }: ScreenProps<'DestroyAccount'>) {
  // For display in the first step only; the number to prove is read anew in `goOn`.
  const mobile = useCommonData((data) => data.user?.mobile) ?? '';
  /** The mobile number to prove; kept here, as the account loses it before the page is left. */
  const [asked, setAsked] = useState<string>();

  // Both ways to the deletion end here. If it rejects, the login page is not opened and the error
  // goes to whoever called.
  const destroy = async () => {
    await deleteAccount(destroyAccount());
    NavigationService.navigate('Login');
  };
  async function goOn() {
    // Comes first, so that a refusal stops everything before a code is sent or the number is
    // unbound.
    await checkBeforeDestroy();
    // The stored user may be out of date, and the choice below depends on whether the account
    // still has a number.
    await store.reload('user');
    // With a number the proof follows. With an id alone, the account is deleted without a proof,
    // as there is nothing left to send a code to. With neither, nothing is deleted.
    const { id, mobile: newest } = store.get('user') ?? {};
    if (newest) setAsked(newest);
    // A deletion that was broken off has left an account without a number.
    else if (id) await destroy();
  }

  // Nothing sets `asked` back to undefined, so the form stays in place when the number vanishes
  // from the store during unbinding.
  return asked === undefined ? (
    <Agreement mobile={mobile} isAgreed={Boolean(route.params.confirm)} onAgree={goOn} />
  ) : (
    <ProofForm mobile={asked} onProve={destroy} />
  );
}

type AgreementProps = { mobile: string; isAgreed: boolean; onAgree: () => Promise<unknown> };

/**
 * The first step: names what will be lost and lets the user go on once the box is ticked.
 */
function Agreement({ mobile, isAgreed, onAgree }: AgreementProps) {
  const articleId = useCommonData((data) => data.appConfig?.destroyAccountId);
  // The route's value is just the starting state; after that the checkbox alone changes it.
  const [agreed, setAgreed] = useState(isAgreed);
  const { isBusy, run } = useBusy();
  // The button stays active without a tick and explains what is missing. `run` keeps the page
  // loading until the checks in the parent's `goOn` are through.
  const goOn = () => {
    if (agreed) run(onAgree);
    else errorModal('提示', '请勾选协议', undefined, { activeOk: true });
  };
  const openAgreement = () => {
    // The id comes with the app's configuration; until that is there, pressing the link does
    // nothing.
    if (articleId)
      NavigationService.navigate('Article', { articleId, title: '注销协议', buttons: false });
  };
  return (
    <FormPage title="注销账户" loading={isBusy}>
      <View style={styles.notice}>
        <Icon type="ic-zorva-zhuxiaojinggao" width={55} height={47} color={themes.$primaryColor} />
        <Text style={styles.title}>
          {mobile ? `将${mobile}所绑定的账号注销` : '将您的账号注销'}
        </Text>
        <View style={styles.tips}>
          <Text style={styles.warning}>注意, 注销后以下信息将被清空并无法找回</Text>
          {LOSSES.map((loss) => (
            <Text key={loss} style={styles.tip}>
              {loss}
            </Text>
          ))}
        </View>
        <KitCheckbox
          accessibilityLabel={`${CONSENT}《注销协议》`}
          checked={agreed}
          onChange={({ target }) => setAgreed(target.checked)}
        >
          <Text style={styles.agreement}>
            {CONSENT}
            <Text accessibilityRole="link" style={styles.link} onPress={openAgreement}>
              《注销协议》
            </Text>
          </Text>
        </KitCheckbox>
      </View>
      <FormBar text="下一步" onPress={goOn} />
    </FormPage>
  );
}

/**
 * Used for the visible text and for the checkbox's label, so a screen reader reads out the same
 * consent. It may stand below the component because it is read on rendering, when the module has
 * been evaluated.
 */
const CONSENT = '申请注销您自愿放弃账号内所有虚拟资产并同意';
/**
 * The texts double as React keys and must differ from one another.
 */
const LOSSES = [
  '1.无法使用网上商城系列产品和服务',
  '2.身份、账号信息、会员及权益信息',
  '3.交易记录及发票信息',
  '4.购物卡、优惠群、虚拟资产等',
];

type ProofProps = { mobile: string; onProve: () => Promise<unknown> };

/**
 * The second step: proves the number with a code and hands over to `onProve`.
 */
function ProofForm({ mobile, onProve }: ProofProps) {
  // The form starts with the number, which the user can't edit, so the code is asked for exactly
  // the number that `goOn` found.
  const [form] = useForm<CodeValues>({ mobile });
  const { rows, tell } = useCodeForm(form, sendSmsByDestroy);
  // Part of the state expected after unbinding: the same account, now without a number.
  const id = useCommonData(({ user }) => user?.id);

  // Turns an answer that reports a failure into a rejection. Otherwise the `then` on submitting
  // would go on to delete the account although the code was refused.
  async function unbind(values: CodeValues) {
    // An empty answer leaves `success` undefined and therefore counts as a refusal as well.
    const { success, error } = (await unBindPhone(values)) ?? {};
    if (!success) throw refusal(error);
  }

  // The number's row drops its rules, as the user could not correct it anyway. On submitting,
  // `doOnce` gets `readUser` and the expected user, `{ id, mobile: null }`, along with the
  // request; `onProve` runs only after it has resolved, and failures go to `tell`.
  return (
    <FormPage title="注销账户" form={form}>
      <PackInputForm
        form={form}
        packInputArray={[
          { ...rows.mobile, editable: false, rules: [], inputStyle: styles.fixed },
          rows.captcha,
          { ...rows.smsCode, last: true },
        ]}
        submitText="完成注销"
        onSubmit={(values) => doOnce(unbind(values), readUser, { id, mobile: null }).then(onProve)}
        onFailure={tell}
      />
    </FormPage>
  );
}

/**
 * `fixed` greys the number so that it looks as unchangeable as it is.
 */
const styles = createStyle({
  notice: { alignItems: 'center', padding: 20 },
  title: { marginVertical: 20, fontSize: 18, fontWeight: 'bold', color: '$textColor' },
  tips: {
    alignSelf: 'stretch',
    marginBottom: 20,
    padding: 16,
    borderRadius: 4,
    backgroundColor: '$backgroundColorBase',
  },
  warning: { marginBottom: 4, fontSize: 14, lineHeight: 22, color: '$primaryColor' },
  tip: { fontSize: 14, lineHeight: 22, color: '$gray' },
  agreement: { fontSize: 14, lineHeight: 20, color: '$gray' },
  link: { color: '$colorTextBlue' },
  fixed: { color: '$gray' },
});
