import { useModal } from '@/components/overlay/ModalProvider';
import { showSellerAlert } from './sellerAlert';

/** The `onPress` of everything that is only a preview. */
export function useNotice() {
  const modal = useModal();
  return () => showSellerAlert(modal);
}
