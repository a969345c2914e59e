/*
 * Checks how theme variables turn into finished styles. Names are resolved when the theme module
 * loads and looked up as `createStyle` builds a sheet; the first cases follow that path through
 * references, merging and media entries. The others cover the kit's theme names, overrides of
 * definitions and the scaling of sizes to the window.
 */
import { renderHook } from '@testing-library/react-native';
import { Dimensions } from 'react-native';
import {
  commonStyle,
  conversion,
  createStyle,
  getThemeValue,
  rnThemeCover,
  useScaleSize,
  type VariableName,
} from './theme';

test.each<[VariableName, string | number]>([
  ['$brand_primary', '#F51E1D'],
  ['$color_link', '#F51E1D'],
  ['$tabs_color', '#F51E1D'],
  ['$custom_primary_alert_text', '#fff'],
  ['$white', '#fff'],
  ['$button_radius', 4],
  ['$fill_body', '#f5f5f9'],
  ['$radio_size', 22],
])('%s is %s under the app theme', (name, value) => {
  expect(getThemeValue(name)).toBe(value);
  expect(createStyle({ entry: { color: name } }).entry.color).toBe(value);
});

// `_flexRow` hands over a style that is already resolved, so spreading it into a new definition
// passes its values through the second look-up unchanged.
test('a sheet gives each entry twice, to use and to merge, and nothing for what it lacks', () => {
  const sheet = createStyle({
    row: { ...commonStyle._flexRow, width: '100%', backgroundColor: '$colorBackground' },
  });
  expect(sheet.row).toMatchObject({
    flexDirection: 'row',
    alignItems: 'center',
    width: '100%',
    backgroundColor: '#F7F8FA',
  });
  expect(sheet._row).toEqual(sheet.row);
  expect((commonStyle as Record<string, unknown>).header).toBeUndefined();
});

test.each([
  [320, 0],
  [350, 0],
  [375, 12],
])('on a window %d wide the narrow screens’ entries give a padding of %d', (width, padding) => {
  // `createStyle` reads the window's width while it runs, so the mock has to stand before the call
  // and may go before the sheet is read. Both bounds count as inside: 320 and 350 fit, 375
  // doesn't.
  jest.spyOn(Dimensions, 'get').mockReturnValue({ width, height: 700, scale: 2, fontScale: 1 });
  const sheet = createStyle({
    links: { paddingLeft: 12, color: '$gray' },
    '@media (min-width: 320) and (max-width: 350)': { links: { paddingLeft: 0 } },
  });
  jest.restoreAllMocks();
  expect(sheet.links).toEqual({ paddingLeft: padding, color: '#666' });
});

test('the kit theme carries the brand colour under all its names and no "$"', () => {
  // The argument only picks names. Values come from the shared variables, so 'x' doesn't show up,
  // and `$unknown`, which has no value there, drops out.
  const theme = rnThemeCover({ $brand_primary: 'x', $button_radius: 1, $unknown: 'x' });
  expect(theme).toEqual({
    brand_primary: '#F51E1D',
    color_link: '#F51E1D',
    primary_button_fill: '#F51E1D',
    ghost_button_color: '#F51E1D',
    input_color_icon_tap: '#F51E1D',
    tabs_color: '#F51E1D',
    segmented_control_color: '#F51E1D',
    button_radius: 4,
  });
});

test('overrides keep what they leave out of the base entry', () => {
  // `$gray` stays a name in the result, as `conversion` merges definitions and leaves the look-up
  // to `createStyle`.
  const base = { input: { height: 44, color: '$gray' }, text: { fontSize: 17 } } as const;
  expect(conversion({ input: { height: 20 } }, base)).toEqual({
    input: { height: 20, color: '$gray' },
    text: { fontSize: 17 },
  });
});

test('designs scale with the window, in whole points', () => {
  const factor = Dimensions.get('window').width / 375;
  const { result } = renderHook(useScaleSize);
  expect(result.current(0)).toBe(0);
  expect(result.current(148)).toBe(Math.floor(148 * factor));
});
