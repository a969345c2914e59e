/*
 * Finds the SVG text for a requested picture by its bare name, ignoring folder and extension.
 * Drawings from the code come first, then the client's own image files, directly or through
 * `ownNames`. The result is undefined if there is neither.
 */
import { existsSync, readFileSync } from 'node:fs';
import path from 'node:path';
import { drawings } from '@/images/drawings';

/** Pictures that the client has as its own, too, under another name. */
const ownNames: Record<string, string> = {
  'no-brands': 'goods_empty',
  'no-collection': 'collect_empty',
  'no-messages': 'message_empty',
  activity_goods_empty_new: 'activity_empty',
  category_empty_new: 'category_empty',
  city_empty: 'area_empty',
  'goods-empty_new': 'goods_empty',
  inventory_empty_new: 'inventory_empty',
  discount: 'member_discount',
  no_data_available: 'no_data',
  supplier_default_avatarV2: 'store_empty',
};

const drawn: Record<string, string> = {
  'app-logo': drawings.logo,
  navigation_button: drawings.navigation_button,
};

export function appPicture(file: string): string | undefined {
  const { name } = path.parse(file);
  // An SVG inside a page needs no namespace, but one served as a picture of its own does.
  const drawing = drawn[name]?.replace('<svg', '<svg xmlns="http://www.w3.org/2000/svg"');
  if (drawing) return drawing;
  const own = ownNames[name] ?? (/^\w+_empty$/.test(name) ? name : '');
  const source = path.join(__dirname, `../../src/images/${own}.svg`);
  return existsSync(source) ? readFileSync(source, 'utf8') : undefined;
}
