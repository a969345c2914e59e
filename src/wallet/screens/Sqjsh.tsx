/*
 * Loads the wallet user's information once per mount and lists its settlement account as label and
 * text pairs. `RecordPage` draws the rows from the loaded record, and two lookup tables turn the
 * status and card-binding codes into words.
 */
import { RecordPage } from '@/components/page/RecordPage';
import { createStyle } from '@/components/theme';
import { formatPrice } from '@/kernel/format';
import { useRecord } from '@/kernel/useRecord';
import { type SettlementAccountInfo, viewUserInfo } from '../api';
import { LabelledRow } from '../components/LabelledRow';

/**
 * A code outside the table, or a missing one looked up as '', gives undefined, so the row keeps
 * its label without text.
 */
const STATUS: Record<string, string> = {
  1: '处理中',
  2: '开通成功',
  3: '开通失败',
  4: '已提交银行审核',
};
const BINDING: Record<string, string> = { 1: '已绑定', 2: '未绑定' };

/** The bank account to which the wallet pays out. The route `ViewSqjsh` shows it, too. */
export default function Sqjsh() {
  const account = useRecord(async (): Promise<SettlementAccountInfo> => {
    const answer = await viewUserInfo();
    // An answer without account details becomes an empty object, so the rows can still be built,
    // with the balance formatted from 0.
    return answer?.masgetBankaccountBankWalletInfoResponse ?? {};
  }, []);
  return (
    <RecordPage title="申请结算户" record={account} style={styles.page}>
      {(info) =>
        [
          ['结算户账户名称', info.accountname],
          ['结算户账户账号', info.bankaccount],
          ['结算户联行号', info.bankcode],
          ['结算户开户行', info.bank],
          ['平台结算账户号', info.walletnum],
          ['状态', STATUS[info.status ?? '']],
          ['结算户余额', formatPrice(info.usablebalance ?? 0)],
          ['绑卡标志', BINDING[info.bindcardflag ?? '']],
        ].map(([label = '', text]) => <LabelledRow key={label} label={label} text={text} />)
      }
    </RecordPage>
  );
}

const styles = createStyle({ page: { backgroundColor: '$white' } });
