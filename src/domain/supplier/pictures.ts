import { supplierPicture } from '@/kernel/pictureUrls';

/** The avatar of a supplier who has none of his own. */
export const supplier_default_avatarV2 = supplierPicture('supplier_default_avatarV2.png');
export const supplier_mine_top_bgV2 = supplierPicture('supplier-mine-top-bg-v2.png');
