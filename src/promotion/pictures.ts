import { activityPicture, appPicture, iconPicture, picture } from '@/kernel/pictureUrls';
import { settings } from '@/kernel/settings';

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

// Coupons
export const couponCentreBanner = appPicture('coupon-centre.png');
export const brandClubBanner = picture(settings.brandClub.banner);

// Points
export const pointsGround = activityPicture('detailz_bg.png');
export const noPointsPicture = activityPicture('blank_details.png');

// The member centre
export const memberHead = iconPicture('member/scroll-bg.png');
export const memberEmblem = iconPicture('member/vip_Identify.gif');
export const memberAnimation = iconPicture('VIP.svga');
export const memberBuyButton = iconPicture('member/memberBuyBtn.png');
export const memberIntroduction = iconPicture('member/vip_introduce.png');
