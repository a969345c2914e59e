import { readFileSync } from 'node:fs';
import path from 'node:path';

/** Pictures of the store that the client also has as its own. */
const ownNames: Record<string, string> = {
  'app-logo': 'logo',
  'no-collection': 'collect_empty',
  'no-messages': 'message_empty',
  'no-cities': 'area_empty',
  'no-areas': 'area_empty',
  'no-orders': 'order_empty',
  'no-stores': 'store_empty',
  'no-goods': 'goods_empty',
  'no-refunds': 'refund_empty',
  'no-categories': 'category_empty',
  'no-stock': 'inventory_empty',
  'no-activities': 'activity_empty',
};

export function appPicture(file: string): string | undefined {
  const name = ownNames[path.parse(file).name];
  return name && readFileSync(path.join(__dirname, `../../src/images/${name}.svg`), 'utf8');
}
