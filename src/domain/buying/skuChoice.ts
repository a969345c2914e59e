import type { AttributeGroup, SkuAttribute } from '@/domain/goods/types';

/** The chosen value of each attribute, by the attribute's name. */
export type Choice = Readonly<Record<string, string>>;

type Sku = { attributes?: SkuAttribute[] | null };
type Value = Pick<SkuAttribute, 'attrKey' | 'attrVal'>;

/** Stands for one value of one attribute in lists of the values that can be chosen. */
export const pairText = ({ attrKey, attrVal }: Value): string => `${attrKey}:${attrVal}`;

export const isChosen = ({ attrKey, attrVal }: Value, choice: Choice): boolean =>
  choice[attrKey] === attrVal;

export const choiceOf = ({ attributes }: Sku): Choice =>
  Object.fromEntries((attributes ?? []).map(({ attrKey, attrVal }) => [attrKey, attrVal]));

const hasAll = (sku: Sku, choice: Choice) => {
  const own = choiceOf(sku);
  return Object.entries(choice).every(([name, value]) => own[name] === value);
};

/**
 * The values that can be chosen: some SKU has them together with the chosen values of all other
 * attributes. `skus` are those in stock.
 */
export const openValues = (
  groups: readonly AttributeGroup[],
  choice: Choice,
  skus: readonly Sku[],
): string[] =>
  groups
    .flatMap(({ skuAttributes }) => skuAttributes)
    .filter(({ attrKey, attrVal }) =>
      skus.some((sku) => hasAll(sku, { ...choice, [attrKey]: attrVal })),
    )
    .map(pairText);

/** The SKU with the chosen value of every attribute. */
export const findChosen = <Found extends Sku>(
  groups: readonly AttributeGroup[],
  choice: Choice,
  skus: readonly Found[],
): Found | undefined =>
  groups.every(({ attrKey }) => choice[attrKey] !== undefined)
    ? skus.find((sku) => hasAll(sku, choice))
    : undefined;

/** The choice without one of its values. */
export const withoutValue = (choice: Choice, { attrKey }: Value): Choice =>
  Object.fromEntries(Object.entries(choice).filter(([name]) => name !== attrKey));

/**
 * The choice after a tap on a value. A chosen value stays chosen, unless it keeps others from being
 * chosen: if two SKUs differ in two values, the buyer could not change from one to the other.
 */
export function choose(
  value: Value,
  groups: readonly AttributeGroup[],
  choice: Choice,
  skus: readonly Sku[],
): Choice {
  if (!isChosen(value, choice)) return { ...choice, [value.attrKey]: value.attrVal };
  const isInTheWay = openValues(groups, choice, skus).length < openValues(groups, {}, skus).length;
  return isInTheWay ? withoutValue(choice, value) : choice;
}
