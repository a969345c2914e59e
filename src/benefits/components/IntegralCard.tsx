/*
 * Shows the points account at the head of a page, with a button for the rules and a link to the
 * points records. The account is passed in and may be undefined while it loads; the card draws its
 * full layout meanwhile, so nothing shifts when the numbers arrive. The left half holds the
 * balance and the right half the link.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { CachedImage } from '@/components/picture/CachedImage';
import { Picture } from '@/components/picture/Picture';
import { createStyle, themes } from '@/components/theme';
import type { IntegralAccount } from '@/domain/promotion/integral';
import { useRules } from '@/domain/promotion/useRules';
import { NavigationService } from '@/kernel/navigation';
import { pointsGround } from '../pictures';

/** The user's points; while they load, it doesn't show 0. */
export function IntegralCard({ integralInfo }: { integralInfo?: IntegralAccount }) {
  // Called before anything depends on the account, since hooks must run in the same order on each
  // render. Until the account is there the rule text is undefined.
  const openRules = useRules(integralInfo?.integralRuleDesc, '积分规则');
  // The balance has two fallbacks: no account gives a dash, while an account whose
  // `remainingIntegral` is null or undefined gives 0.
  return (
    <View style={styles.card}>
      <CachedImage source={pointsGround} resizeMode="cover" style={StyleSheet.absoluteFill} />
      <View style={styles.half}>
        <View style={styles.row}>
          <Text style={styles.label}>我的积分</Text>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="积分规则"
            hitSlop={12}
            onPress={openRules}
          >
            <Icon type="ic-zorva-shuoming" size={16} color={themes.$white} />
          </Pressable>
        </View>
        <View style={styles.row}>
          <Text style={styles.balance}>
            {integralInfo ? (integralInfo.remainingIntegral ?? 0) : '–'}
          </Text>
          <Picture name="points/gold_icon" style={styles.coin} />
        </View>
      </View>
      <View style={[styles.half, styles.right]}>
        <Pressable
          accessibilityRole="link"
          hitSlop={8}
          onPress={() => NavigationService.navigate('ScoreInfo')}
          style={({ pressed }) => [styles.link, pressed && styles.pressed]}
        >
          <Text style={styles.linkText}>积分明细</Text>
        </Pressable>
      </View>
    </View>
  );
}

/**
 * The two halves share the width equally through `flex: 1`; the background picture fills the card
 * absolutely and comes first, so the texts are drawn over it.
 */
const styles = createStyle({
  // The main colour of the background picture, shown while that loads.
  card: { height: 100, flexDirection: 'row', backgroundColor: '#F9432F' },
  half: { flex: 1, paddingHorizontal: 20, justifyContent: 'center', rowGap: 6 },
  right: { alignItems: 'flex-end' },
  row: { flexDirection: 'row', alignItems: 'center', columnGap: 6 },
  label: { fontSize: 14, color: '$white' },
  balance: { fontSize: 32, lineHeight: 38, fontWeight: 'bold', color: '$white' },
  coin: { width: 28, height: 28 },
  link: {
    height: 32,
    paddingHorizontal: 16,
    borderRadius: 16,
    justifyContent: 'center',
    backgroundColor: '$white',
  },
  linkText: { fontSize: 14, fontWeight: '500', color: '$primaryColor' },
  pressed: { opacity: 0.7 },
});
