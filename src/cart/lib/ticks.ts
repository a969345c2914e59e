import type { CartTree } from './cartTree';

/** By line, until the platform has answered; `isAll` came from the box for the whole cart. */
export type Ticks = ReadonlyMap<number, { readonly checked: boolean; readonly isAll: boolean }>;

/** What the next call sets: of the ticks that wait, all that are to be as the first one. */
export function ticksToSend({ tree, ticks }: { tree: CartTree; ticks: Ticks }) {
  const [first] = ticks.values();
  const sent: Ticks = new Map([...ticks].filter(([, { checked }]) => checked === first?.checked));
  const isWhole =
    sent.size === tree.validLines.length && [...sent.values()].every(({ isAll }) => isAll);
  return { sent, checked: Boolean(first?.checked), cartLineIds: isWhole ? [] : [...sent.keys()] };
}

/** What still waits once `sent` is answered: what was tapped again meanwhile. */
export const ticksAfter = (sent: Ticks, ticks: Ticks): Ticks =>
  new Map([...ticks].filter(([id, tick]) => tick !== sent.get(id)));
