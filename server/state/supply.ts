import type { Goods } from '../data/types';

/** What a supplier has changed since operators listed his goods. */
type Edit = {
  goods: Goods;
  /** Operators whose shops still see the former ones. */
  operatorIds: Set<number>;
  /** SKUs with another price: the others keep what each operator takes for them. */
  newPrices: Set<number>;
};

/** What suppliers and regional operators have still to settle about goods. */
export type SupplyState = {
  edits: Map<number, Edit>;
  /** Releases to which the operator has still to agree. */
  releases: { itemId: number; operatorId: number }[];
  /** Stock below which a supplier wants to know, by operator and SKU: "1001-200001". */
  stockWarnings: Map<string, number>;
};

export const createSupply = (): SupplyState => ({
  edits: new Map(),
  releases: [],
  stockWarnings: new Map(),
});
