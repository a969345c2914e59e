/*
 * Loads the teams of the goods that were tapped, holds what the open sheet needs, and hands an
 * order to the checkout when the user starts or joins a team. `choose` opens the sheet at once and
 * fills it when the answer arrives; until then `context` is undefined. `newest` goes up with each
 * opening and closing, so an answer that belongs to an earlier turn is dropped.
 */
import { useRef, useState } from 'react';
import { toast } from '@/components/overlay/toast';
import { getAddressFromStorage } from '@/domain/area/area';
import { getDivisionIdsString } from '@/domain/buying/api';
import type { StepperHandle } from '@/domain/buying/QuantityStepper';
import { fitQuantity } from '@/domain/buying/quantity';
import { ORDER_SOURCE } from '@/domain/checkout/api';
import { openPreOrder } from '@/domain/checkout/handOver';
import { useInFront } from '@/kernel/useInFront';
import { useSubmit } from '@/kernel/useSubmit';
import {
  type GroupBuyActivity,
  type GroupBuyGoods,
  getTeamworkDataByProduct,
  type ProductTeamworkInfo,
  type TeamworkRecord,
} from '../api';
import { groupBuyRules, whyNotGroupBuy } from './dealQuantity';
import type { GroupActivityContext } from './groupActivity';

type Chosen = {
  product: GroupBuyGoods;
  /** Undefined while it loads. */
  info?: ProductTeamworkInfo;
  teams: TeamworkRecord[];
  wanted?: number;
};

/** The goods of a group buy whose sheet is open, with their teams, and what starts or joins one. */
export function useGroupDeal(activity: GroupBuyActivity | undefined) {
  const [chosen, setChosen] = useState<Chosen>();
  const [isOpen, setOpen] = useState(false);
  const newest = useRef(0);
  const stepper = useRef<StepperHandle>(null);
  const isInFront = useInFront();

  const close = () => {
    // An answer still under way becomes stale here, so it can't fill a sheet that was closed
    // meanwhile.
    newest.current++;
    // The content stays while the sheet slides out.
    setOpen(false);
  };

  async function choose(product: GroupBuyGoods) {
    if (!activity) return;
    const turn = ++newest.current;
    // Replacing the whole object also drops `wanted`, so a quantity picked for one product isn't
    // carried over to the next.
    setChosen({ product, teams: [] });
    setOpen(true);
    const { id: activityId, operatorId } = activity;
    const answer = await getTeamworkDataByProduct({
      activityId,
      operatorId,
      skuId: product.skuId,
    }).catch(() => undefined);
    // The user has tapped other goods meanwhile.
    if (turn !== newest.current) return;
    // A failed request, an empty answer and a page that is no longer in front all end the same
    // way: the sheet closes again.
    if (!answer || !isInFront()) return close();
    const { teamworkRecordList, ...info } = answer;
    setChosen({ product, info, teams: teamworkRecordList ?? [] });
  }

  const info = chosen?.info;
  // `wanted` keeps what the user asked for, while this fitted number is the one passed on and
  // ordered. It is 0 until the rules are known from `info`.
  const quantity = info ? fitQuantity(chosen.wanted, groupBuyRules(info)).quantity : 0;

  const start = useSubmit(async (team?: TeamworkRecord) => {
    if (!activity || !chosen || !info) return;
    const reason = whyNotGroupBuy(info);
    if (reason) {
      toast.info(reason);
      return;
    }
    const { itemId, skuId } = chosen.product;
    const area = await getAddressFromStorage();
    close();
    openPreOrder('GROUP_BUYING', {
      operatorId: activity.operatorId,
      orderLineList: [
        {
          skuId,
          itemId,
          quantity,
          promotionTag: activity.promotionTag,
          marketingActivityId: activity.id,
          marketingActivityType: activity.activityType,
          ...(team && { teamworkId: team.id }),
        },
      ],
      orderSource: ORDER_SOURCE.pdp,
      divisionIds: getDivisionIdsString(area),
    });
  });

  const context: GroupActivityContext | undefined = chosen &&
    info && {
      selectedProduct: chosen.product,
      productTeamworkInfo: info,
      teamworkRecordList: chosen.teams,
      productQuantity: quantity,
      // Only `wanted` changes; the new quantity is then fitted to the rules on the next render.
      selectProductQuantity: (wanted) => setChosen({ ...chosen, wanted }),
      stepper,
      startGroupDeal: start,
    };
  return { isOpen, context, choose, close };
}
