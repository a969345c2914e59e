/*
 * Flattens the platform's nested cart into one list of rows, with separate lists of the valid and
 * the invalid lines. `layOut` creates these arrays, and the helpers push to them as they walk the
 * groups, so the order of their calls is the order of the rows. Each valid line is copied with the
 * promotions and the shop of its groups; that one copy then stands in its own row, in the rows of
 * its shop and promotions, and in `validLines`. The functions at the end look lines up and tell
 * which can join an easy order.
 */
import type {
  CartCrossShopGroup,
  CartLine,
  CartLineGroup,
  CartPromotion,
  CartRoot,
  CartShopPromotionGroup,
  CartWarehouse,
  CartWarehouseGroup,
} from '@/domain/buying/types';
import type { EasyOrder } from '../api';

/** A line with the promotions and the shop of the groups that it is in. */
export type PlacedLine = CartLine & {
  /** The shop's promotion that counts this line. */
  groupActivityData?: CartPromotion;
  /** The promotion over several shops that counts it. */
  crossActivity?: CartPromotion;
  /** The operator's warehouse, or the supplier's shop. */
  cartShop?: Partial<CartWarehouse>;
  isInCrossActivity?: boolean;
};

/** A row of the cart page. */
export type CartRow = { id: string } & (
  | {
      kind: 'promotion';
      promotion: CartPromotion;
      /** The lines that the promotion counts. */
      lines: PlacedLine[];
      isCrossActivity: boolean;
    }
  | { kind: 'gift'; gift: CartLine }
  | {
      kind: 'shop';
      group: CartWarehouseGroup;
      lines: PlacedLine[];
      /**
       * Position among all siblings decides, so this is false for a shop that follows a cross-shop
       * promotion in its group.
       */
      isFirst: boolean;
      isInCrossActivity: boolean;
    }
  | { kind: 'line'; line: PlacedLine }
  | { kind: 'invalidHeader' }
  | { kind: 'invalidLine'; line: CartLine }
  | { kind: 'divider' | 'end' }
);

export type CartTree = { rows: CartRow[]; validLines: PlacedLine[]; invalidLines: CartLine[] };

/** Lays the server's tree out as rows, in its order. */
export function layOut(root: CartRoot | null | undefined): CartTree {
  const tree: CartTree = { rows: [], validLines: [], invalidLines: [] };
  for (const group of root?.childGroups ?? []) {
    if (group.groupType === 'INVALID') addInvalid(tree, group.childGroups ?? []);
    else
      group.childGroups?.forEach((child, at) => {
        if (child.groupType === 'ACTIVITY') addCrossActivity(tree, child);
        else addShop(tree, child, at === 0);
      });
  }
  return tree;
}

function addInvalid({ rows, invalidLines }: CartTree, groups: CartLineGroup[]) {
  if (!groups.length) return;
  rows.push({ kind: 'invalidHeader', id: 'invalid' });
  for (const { cartLine: line } of groups) {
    invalidLines.push(line);
    rows.push({ kind: 'invalidLine', id: `line ${line.cartLineId}`, line });
  }
  rows.push({ kind: 'end', id: 'invalid end' });
}

function addCrossActivity(tree: CartTree, { promotion, childGroups }: CartCrossShopGroup) {
  // The promotion's row takes this array while it is still empty; the loop below fills the same
  // array, so it must be pushed to and not replaced.
  const lines: PlacedLine[] = [];
  const id = `cross ${promotion.activityId}`;
  tree.rows.push(
    { kind: 'promotion', id, promotion, lines, isCrossActivity: true },
    ...giftRows(promotion, id),
  );
  childGroups.forEach((group, at) => {
    lines.push(...addShop(tree, group, at === 0, promotion));
  });
}

function addShop(
  tree: CartTree,
  group: CartWarehouseGroup,
  isFirst: boolean,
  crossActivity?: CartPromotion,
): PlacedLine[] {
  const { warehouse, shopInfos } = group;
  // Without a warehouse of the operator's own, the first shop stands in; if there is none either,
  // this is an empty object, which `cannotJoin` counts as a supplier's.
  const cartShop = warehouse?.isSelfSupport ? warehouse : { ...shopInfos?.[0] };
  const isInCrossActivity = Boolean(crossActivity);
  // The promotion's id keeps the rows apart when one warehouse stands both in a promotion over
  // shops and outside it: "2 own" against " own", with a leading space.
  const key = `${crossActivity?.activityId ?? ''} ${warehouse?.warehouseCode ?? shopInfos?.[0]?.shopId}`;
  const lines: PlacedLine[] = [];
  const place = ({ cartLine }: CartLineGroup, groupActivityData?: CartPromotion) => {
    const line = { ...cartLine, groupActivityData, crossActivity, cartShop, isInCrossActivity };
    lines.push(line);
    return line;
  };

  tree.rows.push({ kind: 'shop', id: `shop ${key}`, group, lines, isFirst, isInCrossActivity });
  group.childGroups.forEach((child, at) => {
    if (child.groupType === 'ACTIVITY') {
      addShopPromotion(tree, child, place, `promotion ${key} ${child.promotion.activityId}`);
      return;
    }
    const line = place(child);
    const lineId = `line ${line.cartLineId}`;
    // For the first child, index -1 gives undefined, so a divider only comes between a promotion
    // and a plain line right after it.
    if (group.childGroups[at - 1]?.groupType === 'ACTIVITY')
      tree.rows.push({ kind: 'divider', id: `before ${lineId}` });
    tree.rows.push({ kind: 'line', id: lineId, line });
  });
  tree.rows.push({ kind: 'end', id: `end ${key}` });
  tree.validLines.push(...lines);
  return lines;
}

function addShopPromotion(
  { rows }: CartTree,
  { promotion, childGroups }: CartShopPromotionGroup,
  place: (group: CartLineGroup, promotion: CartPromotion) => PlacedLine,
  id: string,
) {
  // Placing also adds the lines to the shop's list, so each child must be placed just once and in
  // order.
  const lines = childGroups.map((child) => place(child, promotion));
  rows.push(
    { kind: 'promotion', id, promotion, lines, isCrossActivity: false },
    ...giftRows(promotion, id),
    ...lines.map((line): CartRow => ({ kind: 'line', id: `line ${line.cartLineId}`, line })),
  );
}

const giftRows = ({ selectedGiftCartLines }: CartPromotion, groupId: string): CartRow[] =>
  (selectedGiftCartLines ?? []).map((gift) => ({
    kind: 'gift',
    id: `gift ${groupId} ${gift.cartLineId}`,
    gift,
  }));

/** Whether a line can't be ordered with the easy order: a supplier's can't, nor can what is in it already. */
export const cannotJoin = (line: PlacedLine, easySkuIds: ReadonlySet<number>): boolean =>
  !line.cartShop?.isSelfSupport || easySkuIds.has(line.skuId);

export const skuIdsOf = (easyOrder: EasyOrder | undefined): ReadonlySet<number> =>
  new Set(easyOrder?.orderLines.map(({ skuInfo }) => skuInfo.skuId));

export const lineIn = ({ validLines }: CartTree, cartLineId: number): PlacedLine | undefined =>
  validLines.find((line) => line.cartLineId === cartLineId);
