import { nativeModule, standInsAllowed } from './phone';
import { answerOf } from './standIns';

/** Whether the app may post notices, and the system's page where the user decides it. */
export type NotificationsModule = {
  getNotifycationState(callback: (on: boolean) => void): void;
  gotoAndroidSetting(): void;
};

const standIn: NotificationsModule = {
  getNotifycationState: (callback) => callback(answerOf('notifications') === 'on'),
  gotoAndroidSetting() {},
};

export const notifications =
  nativeModule<NotificationsModule>('AndroidNotifycationModule') ??
  (standInsAllowed ? standIn : undefined);
