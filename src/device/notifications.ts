import { nativeModule } from './phone';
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
