import { picture } from '@/kernel/pictureUrls';

export const MAJORSUIT_MANUFACTOR_SETTLED = picture('majorsuit_manufactor_settled.png');
export const INVESTMETN_ATTRACTION = picture('investment-attraction.png');
export const H5_OPEN_SHOP = picture('open-shop.png');
