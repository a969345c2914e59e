/*
 * Resolves the pictures of the promotion screens once, when the module loads, so that other code
 * shares one name for each instead of repeating file names and the folder helper they belong to.
 */
import { activityPicture, appPicture, iconPicture } from '@/kernel/pictureUrls';

export const membership_label = iconPicture('member/label.png');
export const membership_price_label = iconPicture('member/price-label.png');

// Deals
export const exchangeTitle = appPicture('activity-exchange-goods.png');
export const buyNowPicture = activityPicture('buyNow.png');
export const giftBanner = activityPicture('gift_banner.png');
export const priceTrendIcon = activityPicture('price_tendency_icon.png');

// The live room
export const liveShop = appPicture('live_shop.png');
export const liveCover = appPicture('live_share_cover_img.png');
