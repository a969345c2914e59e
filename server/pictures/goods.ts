/** Flat drawings of goods by how they are packed, on a canvas of 400 by 400. */
const drawings = {
  bottle: (c: string) => `
    <rect x="178" y="52" width="44" height="30" rx="6" fill="${shade(c, -40)}"/>
    <path d="M182 82h36v28c0 14 34 24 34 62v158a18 18 0 0 1-18 18h-68a18 18 0 0 1-18-18V172c0-38 34-48 34-62z" fill="${shade(c, 70)}"/>
    <rect x="148" y="192" width="104" height="88" fill="${c}"/>
    <path d="M162 160c4-14 16-22 26-30v18c-8 6-14 14-14 26v150h-12z" fill="#fff" opacity=".45"/>`,
  can: (c: string) => `
    <path d="M144 92l12-18h88l12 18z" fill="#C9D0D6"/>
    <rect x="140" y="92" width="120" height="232" rx="10" fill="${c}"/>
    <path d="M144 324h112l-12 18h-88z" fill="#C9D0D6"/>
    <rect x="140" y="252" width="120" height="34" fill="${shade(c, -30)}"/>
    <rect x="154" y="100" width="14" height="216" rx="7" fill="#fff" opacity=".35"/>`,
  carton: (c: string) => `
    <path d="M138 116h104l30-34H168z" fill="${shade(c, 90)}"/>
    <path d="M242 116l30-34v226l-30 34z" fill="${shade(c, -35)}"/>
    <rect x="138" y="116" width="104" height="226" fill="#fff"/>
    <path d="M138 250c34-26 70 20 104-6v98H138z" fill="${c}"/>
    <rect x="138" y="150" width="104" height="62" fill="${c}"/>`,
  cup: (c: string) => `
    <path d="M112 112h176l-24 226a12 12 0 0 1-12 10H148a12 12 0 0 1-12-10z" fill="${c}"/>
    <rect x="102" y="90" width="196" height="28" rx="10" fill="${shade(c, 90)}"/>
    <path d="M129 270h142l-7 68a12 12 0 0 1-12 10H148a12 12 0 0 1-12-10z" fill="${shade(c, -30)}"/>
    <circle cx="200" cy="309" r="22" fill="#FFE9B8"/>`,
  bag: (c: string) => `
    <path d="M112 78h176l-8 22c10 60 12 150 0 212l8 22H112l8-22c-12-62-10-152 0-212z" fill="${c}"/>
    <path d="M112 78h176l-5 14H117zM117 320h166l5 14H112z" fill="${shade(c, -35)}"/>
    <path d="M136 262c38-22 90-22 128 0-2 18-4 34-8 48H144c-4-14-6-30-8-48z" fill="${shade(c, 60)}"/>
    <path d="M134 112c-6 50-8 110-2 160" stroke="#fff" stroke-width="8" stroke-linecap="round" fill="none" opacity=".4"/>`,
  box: (c: string) => `<g transform="translate(-20 46)">
    <path d="M92 146l40-34h216l-40 34z" fill="${shade(c, 60)}"/>
    <path d="M308 146l40-34v150l-40 34z" fill="${shade(c, -35)}"/>
    <rect x="92" y="146" width="216" height="150" fill="${c}"/>
    <rect x="92" y="262" width="216" height="14" fill="${shade(c, 80)}"/></g>`,
  tube: (c: string) => `
    <path d="M146 80h108l-14 212h-80z" fill="${shade(c, 85)}"/>
    <rect x="140" y="68" width="120" height="16" rx="4" fill="${shade(c, -20)}"/>
    <path d="M151 160h98l-6 96h-86z" fill="${c}"/>
    <rect x="166" y="292" width="68" height="44" rx="8" fill="${shade(c, -40)}"/>`,
  jar: (c: string) => `
    <rect x="136" y="88" width="128" height="40" rx="8" fill="${shade(c, -45)}"/>
    <rect x="122" y="128" width="156" height="206" rx="26" fill="${shade(c, 50)}"/>
    <rect x="122" y="172" width="156" height="104" fill="${c}"/>`,
  jug: (c: string) => `
    <rect x="158" y="60" width="50" height="32" rx="6" fill="${shade(c, -45)}"/>
    <path d="M152 92h72c34 4 56 28 56 64v164a24 24 0 0 1-24 24H142a24 24 0 0 1-24-24V144c0-26 12-46 34-52z" fill="${shade(c, 45)}"/>
    <path d="M236 128c16 4 22 16 22 34v34h-22z" fill="#F6F7F9"/>
    <rect x="118" y="206" width="162" height="92" fill="${c}"/>`,
  pack: (c: string) => `<g transform="translate(0 28)">
    <rect x="86" y="120" width="228" height="196" rx="22" fill="${shade(c, 70)}"/>
    <path d="M86 168h228v96H86z" fill="${c}"/>
    <path d="M152 120c0-22 20-34 48-34s48 12 48 34" fill="none" stroke="${shade(c, -20)}" stroke-width="12"/></g>`,
  bar: (c: string) => `
    <rect x="188" y="270" width="24" height="84" rx="10" fill="#E2BF8A"/>
    <path d="M138 132a62 62 0 0 1 124 0v142a14 14 0 0 1-14 14h-96a14 14 0 0 1-14-14z" fill="${c}"/>
    <path d="M156 132a44 44 0 0 1 26-40" stroke="#fff" stroke-width="10" stroke-linecap="round" fill="none" opacity=".6"/>`,
} as const;

export type Packing = keyof typeof drawings;

/** Height at which the brand stands on each packing. */
const labels: Record<Packing, number> = {
  bottle: 236,
  can: 190,
  carton: 181,
  cup: 196,
  bag: 186,
  box: 250,
  tube: 208,
  jar: 224,
  jug: 252,
  pack: 244,
  bar: 200,
};

export function drawGoods(packing: Packing, colour: string, brand: string): string {
  const size = brand.length > 3 ? 24 : 30;
  const ink = isLight(colour) ? '#4A3A2A' : '#fff';
  return `
    <rect width="400" height="400" fill="${shade(colour, 205)}"/>
    <ellipse cx="200" cy="350" rx="112" ry="14" fill="#000" opacity=".08"/>
    ${drawings[packing](colour)}
    <text x="${packing === 'box' || packing === 'carton' ? 184 : 200}" y="${labels[packing]}" font-size="${size}" fill="${ink}" text-anchor="middle"
      dominant-baseline="central" font-weight="700">${brand}</text>`;
}

const channels = (colour: string) =>
  [1, 3, 5].map((at) => Number.parseInt(colour.slice(at, at + 2), 16));

const isLight = (colour: string) => {
  const [red = 0, green = 0, blue = 0] = channels(colour);
  return red * 0.3 + green * 0.59 + blue * 0.11 > 185;
};

/** Towards white for a positive amount of up to 255, towards black for a negative one. */
function shade(colour: string, amount: number): string {
  const target = amount > 0 ? 255 : 0;
  const part = Math.abs(amount) / 255;
  const mixed = channels(colour).map((value) => Math.round(value + (target - value) * part));
  return `#${mixed.map((value) => value.toString(16).padStart(2, '0')).join('')}`;
}
