import type { ViewStyle } from 'react-native';

const sides = ['', 'Top', 'Bottom', 'Left', 'Right', 'Horizontal', 'Vertical'];
const corners = ['', 'TopLeft', 'TopRight', 'BottomLeft', 'BottomRight'];

/** The styles that hold a size, which the page designer writes as "12px". */
const SIZES = new Set([
  ...sides.flatMap((side) => [`margin${side}`, `padding${side}`]),
  ...corners.map((corner) => `border${corner}Radius`),
  ...sides.slice(0, 5).map((side) => `border${side}Width`),
  ...['width', 'height', 'minWidth', 'minHeight', 'maxWidth', 'maxHeight'],
  ...['top', 'bottom', 'left', 'right'],
  ...['fontSize', 'lineHeight', 'shadowRadius', 'textShadowRadius'],
]);

/** The number in a text such as "12px" or "-0.5px"; 0 where there is none. */
export const readSize = (value: unknown) =>
  typeof value === 'string' ? Number(/-?(\d+\.?\d*|\.\d+)/.exec(value)?.[0] ?? 0) : value;

/** The style of a node as views take it. */
export const toViewStyle = (styles: Record<string, unknown> = {}): ViewStyle =>
  Object.fromEntries(
    Object.entries(styles).map(([key, value]) => [key, SIZES.has(key) ? readSize(value) : value]),
  );
