import { appPicture } from '@/kernel/pictureUrls';

export const LUMO_ALL_APP_ITEM_BG = appPicture('allAppItemBg.png');
export const OFFICIAL_CODE = appPicture('official_code.png');

// Tiles
export const WANT_BUY_ITEM = appPicture('wantBuyItem.png');
export const BRAND_AREA_ENGINE_ITEM = appPicture('brandAreaEngineItem.png');
export const BRAND_COOPERATION = appPicture('barandCooperationWithAndroid.png');
export const BRAND_DESCITEM = appPicture('brandDescItemWithAndroid.png');
export const JOIN_ITEM = appPicture('joinItemWithAndroid.png');
