import { useRef } from 'react';
import { GradientButton } from '@/components/button/GradientButton';
import { useForm, useFormState } from '@/components/form/Field';
import { PackInputForm } from '@/components/form/PackInputForm';
import { showConfirmDialog } from '@/components/overlay/dialogs';
import { toast } from '@/components/overlay/toast';
import { BalanceBand } from '@/components/page/BalanceBand';
import { KeyboardScroll } from '@/components/page/KeyboardScroll';
import { leave } from '@/components/page/leave';
import { RecordPage } from '@/components/page/RecordPage';
import { createStyle } from '@/components/theme';
import { MONEY_REG } from '@/kernel/constants';
import { formatDate, formatStringTime } from '@/kernel/format';
import { toCents } from '@/kernel/money';
import { isAnswer } from '@/kernel/request';
import type { ScreenProps } from '@/kernel/routes';
import { serverNow } from '@/kernel/serverClock';
import { useRecord } from '@/kernel/useRecord';
import { getWalletDetail, sendSms, userWalletGet, walletWithdrawCreate } from '../api';
import { smsRow } from '../components/smsRow';
import { useBackWaits } from '../lib/useBackWaits';

type Values = {
  walletnum?: string;
  mobilephone?: string;
  authcode: string;
  txnamount: string;
  remark?: string;
};

const GUARD = 3000;

type Sent = { amount: number; balance: number; at: number };

/** The platform's clock and the client's idea of it may differ by this much. */
const CLOCKS = 60_000;

/** What became of a withdrawal: the balance has sunk, or the statement has it. */
async function followUp({ amount, balance, at }: Sent) {
  const days = {
    begincreatedtime: formatDate(new Date(at - CLOCKS), 'day'),
    endcreatedtime: formatDate(new Date(serverNow() + CLOCKS), 'day'),
  };
  const [wallet, { data }] = await Promise.all([
    userWalletGet(),
    getWalletDetail({ pageNo: 1, pageSize: 20, chargeuptype: '2', ...days }),
  ]);
  const newest = wallet?.usablebalance ?? 0;
  const isListed = data.some(
    (row) => row.amount === amount && formatStringTime(row.businesstime ?? '') >= at - CLOCKS,
  );
  return { balance: newest, mayHaveLeft: newest < balance || isListed };
}

const wantsAnother = () =>
  new Promise<boolean>((answer) => {
    showConfirmDialog(
      '上次提现可能已提交',
      '请先在收支明细中核对，避免重复提现。',
      () => answer(true),
      { okText: '再次提现', cancelText: '暂不提现', onCancel: () => answer(false) },
    );
  });

/** Moves money from the wallet to the card that is bound to it. */
export default function YLQBWithDraw({ navigation }: ScreenProps<'YLQBWithDraw'>) {
  const account = useRecord(userWalletGet, []);
  const [form] = useForm<Values>();
  const { isSending } = useFormState(form);
  const back = useBackWaits(navigation, isSending);
  /** A withdrawal without an answer: the money may have left all the same. */
  const unsure = useRef<Sent>(undefined);
  const lastPress = useRef(Number.NEGATIVE_INFINITY);

  function press() {
    const now = performance.now();
    if (now - lastPress.current < GUARD) return;
    lastPress.current = now;
    form.submit();
  }

  async function withdraw({ authcode, txnamount, remark }: Values) {
    let balance = account.value?.usablebalance ?? 0;
    if (unsure.current) {
      // Without an answer to this nothing is sent.
      const earlier = await followUp(unsure.current);
      balance = earlier.balance;
      account.setValue((value) => ({ ...value, usablebalance: balance }));
      if (earlier.mayHaveLeft && !(await wantsAnother())) return;
      unsure.current = undefined;
    }
    const amount = toCents(txnamount);
    if (balance <= 0) return void toast.info('无可提现金额', 2);
    if (amount > balance) return void toast.info('输入的提现金额大于可提现金额', 2);
    const sent = { amount, balance, at: serverNow() };
    const request = { authcode, txnamount: amount, remark: remark || undefined };
    await walletWithdrawCreate(request).catch((reason) => {
      if (!isAnswer(reason)) {
        unsure.current = sent;
        account.reload();
      }
      throw reason;
    });
    toast.info('提交提现申请成功', 2);
    leave(navigation);
  }

  return (
    <RecordPage
      header={
        <BalanceBand
          title="账户提现"
          onLeftClick={back}
          label="可提现金额"
          amount={account.value?.usablebalance}
          style={styles.band}
        />
      }
      record={account}
      scrolls={false}
      busy={isSending}
    >
      {({ walletnum, mobilephone }) => (
        <KeyboardScroll contentStyle={styles.content}>
          <PackInputForm
            form={form}
            packInputArray={[
              {
                name: 'walletnum',
                type: 'text',
                text: '会员账号',
                editable: false,
                value: walletnum ? `会员账号: ${walletnum}` : '',
              },
              {
                name: 'mobilephone',
                type: 'text',
                text: '手机号',
                editable: false,
                value: mobilephone ? `手机号: ${mobilephone}` : '',
              },
              smsRow('authcode', sendSms),
              {
                name: 'txnamount',
                type: 'digit',
                text: '提现金额',
                keepsName: true,
                keyboardType: 'decimal-pad',
                rules: [
                  { required: true, message: '请输入提现金额' },
                  { pattern: MONEY_REG, message: '请输入正确的提现金额' },
                ],
              },
              { name: 'remark', type: 'text', text: '请输入备注', last: true },
            ]}
            onSubmit={withdraw}
          />
          <GradientButton text="提交请求" onPress={press} />
        </KeyboardScroll>
      )}
    </RecordPage>
  );
}

const styles = createStyle({
  band: { height: 220 },
  content: { padding: 12 },
});
