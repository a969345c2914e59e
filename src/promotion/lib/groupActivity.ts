import { createContext, type RefObject, use } from 'react';
import { carryIntoLayers } from '@/components/overlay/layers';
import type { StepperHandle } from '@/domain/buying/QuantityStepper';
import type { GroupBuyGoods, ProductTeamworkInfo, TeamworkRecord } from '../api';

/** What the sheet of a group buy shares with the rows of its teams. */
export type GroupActivityContext = {
  selectedProduct: GroupBuyGoods;
  productTeamworkInfo: ProductTeamworkInfo;
  teamworkRecordList: TeamworkRecord[];
  productQuantity: number;
  selectProductQuantity: (quantity: number) => void;
  /** The field for the quantity, in which the user may still be typing when he taps a button. */
  stepper: RefObject<StepperHandle | null>;
  /** Joins a team; without one it starts a new one. */
  startGroupDeal: (team?: TeamworkRecord) => void;
};

const Context = carryIntoLayers(createContext<GroupActivityContext | undefined>(undefined));

export const GroupActivityProvider = Context;

export function useGroupActivityContext(): GroupActivityContext {
  const group = use(Context);
  if (!group) throw new Error('useGroupActivityContext needs a GroupActivityProvider above it');
  return group;
}
