/*
 * Asks a health address of each listed service and shows in a row whether it answered. Each row
 * loads its own record, so a slow service does not hold up the others. The button raises `turn`,
 * which makes the rows ask again.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { Header } from '@/components/page/Header';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { SafePage } from '@/components/page/SafePage';
import { createStyle } from '@/components/theme';
import { request } from '@/kernel/request';
import { useRecord } from '@/kernel/useRecord';

/**
 * The path doubles as the key of the row, so no two entries may share one.
 */
const SERVICES = [
  { label: ' 用户:', path: '/api/user/web/config/health' },
  { label: '促销:', path: '/api/promotion/health' },
  { label: ' 交易:', path: '/api/trade/order/health' },
  { label: '库存:', path: '/api/ipm/vendor/warehouse/health' },
  { label: ' 商品:', path: '/api/item/health' },
  { label: ' 钱包:', path: '/api/wallet/web/veskWalletPayOrder/health' },
] as const;

/** Says which of the platform's services answer. */
export default function Test2() {
  // A counter gives a new value at each press, which the rows notice as a changed dependency; it
  // is neither shown nor sent.
  const [turn, setTurn] = useState(0);
  return (
    <SafePage style={styles.page}>
      <Header title="Test2" />
      {SERVICES.map((service) => (
        <Health key={service.path} {...service} turn={turn} />
      ))}
      <Pressable
        accessibilityRole="button"
        style={({ pressed }) => [styles.button, pressed && styles.pressed]}
        onPress={() => setTurn(turn + 1)}
      >
        <Text style={styles.buttonText}>刷新页面</Text>
      </Pressable>
    </SafePage>
  );
}

function Health({ label, path, turn }: (typeof SERVICES)[number] & { turn: number }) {
  // Any truthy answer counts as well. An empty one, such as null, becomes false and reads 错误, as
  // does a missing `value`.
  const { loading, value: isWell } = useRecord(async () => Boolean(await request(path)), [turn]);
  return (
    <View style={styles.row}>
      {loading ? (
        <LoadingOverlay loading />
      ) : (
        <Text style={isWell ? styles.well : styles.ill}>
          {`${label}${isWell ? '正常' : '错误'} `}
        </Text>
      )}
    </View>
  );
}

/**
 * The fixed height of `row` keeps the rows in place while a text gives way to the loading sign.
 */
const styles = createStyle({
  page: { backgroundColor: '$backgroundColorBase' },
  row: { height: 44, marginBottom: 10, justifyContent: 'center', backgroundColor: '$white' },
  well: { fontSize: 16, paddingHorizontal: 12, color: 'green' },
  ill: { fontSize: 20, paddingHorizontal: 12, color: 'red' },
  button: {
    height: 40,
    marginTop: 60,
    marginHorizontal: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: '$primaryColor',
  },
  pressed: { opacity: 0.7 },
  buttonText: { fontSize: 16, color: '$white' },
});
