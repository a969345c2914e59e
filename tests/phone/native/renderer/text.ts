import { device } from '../device';
import { isText, type ShadowNode } from './view';

/**
 * A piece of text, to measure how much room it takes. Android asks the fonts; here a rule comes within a few
 * points: Chinese characters are square, and their lines higher than Latin ones.
 */
type Run = { text: string; size: number; line?: number; isFixed?: boolean };
type Inline = { width: number; height: number };

const FONT_SIZE = 14;
const FIRST: Run = { text: '', size: FONT_SIZE };
const LATIN_LINE = 1.172;
const CHINESE_LINE = 1.448;
const CHINESE = '\u2e80';

function widthOf(sign: string, size: number): number {
  if (sign >= CHINESE) return size;
  if (sign > '\x7f') return size * 0.6;
  if (/[ilj.,:;'!|()[\] ]/.test(sign)) return size * 0.28;
  if (/[mwMW@%]/.test(sign)) return size * 0.85;
  return size * (/[A-Z]/.test(sign) ? 0.65 : 0.55);
}

/** Applies the owner's font size, unless the app forbids it for this text. TextAttributeProps.kt. */
function scaled(run: Run): Run {
  const factor = run.isFixed ? 1 : device.fontScale;
  return { ...run, size: run.size * factor, line: run.line && run.line * factor };
}

/** Splits a text into pieces of one size, and the views inside it. */
function runsOf({ view, props, children }: ShadowNode, outer: Run): (Run | Inline)[] {
  if (view.name === 'RCTRawText') return [scaled({ ...outer, text: String(props.text ?? '') })];
  if (!isText(view) && view.name !== 'RCTVirtualText')
    return [{ width: Number(props.width) || 0, height: Number(props.height) || 0 }];
  const own = {
    ...outer,
    size: props.fontSize ?? outer.size,
    line: props.lineHeight ?? outer.line,
    isFixed: props.allowFontScaling === undefined ? outer.isFixed : !props.allowFontScaling,
  };
  return children.flatMap((child) => runsOf(child, own));
}

/** Whether a part of the text follows the owner's font size. */
export const isScaled = (node: ShadowNode): boolean =>
  runsOf(node, FIRST).some((run) => 'text' in run && run.text && !run.isFixed);

export const measureText = (node: ShadowNode, limit: number) =>
  measure(runsOf(node, FIRST), limit, node.props.numberOfLines);

/** The size of a field depends on its text. A field of one line scrolls instead. */
export function measureField({ view, props }: ShadowNode, limit: number) {
  const text = view.typed || props.placeholder || ' ';
  const isFixed = props.allowFontScaling === false;
  const run = scaled({ text, size: props.fontSize ?? FONT_SIZE, line: props.lineHeight, isFixed });
  const { width, height } = measure([run], props.multiline ? limit : Number.POSITIVE_INFINITY);
  return { width: Math.min(width, limit), height };
}

function measure(runs: (Run | Inline)[], limit: number, most?: number) {
  let [x, widest, lines, height, tallest] = [0, 0, 0, 0, 0];
  const endLine = () => {
    widest = Math.max(widest, x);
    lines++;
    if (!most || lines <= most) height += tallest;
    x = 0;
  };
  const put = (width: number) => {
    // Starts a new line, unless the piece is too wide for any line.
    if (x > 0 && x + width > limit + 0.01) endLine();
    x += width;
  };
  for (const run of runs) {
    if ('width' in run) {
      tallest = Math.max(tallest, run.height);
      put(run.width);
      continue;
    }
    tallest = Math.max(tallest, run.line ?? run.size * LATIN_LINE);
    for (const sign of run.text) {
      if (!run.line && sign >= CHINESE) tallest = Math.max(tallest, run.size * CHINESE_LINE);
      if (sign === '\n') endLine();
      else put(widthOf(sign, run.size));
    }
  }
  endLine();
  return { width: Math.min(Math.ceil(widest), limit), height: Math.ceil(height), lines };
}
