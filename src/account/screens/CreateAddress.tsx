import { RecordPage } from '@/components/page/RecordPage';
import type { ScreenProps } from '@/kernel/routes';
import { useRecord } from '@/kernel/useRecord';
import { getOperatorAddressList } from '../addressApi';
import { AddressForm } from '../components/AddressForm';

/** Makes a delivery address, changes one or deletes it. */
export default function CreateAddress({ navigation, route }: ScreenProps<'CreateAddress'>) {
  const { addressInfo, id } = route.params;
  // A browser's address holds no phone numbers: after a reload the record is asked for.
  const isLost = !addressInfo && id !== undefined;
  const found = useRecord(
    async () => (isLost ? (await getOperatorAddressList()).find((one) => one.id === id) : null),
    [id],
  );
  if (!isLost) return <AddressForm navigation={navigation} address={addressInfo} />;
  return (
    <RecordPage
      record={found}
      header={found.value && null}
      title="编辑收货地址"
      scrolls={false}
      absent="该地址已被删除"
    >
      {(address) => <AddressForm navigation={navigation} address={address} />}
    </RecordPage>
  );
}
