import type { Node as Layout } from 'yoga-layout/load';

export type Box = { x: number; y: number; width: number; height: number };

/** The props that are read here; the app gives many more. */
export type Props = {
  [name: string]: unknown;
  text?: string;
  placeholder?: string;
  fontSize?: number;
  lineHeight?: number;
  numberOfLines?: number;
  width?: number;
  height?: number;
  opacity?: number;
  zIndex?: number;
  transform?: Transform[];
  accessibilityLabel?: string;
};
export type Transform = Record<string, number | string | number[]>;

/** A node as React made it. Nodes never change: what is new about a view is a new node. */
export type ShadowNode = { view: View; props: Props; children: ShadowNode[] };

/** What a node stands for on the screen, and keeps from one node to the next. */
export type View = {
  tag: number;
  name: string;
  /** React's own, by which it knows whom an event is for. */
  handle: unknown;
  /** The newest one that is shown; before that none. */
  node?: ShadowNode;
  parent?: View;
  layout?: Layout;
  /** Within its parent. */
  box?: Box;
  /** Set past React, by `setNativeProps`. */
  direct?: Props;
  /** What an animation makes of it: the eye and the finger know, React doesn't. */
  animated?: Props;
  /** How far it is scrolled. */
  offset: { x: number; y: number };
  /** What stands in a field, and how often it has changed. */
  typed: string;
  changes: number;
};

export const views = new Map<number, View>();

const NO_PROPS: Props = {};
export const propsOf = ({ node, direct }: View): Props =>
  direct ? { ...node?.props, ...direct } : (node?.props ?? NO_PROPS);
export const looksOf = (view: View): Props =>
  view.animated ? { ...propsOf(view), ...view.animated } : propsOf(view);
export const childrenOf = ({ node }: View): View[] => node?.children.map(({ view }) => view) ?? [];

export const isText = ({ name }: View) => name === 'RCTText' || name === 'RCTSelectableText';
export const isField = ({ name }: View) => name === 'AndroidTextInput';
export const isScroll = ({ name }: View) =>
  name === 'RCTScrollView' || name === 'AndroidHorizontalScrollView';

/** What a frame for pages of the web shows: an address or a text in HTML. */
export function pageOf(view: View): string | undefined {
  const { uri, html } = (propsOf(view).newSource ?? {}) as Record<string, string | undefined>;
  return uri ?? html;
}

/** A view with all that stands in it. */
export function* within(view: View): Generator<View> {
  yield view;
  for (const child of childrenOf(view)) yield* within(child);
}
export function* ancestorsOf(view: View | undefined): Generator<View> {
  for (let at = view; at; at = at.parent) yield at;
}
export function isWithin(view: View | undefined, outer: View): boolean {
  for (const at of ancestorsOf(view)) if (at === outer) return true;
  return false;
}

/** What a text says, with all that stands in it. */
export const wordsOf = ({ view, props, children }: ShadowNode): string =>
  view.name === 'RCTRawText' ? String(props.text ?? '') : children.map(wordsOf).join('');
