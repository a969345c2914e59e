import { statusBarHeight } from '@/device/statusBar';
import { isAndroid, isIOS, isIphoneXor12 } from './platform';

// What the system's bars take of the screen, in points

export const SafeTopInset = isAndroid ? statusBarHeight : isIOS ? (isIphoneXor12() ? 44 : 20) : 0;
export const SafeBottomInset = isIphoneXor12() ? 34 : 0;
/** Width of the menu button that a mini program's host draws; other builds have none. */
export const MenuButtonOffset = 0;

// What people type

export { MOBILE_NUMBER_REG } from './mobileNumber';
export const MOBILE_SMS_REG = /^\d{6}$/;
export const IMG_CAPTCHA_REG = /^\w{4}$/;
export const TAX_NUMBER_REG = /^[A-Z0-9]{15}$|^[A-Z0-9]{18}$|^[A-Z0-9]{20}$/;
export const USER_NAME_REG = /^[\d_a-zA-Z\u4E00-\u9FA5]{2,25}$/;
export const DETAIL_ADDRESS_REG = /^[\s\S]{5,120}$/;
export const ID_REG =
  /^[1-9]\d{5}(18|19|([23]\d))\d{2}((0[1-9])|(10|11|12))(([0-2][1-9])|10|20|30|31)\d{3}[0-9Xx]$/;
/** 6 to 16 characters of at least two kinds: digits, letters, others. */
export const PASSWORD_REG = /^(?![\d]+$)(?![a-zA-Z]+$)(?![^\da-zA-Z]+$).{6,16}$/;
export const NUMBER_REG = /^[0-9]+$/;
/** A positive amount in yuan with at most two decimals. */
export const MONEY_REG = /^(?!0+(\.0+)?$)(0|[1-9]\d*)(\.\d{1,2})?$/;
export const URL_REG =
  /^https?:\/\/(www\.)?[-a-zA-Z0-9@:%._+~#=]{2,256}\.[a-z]{2,6}\b([-a-zA-Z0-9@:%_+.~#?&/=]*)$/;

// Units and date formats

export const priceUnit = '元';
/** Shown after the amount of an order paid with virtual coins. */
export const virtualCoinUnit = '新豆';
// Delivery area

export const ADDRESS_STORAGE_KEY = 'addressObj';
/** The region whose children are the provinces. */
export const ADDRESS_PROVINCE_PARENT_ID = 1;
/** The levels of an area record: each has a name field, and an id field with "Id" appended. */
export const ADDRESS_PARAM_PREFIX = ['province', 'city', 'region', 'street'] as const;
export const DEFAULT_ADDRESS = {
  provinceId: 110000,
  cityId: 110100,
  regionId: 110105,
  streetId: 110105001,
  province: '北京',
  city: '北京市',
  region: '朝阳区',
  street: '建外街道',
  isDefaultAdd: true,
} as const;

// Start

export const forceShowPrivacy = true as boolean;
export const forceShowGuide = true as boolean;

// Storage keys; those that one feature alone uses stand in that feature

/** The current shop and its regional operator, as JSON text; blank after a logout. */
export const STORAGE_OPERATOR_INFO = 'storage_operator_info';
export const STORAGE_B_BIND_CATEGORY = 'storage_b_bind_category';
/** "n" after a shop certification was submitted, "y" once an operator relation was chosen. */
export const STORAGE_LITTLE_B_AUTH_COMMITTED = 'little_b_committed';
/** "1" once the member agreement in front of the partner page was accepted. */
export const STORAGE_PARTNER_PROTOCAL_AGREE = 'storage_partner_protocal_agree';
export const READ_PHONE_STATE_GRANTED = 'read_phone_state_granted';
/** The form that was open when the camera or the album came up, as JSON text. */
export const INTERRUPTED_FORM = 'interrupted_form';
/** The back-office account name shown after an operator registration, as JSON text. */
export const OperatorAccountKey = 'OperatorAccountKey';
/** The application that a brand sent from this phone, as JSON text, and its id. */
export const SUBMIT_INFO = 'submit_info';
export const SUBMIT_ID = 'submit_id';
/** `updatedTime` of the last activity pop-up shown. */
export const ACTIVITY_UPDATE_TIME = 'activity_update_time';
/** "1" once the privacy terms were accepted. */
export const AGREE_PRIVACY = 'agreePrivacy';
/** Where to go after a login: JSON text of {`routeName`, `params`}; blank once used. */
export const LOGIN_FROM = 'loginFrom';

// Codes exchanged with the servers

export const DEVICE_TYPE = { h5: 'H5', ios: 'IOS', android: 'ANDROID', wechat: 'WECHAT' } as const;
