import { choosePreOrder } from '@/domain/checkout/handOver';
import { doOnce } from '@/kernel/sending';
import { store } from '@/kernel/store';
import { deleteAddress, getOperatorAddressList } from '../addressApi';

/** Deletes an address, and takes it out of the order that is being made. */
export async function removeAddress(id: number): Promise<void> {
  await doOnce(deleteAddress(id), async () =>
    (await getOperatorAddressList()).every((address) => address.id !== id),
  );
  const chosen = store.get('preOrderCommonData')?.selectedAddressId;
  if (String(chosen) === String(id)) choosePreOrder({ selectedAddressId: undefined });
}
