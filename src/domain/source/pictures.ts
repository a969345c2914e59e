/*
 * Turns file names into pictures for the restocking menu and for missing brands, once, when first
 * imported.
 */
import { activityPicture, appPicture } from '@/kernel/pictureUrls';

export const todayDiscountIcon = activityPicture('discount-today.png');
export const recommendIcon = appPicture('recommended.png');
export const smartRecommend = appPicture('smart-recommendation.png');
export const usualBuyIcon = appPicture('often-bought.png');
export const brand_no_data_icon = appPicture('no-brands.png');
