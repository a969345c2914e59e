/*
 * Builds the larger scenes as SVG markup: a licence, a shop front, faces, message icons, captchas
 * and page headers. The functions keep no state and use no random numbers; whatever varies is
 * computed from the character codes of the text or from the given number, so a picture can be
 * drawn again at any time instead of being stored. Shapes are painted in the order written, so
 * later ones cover earlier ones. The strings need an svg element around them.
 */
import { plain, words } from './ink';

const RED = '#F51E1D';
/**
 * The order and the number of these colours decide which one a name gets, so a change recolours
 * existing pictures. The captcha divides by a literal 6, which has to follow the length.
 */
const COLOURS = ['#F59B23', '#2F9E6E', '#3F7FD6', '#B0628F', '#D9482B', '#4FA3A5'];
/**
 * Adds up one code per character and takes the remainder: "ab" gives 97 + 98 = 195, and 195 % 6 =
 * 3, the fourth colour. The order of the characters has no effect, and an empty text gives the
 * first colour.
 */
const colourOf = (text: string) =>
  COLOURS[[...text].reduce((sum, sign) => sum + sign.charCodeAt(0), 0) % COLOURS.length];

/** The business licence of a shop. */
export const licence = (
  name = '北京惠民便利店',
  owner = '林婉清',
  address = '北京市朝阳区幸福路 18 号一层',
) => `
  <rect width="800" height="560" fill="#FBF7EA"/>
  <rect x="24" y="24" width="752" height="512" fill="none" stroke="#C79B4B" stroke-width="8"/>
  <circle cx="400" cy="92" r="30" fill="#D23B2E"/>
  <text x="400" y="176" font-size="48" text-anchor="middle" fill="#3A3226" font-weight="700">营业执照</text>
  <g font-size="24" fill="#3A3226">
    <text x="90" y="240">统一社会信用代码　92110105MA01A2B3X4</text>
    <text x="90" y="290">名称　　${plain(name)}</text>
    <text x="90" y="340">类型　　个体工商户</text>
    <text x="90" y="390">经营者　${plain(owner)}</text>
    <text x="90" y="440">经营场所　${plain(address)}</text>
  </g>
  <circle cx="640" cy="430" r="62" fill="none" stroke="#D23B2E" stroke-width="6" opacity=".7"/>`;

/** The front of a shop, with its name on the sign and a colour that depends on it. */
export const shopFront = (name = '惠民便利店') => {
  // The default shop gets RED, which isn't among COLOURS, so no other name leads to it.
  const colour = name === '惠民便利店' ? RED : colourOf(name);
  // Draws two boards with five goods each. What an item loses in height is added to its y, so it
  // still stands on the board: the third item of the upper row starts at 312 + 12 = 324, is 44 -
  // 12 = 32 high and ends at 356. The x has to be a whole number, because it also helps to choose
  // the colour; it is the left edge of the window plus 10.
  const shelf = (x: number) =>
    [0, 1]
      .map(
        (row) =>
          `<rect x="${x}" y="${356 + row * 84}" width="190" height="6" fill="#8FB3C4"/>${[0, 1, 2, 3, 4].map((at) => `<rect x="${x + 8 + at * 37}" y="${312 + row * 84 + ((at + row) % 3) * 6}" width="26" height="${44 - ((at + row) % 3) * 6}" rx="4" fill="${COLOURS[(at + row + x) % COLOURS.length]}"/>`).join('')}`,
      )
      .join('');
  return `
  <rect width="800" height="600" fill="#DCEBF5"/><circle cx="690" cy="70" r="40" fill="#FFE9A8"/>
  <path d="M0 150h90v380H0zM710 110h90v420h-90z" fill="#C3D3DE"/><rect y="520" width="800" height="80" fill="#B9C2C9"/><path d="M0 560h800" stroke="#fff" stroke-width="5" stroke-dasharray="44 30" opacity=".7"/>
  <rect x="80" y="100" width="640" height="430" fill="#F4EBDD"/><rect x="64" y="92" width="672" height="100" rx="8" fill="${colour}"/>
  ${words(name, 400, 144, 600, 58, 'fill="#fff" font-weight="800"')}
  <path d="M80 192h640l26 56H54z" fill="#fff"/>${[0, 1, 2, 3, 4, 5, 6].map((at) => `<path d="M${80 + at * 91.4} 192h45.7l${at < 3 ? -6 : 6} 56h-49z" fill="${colour}" opacity=".85"/>`).join('')}
  <rect x="112" y="276" width="210" height="190" fill="#CFE8F4"/>${shelf(122)}
  <rect x="478" y="276" width="210" height="190" fill="#CFE8F4"/>${shelf(488)}
  <rect x="344" y="270" width="112" height="260" fill="#7FA9BD"/><rect x="352" y="278" width="46" height="252" fill="#BEE0F0"/><rect x="402" y="278" width="46" height="252" fill="#BEE0F0"/>
  <path d="M392 390v46M408 390v46" stroke="#fff" stroke-width="6" stroke-linecap="round"/><rect x="360" y="306" width="80" height="30" rx="6" fill="#fff"/>${words('营业中', 400, 322, 66, 20, `fill="${colour}" font-weight="700"`)}
  <path d="M112 496h150v34H112z" fill="#C98A43"/><g fill="#4E9B45"><circle cx="136" cy="488" r="20"/><circle cx="176" cy="482" r="24"/><circle cx="224" cy="488" r="22"/></g>`;
};

/**
 * The avatar divides by fixed numbers, 3 for skins and 4 each for hair colours and haircuts, so an
 * added entry is not chosen until its divisor changes too.
 */
const SKINS = ['#FFDCC2', '#F9CFA8', '#F2BE94'];
const HAIRS = ['#3A2A24', '#5A3A2A', '#2B2B33', '#7A4A2E'];
/**
 * The shapes name no fill, as they take the hair colour from the group around them. They fit a
 * head centred at (100, 94).
 */
const HAIRCUTS = [
  '<path d="M56 92c-6-44 18-62 44-62s50 18 44 62c-6-20-14-30-26-34-20 8-44 6-62 34z"/>',
  '<path d="M54 140c-12-70 6-110 46-110s58 40 46 110c-8 4-16 4-20 0 6-30 4-56-6-74-18 10-38 12-50 8-8 20-6 44 0 66-4 4-10 4-16 0z"/>',
  '<path d="M58 84c-2-34 16-52 42-52s46 18 42 52c-4-12-10-18-16-20-18 4-40 2-52-4-8 4-12 12-16 24z"/><circle cx="100" cy="28" r="16"/>',
  '<path d="M56 90c-8-40 12-60 46-60 30 0 48 20 42 60-4-14-8-22-14-26-14 2-22-4-26-10-10 14-30 18-40 18-4 6-6 12-8 18z"/>',
];

/** A face that is always the same for the same name. */
export const avatar = (name: string) => {
  // Multiplying before adding makes the order of characters count, unlike in colourOf. The
  // remainder keeps the number between 0 and 9972; "a" gives 7 * 31 + 97 = 314.
  const turn = [...name].reduce((sum, sign) => (sum * 31 + sign.charCodeAt(0)) % 9973, 7);
  const skin = SKINS[turn % 3];
  // Dividing by 3 removes the part already used for the skin, so that hair varies separately from
  // it. For "a", 314 leaves 104: 104 % 4 = 0 is the first hair colour, and 26 % 4 = 2 the third
  // haircut.
  const hair = Math.floor(turn / 3);
  // The added character has the code 34915, which leaves 1 when divided by 6, so the collar takes
  // the colour after the background's and never the same one. With five colours the remainder
  // would be 0 and both would match. Glasses appear when the number leaves 1 on division by 5.
  return `
  <rect width="200" height="200" fill="${colourOf(name)}"/><circle cx="100" cy="96" r="88" fill="#fff" opacity=".16"/>
  <path d="M28 200c2-36 30-52 72-52s70 16 72 52z" fill="#fff"/><path d="M84 130h32v24q-16 14-32 0z" fill="${skin}"/>
  <path d="M84 150q16 18 32 0l10 4-26 30-26-30z" fill="${colourOf(`${name}衣`)}"/><ellipse cx="100" cy="94" rx="38" ry="44" fill="${skin}"/>
  <g fill="${HAIRS[hair % 4]}">${HAIRCUTS[Math.floor(hair / 4) % 4]}</g>
  <g fill="#3A2A24"><circle cx="86" cy="98" r="4"/><circle cx="114" cy="98" r="4"/></g><path d="M90 116q10 9 20 0" stroke="#B5533F" stroke-width="4" fill="none" stroke-linecap="round"/>
  <g fill="#F58F7A" opacity=".45"><circle cx="76" cy="110" r="7"/><circle cx="124" cy="110" r="7"/></g>${turn % 5 === 1 ? '<g fill="none" stroke="#3A2A24" stroke-width="3"><circle cx="86" cy="98" r="11"/><circle cx="114" cy="98" r="11"/><path d="M97 98h6"/></g>' : ''}`;
};

/**
 * The second sign draws its lines in the green of the second circle in messageIcon, so they look
 * cut out of the white sheet; the two lists have to keep the same order.
 */
const SIGNS = [
  '<path d="M56 62h88a10 10 0 0 1 10 10v52a10 10 0 0 1-10 10H98l-24 20v-20H56a10 10 0 0 1-10-10V72a10 10 0 0 1 10-10z"/>',
  '<path d="M62 50h76v100H62z"/><path d="M76 76h48M76 98h48M76 120h30" stroke="#2F9E6E" stroke-width="8"/>',
  '<path d="M50 84h100v24a14 14 0 0 0 0 28v14H50v-14a14 14 0 0 0 0-28z"/>',
  '<path d="M100 46a36 36 0 0 1 36 36v34l14 18H50l14-18V82a36 36 0 0 1 36-36z"/><circle cx="100" cy="148" r="12"/>',
];

/**
 * Types repeat after four, so 5 looks like 1. A negative or fractional type would find no entry in
 * either list.
 */
export const messageIcon = (type: number) => `
  <circle cx="100" cy="100" r="100" fill="${[RED, '#2F9E6E', '#F59B23', '#3F7FD6'][type % 4]}"/>
  <g fill="#fff">${SIGNS[type % 4]}</g>`;

/** A captcha: each character is tilted, and lines cross them. */
export const captcha = (text: string) => `
  <rect width="180" height="78" fill="#EEF3F7"/>
  ${[...text].map((sign, at) => `<text x="${26 + at * 42}" y="${52 + ((sign.charCodeAt(0) * 7) % 11) - 5}" font-size="44" font-weight="700" fill="${COLOURS[(sign.charCodeAt(0) + at) % 6]}" text-anchor="middle" transform="rotate(${((sign.charCodeAt(0) * 13) % 41) - 20} ${26 + at * 42} 40)">${sign}</text>`).join('')}
  <path d="M4 50C50 10 110 74 176 24M6 20c60 40 110 20 168 40" stroke="#7C93A8" stroke-width="2" fill="none" opacity=".7"/>`;

/** The background at the top of the home (750 by 400) and of the user centre. */
export const homeHeader = `
  <defs><linearGradient id="sky" x2=".6" y2="1"><stop stop-color="#F5352B"/><stop offset="1" stop-color="#FF9A78"/></linearGradient></defs>
  <rect width="750" height="400" fill="url(#sky)"/><circle cx="640" cy="60" r="170" fill="#fff" opacity=".08"/><circle cx="90" cy="330" r="120" fill="#fff" opacity=".06"/>
  <path d="M0 330q190-50 375 0t375 0v70H0z" fill="#fff" opacity=".1"/>`;

/**
 * The "t" in the path mirrors the first curve, so the wave rises in the left half and dips in the
 * right. The gradient id is the same as in homeHeader, so the two headers belong in separate SVG
 * documents.
 */
export const meHeader = `
  <defs><linearGradient id="sky" x2="1" y2="1"><stop stop-color="#FFE3D6"/><stop offset="1" stop-color="#FFC3B4"/></linearGradient></defs>
  <rect width="750" height="400" fill="url(#sky)"/><circle cx="640" cy="90" r="150" fill="#fff" opacity=".35"/><path d="M0 320q190-60 375 0t375 0v80H0z" fill="#fff" opacity=".45"/>`;
