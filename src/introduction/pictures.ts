import { appPicture } from '@/kernel/pictureUrls';

// Guest home and product introduction
export const bannerModel = appPicture('banner-model.png');
export const bannerAgency = appPicture('banner-agency.png');
export const bannerBottomDesc = appPicture('banner-bottom.png');
export const BANNER_PLATFORM_DESC = appPicture('banner-platform.png');
export const homeLJRZ = appPicture('home-settle-now.png');
export const HOME_SECOND_BG = appPicture('home-second-background.png');
export const HOME_THIRD_ICON = appPicture('home-third.png');
export const LUMOMODEL = appPicture('model.png');
export const LUMOBRAND = appPicture('brand.png');
export const LUMOAGENCY = appPicture('agency.png');
export const VODODU_BANNER = appPicture('brand-engine-banner.png');
export const DESC_PAGE_ITEM_BG = appPicture('introduction-item-background.png');
export const DOWNLOAD_DESC = appPicture('download.png');
export const LUMO_ALL_APP_ITEM_BG = appPicture('allAppItemBg.png');

// Service tiles
export const SUPPLY_CHAIN_ITEM = appPicture('tile-supply-chain.png');
export const RETAIL_ITEM = appPicture('tile-retail.png');
export const WANT_BUY_ITEM = appPicture('wantBuyItem.png');
export const WANT_BUY_DOWN_ITEM = appPicture('tile-want-to-buy-download.png');
export const PARTNER_ITEM = appPicture('tile-partner.png');
export const GOODS_INTERFLOW_ITEM = appPicture('tile-goods-exchange.png');
export const SMART_MEDICINE_ITEM = appPicture('tile-smart-medicine.png');
export const smartMedicineItem2 = appPicture('tile-smart-medicine-2.png');
export const HOME_APPLIANCES_ITEM = appPicture('tile-home-appliances.png');
export const homeAppliancesItem2 = appPicture('tile-home-appliances-2.png');
export const BRAND_AREA_ENGINE_ITEM = appPicture('brandAreaEngineItem.png');
export const BRAND_COOPERATION = appPicture('barandCooperationWithAndroid.png');
export const BRAND_DESCITEM = appPicture('brandDescItemWithAndroid.png');
export const JOIN_ITEM = appPicture('joinItemWithAndroid.png');
