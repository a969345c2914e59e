/*
 * Draws the pictures of the home as SVG content and picks one by its address. `homePicture` tries
 * the task signs first, then the backgrounds of sale periods, and last the table of named
 * drawings. The table holds functions, so a picture is drawn anew when it is asked for, and
 * entries may use `head` and `panel`, which are defined below the table. Most larger pictures
 * share one pattern: a gradient from `ground`, goods from `row`, and texts on top.
 */
import { row } from './banners';
import { plain, shade, words } from './ink';
import { lights } from './packings';

type Drawing = { width: number; height: number; content: string };

/**
 * Used for fills and also passed as a base colour to `wide`, which hands it to `shade`, so it has
 * to stay in a form that `shade` can read.
 */
const RED = '#F51E1D';
const DEEP = '#7A1712';
/**
 * A whole attribute, not a colour: it goes straight into a tag and can't be used inside
 * `fill="..."`.
 */
const WHITE = 'fill="#fff"';

/**
 * The gradient runs from the top left to the bottom right corner of the shape it fills. Shapes
 * refer to it as `url(#ground)`, so `id` has to agree with the name used there.
 */
const ground = (id: string, from: string, to: string) =>
  `<defs><linearGradient id="${id}" x2="1" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient></defs>`;

/**
 * Here `x` is where the text starts, whereas the calls of `words` pass its middle. `y` is the
 * middle of the line, not its foot. There is no limit for the width, so title and size have to be
 * chosen to stay clear of the goods at the right.
 */
const left = (text: string, x: number, y: number, size: number, more = '') =>
  `<text x="${x}" y="${y}" font-size="${size}" dominant-baseline="central" ${more}>${plain(text)}</text>`;

/** A picture of the carousel for guests: what the platform does, beside some goods. */
const slide = (title: string, line: string, colour: string, goodsIds: number[]): Drawing => ({
  width: 750,
  height: 280,
  content: `${ground('ground', shade(colour, 24), shade(colour, -36))}<defs>${lights}</defs>
    <rect width="750" height="280" fill="url(#ground)"/><circle cx="580" cy="130" r="170" ${WHITE} opacity=".14"/><circle cx="580" cy="130" r="120" ${WHITE} opacity=".18"/>
    ${row(goodsIds, 420, 735, 258, 196)}
    ${left(title, 40, 96, 46, `${WHITE} font-weight="900"`)}${left(line, 40, 152, 25, `${WHITE} opacity=".95"`)}
    <rect x="40" y="188" width="150" height="46" rx="23" fill="#FFE9A8"/>${words('了解更多 ›', 115, 212, 126, 22, `fill="${shade(colour, -80)}" font-weight="800"`)}`,
});

/**
 * Handed directly to `map`, so the second parameter has to remain the index: it decides the
 * column.
 */
const promise = (
  [title = '', line = '', colour = '', goodsId = 0]: [string, string, string, number],
  at: number,
) => {
  // Four columns have their middles at 88, 263, 438 and 613 in a picture 702 wide. A fifth would
  // be at 788, outside it.
  const x = 88 + at * 175;
  // The goods get 34 to either side of the middle, which keeps them within the circle of radius
  // 46. They are painted after it, as they would be hidden otherwise.
  return `<circle cx="${x}" cy="72" r="46" fill="${shade(colour, 190)}"/>${row([goodsId], x - 34, x + 34, 106, 68)}
    ${words(title, x, 142, 160, 26, 'fill="#1D2129" font-weight="800"')}${words(line, x, 174, 160, 19, 'fill="#86909C"')}`;
};

/**
 * One colour sets the whole picture: two pale shades for the ground, two dark ones for the texts.
 * The goods stand at the right, from 198 on, so the texts that start at 22 have to be short.
 */
export const door = (title: string, line: string, colour: string, goodsIds: number[]): Drawing => ({
  width: 340,
  height: 180,
  content: `${ground('ground', shade(colour, 215), shade(colour, 165))}<defs>${lights}</defs><rect width="340" height="180" rx="16" fill="url(#ground)"/><circle cx="262" cy="104" r="72" ${WHITE} opacity=".55"/>
    ${row(goodsIds, 198, 328, 164, 112)}${left(title, 22, 58, 32, `fill="${shade(colour, -110)}" font-weight="900"`)}${left(line, 22, 98, 19, `fill="${shade(colour, -90)}"`)}`,
});

/**
 * `mark` has its own coordinates, with its middle near 16 16, and is moved by 30 20 onto the
 * circle's middle at 46 36. It is drawn with lines alone, since the group sets no fill.
 */
const sign = (name: string, colour: string, mark: string): Drawing => ({
  width: 335,
  height: 72,
  content: `<rect width="335" height="72" rx="14" ${WHITE}/><circle cx="46" cy="36" r="23" fill="${shade(colour, 190)}"/><g transform="translate(30 20)" fill="none" stroke="${colour}" stroke-width="3.4" stroke-linecap="round" stroke-linejoin="round">${mark}</g>
    ${left(name, 84, 37, 27, 'fill="#1D2129" font-weight="700"')}<path d="M302 27l9 9-9 9" fill="none" stroke="#C9CDD4" stroke-width="3" stroke-linecap="round" stroke-linejoin="round"/>`,
});

/**
 * Texts and button are placed by shares of `height`. At 180 the title is at 54, the line at 93.6,
 * and the button starts at 120.6; at 160 it starts at 107.2. The button stays 38 high, so below a
 * height of about 116 it would run out of the picture.
 */
export const wide = (
  title: string,
  line: string,
  button: string,
  colour: string,
  goodsIds: number[],
  height: number,
): Drawing => ({
  width: 702,
  height,
  content: `${ground('ground', shade(colour, 215), shade(colour, 160))}<defs>${lights}</defs><rect width="702" height="${height}" rx="18" fill="url(#ground)"/>
    ${row(goodsIds, 420, 686, height - 14, height - 40)}${left(title, 34, height * 0.3, 34, `fill="${shade(colour, -110)}" font-weight="900"`)}${left(line, 34, height * 0.52, 21, `fill="${shade(colour, -90)}"`)}
    <rect x="34" y="${height * 0.67}" width="128" height="38" rx="19" fill="${colour}"/>${words(button, 98, height * 0.67 + 20, 108, 20, `${WHITE} font-weight="700"`)}`,
});

/** A floating button of the home, 120 by 131. */
const floating = (label: string, colour: string, mark: string): Drawing => ({
  width: 120,
  height: 131,
  content: `<circle cx="60" cy="56" r="52" fill="${shade(colour, 190)}"/><circle cx="60" cy="56" r="43" fill="${colour}"/>${mark}
    <rect x="6" y="92" width="108" height="36" rx="18" ${WHITE} stroke="${colour}" stroke-width="3"/>${words(label, 60, 111, 92, 23, `fill="${colour}" font-weight="800"`)}`,
});

/** The pictures of the home, by file name. */
const drawings: Record<string, () => Drawing> = {
  'search-logo-normal': () => ({
    width: 352,
    height: 88,
    content: `<g transform="translate(4 4) scale(.8)"><rect width="100" height="100" rx="26" ${WHITE}/><path d="M50 88C41 62 42 36 53 12c9 24 8 52-3 76Z" fill="${RED}"/><path d="M48 88C46 64 32 46 12 42c26-4 42 16 40 46ZM50 88c-1-26 12-48 38-56C72 46 66 62 54 86Z" fill="#FF6B62"/></g>${left('小禾集', 100, 46, 66, `${WHITE} font-weight="900"`)}`,
  }),
  'banner-brand-1': () =>
    slide('运营服务平台', '传统经销商的数字化生意', '#F0402E', [100401, 100110, 100201]),
  'banner-brand-2': () =>
    slide('小禾集', '社区小店的进货好帮手', '#2C8FD8', [100103, 100105, 100110]),
  'banner-brand-3': () =>
    slide('品牌方合作', '好货直达千万家小店', '#EB8A1E', [100301, 100101, 100501]),
  'banner-brand-4': () =>
    slide('我要加盟', '成为一座城市的运营中心', '#2F9E5B', [100502, 100704, 100504]),
  'banner-bottom-2': () => ({
    width: 702,
    height: 200,
    content: `<defs>${lights}</defs><rect width="702" height="200" rx="18" ${WHITE}/>${(
      [
        ['正品直采', '品牌方供货', '#F51E1D', 100201],
        ['整箱更省', '每天有特价', '#F59A23', 100110],
        ['次日送达', '下单就备货', '#2C8FD8', 100704],
        ['售后无忧', '有问题就退', '#2F9E5B', 100501],
      ] as [string, string, string, number][]
    )
      .map(promise)
      .join('')}`,
  }),
  'brand-engine-2': () =>
    wide('品牌引擎', '让新品走进每一条街', '看看怎么做', '#7A5BE0', [100411, 100415, 100214], 180),
  'tile-brand-cooperation-2': () =>
    door('品牌方合作', '把好货卖进小店', '#F0512E', [100301, 100101]),
  'tile-join-2': () => door('我要加盟', '一城一个运营中心', '#2E9BD6', [100103, 100502]),
  'tile-supply-chain-2': () =>
    sign(
      '供应链服务',
      '#F51E1D',
      '<path d="M2 8h18v16H2ZM20 14h7l5 5v5H20M8 28a3 3 0 1 0 .1 0M25 28a3 3 0 1 0 .1 0"/>',
    ),
  'tile-retail-2': () =>
    sign(
      '智慧门店',
      '#2C8FD8',
      '<path d="M3 12l3-9h20l3 9M5 14v15h22V14M3 12a4 4 0 0 0 8 0 5 5 0 0 0 10 0 4 4 0 0 0 8 0M12 29v-8h8v8"/>',
    ),
  'tile-partner-2': () =>
    sign(
      '城市合伙人',
      '#2F9E5B',
      '<path d="M11 15a6 6 0 1 0-.1 0M1 30c0-7 4-11 10-11s10 4 10 11M21 15a5 5 0 1 0-2-9M25 20c4 1 6 5 6 10"/>',
    ),
  'tile-goods-exchange-2': () =>
    sign('货品互通', '#F59A23', '<path d="M3 11h24l-7-7M29 21H5l7 7"/>'),
  'home-link': () =>
    wide('认识小禾集', '我们和三万家小店一起长大', '走进我们', '#E8618C', [100909, 100902], 160),
  'home-third-2': () =>
    wide(
      '登录看进货价',
      '新店首单立减，券包等你领',
      '马上登录',
      RED,
      [100401, 100110, 100201],
      180,
    ),
  // Pictures above the goods of advertisements.
  'head-drinks': () => head(710, '冰柜必备 · 水饮专场', '满300减40', '#1F8FE0'),
  'head-snacks': () => head(345, '零食爆款', '整箱更省', '#F0512E'),
  'head-paper': () => head(345, '家清纸品', '常备不断货', '#3A6FE0'),
  'head-pantry': () => head(345, '粮油调味', '天天低价', '#2F9E5B'),
  // Unlike the marks for `sign`, those for `floating` use the coordinates of the whole picture, so
  // they are drawn around the disc's middle at 60 56.
  live: () =>
    floating('直播中', '#E8417A', `<path d="M42 38h26v32H42ZM70 50l14-8v26l-14-8Z" ${WHITE}/>`),
  // The tick repeats the button's colour on a white sheet; both values have to change together.
  home_quest: () =>
    floating(
      '陈列任务',
      '#2C8FD8',
      `<path d="M38 34h44v44H38Z" ${WHITE}/><path d="M46 56l9 9 18-19" fill="none" stroke="#2C8FD8" stroke-width="7" stroke-linecap="round" stroke-linejoin="round"/>`,
    ),
  redemption_of_points: () =>
    floating(
      '积分兑换',
      '#F59A23',
      `<circle cx="60" cy="54" r="25" fill="#FFE9A8"/>${words('积', 60, 55, 40, 30, 'fill="#C26A00" font-weight="900"')}`,
    ),
  // The prize wheel and its prizes.
  turntable_bg: () => panel('幸运大转盘', '下单就有机会，好礼转不停'),
  // The wheel is layered: a disc of radius 230, fourteen dots of radius 7 on a circle of 218, and
  // seven sectors that end at 200. The dots thus reach from 211 to 225 and stay on the rim.
  turntable: () => ({
    width: 460,
    height: 460,
    content: `<circle cx="230" cy="230" r="230" fill="#FFC53D"/>${Array.from({ length: 14 }, (_, at) => `<circle cx="${230 + 218 * Math.cos((at * Math.PI) / 7)}" cy="${230 + 218 * Math.sin((at * Math.PI) / 7)}" r="7" ${WHITE}/>`).join('')}${Array.from({ length: 7 }, (_, at) => slice(at)).join('')}`,
  }),
  // The pointer's tip is at the top, where the first sector lies. The hub's middle is at 80, not
  // at half the height, which matters when the picture is laid over the wheel's middle. The hub
  // covers the foot of the pointer, so it is painted later.
  turntable_center: () => ({
    width: 100,
    height: 130,
    content: `<path d="M50 0l20 44H30Z" fill="${RED}"/><circle cx="50" cy="80" r="48" ${WHITE}/><circle cx="50" cy="80" r="40" fill="${RED}"/>${words('抽奖', 50, 81, 64, 28, `${WHITE} font-weight="900"`)}`,
  }),
  // The upper plate is 6 lower in height than the darker one behind it, which leaves a dark edge
  // at the bottom.
  turntable_btn: () => ({
    width: 520,
    height: 88,
    content: `${ground('ground', '#FFE08A', '#FFB524')}<rect width="520" height="88" rx="44" fill="#E08A00"/><rect width="520" height="82" rx="41" fill="url(#ground)"/>`,
  }),
  // The inner sheet is inset by 24 on all sides: 620 - 48 = 572 and 820 - 48 = 772.
  prize_bg: () => ({
    width: 620,
    height: 820,
    content: `${ground('ground', '#FFE9D6', '#FFD0B0')}<rect width="620" height="820" rx="32" fill="#F8432F"/><rect x="24" y="24" width="572" height="772" rx="24" fill="url(#ground)"/>${[
      [90, 90, RED],
      [540, 80, '#FFB524'],
      [70, 300, '#FFB524'],
      [556, 280, RED],
    ]
      .map(([x, y, colour]) => `<path d="M${x} ${y}l16 8-6 16-16-8Z" fill="${colour}"/>`)
      .join('')}`,
  }),
  // As wide as `prize_bg` and with the same corner radius of 32. The upper edge is a curve that
  // sinks from 40 at the sides to 85 in the middle, and nothing is drawn above it.
  prize_bottom: () => ({
    width: 620,
    height: 240,
    content: `${ground('ground', '#FF6A4D', '#E0201B')}<path d="M0 40q310 90 620 0v168a32 32 0 0 1-32 32H32a32 32 0 0 1-32-32Z" fill="url(#ground)"/>`,
  }),
  // The face comes last because its mouth, from 116 to 148, crosses the ribbon between 120 and
  // 144.
  comfort: () => ({
    width: 264,
    height: 180,
    content: `<ellipse cx="132" cy="166" rx="92" ry="10" fill="#F0B48C"/><path d="M62 70h140v94H62Z" fill="#FF8A65"/><path d="M52 50h160v30H52Z" fill="${RED}"/><path d="M120 50h24v114h-24Z" fill="#FFD666"/><path d="M132 48c-34-44-70-14-34 0ZM132 48c34-44 70-14 34 0Z" fill="#FFD666"/><path d="M100 116q6-8 12 0M152 116q6-8 12 0M116 138q16-12 32 0" fill="none" stroke="${DEEP}" stroke-width="5" stroke-linecap="round"/>`,
  }),
  'coupon-given': () => ({
    width: 460,
    height: 270,
    content: `<circle cx="230" cy="135" r="128" fill="#FFE3DC"/>${[-16, 0, 14].map((turn, at) => `<g transform="rotate(${turn} 230 160)"><path d="M90 ${80 + at * 6}h280v46a16 16 0 0 0 0 32v46H90v-46a16 16 0 0 0 0-32Z" fill="${['#FFB199', '#FF8A65', RED][at]}"/></g>`).join('')}<g transform="rotate(14 230 160)">${words('优惠券', 230, 146, 200, 58, `${WHITE} font-weight="900"`)}</g>`,
  }),
  'activity-background': () => ({
    width: 620,
    height: 820,
    content: `${ground('ground', '#FF6A4D', '#E0201B')}<rect width="620" height="820" rx="32" fill="url(#ground)"/>${words('新客专享礼', 310, 110, 520, 76, `${WHITE} font-weight="900"`)}${words('感谢加入，进货更省', 310, 182, 480, 32, 'fill="#FFE3B0"')}<rect x="70" y="246" width="480" height="330" rx="24" fill="#FFF6EC"/><path d="M0 520q310 130 620 0v268a32 32 0 0 1-32 32H32a32 32 0 0 1-32-32Z" fill="#C9140F"/>`,
  }),
  'activity-of-the-day': () => ({
    width: 620,
    height: 820,
    content: `${ground('ground', '#35B4F0', '#1F6FE0')}<defs>${lights}</defs><rect width="620" height="820" rx="32" fill="url(#ground)"/><circle cx="310" cy="470" r="250" ${WHITE} opacity=".16"/>${words('夏日水饮节', 310, 116, 520, 92, `${WHITE} font-weight="900"`)}${words('冰爽整箱，满300减40', 310, 200, 480, 38, 'fill="#FFE9A8"')}${row([100110, 100103, 100105], 50, 570, 650, 360)}<rect x="150" y="696" width="320" height="80" rx="40" fill="#FFE9A8"/>${words('去囤货 ›', 310, 737, 260, 38, 'fill="#174E9E" font-weight="800"')}`,
  }),
  // The radius of a coin also sets the size of its sign, so a coin can be resized with one number:
  // 40 gives a sign of size 40 with 52 as its width.
  decoration: () => ({
    width: 602,
    height: 280,
    content: `<defs>${lights}</defs><path d="M20 280a281 200 0 0 1 562 0Z" fill="#FFB524"/><path d="M70 280a231 160 0 0 1 462 0Z" fill="#FFD666"/>${words('做任务 赚积分', 301, 232, 420, 54, `fill="${DEEP}" font-weight="900"`)}${[
      [120, 90, 34],
      [480, 70, 40],
      [300, 60, 30],
    ]
      .map(
        ([x = 0, y = 0, r = 0]) =>
          `<circle cx="${x}" cy="${y}" r="${r}" fill="#FFE9A8" stroke="#E08A00" stroke-width="6"/>${words('积', x, y + 1, r * 1.3, r, 'fill="#C26A00" font-weight="900"')}`,
      )
      .join('')}`,
  }),
  integral_icon: () => ({
    width: 48,
    height: 48,
    content: `<circle cx="24" cy="24" r="22" fill="#FFC53D"/><circle cx="24" cy="24" r="16" fill="#FFE9A8"/>${words('积', 24, 25, 22, 19, 'fill="#C26A00" font-weight="900"')}`,
  }),
};

/**
 * The line at the right is anchored by its end, 20 from the edge, so it grows towards the title.
 * Strips wider than 400 have a title of size 36, others 32: the one of 710 gets 36, those of 345
 * get 32.
 */
const head = (width: number, title: string, line: string, colour: string): Drawing => ({
  width,
  height: 100,
  content: `${ground('ground', colour, shade(colour, 110))}<rect width="${width}" height="100" fill="url(#ground)"/><circle cx="${width - 40}" cy="10" r="76" ${WHITE} opacity=".16"/>${left(title, 22, 50, width > 400 ? 36 : 32, `${WHITE} font-weight="900"`)}<text x="${width - 20}" y="51" font-size="21" text-anchor="end" dominant-baseline="central" ${WHITE}>${line} ›</text>`,
});

/** The background of the sale periods. The tab of the open one is joined to the panel below. */
const periods = (count: number, open: number): Drawing => {
  // A single period needs no tabs, so the strip of 62 above the panel is dropped. Three periods
  // give a height of 360, one gives 298.
  const [width, top] = [702, count > 1 ? 62 : 0];
  const height = top + 298;
  // With three periods a tab is 234 wide, and the open one starts at 234 times its index, counted
  // from 0.
  const tab = width / count;
  const red = 'fill="url(#ground)"';
  // The gradient is measured over the whole picture, not per shape, so tab and panel show no seam
  // where they meet. The tab reaches 40 below the panel's top, which also fills the panel's
  // rounded corner when the first or last tab is open.
  return {
    width,
    height,
    content: `<defs><linearGradient id="ground" gradientUnits="userSpaceOnUse" x2="${width}" y2="${height}"><stop stop-color="#FF5A45"/><stop offset="1" stop-color="#F51E1D"/></linearGradient></defs>
      <rect width="${width}" height="${height}" rx="20" fill="#FFDCD3"/><rect y="${top}" width="${width}" height="298" rx="20" ${red}/>${top ? `<path d="M${tab * open} 20a20 20 0 0 1 20-20h${tab - 40}a20 20 0 0 1 20 20v${top + 20}h-${tab}Z" ${red}/>` : ''}`,
  };
};

const panel = (title: string, line: string): Drawing => ({
  width: 620,
  height: 820,
  content: `${ground('ground', '#FF7A52', '#E0201B')}<rect width="620" height="820" rx="32" fill="url(#ground)"/><circle cx="310" cy="380" r="270" ${WHITE} opacity=".12"/>${words(title, 310, 62, 460, 60, `${WHITE} font-weight="900"`)}${words(line, 310, 118, 460, 26, 'fill="#FFE3B0"')}`,
});

/** One of the wheel's seven sectors. The first is at the top. */
function slice(at: number): string {
  // Gives a point on the circle of radius 200 around 230 230. `turn` is counted in sectors, so
  // halves are the borders between them.
  const corner = (turn: number) => {
    // An angle of 0 points to the right in SVG, so 90 degrees are taken off to start at the top.
    // For 0.5 this is 25.7 - 90 = -64.3 degrees, which gives the point 316.8 49.8.
    const angle = ((turn * 360) / 7 - 90) * (Math.PI / 180);
    return `${(230 + 200 * Math.cos(angle)).toFixed(1)} ${(230 + 200 * Math.sin(angle)).toFixed(1)}`;
  };
  // Seven is odd, so by turns alone the last sector would have the colour of the first, its
  // neighbour. It gets a third one.
  const colour = at === 6 ? '#FFE3B0' : at % 2 ? '#FFF6EC' : '#FFD0B0';
  // Half a sector to either side puts the first one's middle at the top. The arc flags 0 and 1
  // stand for the short way, clockwise, which fits as a sector is below 180 degrees.
  return `<path d="M230 230L${corner(at - 0.5)}A200 200 0 0 1 ${corner(at + 0.5)}Z" fill="${colour}"/>`;
}

/**
 * Keyed by the number in the address. The signs are single characters, since `task` sets them at
 * size 28 in a circle of radius 26.
 */
const tasks: Record<string, [sign: string, colour: string]> = {
  1001: ['逛', '#F51E1D'],
  1002: ['惠', '#F59A23'],
  1003: ['类', '#2C8FD8'],
  1004: ['购', '#F0512E'],
  1005: ['搜', '#7A5BE0'],
  1006: ['付', '#2F9E5B'],
  1007: ['收', '#1FA38A'],
  1008: ['享', '#E8417A'],
};

const task = ([name, colour]: [string, string]): Drawing => ({
  width: 80,
  height: 80,
  content: `<rect width="80" height="80" rx="18" fill="${shade(colour, 190)}"/><circle cx="40" cy="40" r="26" fill="${colour}"/>${words(name, 40, 41, 36, 28, `${WHITE} font-weight="800"`)}`,
});

export function homePicture(address: string): Drawing | undefined {
  // The pattern may match anywhere in the address, and it takes the whole run of digits:
  // `task-1003` finds an entry, `task-10035` doesn't.
  const done = tasks[/task-(\d+)/.exec(address)?.[1] ?? ''];
  // An unknown task number isn't the end: the address still goes through the next two lookups.
  if (done) return task(done);
  // The first item, the whole match, is skipped. Without a match the empty array leaves both
  // values undefined. Count and index are one digit each.
  const [, count, open] = /sale-periods-(\d)-(\d)/.exec(address) ?? [];
  // `sale-periods-3-1` draws three periods with the second one open. The index isn't compared with
  // the count, so the address has to keep it below.
  if (count) return periods(Number(count), Number(open));
  // Any extension of word characters will do here. The entry found is a function and is called at
  // once; for an unknown name the call is skipped and the result is undefined.
  return drawings[/([^/]+)\.\w+$/.exec(address)?.[1] ?? '']?.();
}
