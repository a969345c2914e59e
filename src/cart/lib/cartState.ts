import type { CartLine, CartRenderData } from '@/domain/buying/types';
import type { EasyOrder } from '../api';
import { type CartTree, cannotJoin, layOut, type PlacedLine, skuIdsOf } from './cartTree';
import type { Wishes } from './quantities';
import type { Ticks } from './ticks';

export type CartState = {
  /** The newest cart; it stays when a call fails. */
  data?: CartRenderData;
  tree: CartTree;
  /** Why there is no cart to show. */
  failure?: unknown;
  /** Something is sent, and the page is covered until it is answered. */
  isBusy: boolean;
  /** What the user has changed and the platform has not confirmed yet, by line. */
  ticks: Ticks;
  quantities: Wishes;
  /** The user chooses lines to remove: they are in `selected`, and no tick is sent. */
  isEdit: boolean;
  selected: ReadonlySet<number>;
  easyOrder?: EasyOrder;
  /** The easy order joins this checkout. */
  easyOrderChecked: boolean;
};

export const NO_CART: CartState = {
  tree: layOut(null),
  isBusy: false,
  ticks: new Map(),
  quantities: new Map(),
  isEdit: false,
  selected: new Set(),
  easyOrderChecked: false,
};

export type Ticked = Pick<CartLine, 'cartLineId' | 'checked'>;

/** Whether a line goes into the order. */
export const isChosen = ({ ticks }: CartState, { cartLineId, checked }: Ticked): boolean =>
  (ticks.get(cartLineId) ?? { checked }).checked;

/** Whether a line's box is ticked: for the order or, in edit mode, for removal. */
export const isTicked = (state: CartState, line: Ticked): boolean =>
  state.isEdit ? state.selected.has(line.cartLineId) : isChosen(state, line);

/** `selected` after these lines were ticked or unticked. */
export function selectedWith(
  { selected }: CartState,
  lines: readonly Ticked[],
  isSelected: boolean,
): ReadonlySet<number> {
  const left = new Set(selected);
  for (const { cartLineId } of lines)
    if (isSelected) left.add(cartLineId);
    else left.delete(cartLineId);
  return left;
}

/** The ticked lines that can't be ordered with the easy order, if that joins. */
export function apartFromEasyOrder({ tree, easyOrder, easyOrderChecked }: CartState): PlacedLine[] {
  if (!easyOrder || !easyOrderChecked) return [];
  const skuIds = skuIdsOf(easyOrder);
  return tree.validLines.filter((line) => line.checked && cannotJoin(line, skuIds));
}

/** Why lines can't be touched while the easy order joins the checkout. */
export function refusalOf(
  { isEdit, easyOrder, easyOrderChecked }: CartState,
  lines: readonly PlacedLine[],
): string | undefined {
  if (isEdit || !easyOrderChecked || !easyOrder) return undefined;
  if (!lines.every(({ cartShop }) => cartShop?.isSelfSupport)) return '不支持此供应商商品补单';
  const joined = skuIdsOf(easyOrder);
  return lines.every(({ skuId }) => joined.has(skuId))
    ? '商品规格都已在待补单订单中，不能选择'
    : undefined;
}
