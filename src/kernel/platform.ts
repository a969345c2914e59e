import { Dimensions, Platform } from 'react-native';
import { settings } from './settings';

/**
 * The platform whose behaviour the client shows. It is apart from the technique the client
 * is drawn with: the Android app's behaviour can be tried in a browser.
 */
export const platformName = settings.behaviour ?? (Platform.OS as 'android' | 'ios' | 'web');

export const isWeb = platformName === 'web';
export const isIOS = platformName === 'ios';
export const isAndroid = platformName === 'android';
export const isNative = isIOS || isAndroid;

// The mini-program builds share this code's callers; this client is never one of them.
export const isWxMp = false as boolean;
export const isMp = false as boolean;

const userAgent = (isWeb && globalThis.navigator?.userAgent) || '';
const isAppleAgent = /iPad|iPod|iPhone/i.test(userAgent);

export const isAndroidWeb = /Android|Adr/.test(userAgent);
export const isAlipayWeb = userAgent.includes('AlipayClient');
export const isWechat = /MicroMessenger/i.test(userAgent);
/** The chat app marks the pages that a mini program shows. */
export const isInMiniProgram = isWechat && /miniProgram/i.test(userAgent);
export const isAndroidWechat = isWechat && isAndroidWeb;
export const isIosWechat = isWechat && isAppleAgent;
export const notQuorvaneWeb = isWeb && !/quorvane/i.test(userAgent);
export const isIosWeb = isAppleAgent;
export const isSafariMobile =
  isAppleAgent && /WebKit/i.test(userAgent) && !/CriOS|FxiOS|OPiOS|mercury/i.test(userAgent);

const NOTCHED_SIZES = [812, 896, 844, 926, 780, 852, 932, 874, 956];

/** True on an iPhone without a home button: its screen has insets at top and bottom. */
export function isIphoneXor12(): boolean {
  if (!isIOS || (Platform.OS === 'ios' && (Platform.isPad || Platform.isTV))) return false;
  const { height, width } = Dimensions.get('window');
  return NOTCHED_SIZES.includes(height) || NOTCHED_SIZES.includes(width);
}

/** The client's channel as cart and order requests name it. */
export function getChannel(): 'WECHAT' | 'ANDROID' | 'IOS' | 'H5' {
  if (isWechat) return 'WECHAT';
  if (isAndroid) return 'ANDROID';
  return isIOS ? 'IOS' : 'H5';
}

/** `getChannel` under the name that other requests have for it. */
export const getClientType = getChannel;
