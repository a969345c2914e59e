import { type Call, Refusal, type Routes } from '../call';
import { goods, seedSku } from '../data/goods';
import { animation } from '../pictures/animation';
import { appPicture } from '../pictures/appPictures';
import { drawBundle, drawGoods, drawView } from '../pictures/goods';
import {
  avatar,
  banner,
  captcha,
  introduction,
  licence,
  messageIcon,
  shopFront,
  splash,
} from '../pictures/scenes';

/** The pictures that the platform's answers name. */
export const pictureRoutes: Routes = {
  /** Goods or one of their SKUs; "-2" and the like are further pictures of them. */
  'GET /pictures/goods/{id}.svg': (call) => {
    const [id, view = 1] = (call.params.id ?? '').split('-').map(Number);
    return svg(call, 400, 400, drawItem(Number(id), view));
  },
  'GET /pictures/avatar/{name}.svg': (call) => svg(call, 200, 200, avatar(call.params.name ?? '')),
  'GET /pictures/message/{type}.svg': (call) =>
    svg(call, 200, 200, messageIcon(Number(call.params.type))),
  'GET /pictures/splash.svg': (call) => svg(call, 750, 1624, splash),
  'GET /pictures/licence.svg': (call) => svg(call, 800, 560, licence),
  'GET /pictures/shop-front.svg': (call) => svg(call, 800, 600, shopFront),
  /** The picture store, which the client knows by address and whose pictures it names itself. */
  'GET /pictures/store/{path*}': (call) => {
    const path = call.params.path ?? '';
    // Players load it from a page that has no origin.
    if (path.endsWith('.svga'))
      return new Response(animation(), { headers: { 'access-control-allow-origin': '*' } });
    const own = appPicture(path);
    if (own) return new Response(own, { headers: { 'content-type': 'image/svg+xml' } });
    if (path.includes('avatar')) return svg(call, 200, 200, avatar(path));
    if (/long|introduc|need|settled|attraction|wine/.test(path))
      return svg(call, 750, 1500, introduction);
    return svg(call, 750, 360, banner);
  },
  'GET /pictures/captcha/{token}.svg': (call) => {
    const text = call.state.captchas.get(call.params.token ?? '');
    if (!text) throw new Refusal('图片不存在', 404);
    return svg(call, 180, 78, captcha(text), 'no-store');
  },
};

function drawItem(id: number, view: number) {
  const { goods: owner, sku } = seedSku(id) ?? {};
  const item = owner ?? goods.find((each) => each.id === id);
  if (!item) throw new Refusal('图片不存在', 404);
  if (item.parts)
    return drawBundle(
      item.parts.flatMap(({ skuId, quantity }) => {
        const part = seedSku(skuId);
        return part ? [{ ...part, quantity }] : [];
      }),
    );
  return view > 1 ? drawView(item, view) : drawGoods(item, sku);
}

/** Drawn at the size that the address asks for, as the picture store would resize it. */
function svg(
  { query }: Call,
  width: number,
  height: number,
  drawing: string,
  caching = 'max-age=3600',
) {
  const process = query['x-oss-process'] ?? '';
  const asked = (side: 'w' | 'h') => Number(new RegExp(`,${side}_(\\d+)`).exec(process)?.[1]);
  const scale = Math.min(asked('w') / width || Infinity, asked('h') / height || Infinity);
  const factor = Number.isFinite(scale) ? scale : 1;
  return new Response(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${Math.round(width * factor)}" height="${Math.round(height * factor)}" viewBox="0 0 ${width} ${height}" font-family="'PingFang SC','Noto Sans CJK SC','WenQuanYi Zen Hei',sans-serif">${drawing}</svg>`,
    { headers: { 'content-type': 'image/svg+xml', 'cache-control': caching } },
  );
}
