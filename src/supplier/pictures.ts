/*
 * Gives the suppliers' pictures fixed names, so that screens don't build addresses themselves. Two
 * helpers turn a file name into an address, one for the suppliers' own pictures and one for those
 * of the app.
 */
import { appPicture, supplierPicture } from '@/kernel/pictureUrls';

export const supplier_default_avatar = supplierPicture('avatar.png');
export const supplier_default_avatar_yuan = supplierPicture('avatar-round.png');
export const supplier_mine_top_bg = supplierPicture('mine-header.png');
export const brand_engine = supplierPicture('brand-engine.png');
export const to_lumo_home_bg = supplierPicture('to-home-background.png');

export const goodsEmpty = appPicture('goods-empty_new.png');
export const categoryEmpty = supplierPicture('category_empty_new.png');

/** Pictures of the suppliers' first page, `TabSupplierBrandEngine`. */
const hub = (file: string) => supplierPicture(`brandEngine/${file}`);
/**
 * The `.svga` entries are animations, which an ordinary image view can't draw; the `.jpg` and
 * `.png` ones are still pictures. Changing a file's type here therefore also concerns the view
 * that shows it.
 */
export const hubPictures = {
  ground: hub('bg.jpg'),
  top: hub('upper.png'),
  banner: hub('megabit_terminal.png'),
  data: hub('bottom_data_bg_new_app.png'),
  centre: hub('middle_logo.svga'),
  cover: hub('cover.svga'),
  marketing: hub('marketing.svga'),
  figures: hub('data_window.svga'),
  service: hub('service.svga'),
  goods: hub('commodity_management.svga'),
};
