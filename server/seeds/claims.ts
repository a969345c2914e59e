import type { ReasonKey } from '@/aftersale/constants';
import { claimStatusOf } from '../rules/aftersale/claimStatus';
import {
  answerClaim,
  confirmReplacement,
  offersFor,
  openClaim,
  sendBack,
} from '../rules/aftersale/claims';
import type { PlatformState } from '../state';
import type { Claim } from '../state/claims';
import type { Placed } from './place';

type Claiming = {
  kind?: ReasonKey;
  /** Pieces of the first line; without it, all pieces of all lines. */
  quantity?: number;
  /** How many steps the claim has taken. */
  steps?: number;
  id?: number;
  notes?: string;
  pictures?: string[];
};

/** Makes a claim for an order that was received, and takes it some steps further. */
export function claim(
  state: PlatformState,
  { order }: Placed,
  { kind = 'return', quantity, steps = 0, ...more }: Claiming,
): Claim {
  const lines = order.lines.filter(({ giftOf }) => !giftOf);
  const [reason = ''] = offersFor(state, lines)[kind] ?? [];
  const asked = (quantity ? lines.slice(0, 1) : lines).map((line) => ({
    lineId: line.id,
    quantity: quantity ?? line.quantity,
  }));
  // The steps are spread over the time since the goods came.
  const from = order.parcels[0]?.receivedAt ?? order.placedAt;
  const at = (step: number) => from + ((state.startedAt - from) * (step + 1)) / (steps + 2);
  const claimed = openClaim(state, order, kind, asked, { reason, ...more }, at(0));
  for (let step = 1; step <= steps; step++) takeFurther(state, claimed, at(step));
  return claimed;
}

/** Takes a claim one step further, for the shop or the merchant, whoever has to act. */
export function takeFurther(state: PlatformState, claimed: Claim, now = Date.now()) {
  const status = claimStatusOf(claimed);
  if (status === 120)
    sendBack(state, claimed, { courier: 'YTO', trackingNumber: `YT${claimed.id}` }, now);
  else if (status === 200) confirmReplacement(state, claimed, now);
  else answerClaim(state, claimed, 'next', undefined, now);
}
