/*
 * Composes one tall SVG picture from top to bottom: a coloured opening with the goods, three
 * selling points, a table of facts and a panel with the carton. Sections stand at fixed heights,
 * so a longer section doesn't push down those below it. The colours of text and panels are mostly
 * derived from the colour of the goods, and the label texts come from `printOf`, so that they
 * agree with the drawn piece.
 */
import { brands } from '../data/brands';
import { shelfOf } from '../data/goods';
import type { Goods } from '../data/types';
import { drawPiece, printOf } from './goods';
import { isLight, shade, words } from './ink';
import { motifs } from './motifs';
import { lights, packed, sizeOf } from './packings';

/**
 * Equals the end of the last panel, which starts at 2070 and is 490 high. Both have to change
 * together.
 */
export const DETAIL_HEIGHT = 2560;

/** How goods are stored and how long they keep, by their first-level category. */
const keeping: Record<number, [place: string, days: string]> = {
  1002: ['2～25℃ 避光保存', '6个月'],
  1007: ['干燥通风处', '3年'],
  1008: ['干燥通风处', '3年'],
  1009: ['-18℃ 以下冷冻', '12个月'],
  1010: ['阴凉通风或冷藏', '见包装'],
  1011: ['干燥通风处', '长期'],
  1012: ['干燥通风处', '长期'],
};

/** The long picture that describes goods, 750 wide. */
export function drawDetail(goods: Goods): string {
  const { colour, motif, packing } = goods.look;
  const brand = brands.find(({ id }) => id === goods.brandId);
  // Throws when the brand is unknown, so the drawing fails here and not with an empty slogan
  // further down.
  const print = printOf(goods);
  // A light colour takes the larger step, -130 instead of -70, as the result is used for text on
  // white and pale ground.
  const dark = shade(colour, isLight(colour) ? -130 : -70);
  // For texts on the coloured opening: white, unless the colour is light.
  const ink = isLight(colour) ? dark : '#fff';
  const { width, height } = sizeOf(packing);
  // The largest scale that fits 430 by 470, but at most 1.9. A packing of 100 by 300 gets 470 /
  // 300 = 1.57; one of 200 by 200 would get 2.15 and stops at 1.9.
  const heroSize = Math.min(430 / width, 470 / height, 1.9);
  // Categories without an entry in `keeping` get the general advice and 12 months.
  const [place, days] = keeping[shelfOf(goods.categoryId)] ?? ['阴凉干燥，避免日晒', '12个月'];
  const heading = (text: string, y: number) =>
    `${words(text, 375, y, 600, 46, `fill="${dark}" font-weight="800"`)}<path d="M335 ${y + 42}h80" stroke="${colour}" stroke-width="7" stroke-linecap="round"/>`;
  // The order belongs to the icons chosen by index in the template: the goods' own motif, shield,
  // bolt. Cards start at 40, 270 and 500 and are 210 wide, so a fourth would leave the picture.
  const points = [
    ['精选原料', '每一批都留样可查'],
    ['整箱直发', '仓库到店不转手'],
    ['周转更快', '同类商品销量靠前'],
  ];
  // Six rows of 72 from 1580 end at 2012. A seventh would end at 2084, under the panel that starts
  // at 2070.
  const facts: [string, string][] = [
    ['品牌', goods.brand],
    ['品名', print.title],
    ['规格', `${goods.spec}/${goods.unit}`],
    ['储存', place],
    ['保质期', days],
    ['条码', goods.skus[0]?.barcode ?? ''],
  ];
  return `<defs>${lights}<linearGradient id="hero" x2="0" y2="1"><stop stop-color="${shade(colour, 20)}"/><stop offset="1" stop-color="${shade(colour, 120)}"/></linearGradient></defs>
    <rect width="750" height="${DETAIL_HEIGHT}" fill="#fff"/><rect width="750" height="980" fill="url(#hero)"/>
    <circle cx="375" cy="640" r="300" fill="#fff" opacity=".28"/><circle cx="375" cy="640" r="230" fill="#fff" opacity=".3"/>
    ${words(goods.brand, 375, 96, 600, 44, `fill="${ink}" font-weight="700"`)}
    ${words(print.title, 375, 184, 640, 88, `fill="${ink}" font-weight="900"`)}
    ${words(brand?.slogan ?? '', 375, 272, 600, 36, `fill="${ink}"`)}
    ${[
      [96, 420, 1.1, -18],
      [658, 460, 1.3, 16],
      [92, 760, 0.9, 20],
      [668, 800, 0.8, -24],
    ]
      .map(
        ([x, y, size, turn]) =>
          `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${size})">${motifs[motif]}</g>`,
      )
      .join('')}
    <path d="M0 980V880q375-90 750 0v100z" fill="#fff"/>${drawPiece(goods, goods.skus[0], 'hero', [375, 890, heroSize])}

    ${heading('为什么值得进货', 1050)}
    ${points
      .map(
        ([title = '', text = ''], at) =>
          `<g transform="translate(${40 + at * 230} 1140)"><rect width="210" height="270" rx="24" fill="${shade(colour, 215)}"/><circle cx="105" cy="92" r="56" fill="#fff"/><g transform="translate(105 92) scale(.8)">${[motifs[motif], motifs.shield, motifs.bolt][at]}</g>${words(title, 105, 184, 180, 34, `fill="${dark}" font-weight="800"`)}${words(text, 105, 230, 186, 22, 'fill="#777"')}</g>`,
      )
      .join('')}

    ${heading('商品信息', 1500)}
    ${facts
      .map(
        ([name, value], at) =>
          `<rect x="40" y="${1580 + at * 72}" width="670" height="72" fill="${at % 2 ? '#fff' : shade(colour, 225)}"/><text x="76" y="${1626 + at * 72}" font-size="28" fill="#999">${name}</text><text x="230" y="${1626 + at * 72}" font-size="28" fill="#333">${value}</text>`,
      )
      .join('')}

    <rect y="2070" width="750" height="490" fill="${shade(colour, 215)}"/>${heading('整箱装，好存好卖', 2140)}
    <g transform="translate(286 2176) scale(.98)">${packed('case', { ...print, colour: '#C99A62', design: 'classic' }, 'case')}</g>
    ${drawPiece(goods, goods.skus[0], 'side', [210, 2526, Math.min(260 / width, 290 / height)])}`;
}
