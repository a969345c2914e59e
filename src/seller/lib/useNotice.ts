import { useModal } from '@/components/overlay/ModalProvider';
import { showSellerAlert } from './sellerAlert';

/** What a tap on anything that is only previewed answers with. */
export function useNotice() {
  const modal = useModal();
  return () => showSellerAlert(modal);
}
