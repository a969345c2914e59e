/*
 * Lists the address, user name and first password of a supplier's computer account, each as a
 * label over selectable text. The address comes from the settings and shows at once; the other two
 * stay blank until the account has loaded. When loading has ended without a value, a line to try
 * again appears.
 */
import { Text, View } from 'react-native';
import { RetryLine } from '@/components/page/RetryLine';
import { createStyle } from '@/components/theme';
import { settings } from '@/kernel/settings';
import type { Loaded } from '@/kernel/useRecord';
import type { Account } from '../lib/accountInfo';

type Props = {
  account: Loaded<Account>;
  /** Stands beside a password that has been changed. */
  hint?: string;
};

/** Where a supplier logs in at a computer, and with what. */
export function AccountInfo({ account: { value, loading, reload }, hint }: Props) {
  // A loaded account without a firstPassword shows the text for a changed password, and the hint
  // goes with it; before the account is loaded, neither appears.
  return (
    <View style={styles.box}>
      <Pair label="电脑端网址：" value={settings.backOffice.supplierUrl} />
      <Pair label="用户名：" value={value?.username} />
      <Pair
        label="初始密码："
        value={value && (value.firstPassword ?? '初始密码已变更')}
        hint={value && !value.firstPassword ? hint : undefined}
      />
      {value || loading ? null : <RetryLine onReload={reload} style={styles.retry} />}
    </View>
  );
}

const Pair = ({ label, value, hint }: { label: string; value?: string; hint?: string }) => (
  <View style={styles.pair}>
    <Text style={styles.label}>{label}</Text>
    <Text selectable style={styles.value}>
      {value}
      {hint ? <Text style={styles.hint}>{hint}</Text> : null}
    </Text>
  </View>
);

/**
 * The value's minHeight of 20 equals its line height, so the box does not grow when a one-line
 * value arrives.
 */
const styles = createStyle({
  box: {
    alignSelf: 'stretch',
    padding: 16,
    rowGap: 12,
    borderRadius: 8,
    backgroundColor: '$colorBackground',
  },
  pair: { rowGap: 4 },
  label: { fontSize: 12, lineHeight: 18, color: '$inkFaint' },
  value: { minHeight: 20, fontSize: 14, lineHeight: 20, color: '$ink' },
  retry: { paddingVertical: 0 },
  hint: { fontSize: 12, lineHeight: 20, color: '$brand_color' },
});
