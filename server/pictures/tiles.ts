/*
 * Turns short records of words, a colour and goods into SVG content that advertises parts of the
 * shop. The drawing functions return a string without its size, so the caller has to frame it with
 * the size noted here or given by tileHeight. Grounds and inks are mostly derived from the one
 * colour of a record through shade, while the goods come from row. Tiles and icons both name their
 * gradient ground, so they must not share one document.
 */
import { row } from './banners';
import { shade, words } from './ink';
import { type Motif, motifs } from './motifs';
import { lights } from './packings';

/** A picture between the goods of a designed page, which advertises a part of the shop. */
type Tile = {
  title: string;
  line: string;
  colour: string;
  goodsIds: number[];
  /** As high as two other tiles. */
  isTall?: boolean;
};

export const tiles: Record<string, Tile> = {
  new: {
    title: '新品首发',
    line: '先进先卖，货架不重样',
    colour: '#F0512E',
    goodsIds: [100411, 100214, 100415],
    isTall: true,
  },
  value: { title: '整箱划算', line: '单件更低价', colour: '#F5A31C', goodsIds: [100101, 100301] },
  fresh: { title: '冷链直达', line: '雪糕冻品', colour: '#2E9BD6', goodsIds: [100902, 100909] },
  home: { title: '家清百货', line: '常备不断货', colour: '#5B7BE8', goodsIds: [100705, 100701] },
  pantry: { title: '粮油调味', line: '天天低价', colour: '#3BA266', goodsIds: [100501, 100504] },
  lake: {
    title: '湖畔小店',
    line: '游客都爱的随手带',
    colour: '#1FA38A',
    goodsIds: [100420, 100106, 100401],
    isTall: true,
  },
};

/** 360 wide, 200 or 400 high. */
export const tileHeight = ({ isTall }: Tile) => (isTall ? 400 : 200);

/**
 * The same isTall decides the height and the layout, so the frame has to use tileHeight of the
 * same tile: 400 for new, 200 for value.
 */
export function drawTile(tile: Tile): string {
  const { title, line, colour, goodsIds, isTall } = tile;
  const height = tileHeight(tile);
  const ground = `<defs>${lights}<linearGradient id="ground" x2="0" y2="1"><stop stop-color="${shade(colour, 215)}"/><stop offset="1" stop-color="${shade(colour, 175)}"/></linearGradient></defs><rect width="360" height="${height}" fill="url(#ground)"/>`;
  const ink = `fill="${shade(colour, -110)}"`;
  if (isTall)
    return `${ground}<circle cx="180" cy="290" r="140" fill="#fff" opacity=".5"/>
      ${words(title, 180, 56, 300, 44, `${ink} font-weight="900"`)}${words(line, 180, 104, 300, 24, ink)}
      ${row(goodsIds, 24, 336, 372, 220)}`;
  // A low tile has no room to stack its parts, so the words stay on the left and the goods stand
  // on the right, over the pale circle.
  return `${ground}<circle cx="272" cy="110" r="92" fill="#fff" opacity=".5"/>
    ${words(title, 96, 74, 160, 38, `${ink} font-weight="900"`)}${words(line, 96, 118, 150, 22, ink)}
    ${row(goodsIds, 196, 350, 182, 138)}`;
}

/**
 * Both amounts are in hundredths of a yuan: an off of 4000 is shown as ¥40, a fee of 30000 as
 * 满300可用.
 */
type CouponPicture = { name: string; off: number; fee: number };

/** The picture of a coupon, 360 by 200. */
export const drawCoupon = ({ name, off, fee }: CouponPicture) => `
  <path d="M26 4h308a22 22 0 0 1 22 22v48a18 18 0 0 0 0 36v64a22 22 0 0 1-22 22H26a22 22 0 0 1-22-22v-64a18 18 0 0 0 0-36V26A22 22 0 0 1 26 4Z" fill="#F8432F"/>
  <path d="M28 12h304a16 16 0 0 1 16 16v44a26 26 0 0 0 0 40v16H12v-16a26 26 0 0 0 0-40V28a16 16 0 0 1 16-16Z" fill="#FFF1E2"/>
  ${words(`¥${off / 100}`, 104, 78, 140, 70, 'fill="#F51E1D" font-weight="900"')}
  ${words(name, 246, 56, 160, 32, 'fill="#8A2A1C" font-weight="700"')}${words(`满${fee / 100}可用`, 246, 96, 160, 24, 'fill="#8A2A1C"')}
  ${words('立即领取', 180, 157, 260, 32, 'fill="#fff" font-weight="700"')}`;

/** A picture with three links side by side, 750 by 300. */
export const doors = [
  { title: '满减专区', line: '满300减40', colour: '#F2462F', goodsIds: [100110, 100103] },
  { title: '新客有礼', line: '首单立减', colour: '#F59A23', goodsIds: [100301, 100401] },
  { title: '囤货榜单', line: '店主都在买', colour: '#7A5BE0', goodsIds: [100201, 100704] },
];

/**
 * The doors start at 12, 258 and 504 and are 234 wide, so the gaps and both outer margins are 12.
 * The third rectangle squares off the lower corners of the coloured head; both end at 102.
 */
export const drawDoors = () =>
  `<defs>${lights}</defs><rect width="750" height="300" fill="#fff"/>${doors
    .map(({ title, line, colour, goodsIds }, at) => {
      const x = 12 + at * 246;
      return `<rect x="${x}" y="10" width="234" height="280" rx="18" fill="${shade(colour, 205)}"/><rect x="${x}" y="10" width="234" height="92" rx="18" fill="${colour}"/><rect x="${x}" y="70" width="234" height="32" fill="${colour}"/>
        ${words(title, x + 117, 42, 210, 34, 'fill="#fff" font-weight="800"')}${words(line, x + 117, 79, 210, 22, 'fill="#fff"')}${row(goodsIds, x + 14, x + 220, 276, 150)}`;
    })
    .join('')}`;

/** The title of a widget as a picture, 272 by 68. */
export const drawTitle = (title: string) =>
  words(title, 136, 35, 268, 60, 'fill="#F51E1D" font-weight="900" font-style="italic"');

/**
 * Only the lower left corner is round: the arc runs from 60, 120 to 0, 60.
 */
export const drawBadge = (text: string) =>
  `<path d="M0 0h240v120H60A60 60 0 0 1 0 60z" fill="#F51E1D"/>${words(text, 126, 60, 170, 80, 'fill="#fff" font-weight="900"')}`;

/** Icons that link to a part of the shop, 144 by 144, drawn for a small size. */
export const leads = {
  drinks: ['cola', '#FFB199'],
  dairy: ['cow', '#9CCBF5'],
  noodles: ['noodles', '#FFD08A'],
  snacks: ['chip', '#FFE08A'],
  pantry: ['oil', '#BFE3A8'],
  wine: ['beer', '#F9C97C'],
  paper: ['cloud', '#A9C4FA'],
  frozen: ['snow', '#A5E0EE'],
  best: ['flame', '#FFC2B3'],
  all: ['blocks', '#D3C4FA'],
  bargains: ['bolt', '#FFB199'],
  sale: ['star', '#FFD08A'],
  timedDeal: ['beer', '#F9C97C'],
  groupBuy: ['balloon', '#F5B5C8'],
  exchange: ['candy', '#BFE3A8'],
} as const satisfies Record<string, readonly [Motif, string]>;
/**
 * leads is checked with satisfies and not annotated as a Record, so its keys stay literal and a
 * misspelt name fails to compile.
 */
export type LeadName = keyof typeof leads;

/**
 * The origin of the motif is moved to 72, 72, the middle of the icon, and the scale then grows it
 * from there.
 */
export function drawLead(name: LeadName): string {
  const [motif, colour] = leads[name];
  return `<defs><linearGradient id="ground" x2="0" y2="1"><stop stop-color="${shade(colour, 110)}"/><stop offset="1" stop-color="${colour}"/></linearGradient></defs><rect width="144" height="144" rx="52" fill="url(#ground)"/><g transform="translate(72 72) scale(1.12)">${motifs[motif]}</g>`;
}
