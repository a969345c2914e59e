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
  /** Of the first line; without it all pieces of all lines. */
  quantity?: number;
  /** How far it has come on its road. */
  steps?: number;
  id?: number;
  notes?: string;
  pictures?: string[];
};

/** What a shop has claimed of an order that it has received, and how far both sides have gone. */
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
  // Spread over the time since the goods came.
  const from = order.parcels[0]?.receivedAt ?? order.placedAt;
  const at = (step: number) => from + ((state.startedAt - from) * (step + 1)) / (steps + 2);
  const claimed = openClaim(state, order, kind, asked, { reason, ...more }, at(0));
  for (let step = 1; step <= steps; step++) takeFurther(state, claimed, at(step));
  return claimed;
}

/** One step further, by whoever it waits for. */
export function takeFurther(state: PlatformState, claimed: Claim, now = Date.now()) {
  const status = claimStatusOf(claimed);
  if (status === 120)
    sendBack(state, claimed, { courier: 'YTO', trackingNumber: `YT${claimed.id}` }, now);
  else if (status === 200) confirmReplacement(state, claimed, now);
  else answerClaim(state, claimed, 'next', undefined, now);
}
