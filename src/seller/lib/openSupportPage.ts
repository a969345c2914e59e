import { NavigationService } from '@/kernel/navigation';
import { SUPPORT_PAGES, type SupportTitle } from '../constants';

/** Another such page may lie beneath, and stays as it is. */
export const openSupportPage = (title: SupportTitle = '开店需知') =>
  NavigationService.push('SellerShopSupport', { title, imgUrl: SUPPORT_PAGES[title].imgUrl });
