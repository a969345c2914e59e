/*
 * Shows the money tab: the balance on a coloured ground, a card of income figures, and the ways to
 * be paid out. Amounts and the chosen way are constants, so nothing here loads or changes. The
 * header link, the cards and the payout button all end in the same notice handler.
 */
import { Pressable, Text, View } from 'react-native';
import { ActionButton } from '@/components/button/ActionButton';
import { GradientButton } from '@/components/button/GradientButton';
import { SvgIcon } from '@/components/icons/SvgIcon';
import { useLightStatusBar } from '@/components/page/useLightStatusBar';
import { createStyle } from '@/components/theme';
import { SafeTopInset } from '@/kernel/constants';
import { FigureGrid } from '../components/FigureCard';
import { Ground } from '../components/Ground';
import { HeaderLink, PreviewPage } from '../components/PreviewPage';
import { useNotice } from '../lib/useNotice';

/**
 * "as const" keeps each entry a pair of label and text; otherwise it would widen to a plain array
 * of strings of any length.
 */
const sums = [
  ['今日收入(元)', '0.00'],
  ['累计收入(元)', '0.00'],
  ['等待结算(元)', '0.00'],
  ['累计支出(元)', '0.00'],
] as const;
/**
 * The note and the chosen mark are optional. Where they are absent they read as undefined, so the
 * second and third rows show no note and an empty circle. Only one entry should be marked, as the
 * rows are drawn like a single choice.
 */
const ways = [
  { name: '支付宝', icon: 'ali-pay-mode', note: '支付宝再提现至个人银行卡0手续费', isChosen: true },
  { name: '微信', icon: 'wechat-pay-mode' },
  { name: '银行卡', icon: 'card-pay-mode' },
];

/** The tab with the shop's income and its payouts. */
export default function SellerProperty() {
  // Tapping a payout way runs this too and does not move the mark, which comes from the constant
  // list.
  const notice = useNotice();
  useLightStatusBar();
  // The ground is handed over as a prop and reaches 230 below the inset, far enough to lie behind
  // the title and the balance, which is why both are drawn in white. The payout button goes in as
  // the footer, apart from the children.
  return (
    <PreviewPage
      ground={<Ground height={230 + SafeTopInset} radius={15} />}
      title="资金管理"
      titleStyle={styles.white}
      headerLeftIconColor="#fff"
      rightContent={<HeaderLink text="收支明细" color="#fff" onPress={notice} />}
      footer={
        <GradientButton text="申请提现" onPress={notice} styles={{ container: styles.pay }} />
      }
    >
      <View style={styles.balance}>
        <View style={styles.grown}>
          <Text style={styles.label}>账户余额(元)</Text>
          <Text style={styles.sum}>0.00</Text>
        </View>
        <ActionButton actionText="提现记录" styles={styles.record} onPress={notice} />
      </View>
      <Pressable accessibilityRole="button" onPress={notice} style={styles.card}>
        <FigureGrid figures={sums} />
      </Pressable>
      <Text accessibilityRole="header" style={styles.title}>
        提现方式
      </Text>
      <View style={styles.card}>
        {ways.map(({ name, icon, note, isChosen }) => (
          <Pressable key={name} accessibilityRole="button" onPress={notice} style={styles.way}>
            <SvgIcon icon={icon} />
            <View style={styles.grown}>
              <Text style={styles.name}>{name}</Text>
              {note ? <Text style={styles.note}>{note}</Text> : null}
            </View>
            {isChosen ? <SvgIcon icon="pay-mode-select" /> : <View style={styles.circle} />}
          </Pressable>
        ))}
      </View>
    </PreviewPage>
  );
}

/**
 * The card has no top padding because each payout row brings a top margin of 14. Together with the
 * bottom padding of 14 this spaces the rows and the edges evenly. The circle's radius of 8 is more
 * than half of its 15, so it comes out round.
 */
const styles = createStyle({
  white: { color: '$white' },
  grown: { flex: 1, gap: 2 },
  balance: { padding: 14, flexDirection: 'row', alignItems: 'center' },
  label: { fontSize: 14, lineHeight: 20, color: '$white' },
  sum: { fontSize: 36, lineHeight: 46, fontWeight: '600', color: '$white' },
  record: { height: 34, paddingHorizontal: 14, borderWidth: 0, backgroundColor: '$white' },
  card: { paddingHorizontal: 14, paddingBottom: 14, borderRadius: 8, backgroundColor: '$white' },
  title: { marginTop: 8, marginLeft: 4, fontSize: 16, fontWeight: '600', color: '$ink' },
  way: { minHeight: 44, marginTop: 14, flexDirection: 'row', alignItems: 'center', gap: 12 },
  name: { fontSize: 15, lineHeight: 21, color: '$ink' },
  note: { fontSize: 12, lineHeight: 17, color: '$inkFaint' },
  circle: { width: 15, height: 15, borderRadius: 8, borderWidth: 1, borderColor: '$inkOff' },
  pay: { height: 46, marginVertical: 12 },
});
