import type { OperatorCategoryNode } from '@/domain/goods/categoryTree';

export type Category = { id: string; name: string; children: Category[] };

/** An entry of the restocking menu: a list of the platform, the user's own, or a category. */
export type Level = {
  /** The code by which the platform knows its list. */
  id: string;
  title: string;
  icon?: string;
  /** The categories below a category; missing for a list. */
  categories?: Category[];
};

/** What the restocking tab shows: a level, and for a category which one beneath it. */
export type Place = { level: string; category?: string; chip?: string };

export const MY_LIST = 'MY_LIST';
export const FIRST_LEVEL = 'FEATURED_DEAL';
const ALL = '全部';

/** The code with which the goods of a place are asked for. */
export const codeOf = ({ level, category, chip }: Place): string => chip ?? category ?? level;

const toCategory = ({
  operatorCategoryInfo: { id, name },
  childrenList,
}: OperatorCategoryNode): Category => ({
  id: String(id),
  name,
  children: (childrenList ?? []).map(toCategory),
});

export const toLevel = (node: OperatorCategoryNode): Level => {
  const { id, name, children } = toCategory(node);
  return { id, title: name, categories: children };
};

/** What the goods of a category can be narrowed to; the first one stands for all of them. */
export function chipsAt(levels: readonly Level[], { level, category }: Place): Category[] {
  const found = levels.find(({ id }) => id === level);
  if (!found?.categories) return [];
  const chosen = found.categories.find((each) => each.id === category);
  const { children = [] } = chosen ?? {};
  if (children[0]?.name === ALL) return children;
  return [{ id: chosen?.id ?? level, name: ALL, children: [] }, ...children];
}

/** A level opens with the first category beneath it. */
export function enterLevel({ id, categories }: Level): Place {
  const [first] = categories ?? [];
  return first ? enterCategory(id, first) : { level: id };
}

export const enterCategory = (level: string, { id }: Category): Place => ({ level, category: id });

/** The place that follows at the end of a list; undefined after the last one. */
export function placeAfter(levels: readonly Level[], place: Place): Place | undefined {
  const chips = chipsAt(levels, place);
  const at = chips.findIndex(({ id }) => id === codeOf(place));
  // The first chip has shown the goods of all others already.
  const chip = at > 0 ? chips[at + 1] : undefined;
  if (chip) return { ...place, chip: chip.id };

  const turn = levels.findIndex(({ id }) => id === place.level);
  const { categories = [] } = levels[turn] ?? {};
  const category = categories[categories.findIndex(({ id }) => id === place.category) + 1];
  if (place.category && category) return enterCategory(place.level, category);
  const level = levels[turn + 1];
  return turn >= 0 && level ? enterLevel(level) : undefined;
}
