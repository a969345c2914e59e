import { settings } from './settings';

// Pictures on the platform's object storage. Each feature lists its own in `pictures.ts`.
export const picture = (path: string) => `${settings.pictureUrl}/${path}`;
export const appPicture = (file: string) => picture(`appLumo/${file}`);
export const activityPicture = (file: string) => appPicture(`marketing_activity_icon/${file}`);
export const iconPicture = (path: string) => picture(`appIcon/${path}`);
export const supplierPicture = (file: string) => picture(`appVendor/${file}`);

export const AppLogo = appPicture('app-logo.png');
