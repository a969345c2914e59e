import type { Id } from '@/kernel/id';
import { request } from '@/kernel/request';

/** One of an operator's own categories, with those beneath it. */
export type OperatorCategoryNode = {
  operatorCategoryInfo: { id: number; pid?: number; name: string; logo?: string | null };
  /** Missing on the lowest level. */
  childrenList?: OperatorCategoryNode[] | null;
};

export type UserCategoryTree = {
  result?: { operatorCategoryWithChildrenInfoList?: OperatorCategoryNode[] | null } | null;
};

export const requestUserCategoryTree = (userId: Id, operatorId: Id) =>
  request<UserCategoryTree | null>('/api/item/operator/category/binding/user-category-tree', {
    data: { userId, operatorId },
  });
