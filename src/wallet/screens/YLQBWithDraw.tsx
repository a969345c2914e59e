/*
 * Withdraws an amount from the wallet to its card after an SMS code. A press passes a time guard
 * and submits the form; `submit` checks the amount against the loaded balance and hands `withdraw`
 * both the request and a way to list recent withdrawals. When that returns, the page closes, with
 * a success message only for a new withdrawal. A failure keeps the page open and reloads the
 * account, so the next try is checked against a fresh balance.
 */
import { useRef } from 'react';
import { useForm, useFormState } from '@/components/form/Field';
import { FormBar } from '@/components/form/FormBar';
import { PackInputForm } from '@/components/form/PackInputForm';
import { toast } from '@/components/overlay/toast';
import { BalanceBand } from '@/components/page/BalanceBand';
import { KeyboardScroll } from '@/components/page/KeyboardScroll';
import { leave } from '@/components/page/leave';
import { RecordPage } from '@/components/page/RecordPage';
import { useBackWaits } from '@/components/page/useBackWaits';
import { createStyle } from '@/components/theme';
import { MONEY_REG } from '@/kernel/constants';
import { toCents } from '@/kernel/money';
import type { ScreenProps } from '@/kernel/routes';
import { withdraw } from '@/kernel/sending';
import { serverNow } from '@/kernel/serverClock';
import { useRecord } from '@/kernel/useRecord';
import { getWalletDetail, sendSms, userWalletGet, walletWithdrawCreate } from '../api';
import { smsRow } from '../components/smsRow';
import { monthRange } from '../lib/statement';

/**
 * `walletnum` and `mobilephone` are display rows whose values include their label, such as '手机号: '
 * before the number, so they aren't fit for sending. `submit` takes only the other three.
 */
type Values = {
  walletnum?: string;
  mobilephone?: string;
  authcode: string;
  txnamount: string;
  remark?: string;
};

/**
 * In milliseconds, the unit of `performance.now()`.
 */
const GUARD = 3000;

/** The wallet's latest withdrawals. Last month's are included, for an attempt made just before its end. */
async function findWithdrawals() {
  const now = new Date(serverNow());
  // Leaving out the day gives the 1st, so the 31st of a month can't spill over into the wrong one.
  // In January the month index is 0 - 1 = -1, which `Date` turns into December of the year before.
  const months = [now, new Date(now.getFullYear(), now.getMonth() - 1)].map(monthRange);
  const query = { pageNo: 1, pageSize: 50, chargeuptype: '2' } as const;
  // If either month can't be read, the whole lookup fails, rather than passing off half a list as
  // complete. At most 50 entries per month are considered.
  const found = await Promise.all(months.map((month) => getWalletDetail({ ...query, ...month })));
  // Entries whose type name is missing or lacks '提现' drop out, and the rest are reduced to an id
  // and an amount.
  return found
    .flatMap(({ data }) => data)
    .filter(({ watertypename }) => watertypename?.includes('提现'))
    .map(({ ordernumber: id, amount }) => ({ id, amount }));
}

/** The form that withdraws money from the wallet to its bank card. */
export default function YLQBWithDraw({ navigation }: ScreenProps<'YLQBWithDraw'>) {
  const account = useRecord(userWalletGet, []);
  const [form] = useForm<Values>();
  const { isSending } = useFormState(form);
  const back = useBackWaits(navigation, isSending);
  // Minus infinity lets the first press through, however soon it comes. A ref changes at once and
  // without a render, so a quick second press already sees the new time.
  const lastPress = useRef(Number.NEGATIVE_INFINITY);

  function press() {
    const now = performance.now();
    // After a press at 10000, one at 12999 is dropped and one at 13000 passes. Dropped presses
    // don't move `lastPress`, so repeated tapping can't extend the wait.
    if (now - lastPress.current < GUARD) return;
    lastPress.current = now;
    form.submit();
  }

  async function submit({ authcode, txnamount, remark }: Values) {
    const balance = account.value?.usablebalance ?? 0;
    // The typed text becomes whole cents, '12.34' giving 1234, before it is compared with the
    // balance. Withdrawing exactly the full balance is allowed.
    const amount = toCents(txnamount);
    // A missing balance counts as 0 and stops here. Both checks end without a request and leave
    // the form open.
    if (balance <= 0) return void toast.info('无可提现金额', 2);
    if (amount > balance) return void toast.info('输入的提现金额大于可提现金额', 2);
    const request = { authcode, txnamount: amount, remark: remark || undefined };
    const send = () => walletWithdrawCreate(request);
    // The request goes in as a function, so `withdraw` decides whether and when to send it. If it
    // throws, the lines below are skipped and the page stays.
    const isNew = await withdraw('wallet', amount, findWithdrawals, send);
    if (isNew) toast.info('提交提现申请成功', 2);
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
            style={styles.form}
            onSubmit={submit}
            onFailure={() => void account.reload()}
          />
          <FormBar text="提交请求" onPress={press} />
        </KeyboardScroll>
      )}
    </RecordPage>
  );
}

const styles = createStyle({
  band: { height: 220 },
  content: { paddingTop: 12 },
  form: { marginHorizontal: 12 },
});
