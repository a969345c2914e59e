/*
 * Names the pictures for lists without rows, each made once by `supplierPicture` when the module
 * loads.
 */
import { supplierPicture } from '@/kernel/pictureUrls';

export const city_empty = supplierPicture('city_empty.png');
/**
 * The same picture under a second name, so replacing `city_empty.png` changes both places that
 * show it.
 */
export const city_sales_empty = city_empty;
export const order_empty = supplierPicture('order_empty.png');
export const store_empty = supplierPicture('store_empty.png');
export const area_empty = supplierPicture('area_empty.png');
export const goods_empty = supplierPicture('goods_empty.png');
export const refund_empty = supplierPicture('refund_empty.png');
export const category_empty = supplierPicture('category_empty.png');
export const inventory_empty = supplierPicture('inventory_empty.png');
export const no_data_available = supplierPicture('no_data_available.png');
