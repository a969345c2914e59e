import {
  Dimensions,
  type ImageStyle,
  StyleSheet,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { deviceWidth } from '@/kernel/constants';

export { deviceWidth as windowWidth } from '@/kernel/constants';

/** The app's own theme. Screens also read it directly for inline colours. */
export const themes = {
  $white: '#fff',
  $darkGray: '#333',
  $gray: '#666',
  $lightGray: '#999',
  $backgroundColorBase: '#F0F0F0',
  $primaryColor: '#F51E1D',
  $primaryColor2: '#EA5457',
  $warningColor: '#f9bd10',
  $successColor: '#20a162',
  $failColor: '#ED1B1A',
  $textColor: '#1E1E1E',
  $colorTextDark: '#1e1e1e',
  $colorText: '#363433',
  $colorTextAssist: '#74787a',
  $colorTextNote: '#999',
  $colorTextDisabled: '#ddd',
  $colorTextBlue: '#5a99e5',
  $colorBorder: '#eee',
  $rateColorBorder: '#BBBBBB',
  $colorBackground: '#F7F8FA',
  $colorBackgroundActive: '#f6f2e4',
  $badgeColor: '#ff5b05',
  $tipBackground: '#ffecc8',
  $primary_color: '#F51E1D',
  $brand_primary: '#F51E1D',
  $search_bar_fill: '#f4f4f4',
  $ghost_button_fill_tap: '#F51E1D',
  $primary_button_fill_tap: '#F51E1D',
  $button_radius: 4,
  $brandMainBackgroundColorTone: '#3173E8',
  $brand_color: '#3173E8',
  $price_color: '#F51E1D',
} as const;

/** What the kit's pieces are drawn with where the app theme says nothing. */
const kitDefaults = {
  $brand_primary: '#108ee9',
  $brand_primary_tap: '#1284d6',
  $brand_success: '#6abf47',
  $brand_warning: '#f4333c',
  $brand_error: '#f4333c',
  $brand_important: '#ff5b05',
  $brand_wait: '$brand_primary',
  $primary_background: '$brand_primary',

  $white: '#ffffff',
  $color_text_base: '#000000',
  $color_text_base_inverse: '#ffffff',
  $color_text_secondary: '#a4a9b0',
  $color_text_placeholder: '#bbbbbb',
  $color_text_disabled: '#bbbbbb',
  $color_text_caption: '#888888',
  $color_text_paragraph: '#333333',
  $color_link: '$brand_primary',

  $fill_base: '#ffffff',
  $fill_body: '#f5f5f9',
  $fill_tap: '#dddddd',
  $fill_disabled: '#dddddd',
  $fill_mask: 'rgba(0, 0, 0, .4)',
  $color_icon_base: '#cccccc',
  $fill_grey: '#F7F7F7',
  $opacity_disabled: 0.3,
  $border_color_base: '#dddddd',

  $font_size_icontext: 10,
  $font_size_caption_sm: 12,
  $font_size_base: 14,
  $font_size_subhead: 15,
  $font_size_caption: 16,
  $font_size_heading: 17,
  $list_item_font_size_content: 16,
  $line_height_base: 1,
  $line_height_paragraph: 1.5,

  $radius_xs: 2,
  $radius_sm: 3,
  $radius_md: 5,
  $radius_lg: 7,
  $border_width_sm: 0.5,
  $border_width_md: 1,
  $border_width_lg: 2,

  $h_spacing_sm: 5,
  $h_spacing_md: 8,
  $h_spacing_lg: 15,
  $v_spacing_xs: 3,
  $v_spacing_sm: 6,
  $v_spacing_md: 9,
  $v_spacing_lg: 15,
  $v_spacing_xl: 21,

  $icon_size_xxs: 15,
  $icon_size_xs: 18,
  $icon_size_sm: 21,
  $icon_size_md: 22,
  $icon_size_lg: 36,

  $ease_in_out_quint: 'cubic_bezier(0.86, 0, 0.07, 1)',

  $actionsheet_item_height: 50,
  $actionsheet_item_font_size: 18,

  $button_radius: 3,
  $button_height: 47,
  $button_font_size_sm: 12,
  $button_font_size_md: 16,
  $button_font_size_lg: 18,
  $button_height_sm: 23,
  $button_height_md: 36,
  $fixed_button_width: 72,
  $h_button_spacing: 12,
  $button_height_global: 42,
  $primary_button_fill: '$brand_primary',
  $primary_button_fill_tap: '#0e80d2',
  $ghost_button_color: '$brand_primary',
  $ghost_button_fill_tap: '#108ee999',
  $warning_button_fill: '#e94f4f',
  $warning_button_fill_tap: '#d24747',
  $link_button_fill_tap: '#dddddd',
  $link_button_font_size: 16,

  $modal_font_size_heading: 18,
  $modal_button_font_size: 18,
  $modal_button_height: 50,
  $custom_alert_radius: 0,
  $custom_primary_alert_button: '$brand_primary',
  $custom_primary_alert_text: '$white',

  $list_header_bg_color: 'transparent',
  $list_title_height: 30,
  $list_item_height_sm: 35,
  $list_item_height: 44,

  $input_label_width: 17,
  $input_font_size: 17,
  $input_color_icon: '#cccccc',
  $input_color_icon_tap: '$brand_primary',
  $input_height: 44,
  $input_item_height: 20,
  $form_input_border_color: 'rgb(221, 221, 221)',
  $form_input_height: 48,

  $tabs_color: '$brand_primary',
  $tabs_height: 42,
  $tabs_font_size_heading: 15,
  $segmented_control_color: '$brand_primary',
  $segmented_control_height: 27,
  $segmented_control_fill_tap: '#108ee910',
  $tab_bar_fill: '#ebeeef',
  $tab_bar_height: 50,

  $toast_fill: 'rgba(0, 0, 0, .8)',
  $search_bar_fill: '#efeff4',
  $search_bar_height: 44,
  $search_bar_input_height: 28,
  $search_bar_font_size: 15,
  $search_color_icon: '#bbbbbb',
  $notice_bar_fill: '#fffada',
  $notice_bar_height: 36,
  $switch_fill: '#4dd865',

  $tag_height: 25,
  $tag_small_height: 15,
  $radio_size: 22,
  $checkbox_size: 22,
  $checkbox_border_color: '#999',
  $filter_text_color: '#74787a',
  $filter_text_color_active: '$brand_primary',
  $filter_icon_color_active: '$brand_primary',
  $filter_icon_color_default: '#74787a',
  $option_height: 42,

  $toast_zindex: 1999,
  $action_sheet_zindex: 1000,
  $popup_zindex: 999,
  $modal_zindex: 999,

  $image_picker_icon_color: '#eee',
  $image_picker_border_color: '#eee',
  $header_title_size: 18,
  $header_bg_color: '#F7F7F7',
  $keyboard_bg_color: '#153756',
  $keyboard_btn_color: '#225881',
  $keyboard_font_color: 'white',
} as const;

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
  [K in keyof T]: K extends MediaKey ? Record<string, StyleDefinition> : StyleDefinition;
};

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

  const sheet: Record<string, SheetStyle> = StyleSheet.create(entries);
  for (const name of Object.keys(entries)) sheet[`_${name}`] = sheet[name] as SheetStyle;
  return sheet as Sheet<T>;
}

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

/** The theme as the overlay host takes it: names without "$", the brand colour under all of its. */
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

/** Designs are drawn for a window 375 wide. The width at the start counts, whatever comes later. */
export const scale = deviceWidth / 375;
/** A size of a design, in whole points of the window. */
export const scaleSize = (size: number) => Math.floor(size * scale);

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
