import type { AttributeGroup, SkuAttribute } from '@/domain/goods/types';

/** The chosen value of each attribute, by the attribute's name. */
export type Choice = Readonly<Record<string, string>>;

type Sku = { attributes?: SkuAttribute[] | null };
type Value = Pick<SkuAttribute, 'attrKey' | 'attrVal'>;

/** Names one value of one attribute, in lists of what can be had. */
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
 * The values that some SKU has together with all that is chosen of the other attributes. `skus` are
 * those that can be had.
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
 * What a tap on an open value leads to. A chosen one stays, unless it stands in the way of others:
 * where two SKUs differ in two values, nobody could get from one to the other.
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
