/*
 * Shows the balance that can be withdrawn and a form to withdraw it. One record holds the balance,
 * the rules, the pending sum and the card; useWithdrawal gets that record and keeps the amount and
 * the sending state. `pageSource` goes into the figures, the withdrawal and the trace screen, so
 * all of them concern the same account. It also picks which of two rule texts is shown.
 */
import { Pressable, Text, View } from 'react-native';
import { FormBar } from '@/components/form/FormBar';
import { TextInputField } from '@/components/form/TextInputField';
import { SettingRow } from '@/components/list/SettingRow';
import { toast } from '@/components/overlay/toast';
import { BalanceBand } from '@/components/page/BalanceBand';
import { KeyboardScroll } from '@/components/page/KeyboardScroll';
import { PullToRefresh } from '@/components/page/PullToRefresh';
import { RecordPage } from '@/components/page/RecordPage';
import { useBackWaits } from '@/components/page/useBackWaits';
import { createStyle } from '@/components/theme';
import { useServiceChat } from '@/domain/service/useServiceChat';
import { formatPrice } from '@/kernel/format';
import { filterMoneyInput, toYuan } from '@/kernel/money';
import { NavigationService } from '@/kernel/navigation';
import type { ScreenProps } from '@/kernel/routes';
import { useRecord } from '@/kernel/useRecord';
import type { WithdrawalInfo } from '../api';
import { MARKETING_PLANS } from '../constants';
import { useWithdrawal } from '../lib/useWithdrawal';
import { cardText, loadFigures } from '../lib/withdrawal';

/** The form that withdraws what was earned to the user's bank card. */
export default function Withdrawal({ navigation, route }: ScreenProps<'Withdrawal'>) {
  // Has to reach each call below unchanged; a figure loaded for one source and a withdrawal sent
  // for another would not belong together.
  const { pageSource } = route.params;
  // The source is the key of the record, so a different one loads anew. The card can be changed on
  // a screen opened from here, which is why the figures reload on return.
  const figures = useRecord(() => loadFigures({ pageSource }), [pageSource], {
    reloadOnShow: true,
  });
  // The hook owns the amount, so `submit` needs no arguments. The figures go in as the whole
  // record, not as a copy of the balance at this moment.
  const { amount, setAmount, submit, isSending } = useWithdrawal({ pageSource }, figures);
  // The way back goes through this hook because it has to take account of a withdrawal that is
  // still being sent.
  const back = useBackWaits(navigation, isSending);

  // The header is drawn outside the loaded content, so it must cope with a missing record, and
  // `amount` is undefined until the figures arrive. In the field, filterMoneyInput gets the new
  // text together with the former one, so its result can depend on both. The link that withdraws
  // everything fills the field only for a balance above 0; at 0 it shows a message and leaves the
  // input alone. It submits nothing by itself.
  return (
    <RecordPage
      header={
        <BalanceBand
          title="账户管理"
          onLeftClick={back}
          label="可提现金额"
          amount={figures.value?.account}
        />
      }
      record={figures}
      scrolls={false}
      busy={isSending}
    >
      {({ account, info, pending, card }) => (
        <KeyboardScroll
          refreshControl={<PullToRefresh onRefresh={figures.reload} />}
          contentStyle={styles.content}
        >
          {pageSource === MARKETING_PLANS ? <SharerRules /> : <Rules {...info} />}
          <View style={styles.card}>
            <View style={styles.amount}>
              <Text style={styles.label}>提现金额:</Text>
              <TextInputField
                value={amount}
                onChange={(typed) => setAmount(filterMoneyInput(typed, amount))}
                placeholder="请输入提现金额"
                keyboardType="decimal-pad"
                style={styles.input}
              />
              <Pressable
                accessibilityRole="button"
                hitSlop={10}
                onPress={() =>
                  account > 0 ? setAmount(toYuan(account)) : toast.info('无可提现金额')
                }
              >
                <Text style={styles.link}>全部提现</Text>
              </Pressable>
            </View>
            <SettingRow
              extra={`待入账金额 ${formatPrice(pending)}元`}
              onPress={() => NavigationService.navigate('WithdrawalTrace', { pageSource })}
            >
              提现记录:
            </SettingRow>
            <SettingRow
              last
              extra={card ? cardText(card) : '未绑定'}
              onPress={() => NavigationService.navigate('WithdrawalAccount')}
            >
              提现账户:
            </SettingRow>
          </View>
          <FormBar text="立即提现" onPress={submit} />
        </KeyboardScroll>
      )}
    </RecordPage>
  );
}

/**
 * The platform supplies this text and limit. The line with the minimum depends on the description,
 * not on the limit: without a description it is hidden even if a limit is set, and with one a
 * missing limit is shown as 0.
 */
const Rules = ({ drawcashDesc, drawcashLimit }: WithdrawalInfo) => (
  <View style={styles.rules}>
    <Text style={styles.rule}>{`提现说明:${drawcashDesc ?? ''}`}</Text>
    {drawcashDesc ? (
      <Text style={styles.rule}>{`单次最小提现金额为${formatPrice(drawcashLimit ?? 0)}元。`}</Text>
    ) : null}
  </View>
);

/**
 * These rules are fixed text. The 100 yuan and the two withdrawals a month are only stated here
 * and nothing in this component applies them, so a change of the real limits means editing these
 * lines too.
 */
function SharerRules() {
  // The chat hook is called here and not in the screen, so it runs only when the sharer's rules
  // are shown.
  const openChat = useServiceChat();
  return (
    <View style={styles.rules}>
      <Text style={styles.rule}>提现说明</Text>
      <Text style={styles.rule}>1、可提现金额为订单完成后的收益金额</Text>
      <Text style={styles.rule}>2、单次提现金额需大于等于 100 元</Text>
      <Text style={styles.rule}>3、每个用户每月最多提现两次</Text>
      <View style={styles.question}>
        <Text style={styles.rule}>4、如有疑问请点击</Text>
        <Pressable accessibilityRole="link" hitSlop={10} onPress={() => openChat()}>
          <Text style={[styles.rule, styles.chat]}>联系客服</Text>
        </Pressable>
      </View>
    </View>
  );
}

/**
 * The input takes the width left over between the label and the link through `flex: 1`, so a long
 * amount does not push the link out of the row.
 */
const styles = createStyle({
  content: { paddingTop: 12 },
  card: { marginHorizontal: 12, borderRadius: 8, backgroundColor: '$white' },
  amount: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 12,
    minHeight: 56,
    marginHorizontal: 12,
    borderBottomWidth: 1,
    borderBottomColor: '$colorBorder',
  },
  label: { fontSize: 15, color: '$textColor' },
  input: { flex: 1, height: 44, fontSize: 16 },
  link: { fontSize: 14, color: '$primaryColor' },
  rules: { marginBottom: 12, paddingHorizontal: 24, rowGap: 4 },
  rule: { fontSize: 13, lineHeight: 20, color: '$inkFaint' },
  question: { flexDirection: 'row' },
  chat: { color: '$primaryColor' },
});
