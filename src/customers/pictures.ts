/*
 * Gives the background picture for payment codes by its file name.
 */
import { appPicture } from '@/kernel/pictureUrls';

export const payCodeBg = appPicture('pay-code-bg.png');
