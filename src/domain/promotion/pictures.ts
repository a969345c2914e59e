import { activityPicture, appPicture, iconPicture } from '@/kernel/pictureUrls';

// Promotions, membership and goods lists
export const memberDiscountIcon = iconPicture('member/discount.png');
export const presentCoupon = activityPicture('coupon-given.png');
export const authSucceedCoupon = activityPicture('coupon-for-certification.png');
export const lxActivityBg = activityPicture('activity-background.png');

// Points
export const pointsDecoration = activityPicture('decoration.png');
export const pointsIcon = activityPicture('integral_icon.png');

// The prize wheel
const raffle = (file: string) => appPicture(`raffle/${file}`);
export const turntableGround = raffle('turntable_bg.png');
export const turntableWheel = raffle('turntable.png');
export const turntableCenter = raffle('turntable_center.png');
export const turntableButton = raffle('turntable_btn.png');
export const prizeGround = raffle('prize_bg.png');
export const prizeBottom = raffle('prize_bottom.png');
export const comfortPicture = raffle('comfort.png');

// The lowest price of a timed deal, and the same once it is reached
export const floorPriceBadge = activityPicture('floorPrice.png');
export const selectFloorPriceBadge = activityPicture('selectFloorPrice.png');

/** The avatar of an open team by its place in the server's list; later teams have none. */
export const GROUP_BUY_HEADERS = Array.from({ length: 10 }, (_, at) =>
  activityPicture(`avatar-${at + 1}.png`),
);
