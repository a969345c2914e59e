import { settings } from '@/kernel/settings';

/**
 * What the stand-ins of the phone's abilities do next. They answer only where a build allows
 * them (`settings.standIns`) and the ability itself is missing; each behaves as its SDK would.
 */
export type Permission =
  | 'android.permission.CAMERA'
  | 'android.permission.READ_EXTERNAL_STORAGE'
  | 'android.permission.WRITE_EXTERNAL_STORAGE'
  | 'android.permission.READ_PHONE_STATE'
  | 'android.permission.ACCESS_COARSE_LOCATION'
  | 'android.permission.ACCESS_FINE_LOCATION'
  | 'android.permission.POST_NOTIFICATIONS'
  | 'android.permission.RECORD_AUDIO';

export type PermissionAnswer = 'granted' | 'denied' | 'never_ask_again';

export const standInsAllowed = settings.standIns;
