/*
 * Builds, by file name, the SVG content of the pictures that invite a shop or a member, plus one
 * plain background. invitationPicture cuts the name out of an address, finds it in drawings and
 * calls the function stored there, so a picture is composed when it is asked for. The entries
 * combine small helpers: fade defines a gradient, shop, wheat and coupon return placed groups, and
 * poster, heading and card return whole drawings. Later markup covers earlier markup, so the
 * grounds come first. No state is kept between calls.
 */
import { words } from './ink';
import { motifs } from './motifs';

/**
 * The content is bare SVG markup without an enclosing svg element. Its coordinates run from 0,0 to
 * width,height, so changing either number means moving the shapes as well.
 */
type Drawing = { width: number; height: number; content: string };

/**
 * Serves as the lower gradient colour, as an awning colour and as the text colour on the coupons,
 * so a change shows in several pictures at once.
 */
const RED = '#F51E1D';
/**
 * Used for the member invitation. member.ts has a constant of its own with the same value, so both
 * must change if the pictures are to keep matching.
 */
const GOLD = '#F6CF87';

/**
 * The transforms apply from right to left: the motif is scaled and turned around its own 0,0 and
 * only then moved, so x and y are its centre. A size of 0.9 makes a drawing of about 90 units some
 * 81 wide.
 */
const wheat = (x: number, y: number, size: number, turn = 0) =>
  `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${size})">${motifs.wheat}</g>`;

/**
 * Setting x2 to 0 and y2 to 1 makes the gradient run from top to bottom instead of from left to
 * right. Shapes refer to it as url(#ground), so a drawing may hold one fade, and two drawings
 * placed inline in the same document would share that id.
 */
const fade = (from: string, to: string) =>
  `<defs><linearGradient id="ground" x2="0" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient></defs>`;

/** A small shop with its awning, 200 by 120. */
const shop = (x: number, y: number, size: number, colour: string) =>
  `<g transform="translate(${x} ${y}) scale(${size})"><path d="M14 44h172v76H14z" fill="#FFF4E6"/><path d="M8 8h184l8 40H0z" fill="#fff"/>${[0, 1, 2, 3].map((at) => `<path d="M${12 + at * 46} 8h23l${at * 2 - 2} 40h-25z" fill="${colour}"/>`).join('')}<path d="M30 64h54v56H30z" fill="#8FB8C9"/><path d="M100 64h70v36h-70z" fill="#BFE0EE"/><path d="M106 86h12v14h-12zM124 80h12v20h-12zM142 84h12v16h-12z" fill="${colour}"/><circle cx="76" cy="94" r="3" fill="#fff"/></g>`;

/** A poster, 630 by 980, with room for the heading at the top and for the QR code in the middle. */
const poster = (from: string, to: string, foot: string): Drawing => ({
  width: 630,
  height: 980,
  content: `${fade(from, to)}<rect width="630" height="980" fill="url(#ground)"/><g fill="#fff" opacity=".09"><circle cx="560" cy="80" r="180"/><circle cx="30" cy="420" r="150"/><circle cx="600" cy="700" r="120"/></g><path d="M0 850c180-70 420-70 630 0v130H0z" fill="#fff" opacity=".2"/>${foot}`,
});

/**
 * The ticket is drawn around 0,0, from -70 to 70 and from -34 to 34, so it turns about its middle
 * and its text turns with it. The two arcs of radius 10 bend inwards and cut the notches at the
 * left and right edges.
 */
const coupon = (x: number, y: number, turn: number) =>
  `<g transform="translate(${x} ${y}) rotate(${turn})"><path d="M-70-34h140v24a10 10 0 0 0 0 20v24H-70v-24a10 10 0 0 0 0-20z" fill="#fff"/>${words('邀请奖励券', 0, 1, 112, 22, `fill="${RED}" font-weight="800"`)}</g>`;

/**
 * There is no ground here, so the white text needs a coloured picture behind it. Both lines are
 * placed at 249, half of the width, and their room of 480 leaves 9 units on either side.
 */
const heading = (title: string, note: string): Drawing => ({
  width: 498,
  height: 116,
  content: `${words(title, 249, 38, 480, 60, 'fill="#fff" font-weight="900"')}${words(note, 249, 94, 480, 27, 'fill="#fff" opacity=".92"')}`,
});

/**
 * The shop of 200 by 120 shrinks to 140 by 84 at a size of 0.7. Starting at 30 it ends at 170,
 * which centres it in the width of 200, and its foot at 124 leaves space for the text at 160.
 */
const card = (from: string, to: string): Drawing => ({
  width: 200,
  height: 200,
  content: `${fade(from, to)}<rect width="200" height="200" fill="url(#ground)"/>${shop(30, 40, 0.7, RED)}${words('邀请入驻', 100, 160, 160, 34, 'fill="#fff" font-weight="800"')}`,
});

/** The pictures of the pages about invitations, by file name. */
const drawings: Record<string, () => Drawing> = {
  'invite-shop-background': () =>
    poster(
      '#FF6A45',
      RED,
      `${shop(40, 838, 0.9, RED)}${shop(410, 838, 0.9, '#F59B23')}${wheat(315, 900, 0.9)}`,
    ),
  'salesman-invite-shop-background': () =>
    poster(
      '#FF9A3D',
      '#F5451D',
      `${coupon(130, 890, -10)}${coupon(500, 890, 10)}${shop(225, 836, 0.9, RED)}`,
    ),
  'invite-shop-text': () => heading('邀您入驻小禾集', '大品牌 · 价格优 · 送到店'),
  'invite-shop-qrcode-background': () => ({
    width: 400,
    height: 456,
    content: `<rect width="400" height="456" rx="28" fill="#fff"/>${words('微信扫一扫', 200, 356, 320, 32, 'fill="#1D2129" font-weight="700"')}${words('注册并认证，马上进货', 200, 402, 320, 26, 'fill="#86909C"')}`,
  }),
  'invite-shop-share': () => card('#FF6A45', RED),
  'salesman-invite-shop-share': () => card('#FF9A3D', '#F5451D'),
  'invite-member-background': () => ({
    width: 620,
    height: 1042,
    content: `${fade('#1E2137', '#3A4066')}<rect width="620" height="1042" rx="24" fill="url(#ground)"/><g fill="${GOLD}" opacity=".09"><circle cx="540" cy="90" r="190"/><circle cx="40" cy="980" r="230"/></g><path d="M252 76l30 26 28-46 28 46 30-26-13 72H265z" fill="${GOLD}"/>${words('邀您成为小禾会员', 310, 206, 520, 52, `fill="${GOLD}" font-weight="800"`)}<rect x="100" y="268" width="420" height="476" rx="28" fill="#fff"/>${words('扫码开通会员', 310, 806, 400, 36, 'fill="#fff" font-weight="700"')}${['会员价', '免运费', '专享券'].map((right, at) => `<rect x="${76 + at * 164}" y="876" width="140" height="60" rx="30" fill="none" stroke="${GOLD}" stroke-width="2"/>${words(right, 146 + at * 164, 907, 110, 28, `fill="${GOLD}"`)}`).join('')}`,
  }),
  // The key has to equal the file name without its ending, as that is how it is found. Both
  // circles reach past the edges, for example from 490 to 810 in a width of 750, and rely on the
  // picture's bounds to cut them off.
  L_5bg: () => ({
    width: 750,
    height: 372,
    content: `${fade('#FF5A45', '#FF9A6B')}<rect width="750" height="372" fill="url(#ground)"/><g fill="#fff" opacity=".1"><circle cx="650" cy="60" r="160"/><circle cx="80" cy="330" r="130"/></g>`,
  }),
};

/**
 * For 'a/b/invite-shop-text.png' the last part is 'invite-shop-text.png' and the key
 * 'invite-shop-text'. A name such as 'other.png' finds no entry, and ?.() then gives undefined
 * instead of failing. Anything behind the ending stays in the key, so an address with a query
 * string finds no picture.
 */
export const invitationPicture = (address: string): Drawing | undefined =>
  drawings[address.split('/').at(-1)?.replace('.png', '') ?? '']?.();
