/*
 * Answers picture requests, most of them with SVG drawn on the spot. A handler finds its subject
 * by the id or name in the path, known or missing turns a failed search into a 404, a drawing
 * function supplies the content, and svg wraps that in a document of the size asked for. Uploads,
 * the film, animations and the results of appPicture go out directly, so resizing does not touch
 * them. Goods pictures take a longer way, through viewIn and drawItem.
 */
import { readFileSync } from 'node:fs';
import path from 'node:path';
import { type Call, Refusal, type Routes } from '../call';
import { brands } from '../data/brands';
import { shelfCoupons } from '../data/deals';
import { goods, goodsBelow, seedSku, shelfOf } from '../data/goods';
import { operators } from '../data/operators';
import { publishedArticles } from '../data/publishedArticles';
import { animation } from '../pictures/animation';
import { appPicture } from '../pictures/appPictures';
import {
  banners,
  drawBanner,
  drawCategory,
  drawGround,
  drawShelf,
  drawSplash,
  drawTable,
} from '../pictures/banners';
import { benefitPicture } from '../pictures/benefitPictures';
import { brandEnginePicture } from '../pictures/brandEngine';
import { dealPicture } from '../pictures/dealPictures';
import { DETAIL_HEIGHT, drawDetail } from '../pictures/details';
import { drawBundle, drawGoods, drawView } from '../pictures/goods';
import { groupPicture } from '../pictures/groupPictures';
import { homePicture } from '../pictures/homePictures';
import { introductionPicture } from '../pictures/introductionPictures';
import { invitationPicture } from '../pictures/invitationPictures';
import { drawMemberCard, memberPicture } from '../pictures/member';
import { paperPicture } from '../pictures/papers';
import { payPicture } from '../pictures/payPictures';
import {
  avatar,
  captcha,
  homeHeader,
  licence,
  meHeader,
  messageIcon,
  shopFront,
} from '../pictures/scenes';
import { sellerPicture } from '../pictures/sellerPictures';
import { drawCode, drawCourier, drawLogo, drawOperator, signPicture } from '../pictures/signs';
import { taskPicture } from '../pictures/taskPictures';
import {
  drawBadge,
  drawCoupon,
  drawDoors,
  drawLead,
  drawTile,
  drawTitle,
  type LeadName,
  leads,
  tileHeight,
  tiles,
} from '../pictures/tiles';
import { findSku } from '../rules/goods/stock';
import { referralLink } from '../rules/people/invitations';
import type { PlatformState } from '../state';

/** The pictures whose URLs the stand-in's answers contain. */
export const pictureRoutes: Routes = {
  /** The long picture in the introduction of some goods. */
  'GET /pictures/goods/{id}/detail.svg': (call) => {
    const item = known(goods.find(({ id }) => id === Number(call.params.id)));
    return svg(call, 750, DETAIL_HEIGHT, drawDetail(item));
  },
  /** The picture of goods or a SKU; "-2", "-3" and so on are further pictures. */
  'GET /pictures/goods/{id}.svg': (call) => {
    const named = viewIn(call.params.id);
    // An id that findSku does not know leaves item and path undefined, and the drawing then goes
    // by the address alone. Views count from 1 and the list from 0, so "-2" reads pictures[1].
    const { goods: item } = findSku(call.state, named.id) ?? {};
    const path = item?.pictures?.[named.view - 1];
    const upload = call.state.uploads.get(path?.split('/').at(-1) ?? '');
    // An upload is sent byte for byte, with its own type and without a cache header.
    if (upload) return new Response(upload.bytes, { headers: { 'content-type': upload.type } });
    // A listed path decides what is drawn, even if it names other goods than the address: a path
    // ending in 200001-2.svg gives id 200001 and view 2. Without a path, the id and view of the
    // address are used.
    const { id, view } = path ? viewIn(/([\d-]+)\.svg/.exec(path)?.[1]) : named;
    // Not cached for suppliers' goods, as the supplier can change the picture.
    return svg(
      call,
      400,
      400,
      drawItem(call.state, id, view),
      item?.vendorId ? 'no-cache' : undefined,
    );
  },
  'GET /pictures/avatar/{name}.svg': (call) => svg(call, 200, 200, avatar(call.params.name ?? '')),
  'GET /pictures/message/{type}.svg': (call) =>
    svg(call, 200, 200, messageIcon(Number(call.params.type))),
  'GET /pictures/splash.svg': (call) => svg(call, 750, 1624, drawSplash()),
  'GET /pictures/licence.svg': (call) => svg(call, 800, 560, licence()),
  'GET /pictures/licence/{name}.svg': (call) => {
    const { name } = call.params;
    // A name without a certification still gets a licence, just without contact and address.
    const shop = call.state.certifications.find(({ licenseName }) => licenseName === name);
    return svg(call, 800, 560, licence(name, shop?.contact, shop?.address));
  },
  /** The transfer receipt in the seeds' vouchers. */
  'GET /pictures/voucher.svg': (call) => {
    const { width, height, content } = known(payPicture('offline-voucher.png'));
    return svg(call, width, height, content);
  },
  'GET /pictures/shop-front.svg': (call) => svg(call, 800, 600, shopFront()),
  'GET /pictures/shop-front/{name}.svg': (call) => svg(call, 800, 600, shopFront(call.params.name)),
  'GET /pictures/header/home.svg': (call) => svg(call, 750, 400, homeHeader),
  'GET /pictures/header/me.svg': (call) => svg(call, 750, 400, meHeader),
  'GET /pictures/group/{name}.svg': (call) =>
    svg(call, 400, 400, drawCode(`https://group.xiaohe.example/${call.params.name}`)),
  /** The QR codes by which users invite others. */
  'GET /pictures/referral/{id}.svg': (call) =>
    svg(call, 400, 400, drawCode(referralLink(call, call.params.id))),
  'GET /pictures/member-code/{id}.svg': (call) =>
    svg(call, 400, 400, drawCode(`${call.origin}/mine/VIPIntroduce?by=${call.params.id}`)),
  'GET /pictures/brand/{id}.svg': (call) => {
    const brand = known(brands.find(({ id }) => id === Number(call.params.id)));
    return svg(call, 240, 160, drawLogo(brand));
  },
  'GET /pictures/operator/{id}.svg': (call) => {
    const operator = known(operators.find(({ sellerId }) => sellerId === Number(call.params.id)));
    // Cuts 运营中心 and the two characters before it from the end, so 小禾杭州运营中心 becomes 小禾. A name with
    // another ending stays whole.
    return svg(call, 264, 66, drawOperator(operator.sellerName.replace(/.{2}运营中心$/, '')));
  },
  'GET /pictures/banner/{name}.svg': (call) =>
    svg(call, 750, 320, drawBanner(known(banners[call.params.name ?? '']))),
  'GET /pictures/ground/{name}.svg': (call) =>
    svg(call, 750, 1624, known(drawGround(call.params.name ?? ''))),
  /** A banner for deal pages, higher than other banners. */
  'GET /pictures/head/{name}.svg': (call) => {
    const banner = known(banners[call.params.name ?? '']);
    // The shift of 50 is half of what this canvas has over the banner route: (420 - 320) / 2.
    return svg(call, 750, 420, `<g transform="translate(0 50)">${drawBanner(banner, 420)}</g>`);
  },
  'GET /pictures/tile/{name}.svg': (call) => {
    // The height depends on the tile, so the same tile must go to both tileHeight and drawTile.
    const tile = known(tiles[call.params.name ?? '']);
    return svg(call, 360, tileHeight(tile), drawTile(tile));
  },
  'GET /pictures/coupon/{id}.svg': (call) =>
    svg(
      call,
      360,
      200,
      drawCoupon(known(shelfCoupons.find(({ id }) => id === Number(call.params.id)))),
    ),
  'GET /pictures/lead/{name}.svg': (call) => {
    // The cast hides that find can give undefined; known in the next line turns that into a 404.
    // Searching the object's own keys also keeps out inherited names such as toString.
    const name = Object.keys(leads).find((each) => each === call.params.name) as LeadName;
    return svg(call, 144, 144, drawLead(known(name)));
  },
  'GET /pictures/doors.svg': (call) => svg(call, 750, 300, drawDoors()),
  'GET /pictures/title/{text}.svg': (call) => svg(call, 272, 68, drawTitle(call.params.text ?? '')),
  /** A badge for the corner of a goods picture. */
  'GET /pictures/badge/{text}.svg': (call) =>
    svg(call, 240, 120, drawBadge(call.params.text ?? '')),
  'GET /pictures/category/{id}.svg': (call) => {
    const id = Number(call.params.id);
    // An empty category shows the goods of its shelf.
    const shown = [...goodsBelow(id), ...goodsBelow(shelfOf(id))];
    // The category's own goods come first, then those of its shelf. Nothing here removes
    // duplicates, so goods that both calls return are listed twice.
    return svg(call, 200, 200, drawCategory(shown.map((item) => item.id)));
  },
  /** The picture of an article; "105-2" is the second of its three small ones. */
  'GET /pictures/article/{id}.svg': (call) => {
    // "105-2" gives id 105 and view 2; plain "105" leaves view undefined, which selects the wide
    // picture below.
    const [id, view] = (call.params.id ?? '').split('-').map(Number);
    const story = known(publishedArticles.find((published) => published.id === id));
    // An article without goods borrows the shelf of 100101, so that the wide picture still has
    // something to show.
    const [first = 100101] = story.goods;
    const shelf = goods.find((item) => item.id === first)?.categoryId ?? 0;
    const company = goodsBelow(shelf).map((item) => item.id);
    // View 2 takes slice(1, 2), the second goods alone, and a view past the end gives an empty
    // list. Without a view, the article's goods are filled up from their shelf to three at most;
    // the Set drops those that the shelf repeats.
    const shown = view
      ? story.goods.slice(view - 1, view)
      : [...new Set([...story.goods, ...company])].slice(0, 3);
    // The last argument differs between the views of an article: 105 passes 105, while 105-2
    // passes 107.
    return svg(call, 690, 360, drawTable(shown, Number(id) + (view ?? 0)));
  },
  'GET /pictures/video/{name}': (call) => {
    // Just this one name is accepted, and the file path below is fixed, so the name in the address
    // never chooses a file.
    if (call.params.name !== 'nuts.mp4') throw missing();
    const film = Uint8Array.from(readFileSync(path.join(__dirname, '../pictures/nuts.mp4')));
    return new Response(film, { headers: { 'content-type': 'video/mp4' } });
  },
  /** The outside picture store; the client itself builds these URLs. */
  'GET /pictures/store/{path*}': (call) => {
    const address = call.params.path ?? '';
    // The animation player loads it from a page without an origin.
    if (address.endsWith('.svga'))
      return new Response(animation(path.parse(address).name), {
        headers: { 'access-control-allow-origin': '*' },
      });
    // appPicture is asked before the others, and its result is sent unwrapped, as a document of
    // its own.
    const own = appPicture(address);
    if (own) return new Response(own, { headers: { 'content-type': 'image/svg+xml' } });
    // The first function that knows the address wins, so the order matters wherever two of them
    // would accept the same one. Each passes an address on by returning null or undefined.
    // Whatever comes out must carry its own width, height and content.
    const paying =
      signPicture(address) ??
      payPicture(address) ??
      groupPicture(address) ??
      dealPicture(address) ??
      memberPicture(address) ??
      benefitPicture(address) ??
      homePicture(address) ??
      paperPicture(address) ??
      taskPicture(address) ??
      invitationPicture(address) ??
      introductionPicture(address) ??
      brandEnginePicture(address) ??
      sellerPicture(address);
    if (paying) return svg(call, paying.width, paying.height, paying.content);
    if (address.includes('avatar')) return svg(call, 200, 200, avatar(address));
    // Any address left over gets a shelf, so this handler has no 404 of its own for unknown
    // pictures.
    return svg(call, 750, 360, drawShelf(address));
  },
  /** The couriers' logos, which an outside service provides. */
  'GET /pictures/couriers/images/all/56/{code}': (call) =>
    svg(call, 96, 96, drawCourier((call.params.code ?? '').replace('.png', ''))),
  'GET /pictures/captcha/{token}.svg': (call) => {
    const text = call.state.captchas.get(call.params.token ?? '');
    if (!text) throw missing();
    // no-store keeps browsers from holding on to the drawing, unlike the hour that svg allows by
    // default.
    return svg(call, 180, 78, captcha(text), 'no-store');
  },
};

/**
 * Only builds the refusal; the caller has to throw it. It may stand below the routes because they
 * call it on a request, when the module has long been loaded.
 */
const missing = () => new Refusal('图片不存在', 404);

/**
 * Passes a found value through and throws the 404 otherwise. The test is for truthiness, so 0 or
 * an empty string would count as not found; use it for objects and names that have content.
 */
function known<T>(found: T | undefined): T {
  if (!found) throw missing();
  return found;
}

/** Splits "200001-2" into an id and the number of the picture. */
function viewIn(name = '') {
  // The defaults replace undefined only: "200001" gets view 1, but "abc" becomes NaN, which equals
  // no id. Parts after a second hyphen are ignored.
  const [id = 0, view = 1] = name.split('-').map(Number);
  return { id, view };
}

/**
 * Draws goods, a SKU, a bundle or a membership card for one id. The id is tried as a SKU first and
 * as the id of goods second, and an id that is neither gives a 404.
 */
function drawItem(state: PlatformState, id: number, view: number) {
  const skuAt = (skuId: number) => seedSku(skuId) ?? findSku(state, skuId);
  const { goods: owner, sku } = skuAt(id) ?? {};
  // When the id belongs to goods and not to a SKU, sku stays undefined and drawGoods gets the
  // goods alone.
  const item = owner ?? goods.find((each) => each.id === id);
  if (!item) throw missing();
  // Comes before the views, so a membership shows the same card for every view.
  if (item.membershipDays) return drawMemberCard(item.name);
  // A part whose SKU cannot be found is left out, which moves the later parts up by one view.
  const parts = item.parts?.flatMap(({ skuId, quantity }) => {
    const part = skuAt(skuId);
    return part ? [{ ...part, quantity }] : [];
  });
  // The further pictures of a bundle are those of its goods.
  const part = parts?.[view - 2];
  // View 1 is the whole bundle, view 2 shows parts[0] and view 3 parts[1]. View 1 asks for
  // parts[-1], which is undefined, and so falls through to drawBundle, as does a view past the
  // last part.
  if (part) return drawGoods(part.goods, part.sku);
  if (parts) return drawBundle(parts);
  return view > 1 ? drawView(item, view) : drawGoods(item, sku);
}

/** Answers with an SVG, in the size that the URL asks for, as the picture store does. */
function svg(
  { query }: Call,
  width: number,
  height: number,
  drawing: string,
  caching = 'max-age=3600',
) {
  const process = query['x-oss-process'] ?? '';
  // For "image/resize,w_100,h_80" this gives 100 for w and 80 for h. A side that is not mentioned
  // gives NaN.
  const asked = (side: 'w' | 'h') => Number(new RegExp(`,${side}_(\\d+)`).exec(process)?.[1]);
  // NaN or 0 becomes Infinity, so a missing side sets no limit. A 750 by 360 drawing with just
  // w_375 compares 0.5 with Infinity and comes out at 375 by 180.
  const scale = Math.min(asked('w') / width || Infinity, asked('h') / height || Infinity);
  // With neither side given the scale is Infinity, and the drawing keeps its own size.
  const factor = Number.isFinite(scale) ? scale : 1;
  // The viewBox keeps the original measures, so drawing functions never deal with the size asked
  // for. Rounding can change the proportions slightly; preserveAspectRatio "none" stretches the
  // drawing to fill the result instead of leaving a thin margin.
  return new Response(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${Math.round(width * factor)}" height="${Math.round(height * factor)}" viewBox="0 0 ${width} ${height}" preserveAspectRatio="none" font-family="'PingFang SC','Noto Sans CJK SC','WenQuanYi Zen Hei',sans-serif">${drawing}</svg>`,
    { headers: { 'content-type': 'image/svg+xml', 'cache-control': caching } },
  );
}
