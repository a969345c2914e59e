/*
 * Brings the app's views in step with each tree that React commits, and works out where they
 * stand. A new node shares its view with the one it replaces, so `commit` can compare the two: it
 * walks down from `root`, creates, restyles or removes views, and mirrors their order in a tree of
 * Yoga nodes. Then Yoga computes the layout, and `place` copies the results to the views. A text
 * or field is a single leaf for Yoga, sized by a measure function.
 */
import { MeasureMode } from 'yoga-layout/load';
import { device } from '../device';
import { nativeViews } from '../views';
import { emit } from './events';
import { createLayout, layOut } from './style';
import { measureField, measureText } from './text';
import {
  childrenOf,
  isField,
  isText,
  type Props,
  propsOf,
  type ShadowNode,
  type View,
  views,
} from './view';

const newView = (tag: number, name: string, handle?: unknown): View => ({
  tag,
  name,
  handle,
  offset: { x: 0, y: 0 },
  typed: '',
  changes: 0,
});

/** The root of all that the app draws. Its tag is the one that ReactSurface uses. */
export const root = newView(11, 'RootView');

export const createNode = (
  tag: number,
  name: string,
  _surface: number,
  props: Props | null,
  handle: unknown,
): ShadowNode => ({ view: newView(tag, name, handle), props: props ?? {}, children: [] });

/** Adds new props to a view's. React only sends those that have changed, and null for a removed one. */
function merge(view: View, before: Props, news: Props): Props {
  // Props set directly outrank the older ones, but not what React sends now: with opacity 1
  // before, 0.5 set directly and 0.8 in the news, the result is 0.8.
  const props = { ...before, ...view.direct, ...news };
  for (const name in news) if (news[name] === null) delete props[name];
  return props;
}
export const cloneNode = (
  { view, props }: ShadowNode,
  children: ShadowNode[],
  news?: Props,
): ShadowNode => ({ view, props: news ? merge(view, props, news) : props, children });

/** Shows a new tree. Nodes that are the same objects haven't changed. UIManager.cpp: completeSurface. */
export function commit(children: ShadowNode[]) {
  show({ view: root, props: root.node?.props ?? SCREEN, children });
  layOutAll();
}
const SCREEN: Props = { width: device.width, height: device.height };

export function layOutAll() {
  root.layout?.calculateLayout(device.width, device.height);
  place(root);
}

/** Texts and fields are measured as a whole, with everything inside them. */
const isWhole = (view: View) => isText(view) || isField(view);

function show(node: ShadowNode, parent?: View) {
  const { view } = node;
  const before = view.node;
  if (before === node) return;
  // Must come before the steps below, which read the node and the parent from the view.
  view.node = node;
  view.parent = parent;
  if (!before) appear(view);
  if (before?.props !== node.props) restyle(view, before?.props);

  const old = before?.children.map((child) => child.view) ?? [];
  for (const child of node.children) show(child, view);
  const shown = childrenOf(view);
  for (const child of old) if (!shown.includes(child)) disappear(child);
  // Yoga can't see a change inside a text or field, so it has to be told to measure again.
  if (isWhole(view)) view.layout?.markDirty();
  else if (shown.length !== old.length || shown.some((child, at) => child !== old[at]))
    arrange(view, shown);
}

function appear(view: View) {
  const { parent } = view;
  views.set(view.tag, view);
  // Views inside a text or field get no Yoga node, at any depth, as the outermost one is measured
  // with them.
  if (parent && (!parent.layout || isWhole(parent))) return;
  view.layout = createLayout();
  if (!isWhole(view)) return;
  const measure = isText(view) ? measureText : measureField;
  view.layout.setMeasureFunc((width, mode) =>
    view.node
      ? measure(view.node, mode === MeasureMode.Undefined ? Number.POSITIVE_INFINITY : width)
      : { width: 0, height: 0 },
  );
}

export function restyle(view: View, before?: Props) {
  layOut(view);
  nativeViews[view.name]?.update?.(view, before);
}

function disappear(view: View) {
  // Children go first, as they are found through `view.node`, which is cleared below.
  for (const child of childrenOf(view)) disappear(child);
  nativeViews[view.name]?.leave?.(view);
  view.node = undefined;
  view.layout?.getParent()?.removeChild(view.layout);
  view.layout?.free();
  view.layout = undefined;
  views.delete(view.tag);
}

function arrange({ layout }: View, children: View[]) {
  while (layout?.getChildCount()) layout.removeChild(layout.getChild(0));
  let at = 0;
  for (const child of children) if (child.layout) layout?.insertChild(child.layout, at++);
}

/** Takes over the layout that Yoga has computed, and sends `onLayout` events. */
function place(view: View) {
  const { layout, box: was } = view;
  // Without Yoga's flag for a new layout, the view and all views inside it keep their boxes.
  if (!layout?.hasNewLayout()) return;
  layout.markLayoutSeen();
  const { left: x, top: y, width, height } = layout.getComputedLayout();
  if (x !== was?.x || y !== was.y || width !== was.width || height !== was.height) {
    view.box = { x, y, width, height };
    if (propsOf(view).onLayout) emit(view, 'topLayout', { layout: view.box });
  }
  if (!isWhole(view)) for (const child of childrenOf(view)) place(child);
  // On the first layout `was` is undefined, which tells the safe area provider to send its insets.
  nativeViews[view.name]?.placed?.(view, was);
}
