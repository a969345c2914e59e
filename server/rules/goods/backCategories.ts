import type { BackCategory } from '@/domain/supplier/goodsApi';
import { categories } from '../../data/goods';

type Node = BackCategory & { pid: number };

/**
 * By what suppliers sort their goods: the buyers' categories, with more below them until there are
 * three levels everywhere. Goods themselves stand in those of the buyers.
 */
const all: Node[] = categories.map(({ id, name, parentId = 0 }) => ({ id, name, pid: parentId }));
for (const { id, pid, name } of all) {
  const level = backCategoryPath(pid).length + 1;
  if (level === 3 || all.some((each) => each.pid === id)) continue;
  all.push({ id: id * 100 + 1, pid: id, name: level === 1 ? `日常${name}` : `${name}类` });
}

export const backCategoriesBelow = (pid: number): BackCategory[] =>
  all.filter((each) => each.pid === pid).map(({ id, name }) => ({ id, name }));

/** A category with all that lie above it, the first level first. */
export function backCategoryPath(id: number): BackCategory[] {
  const found = all.find((each) => each.id === id);
  return found ? [...backCategoryPath(found.pid), { id, name: found.name }] : [];
}

/** The three categories of goods. */
export function backCategoriesOf(categoryId: number): BackCategory[] {
  const below = all.find(({ pid }) => pid === categoryId);
  return below ? backCategoriesOf(below.id) : backCategoryPath(categoryId);
}
