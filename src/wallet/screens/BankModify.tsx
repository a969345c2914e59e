/*
 * Shows the wallet's card and phone number in a form, and either binds another card after an SMS
 * code or closes the account. The account is loaded first, and the form is made only once it is
 * known. The card's fields live in the form and are managed by useBankCard, while saving and
 * closing both go through one function that sends the change, reports success and leaves the page.
 */
import { View } from 'react-native';
import { KitButton } from '@/components/button/KitButton';
import { useForm, useFormState } from '@/components/form/Field';
import { settleForms } from '@/components/form/filled';
import { PackInputForm } from '@/components/form/PackInputForm';
import { showFieldError } from '@/components/form/useFormSubmit';
import { showConfirmDialog } from '@/components/overlay/dialogs';
import { toast } from '@/components/overlay/toast';
import { KeyboardScroll } from '@/components/page/KeyboardScroll';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { RecordPage } from '@/components/page/RecordPage';
import { createStyle } from '@/components/theme';
import { MOBILE_NUMBER_REG } from '@/kernel/constants';
import { replaceToBusinessHome } from '@/kernel/homes';
import { NavigationService } from '@/kernel/navigation';
import { insist } from '@/kernel/request';
import type { ScreenProps } from '@/kernel/routes';
import { doOnce } from '@/kernel/sending';
import { useBusy } from '@/kernel/useBusy';
import { useRecord } from '@/kernel/useRecord';
import { pick } from '@/kernel/utils';
import { cancellation, codeAuthSend, updateCashaccount, userWalletGet } from '../api';
import { cardRows } from '../components/cardRows';
import { needed } from '../components/FormRow';
import { smsRow } from '../components/smsRow';
import { type Account, loadAccount } from '../lib/loadAccount';
import { type BankCard, useBankCard } from '../lib/useBankCard';

type Values = BankCard & { mobilephone: string; authcode: string };

/** Binds another card to the wallet's account, or closes the account. */
export default function BankModify({ navigation }: ScreenProps<'BankModify'>) {
  const account = useRecord(loadAccount, []);
  return (
    <RecordPage title="认证" record={account} scrolls={false}>
      {(known) => <CardForm account={known} navigation={navigation} />}
    </RecordPage>
  );
}

type FormProps = Pick<ScreenProps<'BankModify'>, 'navigation'> & { account: Account };

function CardForm({ account, navigation }: FormProps) {
  const { bankaccount, mobilephone, userid, walletnum = '' } = account;
  // Decides how the branch is found: a company searches on another page, a person's is looked up
  // by card number.
  const isCompany = account.accountType === '0';
  // Bank and branch code aren't among the first values, so saving stops at missingOf until a
  // branch has been found, even for an unchanged card number.
  const [form] = useForm<Values>({ bankaccount, mobilephone });
  const { isSending } = useFormState(form);
  const { isBusy, run } = useBusy();
  const bankCard = useBankCard(form, isCompany);
  const { card, isLooking } = bankCard;

  /** Makes a change that can't be repeated. An answer without a yes counts as a failure. */
  async function change(...[sent, ...isDone]: Parameters<typeof doOnce>) {
    // The request has already started when it arrives here, as callers make the call in the
    // argument. The remaining arguments go to doOnce for checking the outcome: save passes a
    // loader with the wanted values, cancel a yes-or-no check. If this rejects, no success is
    // shown and the page stays open.
    await doOnce(insist(sent, '操作失败'), ...isDone);
    toast.info('操作成功', 2);
    // The user may have moved on during the request; navigating now would pull them off another
    // page.
    if (!navigation.isFocused()) return settleForms(navigation);
    // Without a page to go back to there is nothing to pop, so the home page takes this one's
    // place.
    if (navigation.canGoBack()) NavigationService.popToTop();
    else replaceToBusinessHome();
  }

  async function sendCode() {
    // Checks the phone number alone, as the code can't be filled in yet. If the check fails,
    // nothing is sent.
    const values = await form.validateFields(['mobilephone']).catch(showFieldError);
    if (!values) return undefined;
    // Hides the account's number on purpose of this scope: the code goes to the number typed in
    // the form.
    const { mobilephone } = values;
    return codeAuthSend({ trantype: '4', mobilephone, bankaccount: card.bankaccount });
  }

  async function save(values: Values) {
    // A new card number clears the branch, so a card changed without a fresh lookup stops here.
    const missing = missingOf(card);
    if (missing) {
      toast.info(missing, 2);
      return;
    }
    // Submitted values win over the card where both have a field.
    const changed = { ...card, ...values };
    // Only these three are compared with the reloaded account; the SMS code and the branch name
    // are left out.
    const wanted = pick(changed, 'bankaccount', 'bankcode', 'mobilephone');
    await change(updateCashaccount(changed), loadAccount, wanted);
  }

  // Reads the wallet anew. No wallet at all counts as closed, just like one without a number, but
  // a failed request rejects and doesn't count as closed.
  const isCancelled = async () => !(await userWalletGet())?.walletnum;
  // Runs through useBusy, as closing isn't a submission of the form and isSending wouldn't cover
  // it.
  const cancel = () => run(() => change(cancellation({ userid, walletnum }), isCancelled));
  // Nothing is sent until the dialog is confirmed.
  const askToCancel = () =>
    showConfirmDialog('提示', '确定注销结算户？', cancel, { activeOk: true });

  return (
    <View style={styles.fill}>
      <KeyboardScroll contentStyle={styles.content}>
        <PackInputForm
          form={form}
          packInputArray={[
            ...cardRows({ ...bankCard, isCompany, label: '银行卡号' }),
            needed<Values>({
              name: 'mobilephone',
              text: '手机号',
              keyboardType: 'number-pad',
              autoComplete: 'tel',
              rules: [
                { required: true, message: '请填写手机号' },
                { pattern: MOBILE_NUMBER_REG, message: '手机号码不正确' },
              ],
            }),
            smsRow('authcode', sendCode),
          ]}
          onSubmit={save}
        />
        <View style={styles.buttons}>
          <KitButton type="primary" style={styles.button} onPress={() => form.submit()}>
            保存数据
          </KitButton>
          {walletnum ? (
            <KitButton type="primary" style={styles.button} onPress={askToCancel}>
              注销结算户
            </KitButton>
          ) : null}
        </View>
      </KeyboardScroll>
      <LoadingOverlay loading={isSending || isBusy || isLooking} />
    </View>
  );
}

/**
 * Gives the first gap only, in the order number, branch, code: 6222 with a blank branch asks for
 * the branch, even if the code is missing too.
 */
function missingOf({ bankaccount, bank, bankcode }: BankCard): string | undefined {
  if (!bankaccount) return '银行卡号不能为空';
  if (!bank) return '开户支行名称不能为空';
  return bankcode ? undefined : '银行号不能为空';
}

const styles = createStyle({
  fill: { flex: 1 },
  content: { paddingVertical: 12 },
  buttons: { flexDirection: 'row', columnGap: 16, padding: 20 },
  button: { flex: 1, borderRadius: 24, borderColor: '#c94d56', backgroundColor: '#c94d56' },
});
