import { device } from './device';
import { keyboardEdge } from './keyboard';
import { isInFront } from './modules/activity';
import { frontDialog } from './modules/dialogs';
import { sightOf, viewAt } from './renderer/places';
import { isScaled } from './renderer/text';
import { root } from './renderer/tree';
import {
  ancestorsOf,
  type Box,
  isField,
  isScroll,
  isText,
  isWithin,
  pageOf,
  propsOf,
  type View,
  within,
  wordsOf,
} from './renderer/view';

/** Texts are compared without differences in their blanks. */
const trim = (text: string) => text.replace(/\s+/g, ' ').trim();

const textOf = ({ node }: View) => (node ? trim(wordsOf(node)) : '');
const labelOf = (view: View) => trim(propsOf(view).accessibilityLabel ?? '');

/** The name of a view. For a field it is the label, or else the placeholder. */
export function nameOf(view: View): string {
  if (isField(view)) return labelOf(view) || trim(propsOf(view).placeholder ?? '');
  return labelOf(view) || textOf(view);
}
const roleOf = (view: View) => {
  const { role, accessibilityRole } = propsOf(view);
  return isField(view) ? 'field' : (role ?? accessibilityRole);
};

/** All views, or none while another app is in front. */
const everything = () => (isInFront() ? [...within(root)] : []);

/** Without a role, only texts and views with a label of their own are searched. */
const isNamed = (view: View) =>
  isText(view) || view.name === 'RCTVirtualText' || Boolean(propsOf(view).accessibilityLabel);

export function* named(name: string | RegExp, role?: string): Generator<View> {
  for (const view of everything()) {
    if (role ? roleOf(view) !== role : !isNamed(view)) continue;
    const names = [nameOf(view), textOf(view)];
    if (names.some((one) => (name instanceof RegExp ? name.test(one) : one === trim(name))))
      yield view;
  }
}

export const fields = () => everything().filter(isField);

/** The visible buttons that don't scroll with the page, such as the one that submits it. */
export const barButtons = () =>
  everything().filter(
    (view) =>
      roleOf(view) === 'button' && seen(view) && ![...ancestorsOf(view)].some((at) => isScroll(at)),
  );

/**
 * Texts that can't be read well: without any width, under the clock, or growing with the owner's font size,
 * for which no page has room.
 */
export const unreadable = () =>
  everything()
    .filter((view) => isText(view) && (isSqueezed(view) || isUnderClock(view) || isGrown(view)))
    .map(textOf)
    .filter(Boolean);

const isGrown = ({ node }: View) => node !== undefined && isScaled(node);
const isSqueezed = ({ box }: View) => box?.width === 0 && box.height > 0;

function isUnderClock(view: View) {
  const box = sightOf(view, { x: 0, y: 0, width: device.width, height: device.height });
  return box !== undefined && middleOf(box)[1] < TOP;
}

/** The part of the screen between the clock and the keyboard. */
const screen = (): Box => ({ x: 0, y: TOP, width: device.width, height: keyboardEdge() - TOP });
const TOP = device.insets.top;

/** The visible part of a view, unless something covers its middle. */
export function seen(view: View): Box | undefined {
  const box = sightOf(view, screen());
  const met = box && viewAt(root, ...middleOf(box), 'eye');
  return met && (isWithin(met, view) || isWithin(view, met)) ? box : undefined;
}
export const middleOf = ({ x, y, width, height }: Box) => [x + width / 2, y + height / 2] as const;

/** The visible texts, line by line. Those in fields are in brackets. */
export function read(): string {
  const lines = new Map<number, string[]>();
  for (const view of everything()) {
    const text = isField(view)
      ? `[${view.typed || nameOf(view)}]`
      : (pageOf(view) ?? (isText(view) && textOf(view)));
    const box = text && seen(view);
    if (!box) continue;
    const line = Math.round(box.y / 10);
    lines.set(line, [...(lines.get(line) ?? []), text]);
  }
  const words = [...lines].sort(([a], [b]) => a - b).map(([, line]) => line.join(' | '));
  return [...words, frontDialog()?.text].filter(Boolean).join('\n');
}
