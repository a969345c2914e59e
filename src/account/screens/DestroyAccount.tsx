import { useRef, useState } from 'react';
import { Text, View } from 'react-native';
import { GradientButton } from '@/components/button/GradientButton';
import { useForm } from '@/components/form/Field';
import { KitCheckbox } from '@/components/form/KitCheckbox';
import { PackInputForm } from '@/components/form/PackInputForm';
import { Icon } from '@/components/icons/Icon';
import { errorModal } from '@/components/overlay/dialogs';
import { toast } from '@/components/overlay/toast';
import { FormPage } from '@/components/page/FormPage';
import { createStyle, themes } from '@/components/theme';
import { forgetSession } from '@/domain/session/session';
import { type CodeValues, useCodeForm } from '@/domain/session/useCodeForm';
import { resetToHome } from '@/kernel/homes';
import { NavigationService } from '@/kernel/navigation';
import type { ScreenProps } from '@/kernel/routes';
import { useCommonData } from '@/kernel/store';
import { useBusy } from '@/kernel/useBusy';
import { checkBeforeDestroy, destroyAccount, sendSmsByDestroy, unBindPhone } from '../api';
import { useNeedsLogin } from '../lib/useNeedsLogin';

/** Deletes the account: an agreement first, then the proof that its number is the user's. */
export default function DestroyAccount({ route }: ScreenProps<'DestroyAccount'>) {
  const mobile = useCommonData((data) => data.user?.mobile) ?? '';
  const [isChecked, setChecked] = useState(false);
  useNeedsLogin();
  return isChecked ? (
    <ProofForm key={mobile} mobile={mobile} />
  ) : (
    <Agreement
      mobile={mobile}
      isAgreed={Boolean(route.params.confirm)}
      onPass={() => setChecked(true)}
    />
  );
}

type AgreementProps = { mobile: string; isAgreed: boolean; onPass: () => void };

function Agreement({ mobile, isAgreed, onPass }: AgreementProps) {
  const articleId = useCommonData((data) => data.appConfig?.destroyAccountId);
  const [agreed, setAgreed] = useState(isAgreed);
  const { isBusy, run } = useBusy();
  const goOn = () => {
    if (agreed) run(() => checkBeforeDestroy().then(onPass));
    else errorModal('提示', '请勾选协议', undefined, { activeOk: true });
  };
  const openAgreement = () => {
    if (articleId)
      NavigationService.navigate('Article', { articleId, title: '注销协议', buttons: false });
  };
  return (
    <FormPage title="注销账户" loading={isBusy}>
      <View style={styles.notice}>
        <Icon type="ic-zorva-zhuxiaojinggao" width={55} height={47} color={themes.$primaryColor} />
        <Text style={styles.title}>将{mobile}所绑定的账号注销</Text>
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
      <GradientButton text="下一步" onPress={goOn} />
    </FormPage>
  );
}

const CONSENT = '申请注销您自愿放弃账号内所有虚拟资产并同意';
const LOSSES = [
  '1.无法使用网上商城系列产品和服务',
  '2.身份、账号信息、会员及权益信息',
  '3.交易记录及发票信息',
  '4.购物卡、优惠群、虚拟资产等',
];

function ProofForm({ mobile }: { mobile: string }) {
  const [form] = useForm<CodeValues>({ mobile });
  const { rows, tell } = useCodeForm(form, sendSmsByDestroy);
  /** The number is taken off the account once; a second try goes on from there. */
  const isUnbound = useRef(false);

  async function destroy(values: CodeValues) {
    if (!isUnbound.current) {
      const { success, error } = (await unBindPhone(values)) ?? {};
      if (error) toast.fail(error);
      if (!success) return;
      isUnbound.current = true;
    }
    await destroyAccount();
    await forgetSession();
    resetToHome();
    NavigationService.navigate('Login');
    toast.info('注销成功', 2);
  }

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
        onSubmit={destroy}
        onFailure={tell}
      />
    </FormPage>
  );
}

const styles = createStyle({
  notice: { alignItems: 'center', padding: 20 },
  title: { marginVertical: 20, fontSize: 18, fontWeight: 'bold', color: '$textColor' },
  tips: {
    alignSelf: 'stretch',
    marginBottom: 20,
    padding: 16,
    borderRadius: 4,
    backgroundColor: '#f0f0f0',
  },
  warning: { marginBottom: 4, fontSize: 14, lineHeight: 22, color: '$primaryColor' },
  tip: { fontSize: 14, lineHeight: 22, color: '$gray' },
  agreement: { fontSize: 14, lineHeight: 20, color: '$gray' },
  link: { color: '$colorTextBlue' },
  fixed: { color: '$gray' },
});
