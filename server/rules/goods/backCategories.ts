import type { BackCategory } from '@/domain/supplier/goodsApi';
import { categories } from '../../data/goods';

type Node = BackCategory & { pid: number };

/**
 * The categories by which suppliers sort their goods: those of the buyers, extended to three levels. Goods
 * themselves only store the buyers' category.
 */
const all: Node[] = categories.map(({ id, name, parentId = 0 }) => ({ id, name, pid: parentId }));
for (const { id, pid, name } of all) {
  const level = backCategoryPath(pid).length + 1;
  if (level === 3 || all.some((each) => each.pid === id)) continue;
  all.push({ id: id * 100 + 1, pid: id, name: level === 1 ? `日常${name}` : `${name}类` });
}

export const backCategoriesBelow = (pid: number): BackCategory[] =>
  all.filter((each) => each.pid === pid).map(({ id, name }) => ({ id, name }));

/** A category and those above it, the top one first. */
export function backCategoryPath(id: number): BackCategory[] {
  const found = all.find((each) => each.id === id);
  return found ? [...backCategoryPath(found.pid), { id, name: found.name }] : [];
}

/** The three supplier categories of goods that have this buyers' category. */
export function backCategoriesOf(categoryId: number): BackCategory[] {
  const below = all.find(({ pid }) => pid === categoryId);
  return below ? backCategoriesOf(below.id) : backCategoryPath(categoryId);
}
