// biome-ignore lint/correctness/useReactNativePlatformComponents: reached on a phone only
import { PermissionsAndroid, Platform } from 'react-native';
import { nativeModule, onPhone } from './phone';
import { answerOf } from './standIns';
import { openStandInSettings } from './systemSettings';

/** Whether the app may post notices, and the system's page where the user decides it. */
export type NotificationsModule = {
  getNotifycationState(callback: (on: boolean) => void): void;
  gotoAndroidSetting(): void;
};

const standIn: NotificationsModule = {
  getNotifycationState: (callback) => callback(answerOf('notifications') === 'on'),
  gotoAndroidSetting: () => openStandInSettings('通知', 'notifications', 'on'),
};

export const notifications = nativeModule('AndroidNotifycationModule', standIn);

/**
 * Asks the user to allow notices. Where the system shows no question, as before Android 13 or after
 * repeated refusals, its page of settings opens.
 */
export async function askForNotices(): Promise<void> {
  const isAsked =
    onPhone &&
    Number(Platform.Version) >= 33 &&
    (await PermissionsAndroid.request('android.permission.POST_NOTIFICATIONS')) !==
      'never_ask_again';
  if (!isAsked) notifications?.gotoAndroidSetting();
}
