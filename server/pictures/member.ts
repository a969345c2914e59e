/*
 * Turns a file path into one of the membership pictures and draws the card for a membership that
 * is sold. memberPicture cuts the name out of the path and tries centre, then the icon, then
 * banners, and gives undefined if none fits. The drawings in centre are composed once when the
 * module loads, while a banner is put together on each call from its row of texts. drawMemberCard
 * stands apart from this lookup and returns bare markup without a size.
 */
import { plain } from './ink';

/**
 * The keys are compared with file names letter by letter, so their spelling must stay as it is.
 * The three texts share one layout, which neither wraps nor shrinks them: a longer note could run
 * under the button that starts at 540.
 */
const banners: Record<string, [title: string, note: string, action: string]> = {
  menber_user_bg: ['开通小禾会员', '会员价进货 · 每月领券 · 免运费', '立即开通'],
  menber_user_effective: ['小禾会员', '会员价进货中，权益按月到账', '查看权益'],
  menber_user_expire: ['会员已到期', '续费后继续享受会员价与免运费', '立即续费'],
};

/**
 * The content lacks the enclosing svg element; width and height give the area for which its
 * coordinates are meant.
 */
type Drawing = { width: number; height: number; content: string };

/**
 * Shared by the drawings in centre and by drawMemberCard. The icon and the banners contain the
 * same value written out, so they do not follow a change made here.
 */
const GOLD = '#F6CF87';
/**
 * Starts at its left edge rather than its middle and measures 68 by 51. To centre it, half of the
 * width has to be taken off: in a picture 290 wide it is moved to 111, as 111 + 34 = 145.
 */
const CROWN = 'M0 10l17 16L34 0l17 26 17-16-8 41H8z';

/**
 * Each sign is a path around 0,0 that is drawn as an outline in a circle, so it needs no closed
 * shapes. The rows are 146 apart from 120 on and 126 high, so the fourth ends at 684 of 720; a
 * fifth would start at 704 and needs a taller picture.
 */
const rights: [title: string, note: string, sign: string][] = [
  ['会员价进货', '标有会员价的商品，每件都省', 'M-20-6l20-16 20 16v26h-40zM-8 6h16M0-4v20'],
  [
    '免运费',
    '指定运营商的订单，不限金额免运费',
    'M-24-12h28v24h-28zM4-2h12l8 8v6H4zM-14 16h.1M14 16h.1',
  ],
  [
    '会员专享券',
    '每月可领会员专享优惠券',
    'M-24-14h48v9a5 5 0 0 0 0 10v9h-48v-9a5 5 0 0 0 0-10zM-4-6v12M6-6v12',
  ],
  [
    '优先配货',
    '库存紧张时，会员订单优先出库',
    'M0-24l7 15 17 2-13 11 4 17L0 12l-15 9 4-17-13-11 17-2z',
  ],
];

/** The pictures of the member centre. */
const centre: Record<string, Drawing> = {
  'scroll-bg': {
    width: 750,
    height: 226,
    content: `<defs><linearGradient id="night" y2="1" x2="0"><stop stop-color="#1E2137"/><stop offset="1" stop-color="#343A5E"/></linearGradient></defs>
      <rect width="750" height="226" fill="url(#night)"/><g fill="${GOLD}" opacity=".08"><circle cx="660" cy="40" r="170"/><circle cx="80" cy="230" r="120"/></g>
      <text x="84" y="84" font-size="40" font-weight="700" fill="${GOLD}">开通会员，进货更省</text><text x="84" y="126" font-size="24" fill="#C9B691">会员价 · 免运费 · 专享券</text>`,
  },
  vip_Identify: {
    width: 290,
    height: 234,
    content: `<ellipse cx="145" cy="214" rx="86" ry="12" fill="#C99A52" opacity=".3"/><path d="M145 14l92 36v64c0 52-40 84-92 104C93 198 53 166 53 114V50z" fill="#E9B65C"/><path d="M145 32l74 29v52c0 42-32 68-74 85-42-17-74-43-74-85V61z" fill="#FFE3AE"/>
      <g transform="translate(111 74)"><path d="${CROWN}" fill="#C77F1E"/></g><text x="145" y="166" font-size="34" font-weight="800" text-anchor="middle" fill="#8A5212">VIP</text>`,
  },
  memberBuyBtn: {
    width: 702,
    height: 88,
    content: `<defs><linearGradient id="buy"><stop stop-color="#FF7A45"/><stop offset="1" stop-color="#F51E1D"/></linearGradient></defs>
      <rect width="702" height="88" rx="44" fill="#2B2E4A"/><path d="M292 0h366a44 44 0 0 1 0 88H256z" fill="url(#buy)"/>`,
  },
  vip_introduce: {
    width: 710,
    height: 720,
    content: `<rect width="710" height="720" rx="16" fill="#fff"/><text x="355" y="74" font-size="34" font-weight="700" text-anchor="middle" fill="#5E4526">会员专享权益</text><path d="M196 62h36M478 62h36" stroke="${GOLD}" stroke-width="4" stroke-linecap="round"/>
      ${rights
        .map(
          ([title, note, sign], at) =>
            `<g transform="translate(32 ${120 + at * 146})"><rect width="646" height="126" rx="16" fill="#FFF8EC"/><g transform="translate(76 63)"><circle r="42" fill="${GOLD}"/><path d="${sign}" fill="none" stroke="#5E4526" stroke-width="5" stroke-linecap="round" stroke-linejoin="round" transform="scale(.9)"/></g>
            <text x="146" y="56" font-size="30" font-weight="700" fill="#3B2B18">${title}</text><text x="146" y="94" font-size="24" fill="#8C7A5E">${note}</text></g>`,
        )
        .join('')}`,
  },
};

/** The picture of a membership that is sold, 400 by 400. */
export const drawMemberCard = (name: string) =>
  `<rect width="400" height="400" fill="#FFF8EC"/><defs><linearGradient id="gold" x2="1" y2="1"><stop stop-color="#3B2B18"/><stop offset="1" stop-color="#6B4F2A"/></linearGradient></defs>
  <rect x="36" y="96" width="328" height="208" rx="22" fill="url(#gold)"/><circle cx="330" cy="110" r="84" fill="${GOLD}" opacity=".1"/>
  <g transform="translate(66 126)"><path d="${CROWN}" fill="${GOLD}"/></g><text x="66" y="262" font-size="46" font-weight="700" fill="#F9DDA6">${plain(name)}</text>`;

/** The pictures about the paid membership, in the user centre and the member centre. */
export function memberPicture(file: string): Drawing | undefined {
  // Takes the name between 'member/' and the ending: 'x/member/vip_introduce.png' gives
  // vip_introduce. The name must follow that folder directly and end in png or gif, otherwise no
  // picture is found.
  const name = /member\/([^/]+)\.(?:png|gif)$/.exec(file)?.[1] ?? '';
  // Object.hasOwn keeps names that every object inherits, such as 'constructor', from passing as
  // pictures. The stored object itself is returned, not a copy, so a caller must not change it.
  if (Object.hasOwn(centre, name)) return centre[name];
  // Tested by name because it is a small pill with one fixed text and fits neither the layout of
  // the banners nor their three texts.
  if (name === 'menber_user_icon')
    return {
      width: 123,
      height: 36,
      content: `<rect width="123" height="36" rx="18" fill="#3A2A16"/>
        <path d="M16 12l6 6 6-9 6 9 6-6-3 14H19z" fill="#F6CF87"/>
        <text x="44" y="24" font-size="17" font-weight="600" fill="#F6CF87">小禾会员</text>`,
    };
  // The same check for own keys as above; a name that is in neither table ends up as undefined.
  const banner = Object.hasOwn(banners, name) ? banners[name] : undefined;
  if (!banner) return undefined;
  const [title, note, action] = banner;
  // The clip path gives the ground and its circle their round corners, since the rectangle inside
  // the group has none. The action is centred on 607, the middle of the button: 540 + 134 / 2. The
  // id gold is also used by drawMemberCard with another end colour, so the two would clash if both
  // stood inline in one document.
  return {
    width: 702,
    height: 132,
    content: `<defs><linearGradient id="gold" x2="1" y2="1">
        <stop stop-color="#3B2B18"/><stop offset="1" stop-color="#5E4526"/></linearGradient>
        <clipPath id="card"><rect width="702" height="132" rx="24"/></clipPath></defs>
      <g clip-path="url(#card)"><rect width="702" height="132" fill="url(#gold)"/>
        <circle cx="640" cy="10" r="120" fill="#F6CF87" opacity=".09"/></g>
      <path d="M36 48l17 16 17-25 17 25 17-16-8 40H44z" fill="#F6CF87"/>
      <text x="130" y="60" font-size="32" font-weight="700" fill="#F9DDA6">${title}</text>
      <text x="130" y="98" font-size="22" fill="#D9BC8A">${note}</text>
      <rect x="540" y="42" width="134" height="48" rx="24" fill="#F6CF87"/>
      <text x="607" y="75" font-size="24" font-weight="600" text-anchor="middle" fill="#3B2B18">${action}</text>`,
  };
}
