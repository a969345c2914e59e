import { activityPicture } from '@/kernel/pictureUrls';

export const group_booking_succeed = activityPicture('group-done.png');
export const group_booking_invite = activityPicture('group-invite.png');
export const group_booking_invite_deliver = activityPicture('group-invite-delivery.png');
export const group_booking_invite_fail = activityPicture('group-invite-failed.png');
export const detail_group_buy_succeed = activityPicture('group-detail-done.png');
export const detail_group_buy_fail = activityPicture('group-detail-failed.png');
export const group_buyheadr_1 = activityPicture('avatar-1.png');
export const group_buyheadr_2 = activityPicture('avatar-2.png');
export const group_buyheadr_3 = activityPicture('avatar-3.png');
export const group_buyheadr_4 = activityPicture('avatar-4.png');
export const group_buyheadr_5 = activityPicture('avatar-5.png');
export const group_buyheadr_6 = activityPicture('avatar-6.png');
export const group_buyheadr_7 = activityPicture('avatar-7.png');
export const group_buyheadr_8 = activityPicture('avatar-8.png');
export const group_buyheadr_9 = activityPicture('avatar-9.png');
export const group_buyheadr_10 = activityPicture('avatar-10.png');
/** The avatar of an open group by its place in the server's list; later groups have none. */
export const GROUP_BUY_HEADERS = [
  group_buyheadr_1,
  group_buyheadr_2,
  group_buyheadr_3,
  group_buyheadr_4,
  group_buyheadr_5,
  group_buyheadr_6,
  group_buyheadr_7,
  group_buyheadr_8,
  group_buyheadr_9,
  group_buyheadr_10,
] as const;
