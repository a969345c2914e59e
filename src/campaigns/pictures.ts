/*
 * Names the campaign pictures in one place, each built from its file name by `supplierPicture`.
 */
import { supplierPicture } from '@/kernel/pictureUrls';

export const ACTIVITY_EMPTY = supplierPicture('activity_goods_empty_new.png');
export const inventoryEmpty = supplierPicture('inventory_empty_new.png');
export const shelfPhotos = [
  supplierPicture('yjpd-shop2.png'),
  supplierPicture('yjpd-shop1.png'),
] as const;
