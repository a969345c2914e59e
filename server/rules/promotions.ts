import type { Promotion, Step } from '../data/deals';
import type { Warehouse } from '../data/types';
import { counts, leftOf, type QuotedLine, takeOff } from './lines';

/** A promotion and the lines that it counts together. */
export type PromotionGroup = {
  promotion: Promotion;
  /** Of a promotion that counts the goods of one warehouse. */
  warehouse?: Warehouse;
  lineIds: number[];
  isReached: boolean;
  /** The step that is reached, else the first one. */
  step: Step;
  /** What the next step still lacks: fen, or pieces. */
  missing: number;
  off: number;
};

/** Takes the reached promotions off the lines: each shop's own ones first, then those over all. */
export function applyPromotions(lines: QuotedLine[]): PromotionGroup[] {
  const groups: PromotionGroup[] = [];
  for (const scope of ['shop', 'crossShop'] as const) {
    const together = new Map<string, { promotion: Promotion; members: QuotedLine[] }>();
    for (const line of lines) {
      const promotion = promotionFor(line, scope);
      if (!promotion) continue;
      const key = `${promotion.id} ${scope === 'shop' ? line.warehouse.code : ''}`;
      const group = together.get(key) ?? { promotion, members: [] };
      group.members.push(line);
      together.set(key, group);
    }
    for (const { promotion, members } of together.values()) {
      const counted = members.filter(counts);
      const { off, ...reached } = reckon(promotion, leftOf(counted), piecesIn(counted));
      takeOff(counted, 'promotions', off);
      groups.push({
        promotion,
        warehouse: scope === 'shop' ? members[0]?.warehouse : undefined,
        lineIds: members.map(({ id }) => id),
        off,
        ...reached,
      });
    }
  }
  return groups;
}

/** A line joins one promotion of its shop, the chosen or the first one, and one over all shops. */
export function promotionFor(line: QuotedLine, scope: Promotion['scope']) {
  const candidates = line.promotions.filter((promotion) => promotion.scope === scope);
  return candidates.find(({ id }) => id === line.promotionId) ?? candidates[0];
}

const piecesIn = (lines: QuotedLine[]) => lines.reduce((sum, { quantity }) => sum + quantity, 0);

function reckon({ key, steps }: Promotion, worth: number, pieces: number) {
  const lacks = ({ fee, quantity }: Step) =>
    quantity ? Math.max(0, quantity - pieces) : Math.max(0, (fee ?? 0) - worth);
  const at = steps.findLastIndex((step) => pieces > 0 && lacks(step) === 0);
  const step = steps[Math.max(0, at)] ?? {};
  const next = steps[at + 1];
  const times = key === 'per.deduction' && step.fee ? Math.floor(worth / step.fee) : 1;
  const percentOff = step.percent ? Math.floor((worth * (100 - step.percent)) / 100) : 0;
  const off = at < 0 ? 0 : Math.min(worth, (step.off ?? 0) * times + percentOff);
  return { isReached: at >= 0, step, missing: next ? lacks(next) : 0, off };
}
