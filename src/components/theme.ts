import {
  Dimensions,
  type ImageStyle,
  StyleSheet,
  type TextStyle,
  useWindowDimensions,
  type ViewStyle,
} from 'react-native';
import { kitDefaults, themes } from './themeVariables';

export { themes } from './themeVariables';

export type VariableName = keyof typeof themes | keyof typeof kitDefaults;
type Variables = { [name: `$${string}`]: string | number | undefined };

/** Every style variable of the process: the kit's defaults with the app theme over them. */
export const styleVariables = { ...kitDefaults } as Variables &
  Record<VariableName, string | number>;

let resolved = new Map<string, string | number>();

function follow(name: string): string | number | undefined {
  const seen = new Set<string>();
  let value: string | number | undefined = name;
  while (typeof value === 'string' && value.startsWith('$') && !seen.has(value)) {
    seen.add(value);
    value = styleVariables[value as VariableName];
  }
  return value;
}

/** Lays variables over the shared ones. Sheets made earlier keep what they had. */
export function themesCover(variables: Variables = {}): void {
  Object.assign(styleVariables, variables);
  resolved = new Map();
  for (const name of Object.keys(styleVariables)) {
    const value = follow(name);
    if (value !== undefined) resolved.set(name, value);
  }
}

// Every module with a style sheet imports this one, so the theme is complete before the first.
themesCover(themes);

/** The value of one variable, references followed: `getThemeValue('$color_link')`. */
export function getThemeValue<T extends string | number = string>(name: VariableName): T {
  return resolved.get(name) as T;
}

/** A resolved entry of a sheet: fits wherever a view, a text or a picture takes a style. */
export type SheetStyle = ViewStyle & TextStyle & ImageStyle;
type Property = keyof ViewStyle | keyof TextStyle | keyof ImageStyle;
type ValueOf<K extends Property> =
  | (K extends keyof TextStyle ? TextStyle[K] : never)
  | (K extends keyof ImageStyle ? ImageStyle[K] : never);
/** A style whose values may name a variable of the theme. */
export type StyleDefinition = { [K in Property]?: ValueOf<K> | VariableName };

type MediaKey = `@media${string}`;
type Entries<T> = Exclude<keyof T & string, MediaKey>;
/** Each entry by its name, and under an underscore once more to merge into other definitions. */
export type Sheet<T> = { readonly [K in Entries<T>]: SheetStyle } & {
  readonly [K in Entries<T> as `_${K}`]: SheetStyle;
};
type Definitions<T> = {
  [K in keyof T]: K extends MediaKey
    ? Record<string, StyleDefinition>
    : StyleDefinition & KnownNames<T[K]>;
};
/**
 * The compiler refuses unknown names of variables, and a colour of the theme that is not written by its name.
 */
type KnownNames<T> = {
  [K in keyof T]: T[K] extends `$${string}` ? VariableName : Unnamed<T[K]>;
};
type Unnamed<Value> = Value extends string
  ? Lowercase<Value> extends Lowercase<`${(typeof themes)[keyof typeof themes]}`>
    ? VariableName
    : unknown
  : unknown;

function resolveStyle(definition: StyleDefinition): SheetStyle {
  const style: Record<string, unknown> = {};
  for (const [property, value] of Object.entries(definition))
    style[property] =
      typeof value === 'string' && value.startsWith('$') ? resolved.get(value) : value;
  return style as SheetStyle;
}

function mediaHolds(key: string, width: number): boolean {
  const bound = (side: string) => key.match(new RegExp(`\\(${side}-width:\\s*(\\d+)`))?.[1];
  return width >= Number(bound('min') ?? 0) && width <= Number(bound('max') ?? Infinity);
}

/**
 * Makes a style sheet. A value such as "$primaryColor" is looked up here, once, so drawing
 * needs no look-up. Entries under "@media (min-width: 320) and (max-width: 350)" are laid
 * over those of the same name when the window is that wide.
 */
export function createStyle<const T extends Definitions<T>>(definitions: T): Sheet<T> {
  const entries: Record<string, SheetStyle> = {};
  const narrowed: Record<string, StyleDefinition>[] = [];
  for (const [name, definition] of Object.entries(definitions)) {
    if (!name.startsWith('@media')) entries[name] = resolveStyle(definition as StyleDefinition);
    else if (mediaHolds(name, Dimensions.get('window').width)) narrowed.push(definition as never);
  }
  for (const overlay of narrowed)
    for (const [name, definition] of Object.entries(overlay))
      entries[name] = { ...entries[name], ...resolveStyle(definition) };

  const sheet = {};
  for (const [name, style] of Object.entries(entries)) {
    // Made at its first use: browsers turn styles into rules, which takes longer than drawing.
    let made: SheetStyle | undefined;
    const get = () => {
      made ??= StyleSheet.create({ style }).style;
      return made;
    };
    for (const key of [name, `_${name}`])
      Object.defineProperty(sheet, key, { get, enumerable: true });
  }
  return sheet as Sheet<T>;
}

/** The white card that lists and pages are made of: the beginning of its style. */
export const whiteCard = {
  marginTop: 12,
  marginHorizontal: 12,
  borderRadius: 8,
  backgroundColor: '$white',
} as const;

/** The same factory under the name that the kit's own elements use. */
export const createEStyle = createStyle;

/** Base definitions with overrides laid over them, property by property. */
export function conversion(
  overrides: Record<string, StyleDefinition>,
  base: Record<string, StyleDefinition>,
): Record<string, StyleDefinition> {
  const merged = { ...base };
  for (const [name, override] of Object.entries(overrides))
    merged[name] = { ...merged[name], ...override };
  return merged;
}

/** The build is not a mini program. */
export const isMp = false;

const BRAND_NAMES = [
  'brand_primary',
  'color_link',
  'primary_button_fill',
  'ghost_button_color',
  'input_color_icon_tap',
  'tabs_color',
  'segmented_control_color',
];

/** The theme as the overlay host takes it: names without "$", and the brand colour under all of its names. */
export function rnThemeCover(variables: Variables = {}): Record<string, string | number> {
  const aliases: Record<string, string | number> = {};
  const names: Record<string, string | number> = {};
  for (const name of Object.keys(variables)) {
    const value = styleVariables[name as VariableName];
    if (!value) continue;
    if (name === '$brand_primary') for (const alias of BRAND_NAMES) aliases[alias] = value;
    names[name.replace('$', '')] = value;
  }
  return { ...aliases, ...names };
}

/** Designs are drawn for a window 375 wide. */
const DESIGN_WIDTH = 375;
/** The window's width changes as phones unfold and tablets are turned. */
export const useScale = () => useWindowDimensions().width / DESIGN_WIDTH;

/** Gives the sizes of a design in whole points of the window. */
export function useScaleSize() {
  const scale = useScale();
  return (size: number) => Math.floor(size * scale);
}

export const commonStyle = createStyle({
  textCenter: { textAlign: 'center', width: 18, height: 12 },
  textLeft: { textAlign: 'left' },
  flexCenter: { textAlign: 'center', justifyContent: 'center', alignItems: 'center' },
  container: {
    position: 'relative',
    display: 'flex',
    flex: 1,
    backgroundColor: '$colorBackground',
  },
  flexRow: { display: 'flex', flexDirection: 'row', alignItems: 'center' },
  p20: { padding: 20 },
  pl20: { paddingLeft: 20 },
  pr20: { paddingRight: 20 },
  p12: { padding: 12 },
  pl12: { paddingLeft: 12 },
  pr12: { paddingRight: 12 },
});
