/*
 * Draws banners, category pictures, the splash and page backgrounds as SVG markup made from goods
 * of the seed data. Most pictures rely on `row`, which sizes the goods and arranges them on a
 * floor, while its callers add background, texts and the shared `lights` in `defs`. The functions
 * return only the inner elements, without an svg element around them. Coordinates are those of the
 * picture size that each function is made for.
 */
import { goods as allGoods, seedSku } from '../data/goods';
import { drawPiece } from './goods';
import { shade, words } from './ink';
import { type Motif, motifs } from './motifs';
import { lights, sizeOf } from './packings';

/**
 * Besides the text, the title decides the layout: it moves the goods to the right to make room at
 * the left.
 */
type Banner = {
  /** Without a title, the goods are in the middle. */
  title?: string;
  /**
   * A smaller line of text below the title.
   */
  line?: string;
  /**
   * The label, to which the drawing adds an arrow. Without it there is no button.
   */
  button?: string;
  /**
   * The middle tone. The gradient of the ground runs from a lighter to a darker shade of it, and
   * the button's text is darker still.
   */
  colour: string;
  /** The small drawings around the goods, such as slices, leaves or flames. */
  motif: Motif;
  /**
   * The first is the largest and stands in front. `row` has places for five.
   */
  goodsIds: number[];
};

/** Wide pictures for designed pages, by the name in their address. */
export const banners: Record<string, Banner> = {
  // Without a text, as the home writes over its end.
  welcome: {
    colour: '#F51E1D',
    motif: 'orange',
    goodsIds: [100401, 100110, 100201, 100301, 100103],
  },
  summer: {
    title: '夏日水饮节',
    line: '冰爽整箱，满300减40',
    button: '去囤货',
    colour: '#1F8FE0',
    motif: 'lemon',
    goodsIds: [100110, 100103, 100105],
  },
  breakfast: {
    title: '早餐搭档',
    line: '牛奶面包鸡蛋，次日送到',
    button: '一键配齐',
    colour: '#F08A1D',
    motif: 'egg',
    goodsIds: [100201, 101016, 100322],
  },
  snacks: {
    title: '追剧零食趴',
    line: '百款零食，整箱更省',
    button: '马上抢',
    colour: '#E8392B',
    motif: 'chip',
    goodsIds: [100401, 100421, 100424],
  },
  kitchen: {
    title: '厨房囤货季',
    line: '粮油调味，天天低价',
    button: '去看看',
    colour: '#2F9E5B',
    motif: 'onion',
    goodsIds: [100501, 100502, 100504],
  },
  hotpot: {
    title: '开锅吧，火锅',
    line: '底料丸子，一站配齐',
    button: '去配菜',
    colour: '#B5231C',
    motif: 'chilli',
    goodsIds: [100525, 100916, 100917],
  },
  cleaning: {
    title: '大扫除清单',
    line: '纸品家清，第二件半价',
    button: '领券购',
    colour: '#3A6FE0',
    motif: 'bubbles',
    goodsIds: [100705, 100701, 100719],
  },
  ice: {
    title: '冰柜满格计划',
    line: '雪糕甜筒，冷链直达',
    button: '去补货',
    colour: '#24A7C9',
    motif: 'snow',
    goodsIds: [100909, 100902, 100907],
  },
  school: {
    title: '开学文具馆',
    line: '笔本橡皮，进货一次搞定',
    button: '进馆逛逛',
    colour: '#F2A516',
    motif: 'pencil',
    goodsIds: [101211, 101203, 101204],
  },
  wine: {
    title: '酒水好价',
    line: '节前备货，整箱立减',
    button: '去选酒',
    colour: '#7A1F3A',
    motif: 'grape',
    goodsIds: [100605, 100603, 100601],
  },
  newcomer: {
    title: '新人换购',
    line: '首单水饮满150元，加价换好货',
    colour: '#F51E1D',
    motif: 'lemon',
    goodsIds: [100430, 100603, 101110],
  },
  bargains: {
    title: '特爆抢GO',
    line: '纸品家清，直降12%',
    colour: '#E8392B',
    motif: 'bubbles',
    goodsIds: [100704, 100701, 100803],
  },
  sales: {
    title: '限时特惠',
    line: '整箱零食，过时不候',
    colour: '#E02F3A',
    motif: 'chip',
    goodsIds: [100401, 100405, 100424],
  },
  timedDeal: {
    title: '定时约惠',
    line: '买的店越多，价格越低',
    colour: '#C2371F',
    motif: 'hop',
    goodsIds: [100609, 100601, 100610],
  },
  groupBuy: {
    title: '拼团更省',
    line: '三家成团，整箱八五折',
    colour: '#E2542B',
    motif: 'chilli',
    goodsIds: [100302, 100301, 100304],
  },
  gifts: {
    title: '礼品购送',
    line: '买好礼，送到每位客人手里',
    colour: '#D8353F',
    motif: 'candy',
    goodsIds: [100416, 200013, 100605],
  },
  exchange: {
    title: '超值换购',
    line: '乳品满10箱，加价换好货',
    colour: '#2F8FD0',
    motif: 'candy',
    goodsIds: [100202, 100430, 100433],
  },
  bundles: {
    title: '品牌搭售专场',
    line: '好货成组，比单买更省',
    colour: '#F0592A',
    motif: 'orange',
    goodsIds: [100301, 100101, 100401],
  },
};

/** Goods side by side on the same floor. The first one is in front. */
export function row(
  goodsIds: number[],
  left: number,
  right: number,
  floor: number,
  height: number,
) {
  // Ids without goods are dropped, so the following ones move up and the first that is found
  // becomes the front one.
  const shown = goodsIds.flatMap((id) => allGoods.find((each) => each.id === id) ?? []);
  const widths = shown.map(({ look }, at) => {
    const size = sizeOf(look.packing);
    // The tighter limit wins: the height, of which the goods behind get 86 per cent, or the room
    // divided by 1.7. On a banner with a title, the front piece is at most 226 high and about 206
    // wide.
    const scale = Math.min(
      (height * (at ? 0.86 : 1)) / size.height,
      (right - left) / 1.7 / size.width,
    );
    return { width: size.width * scale, scale };
  });
  const sum = widths.reduce((all, { width }) => all + width, 0);
  // Narrows the steps between the goods, not the goods themselves, so they overlap when room is
  // short. Widths of 500 in a room of 350 give 0.7, and a piece 200 wide moves the next one on by
  // 140. A row that fits keeps 1.
  const squeeze = Math.min(1, (right - left) / sum);
  // The first one is in the middle, the others beside it.
  const order = [3, 1, 0, 2, 4].filter((at) => at < shown.length);
  // Centres the row in its room: 300 wide between 385 and 735, it starts at 410.
  let x = (left + right - sum * squeeze) / 2;
  // Goes from left to right, since `x` moves on with each piece, while `at` remains the place in
  // `shown`. The goods behind stand 8 higher, which makes them look further away.
  const drawn = order.map((at) => {
    const { width = 0, scale = 1 } = widths[at] ?? {};
    const middle = x + (width * squeeze) / 2;
    x += width * squeeze;
    const item = shown[at];
    if (!item) return '';
    const piece = drawPiece(item, seedSku(item.id)?.sku, `r${item.id}`, [
      middle,
      floor - (at ? 8 : 0),
      scale,
    ]);
    return { at, piece };
  });
  // SVG paints later elements over earlier ones, so the order is reversed to put the first goods
  // on top.
  return drawn
    .flatMap((each) => (each ? [each] : []))
    .sort((one, other) => other.at - one.at)
    .map(({ piece }) => piece)
    .join('');
}

/**
 * The transforms work from right to left: the motif is resized and turned around its own origin,
 * then moved to its place.
 */
const floating = (motif: Motif, places: [x: number, y: number, size: number, turn: number][]) =>
  places
    .map(
      ([x, y, size, turn]) =>
        `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${size})">${motifs[motif]}</g>`,
    )
    .join('');

/** A banner of 750 by 320. A higher one gets more background above and below. */
export function drawBanner(
  { title, line, button, colour, motif, goodsIds }: Banner,
  height = 320,
): string {
  // Without a title the room is centred on 560, like the circles. The whole group is then moved by
  // 185 to the left, which puts it on 375, the middle of the banner.
  const [left, right] = title ? [385, 735] : [225, 895];
  // The added height is split evenly: at 360 the ground runs from -20 to 340, while texts and
  // goods keep their coordinates. The view of the picture has to start at that negative value.
  return `<defs>${lights}<linearGradient id="ground" x2="1" y2="1"><stop stop-color="${shade(colour, 30)}"/><stop offset="1" stop-color="${shade(colour, -30)}"/></linearGradient></defs>
 <rect y="${(320 - height) / 2}" width="750" height="${height}" fill="url(#ground)"/><g transform="translate(${title ? 0 : -185})"><circle cx="560" cy="150" r="190" fill="#fff" opacity=".16"/><circle cx="560" cy="150" r="140" fill="#fff" opacity=".2"/>
    <circle cx="20" cy="310" r="90" fill="#fff" opacity=".08"/>
    ${floating(motif, [
      [372, 44, 0.52, -20],
      [712, 60, 0.62, 24],
      [700, 214, 0.4, -30],
      [396, 236, 0.42, 30],
    ])}
    <path d="M360 320q10-44 200-44t200 44z" fill="#fff" opacity=".5"/>
    ${row(goodsIds, left, right, 296, 226)}</g>
    <g fill="#fff">${title ? words(title, 196, 100, 310, 58, 'font-weight="900"') : ''}${line ? words(line, 196, 164, 310, 27) : ''}</g>
    ${button ? `<rect x="112" y="206" width="168" height="56" rx="28" fill="#FFE9A8"/>${words(`${button} ›`, 196, 235, 140, 27, `fill="${shade(colour, -60)}" font-weight="800"`)}` : ''}`;
}

/** The picture above an article, 690 by 360: goods on a table, without a text. */
export function drawTable(goodsIds: number[], turn: number): string {
  // `turn` varies colour and circle independently, so neighbours differ. A turn of 7 takes the
  // third colour and puts the circle at 340.
  const colour = ['#F0A04B', '#4DB0A0', '#5B9BE0', '#E57373', '#8DB255'][turn % 5] ?? '#F0A04B';
  // The table begins at 270 and the goods stand at 320, so they appear to be on its top and not at
  // its edge.
  return `<defs>${lights}</defs><rect width="690" height="360" fill="${shade(colour, 170)}"/><circle cx="${180 + (turn % 3) * 160}" cy="150" r="170" fill="${shade(colour, 120)}"/>
    <rect y="270" width="690" height="90" fill="${shade(colour, 60)}"/><rect y="270" width="690" height="8" fill="${shade(colour, 20)}"/>${row(goodsIds, 60, 630, 320, 262)}`;
}

/** The picture of a category, 200 by 200: some of its goods. */
export function drawCategory(goodsIds: number[]): string {
  // Of two goods, the second stands at the left and the first at the right, overlapping it if room
  // is short.
  return `<defs>${lights}</defs><circle cx="100" cy="104" r="92" fill="#FFF1EA"/>${row(goodsIds.slice(0, 2), 20, 180, 178, 140)}`;
}

/** A picture for banners without a drawing of their own, 750 by 360: goods without a text. */
export function drawShelf(address: string): string {
  // A simple hash, so that an address gets the same picture each time. The remainder keeps the
  // number small. For the address "a" it is 7 × 31 + 97, which is 314.
  const turn = [...address].reduce((sum, sign) => (sum * 31 + sign.charCodeAt(0)) % 9973, 7);
  // Borrows the goods of some banner: 314 with 18 banners leaves 8, which is `school`. Adding or
  // reordering banners therefore changes these pictures.
  const { goodsIds = [] } = Object.values(banners)[turn % Object.keys(banners).length] ?? {};
  // The empty table is stretched from 690 to 750 in width. The goods are drawn outside that group,
  // so they keep their proportions.
  return `<g transform="scale(${750 / 690} 1)">${drawTable([], turn)}</g><defs>${lights}</defs>${row(goodsIds, 90, 660, 320, 262)}`;
}

/** The splash advertisement, as high as a phone: 750 by 1624. */
export const drawSplash = () => `
  <defs>${lights}<linearGradient id="sky" x2="0" y2="1"><stop stop-color="#FF5A45"/><stop offset="1" stop-color="#F51E1D"/></linearGradient></defs>
  <rect width="750" height="1624" fill="url(#sky)"/>
  <circle cx="660" cy="210" r="240" fill="#fff" opacity=".08"/><circle cx="60" cy="700" r="180" fill="#fff" opacity=".07"/>
  ${floating('lemon', [
    [90, 250, 1, -20],
    [676, 640, 1.2, 24],
  ])}${floating('strawberry', [
    [668, 250, 0.9, 18],
    [84, 660, 0.8, -16],
  ])}
  ${words('小禾集 · 夏季补货节', 375, 346, 500, 44, 'fill="#FFE3B0"')}${words('整箱更省', 375, 446, 560, 112, 'fill="#fff" font-weight="900"')}
  <rect x="205" y="540" width="340" height="76" rx="38" fill="#FFE3B0"/>${words('水饮满 300 减 40', 375, 580, 290, 38, 'fill="#E0201B" font-weight="700"')}
  <rect x="85" y="860" width="580" height="576" fill="#FFF6EC"/>
  ${row([100110, 100103, 100105, 100101, 100109], 96, 654, 1196, 178)}<rect x="85" y="1190" width="580" height="16" fill="#E8C9A4"/>
  ${row([100401, 100301, 100201, 100501, 100704], 96, 654, 1426, 196)}
  <path d="M95 830h560l40 130H55z" fill="#fff"/>${[0, 1, 2, 3, 4, 5, 6, 7].map((at) => `<path d="M${55 + at * 80} 958h80v26a40 40 0 0 1-80 0z" fill="${at % 2 ? '#fff' : '#FFC145'}"/>`).join('')}
  ${words('今日特惠', 375, 896, 400, 62, 'fill="#F51E1D" font-weight="900"')}
  <rect y="1430" width="750" height="194" fill="#C9140F"/>`;

/** The background colours of deals' pages, by the name in their address. */
const grounds: Record<string, [top: string, bottom: string]> = {
  bundles: ['#F0592A', '#FFB37A'],
  sales: ['#E02F3A', '#FF9A76'],
  timedDeal: ['#C2371F', '#F7A25B'],
  groupBuy: ['#E2542B', '#FFC08A'],
  gifts: ['#D8353F', '#FFB59A'],
};

/**
 * Gives undefined for a name without colours here, even if a banner has it, such as "summer".
 */
export function drawGround(name: string): string | undefined {
  const [top, bottom] = grounds[name] ?? [];
  if (!top) return undefined;
  // The gradient runs straight down over the same height as the splash.
  return `<linearGradient id="dusk" x2="0" y2="1"><stop stop-color="${top}"/><stop offset="1" stop-color="${bottom}"/></linearGradient><rect width="750" height="1624" fill="url(#dusk)"/>`;
}
