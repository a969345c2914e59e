/*
 * Shows the instructions and bank details for a transfer into the wallet, loaded once per mount.
 * Each detail is selectable text, with a copy button beside it when there is a value.
 */
import { Pressable, Text, View } from 'react-native';
import { RecordPage } from '@/components/page/RecordPage';
import { copyAndTell } from '@/components/text/copyAndTell';
import { createStyle } from '@/components/theme';
import { useRecord } from '@/kernel/useRecord';
import { getRechargeHowto } from '../api';

/** The account to which money has to be transferred to fill the wallet. */
export default function YLQBRechargeHowto() {
  // The request function is passed as it is, and the empty list means that nothing on this page
  // triggers another load.
  const how = useRecord(getRechargeHowto, []);
  // A missing template leaves only the leading em space, which indents the paragraph. The titles
  // serve as keys and must differ. The copy button's accessibility label drops the title's last
  // character, the full-width colon: '收款方账户：' becomes '复制收款方账户'. A title without a closing colon
  // would lose a real character there. Rows without a value keep their title but get no button, so
  // an empty text can't be copied.
  return (
    <RecordPage title="去充值详情" record={how} style={styles.page} contentStyle={styles.content}>
      {({ bankName, bankaccountName, bankaccountNo, contentTemplate }) => (
        <>
          <Text accessibilityRole="header" style={styles.heading}>
            说明:{' '}
          </Text>
          <Text style={styles.text}>{`\u2003${contentTemplate ?? ''}`}</Text>
          {[
            ['收款方账户：', bankaccountNo],
            ['收款方名称：', bankaccountName],
            ['开户行名称：', bankName],
          ].map(([title = '', value]) => (
            <View key={title} style={styles.block}>
              <View style={styles.fill}>
                <Text style={styles.title}>{title}</Text>
                <Text selectable style={styles.value}>
                  {value}
                </Text>
              </View>
              {value ? (
                <Pressable
                  accessibilityRole="button"
                  accessibilityLabel={`复制${title.slice(0, -1)}`}
                  hitSlop={8}
                  style={styles.copy}
                  onPress={() => copyAndTell(value, '复制成功 !')}
                >
                  <Text style={styles.copyText}>复制</Text>
                </Pressable>
              ) : null}
            </View>
          ))}
        </>
      )}
    </RecordPage>
  );
}

/**
 * `copy` has no height of its own: the line height of 26 plus two borders of 1 make 28, and the
 * radius of 14 is half of that, giving round ends. Changing the line height means changing the
 * radius too. `fill` lets long values wrap beside the button instead of pushing it out.
 */
const styles = createStyle({
  page: { backgroundColor: '$white' },
  content: { padding: 16 },
  heading: { fontSize: 16, lineHeight: 24, fontWeight: '600', color: '$colorText' },
  text: { marginVertical: 12, fontSize: 15, lineHeight: 24, color: '$colorText' },
  block: {
    marginTop: 12,
    padding: 16,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 8,
    backgroundColor: '$colorBackground',
  },
  fill: { flex: 1 },
  title: { fontSize: 13, lineHeight: 18, color: '$gray' },
  value: { marginTop: 4, fontSize: 16, lineHeight: 24, color: '$colorText' },
  copy: {
    marginLeft: 12,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 14,
    borderColor: '$primaryColor',
  },
  copyText: { fontSize: 13, lineHeight: 26, color: '$primaryColor' },
});
