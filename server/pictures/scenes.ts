const RED = '#F51E1D';

/** The advertisement of the start: as tall as a phone. */
export const splash = `
  <defs><linearGradient id="sky" x2="0" y2="1">
    <stop stop-color="#FF5A45"/><stop offset="1" stop-color="${RED}"/></linearGradient></defs>
  <rect width="750" height="1624" fill="url(#sky)"/>
  <circle cx="660" cy="210" r="240" fill="#fff" opacity=".08"/>
  <circle cx="60" cy="700" r="180" fill="#fff" opacity=".07"/>
  <text x="375" y="360" font-size="44" fill="#FFE3B0" text-anchor="middle">小禾集 · 夏季补货节</text>
  <text x="375" y="480" font-size="104" font-weight="700" fill="#fff" text-anchor="middle">整箱更省</text>
  <rect x="205" y="540" width="340" height="76" rx="38" fill="#FFE3B0"/>
  <text x="375" y="591" font-size="38" fill="${RED}" text-anchor="middle">水饮满 300 减 40</text>
  <path d="M95 860h560l40 150H55z" fill="#fff"/>
  ${[0, 1, 2, 3, 4, 5, 6, 7].map((at) => `<path d="M${55 + at * 80} 1010h80v26a40 40 0 0 1-80 0z" fill="${at % 2 ? '#fff' : '#FFC145'}"/>`).join('')}
  <rect x="85" y="1050" width="580" height="380" fill="#FFF6EC"/>
  <rect x="85" y="1230" width="580" height="14" fill="#E8C9A4"/>
  ${['#3BA7E0', '#F59B23', '#7CC46B', '#F2A0B5', '#2F6FD0', '#E0B32E'].map((colour, at) => `<path d="M${130 + at * 86} 1110h24v22c0 8 16 12 16 30v68h-56v-68c0-18 16-22 16-30z" fill="${colour}"/><rect x="${114 + at * 86}" y="1316" width="56" height="114" rx="6" fill="${colour}"/>`).join('')}
  <rect y="1430" width="750" height="194" fill="#C9140F"/>`;

export const licence = `
  <rect width="800" height="560" fill="#FBF7EA"/>
  <rect x="24" y="24" width="752" height="512" fill="none" stroke="#C79B4B" stroke-width="8"/>
  <circle cx="400" cy="92" r="30" fill="#D23B2E"/>
  <text x="400" y="176" font-size="48" text-anchor="middle" fill="#3A3226" font-weight="700">营业执照</text>
  <g font-size="24" fill="#3A3226">
    <text x="90" y="240">统一社会信用代码　92110105MA01A2B3X4</text>
    <text x="90" y="290">名称　　北京惠民便利店</text>
    <text x="90" y="340">类型　　个体工商户</text>
    <text x="90" y="390">经营者　林婉清</text>
    <text x="90" y="440">经营场所　北京市朝阳区幸福路 18 号一层</text>
  </g>
  <circle cx="640" cy="430" r="62" fill="none" stroke="#D23B2E" stroke-width="6" opacity=".7"/>`;

export const shopFront = `
  <rect width="800" height="600" fill="#DCEBF5"/>
  <rect y="520" width="800" height="80" fill="#B9C2C9"/>
  <rect x="80" y="120" width="640" height="410" fill="#F4EBDD"/>
  <rect x="80" y="120" width="640" height="96" fill="${RED}"/>
  <text x="400" y="188" font-size="56" text-anchor="middle" fill="#fff" font-weight="700">惠民便利店</text>
  <rect x="120" y="256" width="230" height="200" fill="#BEE0F0"/>
  <rect x="390" y="256" width="130" height="274" fill="#8FB9CC"/>
  <rect x="550" y="256" width="130" height="200" fill="#BEE0F0"/>
  <circle cx="504" cy="396" r="7" fill="#fff"/>`;

const COLOURS = ['#F59B23', '#2F9E6E', '#3F7FD6', '#B0628F', '#D9482B', '#4FA3A5'];
const colourOf = (text: string) =>
  COLOURS[[...text].reduce((sum, sign) => sum + sign.charCodeAt(0), 0) % COLOURS.length];

export const avatar = (name: string) => `
  <rect width="200" height="200" fill="${colourOf(name)}"/>
  <circle cx="100" cy="80" r="36" fill="#fff"/>
  <path d="M32 200c0-42 30-66 68-66s68 24 68 66z" fill="#fff"/>`;

const SIGNS = [
  '<path d="M56 62h88a10 10 0 0 1 10 10v52a10 10 0 0 1-10 10H98l-24 20v-20H56a10 10 0 0 1-10-10V72a10 10 0 0 1 10-10z"/>',
  '<path d="M62 50h76v100H62z"/><path d="M76 76h48M76 98h48M76 120h30" stroke="#2F9E6E" stroke-width="8"/>',
  '<path d="M50 84h100v24a14 14 0 0 0 0 28v14H50v-14a14 14 0 0 0 0-28z"/>',
  '<path d="M100 46a36 36 0 0 1 36 36v34l14 18H50l14-18V82a36 36 0 0 1 36-36z"/><circle cx="100" cy="148" r="12"/>',
];

export const messageIcon = (type: number) => `
  <circle cx="100" cy="100" r="100" fill="${[RED, '#2F9E6E', '#F59B23', '#3F7FD6'][type % 4]}"/>
  <g fill="#fff">${SIGNS[type % 4]}</g>`;

/** Each sign leans its own way, and lines cross them. */
export const captcha = (text: string) => `
  <rect width="180" height="78" fill="#EEF3F7"/>
  ${[...text].map((sign, at) => `<text x="${26 + at * 42}" y="${52 + ((sign.charCodeAt(0) * 7) % 11) - 5}" font-size="44" font-weight="700" fill="${COLOURS[(sign.charCodeAt(0) + at) % 6]}" text-anchor="middle" transform="rotate(${((sign.charCodeAt(0) * 13) % 41) - 20} ${26 + at * 42} 40)">${sign}</text>`).join('')}
  <path d="M4 50C50 10 110 74 176 24M6 20c60 40 110 20 168 40" stroke="#7C93A8" stroke-width="2" fill="none" opacity=".7"/>`;

/** A shelf on a soft ground: stands for the platform's banners until one is drawn for itself. */
export const banner = `
  <rect width="750" height="360" fill="#FFF1EC"/>
  <circle cx="640" cy="60" r="150" fill="#FFD9CE"/>
  <rect x="60" y="260" width="630" height="12" rx="6" fill="#E8B9A4"/>
  ${['#3BA7E0', '#F59B23', '#7CC46B', '#F2A0B5', '#8E6CC0', '#E0B32E', '#2BA6A0'].map((colour, at) => `<rect x="${86 + at * 84}" y="${150 + (at % 3) * 22}" width="62" height="${110 - (at % 3) * 22}" rx="8" fill="${colour}"/><rect x="${86 + at * 84}" y="${196 + (at % 3) * 10}" width="62" height="22" fill="#fff" opacity=".55"/>`).join('')}`;

const STEPS = [
  ['提交资料', '营业执照、品牌授权与联系方式'],
  ['平台审核', '1 至 3 个工作日内答复'],
  ['签约开店', '在线签署协议，开通工作台'],
  ['铺货销售', '商品直达各地运营商与门店'],
];

/** A long page that tells suppliers how to join. */
export const introduction = `
  <rect width="750" height="1500" fill="#FFF6F2"/>
  <rect width="750" height="460" fill="${RED}"/>
  <circle cx="650" cy="80" r="190" fill="#fff" opacity=".1"/>
  <text x="60" y="210" font-size="72" font-weight="700" fill="#fff">品牌商入驻</text>
  <text x="60" y="290" font-size="34" fill="#FFE3B0">好货直达千万家社区小店</text>
  ${STEPS.map(([title, text], at) => `<rect x="40" y="${400 + at * 260}" width="670" height="220" rx="24" fill="#fff"/><circle cx="140" cy="${510 + at * 260}" r="48" fill="#FFE4DF"/><text x="140" y="${526 + at * 260}" font-size="46" font-weight="700" fill="${RED}" text-anchor="middle">${at + 1}</text><text x="226" y="${498 + at * 260}" font-size="38" font-weight="700" fill="#333">${title}</text><text x="226" y="${552 + at * 260}" font-size="28" fill="#888">${text}</text>`).join('')}`;
