import { settings } from './settings';

// Pictures on the platform's object storage, apart from the other constants so that the first
// screen does without them.
const picture = (path: string) => `${settings.pictureUrl}/${path}`;
const app = (file: string) => picture(`appLumo/${file}`);
const activity = (file: string) => app(`marketing_activity_icon/${file}`);
const icon = (file: string) => picture(`appIcon/${file}`);
const supplier = (file: string) => picture(`appVendor/${file}`);

// Brand, share cards and search bar
export const AppLogo = app('app-logo.png');
export const Lumo_gzh_qrcode = app('official-account-qrcode.png');
export const KE_FU_ICON = app('customer-service.png');
export const SEARCHLUMOLOGO = app('search-logo.png');
export const SEARCHLUMOLOGONEW = app('search-logo-new.png');
export const SEARCHLUMOLOGONEWVENDOR = app('search-logo-supplier.png');
export const SEARCHLUMOLOGONORMAL = app('search-logo-normal.png');

// Guest home and product introduction
export const bannerBrand = app('banner-brand.png');
export const bannerBrand1 = app('banner-brand-1.png');
export const bannerBrand2 = app('banner-brand-2.png');
export const bannerBrand3 = app('banner-brand-3.png');
export const bannerBrand4 = app('banner-brand-4.png');
export const bannerModel = app('banner-model.png');
export const bannerAgency = app('banner-agency.png');
export const bannerBottomDesc = app('banner-bottom.png');
export const bannerBottomDesc2 = app('banner-bottom-2.png');
export const BANNER_INTRODUCE = app('banner-introduce.png');
export const BANNER_PLATFORM_DESC = app('banner-platform.png');
export const homeLJRZ = app('home-settle-now.png');
export const HOME_SECOND_BG = app('home-second-background.png');
export const HOME_THIRD_ICON = app('home-third.png');
export const home_third_icon2 = app('home-third-2.png');
export const home_kav_link_icon = app('home-link.png');
export const LUMO_INTRODUCE_PIC = app('lumo_introduce_pic.png');
export const LUMOMODEL = app('model.png');
export const LUMOMODELLONG = app('model-long.png');
export const LUMOBRAND = app('brand.png');
export const LUMOBRANDLONG = app('brand-long.png');
export const LUMOAGENCY = app('agency.png');
export const LUMOAGENCYLONG = app('agency-long.png');
export const JXS_INTRODUCE = app('jxs_iintroduce.png');
export const PPF_INTRODUCE = app('ppf_introduce.png');
export const VODODU_BANNER = app('brand-engine-banner.png');
export const VODODU_LONG = app('vododu-long.png');
export const vododu2 = app('brand-engine-2.png');
export const DESC_PAGE_ITEM_BG = app('introduction-item-background.png');
export const DOWNLOAD_DESC = app('download.png');
export const LUMO_ALL_APP_ITEM_BG = app('allAppItemBg.png');

// Service tiles
export const SUPPLY_CHAIN_ITEM = app('tile-supply-chain.png');
export const supplyChainItem2 = app('tile-supply-chain-2.png');
export const RETAIL_ITEM = app('tile-retail.png');
export const retailItem2 = app('tile-retail-2.png');
export const WANT_BUY_ITEM = app('wantBuyItem.png');
export const WANT_BUY_DOWN_ITEM = app('tile-want-to-buy-download.png');
export const WANT_BUY_INTRODUCE = app('want_buy_introduce.png');
export const PARTNER_ITEM = app('tile-partner.png');
export const partnerItem2 = app('tile-partner-2.png');
export const GOODS_INTERFLOW_ITEM = app('tile-goods-exchange.png');
export const goodsInterflowItem2 = app('tile-goods-exchange-2.png');
export const SMART_MEDICINE_ITEM = app('tile-smart-medicine.png');
export const smartMedicineItem2 = app('tile-smart-medicine-2.png');
export const HOME_APPLIANCES_ITEM = app('tile-home-appliances.png');
export const homeAppliancesItem2 = app('tile-home-appliances-2.png');
export const BRAND_AREA_ENGINE_ITEM = app('brandAreaEngineItem.png');
export const BRAND_COOPERATION = app('barandCooperationWithAndroid.png');
export const barandCooperation2 = app('tile-brand-cooperation-2.png');
export const BRAND_DESCITEM = app('brandDescItemWithAndroid.png');
export const JOIN_ITEM = app('joinItemWithAndroid.png');
export const joinItem2 = app('tile-join-2.png');

// Seller recruitment and shop opening
export const MAJORSUIT_MANUFACTOR_SETTLED = picture('majorsuit_manufactor_settled.png');
export const INVESTMETN_ATTRACTION = picture('investment-attraction.png');
export const H5_OPEN_SHOP = picture('open-shop.png');
export const BESPOKE_WINE_H5 = icon('qev/bespoke_wine_h5.jpg');

// Invitations and team
export const inviteShopBg = app('invite-shop-background.png');
export const inviteShopDescText = app('invite-shop-text.png');
export const inviteShopQRCodeBg = app('invite-shop-qrcode-background.png');
export const invite_shop_shar = app('invite-shop-share.png');
export const saleInviteShopShareBg = app('salesman-invite-shop-background.png');
export const sale_invite_shop_share = app('salesman-invite-shop-share.png');
export const invateModalbg = app('invite-dialog-background.png');
export const L_5bg = icon('myteam/level-5-background.png');

// Payment and wallet
export const FRIEDNPAY_TOPBG = icon('friend-pay-header.png');
export const OfflineDemoPng = icon('offline-voucher.png');
export const offlineScaleBig = icon('offline-voucher-large.png');
export const UploadImagePng = icon('upload.png');
export const recharging = icon('recharge/running.png');
export const rechargeSuccess = icon('recharge/done.png');
export const rechargeFaild = icon('recharge/failed.png');
export const TeamAchivementWenhaoBlack = icon('myteam/question-mark.png');

/** Of the online banks; the rest of the address is a bank's code and ".png". */
export const BANK_ICONS = icon('bank-icon/');

// The poster of a WeChat group
export const wxGroupBg = app('wx_group_bg.png');
export const wxGroupText = app('wx_group_text.png');
export const wxGroupQrCode = app('wx_group_qr_code.png');
export const wxGroupBottom = app('wx_group_bottom.png');

// Promotions, membership and goods lists
export const membership_label = icon('member/label.png');
export const membership_price_label = icon('member/price-label.png');
export const memberDiscountIcon = icon('member/discount.png');
export const presentCoupon = activity('coupon-given.png');
export const authSucceedCoupon = activity('coupon-for-certification.png');
export const lxActivityBg = activity('activity-background.png');
export const todayDiscountIcon = activity('discount-today.png');
export const recommendIcon = app('recommended.png');
export const smartRecommend = app('smart-recommendation.png');
export const usualBuyIcon = app('often-bought.png');
export const brand_no_data_icon = app('no-brands.png');
export const CLIENT_LIST_PHONE = app('customer-phone.png');

// The home
export const liveButton = app('live.gif');
export const displayTaskButton = app('home_quest.png');
export const pointsButton = activity('redemption_of_points.png');
export const pointsDecoration = activity('decoration.png');
export const pointsIcon = activity('integral_icon.png');
/** Behind the sale periods, by their number and by the one that is open. */
export const salePeriodGrounds: Record<number, string[] | undefined> = {
  1: [activity('sale-periods-1-0.png')],
  2: [activity('sale-periods-2-0.png'), activity('sale-periods-2-1.png')],
  3: [0, 1, 2].map((at) => activity(`sale-periods-3-${at}.png`)),
};

// The prize wheel
const raffle = (file: string) => app(`raffle/${file}`);
export const turntableGround = raffle('turntable_bg.png');
export const turntableWheel = raffle('turntable.png');
export const turntableCenter = raffle('turntable_center.png');
export const turntableButton = raffle('turntable_btn.png');
export const prizeGround = raffle('prize_bg.png');
export const prizeBottom = raffle('prize_bottom.png');
export const comfortPicture = raffle('comfort.png');

// Group buying
export const group_booking_succeed = activity('group-done.png');
export const group_booking_invite = activity('group-invite.png');
export const group_booking_invite_deliver = activity('group-invite-delivery.png');
export const group_booking_invite_fail = activity('group-invite-failed.png');
export const detail_group_buy_succeed = activity('group-detail-done.png');
export const detail_group_buy_fail = activity('group-detail-failed.png');
export const group_buyheadr_1 = activity('avatar-1.png');
export const group_buyheadr_2 = activity('avatar-2.png');
export const group_buyheadr_3 = activity('avatar-3.png');
export const group_buyheadr_4 = activity('avatar-4.png');
export const group_buyheadr_5 = activity('avatar-5.png');
export const group_buyheadr_6 = activity('avatar-6.png');
export const group_buyheadr_7 = activity('avatar-7.png');
export const group_buyheadr_8 = activity('avatar-8.png');
export const group_buyheadr_9 = activity('avatar-9.png');
export const group_buyheadr_10 = activity('avatar-10.png');
/** The avatar of an open group by its place in the server's list; later groups have none. */
export const GROUP_BUY_HEADERS = [
  group_buyheadr_1,
  group_buyheadr_2,
  group_buyheadr_3,
  group_buyheadr_4,
  group_buyheadr_5,
  group_buyheadr_6,
  group_buyheadr_7,
  group_buyheadr_8,
  group_buyheadr_9,
  group_buyheadr_10,
] as const;

// Empty states
export const collect_empty = app('no-collection.png');
export const message_empty = app('no-messages.png');
export const city_empty = supplier('city_empty.png');
export const city_sales_empty = city_empty;
export const order_empty = supplier('order_empty.png');
export const store_empty = supplier('store_empty.png');
export const area_empty = supplier('area_empty.png');
export const goods_empty = supplier('goods_empty.png');
export const refund_empty = supplier('refund_empty.png');
export const category_empty = supplier('category_empty.png');
export const inventory_empty = supplier('inventory_empty.png');
export const ACTIVITY_EMPTY = supplier('activity_goods_empty_new.png');

// Supplier mode
export const supplier_default_avatar = supplier('avatar.png');
export const supplier_default_avatarV2 = supplier('supplier_default_avatarV2.png');
export const supplier_default_avatar_yuan = supplier('avatar-round.png');
export const supplier_mine_top_bg = supplier('mine-header.png');
export const supplier_mine_top_bgV2 = supplier('supplier-mine-top-bg-v2.png');
export const brand_engine = supplier('brand-engine.png');
export const to_lumo_home_bg = supplier('to-home-background.png');

// User centre
export const memberBadge = icon('member/menber_user_icon.png');
export const memberBanner = (state: 'bg' | 'effective' | 'expire') =>
  icon(`member/menber_user_${state}.png`);

// Certification
export const licenceExample = app('licence-example.png');
export const shopFrontExample = app('shop-front-example.png');
export const welcomeGround = app('default-regist-bg.png');

// Samples of a supplier's papers
export const businessLicenseSample = supplier('business_license.png');
export const identityFront = supplier('identity_front.png');
export const identityBack = supplier('identity_opposite.png');
