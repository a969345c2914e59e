import { getAppVersionName } from '@/kernel/appInfo';

/** Storage key: "1" once this version of the app has been opened. */
export const entryFlag = () => `version${getAppVersionName()}isEnter`;
