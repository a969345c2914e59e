/*
 * Shows the bound bank cards, or a hint and a button when there are none. Both ways lead to
 * AccountDetail: the button opens it without a parameter, a card opens it with its id. The list
 * reloads when the screen is shown again, so a card added or changed there appears on return.
 */
import { Pressable, Text, View } from 'react-native';
import { GradientButton } from '@/components/button/GradientButton';
import { NothingThere } from '@/components/page/Empty';
import { GradientView } from '@/components/page/GradientView';
import { RecordPage } from '@/components/page/RecordPage';
import { createStyle } from '@/components/theme';
import { NavigationService } from '@/kernel/navigation';
import { writeParam } from '@/kernel/param';
import { useRecord } from '@/kernel/useRecord';
import { type BankCard, getUserBankBankList } from '../api';

/** The bank card to which money is withdrawn, or a button that binds one. */
export default function WithdrawalAccount() {
  // A null answer becomes an empty array, so it leads to the button that creates an account and
  // `found.length` can be read without a check.
  const cards = useRecord(async () => (await getUserBankBankList()) ?? [], [], {
    reloadOnShow: true,
  });
  return (
    <RecordPage title="提现账户" record={cards} contentStyle={styles.content}>
      {(found) =>
        found.length ? (
          found.map((card) => <Card key={card.id} {...card} />)
        ) : (
          <>
            <View style={styles.empty}>
              <NothingThere label="您暂未添加提现账户信息~" />
            </View>
            <GradientButton
              text="创建提现账户"
              onPress={() => NavigationService.navigate('AccountDetail')}
            />
          </>
        )
      }
    </RecordPage>
  );
}

/**
 * Only the id is handed on, so the full card number does not travel in the route. The label for
 * screen readers names the bank and the last four digits instead of reading out the whole number.
 */
const Card = ({ id, bankName, userName, bankCardNo }: BankCard) => (
  <Pressable
    accessibilityRole="link"
    accessibilityLabel={`${bankName} 尾号${bankCardNo.slice(-4)}`}
    onPress={() => NavigationService.navigate('AccountDetail', { accountInfo: writeParam({ id }) })}
    style={({ pressed }) => pressed && styles.pressed}
  >
    <GradientView style={styles.card}>
      <View style={styles.names}>
        <Text numberOfLines={1} style={styles.bank}>
          {bankName}
        </Text>
        <Text numberOfLines={1} style={styles.name}>
          {userName}
        </Text>
      </View>
      <Text style={styles.number}>{inFours(bankCardNo)}</Text>
    </GradientView>
  </Pressable>
);

/**
 * Removes all white space first, so a number that arrives already grouped is not split twice. Then
 * a space follows each group of four that has something after it: "1234567890" becomes "1234 5678
 * 90", while "12345678" becomes "1234 5678" with no space at the end, thanks to the lookahead.
 */
const inFours = (digits: string) => digits.replace(/\s/g, '').replace(/.{4}(?=.)/g, '$& ');

/**
 * `flexShrink` on both names lets a long bank name or user name give way, so together with the
 * single line limit they are cut short instead of running out of the card.
 */
const styles = createStyle({
  content: { flexGrow: 1, padding: 12, rowGap: 12 },
  empty: { height: 320 },
  pressed: { opacity: 0.8 },
  card: { padding: 16, rowGap: 28, borderRadius: 12 },
  names: { flexDirection: 'row', justifyContent: 'space-between', columnGap: 16 },
  bank: { flexShrink: 1, fontSize: 18, lineHeight: 24, fontWeight: '600', color: '$white' },
  name: { flexShrink: 1, fontSize: 14, lineHeight: 24, color: '$white' },
  number: { fontSize: 20, lineHeight: 28, letterSpacing: 1, color: '$white' },
});
