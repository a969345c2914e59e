/*
 * Gives the pictures of the task pages their names, each built from its file name by `appPicture`.
 */
import { appPicture } from '@/kernel/pictureUrls';

export const taskPicture = appPicture('display_quest.png');
export const servicePicture = appPicture('task_service.png');
export const recordsPicture = appPicture('task_records.png');
export const checkInBackground = appPicture('check_in_background.png');
export const photographPicture = appPicture('check_in_photograph.png');
