import { iconPicture } from '@/kernel/pictureUrls';

export const membership_label = iconPicture('member/label.png');
export const membership_price_label = iconPicture('member/price-label.png');
