import { iconPicture } from '@/kernel/pictureUrls';

export const FRIEDNPAY_TOPBG = iconPicture('friend-pay-header.png');
export const OfflineDemoPng = iconPicture('offline-voucher.png');
export const offlineScaleBig = iconPicture('offline-voucher-large.png');
export const UploadImagePng = iconPicture('upload.png');
export const recharging = iconPicture('recharge/running.png');
export const rechargeSuccess = iconPicture('recharge/done.png');
export const rechargeFaild = iconPicture('recharge/failed.png');
export const TeamAchivementWenhaoBlack = iconPicture('myteam/question-mark.png');
/** The beginning of the addresses of the banks' icons. A bank's code and ".png" follow. */
export const BANK_ICONS = iconPicture('bank-icon/');
