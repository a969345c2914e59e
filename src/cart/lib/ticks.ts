import type { CartTree } from './cartTree';

/** Ticks by `cartLineId`, until the platform has answered; `isAll`: set by the box "全选". */
export type Ticks = ReadonlyMap<number, { readonly checked: boolean; readonly isAll: boolean }>;

/** The ticks for the next call, which can only tick or only untick: those that set the same as the first. */
export function ticksToSend({ tree, ticks }: { tree: CartTree; ticks: Ticks }) {
  const [first] = ticks.values();
  const sent: Ticks = new Map([...ticks].filter(([, { checked }]) => checked === first?.checked));
  const isWhole =
    sent.size === tree.validLines.length && [...sent.values()].every(({ isAll }) => isAll);
  return { sent, checked: Boolean(first?.checked), cartLineIds: isWhole ? [] : [...sent.keys()] };
}

/** The ticks that still wait once `sent` is answered: those tapped again meanwhile. */
export const ticksAfter = (sent: Ticks, ticks: Ticks): Ticks =>
  new Map([...ticks].filter(([id, tick]) => tick !== sent.get(id)));
