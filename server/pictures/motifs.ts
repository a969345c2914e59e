/** Small drawings of ingredients and tastes, centred on 0,0 and about 90 wide. */
const slice = (rind: string, flesh: string) =>
  `<circle r="43" fill="${rind}"/><circle r="36" fill="#FFFBE8"/><circle r="32" fill="${flesh}"/><path d="M0-32V32M-28-16 28 16M-28 16 28-16" stroke="#FFFBE8" stroke-width="5"/>`;
/**
 * Lies to the upper right of the middle, starting at 4,-30, where the stem of a fruit begins to
 * rise. It is meant to be added after the fruit, as in peach, apple, pear and plum, so that it
 * covers the outline instead of vanishing behind it. It brings no transform of its own, so a fruit
 * of another shape must have its top near the same point.
 */
const leaf = (colour: string) =>
  `<path d="M4-30C8-46 24-50 38-46 34-32 20-24 4-30z" fill="${colour}"/>`;
/**
 * Paints four layers whose order matters: the body, the brown stem, a white gleam on the left and
 * the shaded right side. The dark colour is laid on at an opacity of .45, so what appears is a
 * mixture with the body colour and not the value passed in. The body spans -42 to 42 and dips to
 * -24 at the top. Peach, apple, plum, date and tomato build on it and add what sets them apart,
 * such as a leaf or a seam, behind this markup.
 */
const fruit = (colour: string, dark: string) =>
  `<path d="M0-24C-12-34-42-32-42 2-42 30-20 44-8 44-3 44 3 44 8 44 20 44 42 30 42 2 42-32 12-34 0-24z" fill="${colour}"/><path d="M0-22q-2-14 6-22" stroke="#7A4A25" stroke-width="5" fill="none" stroke-linecap="round"/><path d="M-30-6q4-14 16-16" stroke="#fff" stroke-width="6" fill="none" stroke-linecap="round" opacity=".6"/><path d="M42 2c0 28-22 42-34 42-5 0-6 0-10 0 22-2 36-20 34-58 6 4 10 8 10 16z" fill="${dark}" opacity=".45"/>`;
/**
 * Each row holds x, y and a turn in degrees. The group is turned around the bean's own middle and
 * then moved, so changing the angle leaves its place alone. For the first row the bean is tilted
 * by 20 degrees and centred on -22,-14. Where two beans meet, the later row lies on top. Despite
 * its name, dark is merely the colour of the crease: redBean passes a light one to make it show on
 * a deep red body.
 */
const beans = (colour: string, dark: string) =>
  [
    [-22, -14, 20],
    [20, -18, -30],
    [-2, 18, 10],
    [-34, 22, -20],
    [32, 18, 40],
  ]
    .map(
      ([x, y, turn]) =>
        `<g transform="translate(${x} ${y}) rotate(${turn})"><ellipse rx="17" ry="13" fill="${colour}"/><path d="M-8-3q8-6 16 0" stroke="${dark}" stroke-width="3" fill="none" stroke-linecap="round"/></g>`,
    )
    .join('');
/**
 * Six circles of radius 16, each with a gleam and a shaded edge placed relative to its own middle.
 * For the berry at 4,-18 the gleam is at -1,-24, and the arc runs from 18,-18 to 4,-4, a quarter
 * circle at the lower right. Its radius of 14 keeps the stroke inside the berry. The rows are
 * inferred as lists of numbers rather than pairs; Number leaves the values as they are and only
 * matters to the type checker. Later rows cover earlier ones where they overlap.
 */
const berries = (colour: string, dark: string) =>
  [
    [-24, -14],
    [4, -18],
    [30, -10],
    [-12, 8],
    [16, 10],
    [2, 32],
  ]
    .map(
      ([x, y]) =>
        `<circle cx="${x}" cy="${y}" r="16" fill="${colour}"/><circle cx="${Number(x) - 5}" cy="${Number(y) - 6}" r="4" fill="#fff" opacity=".6"/><path d="M${Number(x) + 14} ${y}a14 14 0 0 1-14 14" stroke="${dark}" stroke-width="3" fill="none"/>`,
    )
    .join('');
/**
 * Paints from back to front: the pale opening, then the food, then the red front of the bowl. The
 * front has to come after inside, because it hides the lower part of the food and so makes it seem
 * to lie in the bowl. Its upper edge sinks from -2 at the sides to about 8.5 in the middle, so
 * anything lower than that disappears. The argument must be complete markup in the same
 * coordinates, as it is inserted without a group or a transform. Noodles, riceBowl and congee
 * differ in nothing but this part.
 */
const bowl = (inside: string) =>
  `<ellipse cy="-2" rx="46" ry="17" fill="#FBF3E4"/>${inside}<path d="M-46-2C-44 26-24 42 0 42S44 26 46-2C36 12-36 12-46-2z" fill="#D8392B"/><path d="M-36 16q36 14 72 0" stroke="#FFD9A0" stroke-width="4" fill="none"/>`;

/**
 * Each value is bare markup that the user wraps in a group to move and scale it, as picture in
 * labels.ts and wheat in invitationPictures.ts do. A new drawing should stay within about 45 units
 * of 0,0, or it will leave the disc of radius 57 behind some labels. Paths are written tightly: a
 * minus sign also separates numbers, so 'M-46 30-14-26' means the points -46,30 and -14,-26 with a
 * line between them. No drawing defines an id, so one can appear several times in a picture. The
 * helpers run once, when the module loads.
 */
export const motifs = {
  water:
    '<path d="M-46 30-14-26 2-2 14-20 46 30z" fill="#5BA7DC"/><path d="M-14-26-26-5l8 4 6-7 8 8 6-2z" fill="#fff"/><path d="M-46 30q11-9 23 0t23 0 23 0 23 0v12h-92z" fill="#2F7FC1"/>',
  drop: '<path d="M0-44C18-16 30-2 30 14a30 30 0 0 1-60 0C-30-2-18-16 0-44z" fill="#4DB0E8"/><path d="M-16 14a16 16 0 0 0 10 15" stroke="#fff" stroke-width="6" fill="none" stroke-linecap="round" opacity=".8"/>',
  lemon: slice('#F4C51C', '#FFE25A'),
  lime: slice('#5FAE3A', '#B5DE6B'),
  orange: slice('#F08A1D', '#FFB53F'),
  grapefruit: slice('#F0815B', '#F9A28F'),
  peach: `${fruit('#FFB39A', '#F0705C')}<path d="M0-22C8 0 6 22-2 42" stroke="#F0705C" stroke-width="4" fill="none" opacity=".7"/>${leaf('#6DB04B')}`,
  apple: `${fruit('#E5392F', '#A91E1E')}${leaf('#6DB04B')}`,
  pear: `<path d="M0-40c14 0 14 18 20 30 8 14 20 20 18 36-2 14-18 18-38 18s-36-4-38-18C-40 10-28 4-20-10c6-12 6-30 20-30z" fill="#D9CB4E"/><path d="M0-38V-48" stroke="#7A4A25" stroke-width="5" stroke-linecap="round"/>${leaf('#6DB04B')}`,
  plum: `${fruit('#8DB944', '#5C8A2B')}${leaf('#4F8F3A')}`,
  date: `${fruit('#A8312A', '#6E1B1B')}`,
  mango:
    '<path d="M-40 18C-46-16-8-46 22-38 52-30 46 10 24 30 4 48-36 46-40 18z" fill="#FFB62E"/><path d="M22-38c30 8 24 48 2 68 8-22 12-46-2-68z" fill="#F07A3B" opacity=".7"/><path d="M-26 8q4-22 22-30" stroke="#fff" stroke-width="6" fill="none" stroke-linecap="round" opacity=".5"/>',
  strawberry:
    '<path d="M0 44C-24 34-44 6-38-14-32-30-12-28 0-24 12-28 32-30 38-14 44 6 24 34 0 44z" fill="#E8364A"/><path d="M0-24-24-34l14-2-4-10L0-38l14-8-4 10 14 2z" fill="#4F9B3E"/><g fill="#FFE3A3"><circle cx="-18" cy="-6" r="3"/><circle cx="2" cy="-8" r="3"/><circle cx="20" cy="-4" r="3"/><circle cx="-10" cy="10" r="3"/><circle cx="12" cy="12" r="3"/><circle cy="26" r="3"/></g>',
  grape: `${berries('#7B3FA0', '#54267A')}<path d="M4-30q0-10 8-16" stroke="#6B8E3A" stroke-width="5" fill="none"/>`,
  blueberry: berries('#4467B8', '#2C4588'),
  banana:
    '<path d="M-38-18C-34 20 4 42 42 22 46 18 44 12 40 12 14 18-12 2-24-28-30-34-40-28-38-18z" fill="#FFD43B"/><path d="M-38-18C-34 20 4 42 42 22 12 30-20 12-30-22z" fill="#E5A91C"/><path d="M-30-30l-4-12 10 2 2 10z" fill="#7A5A25"/>',
  watermelon:
    '<path d="M-46-12a46 46 0 0 0 92 0z" fill="#3E9A4B"/><path d="M-38-12a38 38 0 0 0 76 0z" fill="#F4F9D8"/><path d="M-33-12a33 33 0 0 0 66 0z" fill="#EF4B4B"/><g fill="#3A2320"><circle cx="-14" cy="-2" r="3"/><circle cx="2" cy="8" r="3"/><circle cx="16" cy="-3" r="3"/></g>',
  pineapple:
    '<ellipse cy="14" rx="27" ry="31" fill="#F2B32B"/><path d="M-24-2 16 40M-26 18 2 44M-10-16 25 22M24-2-16 40M26 18-2 44M10-16-25 22" stroke="#C98716" stroke-width="3"/><path d="M0-14C-26-24-22-38-30-44-12-42-6-34 0-46 6-34 12-42 30-44 22-38 26-24 0-14z" fill="#4E9B45"/>',
  coconut:
    '<circle r="42" fill="#7A5234"/><circle r="35" fill="#FFFDF6"/><circle r="25" fill="#E6F1EC"/><path d="M-16-8q6-10 18-10" stroke="#fff" stroke-width="6" fill="none" stroke-linecap="round"/>',
  tea: '<path d="M-4 40C-46 20-40-24-30-40-6-26 4 2-4 40z" fill="#5FA04A"/><path d="M0 40C-2 0 16-24 42-30 46 0 32 30 0 40z" fill="#86BF5C"/><path d="M-4 38C-14 14-20-8-28-30M2 38C10 14 24-6 38-24" stroke="#3C7A30" stroke-width="3" fill="none"/>',
  jasmine:
    '<g fill="#fff" stroke="#DCE7C8" stroke-width="2"><ellipse cy="-24" rx="13" ry="20"/><ellipse cy="-24" rx="13" ry="20" transform="rotate(72)"/><ellipse cy="-24" rx="13" ry="20" transform="rotate(144)"/><ellipse cy="-24" rx="13" ry="20" transform="rotate(216)"/><ellipse cy="-24" rx="13" ry="20" transform="rotate(288)"/></g><circle r="9" fill="#F5C84B"/>',
  blossom:
    '<g fill="#F7A8BD"><ellipse cy="-24" rx="16" ry="20"/><ellipse cy="-24" rx="16" ry="20" transform="rotate(72)"/><ellipse cy="-24" rx="16" ry="20" transform="rotate(144)"/><ellipse cy="-24" rx="16" ry="20" transform="rotate(216)"/><ellipse cy="-24" rx="16" ry="20" transform="rotate(288)"/></g><circle r="10" fill="#E0567F"/>',
  lavender:
    '<path d="M0 46V-10M-18 46-10 6M18 46 10 6" stroke="#5D9150" stroke-width="4"/><g fill="#8E6CC0"><circle cy="-38" r="8"/><circle cx="-9" cy="-26" r="9"/><circle cx="9" cy="-26" r="9"/><circle cx="-9" cy="-10" r="9"/><circle cx="9" cy="-10" r="9"/><circle cx="-18" cy="4" r="8"/><circle cx="18" cy="4" r="8"/><circle cy="2" r="9"/></g>',
  mint: '<path d="M0 42C-30 30-46 4-40-26-14-24 0-4 0 42z" fill="#3FB38F"/><path d="M0 42C30 30 46 4 40-26 14-24 0-4 0 42z" fill="#6FD0AE"/><path d="M0 40C-8 12-20-4-34-18M0 40C8 12 20-4 34-18" stroke="#1F7F66" stroke-width="3" fill="none"/>',
  bolt: '<circle r="43" fill="#FFD83B"/><path d="M8-36-24 8H-4L-10 36 24-8H4z" fill="#E5392F"/>',
  coffee: beans('#6B4128', '#3D2113'),
  cola: '<path d="M-24-34h48l-7 74a6 6 0 0 1-6 5h-22a6 6 0 0 1-6-5z" fill="#5B2417"/><path d="M-24-34h48l-2 16h-44z" fill="#F3E4D4"/><g fill="#fff" opacity=".6"><circle cx="-8" cy="2" r="4"/><circle cx="8" cy="14" r="5"/><circle cx="-4" cy="26" r="4"/></g>',
  milk: '<path d="M-28-40h56l-8 78a8 8 0 0 1-8 7h-24a8 8 0 0 1-8-7z" fill="#DCEBF7"/><path d="M-26-18q13-10 26 0t26 0l-6 56a8 8 0 0 1-8 7h-24a8 8 0 0 1-8-7z" fill="#fff"/><circle cx="-6" cy="8" r="8" fill="#EAF2FA"/>',
  cow: '<path d="M-44-22c10-4 16 0 20 4M44-22c-10-4-16 0-20 4" stroke="#4B3A32" stroke-width="12" stroke-linecap="round" fill="none"/><path d="M-26-28C-10-36 10-36 26-28L22 14H-22z" fill="#fff"/><path d="M-26-28c8-4 14-6 20-6 0 20-6 30-18 30z" fill="#4B3A32"/><ellipse cy="22" rx="27" ry="20" fill="#F6B8AE"/><g fill="#4B3A32"><circle cx="-12" cy="-4" r="4"/><circle cx="12" cy="-4" r="4"/><circle cx="-9" cy="20" r="3"/><circle cx="9" cy="20" r="3"/></g>',
  wheat:
    '<g fill="#E0A63A"><ellipse cy="-34" rx="8" ry="13"/><ellipse cx="-14" cy="-18" rx="7" ry="13" transform="rotate(-30 -14 -18)"/><ellipse cx="14" cy="-18" rx="7" ry="13" transform="rotate(30 14 -18)"/><ellipse cx="-15" cy="2" rx="7" ry="13" transform="rotate(-30 -15 2)"/><ellipse cx="15" cy="2" rx="7" ry="13" transform="rotate(30 15 2)"/></g><path d="M0 46V-18M0 46C-20 40-32 30-36 18" stroke="#B67D1E" stroke-width="5" fill="none" stroke-linecap="round"/>',
  noodles: bowl(
    '<path d="M-34-4c8-14 16 8 24-4s16 8 24-4 14 6 20 0" stroke="#F2C14E" stroke-width="9" fill="none" stroke-linecap="round"/><circle cx="18" cy="-10" r="12" fill="#fff"/><circle cx="18" cy="-10" r="6" fill="#F59B23"/><path d="M-30-12l22-6 4 10-22 4z" fill="#8C4A2B"/>',
  ),
  riceBowl: bowl(
    '<path d="M-40-2C-36-34 36-34 40-2 28 10-28 10-40-2z" fill="#fff"/><g fill="#EDE6D6"><ellipse cx="-14" cy="-14" rx="5" ry="3"/><ellipse cx="8" cy="-18" rx="5" ry="3"/><ellipse cx="18" cy="-8" rx="5" ry="3"/><ellipse cx="-2" cy="-6" rx="5" ry="3"/></g>',
  ),
  congee: bowl(
    '<ellipse cy="-2" rx="38" ry="12" fill="#FFF8E6"/><g fill="#7DA34B"><circle cx="-14" cy="-4" r="4"/><circle cx="6" cy="-7" r="4"/><circle cx="20" cy="0" r="4"/></g><path d="M-8 2l14-3" stroke="#8C4A2B" stroke-width="6" stroke-linecap="round"/>',
  ),
  chilli:
    '<path d="M-34-26C-30 14 4 42 44 34 16 26-4 0-6-30z" fill="#E02B20"/><path d="M-24-20c4 24 16 36 32 44" stroke="#fff" stroke-width="5" fill="none" stroke-linecap="round" opacity=".5"/><path d="M-38-24c8-14 26-16 34-4l-16 2z" fill="#4F9B3E"/><path d="M-20-34q0-10-8-12" stroke="#4F9B3E" stroke-width="6" fill="none" stroke-linecap="round"/>',
  flame:
    '<path d="M4-46C8-24 34-14 34 14 34 34 18 45 0 45S-34 34-34 12C-34-6-22-12-18-28-10-22-8-16-8-10 2-18 6-30 4-46z" fill="#F2542D"/><path d="M2-4C6 8 18 12 18 26 18 38 10 45 0 45S-18 38-18 26C-18 14-4 12 2-4z" fill="#FFC83D"/>',
  mushroom:
    '<path d="M-14 0h28l4 36q0 8-18 8t-18-8z" fill="#F2E4CC"/><path d="M-44 4C-44-26-22-40 0-40S44-26 44 4C30 12-30 12-44 4z" fill="#9A6238"/><path d="M-20-16q20-14 40 0M0-30v22" stroke="#F2E4CC" stroke-width="6" fill="none" stroke-linecap="round"/>',
  chip: '<path d="M-44 6C-30-34 26-40 44-8 22-16-8 2-10 34-28 36-44 26-44 6z" fill="#F7C744"/><path d="M44-8C46 20 20 44-10 34-8 2 22-16 44-8z" fill="#E9A52A"/><g fill="#C97F17"><circle cx="-22" cy="4" r="3"/><circle cx="-4" cy="-14" r="3"/><circle cx="16" cy="10" r="3"/><circle cx="4" cy="22" r="3"/></g>',
  cucumber: `<circle r="42" fill="#3F8F46"/><circle r="35" fill="#D6EDB0"/><g fill="#9BC96B"><ellipse cy="-18" rx="4" ry="9"/><ellipse cy="-18" rx="4" ry="9" transform="rotate(60)"/><ellipse cy="-18" rx="4" ry="9" transform="rotate(120)"/><ellipse cy="-18" rx="4" ry="9" transform="rotate(180)"/><ellipse cy="-18" rx="4" ry="9" transform="rotate(240)"/><ellipse cy="-18" rx="4" ry="9" transform="rotate(300)"/></g>`,
  tomato: `${fruit('#E8432E', '#A9251B')}<path d="M0-20-18-32l14 2 4-12 4 12 14-2z" fill="#4F9B3E"/>`,
  cookie:
    '<circle r="43" fill="#D99A4E"/><circle r="36" fill="#E8B46C"/><g fill="#5A3320"><circle cx="-16" cy="-14" r="6"/><circle cx="12" cy="-18" r="5"/><circle cx="18" cy="8" r="6"/><circle cx="-8" cy="10" r="6"/><circle cx="2" cy="26" r="4"/></g>',
  sandwich:
    '<ellipse cy="16" rx="43" ry="24" fill="#3A211A"/><path d="M-43-2h86v14a43 24 0 0 1-86 0z" fill="#FFF6E6"/><ellipse cy="-8" rx="43" ry="26" fill="#5A3428"/><ellipse cy="-8" rx="33" ry="18" fill="none" stroke="#7A4C3C" stroke-width="4" stroke-dasharray="6 5"/>',
  cracker:
    '<rect x="-40" y="-40" width="80" height="80" rx="10" fill="#F0C877"/><rect x="-33" y="-33" width="66" height="66" rx="6" fill="none" stroke="#D49F45" stroke-width="3" stroke-dasharray="7 5"/><g fill="#B97F2C"><circle cx="-16" cy="-16" r="4"/><circle cx="16" cy="-16" r="4"/><circle r="4"/><circle cx="-16" cy="16" r="4"/><circle cx="16" cy="16" r="4"/></g>',
  wafer:
    '<g transform="rotate(-20)"><rect x="-42" y="-20" width="84" height="40" rx="4" fill="#E9B96A"/><path d="M-42-6h84M-42 8h84" stroke="#8A5430" stroke-width="7"/><path d="M-26-20v40M-6-20v40M14-20v40M32-20v40" stroke="#C98E3E" stroke-width="2"/></g>',
  seeds:
    '<g fill="#5A4636"><path d="M-20-40q22 18 8 44-24-14-8-44z"/><path d="M26-30q10 26-14 44-14-26 14-44z"/><path d="M-34 2q26 4 28 34-28 0-28-34z"/><path d="M10 12q28 0 30 28-28 4-30-28z"/></g><path d="M-18-30q6 12 4 24M22-20q0 14-8 24M-28 10q10 6 16 18M18 20q8 4 14 14" stroke="#E8D9C0" stroke-width="4" fill="none" stroke-linecap="round"/>',
  nut: '<ellipse cx="-14" cy="8" rx="25" ry="31" fill="#C68A4E" transform="rotate(-24 -14 8)"/><path d="M-30-12q14 20 12 44M-14-18q14 20 12 44" stroke="#9A6230" stroke-width="3" fill="none"/><path d="M20-40C42-20 40 14 18 26-2 10-2-22 20-40z" fill="#8A5428"/><path d="M20-28q4 20-2 42" stroke="#B87C48" stroke-width="4" fill="none"/>',
  peanut:
    '<g transform="rotate(-35)"><path d="M-44 0C-44-24-16-26-4-14 8-26 44-26 44 0S8 26-4 14C-16 26-44 24-44 0z" fill="#DDAE6B"/><path d="M-34-6h18M-34 6h18M8-8h26M8 6h26M-4-8v16" stroke="#B9823F" stroke-width="3" stroke-linecap="round"/></g>',
  soy: beans('#E6C97A', '#B9953F'),
  mung: beans('#8DB255', '#5E8233'),
  redBean: beans('#A83A32', '#E8C9A4'),
  tofu: '<path d="M-42-10 0-28 42-10 0 10z" fill="#C9803F"/><path d="M-42-10 0 10v32l-42-18z" fill="#A35C28"/><path d="M0 10 42-10v34L0 42z" fill="#8A4A1F"/><g fill="#E02B20"><circle cx="-8" cy="-12" r="4"/><circle cx="12" cy="-14" r="4"/></g><g fill="#F7E3B0"><circle cx="2" cy="-4" r="2"/><circle cx="-20" cy="-10" r="2"/><circle cx="22" cy="-8" r="2"/></g>',
  seaweed:
    '<path d="M-38-34 30-42 40 30-28 42z" fill="#1F5A40"/><path d="M-30-26 24-32M-28-10 28-18M-26 8 32 0M-24 26 34 18" stroke="#3C8A62" stroke-width="4" stroke-linecap="round"/>',
  corn: '<path d="M0-44c18 0 24 26 22 46S12 44 0 44-20 22-22 2-18-44 0-44z" fill="#FFCB3D"/><path d="M-10-40v80M0-44v88M10-40v80M-20-22h40M-22-6h44M-22 10h44M-18 26h36" stroke="#E3A01F" stroke-width="2.5"/><path d="M0 46C-36 40-40 4-34-14-18 0-6 20 0 46zM0 46C36 40 40 4 34-14 18 0 6 20 0 46z" fill="#6BAA46"/>',
  rice: '<g fill="#fff" stroke="#E4DCC8" stroke-width="2"><ellipse cx="-20" cy="-16" rx="9" ry="17" transform="rotate(-30 -20 -16)"/><ellipse cx="14" cy="-22" rx="9" ry="17" transform="rotate(24 14 -22)"/><ellipse cx="-6" cy="14" rx="9" ry="17" transform="rotate(8 -6 14)"/><ellipse cx="26" cy="12" rx="9" ry="17" transform="rotate(-40 26 12)"/><ellipse cx="-32" cy="20" rx="9" ry="17" transform="rotate(40 -32 20)"/></g>',
  oil: '<path d="M0-44C18-16 30-2 30 14a30 30 0 0 1-60 0C-30-2-18-16 0-44z" fill="#F5B41E"/><path d="M-16 14a16 16 0 0 0 10 15" stroke="#fff" stroke-width="6" fill="none" stroke-linecap="round" opacity=".8"/>',
  rape: '<path d="M0 46V-6" stroke="#6BAA46" stroke-width="5"/><g fill="#FFD62E"><circle cy="-34" r="11"/><circle cx="-18" cy="-24" r="11"/><circle cx="18" cy="-24" r="11"/><circle cx="-10" cy="-8" r="11"/><circle cx="12" cy="-8" r="11"/></g><path d="M0 30q-24 0-32-18 24-4 32 18zM0 36q24 0 32-18-24-4-32 18z" fill="#6BAA46"/>',
  salt: '<path d="M-40 34C-24-16-10-24 0-24S24-16 40 34z" fill="#fff"/><path d="M-40 34h80M-12-4l8 8M10-8l-6 10M-18 18l10-4M14 12l8 8" stroke="#9CC3E0" stroke-width="4" stroke-linecap="round"/>',
  sugar:
    '<path d="M-36 0 0-14 36 0 0 16z" fill="#fff"/><path d="M-36 0 0 16v28l-36-16z" fill="#EEF1F5"/><path d="M0 16 36 0v28L0 44z" fill="#D9DEE6"/><path d="M-14-26 4-34 22-26 4-18z" fill="#fff"/><path d="M-14-26v10l18 8v-10z" fill="#EEF1F5"/><path d="M22-26v10L4-8v-10z" fill="#D9DEE6"/>',
  garlic:
    '<path d="M0-44c4 16 8 20 22 28C44-4 40 40 0 40S-44-4-22-16C-8-24-4-28 0-44z" fill="#F7F1EA"/><path d="M0-20C-16-4-16 24-4 40M0-20C16-4 16 24 4 40" stroke="#C9A9C2" stroke-width="3" fill="none"/>',
  onion:
    '<path d="M-6 44C-16 10-20-16-30-42M4 44C4 10 0-20-2-46M12 44C20 14 22-10 34-38" stroke="#5FAE3A" stroke-width="9" stroke-linecap="round" fill="none"/><path d="M-10 22h26v18q-13 12-26 0z" fill="#F4F9E8"/>',
  pepper: `<g fill="#8C3B22">${[
    [-20, -18],
    [8, -26],
    [26, -2],
    [-4, 2],
    [-28, 14],
    [14, 24],
    [-8, 32],
  ]
    .map(([x, y]) => `<circle cx="${x}" cy="${y}" r="10"/>`)
    .join(
      '',
    )}</g><path d="M-20-18q14-16 24-26M8-26q2-10 4-18" stroke="#5E8233" stroke-width="4" fill="none"/>`,
  star: `<g fill="#9A5428">${[0, 45, 90, 135, 180, 225, 270, 315].map((turn) => `<path d="M0 0C-12-16-8-34 0-45 8-34 12-16 0 0z" transform="rotate(${turn})"/>`).join('')}</g><g fill="#E2A66A">${[0, 45, 90, 135, 180, 225, 270, 315].map((turn) => `<circle cy="-27" r="4" transform="rotate(${turn})"/>`).join('')}</g>`,
  soySauce:
    '<ellipse cy="14" rx="44" ry="20" fill="#F6EEE2"/><ellipse cy="10" rx="34" ry="13" fill="#4A2317"/><path d="M-16 6q10-6 22-4" stroke="#8A5238" stroke-width="4" fill="none" stroke-linecap="round"/><path d="M10-42C20-26 24-20 24-12a14 14 0 0 1-28 0c0-8 4-14 14-30z" fill="#5E2C1A"/>',
  oyster:
    '<path d="M-44 14C-40-26 10-46 40-20 48 8 20 40-8 38-28 38-44 30-44 14z" fill="#8D97A6"/><path d="M-32 12C-28-14 8-28 28-12 32 8 12 26-6 26-20 26-32 22-32 12z" fill="#F3EEE6"/><circle cx="2" cy="6" r="9" fill="#fff" stroke="#D5CFC4" stroke-width="2"/>',
  hop: '<g fill="#7DAE3E"><path d="M0-44c24 14 32 34 24 56C14 34 6 42 0 46-6 42-14 34-24 12-32-10-24-30 0-44z"/></g><path d="M-20-14Q0 4 20-14M-24 4Q0 22 24 4M-16 22Q0 36 16 22" stroke="#52802A" stroke-width="4" fill="none"/>',
  beer: '<rect x="-30" y="-22" width="48" height="64" rx="6" fill="#F5B22E"/><path d="M18-8h12q8 0 8 8v16q0 8-8 8H18" fill="none" stroke="#F1D9A0" stroke-width="8"/><path d="M-34-20c-6-14 8-22 16-16 4-10 20-10 24 0 10-4 20 6 12 16z" fill="#fff"/><path d="M-16-6v34M-2-6v34" stroke="#FFE0A0" stroke-width="5" stroke-linecap="round"/>',
  sorghum:
    '<path d="M0 46V0" stroke="#8A7A3A" stroke-width="5"/><g fill="#B03A2E"><circle cy="-38" r="8"/><circle cx="-12" cy="-28" r="8"/><circle cx="12" cy="-28" r="8"/><circle cx="-16" cy="-12" r="8"/><circle cy="-16" r="8"/><circle cx="16" cy="-12" r="8"/><circle cx="-8" cy="2" r="8"/><circle cx="8" cy="2" r="8"/></g><path d="M0 40C-26 34-34 16-36 2-14 6-2 20 0 40z" fill="#6BAA46"/>',
  cloud:
    '<path d="M-28 26a18 18 0 0 1-2-36 24 24 0 0 1 44-8 20 20 0 0 1 18 44z" fill="#fff"/><path d="M-28 26a18 18 0 0 1-2-36 24 24 0 0 1 6-12C-26 0-10 18 32 26z" fill="#DDEBF7"/>',
  feather:
    '<path d="M-34 42C-34 0-10-38 40-44 40 0 10 26-20 26z" fill="#fff"/><path d="M-38 46C-20 10 4-12 32-36" stroke="#B9CFE4" stroke-width="4" fill="none"/>',
  bubbles:
    '<g fill="#CBEBFA" stroke="#7CC3E6" stroke-width="3"><circle cx="-12" cy="8" r="26"/><circle cx="24" cy="-18" r="17"/><circle cx="26" cy="26" r="11"/></g><path d="M-26 2q4-12 14-14M14-24q4-6 10-6" stroke="#fff" stroke-width="5" fill="none" stroke-linecap="round"/>',
  tooth:
    '<path d="M-30-34C-14-44-8-34 0-34S14-44 30-34C46-22 34 4 28 20 24 34 22 44 16 44 8 44 10 14 0 14S-8 44-16 44C-22 44-24 34-28 20-34 4-46-22-30-34z" fill="#fff" stroke="#CFE3EE" stroke-width="3"/><path d="M-24-20q4-6 10-6" stroke="#BFE0EE" stroke-width="5" fill="none" stroke-linecap="round"/>',
  shield:
    '<path d="M0-44 36-32V4C36 26 18 38 0 45-18 38-36 26-36 4V-32z" fill="#3FAE7A"/><path d="M-16 0-4 13 18-12" stroke="#fff" stroke-width="9" fill="none" stroke-linecap="round" stroke-linejoin="round"/>',
  hair: '<path d="M-34 44C-46-10-24-44 6-44 40-44 44-6 30 44 22 10 14-10-4-18-22-4-26 16-22 44z" fill="#6B3E2E"/><path d="M-30 20C-34-8-20-30 4-34" stroke="#A8705A" stroke-width="5" fill="none" stroke-linecap="round"/>',
  honey:
    '<g fill="#F5B41E" stroke="#D98F12" stroke-width="3"><path d="M0-44 18-34v20L0-4-18-14v-20z"/><path d="M-20-8-2 2v20l-18 10-18-10V2z"/><path d="M20-8 38 2v20L20 32 2 22V2z"/></g><path d="M20 32v10" stroke="#F5B41E" stroke-width="7" stroke-linecap="round"/>',
  chocolate:
    '<g transform="rotate(-12)"><rect x="-36" y="-40" width="72" height="80" rx="6" fill="#5A3222"/><g fill="#7A4A35"><rect x="-30" y="-34" width="27" height="20" rx="3"/><rect x="3" y="-34" width="27" height="20" rx="3"/><rect x="-30" y="-10" width="27" height="20" rx="3"/><rect x="3" y="-10" width="27" height="20" rx="3"/><rect x="-30" y="14" width="27" height="20" rx="3"/><rect x="3" y="14" width="27" height="20" rx="3"/></g></g>',
  candy:
    '<path d="M-22-10-46-26v52l24-16M22-10l24-16v52L22 10" fill="#F9A7B0"/><circle r="26" fill="#EF5B6E"/><path d="M-16-18Q6-8 2 26M4-26Q26-10 20 16" stroke="#fff" stroke-width="6" fill="none"/>',
  lollipop:
    '<path d="M0 6v40" stroke="#EADFCB" stroke-width="7" stroke-linecap="round"/><circle cy="-14" r="30" fill="#F2556B"/><path d="M0-14a8 8 0 0 1 16 0 16 16 0 0 1-32 0 24 24 0 0 1 44-12" stroke="#fff" stroke-width="5" fill="none" stroke-linecap="round"/>',
  jelly:
    '<path d="M-30-20h60l10 46q0 16-40 16T-40 26z" fill="#F59B23" opacity=".85"/><ellipse cy="-20" rx="30" ry="10" fill="#FFC66B"/><path d="M-22-4q-4 14-6 26" stroke="#fff" stroke-width="6" stroke-linecap="round" opacity=".6"/>',
  vanilla:
    '<g fill="#FFF6D8" stroke="#E6D49A" stroke-width="2"><ellipse cy="-24" rx="12" ry="21"/><ellipse cy="-24" rx="12" ry="21" transform="rotate(72)"/><ellipse cy="-24" rx="12" ry="21" transform="rotate(144)"/><ellipse cy="-24" rx="12" ry="21" transform="rotate(216)"/><ellipse cy="-24" rx="12" ry="21" transform="rotate(288)"/></g><circle r="9" fill="#E8B43A"/>',
  snow: `<g stroke="#8CCBEF" stroke-width="6" stroke-linecap="round">${[0, 60, 120].map((turn) => `<path d="M0-42V42M-10-34 0-24 10-34M-10 34 0 24 10 34" fill="none" transform="rotate(${turn})"/>`).join('')}</g>`,
  dumpling:
    '<path d="M-45 16C-44-14-22-28 0-28S44-14 45 16C30 32-30 32-45 16z" fill="#FFF6E4"/><path d="M-45 16C-30 4-30 4-22 12-14 0-12 2-4 10 4 0 6 2 14 10 20 2 26 4 45 16 30 32-30 32-45 16z" fill="#F1DDB6"/><path d="M-24-10q10-8 22-8" stroke="#fff" stroke-width="5" fill="none" stroke-linecap="round"/>',
  bun: '<path d="M-44 20C-44-16-22-32 0-32S44-16 44 20q0 16-44 16t-44-16z" fill="#FFFAF0"/><path d="M0-30C-4-14-18-8-30 4M0-30C4-14 18-8 30 4M0-30v30" stroke="#E3D5BC" stroke-width="4" fill="none"/>',
  pancake:
    '<ellipse cy="18" rx="44" ry="18" fill="#D99A3E"/><ellipse cy="8" rx="44" ry="18" fill="#F2C56B"/><ellipse cy="-2" rx="44" ry="18" fill="#D99A3E"/><ellipse cy="-10" rx="44" ry="18" fill="#F6D07E"/><path d="M-24-10a24 9 0 1 1 20 9" stroke="#C9832B" stroke-width="4" fill="none"/>',
  sausage:
    '<g transform="rotate(-30)"><rect x="-46" y="-27" width="92" height="24" rx="12" fill="#D9503E"/><rect x="-46" y="4" width="92" height="24" rx="12" fill="#C23F30"/><path d="M-30-21h34M-30 10h34" stroke="#F09A84" stroke-width="5" stroke-linecap="round"/></g>',
  meat: '<path d="M-42-6C-38-38 20-44 38-18 52 8 24 38-8 36-30 34-46 18-42-6z" fill="#D4483B"/><path d="M-26-6C-18-24 16-24 24-8M-20 14C-6 4 14 6 24 14" stroke="#F7C9BC" stroke-width="7" fill="none" stroke-linecap="round"/><circle cx="-18" cy="2" r="6" fill="#FBE9E0"/>',
  chicken:
    '<path d="M-34 6C-36-26-4-44 20-32 44-20 40 14 12 22L-8 26-24 42-32 36-38 42-44 32-34 24z" fill="#C9772B"/><path d="M-20 0C-18-18 2-26 16-20" stroke="#EFB06A" stroke-width="7" fill="none" stroke-linecap="round"/>',
  fish: '<path d="M-44-22 -20 0-44 22-40 0zM-26 0C-12-30 26-30 44 0 26 30-12 30-26 0z" fill="#4E8FC4"/><path d="M-26 0C-12 30 26 30 44 0 20 10-6 8-26 0z" fill="#CFE4F2"/><circle cx="26" cy="-6" r="5" fill="#1E3A52"/><path d="M8-16q8 14 0 30" stroke="#2F6A9A" stroke-width="4" fill="none"/>',
  shrimp:
    '<path d="M30-30C-10-46-44-18-40 12-36 36-8 44 14 34L8 20C-8 26-20 18-18 4-16-10 6-16 30-12z" fill="#F4795B"/><path d="M-6-34-2-14M-28-20l16 12M-40 4l20-2M-30 30l14-12" stroke="#FFD0BE" stroke-width="4"/><circle cx="20" cy="-24" r="4" fill="#3A1F1A"/><path d="M30-30q14-4 14-14" stroke="#F4795B" stroke-width="4" fill="none"/>',
  egg: '<path d="M0-44C20-44 36-12 36 10a36 34 0 0 1-72 0C-36-12-20-44 0-44z" fill="#F3CFA4"/><path d="M-20 0C-18-16-10-28-2-32" stroke="#fff" stroke-width="7" fill="none" stroke-linecap="round" opacity=".7"/>',
  cabbage:
    '<path d="M-14 44C-44 10-40-36 0-46 40-36 44 10 14 44z" fill="#8CC063"/><path d="M-8 44C-20 10-14-16 0-30 14-16 20 10 8 44z" fill="#F3F8E4"/><path d="M0 36V-18M0 10l-12-14M0 10l12-14" stroke="#CFE0AE" stroke-width="4" fill="none"/>',
  potato:
    '<path d="M-42 8C-40-24-6-40 20-32 46-24 48 10 28 28 6 44-40 38-42 8z" fill="#D9B06A"/><g fill="#A87F3C"><circle cx="-18" cy="4" r="3"/><circle cx="6" cy="-14" r="3"/><circle cx="22" cy="8" r="3"/><circle cx="-2" cy="20" r="3"/></g>',
  carrot:
    '<path d="M-20-20C0-30 20-14 14 4L-40 44z" fill="#F0862B"/><path d="M-18 2l12 6M-26 18l10 4M0-14l10 6" stroke="#C9651A" stroke-width="4" stroke-linecap="round"/><path d="M4-18C0-34 10-44 18-46 16-36 16-32 14-26 22-36 32-36 42-34 36-22 22-12 10-12z" fill="#5FAE3A"/>',
  toast:
    '<path d="M-36-18C-50-42-14-44 0-44S50-42 36-18V34q0 8-8 8h-56q-8 0-8-8z" fill="#C98A43"/><path d="M-28-18C-38-36-12-36 0-36S38-36 28-18V28q0 6-6 6h-44q-6 0-6-6z" fill="#FBE6BE"/>',
  cake: '<path d="M-42 6 18-24 44 6z" fill="#FFF3DC"/><path d="M-42 6h86v32h-86z" fill="#F6CD84"/><path d="M-42 18h86v7h-86z" fill="#fff"/><circle cx="14" cy="-24" r="11" fill="#E8364A"/><path d="M-42 6h86v5q-8 8-14 0-8 10-16 0-8 8-16 0-10 10-18 0-10 8-22 0z" fill="#fff"/>',
  baby: '<circle r="36" fill="#FFD9BE"/><path d="M-8-34q8-12 14 0" stroke="#8A5A36" stroke-width="5" fill="none" stroke-linecap="round"/><g fill="#5A3A2A"><circle cx="-13" cy="-2" r="4"/><circle cx="13" cy="-2" r="4"/></g><path d="M-10 13q10 9 20 0" stroke="#C4573F" stroke-width="4" fill="none" stroke-linecap="round"/><g fill="#F9A99A" opacity=".7"><circle cx="-22" cy="9" r="6"/><circle cx="22" cy="9" r="6"/></g>',
  moon: '<path d="M14-42C-20-42-42-16-38 12-34 38-6 50 20 40-4 34-16 14-12-8-8-24 2-36 14-42z" fill="#5466B8"/><path d="M24-20l4 10 10 1-8 7 3 11-9-6-9 6 3-11-8-7 10-1z" fill="#FFD83B"/>',
  pet: '<path d="M-34-40-20-26h40L34-40 38 4C36 30 20 40 0 40S-36 30-38 4z" fill="#F0A54B"/><g fill="#4B3020"><circle cx="-14" cy="-2" r="5"/><circle cx="14" cy="-2" r="5"/><path d="M-6 10h12l-6 8z"/></g><path d="M-40 12h18M-40 22l18-4M40 12H22M40 22l-18-4" stroke="#fff" stroke-width="3"/>',

  // Small things on a card or in a net.
  battery:
    '<g transform="rotate(8)"><rect x="-30" y="-34" width="24" height="76" rx="4" fill="#2B2F36"/><rect x="-30" y="-34" width="24" height="26" rx="4" fill="#E0A53A"/><rect x="-23" y="-41" width="10" height="8" fill="#C9CED6"/></g><g transform="translate(34 0) rotate(8)"><rect x="-30" y="-34" width="24" height="76" rx="4" fill="#2B2F36"/><rect x="-30" y="-34" width="24" height="26" rx="4" fill="#E0A53A"/><rect x="-23" y="-41" width="10" height="8" fill="#C9CED6"/></g>',
  toothbrush:
    '<g transform="rotate(10)"><path d="M-16-44h10v88h-10z" fill="#3F7FD6"/><rect x="-6" y="-42" width="12" height="24" rx="2" fill="#fff"/><path d="M12-44h10v88H12z" fill="#F2788F"/><rect x="22" y="-42" width="12" height="24" rx="2" fill="#fff"/></g>',
  razor:
    '<rect x="-30" y="-42" width="60" height="20" rx="5" fill="#2F74C0"/><path d="M-24-36h48M-24-29h48" stroke="#E8EEF5" stroke-width="3"/><path d="M-7-22H7l4 56q0 10-11 10t-11-10z" fill="#1F2D3D"/>',
  plug: '<rect x="-38" y="-30" width="76" height="60" rx="12" fill="#F7F8FA" stroke="#C9CED6" stroke-width="3"/><g fill="#4B5563"><rect x="-20" y="-14" width="6" height="16" rx="2"/><rect x="14" y="-14" width="6" height="16" rx="2"/><rect x="-3" y="4" width="6" height="14" rx="2"/></g>',
  cable:
    '<path d="M-26-30C30-44 40 0 0 0S-40 40 26 32" stroke="#3A4250" stroke-width="8" fill="none"/><rect x="-44" y="-38" width="20" height="14" rx="3" fill="#C9CED6"/><rect x="24" y="25" width="20" height="14" rx="3" fill="#C9CED6"/>',
  lighter:
    '<rect x="-38" y="-18" width="22" height="60" rx="4" fill="#E5392F"/><rect x="-11" y="-18" width="22" height="60" rx="4" fill="#2F9E6E"/><rect x="16" y="-18" width="22" height="60" rx="4" fill="#F5B41E"/><path d="M-36-28h18v10h-18zM-9-28H9v10H-9zM18-28h18v10H18z" fill="#B9C0CA"/>',
  pen: '<g stroke-width="9" stroke-linecap="round"><path d="M-24-34v62" stroke="#2F6FD0"/><path d="M0-34v62" stroke="#1F2430"/><path d="M24-34v62" stroke="#E5392F"/></g><path d="M-28 30l4 14 4-14zM-4 30l4 14 4-14zM20 30l4 14 4-14z" fill="#B9C0CA"/>',
  pencil:
    '<g transform="rotate(35)"><rect x="-9" y="-34" width="18" height="58" fill="#F5B41E"/><path d="M-9 24 0 46 9 24z" fill="#F3D9B0"/><path d="M-3 38 0 46l3-8z" fill="#333"/><rect x="-9" y="-44" width="18" height="11" rx="3" fill="#F2788F"/></g>',
  marker:
    '<g transform="rotate(-18)"><rect x="-32" y="-30" width="16" height="66" rx="5" fill="#FFD83B"/><rect x="-8" y="-30" width="16" height="66" rx="5" fill="#6FD08A"/><rect x="16" y="-30" width="16" height="66" rx="5" fill="#F78FB3"/><path d="M-28-42h8v12h-8zM-4-42h8v12h-8zM20-42h8v12h-8z" fill="#5A6270"/></g>',
  scissors:
    '<path d="M-16 12 22-42M16 12-22-42" stroke="#B9C0CA" stroke-width="9" stroke-linecap="round"/><g fill="none" stroke="#E5392F" stroke-width="9"><circle cx="-20" cy="28" r="13"/><circle cx="20" cy="28" r="13"/></g>',
  glue: '<rect x="-18" y="-10" width="36" height="54" rx="5" fill="#F5B41E"/><rect x="-15" y="-40" width="30" height="30" rx="5" fill="#2F9E6E"/><rect x="-18" y="6" width="36" height="18" fill="#fff"/>',
  eraser:
    '<g transform="rotate(-20)"><rect x="-38" y="-18" width="76" height="38" rx="5" fill="#fff" stroke="#D5DAE2" stroke-width="2"/><rect x="-12" y="-18" width="50" height="38" fill="#3F7FD6"/><path d="M0-18v38" stroke="#fff" stroke-width="5"/></g>',
  ruler:
    '<g transform="rotate(-30)"><rect x="-46" y="-14" width="92" height="28" rx="3" fill="#7CC3E6"/><path d="M-36-14v12M-24-14v8M-12-14v12M0-14v8M12-14v12M24-14v8M36-14v12" stroke="#fff" stroke-width="3"/></g>',
  clip: '<path d="M-14 30V-20a14 14 0 0 1 28 0V26a9 9 0 0 1-18 0V-12" stroke="#8C97A6" stroke-width="7" fill="none" stroke-linecap="round"/>',
  car: '<path d="M-44 18V2q0-8 10-10l8-16q4-8 12-8h26q8 0 12 8l8 14q12 2 12 12v14z" fill="#E5392F"/><path d="M-18-12l6-12h14v12zM8-24h8l8 12H8z" fill="#CFEAF8"/><circle cx="-22" cy="20" r="12" fill="#333"/><circle cx="24" cy="20" r="12" fill="#333"/><circle cx="-22" cy="20" r="5" fill="#ccc"/><circle cx="24" cy="20" r="5" fill="#ccc"/>',
  blocks:
    '<rect x="-42" y="6" width="40" height="36" rx="4" fill="#E5392F"/><rect x="2" y="6" width="40" height="36" rx="4" fill="#3F7FD6"/><rect x="-20" y="-32" width="40" height="36" rx="4" fill="#F5B41E"/><g fill="#fff" opacity=".5"><circle cx="-22" cy="24" r="8"/><circle cx="22" cy="24" r="8"/><circle cy="-14" r="8"/></g>',
  ball: '<circle r="43" fill="#fff"/><path d="M0-18 18-6 11 15H-11L-18-6z" fill="#2B2F36"/><path d="M0-18V-43M18-6 41-14M11 15 25 36M-11 15-25 36M-18-6-41-14" stroke="#2B2F36" stroke-width="4"/><circle r="41" fill="none" stroke="#2B2F36" stroke-width="3"/>',
  bear: '<g fill="#B97A43"><circle cx="-28" cy="-30" r="13"/><circle cx="28" cy="-30" r="13"/><circle r="38"/></g><ellipse cy="12" rx="19" ry="15" fill="#F2DCC0"/><g fill="#3A2417"><circle cx="-14" cy="-8" r="5"/><circle cx="14" cy="-8" r="5"/><ellipse cy="6" rx="7" ry="5"/></g><path d="M-7 16q7 6 14 0" stroke="#3A2417" stroke-width="3" fill="none"/>',
  dice: '<g transform="rotate(14)"><rect x="-34" y="-34" width="68" height="68" rx="12" fill="#fff" stroke="#D5DAE2" stroke-width="3"/><circle r="8" fill="#E5392F"/><g fill="#2F74C0"><circle cx="-18" cy="-18" r="6"/><circle cx="18" cy="-18" r="6"/><circle cx="-18" cy="18" r="6"/><circle cx="18" cy="18" r="6"/></g></g>',
  cards:
    '<rect x="-34" y="-36" width="46" height="66" rx="6" fill="#fff" stroke="#C9CED6" stroke-width="2" transform="rotate(-14)"/><rect x="-12" y="-34" width="46" height="66" rx="6" fill="#fff" stroke="#C9CED6" stroke-width="2" transform="rotate(10)"/><path d="M12 16C-6 4-4-12 6-10q6 1 6 7 0-6 6-7C28-12 30 4 12 16z" fill="#E5392F" transform="rotate(10)"/>',
  balloon:
    '<path d="M-16 4Q-10 26 0 46M16 4Q10 26 0 46" stroke="#9AA3AF" stroke-width="2.5" fill="none"/><ellipse cx="-18" cy="-16" rx="21" ry="26" fill="#F2556B"/><ellipse cx="18" cy="-18" rx="21" ry="26" fill="#4DA3E8"/><path d="M-30-24q2-8 8-10M6-26q2-8 8-10" stroke="#fff" stroke-width="5" fill="none" stroke-linecap="round" opacity=".7"/>',
  spinner:
    '<path d="M0-44 14-6 44 0 14 10 0 44-14 10-44 0-14-6z" fill="#3FB3D0"/><circle r="12" fill="#F5B41E"/>',
  slime:
    '<path d="M-40 30C-46-30-20-40 0-40S46-30 40 30C30 44 22 26 12 36S-8 28-16 38-34 42-40 30z" fill="#7ED957"/><g fill="#2B4A1E"><circle cx="-12" cy="-8" r="5"/><circle cx="12" cy="-8" r="5"/></g><path d="M-10 8q10 8 20 0" stroke="#2B4A1E" stroke-width="4" fill="none"/>',
  watch:
    '<path d="M-15-46h30l4 24h-38zM-19 22h38l-4 24h-30z" fill="#3F7FD6"/><rect x="-27" y="-27" width="54" height="54" rx="14" fill="#24344A"/><rect x="-20" y="-20" width="40" height="40" rx="8" fill="#CFEAF8"/><path d="M0-12V2l10 6" stroke="#E5392F" stroke-width="5" fill="none" stroke-linecap="round"/>',
  waterGun:
    '<path d="M-44-22h70v-8h12v8h8v18H6l-4 12h-14l-8 34h-22l8-34-10-6z" fill="#2F9E6E"/><rect x="-30" y="-42" width="36" height="22" rx="8" fill="#F5B41E"/><path d="M2-4v14h-14" stroke="#1F6B4A" stroke-width="4" fill="none"/>',
  rope: '<path d="M-30 20C-50-50 50-50 30 20" stroke="#F2556B" stroke-width="6" fill="none"/><rect x="-37" y="14" width="13" height="30" rx="6" fill="#3F7FD6"/><rect x="24" y="14" width="13" height="30" rx="6" fill="#3F7FD6"/>',
  fan: '<circle cy="-14" r="30" fill="#E9F4FB" stroke="#4DB0E8" stroke-width="5"/><path d="M0-14C-16-34 4-42 8-30S4-18 0-14C24-20 24 4 12 4S0-8 0-14C-6 10-26 0-20-10S-6-16 0-14z" fill="#4DB0E8"/><path d="M-7 18H7l3 22q0 5-10 5t-10-5z" fill="#2F7FC1"/>',
  sock: '<path d="M-14-44h30v50l-28 34q-14 12-24 0t2-22l20-20z" fill="#7A8698"/><path d="M-14-44h30v12h-30z" fill="#E5392F"/><path d="M-14-24h30M-14-12h30" stroke="#fff" stroke-width="5" opacity=".7"/>',
  cloth:
    '<path d="M-40-20 30-38 42 20-28 40z" fill="#8FD0B0"/><path d="M-32-14 28-30M-29 2 32-14M-26 18 35 2M-22 32 38 16" stroke="#fff" stroke-width="4" opacity=".7"/>',
} as const;

/**
 * The union of all keys above, so adding a drawing extends it and a label can use the new name at
 * once. Renaming or removing a key makes the type checker point to typed uses such as Print.motif
 * and motifs.wheat, but names that reach the program as plain data are not checked by it.
 */
export type Motif = keyof typeof motifs;
