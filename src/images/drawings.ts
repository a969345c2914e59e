/**
 * Builds the app's inline pictures as SVG text and offers them by name in `drawings`. The helpers
 * only join strings: `plant` and `lines` give groups, `logo` combines shapes into a finished
 * picture, and `svg` puts the outer element around the pieces. This happens once, when the module
 * is loaded. Pieces are painted in the order in which they are passed, so grounds come first and
 * details last. Nothing here parses the result, so a slip in a path shows only when the picture is
 * drawn.
 */
const RED = '#F51E1D';
/**
 * These constants reach only the drawings that name them. `navigation_button` and `new_version_bg`
 * have this blue written out in their markup, many others do so with the red, and `no_network`
 * with the slate. A change of colour therefore needs a search for the value, too.
 */
const BLUE = '#3173E8';
/**
 * The stroke of the two eyes and of the four small pictures from `fmb` to `fpw`, which share it so
 * that they look alike side by side.
 */
const GREY = '#86909C';
/**
 * Colours the `_nor` pictures, whose `_sel` partners are red, and the plus sign in `bind_user`. In
 * `restock_nor` it is also the fill of the two wheels, which stand outside `lines` because shapes
 * in there are not filled.
 */
const SLATE = '#4E5969';

/**
 * Width and height go into the view box only. They set the coordinates and the proportions, while
 * the size on screen is left to whoever shows the picture. `svg(24, 24, a, b)` gives an element
 * with the view box "0 0 24 24" around a and b. The pieces are joined with an empty separator,
 * since an array put straight into the template would bring commas along. In `wechat` the green
 * circle has to be passed before the white shapes, or it would cover them.
 */
const svg = (width: number, height: number, ...content: string[]) =>
  `<svg viewBox="0 0 ${width} ${height}">${content.join('')}</svg>`;

/** The rice plant of the logo, on a square of 100. */
const plant = (x: number, y: number, scale: number, middle: string, sides: string) =>
  `<g transform="translate(${x} ${y}) scale(${scale})"><path d="M50 92C41 66 42 36 53 8c9 26 8 58-3 84Z" fill="${middle}"/><path d="M48 92C46 66 32 46 8 40c28-4 46 18 44 50ZM50 92c-1-28 12-52 42-62C74 46 66 64 54 90Z" fill="${sides}"/></g>`;

/**
 * The shapes inherit colour, width and round ends from the group, so they need no attributes of
 * their own, and without a fill only their outline is seen. The width counts in units of the view
 * box and lies half on each side of the line, which has to be allowed for near the edge: in
 * `toast_success` the circle of radius 21 around 24 with width 3.6 reaches 24 + 21 + 1.8 = 46.8,
 * just inside the box of 48.
 */
const lines = (color: string, width: number, ...content: string[]) =>
  `<g fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round">${content.join('')}</g>`;

/**
 * The plant's square of 100 shrinks to 84 and spans 13 to 97 across, so its middle is at 55, half
 * of 110. Its foot, at 92 in the square, comes to 8 + 92 × 0.84 = 85.3. The ground is painted
 * after it and rises to about 73.5 in the middle, so it hides the foot and the plant seems to grow
 * out of it. The arcs of 27 in the ground follow the `rx` of the square; change them together, or
 * the ground sticks out at the lower corners.
 */
const logo = (color: string, ground: string, leaves: string) =>
  svg(
    110,
    110,
    `<rect width="110" height="110" rx="27" fill="${color}"/>`,
    plant(13, 8, 0.84, '#FFFFFF', leaves),
    `<path d="M0 84c34-14 76-14 110 0a27 27 0 0 1-27 26H27A27 27 0 0 1 0 84Z" fill="${ground}"/>`,
  );

/**
 * White and without a ground of its own, so a coloured shape must be painted before it. It is laid
 * out for a box of 26. `bind_user` doubles it and moves it by 6 and 14, which brings the middle of
 * that box, 13 and 13, to 6 + 26 = 32 and 14 + 26 = 40, the centre of the green circle there.
 */
const WECHAT =
  '<path d="M10.6 6.5c-3.3 0-5.8 2-5.8 4.7 0 1.5.8 2.8 2.1 3.7l-.6 1.9 2.2-1.1c.7.2 1.4.3 2.1.3h.4a4.5 4.5 0 0 1-.2-1.3c0-2.6 2.5-4.6 5.5-4.6-.5-2.1-2.8-3.6-5.7-3.6ZM21.5 14.9c0-2.2-2.2-4-4.8-4s-4.8 1.8-4.8 4 2.2 4 4.8 4c.6 0 1.1-.1 1.6-.2l1.8.9-.5-1.6c1.2-.7 1.9-1.8 1.9-3.1Z" fill="#FFFFFF"/>';

/**
 * Has neither fill nor stroke, so it belongs inside `lines`; on its own SVG would fill it with
 * black. Both eye pictures use it in a box of 24, and the closed one only adds a slash from 4.5,
 * 3.5 to 19.5, 20.5. The eye therefore doesn't move when one picture takes the place of the other.
 */
const EYE =
  '<path d="M2.5 12C5 7.5 8.3 5.5 12 5.5s7 2 9.5 6.5c-2.5 4.5-5.8 6.5-9.5 6.5S5 16.5 2.5 12Z"/><circle cx="12" cy="12" r="3.2"/>';

/**
 * Pictures that must be there with the first frame of their screen, or without a network: as
 * text they come with the app's script. All others are files.
 */
export const drawings = {
  guidebg: svg(
    375,
    812,
    '<rect width="375" height="812" fill="#F51E1D"/><circle cx="330" cy="70" r="190" fill="#FF3A31"/><circle cx="330" cy="70" r="120" fill="#FF544A"/><circle cx="20" cy="400" r="90" fill="#FF2F28"/><path d="M0 600c90-50 190-40 375 20v192H0Z" fill="#E61614"/><path d="M0 670c110-40 230-30 375 30v112H0Z" fill="#D51210"/>',
    plant(24, 566, 0.62, '#FF5A50', '#FF4840'),
    plant(84, 558, 0.42, '#FF5A50', '#FF4840'),
    plant(292, 588, 0.54, '#FF5A50', '#FF4840'),
    plant(250, 606, 0.34, '#FF5A50', '#FF4840'),
  ),
  icon: svg(
    250,
    250,
    '<rect x="35" y="35" width="180" height="180" rx="46" fill="#FFFFFF" fill-opacity="0.2"/><rect x="45" y="45" width="160" height="160" rx="40" fill="#FFFFFF"/>',
    plant(63, 54, 1.24, RED, '#FF6B62'),
    lines(RED, 7, '<path d="M80 175c28-13 62-13 90 0"/>'),
  ),
  // The name is drawn, since no font comes with the app.
  company_logo: svg(
    375,
    60,
    plant(126, 14, 0.32, '#FFFFFF', '#FFFFFF'),
    '<g fill="#FFFFFF"><path transform="translate(162 17) scale(0.26)" d="M43.8 4.4V81.9C43.8 83.9 43 84.6 40.8 84.6C38.6 84.7 31.2 84.7 24.6 84.4C26.5 87.7 28.7 93.4 29.4 96.8C39.1 96.9 46 96.5 50.7 94.6C55.2 92.6 56.9 89.3 56.9 81.9V4.4ZM67.8 30.7C75.8 45.4 83.4 64.3 85.4 76.5L98.6 71.3C96 58.7 87.8 40.5 79.6 26.3ZM17.6 27.4C15.5 40.5 10.3 58 2.2 68.2C5.5 69.6 11 72.4 14 74.5C22.4 63.4 27.8 44.7 31.2 29.7Z"/><path transform="translate(189 17) scale(0.26)" d="M77.9 3.8C61.1 8.8 33.8 12.3 9.2 13.9C10.6 16.8 12.2 22 12.6 25.3C22.6 24.7 33.1 23.8 43.5 22.6V36.6H5.3V48.8H37.9C29.4 61.1 15.9 72.9 2.7 79.5C5.6 82 9.7 86.9 11.8 90.1C23.4 83.1 34.7 72.3 43.5 60V96.9H56.5V59.6C65.4 71.8 76.8 82.7 88.3 89.6C90.5 86.3 94.7 81.4 97.6 78.9C84.6 72.3 71 60.8 62.4 48.8H95V36.6H56.5V20.8C67.7 19.1 78.5 17 87.8 14.4Z"/><path transform="translate(216.1 17) scale(0.26)" d="M43.8 60.1V65.3H4.8V74.8H33.5C24.3 79.9 12.4 84.1 1.5 86.4C4 88.9 7.4 93.4 9.2 96.3C20.9 93 33.8 86.9 43.8 79.7V96.8H55.7V79.3C65.6 86.5 78.4 92.5 90.1 95.8C91.7 93 95.1 88.5 97.6 86.2C87.1 83.9 75.6 79.7 66.7 74.8H95.2V65.3H55.7V60.1ZM48.1 33.9V37.9H27.8V33.9ZM46.5 5.5C47.5 7.7 48.6 10.3 49.5 12.7H33.4C35.1 10.2 36.6 7.7 38.1 5.2L25.9 2.8C21.3 11.5 13.2 21.9 2.1 29.8C4.8 31.4 8.6 35.2 10.5 37.7C12.4 36.2 14.2 34.7 15.9 33.1V61.8H27.8V59.2H92.6V50H59.6V45.8H85.8V37.9H59.6V33.9H85.7V26.1H59.6V21.9H90.2V12.7H61.9C60.8 9.5 59 5.6 57.2 2.5ZM48.1 26.1H27.8V21.9H48.1ZM48.1 45.8V50H27.8V45.8Z"/></g>',
  ),
  logo: logo(RED, '#D81412', '#FFE1DD'),
  brand_logo: logo(BLUE, '#215BC4', '#DCE8FD'),
  'longin-all-bg': svg(
    375,
    812,
    '<rect width="375" height="812" fill="#FFFFFF"/><path d="M0 0h375v240c-90 60-250 10-375 70Z" fill="#FFF3F1"/><circle cx="330" cy="60" r="110" fill="#FFE6E2"/><circle cx="40" cy="210" r="46" fill="#FFE9E5"/><path d="M0 710c120-34 250-30 375 6v96H0Z" fill="#FFF3F1"/>',
    plant(22, 662, 0.5, '#FFD3CC', '#FFDFDA'),
    plant(66, 678, 0.34, '#FFD3CC', '#FFDFDA'),
    plant(300, 674, 0.44, '#FFD3CC', '#FFDFDA'),
  ),
  login_close: svg(24, 24, lines('#333333', 1.8, '<path d="M5.5 5.5l13 13M18.5 5.5l-13 13"/>')),
  wechat: svg(26, 26, '<circle cx="13" cy="13" r="13" fill="#07C160"/>', WECHAT),
  phone: svg(
    26,
    26,
    '<circle cx="13" cy="13" r="13" fill="#F51E1D"/><rect x="8.6" y="5.5" width="8.8" height="15" rx="1.8" fill="#FFFFFF"/><path d="M10.2 7.8h5.6v8.6h-5.6Z" fill="#FFC9C2"/><circle cx="13" cy="18.4" r="0.9" fill="#F51E1D"/>',
  ),
  bind_user: svg(
    120,
    80,
    '<circle cx="32" cy="40" r="28" fill="#07C160"/>',
    `<g transform="translate(6 14) scale(2)">${WECHAT}</g>`,
    '<circle cx="88" cy="40" r="28" fill="#F51E1D"/>',
    plant(70, 20, 0.36, '#FFFFFF', '#FFE1DD'),
    '<circle cx="60" cy="40" r="11" fill="#FFFFFF"/>',
    lines(SLATE, 2.6, '<path d="M55 40h10M60 35v10"/>'),
  ),
  eye_open: svg(24, 24, lines(GREY, 1.6, EYE)),
  eye_close: svg(24, 24, lines(GREY, 1.6, EYE, '<path d="M4.5 3.5l15 17"/>')),
  fmb: svg(
    20,
    20,
    lines(GREY, 1.5, '<rect x="5" y="2" width="10" height="16" rx="2"/><path d="M9 15.3h2"/>'),
  ),
  fvc: svg(
    20,
    20,
    lines(
      GREY,
      1.5,
      '<rect x="2" y="3.5" width="16" height="13" rx="2"/><path d="M2.5 14l4.5-5 4 4.5 2.5-2.5 4 4"/><circle cx="13.3" cy="7.4" r="1.2"/>',
    ),
  ),
  fvc2: svg(
    20,
    20,
    lines(
      GREY,
      1.5,
      '<path d="M10 2l6.5 2.3v5c0 4-2.7 7-6.5 8.7-3.8-1.7-6.5-4.7-6.5-8.7v-5ZM7 9.8l2.2 2.2 4-4.2"/>',
    ),
  ),
  fpw: svg(
    20,
    20,
    lines(
      GREY,
      1.5,
      '<rect x="3.5" y="8.5" width="13" height="9" rx="2"/><path d="M6.5 8.5V6a3.5 3.5 0 0 1 7 0v2.5M10 12v2"/>',
    ),
  ),
  home_nor: svg(
    50,
    50,
    lines(
      SLATE,
      3.4,
      '<path d="M7 23L25 8l18 15M11.5 20v18a4 4 0 0 0 4 4h19a4 4 0 0 0 4-4V20M25 42V31"/>',
    ),
  ),
  home_sel: svg(
    50,
    50,
    '<path d="M22.5 6.5a4 4 0 0 1 5 0L45 21a2 2 0 0 1-1.3 3.6H40V39a5 5 0 0 1-5 5H15a5 5 0 0 1-5-5V24.6H6.3A2 2 0 0 1 5 21Z" fill="#F51E1D"/>',
    lines('#FFFFFF', 3.4, '<path d="M25 36V28"/>'),
  ),
  sort_nor: svg(
    50,
    50,
    lines(
      SLATE,
      3.4,
      '<rect x="8" y="8" width="14" height="14" rx="4"/><rect x="8" y="28" width="14" height="14" rx="4"/><rect x="28" y="28" width="14" height="14" rx="4"/><circle cx="35" cy="15" r="7.5"/>',
    ),
  ),
  sort_sel: svg(
    50,
    50,
    '<g fill="#F51E1D"><rect x="6.5" y="6.5" width="17" height="17" rx="5"/><rect x="6.5" y="26.5" width="17" height="17" rx="5"/><rect x="26.5" y="26.5" width="17" height="17" rx="5"/></g><circle cx="35" cy="15" r="8.8" fill="#FF6B62"/>',
  ),
  restock_nor: svg(
    50,
    50,
    lines(
      SLATE,
      3.4,
      '<path d="M5 8h4.5a3 3 0 0 1 3 2.4L17 31a3 3 0 0 0 3 2.4h17a3 3 0 0 0 2.9-2.3L43.5 16a2 2 0 0 0-2-2.5H13.5"/>',
    ),
    `<circle cx="20.5" cy="41" r="3.3" fill="${SLATE}"/><circle cx="36.5" cy="41" r="3.3" fill="${SLATE}"/>`,
  ),
  restock_sel: svg(
    50,
    50,
    '<path d="M5 8h4.5a3 3 0 0 1 3 2.4L17 31" fill="none" stroke="#F51E1D" stroke-width="3.6" stroke-linecap="round"/><path d="M12 12h30a3.5 3.5 0 0 1 3.4 4.3L41.8 32a4.5 4.5 0 0 1-4.4 3.5H20a4.5 4.5 0 0 1-4.4-3.6Z" fill="#F51E1D"/>',
    lines('#FFFFFF', 3, '<path d="M29 30V18.5M24 23l5-5 5 5"/>'),
    '<circle cx="20.5" cy="41.5" r="3.3" fill="#F51E1D"/><circle cx="36.5" cy="41.5" r="3.3" fill="#F51E1D"/>',
  ),
  me_nor: svg(
    50,
    50,
    lines(
      SLATE,
      3.4,
      '<circle cx="25" cy="16" r="9"/><path d="M7.5 43c0-8 7.5-13 17.5-13s17.5 5 17.5 13"/>',
    ),
  ),
  me_sel: svg(
    50,
    50,
    '<circle cx="25" cy="16" r="10.8" fill="#F51E1D"/><path d="M5.5 42c0-9 8-14 19.5-14s19.5 5 19.5 14a2.5 2.5 0 0 1-2.5 2.5H8A2.5 2.5 0 0 1 5.5 42Z" fill="#F51E1D"/>',
    lines('#FFFFFF', 2.8, '<path d="M18.5 37.5c3.5 2.5 9.5 2.5 13 0"/>'),
  ),
  navigation_button: svg(
    88,
    88,
    '<circle cx="44" cy="44" r="44" fill="#E4EDFD"/><circle cx="44" cy="44" r="37" fill="#3173E8"/>',
    plant(19, 16, 0.5, '#FFFFFF', '#DCE8FD'),
  ),
  toast_success: svg(
    48,
    48,
    lines(
      '#FFFFFF',
      3.6,
      '<circle cx="24" cy="24" r="21"/><path d="M14.5 24.5l6.8 6.8 12.6-13.6"/>',
    ),
  ),
  no_network: svg(
    180,
    180,
    '<circle cx="90" cy="86" r="64" fill="#FFF1EF"/><ellipse cx="90" cy="152" rx="58" ry="7" fill="#E5E6EB"/><circle cx="34" cy="52" r="4" fill="#FFC9C2"/><circle cx="150" cy="44" r="3" fill="#FFC53D"/>',
    lines('#FFC9C2', 2.5, '<path d="M146 108h8M150 104v8"/>'),
    lines(
      '#FF6B62',
      10,
      '<path d="M48 82a60 60 0 0 1 84 0M61 97a41 41 0 0 1 58 0M75 112a21 21 0 0 1 30 0"/>',
    ),
    '<circle cx="90" cy="130" r="9" fill="#FF6B62"/><circle cx="126" cy="122" r="21" fill="#FFFFFF"/><circle cx="126" cy="122" r="18" fill="#4E5969"/>',
    lines('#FFFFFF', 4, '<path d="M120 116l12 12M132 116l-12 12"/>'),
  ),
  new_version_bg: svg(
    320,
    410,
    '<path d="M0 72a20 20 0 0 1 20-20h280a20 20 0 0 1 20 20v318a20 20 0 0 1-20 20H20a20 20 0 0 1-20-20Z" fill="#FFFFFF"/><path d="M0 72a20 20 0 0 1 20-20h280a20 20 0 0 1 20 20v38c-90 24-220 24-320 0Z" fill="#F51E1D"/><circle cx="52" cy="84" r="20" fill="#FF6B62"/><circle cx="282" cy="72" r="9" fill="#FF6B62"/>',
    lines('#FFFFFF', 3, '<path d="M250 96h10M255 91v10"/>'),
    '<path d="M139 92c-14 2-22 12-24 26l24-8ZM181 92c14 2 22 12 24 26l-24-8Z" fill="#FF842C"/><path d="M160 2c20 18 27 44 24 72l-7 36h-34l-7-36c-3-28 4-54 24-72Z" fill="#FFFFFF" stroke="#FFC9C2" stroke-width="2"/><path d="M160 2c9 8 15 18 19 30h-38c4-12 10-22 19-30Z" fill="#FF842C"/><circle cx="160" cy="56" r="12" fill="#E4EDFD" stroke="#3173E8" stroke-width="4"/><path d="M148 110h24c0 10-6 16-12 23-6-7-12-13-12-23Z" fill="#FFC53D"/>',
  ),
} as const;
