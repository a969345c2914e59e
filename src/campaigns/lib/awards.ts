/** A share of the task in per cent, and what it earns in yuan, as they were typed. */
export type AwardStep = { rateInput: string; moneyInput: string };

export const MOST_STEPS = 3;

export function awardFault(steps: readonly AwardStep[]): string | undefined {
  for (const { rateInput, moneyInput } of steps) {
    if (!(Number(rateInput) > 0)) return '任务奖励必须大于0%';
    if (!(Number(moneyInput) > 0)) return '奖励金额必须大于0';
  }
  return undefined;
}
