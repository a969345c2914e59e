import { appPicture } from '@/kernel/pictureUrls';

export const CLIENT_LIST_PHONE = appPicture('customer-phone.png');
export const payCodeBg = appPicture('pay-code-bg.png');
