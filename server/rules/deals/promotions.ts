import type { Promotion, Step } from '../../data/deals';
import type { Warehouse } from '../../data/types';
import { counts, leftOf, type QuotedLine, takeOff } from '../carts/lines';

/** A promotion, and the lines that count for it together. */
export type PromotionGroup = {
  promotion: Promotion;
  /** Only for shop promotions, which count the goods of each warehouse apart. */
  warehouse?: Warehouse;
  lineIds: number[];
  isReached: boolean;
  /** The highest step that is reached, else the first one. */
  step: Step;
  off: number;
};

/**
 * Takes the reached promotions off the lines: shop promotions first, then cross-shop ones. A line joins one
 * of each: the one that its buyer chose; else one whose gifts he takes, unless he chose that for other lines;
 * else the reached one that saves most; else the first.
 */
export function applyPromotions(
  lines: QuotedLine[],
  giftsOf: ReadonlySet<number | undefined>,
): PromotionGroup[] {
  const named = new Set(lines.map(({ promotionId }) => promotionId));
  const worth = ({ promotion: { id }, off }: PromotionGroup) =>
    giftsOf.has(id) && !named.has(id) ? Infinity : off;
  const better = (one: PromotionGroup, other: PromotionGroup) =>
    worth(other) > worth(one) ? other : one;
  const groups: PromotionGroup[] = [];
  for (const scope of ['shop', 'crossShop'] as const) {
    let open = lines;
    for (;;) {
      const reached = gather(open, (line) => joinable(line, scope)).filter(
        (each) => each.isReached,
      );
      if (!reached.length) break;
      const best = reached.reduce(better);
      groups.push(best);
      const isIn = ({ id }: QuotedLine) => best.lineIds.includes(id);
      takeOff(open.filter(isIn).filter(counts), 'promotions', best.off);
      open = open.filter((line) => !isIn(line));
    }
    groups.push(...gather(open, (line) => joinable(line, scope).slice(0, 1)));
  }
  return groups;
}

/** The promotion that a line counts for: its shop promotion before a cross-shop one, or that of `scope`. */
export const groupOf = (groups: PromotionGroup[], line: QuotedLine, scope?: Promotion['scope']) =>
  groups.find(
    ({ promotion, lineIds }) =>
      (!scope || promotion.scope === scope) &&
      line.promotions.includes(promotion) &&
      lineIds.includes(line.id),
  );

function joinable(line: QuotedLine, scope: Promotion['scope']) {
  const candidates = line.promotions.filter((promotion) => promotion.scope === scope);
  const chosen = candidates.find(({ id }) => id === line.promotionId);
  return chosen ? [chosen] : candidates;
}

/** Groups lines by the promotions that they may join; shop promotions also by warehouse. */
function gather(lines: QuotedLine[], promotionsOf: (line: QuotedLine) => Promotion[]) {
  const together = new Map<string, { promotion: Promotion; members: QuotedLine[] }>();
  for (const line of lines)
    for (const promotion of promotionsOf(line)) {
      const key = `${promotion.id} ${promotion.scope === 'shop' ? line.warehouse.code : ''}`;
      const group = together.get(key) ?? { promotion, members: [] };
      group.members.push(line);
      together.set(key, group);
    }
  return [...together.values()].map(({ promotion, members }): PromotionGroup => {
    const counted = members.filter(counts);
    return {
      promotion,
      warehouse: promotion.scope === 'shop' ? members[0]?.warehouse : undefined,
      lineIds: members.map(({ id }) => id),
      ...reckon(promotion, leftOf(counted), piecesIn(counted)),
    };
  });
}

const piecesIn = (lines: QuotedLine[]) => lines.reduce((sum, { quantity }) => sum + quantity, 0);

function reckon({ key, steps }: Promotion, worth: number, pieces: number) {
  const lacks = ({ fee, quantity }: Step) =>
    quantity ? Math.max(0, quantity - pieces) : Math.max(0, (fee ?? 0) - worth);
  const at = steps.findLastIndex((step) => pieces > 0 && lacks(step) === 0);
  const step = steps[Math.max(0, at)] ?? {};
  const times = key === 'per.deduction' && step.fee ? Math.floor(worth / step.fee) : 1;
  const percentOff = step.percent ? Math.floor((worth * (100 - step.percent)) / 100) : 0;
  const off = at < 0 ? 0 : Math.min(worth, (step.off ?? 0) * times + percentOff);
  return { isReached: at >= 0, step, off };
}
