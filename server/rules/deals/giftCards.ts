import type { PlatformState } from '../../state';
import { cardBalance } from '../money/balances';

/** A card is valid for a year after it was loaded. */
const LIFETIME = 365 * 24 * 3_600_000;

/** What a gift card was worth, what is left on it, and whether that can still be spent. */
export function readCard(state: Pick<PlatformState, 'cardMoves'>, cardId: number, now: number) {
  const loaded = state.cardMoves.find((move) => move.cardId === cardId);
  const startAt = loaded?.at ?? 0;
  const expiredAt = startAt + LIFETIME;
  const balance = cardBalance(state, cardId);
  const status = balance <= 0 ? 'used' : expiredAt <= now ? 'expired' : 'available';
  return { faceValue: loaded?.amount ?? 0, startAt, expiredAt, balance, status } as const;
}

export const cardNumber = (cardId: number) => `XH${cardId}`;
