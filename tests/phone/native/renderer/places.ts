import {
  ancestorsOf,
  type Box,
  childrenOf,
  isScroll,
  looksOf,
  type Props,
  propsOf,
  type Transform,
  type View,
} from './view';

type Move = { x: number; y: number; scaleX: number; scaleY: number };

/** How a view's transform moves and scales it, around its middle. Rotations are ignored. */
function moveOf(transform: Transform[] | undefined, { width, height }: Box): Move {
  const move = { x: 0, y: 0, scaleX: 1, scaleY: 1 };
  const length = (value: unknown, side: number) =>
    typeof value === 'string' ? (Number.parseFloat(value) / 100) * side : Number(value) || 0;
  for (const step of Array.isArray(transform) ? transform : []) {
    if ('translateX' in step) move.x += length(step.translateX, width) * move.scaleX;
    if ('translateY' in step) move.y += length(step.translateY, height) * move.scaleY;
    move.scaleX *= Number(step.scaleX ?? step.scale ?? 1);
    move.scaleY *= Number(step.scaleY ?? step.scale ?? 1);
  }
  return move;
}

/**
 * The place of a view on the screen. With `propsOf` it is the one that React gets; by default it includes
 * animations, as eyes and fingers do. A view inside a text has the place of the text.
 */
export function placeOf(
  view: View,
  read: (view: View) => Props = looksOf,
  isScrolled = true,
): Box | undefined {
  if (!view.node) return undefined;
  if (!view.box) return view.parent && placeOf(view.parent, read, isScrolled);
  let { x, y, width, height } = { ...view.box, x: 0, y: 0 };
  for (const at of ancestorsOf(view)) {
    if (!at.box) return undefined;
    const move = moveOf(read(at).transform, at.box);
    const [middleX, middleY] = [at.box.width / 2, at.box.height / 2];
    x = at.box.x + middleX + (x - middleX) * move.scaleX + move.x;
    y = at.box.y + middleY + (y - middleY) * move.scaleY + move.y;
    width *= move.scaleX;
    height *= move.scaleY;
    if (isScrolled && at.parent && isScroll(at.parent)) {
      x -= at.parent.offset.x;
      y -= at.parent.offset.y;
    }
  }
  return { x, y, width, height };
}
/**
 * The place that React gets, with or without transforms. Those of a scroll view count as one.
 * LayoutableShadowNode.cpp: computeRelativeLayoutMetrics.
 */
export const placeFor = (view: View, isTransformed = true) =>
  isTransformed ? placeOf(view, propsOf) : placeOf(view, () => ({}), false);

/** A hidden view. `activityState` 0 hides an RNSScreen. ScreenViewManager.kt: setActivityState. */
const isGone = (view: View) => {
  const { display, activityState } = propsOf(view);
  return display === 'none' || activityState === 0;
};

const holds = (box: Box, x: number, y: number) =>
  x >= box.x && y >= box.y && x < box.x + box.width && y < box.y + box.height;

const OPAQUE = 0x80;
const DRAWN = /Text|Image|SVG|Gradient|WebView|Camera|Video/;
const isDrawn = ({ name }: View, { backgroundColor }: Props) =>
  DRAWN.test(name) || (typeof backgroundColor === 'number' && backgroundColor >>> 24 > OPAQUE);
const isClear = ({ opacity = 1 }: Props) => opacity < 0.05;

/**
 * The uppermost view at a point: for a finger the one that takes touches, for the eye the one that is drawn.
 * TouchTargetHelper.kt: findTouchTargetView.
 */
export function viewAt(view: View, x: number, y: number, who: 'finger' | 'eye'): View | undefined {
  const looks = looksOf(view);
  const box = placeOf(view);
  if (!box || isGone(view) || (who === 'eye' && isClear(looks))) return undefined;
  const takes = who === 'finger' ? (looks.pointerEvents ?? 'auto') : 'auto';
  const isIn = holds(box, x, y);
  if (takes === 'none' || (!isIn && isClipping(view, looks))) return undefined;
  if (takes !== 'box-only') {
    const upwards = childrenOf(view).map((child) => ({ child, z: propsOf(child).zIndex ?? 0 }));
    upwards.sort((a, b) => a.z - b.z);
    for (const { child } of upwards.reverse()) {
      const found = child.box && viewAt(child, x, y, who);
      if (found) return found;
    }
  }
  const isMet = who === 'eye' ? isDrawn(view, looks) : takes !== 'box-none' && view.parent;
  return isMet && (isIn || (who === 'finger' && isNear(box, looks, x, y))) ? view : undefined;
}

const isClipping = (view: View, { overflow }: Props) =>
  isScroll(view) || overflow === 'hidden' || overflow === 'scroll';

function isNear(box: Box, { hitSlop }: Props, x: number, y: number): boolean {
  if (!hitSlop) return false;
  const { top = 0, right = 0, bottom = 0, left = 0 } = hitSlop as Record<string, number>;
  const { width, height } = box;
  const near = { x: box.x - left, y: box.y - top };
  return holds({ ...near, width: width + left + right, height: height + top + bottom }, x, y);
}

/** The visible part of a view; undefined if nothing of it shows. */
export function sightOf(view: View, screen: Box): Box | undefined {
  let seen = placeOf(view);
  for (const at of ancestorsOf(view)) {
    const looks = looksOf(at);
    if (isGone(at) || isClear(looks)) return undefined;
    if (seen && at !== view && isClipping(at, looks)) seen = overlap(seen, placeOf(at));
  }
  return overlap(seen, screen);
}

function overlap(a: Box | undefined, b: Box | undefined): Box | undefined {
  if (!a || !b) return undefined;
  const [x, y] = [Math.max(a.x, b.x), Math.max(a.y, b.y)];
  const width = Math.min(a.x + a.width, b.x + b.width) - x;
  const height = Math.min(a.y + a.height, b.y + b.height) - y;
  return width > 1 && height > 1 ? { x, y, width, height } : undefined;
}
