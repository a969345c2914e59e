/*
 * Builds the table of multicoloured icons as SVG text, once, when the module loads; after that an
 * icon is a mere lookup by name. A drawing from the icon package, `shapes` or `drawn` goes through
 * `mark`, which takes a colour, a size and an offset, and `svg` puts the parts together under a
 * title and a canvas size. The helpers cover the recurring looks, and icons with an odd canvas or
 * several parts call `svg` directly. As everything is evaluated from top to bottom, the colours
 * and helpers have to stand above the first call that uses them.
 */
import AlipayCircleFilled from '@ant-design/icons-svg/lib/asn/AlipayCircleFilled';
import AuditOutlined from '@ant-design/icons-svg/lib/asn/AuditOutlined';
import BellFilled from '@ant-design/icons-svg/lib/asn/BellFilled';
import BellOutlined from '@ant-design/icons-svg/lib/asn/BellOutlined';
import ClockCircleFilled from '@ant-design/icons-svg/lib/asn/ClockCircleFilled';
import CopyOutlined from '@ant-design/icons-svg/lib/asn/CopyOutlined';
import CreditCardFilled from '@ant-design/icons-svg/lib/asn/CreditCardFilled';
import CreditCardOutlined from '@ant-design/icons-svg/lib/asn/CreditCardOutlined';
import EnvironmentOutlined from '@ant-design/icons-svg/lib/asn/EnvironmentOutlined';
import EyeInvisibleOutlined from '@ant-design/icons-svg/lib/asn/EyeInvisibleOutlined';
import EyeOutlined from '@ant-design/icons-svg/lib/asn/EyeOutlined';
import FilterOutlined from '@ant-design/icons-svg/lib/asn/FilterOutlined';
import GiftFilled from '@ant-design/icons-svg/lib/asn/GiftFilled';
import HomeFilled from '@ant-design/icons-svg/lib/asn/HomeFilled';
import HomeOutlined from '@ant-design/icons-svg/lib/asn/HomeOutlined';
import MessageFilled from '@ant-design/icons-svg/lib/asn/MessageFilled';
import NotificationFilled from '@ant-design/icons-svg/lib/asn/NotificationFilled';
import NotificationOutlined from '@ant-design/icons-svg/lib/asn/NotificationOutlined';
import PayCircleFilled from '@ant-design/icons-svg/lib/asn/PayCircleFilled';
import PrinterOutlined from '@ant-design/icons-svg/lib/asn/PrinterOutlined';
import ProfileFilled from '@ant-design/icons-svg/lib/asn/ProfileFilled';
import ProfileOutlined from '@ant-design/icons-svg/lib/asn/ProfileOutlined';
import QrcodeOutlined from '@ant-design/icons-svg/lib/asn/QrcodeOutlined';
import QuestionCircleOutlined from '@ant-design/icons-svg/lib/asn/QuestionCircleOutlined';
import RollbackOutlined from '@ant-design/icons-svg/lib/asn/RollbackOutlined';
import SafetyCertificateOutlined from '@ant-design/icons-svg/lib/asn/SafetyCertificateOutlined';
import SendOutlined from '@ant-design/icons-svg/lib/asn/SendOutlined';
import ShopFilled from '@ant-design/icons-svg/lib/asn/ShopFilled';
import ShopOutlined from '@ant-design/icons-svg/lib/asn/ShopOutlined';
import ShoppingFilled from '@ant-design/icons-svg/lib/asn/ShoppingFilled';
import ShoppingOutlined from '@ant-design/icons-svg/lib/asn/ShoppingOutlined';
import TeamOutlined from '@ant-design/icons-svg/lib/asn/TeamOutlined';
import ThunderboltFilled from '@ant-design/icons-svg/lib/asn/ThunderboltFilled';
import TruckFilled from '@ant-design/icons-svg/lib/asn/TruckFilled';
import TruckOutlined from '@ant-design/icons-svg/lib/asn/TruckOutlined';
import WechatFilled from '@ant-design/icons-svg/lib/asn/WechatFilled';
import { type IconDrawing, packaged } from './draw';
import { drawn } from './drawn';
import { shapes } from './shapes';
import { mark, svg } from './svgDocument';

/**
 * `SvgIcon` recolours a document by searching its text for a fill or stroke of "#" and exactly six
 * hex digits. Keep these constants in that form: a short "#F00" or a colour's name would not be
 * found and would stay when a `color` is given. This red is also written out inside the markup of
 * 'already-commit-info' and 'extension-shop-logo', so a new value has to be put there, too.
 */
const RED = '#F51E1D';
/**
 * `drawn.onlinePayment` has the same blue as a literal of its own and doesn't follow a change
 * here.
 */
const BLUE = '#3173E8';
/**
 * `firstDocuments` repeats this value for 'seller-notice', so the two have to be changed together
 * to stay alike.
 */
const ORANGE = '#FF842C';
const GREEN = '#07C160';
const GOLD = '#FFB400';
/**
 * The colour of a tab that isn't chosen and of quiet marks such as 'wenhao'. The arrow of
 * 'shop-address-choose' has it as a literal in its markup.
 */
const GREY = '#86909C';
/**
 * 'seller-order-rank', 'filter-arrow' and 'extension-equil' spell this colour out in their markup.
 * With a new value here alone, the rank arrows would no longer match the filter and search marks
 * of the same 'seller-order' group.
 */
const INK = '#333333';
/**
 * The one six-digit colour that `SvgIcon` leaves alone when it recolours. A `color` given to
 * 'extension-shop-logo' therefore changes its red disc, while the outer ring and the sprout stay
 * white. A shade close to white, such as "#FFF6F4", is replaced like any other, which would make
 * the sprout vanish into its ground.
 */
const WHITE = '#FFFFFF';

/**
 * One drawing in one colour that fills a square canvas: `size` serves as both the canvas and the
 * mark, so no offset is needed. Where the two differ, the entry calls `svg` and `mark` itself and
 * centres the mark with half the difference: 'copy-icon' puts 15 on a height of 16, hence 0.5, and
 * 'seller-order-filter' puts 14 on a width of 11, hence -1.5.
 */
const plain = (title: string, size: number, drawing: IconDrawing, color: string) =>
  svg(title, size, mark(drawing, color, size));

/** White on a coloured tile with rounded corners. */
const tile = (title: string, size: number, drawing: IconDrawing, color: string) =>
  svg(
    title,
    size,
    `<rect width="${size}" height="${size}" rx="${size * 0.28}" fill="${color}"/>`,
    mark(drawing, WHITE, size * 0.62, size * 0.19, size * 0.19),
  );

/** White on a coloured disc. */
const disc = (title: string, size: number, drawing: IconDrawing, color: string) =>
  svg(
    title,
    size,
    `<circle cx="${size / 2}" cy="${size / 2}" r="${size / 2}" fill="${color}"/>`,
    mark(drawing, WHITE, size * 0.56, size * 0.22, size * 0.22),
  );

/**
 * Makes the two entries of a tab, to be spread into the table. The resting drawing comes first in
 * the arguments: `tab('home', outlined, filled)` gives 'home-selected' in red from the filled one
 * and 'home-unselected' in grey from the outlined one. Both have the bare name as their title.
 */
const tab = (name: string, resting: IconDrawing, chosen: IconDrawing) => ({
  [`${name}-selected`]: plain(name, 25, chosen, RED),
  [`${name}-unselected`]: plain(name, 25, resting, GREY),
});

/**
 * Takes the chosen icon out of the pair, so that the table can hold it under another key, and
 * leaves only 'seller-order-unselected' in `sellerOrderTab`. The table thus has no entry
 * 'seller-order-selected', and a lookup by that name finds nothing in it. The key in the pattern
 * has to match the name passed to `tab`; as long as it does, the default is not used.
 */
const { 'seller-order-selected': sellerOrderSelected = '', ...sellerOrderTab } = tab(
  'seller-order',
  packaged(ProfileOutlined),
  packaged(ProfileFilled),
);

/**
 * A head and shoulders on a disc, drawn on a grid of 60 and scaled to `size`: 60 gives a factor of
 * 1, 55 about 0.917. The result is a bare group, so the caller wraps it in `svg` with the same
 * size, or the disc would not fill the canvas. The arc that closes the shoulders reaches down to
 * about 57 of 60 and so stays within the disc.
 */
const person = (size: number, ground: string, figure: string) =>
  `<g transform="scale(${size / 60})"><circle cx="30" cy="30" r="30" fill="${ground}"/><circle cx="30" cy="23" r="10" fill="${figure}"/><path d="M10 49.500c2-9 10-14 20-14s18 5 20 14a30 30 0 0 1-40 0Z" fill="${figure}"/></g>`;

/**
 * A stem with two leaves, drawn around the origin: x runs from -16 to 17 and y from -18 to 16,
 * before the stroke adds 1.25 on each side. Without a `translate` around it, the part with
 * negative coordinates would lie off the canvas. Moved by (40, 106), the stem's foot comes to y =
 * 122, the middle of the ellipse it stands on. The stem is a single line with no area, so only the
 * stroke makes it visible; the fill is for the leaves.
 */
const sprout = (color: string) =>
  `<path d="M0 16V0M0 4c0-9-7-14-16-14 0 9 6 14 16 14ZM0-2c0-10 7-16 17-16 0 10-7 16-17 16Z" fill="${color}" stroke="${color}" stroke-width="2.5" stroke-linecap="round" stroke-linejoin="round"/>`;

/** Icons in several colours: complete SVG documents by name. */
export const documents: Record<string, string> = {
  ...tab('commonuse', shapes.tiles, shapes.tilesFilled),
  ...tab('good-source', packaged(ShoppingOutlined), packaged(ShoppingFilled)),
  ...tab('home', packaged(HomeOutlined), packaged(HomeFilled)),
  ...tab('mine', shapes.person, shapes.personFilled),
  ...tab('shopingcar', shapes.cart, drawn.cartFilled),
  ...tab('seller-extention', packaged(NotificationOutlined), packaged(NotificationFilled)),
  ...tab('seller-home', packaged(HomeOutlined), packaged(HomeFilled)),
  ...sellerOrderTab,
  // The tab sets ask for it in this spelling.
  'seller-order-seledted': sellerOrderSelected,
  ...tab('seller-shop', packaged(ShopOutlined), packaged(ShopFilled)),
  'seller-middle': disc('seller-middle', 45, packaged(SendOutlined), RED),

  // The workbench has the names of the first two the wrong way round.
  'after-sale': tile('orders', 36, packaged(ProfileFilled), RED),
  'order-manage': tile('returns', 36, packaged(RollbackOutlined), ORANGE),
  'goods-deliver': tile('goods-deliver', 36, packaged(TruckFilled), BLUE),
  'seller-all-goods': tile('seller-all-goods', 36, packaged(ShoppingFilled), ORANGE),
  'seller-see-customer': tile('seller-see-customer', 36, shapes.personFilled, BLUE),
  'seller-shop-manag': tile('seller-shop-manag', 36, packaged(ShopFilled), RED),

  'seller-order-add': plain('seller-order-add', 15, shapes.plus, INK),
  'seller-order-filter': svg(
    'seller-order-filter',
    [11, 14],
    mark(packaged(FilterOutlined), INK, 14, -1.5),
  ),
  'seller-order-rank': svg(
    'seller-order-rank',
    [10, 14],
    '<path d="M5 0l4.5 5.500h-9ZM5 14L.5 8.500h9Z" fill="#333333"/>',
  ),
  'seller-order-search': plain('seller-order-search', 14, shapes.search, INK),

  'seller-message': plain('seller-message', 22, shapes.message, WHITE),
  'seller-defaut-avatar': svg('seller-defaut-avatar', 60, person(60, '#FFE4C2', '#FF9B5B')),
  'seller-shop-support': svg(
    'seller-shop-support',
    [355, 73],
    '<rect width="355" height="73" rx="8" fill="#FFF1E8"/><circle cx="300" cy="36" r="58" fill="#FFE0CC"/>',
    mark(packaged(NotificationFilled), ORANGE, 44, 278, 15),
    mark(packaged(ShopFilled), RED, 36, 20, 18),
    '<path d="M72 28h96M72 45h64" stroke="#FFB899" stroke-width="7" stroke-linecap="round"/>',
  ),
  'already-commit-info': svg(
    'already-commit-info',
    [232, 132],
    '<ellipse cx="116" cy="122" rx="92" ry="9" fill="#FDE7E4"/><rect x="70" y="12" width="92" height="108" rx="8" fill="#FFF6F4" stroke="#FFC9C2" stroke-width="2"/><rect x="96" y="5" width="40" height="15" rx="5" fill="#F51E1D"/><path d="M86 42h44M86 58h60M86 74h34" stroke="#FFC9C2" stroke-width="6" stroke-linecap="round"/>',
    mark(shapes.checkedCircle, RED, 44, 132, 78),
    `<g transform="translate(40 106)">${sprout('#94B741')}</g>`,
  ),

  'ad-setting': plain('ad-setting', 22, packaged(NotificationOutlined), INK),
  'integrity-guard': plain('integrity-guard', 22, packaged(SafetyCertificateOutlined), INK),
  'pay-mode': plain('pay-mode', 22, packaged(CreditCardOutlined), INK),
  'personnel-manage': plain('personnel-manage', 22, packaged(TeamOutlined), INK),
  'print-mode': plain('print-mode', 22, packaged(PrinterOutlined), INK),
  'print-msg-setting': plain('print-msg-setting', 22, packaged(BellOutlined), INK),
  'shop-address': plain('shop-address', 22, packaged(EnvironmentOutlined), INK),
  'shop-auth': plain('shop-auth', 22, packaged(AuditOutlined), INK),
  'trade-msg': plain('trade-msg', 22, packaged(TruckOutlined), INK),
  'default-ava-gray': svg('default-ava-gray', 55, person(55, '#F2F3F5', '#C9CDD4')),
  'item-right-arrows': plain('item-right-arrows', 12, shapes.arrowRight, GREY),
  'filter-arrow': svg(
    'filter-arrow',
    [12, 7],
    '<path d="M1 1l5 5 5-5" fill="none" stroke="#333333" stroke-width="1.5" stroke-linecap="round" stroke-linejoin="round"/>',
  ),

  'ali-pay-mode': plain('ali-pay-mode', 30, packaged(AlipayCircleFilled), '#1677FF'),
  'card-pay-mode': plain('card-pay-mode', 30, packaged(CreditCardFilled), ORANGE),
  'wechat-pay-mode': plain('wechat-pay-mode', 30, packaged(WechatFilled), GREEN),
  'pay-mode-select': plain('pay-mode-select', 15, shapes.checkedCircle, RED),
  wenhao: plain('wenhao', 14, packaged(QuestionCircleOutlined), GREY),

  'discount-coupon': tile('discount-coupon', 18, drawn.coupon, RED),
  'full-reduction': tile('full-reduction', 18, packaged(GiftFilled), ORANGE),
  'group-booking': tile('group-booking', 18, packaged(TeamOutlined), BLUE),
  'seckill-icon': tile('seckill-icon', 18, packaged(ThunderboltFilled), RED),
  'time-limit-discount': tile('time-limit-discount', 18, packaged(ClockCircleFilled), GOLD),

  news_icon_transaction_1: disc('refunds', 45, packaged(RollbackOutlined), ORANGE),
  news_icon_transaction_2: disc('trade', 45, packaged(PayCircleFilled), RED),
  news_icon_transaction_3: disc('letters', 45, packaged(MessageFilled), GREEN),
  news_icon_transaction_4: disc('goods', 45, packaged(ShoppingFilled), BLUE),
  news_icon_transaction_5: disc('notices', 45, packaged(BellFilled), GOLD),

  'customer-foot': tile('customer-foot', 38, drawn.footprints, BLUE),
  'customer-qr': tile('customer-qr', 38, packaged(QrcodeOutlined), ORANGE),

  'copy-icon': svg('copy-icon', [15, 16], mark(packaged(CopyOutlined), GREY, 15, 0, 0.5)),
  pwdClose: plain('pwdClose', 20, packaged(EyeInvisibleOutlined), GREY),
  pwdOpen: plain('pwdOpen', 20, packaged(EyeOutlined), GREY),
  'shop-address-choose': svg(
    'shop-address-choose',
    [8, 10],
    '<path d="M.8 3h6.400L4 7.500Z" fill="#86909C" stroke="#86909C" stroke-linejoin="round"/>',
  ),

  'extension-add': plain('extension-add', 12, shapes.plus, INK),
  'extension-equil': svg(
    'extension-equil',
    12,
    '<path d="M2 4h8M2 8h8" fill="none" stroke="#333333" stroke-width="1.2" stroke-linecap="round"/>',
  ),
  'extension-shop-logo': svg(
    'extension-shop-logo',
    60,
    '<circle cx="30" cy="30" r="30" fill="#FFFFFF"/><circle cx="30" cy="30" r="27" fill="#F51E1D"/>',
    `<g transform="translate(30 32)">${sprout(WHITE)}</g>`,
  ),
  'shop-search': plain('shop-search', 14, shapes.search, GREY),
};
