import { getAppVersionName } from '@/kernel/appInfo';

/** Flag that this version of the app has been entered: "1". */
export const entryFlag = () => `version${getAppVersionName()}isEnter`;
