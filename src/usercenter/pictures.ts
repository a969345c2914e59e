import { appPicture, iconPicture } from '@/kernel/pictureUrls';

// Brand, share cards and search bar
export const KE_FU_ICON = appPicture('customer-service.png');

// Empty states
export const collect_empty = appPicture('no-collection.png');
export const message_empty = appPicture('no-messages.png');

// User centre
export const memberBadge = iconPicture('member/menber_user_icon.png');
export const memberBanner = (state: 'bg' | 'effective' | 'expire') =>
  iconPicture(`member/menber_user_${state}.png`);
