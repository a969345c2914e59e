import { Pressable, Text, View } from 'react-native';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { RetryLine } from '@/components/page/RetryLine';
import { copyAndTell } from '@/components/text/copyAndTell';
import { createStyle } from '@/components/theme';
import { InfoCard, InfoRow } from '@/domain/order/InfoCard';
import { getSupplierInfo, type ReturnAddress } from '@/domain/supplier/supplierApi';
import { readParam } from '@/kernel/param';
import { useRecord } from '@/kernel/useRecord';

type Props = {
  shopId: number;
  /** The buyer has to send goods to this address: he is told when it could not be loaded. */
  goesBack: boolean;
};

/**
 * The address to which the goods go back. The card keeps its place while it loads, so that nothing below it
 * moves.
 */
export function SendBackCard({ shopId, goesBack }: Props) {
  const { value, loading, reload } = useRecord(
    async () => readParam<ReturnAddress>((await getSupplierInfo(shopId))?.returnAddress),
    [shopId],
    { reloadOnShow: true },
  );
  if (value ? !value.address : !loading && !goesBack) return null;
  return (
    <InfoCard>
      <View style={styles.head}>
        <Text accessibilityRole="header" style={styles.title}>
          寄回地址
        </Text>
        {value ? (
          <Pressable accessibilityRole="button" hitSlop={10} onPress={() => copy(value)}>
            <Text style={styles.link}>复制地址</Text>
          </Pressable>
        ) : null}
      </View>
      {value ? (
        <>
          <InfoRow label="收件人" hasColon value={value.recipientName} />
          <InfoRow label="手机号" hasColon value={value.contactNumber} />
          <InfoRow label="寄回地址：" lines={2} value={value.address} />
        </>
      ) : (
        <View style={styles.place}>
          {loading ? <LoadingOverlay loading /> : <RetryLine onReload={reload} />}
        </View>
      )}
    </InfoCard>
  );
}

const copy = ({ recipientName = '', contactNumber = '', address }: ReturnAddress) =>
  copyAndTell(
    `收件人：${recipientName}，手机号：${contactNumber}，寄回地址：${address}`,
    '复制成功 !',
  );

const styles = createStyle({
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { fontSize: 15, lineHeight: 22, fontWeight: 'bold', color: '$darkGray' },
  link: { fontSize: 14, color: '$primaryColor' },
  // The height of the address's three rows.
  place: { height: 96, justifyContent: 'center' },
});
