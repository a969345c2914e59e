/*
 * Holds the address of a background picture for the team's pages.
 */
import { iconPicture } from '@/kernel/pictureUrls';

export const L_5bg = iconPicture('myteam/level-5-background.png');
