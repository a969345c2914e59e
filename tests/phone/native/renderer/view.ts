import type { Node as Layout } from 'yoga-layout/load';

export type Box = { x: number; y: number; width: number; height: number };

/** The props that are used here. The app sets many more. */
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

/** A version of a view, as React has made it. Nodes never change: a changed view gets a new node. */
export type ShadowNode = { view: View; props: Props; children: ShadowNode[] };

/** A view on the screen. It stays the same while its nodes change. */
export type View = {
  tag: number;
  name: string;
  /** React's own object for the view, to which events are sent. */
  handle: unknown;
  /** The node that is shown now; undefined before the first one. */
  node?: ShadowNode;
  parent?: View;
  layout?: Layout;
  /** Its place within its parent. */
  box?: Box;
  /** Props that were set with `setNativeProps`, without React. */
  direct?: Props;
  /** Props that an animation sets. They count for what is seen and touched, but React doesn't know them. */
  animated?: Props;
  /** How far it is scrolled. */
  offset: { x: number; y: number };
  /** The text in a field, and how often it has changed. */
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

/** The content of a web view: an address, or a text in HTML. */
export function pageOf(view: View): string | undefined {
  const { uri, html } = (propsOf(view).newSource ?? {}) as Record<string, string | undefined>;
  return uri ?? html;
}

/** A view and all views inside it. */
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

/** The whole text of a node, with that of all nodes inside it. */
export const wordsOf = ({ view, props, children }: ShadowNode): string =>
  view.name === 'RCTRawText' ? String(props.text ?? '') : children.map(wordsOf).join('');
