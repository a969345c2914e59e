/*
 * Picture values for the benefit screens, built once when the module loads, so that a screen
 * imports a ready constant instead of building its own path.
 */
import { activityPicture, appPicture, iconPicture, picture } from '@/kernel/pictureUrls';
import { settings } from '@/kernel/settings';

// Coupons
export const couponCentreBanner = appPicture('coupon-centre.png');
/**
 * The banner's path comes from the settings, which are read once, when this module loads.
 */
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
