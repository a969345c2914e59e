/*
 * Shows the shared address list, for managing addresses or for choosing one.
 */
import type { ScreenProps } from '@/kernel/routes';
import { AddressList } from '../components/AddressList';

/** Where buyers keep their delivery addresses. */
export default function AddressManage({ navigation, route }: ScreenProps<'AddressManage'>) {
  // Compared with undefined, not tested for truth, so an id of 0 would count as choosing too.
  const isChoosing = route.params.selectedId !== undefined;
  return <AddressList navigation={navigation} isChoosing={isChoosing} {...route.params} />;
}
