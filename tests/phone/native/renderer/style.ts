/*
 * Translates React Native's style props into calls on Yoga layout nodes. `prepareLayout` has to
 * finish first, because it loads the engine and makes the configuration and the blank node that
 * the other functions use. After that `createLayout` makes nodes, and `layOut` writes a view's
 * current props to its node by looking up each name in two tables, one for plain props and one for
 * props with edges.
 */
import {
  Align,
  BoxSizing,
  type Config,
  Display,
  Edge,
  Errata,
  FlexDirection,
  Gutter,
  Justify,
  type Node as Layout,
  loadYoga,
  Overflow,
  PositionType,
  Wrap,
  type Yoga,
} from 'yoga-layout/load';
import { device } from '../device';
import { isField, type Props, propsOf, type View } from './view';

/** The layout engine, the same as React Native's. */
let yoga: Yoga;
let config: Config;
/**
 * A node whose style is never set, kept as the source for resetting others.
 */
let blank: Layout;

export async function prepareLayout() {
  yoga = await loadYoga();
  config = yoga.Config.create();
  // Yoga rounds places and sizes to whole pixels of this scale: at a scale of 2, to steps of 0.5.
  config.setPointScaleFactor(device.scale);
  config.setErrata(Errata.All);
  blank = yoga.Node.create(config);
}

export const createLayout = () => yoga.Node.create(config);

type Size = number | `${number}%` | undefined;
type Setter = (layout: Layout, value: never) => void;

/** Turns a value such as "space-between" into Yoga's constant, SpaceBetween. */
const choice =
  (set: (layout: Layout, value: never) => void, names: Record<string, unknown>): Setter =>
  (layout, value: string) => {
    // Raises the first letter and each one after a dash, and drops the dashes: "flex-start"
    // becomes "FlexStart".
    const name = value.replace(/(^|-)(\w)/g, (_, _dash, letter) => letter.toUpperCase());
    // Compares with undefined because a constant can be 0, such as `Display.Flex`. An unknown
    // value leaves the style as it is.
    if (names[name] !== undefined) set(layout, names[name] as never);
  };

const SETTERS: Record<string, Setter> = {
  alignContent: choice((layout, value) => layout.setAlignContent(value), Align),
  alignItems: choice((layout, value) => layout.setAlignItems(value), Align),
  alignSelf: choice((layout, value) => layout.setAlignSelf(value), Align),
  boxSizing: choice((layout, value) => layout.setBoxSizing(value), BoxSizing),
  display: choice((layout, value) => layout.setDisplay(value), Display),
  flexDirection: choice((layout, value) => layout.setFlexDirection(value), FlexDirection),
  flexWrap: choice((layout, value) => layout.setFlexWrap(value), Wrap),
  justifyContent: choice((layout, value) => layout.setJustifyContent(value), Justify),
  overflow: choice((layout, value) => layout.setOverflow(value), Overflow),
  position: choice((layout, value) => layout.setPositionType(value), PositionType),
  width: (layout, value) => layout.setWidth(value),
  height: (layout, value) => layout.setHeight(value),
  minWidth: (layout, value) => layout.setMinWidth(value),
  minHeight: (layout, value) => layout.setMinHeight(value),
  maxWidth: (layout, value) => layout.setMaxWidth(value),
  maxHeight: (layout, value) => layout.setMaxHeight(value),
  flex: (layout, value) => layout.setFlex(value),
  flexBasis: (layout, value) => layout.setFlexBasis(value),
  flexGrow: (layout, value) => layout.setFlexGrow(value),
  flexShrink: (layout, value) => layout.setFlexShrink(value),
  gap: (layout, value) => layout.setGap(Gutter.All, value),
  rowGap: (layout, value) => layout.setGap(Gutter.Row, value),
  columnGap: (layout, value) => layout.setGap(Gutter.Column, value),
  aspectRatio(layout, value: number | string) {
    // Takes a number or a ratio: "16/9" gives 16 and 9, so about 1.78, while 1.5 gets the height
    // 1. What isn't a number ends as undefined, which sets no ratio.
    const [width, height = 1] = String(value).split('/').map(Number);
    layout.setAspectRatio(Number(width) / height || undefined);
  },
};

/** The more specific names come last, as they override the others. */
const EDGES = {
  '': Edge.All,
  Horizontal: Edge.Horizontal,
  Vertical: Edge.Vertical,
  Top: Edge.Top,
  Bottom: Edge.Bottom,
  Left: Edge.Left,
  Right: Edge.Right,
  Start: Edge.Start,
  End: Edge.End,
};
const EDGE_SETTERS: Record<string, Setter> = {};
// For "Top" this makes `insetTop`, `top`, `marginTop`, `paddingTop` and `borderTopWidth`.
for (const [name, edge] of Object.entries(EDGES)) {
  const position: Setter = (layout, value: Size) => layout.setPosition(edge, value);
  EDGE_SETTERS[`inset${name}`] = position;
  // The empty name has no short form; it stands for `inset`, `margin`, `padding` and
  // `borderWidth`.
  if (name) EDGE_SETTERS[name.toLowerCase()] = position;
  EDGE_SETTERS[`margin${name}`] = (layout, value: Size) => layout.setMargin(edge, value);
  EDGE_SETTERS[`padding${name}`] = (layout, value: Size) => layout.setPadding(edge, value);
  EDGE_SETTERS[`border${name}Width`] = (layout, value: number) => layout.setBorder(edge, value);
}
const EDGE_NAMES = Object.keys(EDGE_SETTERS);

/** The padding that Android's theme gives to fields without one. AndroidTextInputShadowNode.cpp. */
const FIELD: Props = { paddingHorizontal: 4, paddingTop: 10, paddingBottom: 11 };
/**
 * One padding of any kind is enough to drop all the defaults: a field with only `paddingLeft`
 * doesn't get the 10 above and 11 below.
 */
const hasPadding = (props: Props) => Object.keys(props).some((name) => name.startsWith('padding'));

/** Gives Yoga the props that decide on a view's size and place. */
export function layOut(view: View) {
  const { layout } = view;
  if (!layout) return;
  let props = propsOf(view);
  if (isField(view) && !hasPadding(props)) props = { ...props, ...FIELD };
  // Clears what earlier props have set. Without it, a prop that React has since removed would
  // still shape the view.
  layout.copyStyle(blank);
  const set = (name: string, setter: Setter | undefined) => {
    const value = props[name];
    // Some views use the same names for props of another kind.
    if (typeof value === 'number' || typeof value === 'string') setter?.(layout, value as never);
  };
  // Names that aren't in the table, such as colours, have no setter and are passed over.
  for (const name in props) set(name, SETTERS[name]);
  // Goes through the table's names and not the props, so that the order of `EDGES` holds however
  // the app has ordered its style.
  for (const name of EDGE_NAMES) if (name in props) set(name, EDGE_SETTERS[name]);
}
