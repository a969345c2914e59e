/*
 * Builds SVG markup for single pieces of packed goods, each drawn with fixed coordinates in one
 * shared space where y grows downwards. `packed` turns a print into a pen of four tones and two
 * drawing helpers, then hands that pen to the `draw` function of the chosen entry, which returns
 * the finished string. `sizeOf` reads the stated size of the same entry without drawing it. The
 * shapes refer to the gradients `round` and `film` by id, so the markup in `lights` has to be in
 * the same document as the pieces. Later markup covers earlier markup, so the order of the strings
 * decides what lies in front.
 */
import { shade } from './ink';
import { type Box, label, type Print } from './labels';
import { motifs } from './motifs';

/**
 * Made anew by `packed` for each piece, because `print` counts its clip paths and `thing` holds
 * the motif of that one print. A pen kept for another piece would carry on with the old colour, id
 * and count.
 */
type Pen = {
  /** The main colour of the packing, with a darker, a lighter and a very light one. */
  c: string;
  /**
   * Set by `packed` to `shade(c, -45)`. The drawings use it for caps, seals and the side faces of
   * boxes.
   */
  dark: string;
  /**
   * Set to `shade(c, 90)`, for rims, handles and second parts that must stand out from the main
   * colour.
   */
  light: string;
  /**
   * Set to `shade(c, 190)`, the palest tone. On boxes it fills the top face, which together with a
   * dark side face makes the flat front look solid.
   */
  pale: string;
  /** Draws a printed part: its outline, and the box for the label. */
  print: (outline: string, box: Box, print?: Partial<Print>) => string;
  /** The goods themselves, where the packing shows them. */
  thing: (x: number, y: number, size: number, turn?: number) => string;
};

/** Gradients for the light on round packings, and on bulging film. */
export const lights = `
  <linearGradient id="round"><stop stop-opacity=".22"/><stop offset=".16" stop-color="#fff" stop-opacity=".34"/><stop offset=".36" stop-color="#fff" stop-opacity="0"/><stop offset=".72" stop-opacity="0"/><stop offset="1" stop-opacity=".24"/></linearGradient>
  <linearGradient id="film" x2="1" y2=".2"><stop stop-color="#fff" stop-opacity=".3"/><stop offset=".24" stop-color="#fff" stop-opacity="0"/><stop offset=".84" stop-opacity="0"/><stop offset="1" stop-opacity=".13"/></linearGradient>`;
/**
 * Lays a transparent gradient over a shape that is already painted, so it has to come after the
 * fill and the label. The gradient stretches to the bounding box of the outline, so a narrow cap
 * and a wide body each get their own full run from left edge to right edge.
 */
const round = (outline: string) => `<path d="${outline}" fill="url(#round)"/>`;
/**
 * Works like `round`, but its gradient slants slightly and has a weaker shadow, which suits foil
 * and clear wrapping.
 */
const film = (outline: string) => `<path d="${outline}" fill="url(#film)"/>`;
/**
 * Path of a rectangle from its top left corner. `block(72, 206, 216, 144)` gives `M72
 * 206h216v144h-216z`, whose lower edge is at 206 + 144 = 350, the floor.
 */
const block = (x: number, y: number, w: number, h: number) => `M${x} ${y}h${w}v${h}h${-w}z`;

/** A bottle with its cap, its content and a label around it. */
function bottle(pen: Pen, outline: string, cap: string, liquid: string, belly: Box) {
  // The same four numbers serve twice below: as the outline that clips the label and as the box in
  // which the label is set out.
  const [x, y, w, h] = belly;
  // The cap is finished first, so the body covers it where the two overlap. The light on the body
  // comes last and falls on liquid and label alike, which makes the flat label seem to bend around
  // the bottle.
  return `<path d="${cap}" fill="${pen.dark}"/>${round(cap)}<path d="${outline}" fill="${liquid}"/>
    ${pen.print(block(x, y, w, h), belly)}${round(outline)}`;
}

/**
 * The sizes are plain statements for `sizeOf`; `draw` doesn't read them and nothing compares them
 * with the paths. Whoever changes an outline has to adjust these numbers by hand.
 */
type Packing = {
  /** The width of one piece, which is centred on 200. */
  width: number;
  /** The height of a piece; 300 if it is missing. */
  height?: number;
  /**
   * Returns a fragment without an `svg` element around it, in the shared coordinates, so the
   * caller has to place and scale it.
   */
  draw: (pen: Pen) => string;
};

/** Packings, and goods without one. They stand on a floor at 350, and are at most 300 high. */
export const packings = {
  bottle: {
    width: 104,
    // The cap starts at 50 and the body ends at 350, which gives the 300 that `sizeOf` assumes
    // when no height is stated. The body runs from 150 to 250, and the width of 104 leaves 2 on
    // either side.
    draw: (pen) =>
      bottle(
        pen,
        'M184 76h32v18c0 20 34 30 34 66v60q0 8-5 12 5 4 5 12v88q0 18-18 18h-64q-18 0-18-18v-88q0-8 5-12-5-4-5-12v-60c0-36 34-46 34-66z',
        'M180 50h40v26h-40z',
        shade(pen.c, 120),
        [150, 164, 100, 112],
      ),
  },
  water: {
    width: 104,
    // The liquid has a fixed colour, so the print's colour shows on the cap and the label but not
    // in the water. The white ridges are added after the bottle and keep clear of the label, which
    // covers 190 to 274: one lies above it at 174, three below from 290.
    draw: (pen) =>
      `${bottle(pen, 'M184 76h32v18c0 20 34 30 34 66v172q0 18-18 18h-64q-18 0-18-18V160c0-36 34-46 34-66z', 'M180 50h40v26h-40z', '#D6EEFA', [150, 190, 100, 84])}
      <path d="M156 290h88M156 306h88M156 322h88M158 174h84" stroke="#fff" stroke-width="4" opacity=".8"/>`,
  },
  bucket: {
    width: 190,
    // Neck and handle are painted before the bottle, so the body hides the parts of the handle
    // that run behind it.
    draw: (pen) =>
      `<path d="M176 62h48v30h-48z" fill="${pen.dark}"/><path d="M196 92q70-30 78 46" fill="none" stroke="${pen.light}" stroke-width="12" stroke-linecap="round"/>
      ${bottle(pen, 'M176 92h48c8 24 68 20 68 74v160q0 24-24 24H132q-24 0-24-24V166c0-54 60-50 68-74z', 'M170 62h60v16h-60z', '#CDE9F8', [108, 178, 184, 112])}`,
  },
  sauce: {
    width: 98,
    draw: (pen) =>
      bottle(
        pen,
        'M186 92h28v34c0 20 32 26 32 60v146q0 18-18 18h-56q-18 0-18-18V186c0-34 32-40 32-60z',
        'M182 52h36v40h-36z',
        '#43211A',
        [154, 196, 92, 120],
      ),
  },
  wine: {
    width: 88,
    // The cap reaches down to 102 while the glass begins at 100. This overlap of 2 avoids a gap
    // between them.
    draw: (pen) =>
      bottle(
        pen,
        'M187 100h26v40c0 24 27 26 27 62v132q0 16-16 16h-48q-16 0-16-16V202c0-36 27-38 27-62z',
        'M185 50h30v52h-30z',
        '#2B3A2C',
        [160, 214, 80, 108],
      ),
  },
  beer: {
    width: 92,
    draw: (pen) =>
      bottle(
        pen,
        'M188 74h24v44c0 26 32 34 32 74v142q0 16-16 16h-56q-16 0-16-16V192c0-40 32-48 32-74z',
        'M184 56h32v20h-32z',
        '#2F6B3E',
        [156, 204, 88, 108],
      ),
  },
  spirit: {
    width: 112,
    // The gold band lies on the cap, between 90 and 98, and therefore has to follow the `bottle`
    // call that paints the cap.
    draw: (pen) =>
      `${bottle(pen, 'M182 104h36v22q34 8 36 34v174q0 16-16 16h-76q-16 0-16-16V160q2-26 36-34z', 'M178 52h44v52h-44z', '#EEF3F5', [146, 178, 108, 136])}
      <path d="M178 90h44v8h-44z" fill="#E9B949"/>`,
  },
  pot: {
    width: 168,
    // The outline of the body is written out twice, for the fill and for the light. Change both
    // together, or the shading will no longer match the shape. The third argument of `print`
    // replaces fields of the print for this label alone.
    draw: (pen) =>
      `<path d="M162 74h76l8 38h-92z" fill="#C4291F"/><path d="M158 104h84v12h-84z" fill="#E9B949"/>
      <path d="M150 116h100c44 26 50 100 26 176-8 36-14 58-24 58H148c-10 0-16-22-24-58-24-76-18-150 26-176z" fill="${pen.dark}"/>
      ${pen.print('M152 162h96v120h-96z', [152, 162, 96, 120], { note: '' })}${round('M150 116h100c44 26 50 100 26 176-8 36-14 58-24 58H148c-10 0-16-22-24-58-24-76-18-150 26-176z')}`,
  },
  can: {
    width: 122,
    height: 280,
    draw: (pen) =>
      `<path d="M148 78q52-14 104 0l8 16H140z" fill="#DDE2E7"/><ellipse cx="200" cy="79" rx="48" ry="9" fill="#B9C1C9"/><ellipse cx="200" cy="79" rx="16" ry="4" fill="#8E98A3"/>
      ${pen.print('M140 94h120v236l-8 14H148l-8-14z', [140, 94, 120, 248])}<path d="M148 344h104l-8 8h-88z" fill="#B9C1C9"/>${round('M140 94h120v236l-8 14H148l-8-14z')}`,
  },
  slimCan: {
    width: 92,
    draw: (pen) =>
      `<path d="M164 72q36-10 72 0l8 14h-88z" fill="#DDE2E7"/><ellipse cx="200" cy="72" rx="34" ry="7" fill="#B9C1C9"/>
      ${pen.print('M156 86h88v246l-6 12h-76l-6-12z', [156, 86, 88, 256])}<path d="M162 344h76l-6 8h-64z" fill="#B9C1C9"/>${round('M156 86h88v246l-6 12h-76l-6-12z')}`,
  },
  carton: {
    width: 134,
    // The corner at x 232 is shared: front, side and top all meet there. The side rises by 22 over
    // a depth of 34, and the top face uses the same slant, so a new depth has to be changed in
    // both.
    draw: (pen) =>
      `${pen.print('M134 112h98v238h-98z', [134, 112, 98, 238])}<path d="M232 112l34-22v232l-34 28z" fill="${pen.dark}"/><path d="M134 112h98l34-22h-96z" fill="${pen.pale}"/>
      <path d="M214 104l-8-44" stroke="${pen.c}" stroke-width="7" stroke-linecap="round"/><path d="M206 60l16-12" stroke="${pen.c}" stroke-width="7" stroke-linecap="round"/>`,
  },
  gable: {
    width: 144,
    draw: (pen) =>
      `<path d="M128 138l18-50h92l-6 50z" fill="${pen.pale}"/><path d="M146 70h92v20h-92z" fill="${pen.light}"/><path d="M232 138l6-50 34 40z" fill="${pen.light}"/>
      ${pen.print('M128 138h104v212H128z', [128, 138, 104, 212])}<path d="M232 138l40-12v204l-40 20z" fill="${pen.dark}"/><circle cx="188" cy="114" r="15" fill="${pen.c}"/><circle cx="188" cy="111" r="12" fill="${pen.light}"/>`,
  },
  noodles: {
    width: 206,
    height: 258,
    // The light begins at 120, where the lid ends, and not at 116 like the printed body. Its sides
    // are shortened from 222 to 218 to match, so both outlines reach the same bottom edge.
    draw: (pen) =>
      `${pen.print('M108 116h184l-24 222q-2 12-14 12H146q-12 0-14-12z', [114, 124, 172, 226])}<path d="M98 92h204v18q0 10-10 10H108q-10 0-10-10z" fill="${pen.pale}"/><path d="M98 92h204v7H98z" fill="${pen.dark}"/>${round('M108 120h184l-24 218q-2 12-14 12H146q-12 0-14-12z')}`,
  },
  cup: {
    width: 138,
    height: 216,
    draw: (pen) =>
      `${pen.print('M136 152h128l-16 186q-2 12-14 12h-68q-12 0-14-12z', [138, 158, 124, 186])}<ellipse cx="200" cy="148" rx="70" ry="14" fill="${pen.light}"/><ellipse cx="200" cy="144" rx="70" ry="13" fill="#F4F6F8"/><path d="M262 146q16 4 12 16l-14-6z" fill="#DDE2E7"/>${round('M136 152h128l-16 186q-2 12-14 12h-68q-12 0-14-12z')}`,
  },
  tub: {
    width: 196,
    height: 194,
    // Here the outline for the light joins lid and body into one shape, so that the shine runs
    // through both without a break. It spans 102 to 298 and 156 to 350, exactly the stated 196 by
    // 194.
    draw: (pen) =>
      `${pen.print('M110 186h180l-18 152q-2 12-14 12H142q-12 0-14-12z', [120, 190, 160, 154])}<path d="M102 156h196v26q0 8-8 8H110q-8 0-8-8z" fill="${pen.dark}"/><path d="M102 156h196v8H102z" fill="${pen.light}"/>${round('M102 156h196v30l-26 152q-2 12-14 12H142q-12 0-14-12L102 186z')}`,
  },
  bag: {
    width: 194,
    // One outline serves the clip, the edge line and the film. The label box runs from 94 to 330
    // and so stays between the two sealed strips, which take up 74 to 92 and 332 to 350 and are
    // painted over the print.
    draw: (pen) => {
      const outline = 'M108 74h184c-6 40 8 70 8 138s-14 98-8 138H108c6-40-8-70-8-138s14-98 8-138z';
      return `${pen.print(outline, [106, 94, 188, 236])}${film(outline)}
        <path d="M108 74h184l-3 18H111zM111 332h178l3 18H108z" fill="${pen.dark}"/><path d="M108 83h184M109 341h182" stroke="#fff" stroke-width="2" stroke-dasharray="5 4" opacity=".5"/>
        <path d="M122 116c-8 54-8 120 0 178" stroke="#fff" stroke-width="7" stroke-linecap="round" fill="none" opacity=".35"/>`;
    },
  },
  longBag: {
    width: 250,
    height: 174,
    // The seals are at the left and right ends here, so the label box is inset sideways, to 96 and
    // 304.
    draw: (pen) => {
      const outline = 'M78 176c40-6 70 6 122 6s82-12 122-6v168c-40 6-70-4-122-4s-82 10-122 4z';
      return `${pen.print(outline, [96, 180, 208, 162])}${film(outline)}<path d="M78 176l16-1v170l-16-1zM322 176l-16-1v170l16-1z" fill="${pen.dark}"/>`;
    },
  },
  pouch: {
    width: 176,
    draw: (pen) => {
      const outline = 'M116 72q0-8 8-8h152q8 0 8 8v236q0 42-84 42t-84-42z';
      return `${pen.print(outline, [116, 92, 168, 232])}${film(outline)}<path d="M116 72q0-8 8-8h152q8 0 8 8v14H116z" fill="${pen.dark}"/><path d="M116 100h168" stroke="#fff" stroke-width="3" opacity=".5"/><rect x="184" y="70" width="32" height="9" rx="4" fill="#fff"/>`;
    },
  },
  window: {
    width: 176,
    // The label box ends at 72 + 170 = 242, just above the clear window that starts at 246. The
    // goods are painted on the window and the film over them, so they seem to lie inside.
    draw: (pen) => {
      const outline = 'M116 72q0-8 8-8h152q8 0 8 8v236q0 42-84 42t-84-42z';
      return `${pen.print(outline, [116, 72, 168, 170])}<path d="M136 246h128v54q0 22-64 22t-64-22z" fill="#FFF6E2"/>
        ${pen.thing(166, 284, 50, -20)}${pen.thing(204, 290, 54, 10)}${pen.thing(240, 280, 44, 30)}${film(outline)}<path d="M116 72q0-8 8-8h152q8 0 8 8v8H116z" fill="${pen.dark}"/>`;
    },
  },
  sack: {
    width: 204,
    draw: (pen) => {
      const outline =
        'M108 92q4-26 26-26h132q22 0 26 26c10 60 12 190 0 244q-4 14-18 14H126q-14 0-18-14c-12-54-10-184 0-244z';
      return `${pen.print(outline, [106, 104, 188, 230])}${film(outline)}<path d="M108 92q4-26 26-26h132q22 0 26 26z" fill="${pen.dark}"/><path d="M172 78q28-9 56 0" stroke="#fff" stroke-width="8" stroke-linecap="round" fill="none"/><path d="M108 98h184" stroke="${pen.dark}" stroke-width="2" stroke-dasharray="8 5"/>`;
    },
  },
  sachet: {
    width: 150,
    height: 212,
    // The box starts at 152 and is 186 high, so it ends at 338, where the lower seal begins; the
    // upper seal ends at 150.
    draw: (pen) => {
      const outline = block(126, 138, 148, 212);
      return `${pen.print(outline, [128, 152, 144, 186])}${film(outline)}<path d="M126 138h148v12H126zM126 338h148v12H126z" fill="${pen.dark}"/><path d="M130 144h140M130 344h140" stroke="#fff" stroke-width="5" stroke-dasharray="2 4" opacity=".5"/>`;
    },
  },
  box: {
    width: 196,
    height: 254,
    // Front, side and top are joined along the front's edges. The top face rises 28 from 124 to
    // 96, which gives the height of 350 - 96 = 254.
    draw: (pen) =>
      `${pen.print(block(102, 124, 156, 226), [102, 124, 156, 226])}<path d="M258 124l38-28v224l-38 30z" fill="${pen.dark}"/><path d="M102 124h156l38-28H140z" fill="${pen.pale}"/>`,
  },
  flatBox: {
    width: 258,
    height: 178,
    draw: (pen) =>
      `${pen.print(block(72, 206, 216, 144), [72, 206, 216, 144])}<path d="M288 206l40-34v144l-40 34z" fill="${pen.dark}"/><path d="M72 206h216l40-34H112z" fill="${pen.pale}"/>`,
  },
  case: {
    width: 270,
    height: 212,
    // The tape follows the slant of the top face, 46 across and 40 up, and would look detached
    // from it with any other slope.
    draw: (pen) =>
      `${pen.print(block(66, 178, 222, 172), [66, 178, 222, 172])}<path d="M288 178l46-40v172l-46 40z" fill="${pen.dark}"/><path d="M66 178h222l46-40H112z" fill="${pen.pale}"/><path d="M166 178l46-40h32l-46 40z" fill="${pen.c}" opacity=".5"/>`,
  },
  toothpaste: {
    width: 268,
    height: 190,
    // Two prints are made, one on the carton and one on the tube, and each gets its own clip path.
    // The tube's clip path is used inside the rotated group and turns with it, so its outline can
    // be written as if the tube lay straight.
    draw: (pen) =>
      `${pen.print('M66 286h200v64H66z', [66, 286, 200, 64])}<path d="M266 286l64-24v62l-64 26z" fill="${pen.dark}"/><path d="M66 286h200l64-24H132z" fill="${pen.pale}"/>
      <g transform="rotate(-9 200 210)">${pen.print('M84 180l190 12q10 2 10 12v34q0 10-10 12L84 262z', [88, 184, 190, 74], { note: '' })}<path d="M76 176h14v90H76z" fill="${pen.light}"/><path d="M284 200h34q6 0 6 6v30q0 6-6 6h-34z" fill="#F4F6F8"/>${film('M84 180l190 12q10 2 10 12v34q0 10-10 12L84 262z')}</g>`,
  },
  tube: {
    width: 96,
    draw: (pen) => {
      const outline = 'M148 68h104l-12 218h-80z';
      return `${pen.print(outline, [156, 78, 88, 204])}<path d="M146 58h108v14H146z" fill="${pen.dark}"/><path d="M164 286h72v52q0 12-12 12h-48q-12 0-12-12z" fill="${pen.light}"/>${round(outline)}`;
    },
  },
  sausages: {
    width: 250,
    height: 186,
    // Each sausage is 40 high and the step is 44, which leaves a gap of 4. The first is moved by
    // (-12, -14) and the last by (12, 118), so the stack leans a little to the right. `print` is
    // called anew for each one, giving four separate clip paths.
    draw: (pen) =>
      [0, 1, 2, 3]
        .map(
          (at) =>
            `<g transform="translate(${at * 8 - 12} ${at * 44 - 14})"><path d="M70 214l18-10v28zM330 214l-18-10v28z" fill="${pen.dark}"/>${pen.print('M102 194h196q14 0 14 20t-14 20H102q-14 0-14-20t14-20z', [100, 195, 200, 38], { note: '' })}<path d="M102 200h190" stroke="#fff" stroke-width="4" opacity=".4" stroke-linecap="round"/></g>`,
        )
        .join(''),
  },
  jar: {
    width: 164,
    height: 258,
    draw: (pen) =>
      `<path d="M138 92h124q8 0 8 8v28q0 8-8 8H138q-8 0-8-8v-28q0-8 8-8z" fill="${pen.dark}"/><path d="M136 104h128M136 114h128M136 124h128" stroke="#fff" stroke-width="2" opacity=".3"/>
      <path d="M136 136h128q18 10 18 34v150q0 30-30 30H148q-30 0-30-30V170q0-24 18-34z" fill="${shade(pen.c, -40)}"/>${pen.print(block(118, 186, 164, 124), [118, 186, 164, 124])}${round('M136 136h128q18 10 18 34v150q0 30-30 30H148q-30 0-30-30V170q0-24 18-34z')}`,
  },
  jug: {
    width: 182,
    // The second part of the outline is the hole in the handle. `evenodd` cuts it out of the fill,
    // but `round` sets no such rule. The hole stays open there because its path runs the opposite
    // way to the outer edge; drawn in the same direction, it would be shaded over.
    draw: (pen) =>
      `<path d="M164 56h50v34h-50z" fill="${pen.dark}"/>${round('M164 56h50v34h-50z')}
      <path fill-rule="evenodd" d="M158 90h66c40 6 66 36 66 80v154q0 26-26 26H136q-26 0-26-26V150c0-36 18-56 48-60zM234 122v58h30c0-30-8-48-30-58z" fill="#F6C544"/>
      ${pen.print(block(110, 196, 180, 122), [110, 196, 180, 122])}${round('M158 90h66c40 6 66 36 66 80v154q0 26-26 26H136q-26 0-26-26V150c0-36 18-56 48-60zM234 122v58h30c0-30-8-48-30-58z')}`,
  },
  detergent: {
    width: 176,
    draw: (pen) => {
      // As with the jug, the hole runs against the direction of the outer edge, which keeps it
      // open in the light as well as in the fill. It ends at 190, above the label that starts at
      // 202.
      const outline =
        'M152 100h62c50 4 72 40 72 84v140q0 26-26 26H142q-26 0-26-26V150c0-30 10-46 36-50zM232 128v62h30c2-30-8-52-30-62z';
      return `<path d="M150 50h64v50h-64z" fill="${pen.dark}"/>${round('M150 50h64v50h-64z')}<path fill-rule="evenodd" d="${outline}" fill="${pen.light}"/>${pen.print('M116 202h170v108H116z', [116, 202, 170, 108])}${round(outline)}`;
    },
  },
  shampoo: {
    width: 124,
    draw: (pen) => {
      const outline = 'M160 118h80q20 4 22 30v174q0 28-28 28h-68q-28 0-28-28V148q2-26 22-30z';
      return `<path d="M170 62h60q8 0 8 8v48h-76V70q0-8 8-8z" fill="${pen.dark}"/><path d="M162 92h76" stroke="#fff" stroke-width="2" opacity=".5"/>${pen.print(outline, [142, 130, 116, 210])}${round(outline)}`;
    },
  },
  pump: {
    width: 138,
    draw: (pen) => {
      const outline = 'M156 152h88q24 4 24 32v138q0 28-28 28h-80q-28 0-28-28V184q0-28 24-32z';
      return `<path d="M150 62h58q10 0 10 10v12h-32v-8h-36z" fill="${pen.dark}"/><path d="M192 84h18v34h-18z" fill="#DDE2E7"/><path d="M172 116h56v36h-56z" fill="${pen.dark}"/>${pen.print(outline, [136, 162, 128, 178])}${round(outline)}`;
    },
  },
  spray: {
    width: 142,
    draw: (pen) => {
      const outline =
        'M176 138h48c4 30 38 34 38 76v112q0 24-24 24h-76q-24 0-24-24V214c0-42 34-46 38-76z';
      return `<path d="M140 66h84q20 0 20 20v18h-22l6 34h-56l4-34h-16l-10 22h-10l6-30h-6z" fill="${pen.dark}"/><path d="M128 68h14v18h-14z" fill="#F4F6F8"/><path d="${outline}" fill="${pen.light}"/>${pen.print(block(138, 218, 124, 104), [138, 218, 124, 104])}${round(outline)}`;
    },
  },
  aerosol: {
    width: 94,
    // Cap and body are shaded separately, because they differ in width and each needs the gradient
    // fitted to its own sides.
    draw: (pen) => {
      const outline = 'M156 124q4-14 20-18h48q16 4 20 18v216q0 10-10 10h-68q-10 0-10-10z';
      return `<path d="M172 60h56v48h-56z" fill="${pen.dark}"/>${round('M172 60h56v48h-56z')}${pen.print(outline, [156, 124, 88, 220])}${round(outline)}`;
    },
  },
  tissues: {
    width: 258,
    // A single pack is drawn with its top at 0 and then moved into place. Packs are 84 high and 85
    // apart, so the tops 96, 181 and 266 bring the last one down to 350. The loose tissue comes
    // first, and the upper pack hides its lower end.
    draw: (pen) => {
      const one = `${pen.print('M84 0h232q14 0 14 14v56q0 14-14 14H84q-14 0-14-14V14Q70 0 84 0z', [76, 2, 248, 80], { note: '' })}${film('M84 0h232q14 0 14 14v56q0 14-14 14H84q-14 0-14-14V14Q70 0 84 0z')}<path d="M70 14v56M330 14v56" stroke="#fff" stroke-width="3" opacity=".6"/>`;
      return `<path d="M150 104c14-40 30-16 46-44 10 30 34 10 50 44z" fill="#fff" stroke="#E3E9EF" stroke-width="2"/>${[96, 181, 266].map((top) => `<g transform="translate(0 ${top})">${one}</g>`).join('')}`;
    },
  },
  rolls: {
    width: 262,
    height: 256,
    // The roll tops are painted first, so the wrapper from 112 down covers their lower halves. The
    // faint lines at 158 and 243 fall between the rolls, whose centres are 114, 200 and 286.
    draw: (pen) =>
      `<g fill="#fff" stroke="#DFE6EC" stroke-width="2">${[0, 1, 2].map((at) => `<ellipse cx="${114 + at * 86}" cy="112" rx="42" ry="17"/><ellipse cx="${114 + at * 86}" cy="112" rx="13" ry="5" fill="#D8C3A5"/>`).join('')}</g>
      <path d="M72 112h256v226q0 12-12 12H84q-12 0-12-12z" fill="#F7FAFC"/>${pen.print('M72 150h256v158H72z', [72, 150, 256, 158])}${[158, 243].map((x) => `<path d="M${x} 116v230" stroke="#000" stroke-width="3" opacity=".08"/>`).join('')}${film('M72 112h256v226q0 12-12 12H84q-12 0-12-12z')}`,
  },
  pack: {
    width: 216,
    height: 272,
    draw: (pen) => {
      const outline =
        'M112 120q88-18 176 0 18 4 18 24v176q0 26-18 28-88 8-176 0-18-2-18-28V144q0-20 18-24z';
      return `<path d="M160 122c0-30 16-44 40-44s40 14 40 44" fill="none" stroke="${pen.dark}" stroke-width="12"/>${pen.print(outline, [98, 124, 204, 220])}${film(outline)}`;
    },
  },
  lolly: {
    width: 238,
    height: 250,
    // The wrapper is tilted in a group of its own, while the ice stays upright beside it. The
    // stick starts at 296 and the ice ends at 300, so the ice has to be painted after the stick to
    // hide the joint.
    draw: (pen) => {
      const wrapper = 'M88 118h112v226H88z';
      const ice = 'M222 186a46 46 0 0 1 92 0v102q0 12-12 12h-68q-12 0-12-12z';
      return `<g transform="rotate(-7 144 230)">${pen.print(wrapper, [88, 126, 112, 210])}${film(wrapper)}<path d="M88 118h112v9H88zM88 335h112v9H88z" fill="${pen.dark}"/></g>
        <path d="M258 296h20v46a10 10 0 0 1-20 0z" fill="#E2BF8A"/><path d="${ice}" fill="${pen.c}"/><path d="M222 232q16-16 30 0t32 0 30-4v-42a46 46 0 0 0-92 0z" fill="${pen.light}"/>
        <path d="M238 184q2-18 18-24" stroke="#fff" stroke-width="8" stroke-linecap="round" fill="none" opacity=".8"/>`;
    },
  },
  cone: {
    width: 150,
    // The scoops come after the paper cone, so that they bulge over its rim at 176.
    draw: (pen) =>
      `${pen.print('M134 176h132l-56 166q-10 14-20 0z', [150, 184, 100, 104], { note: '' })}${round('M134 176h132l-56 166q-10 14-20 0z')}
      <path d="M126 178c-10-34 14-54 26-60 4-34 36-48 52-46 26 2 42 22 44 46 22 8 36 32 26 60q-74 18-148 0z" fill="${pen.pale}"/><path d="M134 150c40 12 90 12 132-2M152 118c30 12 64 10 96-2" stroke="${pen.light}" stroke-width="7" fill="none" stroke-linecap="round"/>
      <path d="M176 92l14 20M216 84l-6 22M240 124l-16 12M168 134l16 10" stroke="#7A4A30" stroke-width="6" stroke-linecap="round"/>`,
  },
  eggs: {
    width: 280,
    height: 166,
    draw: (pen) => {
      // Places five eggs from `from` onwards, `step` apart. It takes the egg motif directly
      // instead of `pen.thing`, so the eggs stay eggs whatever motif the print has.
      const row = (y: number, size: number, from: number, step: number) =>
        Array.from(
          { length: 5 },
          (_, at) =>
            `<g transform="translate(${from + at * step} ${y}) scale(${size})">${motifs.egg}</g>`,
        ).join('');
      // The rows go from back to front, growing larger and wider apart. Each is centred on 200:
      // the first runs from 112 to 112 + 4 × 44 = 288, the last from 88 to 312. Change start and
      // step together to keep it so. The front of the carton then covers the lower part of the
      // last row.
      return `<path d="M92 204h216l30 96q2 12-10 12H72q-12 0-10-12z" fill="#B9C4A8"/>${row(208, 0.48, 112, 44)}${row(236, 0.56, 102, 49)}${row(272, 0.66, 88, 56)}
        <path d="M56 288h288l-12 50q-2 12-14 12H82q-12 0-14-12z" fill="#9DAA8B"/><path d="M62 296h276" stroke="#C9D3BA" stroke-width="5"/>${pen.print('M130 300h140v50H130z', [130, 300, 140, 50], { note: '' })}`;
    },
  },
  crate: {
    width: 290,
    height: 186,
    // The goods in the rear come first, then the lower row, then the front of the crate from 258
    // down, which makes them look half sunk into it.
    draw: (pen) =>
      `${pen.thing(112, 214, 70, -14)}${pen.thing(172, 204, 76, 8)}${pen.thing(236, 208, 74, -6)}${pen.thing(292, 218, 66, 16)}${pen.thing(142, 246, 80)}${pen.thing(206, 244, 84, 12)}${pen.thing(268, 248, 78, -10)}
      <path d="M56 258h288l-14 82q-2 10-12 10H82q-10 0-12-10z" fill="#D9A968"/><path d="M56 258h288l-3 18H59zM64 306h272l-3 16H67z" fill="#C28F4C"/>${pen.print('M142 268h116v70H142z', [142, 268, 116, 70], { note: '' })}`,
  },
  tray: {
    width: 286,
    height: 176,
    // The tray is painted in two parts with the goods in between. Film goes over everything, and
    // the label comes after it because it sticks on the outside.
    draw: (pen) =>
      `<path d="M64 226h272l-16 108q-3 16-18 16H98q-15 0-18-16z" fill="#F1F4F6"/><path d="M56 216h288v16H56z" fill="#DFE5EA"/>${pen.thing(122, 216, 84, -10)}${pen.thing(200, 206, 92)}${pen.thing(278, 216, 84, 12)}${pen.thing(160, 250, 88, 14)}${pen.thing(242, 250, 88, -8)}
      <path d="M64 262h272l-11 72q-3 16-18 16H98q-15 0-18-16z" fill="#F1F4F6"/><path d="M60 170q140-40 280 0l-14 166H74z" fill="url(#film)"/>${pen.print('M226 282h92v56h-92z', [226, 282, 92, 56], { note: '' })}`,
  },
  loaf: {
    width: 276,
    height: 206,
    draw: (pen) =>
      `<path d="M70 206q-12-60 50-62h168q58 2 46 62v134q0 10-10 10H80q-10 0-10-10z" fill="#D39A52"/><path d="M82 210q-8-48 42-50h40v178H82z" fill="#F8DFB2"/>${[196, 228, 260, 292].map((x) => `<path d="M${x} 150v198" stroke="#B57E38" stroke-width="4" opacity=".6"/>`).join('')}
      ${pen.print('M136 214h190v104H136z', [136, 214, 190, 104])}<path d="M66 206q-14-66 54-66h168q64 2 52 66v136q0 10-10 10H76q-10 0-10-10z" fill="url(#film)"/><path d="M334 196l26-16v40z" fill="${pen.c}"/>`,
  },
  card: {
    width: 196,
    height: 282,
    // The goods are centred in the window: 116 + 168 / 2 = 200 and 194 + 144 / 2 = 266. Moving the
    // window means moving them as well, along with the film on top.
    draw: (pen) =>
      `${pen.print('M110 68h180q10 0 10 10v108H100V78q0-10 10-10z', [100, 74, 200, 106])}<path d="M100 186h200v154q0 10-10 10H110q-10 0-10-10z" fill="${pen.pale}"/><circle cx="200" cy="80" r="7" fill="#fff"/>
      <rect x="116" y="194" width="168" height="144" rx="16" fill="#fff" opacity=".75"/>${pen.thing(200, 266, 122)}<rect x="116" y="194" width="168" height="144" rx="16" fill="url(#film)"/>`,
  },
  toyBox: {
    width: 242,
    height: 250,
    draw: (pen) =>
      `${pen.print('M80 122h212v76H80z', [80, 122, 212, 76], { note: '' })}<path d="M80 198h212v152H80z" fill="${pen.c}"/><path d="M292 122l30-22v224l-30 26z" fill="${pen.dark}"/><path d="M80 122h212l30-22H110z" fill="${pen.pale}"/>
      <path d="M94 204h184v132H94z" fill="#F4FAFF"/>${pen.thing(186, 270, 118)}<path d="M94 204h184v132H94z" fill="url(#film)"/>`,
  },
  book: {
    width: 206,
    height: 270,
    // The second cover is turned by 5 degrees and lies behind the first. The rings come last
    // because they have to reach around the spine.
    draw: (pen) =>
      `<path d="M128 96h168v246H128z" fill="${pen.light}" transform="rotate(5 212 220)"/>${pen.print('M108 86h176q8 0 8 8v248q0 8-8 8H108z', [124, 90, 168, 256])}<path d="M104 86h20v264h-20z" fill="${pen.dark}"/><g fill="#DDE2E7">${[106, 138, 170, 202, 234, 266, 298, 330].map((y) => `<rect x="94" y="${y}" width="26" height="7" rx="3"/>`).join('')}</g>`,
  },
  bulb: {
    width: 250,
    height: 206,
    draw: (pen) =>
      `${pen.print('M86 160h110v190H86z', [86, 160, 110, 190])}<path d="M196 160l24-16v184l-24 22z" fill="${pen.dark}"/><path d="M86 160h110l24-16H110z" fill="${pen.pale}"/>
      <circle cx="274" cy="214" r="64" fill="#FFF3B8" opacity=".7"/><path d="M274 160a50 50 0 0 1 32 88c-10 10-10 18-10 26h-44c0-8 0-16-10-26a50 50 0 0 1 32-88z" fill="#FFFDF0" stroke="#E8DCA8" stroke-width="2"/><path d="M254 274h40v40h-40z" fill="#B9C1C9"/><path d="M254 284h40M254 296h40M254 308h40" stroke="#8E98A3" stroke-width="4"/><path d="M262 314h24l-6 12h-12z" fill="#5A6270"/>`,
  },
  umbrella: {
    width: 270,
    height: 282,
    // Uses neither `print` nor `thing`, so texts and motif of the print have no effect here; its
    // colour alone does.
    draw: (pen) =>
      `<path d="M200 200v112a22 22 0 0 0 44 0" stroke="#6B4A30" stroke-width="11" fill="none" stroke-linecap="round"/><path d="M66 212C70 130 130 84 200 84s130 46 134 128q-22-20-45 0-22-20-44 0-22-20-45 0-22-20-45 0-22-20-44 0-23-20-45 0z" fill="${pen.c}"/><path d="M155 212C156 150 176 104 200 84c24 20 44 66 45 128q-22-20-45 0-22-20-45 0z" fill="${pen.light}"/><path d="M200 68v18" stroke="#6B4A30" stroke-width="8" stroke-linecap="round"/>`,
  },
  towel: {
    width: 240,
    height: 186,
    // The towels are stacked from the floor up: tops at 290, 228 and 166, each 60 high with a gap
    // of 2. Each is 8 narrower than the one below and starts 4 further right, which keeps it
    // centred on 200. The paper band is added last, around all three.
    draw: (pen) =>
      `${[0, 1, 2].map((at) => `<rect x="${84 + at * 4}" y="${290 - at * 62}" width="${232 - at * 8}" height="60" rx="28" fill="${[pen.c, pen.light, pen.dark][at]}"/><path d="M${106 + at * 4} ${310 - at * 62}h${180 - at * 8}" stroke="#fff" stroke-width="5" stroke-dasharray="10 8" opacity=".55"/>`).join('')}
      ${pen.print('M162 160h76v190h-76z', [162, 166, 76, 178])}`,
  },
  flask: {
    width: 96,
    draw: (pen) => {
      const outline = 'M154 132h92v200q0 18-18 18h-56q-18 0-18-18z';
      return `<path d="M164 66h72q8 0 8 8v48h-88V74q0-8 8-8z" fill="#2B3038"/>${round('M164 66h72q8 0 8 8v48h-88V74q0-8 8-8z')}<path d="M154 122h92v10h-92z" fill="#DDE2E7"/>${pen.print(outline, [158, 150, 84, 180])}${round(outline)}`;
    },
  },
  slippers: {
    width: 250,
    height: 206,
    // Both slippers are the same drawing, the second moved 126 to the right. Like the umbrella,
    // they take only colours from the pen.
    draw: (pen) =>
      [0, 126]
        .map(
          (x) =>
            `<g transform="translate(${x} 0)"><path d="M96 144c34 0 42 40 40 84l-4 86q-4 36-36 36t-36-36l-4-86c-2-44 6-84 40-84z" fill="${pen.pale}"/><path d="M96 152c28 0 34 36 32 74l-4 84q-2 30-28 30t-28-30l-4-84c-2-38 4-74 32-74z" fill="${pen.light}"/><path d="M50 220q46-50 92 0l-6 44q-40-26-80 0z" fill="${pen.c}"/></g>`,
        )
        .join(''),
  },
  net: {
    width: 220,
    // The mesh is painted over the goods to hold them in, and the tag goes on top of the mesh.
    draw: (pen) =>
      `<path d="M184 62h32l10 62h-52z" fill="${pen.c}"/>${pen.thing(158, 186, 88, -10)}${pen.thing(240, 184, 88, 12)}${pen.thing(200, 234, 94)}${pen.thing(146, 272, 90, 20)}${pen.thing(252, 272, 90, -16)}${pen.thing(200, 302, 92, 6)}
      <path d="M176 122C120 140 88 200 92 262q4 88 108 88t108-88c4-62-28-122-84-140z" fill="none" stroke="${pen.c}" stroke-width="4"/><path d="M110 180q90 130 176 156M96 250q40 70 90 98M140 142q60 130 160 152M290 180Q200 310 114 336M304 250q-40 70-90 98M260 142Q200 272 100 294" stroke="${pen.c}" stroke-width="3" fill="none" opacity=".7"/>${pen.print('M160 88h80v46h-80z', [160, 88, 80, 46], { note: '', title: '' })}`,
  },
} satisfies Record<string, Packing>;

/**
 * `satisfies` checks the entries but keeps their exact keys, so this type lists the real names and
 * grows with each new entry. A `Record<string, Packing>` annotation would reduce it to any string.
 */
export type PackingName = keyof typeof packings;

/**
 * Gives `{ width: 104, height: 300 }` for `bottle`, which states no height, and `{ width: 122,
 * height: 280 }` for `can`.
 */
export const sizeOf = (name: PackingName) => {
  // The `Packing` annotation is needed because the entries keep their own narrow types, and some
  // of those have no `height` to read.
  const { width, height = 300 }: Packing = packings[name];
  return { width, height };
};

/** Draws one piece. `id` keeps its clip paths apart from those of other pieces in the picture. */
export function packed(name: PackingName, print: Print, id: string): string {
  const { colour: c, motif } = print;
  // Starts at 0 for every piece, so the numbers repeat from one piece to the next and only `id`
  // tells them apart. Two pieces with the same `id` in one document would end up with the same
  // clip path names.
  let prints = 0;
  const edge = shade(c, -90);
  return packings[name].draw({
    c,
    dark: shade(c, -45),
    light: shade(c, 90),
    pale: shade(c, 190),
    // Fields in `more` win over those of the print, and leaving it out changes nothing. The print
    // itself isn't modified, so the next label of the same piece starts from the full texts again.
    print: (outline, box, more) => {
      // Counts before use: with the id `a`, the carton of the toothpaste gets `a-1` and its tube
      // `a-2`.
      const clip = `${id}-${++prints}`;
      // The edge line is drawn outside the clipped group; inside it, the outer half of the stroke
      // would be cut off.
      return `<clipPath id="${clip}"><path d="${outline}"/></clipPath><g clip-path="url(#${clip})">${label({ ...print, ...more }, box)}</g><path d="${outline}" fill="none" stroke="${edge}" stroke-width="1.5" opacity=".25"/>`;
    },
    // The transforms work from right to left: the motif is turned about its own origin, scaled,
    // then moved to x and y. A size of 100 leaves it as it is, and 50 halves it.
    thing: (x, y, size, turn = 0) =>
      `<g transform="translate(${x} ${y}) scale(${size / 100}) rotate(${turn})">${motifs[motif]}</g>`,
  });
}
