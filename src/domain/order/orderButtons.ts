/** A button, or a text, in the bar below an order. */
export type OrderButton = {
  key: string;
  text: string;
  /** Filled with the primary colour: it stands at the right end. */
  isPrimary?: boolean;
  /** Without it the button is only a text. */
  onPress?: () => unknown;
};

const PLACES = 3;

/**
 * Three buttons are shown, the others go behind "更多". The primary button is always shown, as the last
 * one. An operation without a button counts as an entry, too.
 */
export function placeButtons(entries: readonly (OrderButton | undefined)[]): {
  shown: OrderButton[];
  more: OrderButton[];
} {
  const buttons = entries.filter((entry) => entry !== undefined);
  const places = entries.length <= PLACES ? buttons.length : PLACES;
  const shown = buttons.slice(0, places);
  const more = buttons.slice(places);
  shown.forEach((button, at) => {
    if (button.isPrimary) swap(shown, at, shown, shown.length - 1);
  });
  more.forEach((button, at) => {
    if (button.isPrimary) swap(more, at, shown, PLACES - 1);
  });
  return { shown, more: more.reverse() };
}

function swap(one: OrderButton[], at: number, other: OrderButton[], place: number) {
  const [first, second] = [one[at], other[place]];
  if (!first || !second) return;
  other[place] = first;
  one[at] = second;
}
