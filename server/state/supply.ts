import type { Goods } from '../data/types';

/** Changes that a supplier has made to goods which operators already sell. */
type Edit = {
  goods: Goods;
  /** The operators whose shops still see the goods without the changes. */
  operatorIds: Set<number>;
  /** The SKUs whose price has changed. For the others, each operator keeps his own price. */
  newPrices: Set<number>;
};

/** What is still open between suppliers and operators. */
export type SupplyState = {
  edits: Map<number, Edit>;
  /** Goods that were offered to an operator who hasn't answered yet. */
  releases: { itemId: number; operatorId: number }[];
  /** The stock below which a supplier wants a warning, by operator and SKU: "1001-200001". */
  stockWarnings: Map<string, number>;
};

export const createSupply = (): SupplyState => ({
  edits: new Map(),
  releases: [],
  stockWarnings: new Map(),
});
