import { picture } from '@/kernel/pictureUrls';

/** What people should know before they open a shop. */
export const OPEN_SHOP_NEED_URL = picture('open-shop-need.png');
export const MAJORSUIT_MANUFACTOR_SETTLED = picture('majorsuit_manufactor_settled.png');
export const INVESTMETN_ATTRACTION = picture('investment-attraction.png');
export const SHOP_SUPPORT_URL = picture('shopSupport.png');
