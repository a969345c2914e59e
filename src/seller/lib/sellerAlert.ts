import type { ModalOperations } from '@/components/overlay/ModalProvider';
import { NavigationService } from '@/kernel/navigation';
import { store } from '@/kernel/store';
import { OPEN_SHOP_NEED_URL } from '../pictures';

declare module '@/kernel/storeItems' {
  interface CommonItems {
    /** Whether the user has applied to open a shop: "1" when he has. */
    sellerSettledInfo: '0' | '1';
  }
}

/** Tells that a function is only a preview: it is in the back office, once the user has opened a shop. */
export function showSellerAlert(
  { showAlert, hide }: Pick<ModalOperations, 'showAlert' | 'hide'>,
  { title = '开店需知', imgUrl = OPEN_SHOP_NEED_URL } = {},
) {
  const isSettled = store.get('sellerSettledInfo') === '1';
  showAlert(
    {
      content: isSettled ? '登录后台查看功能！' : '开店后可在后台体验功能',
      right: isSettled ? '查询后台地址' : '我要开店',
    },
    (index) => {
      hide();
      if (index !== 1) return;
      if (isSettled) NavigationService.navigate('AlreadyCommitInfo');
      else NavigationService.navigate('SellerShopSupport', { title, imgUrl });
    },
  );
}
