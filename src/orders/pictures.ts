/*
 * Gives the pictures for group buying their sources, each made by `activityPicture` from a file
 * name once, when the module is loaded.
 */
import { activityPicture } from '@/kernel/pictureUrls';

export const group_booking_succeed = activityPicture('group-done.png');
export const group_booking_invite = activityPicture('group-invite.png');
export const group_booking_invite_deliver = activityPicture('group-invite-delivery.png');
export const group_booking_invite_fail = activityPicture('group-invite-failed.png');
export const detail_group_buy_succeed = activityPicture('group-detail-done.png');
export const detail_group_buy_fail = activityPicture('group-detail-failed.png');
