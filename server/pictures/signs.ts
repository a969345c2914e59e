import type { Brand } from '../data/types';
import { isLight, shade, words } from './ink';
import { motifs } from './motifs';
import { qrCode, SIDE } from './qrCode';

const SERIF = `font-family="'Songti SC','Noto Serif CJK SC',serif"`;

/** A light background that keeps a logo readable over goods. */
const plate = '<rect width="240" height="160" rx="28" fill="#fff" opacity=".92"/>';

/** The logo of a brand, 240 by 160: an icon and the name, in one of five layouts. */
export function drawLogo({ id, name, motif, colour }: Brand): string {
  const mark = (x: number, y: number, size: number) =>
    `<g transform="translate(${x} ${y}) scale(${size})">${motifs[motif]}</g>`;
  const dark = shade(colour, -40);
  const ink = isLight(colour) ? shade(colour, -170) : '#fff';
  const forms = [
    () =>
      `${plate}${mark(120, 52, 0.72)}${words(name, 120, 122, 200, 40, `fill="${dark}" font-weight="900"`)}`,
    () =>
      `<rect x="16" y="34" width="208" height="92" rx="46" fill="${colour}"/><circle cx="62" cy="80" r="36" fill="#fff"/>${mark(62, 80, 0.54)}${words(name, 156, 81, 106, 38, `fill="${ink}" font-weight="900"`)}`,
    () =>
      `<circle cx="120" cy="80" r="70" fill="${colour}"/><circle cx="120" cy="80" r="61" fill="none" stroke="${ink}" stroke-width="2.5"/>${words(name, 120, 102, 92, 34, `fill="${ink}" font-weight="800"`)}<circle cx="120" cy="56" r="24" fill="#fff"/>${mark(120, 56, 0.36)}`,
    () =>
      `${plate}${words(name, 120, 68, 200, 58, `fill="${dark}" font-weight="900" ${SERIF}`)}<path d="M34 108h172" stroke="${colour}" stroke-width="4"/><circle cx="120" cy="108" r="20" fill="#fff"/>${mark(120, 108, 0.34)}`,
    () =>
      `<path d="M30 30h180v84l-90 34-90-34z" fill="${colour}"/>${mark(120, 56, 0.44)}${words(name, 120, 104, 136, 34, `fill="${ink}" font-weight="900"`)}`,
  ];
  return forms[id % forms.length]?.() ?? '';
}

/** The logo of an operator, 264 by 66: his name beside a sprig of rice, for a coloured header. */
export const drawOperator = (name: string) =>
  `<rect width="264" height="66" rx="33" fill="#fff" opacity=".94"/><circle cx="33" cy="33" r="26" fill="#F51E1D"/><g transform="translate(33 33) scale(.42)">${motifs.wheat}</g>${words(name, 160, 34, 180, 32, 'fill="#D3130F" font-weight="800"')}`;

const COURIER_COLOURS: Record<string, string> = { ZTO: '#1D5FBF', YTO: '#5B2D90', SF: '#1E1E1E' };

/** The logo of a courier, 96 by 96, with the letters of his code. */
export const drawCourier = (code: string) =>
  `<rect width="96" height="96" fill="${COURIER_COLOURS[code] ?? '#D3130F'}"/>${words(code, 48, 49, 72, 34, 'fill="#fff" font-weight="900"')}`;

/** A QR code that can be scanned, 400 by 400. */
export function drawCode(text: string): string {
  const size = 340 / SIDE;
  const dark = qrCode(text).flatMap((row, y) =>
    row.map((isDark, x) => (isDark ? `M${x} ${y}h1v1h-1z` : '')),
  );
  return `<rect width="400" height="400" fill="#fff"/><path d="${dark.join('')}" fill="#1E1E1E" shape-rendering="crispEdges" transform="translate(30 30) scale(${size})"/>`;
}

type Sign = { width: number; height: number; content: string };

/** An icon for a list in the restocking menu, which can still be recognised 12 points high. */
const mark = (colour: string, shape: string): Sign => ({
  width: 48,
  height: 48,
  content: `<g transform="scale(2)" fill="${colour}">${shape}</g>`,
});

const signs: Record<string, Sign> = {
  'discount-today': mark(
    '#F51E1D',
    '<path d="M2 12.5V4a2 2 0 0 1 2-2h8.5l9 9a2 2 0 0 1 0 2.8l-7.7 7.7a2 2 0 0 1-2.8 0Z"/><circle cx="7.5" cy="7.5" r="2.2" fill="#fff"/>',
  ),
  recommended: mark(
    '#FF7A1A',
    '<path d="M12 22C5 17 1.5 13 1.5 8.5A5.5 5.5 0 0 1 12 6 5.5 5.5 0 0 1 22.5 8.5C22.5 13 19 17 12 22Z"/>',
  ),
  'smart-recommendation': mark('#3173E8', '<path d="M14 1 3.5 14H11L9.5 23 20.5 9.5H13Z"/>'),
  'often-bought': mark(
    '#20A162',
    '<rect x="3" y="2" width="18" height="20" rx="3"/><path d="M7.5 9h9M7.5 15h9" stroke="#fff" stroke-width="2.6" stroke-linecap="round"/>',
  ),
  'official-account-qrcode': {
    width: 400,
    height: 400,
    content: drawCode('https://group.xiaohe.example/official'),
  },
};

/** The pictures of these icons, by file name. */
export const signPicture = (file: string): Sign | undefined =>
  signs[/([^/]+)\.png$/.exec(file)?.[1] ?? ''];
