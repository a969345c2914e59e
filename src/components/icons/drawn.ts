import { filled, inColor, line } from './draw';
import { shapes } from './shapes';

/** Drawings of our own for which the icon package has nothing fitting. */
export const drawn = {
  warehouse: line('M120 400l392-232 392 232v472H120ZM312 872V568h400v304M312 720h400'),
  backToCart: [...shapes.cart, ...line('M672 336H432M528 240l-96 96 96 96')],
  cartPlus: [...shapes.cart, ...line('M544 320v208M440 424h208')],
  cartFilled: [
    ...line('M92 148h92c20 0 36 13 40 32l92 432'),
    ...filled(
      'M214 208h680c46 0 80 43 69 88l-81 333c-8 32-37 55-70 55H356c-34 0-63-23-70-56L200 240ZM384 752a68 68 0 1 0 0 136 68 68 0 0 0 0-136ZM768 752a68 68 0 1 0 0 136 68 68 0 0 0 0-136Z',
    ),
  ],
  shareOut: line(
    'M512 624V144M328 312l184-168 184 168M208 512v312a56 56 0 0 0 56 56h496a56 56 0 0 0 56-56V512',
  ),
  coupon: line(
    'M144 232h736a40 40 0 0 1 40 40v136a104 104 0 0 0 0 208v136a40 40 0 0 1-40 40H144a40 40 0 0 1-40-40V616a104 104 0 0 0 0-208V272a40 40 0 0 1 40-40Z',
    'M400 376l112 120 112-120M512 496v168M416 528h192',
  ),
  onlinePayment: [
    ...inColor(
      '#3173E8',
      filled(
        'M160 208h704a64 64 0 0 1 64 64v96H96v-96a64 64 0 0 1 64-64ZM96 480h832v272a64 64 0 0 1-64 64H160a64 64 0 0 1-64-64Z',
      ),
    ),
    ...inColor('#FFCD30', filled('M704 560a96 96 0 1 0 0 192 96 96 0 0 0 0-192Z')),
  ],
  groupBuyer: [
    ...inColor('#F2F3F5', filled('M512 32a480 480 0 1 0 0 960 480 480 0 0 0 0-960Z')),
    ...inColor(
      '#C9CDD4',
      filled(
        'M512 232a152 152 0 1 0 0 304 152 152 0 0 0 0-304ZM216 792c20-120 138-200 296-200s276 80 296 200a480 480 0 0 1-592 0Z',
      ),
    ),
  ],
  starHalf: line(
    'M512 116l122 250 274 40-198 194 47 274-245-130-245 130 47-274L116 406l274-40Z',
  ).concat(filled('M512 116v628L267 874l47-274L116 406l274-40Z')),
  indeterminate: filled(
    'M208 96h608a112 112 0 0 1 112 112v608a112 112 0 0 1-112 112H208A112 112 0 0 1 96 816V208A112 112 0 0 1 208 96Zm96 372a44 44 0 0 0 0 88h416a44 44 0 0 0 0-88Z',
  ),
  disabledSquare: [...inColor('#E5E6EB', filled(shapes.square[0]?.d ?? '')), ...shapes.square],
} as const;
