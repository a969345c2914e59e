/*
 * Names the pictures of the invitation screens in one place, so that a screen imports a constant
 * and the file name behind it can change here alone.
 */
import { appPicture } from '@/kernel/pictureUrls';

export const inviteShopBg = appPicture('invite-shop-background.png');
export const inviteShopDescText = appPicture('invite-shop-text.png');
export const inviteShopQRCodeBg = appPicture('invite-shop-qrcode-background.png');
export const invite_shop_shar = appPicture('invite-shop-share.png');
export const saleInviteShopShareBg = appPicture('salesman-invite-shop-background.png');
export const sale_invite_shop_share = appPicture('salesman-invite-shop-share.png');
export const inviteMemberBg = appPicture('invite-member-background.png');
export const L_5bg = appPicture('L_5bg.png');
