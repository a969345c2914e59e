import { NavigationService } from '@/kernel/navigation';
import { SUPPORT_PAGES, type SupportTitle } from '../constants';

/** Pushes a new page, so that one of the same kind below stays as it is. */
export const openSupportPage = (title: SupportTitle = '开店需知') =>
  NavigationService.push('SellerShopSupport', { title, imgUrl: SUPPORT_PAGES[title].imgUrl });
