import { Text } from 'react-native';
import { createStyle } from '@/components/theme';

/** Warns that the shops trade with each other, not with the platform. */
export const SafetyNote = () => (
  <Text style={styles.note}>换货流程由双方自行联系完成，为确保交易安全，请谨慎交易，谨防欺诈</Text>
);

export const sheetStyles = createStyle({
  body: { paddingHorizontal: 16, paddingBottom: 16 },
  button: { marginTop: 16, borderRadius: 24 },
});

const styles = createStyle({
  note: { marginTop: 12, fontSize: 12, lineHeight: 18, color: '$badgeColor' },
});
