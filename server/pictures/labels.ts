/*
 * Draws a product label as SVG markup for a given box. label picks a design by name, gets a ground
 * and the inks that go with it, and then lays the motif and up to three lines of text on top. The
 * designs choose their inks by where label puts each line, so the heights in label and the shapes
 * in designs must be changed together. isWide is shared by both sides, so that the layout and the
 * ground agree on which form a box has.
 */
import { isDark, isLight, shade, words } from './ink';
import { type Motif, motifs } from './motifs';

/** The texts and the drawing on a label. */
export type Print = {
  /**
   * An empty text is allowed here, as in title and note: label then leaves that line out.
   */
  brand: string;
  title: string;
  /** The taste or the size. */
  note: string;
  /**
   * Being a key of motifs, it is sure to have a drawing when label looks it up.
   */
  motif: Motif;
  /**
   * A hex colour from which the design derives its other shades. The plain design compares it with
   * '#FFFFFF' exactly, so white has to be written in capitals and with six digits to get its own
   * brand ink.
   */
  colour: string;
  /**
   * Selects the function in designs that makes both the ground and the inks.
   */
  design: Design;
};
/** A place in a picture: left, top, width and height. */
export type Box = readonly [number, number, number, number];

/**
 * Each ink has to stand out from the part of the ground on which label places that line, not from
 * the label's main colour as such.
 */
type Inks = {
  /**
   * Goes near the top, at 0.15 of the height, or at 0.2 in a wide label.
   */
  brand: string;
  /**
   * Goes low in a narrow label, at 0.77 of the height, but at 0.51 in a wide one, which is why
   * wide can replace it there.
   */
  title: string;
  note: string;
  /** The colour of the title in a wide label, where its background is another one. */
  wide?: string;
  /** The colour of a disc behind the drawing. */
  disc?: string;
  /**
   * A complete font-family attribute, not just a font name, because label inserts it as it is into
   * the attributes of all three lines.
   */
  font?: string;
};
/**
 * The ground must come first in the markup, since the picture and the texts in these inks are
 * painted over it.
 */
type Drawn = { ground: string; inks: Inks };

/**
 * The font names stand in single quotes because the attribute itself uses double quotes.
 */
const SERIF = `font-family="'Songti SC','Noto Serif CJK SC',serif"`;
/**
 * Gives text that can be read on the colour itself: a shade derived from it when the colour is
 * light, otherwise white.
 */
const onColour = (colour: string) => (isLight(colour) ? shade(colour, -170) : '#fff');

/** Covers more than the label's box, as the packing may be larger. */
const whole = (x: number, y: number, w: number, h: number, fill: string) =>
  `<path d="M${x - 60} ${y - 60}h${w + 120}v${h + 120}H${x - 60}z" fill="${fill}"/>`;

/**
 * A box of 130 by 100 is not yet wide, one of 131 by 100 is. Horizon and wave use the same test as
 * label, as their edge must lie lower when the title moves up.
 */
const isWide = (w: number, h: number) => w > h * 1.3;

/** The designs of labels. Each brand uses only one of them. */
const designs = {
  // The circle sits on the bottom right corner, so about a quarter of it falls inside the box. Its
  // radius follows the longer side: 124 for a box of 200 by 100.
  solid: ([x, y, w, h], c) => ({
    ground: `${whole(x, y, w, h, c)}<circle cx="${x + w}" cy="${y + h}" r="${Math.max(w, h) * 0.62}" fill="${shade(c, 40)}"/>`,
    inks: { brand: onColour(c), title: onColour(c), note: onColour(c), disc: '#fff' },
  }),
  // White above the curve and the colour below it. The brand is therefore inked for white, while
  // the title and note are inked for the colour. In a wide box the title at 0.51 lies above the
  // curve, so wide gives it the ink for white as well.
  horizon: ([x, y, w, h], c) => {
    // Left open on purpose: the ground closes it once to fill the land and uses it again as a bare
    // line for the stroke. The 60 units at either end match the margin of whole. A quadratic curve
    // rises half as far as its control point, so 0.16 lifts the middle by 0.08 of the height.
    const sky = `M${x - 60} ${y + h * (isWide(w, h) ? 0.74 : 0.6)}h60q${w / 2} ${-h * 0.16} ${w} 0h60`;
    return {
      ground: `${whole(x, y, w, h, '#fff')}<path d="${sky}v${h}H${x - 60}z" fill="${c}"/><path d="${sky}" fill="none" stroke="${shade(c, 110)}" stroke-width="5"/>`,
      inks: {
        brand: shade(c, -50),
        wide: shade(c, -50),
        title: onColour(c),
        note: onColour(c),
        disc: shade(c, 190),
      },
    };
  },
  // Two bands of water on a pale ground, the front one in the label's own colour. There is no
  // disc, so the motif stands directly on the ground and label may draw it larger.
  wave: ([x, y, w, h], c) => {
    // The t command mirrors the first curve, so a crest on the left is followed by a trough on the
    // right. A negative high starts with the crest: -0.14 rises by 0.07 of the height, half of the
    // control point's offset.
    const water = (at: number, high: number) =>
      `M${x - 60} ${y + h * (isWide(w, h) ? at + 0.08 : at)}h60q${w / 4} ${h * high} ${w / 2} 0t${w / 2} 0h60v${h}H${x - 60}z`;
    // The order matters: the wave in the label's colour is painted second and covers the lower
    // part of the lighter one, whose crests lie where the front wave dips.
    return {
      ground: `${whole(x, y, w, h, shade(c, 185))}<path d="${water(0.62, -0.14)}" fill="${shade(c, 70)}"/><path d="${water(0.7, 0.12)}" fill="${c}"/>`,
      inks: { brand: shade(c, -70), wide: shade(c, -70), title: onColour(c), note: onColour(c) },
    };
  },
  // The darker part begins at 0.86 of the height on the left and at 0.5 on the right, which makes
  // 0.68 in the middle. In a narrow label the title at 0.77 and the note at 0.89 are centred below
  // that edge, hence their fixed white.
  slant: ([x, y, w, h], c) => ({
    ground: `${whole(x, y, w, h, c)}<path d="M${x} ${y + h * 0.86} ${x + w} ${y + h * 0.5}v${h}H${x}z" fill="${shade(c, -70)}"/><path d="M${x} ${y + h * 0.86} ${x + w} ${y + h * 0.5}v${h * 0.05}L${x} ${y + h * 0.91}z" fill="#FFD66B"/>`,
    inks: { brand: onColour(c), title: '#fff', note: '#fff', disc: shade(c, 190) },
  }),
  // The ellipse is centred on the top edge, so its lower half forms an arch that hangs 0.36 of the
  // height into the box. The brand lies on this cream arch and takes its ink from it, whereas the
  // title and note lie on the colour.
  medal: ([x, y, w, h], c) => ({
    ground: `${whole(x, y, w, h, c)}<ellipse cx="${x + w / 2}" cy="${y}" rx="${w * 0.62}" ry="${h * 0.36}" fill="#FFF8E8"/><ellipse cx="${x + w / 2}" cy="${y}" rx="${w * 0.62}" ry="${h * 0.36}" fill="none" stroke="#E9B949" stroke-width="4"/>`,
    inks: {
      brand: shade(c, -60),
      title: onColour(c),
      note: isDark(c) ? '#FFE9A8' : onColour(c),
      disc: '#FFF8E8',
    },
  }),
  // The frame keeps the same distance on all four sides because it is measured from the width in
  // both directions. In a box of 100 by 200 it starts at 6,6 and is 88 by 188. This design alone
  // sets a font.
  classic: ([x, y, w, h], c) => ({
    ground: `${whole(x, y, w, h, '#FBF1DC')}<rect x="${x + w * 0.06}" y="${y + w * 0.06}" width="${w * 0.88}" height="${h - w * 0.12}" fill="none" stroke="${shade(c, -30)}" stroke-width="3"/>`,
    inks: { brand: shade(c, -60), title: shade(c, -60), note: '#9A7B4A', font: SERIF },
  }),
  // The coloured band is painted after the stripes and hides their upper part. It is 0.3 of the
  // height, so the brand falls inside it and needs an ink for the colour, while the title and note
  // are inked for the pale ground below.
  band: ([x, y, w, h], c) => ({
    ground: `${whole(x, y, w, h, '#fff')}${[0.08, 0.28, 0.48, 0.68, 0.88].map((at) => `<path d="M${x + w * at} ${y}v${h}" stroke="${shade(c, 205)}" stroke-width="${w * 0.08}"/>`).join('')}<path d="M${x} ${y}h${w}v${h * 0.3}H${x}z" fill="${c}"/>`,
    inks: { brand: onColour(c), title: shade(c, -80), note: shade(c, -40) },
  }),
  // Nine wedges 40 degrees apart fill the circle around a point at 0.56 of the height. Each is 300
  // long whatever the box measures, so in a much larger box the ends of the rays come into view.
  rays: ([x, y, w, h], c) => ({
    ground: `${whole(x, y, w, h, c)}<g fill="${shade(c, 50)}">${[0, 40, 80, 120, 160, 200, 240, 280, 320].map((turn) => `<path d="M0 0-40-300H40z" transform="translate(${x + w / 2} ${y + h * 0.56}) rotate(${turn})"/>`).join('')}</g>`,
    inks: {
      brand: onColour(c),
      title: isDark(c) ? '#FFE57A' : onColour(c),
      note: onColour(c),
      disc: '#FFFDF4',
    },
  }),
  // White gets a fixed dark brand ink instead of a shade of itself. The strip in the label's
  // colour takes the lowest 0.05 of the height.
  plain: ([x, y, w, h], c) => ({
    ground: `${whole(x, y, w, h, shade(c, 215))}<path d="M${x} ${y + h * 0.95}h${w}v${h * 0.05}H${x}z" fill="${c}"/>`,
    inks: {
      brand: c === '#FFFFFF' ? '#333' : shade(c, -50),
      title: '#4A4038',
      note: shade(c, -30),
    },
  }),
} satisfies Record<string, (box: Box, colour: string) => Drawn>;

/**
 * Follows from the keys of designs, so a new design is accepted here without further work. This
 * depends on satisfies: an annotation as Record<string, ...> would check the functions too, but
 * turn this type into plain string.
 */
export type Design = keyof typeof designs;

/** A label with its brand, drawing and title: one below the other, or side by side if it is wide. */
export function label(print: Print, box: Box): string {
  // Nothing below cuts the result to the box. The ground may reach 60 units past it, so the place
  // that uses the label has to clip or cover the rest.
  const { brand, title, note, motif, colour } = print;
  const [x, y, w, h] = box;
  // The design receives the box and the colour but not the texts, so its ground is the same
  // whether a note is present or not.
  const { ground, inks }: Drawn = designs[print.design](box, colour);
  // Motifs are about 90 units wide around 0,0, so dividing by 100 makes size a little more than
  // the drawn width. The disc has a radius of 57 and so spans 1.14 times the size. The leading
  // plus drops needless zeros: '0.50' becomes 0.5.
  const picture = (cx: number, cy: number, size: number) =>
    `<g transform="translate(${cx} ${cy}) scale(${+(size / 100).toFixed(2)})">${inks.disc ? `<circle r="57" fill="${inks.disc}"/>` : ''}${motifs[motif]}</g>`;
  const heavy = `font-weight="800" ${inks.font ?? ''}`;
  // The parameter at is a fraction of the height, counted from the top of the box, while cx, room
  // and size are in units of the picture.
  const line = (text: string, ink: string, cx: number, at: number, room: number, size: number) =>
    text ? words(text, cx, y + h * at, room, size, `fill="${ink}" ${heavy}`) : '';

  if (isWide(w, h)) {
    // Text has a room of 0.54 of the width around 0.32, from 0.05 to 0.59, and the picture stands
    // around 0.8. In a box of 200 by 100 the text ends at 118 and a disc begins at about 126, so
    // they do not touch.
    const left = x + w * 0.32;
    return `${ground}${picture(x + w * 0.8, y + h * 0.5, Math.min(w * 0.3, h * 0.7))}
      ${line(brand, inks.brand, left, 0.2, w * 0.54, h * 0.24)}
      ${line(title, inks.wide ?? inks.title, left, 0.51, w * 0.54, h * 0.2)}
      ${line(note, inks.note, left, 0.83, w * 0.5, h * 0.13)}`;
  }
  const middle = x + w / 2;
  // A box of 100 by 150 counts as tall, as 150 is more than 145. The picture then moves up
  // slightly, from 0.47 to 0.45 of the height.
  const isTall = h > w * 1.45;
  // Sizes follow whichever side is tighter. In a box of 100 by 150 the brand gets 25.5 instead of
  // 27, the title 18 instead of 20. A motif with a disc is limited to 0.3 of the height instead of
  // 0.36, because the disc is larger than the drawing. Without a note the title slides down from
  // 0.77 to 0.82 to use the free space.
  return `${ground}${picture(middle, y + h * (isTall ? 0.45 : 0.47), Math.min(w * 0.54, h * (inks.disc ? 0.3 : 0.36)))}
    ${line(brand, inks.brand, middle, 0.15, w * 0.82, Math.min(w * 0.27, h * 0.17))}
    ${line(title, inks.title, middle, note ? 0.77 : 0.82, w * 0.84, Math.min(w * 0.2, h * 0.12))}
    ${line(note, inks.note, middle, 0.89, w * 0.66, Math.min(w * 0.14, h * 0.075))}`;
}
