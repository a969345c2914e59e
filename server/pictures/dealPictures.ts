/*
 * Keeps SVG content for the deal pages in a table that is filled at load and searched by file
 * name. The two price labels come from the same `badge`, so they have the same size and outline
 * and can replace each other without a shift; they differ in colour alone. The remaining entries
 * are written out with their own sizes. Callers get the stored object, which they must not change.
 */
import { words } from './ink';

/**
 * The sizes give the coordinate range that `content` is drawn for, not a scale: changing `width`
 * alone leaves the shapes where they are.
 */
type Drawing = { width: number; height: number; content: string };

/**
 * Has to stand above the table, which reads it while the module loads. `selectFloorPrice` uses it
 * for fill and edge alike, so that label shows no separate outline.
 */
const RED = '#F51E1D';

/** A label above a line, which points down at it. */
const badge = (fill: string, edge: string): Drawing => ({
  width: 132,
  height: 112,
  content: `<path d="M20 6h92a14 14 0 0 1 14 14v52a14 14 0 0 1-14 14H78L66 108 54 86H20A14 14 0 0 1 6 72V20A14 14 0 0 1 20 6z" fill="${fill}" stroke="${edge}" stroke-width="2"/>`,
});

/** The pictures of the pages about deals. */
const drawings: Record<string, Drawing> = {
  floorPrice: badge('#FFF1EE', '#F7A8A0'),
  selectFloorPrice: badge(RED, RED),
  buyNow: {
    width: 144,
    height: 92,
    content: `<defs><linearGradient id="ground" x2="1" y2="1"><stop stop-color="#FF7A45"/><stop offset="1" stop-color="${RED}"/></linearGradient></defs><path d="M34 8h88a22 22 0 0 1 22 22v32a22 22 0 0 1-22 22H14L34 8z" fill="url(#ground)"/>${words('去抢购', 82, 47, 96, 30, 'fill="#fff" font-weight="700"')}`,
  },
  live_shop: {
    width: 72,
    height: 72,
    content: `<path d="M22 24v-6a14 14 0 0 1 28 0v6" fill="none" stroke="#FFD27A" stroke-width="5"/><path d="M10 20h52l5 44a6 6 0 0 1-6 6H11a6 6 0 0 1-6-6z" fill="${RED}"/><path d="M10 20h52l1 9H9z" fill="#FF7A45"/>`,
  },
  live_share_cover_img: {
    width: 400,
    height: 320,
    content: `<rect width="400" height="320" fill="#7B1F3A"/><circle cx="200" cy="130" r="66" fill="#fff" opacity=".92"/><path d="M182 98l48 32-48 32z" fill="${RED}"/>${words('正在直播', 200, 252, 300, 48, 'fill="#fff" font-weight="700"')}`,
  },
  gift_banner: {
    width: 750,
    height: 420,
    content: `<rect width="750" height="420" fill="${RED}"/>${words('礼品购送', 375, 190, 600, 92, 'fill="#fff" font-weight="700"')}${words('买好礼，送到每位客人手里', 375, 280, 600, 36, 'fill="#FFE2C4"')}`,
  },
  price_tendency_icon: {
    width: 48,
    height: 48,
    content: `<circle cx="24" cy="24" r="24" fill="#FF8A3D"/><path d="M11 15l9 10 6-5 11 12M37 23v9h-9" fill="none" stroke="#fff" stroke-width="4" stroke-linecap="round" stroke-linejoin="round"/>`,
  },
  'activity-exchange-goods': {
    width: 610,
    height: 64,
    content: `<g stroke="${RED}" stroke-width="3" stroke-linecap="round"><path d="M96 32h96M418 32h96" opacity=".5"/></g><g fill="${RED}"><path d="M206 32l9-9 9 9-9 9zM386 32l9-9 9 9-9 9z"/></g>${words('换购商品', 305, 33, 150, 36, `fill="${RED}" font-weight="700"`)}`,
  },
};

/**
 * `img/gift_banner.png` finds `gift_banner`; folders before the name are ignored. Only a final
 * `.png` matches, so the same name with `.jpg` gives undefined.
 */
export const dealPicture = (file: string): Drawing | undefined =>
  drawings[/([^/]+)\.png$/.exec(file)?.[1] ?? ''];
