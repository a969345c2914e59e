/*
 * Joins the restocking menu from the platform's lists, the user's own list and the categories, in
 * this order. Lists and categories are separate records, so one can fail and be loaded again
 * without the other.
 */
import { requestUserCategoryTree } from '@/domain/goods/categoryTree';
import { readConfiguration } from '@/domain/service/configuration';
import type { Customer } from '@/domain/session/customer';
import type { Id } from '@/kernel/id';
import { useOnShow } from '@/kernel/page';
import { useCommonData } from '@/kernel/store';
import { useRecord } from '@/kernel/useRecord';
import { type Level, MY_LIST, toLevel } from './levels';
import { recommendIcon, smartRecommend, todayDiscountIcon, usualBuyIcon } from './pictures';

/**
 * Matched to the lists by position: a fourth list gets no icon.
 */
const ICONS = [todayDiscountIcon, recommendIcon, smartRecommend];
const OWN: Level = { id: MY_LIST, title: '我的清单', icon: usualBuyIcon };

/**
 * The entries of the restocking menu, with the categories of the user or of a salesman's customer.
 * What could not be loaded is asked for at the next show.
 */
export function useLevels(operatorId: Id, customer?: Customer): readonly Level[] {
  const ownId = useCommonData(({ user }) => user?.id);
  // A customer's id goes before that of the signed-in user.
  const userId = customer?.buyerId ?? ownId;
  const lists = useRecord(loadLists, []);
  // Until both ids are known there is nothing to ask for, and the part is empty.
  const categories = useRecord(
    () => (userId && operatorId ? loadCategories(userId, operatorId) : []),
    [userId, operatorId],
  );
  useOnShow(() => {
    for (const part of [lists, categories]) if (part.failure) part.reload();
  });
  // Only the first loading of the lists holds the menu back; otherwise the own list would stand
  // first for a moment. Categories are added when they come.
  const isLoading = lists.loading && !lists.value;
  return isLoading ? [] : [...(lists.value ?? []), OWN, ...(categories.value ?? [])];
}

async function loadLists(): Promise<Level[]> {
  const { common_activity } = await readConfiguration({
    common_activity: [] as { name: string; commonType: string }[],
  });
  return common_activity.map(({ name, commonType }, at) => ({
    id: commonType,
    title: name,
    icon: ICONS[at],
  }));
}

async function loadCategories(userId: Id, operatorId: Id): Promise<Level[]> {
  const tree = await requestUserCategoryTree(userId, operatorId);
  return (tree?.result?.operatorCategoryWithChildrenInfoList ?? []).map(toLevel);
}
