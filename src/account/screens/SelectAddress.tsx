import type { ScreenProps } from '@/kernel/routes';
import { AddressList } from '../components/AddressList';

/** Lets the buyer choose the address of the order that is being made. */
export default function SelectAddress({ navigation, route }: ScreenProps<'SelectAddress'>) {
  return <AddressList navigation={navigation} isChoosing {...route.params} />;
}
