/*
 * Resolves the pictures of the guest home and of the introduction pages once, when the module
 * loads, by passing each file name to `appPicture`. Some constants become the long picture of an
 * entry in `introductions`, others the tile or long picture of an entry in `services`. Only the
 * string decides which picture is shown, so a constant's name may differ from its file name.
 */
import { appPicture } from '@/kernel/pictureUrls';

// Guest home and product introduction
export const bannerBrand = appPicture('banner-brand.png');
export const bannerBrand1 = appPicture('banner-brand-1.png');
export const bannerBrand2 = appPicture('banner-brand-2.png');
export const bannerBrand3 = appPicture('banner-brand-3.png');
export const bannerBrand4 = appPicture('banner-brand-4.png');
export const bannerBottomDesc2 = appPicture('banner-bottom-2.png');
export const BANNER_INTRODUCE = appPicture('banner-introduce.png');
export const home_third_icon2 = appPicture('home-third-2.png');
export const home_kav_link_icon = appPicture('home-link.png');
export const LUMO_INTRODUCE_PIC = appPicture('lumo_introduce_pic.png');
/**
 * This picture and the next two are the long pictures of the first three `services`, in that
 * order.
 */
export const LUMOMODELLONG = appPicture('model-long.png');
export const LUMOBRANDLONG = appPicture('brand-long.png');
export const LUMOAGENCYLONG = appPicture('agency-long.png');
export const JXS_INTRODUCE = appPicture('jxs_iintroduce.png');
export const PPF_INTRODUCE = appPicture('ppf_introduce.png');
export const VODODU_LONG = appPicture('vododu-long.png');
export const vododu2 = appPicture('brand-engine-2.png');

// Service tiles
export const supplyChainItem2 = appPicture('tile-supply-chain-2.png');
export const retailItem2 = appPicture('tile-retail-2.png');
/**
 * Not a tile like its neighbours, but the long picture of `introductions.buying`.
 */
export const WANT_BUY_INTRODUCE = appPicture('want_buy_introduce.png');
export const partnerItem2 = appPicture('tile-partner-2.png');
export const goodsInterflowItem2 = appPicture('tile-goods-exchange-2.png');
export const barandCooperation2 = appPicture('tile-brand-cooperation-2.png');
export const joinItem2 = appPicture('tile-join-2.png');
