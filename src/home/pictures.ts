import { activityPicture, appPicture } from '@/kernel/pictureUrls';

// Brand, share cards and search bar
export const SEARCHLUMOLOGO = appPicture('search-logo.png');
export const SEARCHLUMOLOGONEW = appPicture('search-logo-new.png');
export const SEARCHLUMOLOGONEWVENDOR = appPicture('search-logo-supplier.png');
export const SEARCHLUMOLOGONORMAL = appPicture('search-logo-normal.png');

// The home
export const liveButton = appPicture('live.gif');
export const displayTaskButton = appPicture('home_quest.png');
export const pointsButton = activityPicture('redemption_of_points.png');
/** Backgrounds of the sale periods, by their number and by the one that is open. */
export const salePeriodGrounds: Record<number, string[] | undefined> = {
  1: [activityPicture('sale-periods-1-0.png')],
  2: [activityPicture('sale-periods-2-0.png'), activityPicture('sale-periods-2-1.png')],
  3: [0, 1, 2].map((at) => activityPicture(`sale-periods-3-${at}.png`)),
};
