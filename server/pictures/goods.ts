import { brands } from '../data/brands';
import type { Goods, Sku } from '../data/types';
import { isLight, shade, words } from './ink';
import type { Print } from './labels';
import { motifs } from './motifs';
import { lights, packed, sizeOf } from './packings';

/** The position and size of a piece in a picture with several. */
type Place = [x: number, floor: number, size: number];

const brandOf = ({ brandId }: Goods) => {
  const brand = brands.find(({ id }) => id === brandId);
  if (!brand) throw new Error(`no brand ${brandId}`);
  return brand;
};

/** The texts on a label: for "茶小憩 冰红茶 柠檬味 500ml" it is 冰红茶, with 柠檬味 below. */
export function printOf(goods: Goods, sku?: Sku): Print {
  const { name, design } = brandOf(goods);
  const [first = '', ...notes] = goods.name.replace(`${name} `, '').split(/[ ：]/);
  // "LED 灯泡" is one name, though it has a blank.
  const title = /^\w+$/.test(first) ? first + (notes.shift() ?? '') : first;
  const taste = sku && goods.skus.length > 1 ? sku.values[0] : undefined;
  const look = sku?.look ?? goods.look;
  return {
    brand: name,
    title: title.replace(/（.+）/, '').slice(0, 8),
    note: (taste ?? notes.find((note) => !/\d/.test(note)) ?? notes[0] ?? '').slice(0, 8),
    motif: look.motif,
    colour: look.colour,
    design,
  };
}

/** Draws a piece. `id` tells it from others in the same picture. */
export function drawPiece(goods: Goods, sku: Sku | undefined, id: string, at: Place): string {
  const [x, floor, size] = at;
  return `<g transform="translate(${+(x - 200 * size).toFixed(1)} ${+(floor - 350 * size).toFixed(1)}) scale(${+size.toFixed(3)})">
    <ellipse cx="200" cy="349" rx="${sizeOf(goods.look.packing).width * 0.56}" ry="9" opacity=".13"/>${packed(goods.look.packing, printOf(goods, sku), id)}</g>`;
}

/** Two or three narrow pieces, or a single wide one, so that they fill the picture. */
function places({ width, height }: { width: number; height: number }, turn: number): Place[] {
  const count = width < 110 ? 2 + (turn % 3 ? 0 : 1) : width < 150 && turn % 3 === 1 ? 2 : 1;
  const size = Math.min(320 / (width * (0.1 + 0.9 * count)), 316 / height, 1.5);
  const floor = 204 + (height * size) / 2;
  const step = width * size * 0.9;
  if (count === 1) return [[200, floor, size]];
  if (count === 2)
    return [
      [200 + step / 2, floor - 16, size * 0.93],
      [200 - step / 2, floor, size],
    ];
  return [
    [200 - step, floor - 16, size * 0.9],
    [200 + step, floor - 16, size * 0.9],
    [200, floor, size],
  ];
}

/** The background. Most are white, some coloured, and some have a strip with the price. */
function backdrop(goods: Goods, colour: string, turn: number) {
  const soft = shade(colour, 205);
  if (turn % 7 === 2)
    return `<rect width="400" height="400" fill="${soft}"/><circle cx="200" cy="200" r="168" fill="#fff" opacity=".75"/>`;
  if (turn % 7 === 4)
    return `<rect width="400" height="400" fill="${soft}"/><rect y="290" width="400" height="110" fill="${shade(colour, 150)}"/>`;
  if (turn % 7 === 5)
    return `<rect width="400" height="400" fill="#fff"/><path d="M0 0h112l-24 44H0z" fill="${colour}"/>${words(`${goods.spec}/${goods.unit}`, 50, 22, 84, 22, `fill="${isLight(colour) ? '#4A3A2A' : '#fff'}" font-weight="700"`)}`;
  return '<rect width="400" height="400" fill="#fff"/>';
}

/** Varies the arrangement, so that goods next to each other in a list don't look alike. */
const turnOf = ({ id }: Goods) => (id * 31 + Math.floor(id / 100) * 17) % 97;

/** The main picture, 400 by 400. */
export function drawGoods(goods: Goods, sku?: Sku): string {
  const turn = turnOf(goods);
  const { packing, colour } = sku?.look ?? goods.look;
  const pieces = places(sizeOf(packing), turn);
  return `<defs>${lights}</defs>${backdrop(goods, colour, turn)}
    ${pieces.map((place, at) => drawPiece(goods, sku ?? tasteAt(goods, at), `p${at}`, place)).join('')}`;
}

/** The SKU for a further picture: goods with several tastes show one after the other. */
const tasteAt = ({ skus }: Goods, at: number) => {
  const looks = new Map(skus.map((sku) => [sku.look?.colour, sku]));
  return [...looks.values()][at % looks.size];
};

/** The parts of a bundle side by side. */
export function drawBundle(parts: { goods: Goods; sku: Sku; quantity: number }[]): string {
  const shown = parts.slice(0, 3);
  const at: Place[] =
    shown.length > 2
      ? [
          [108, 300, 0.66],
          [292, 300, 0.66],
          [200, 346, 0.74],
        ]
      : [
          [122, 334, 0.8],
          [284, 334, 0.8],
        ];
  return `<defs>${lights}</defs><rect width="400" height="400" fill="#FFF3EC"/><circle cx="200" cy="190" r="172" fill="#fff"/>
    ${shown.map(({ goods, sku }, index) => drawPiece(goods, sku, `b${index}`, at[index] ?? [200, 340, 0.7])).join('')}
    <path d="M0 0h126l-26 50H0z" fill="#F51E1D"/>${words('组合装', 54, 25, 84, 26, 'fill="#fff" font-weight="700"')}
    ${shown.map(({ quantity }, index) => `<g transform="translate(${(at[index]?.[0] ?? 0) + 44} ${(at[index]?.[1] ?? 0) - 12})"><rect x="-26" y="-15" width="52" height="30" rx="15" fill="#F51E1D" stroke="#fff" stroke-width="3"/>${words(`×${quantity}`, 0, 1, 40, 20, 'fill="#fff" font-weight="700"')}</g>`).join('')}`;
}

/** A further picture of the goods: with their carton, or with their advantages. */
export function drawView(goods: Goods, view: number): string {
  const { colour, motif } = goods.look;
  const brand = brandOf(goods);
  const { width } = sizeOf(goods.look.packing);
  if (view % 2 === 0)
    return `<defs>${lights}</defs><rect width="400" height="400" fill="${shade(colour, 215)}"/><rect y="300" width="400" height="100" fill="${shade(colour, 185)}"/>
      <g transform="translate(42 -30) scale(.95)">${packed('case', { ...printOf(goods), colour: '#C99A62', design: 'classic' }, 'case')}</g>
      ${drawPiece(goods, undefined, 'front', [40 + width * 0.4, 366, 0.78])}
      <rect x="230" y="28" width="146" height="44" rx="22" fill="${shade(colour, -40)}"/>${words(`${goods.spec}/${goods.unit}`, 303, 51, 120, 24, 'fill="#fff" font-weight="700"')}`;
  const ink = shade(colour, isLight(colour) ? -140 : -80);
  return `<defs>${lights}</defs><rect width="400" height="400" fill="${shade(colour, 170)}"/><circle cx="330" cy="90" r="170" fill="${shade(colour, 120)}"/>
    <g transform="translate(318 104) scale(1.5)"><circle r="56" fill="#fff" opacity=".9"/>${motifs[motif]}</g>
    ${words(brand.name, 116, 64, 180, 50, `fill="${ink}" font-weight="900"`)}${words(brand.slogan, 116, 112, 196, 22, `fill="${ink}"`)}
    ${drawPiece(goods, undefined, 'big', [196, 384, 0.86])}`;
}
