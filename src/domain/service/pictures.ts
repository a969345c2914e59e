/*
 * Builds four picture constants from file names through `appPicture`, once, when the module loads.
 */
import { appPicture } from '@/kernel/pictureUrls';

export const wxGroupBg = appPicture('wx_group_bg.png');
export const wxGroupText = appPicture('wx_group_text.png');
export const wxGroupQrCode = appPicture('wx_group_qr_code.png');
export const wxGroupBottom = appPicture('wx_group_bottom.png');
