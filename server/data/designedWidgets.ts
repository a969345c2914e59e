/*
 * Makes the widgets of designed pages as plain objects with a name, settings and, for most that
 * show goods, a separate list of ids. `widgetsAt` binds the origin of the pictures once, and the
 * pages then call the functions that it returns. The goods themselves aren't looked up here; only
 * the notices bring their data along.
 */
import type { LeadName } from '../pictures/tiles';
import { publishedArticles } from './publishedArticles';

/** A widget of a designed page: its settings, and the data that the server adds. */
export type WidgetSeed = {
  widget: string;
  config: Record<string, unknown>;
  /** The ids of its goods, or a list of ids for each tab. */
  goods?: number[] | number[][];
  data?: unknown;
  /** The server fails to load its data. */
  hasFailed?: boolean;
};

type Picture = { src: string; link?: string; couponId?: string };

/**
 * One object that the widgets share, not a copy for each. Changing a property of it through one
 * widget would change all the others, so spread it to vary it.
 */
const card = {
  marginTop: '8px',
  marginLeft: '8px',
  marginRight: '8px',
  borderRadius: '8px',
  overflow: 'hidden',
  backgroundColor: '#fff',
};
/**
 * Meant to be spread into `config`. Without `moreLink` the link is an empty text, not absent.
 */
const titled = (titleText: string, moreLink = '') => ({
  showTitle: true,
  titleText,
  moreLink,
  titleColor: '#1D2129',
});

/** Functions that make widgets, with the settings that the page designer would give them. */
export function widgetsAt(origin: string) {
  // Adds the ending itself and puts the path into the address unchanged, so a name with Chinese
  // characters has to be encoded before, as `rows` does.
  const picture = (path: string) => `${origin}/pictures/${path}.svg`;
  return {
    picture,

    banners: (...items: [name: string, link: string][]): WidgetSeed => ({
      widget: 'design/carousel',
      config: {
        height: 160,
        time: 4,
        carousel: {
          carouselItems: items.map(([name, link]) => ({ src: picture(`banner/${name}`), link })),
        },
      },
    }),

    leads: (...items: [title: string, icon: LeadName, href: string][]): WidgetSeed => ({
      widget: 'design/lead',
      config: {
        bgSelBtn: 'bgColor',
        bgColor: '#fff',
        textColor: '#1D2129',
        leads: items.map(([title, icon, href]) => ({ title, src: picture(`lead/${icon}`), href })),
      },
    }),

    // Passes on only the id and title of the articles in category 5, not their other fields.
    notices: (): WidgetSeed => ({
      widget: 'design/announcement',
      config: { fontColor: '#4E5969', sliderInterval: 4, moreUrl: '/guides', __styles: card },
      data: publishedArticles
        .filter(({ categoryId }) => categoryId === 5)
        .map(({ id, title }) => ({ id, title })),
    }),

    banner: (name: string, link: string): WidgetSeed => ({
      widget: 'design/image',
      config: {
        image: { src: picture(`banner/${name}`), link, _rate: 750 / 320 },
        __styles: card,
      },
    }),

    /** One high picture beside two lower ones. */
    corner: (tall: Picture, upper: Picture, lower: Picture): WidgetSeed => ({
      widget: 'design/layout',
      config: {
        height: 200,
        structure: 'y',
        data: {
          proportion: '1:1',
          children: [
            { proportion: '1', images: [tall] },
            { proportion: '1:1', images: [upper, lower] },
          ],
        },
        __styles: card,
      },
    }),

    // Three ids give the proportion `1:1:1`, an equal share for each. The picture is named after
    // the id, so a new coupon here needs a picture of that name.
    coupons: (...ids: number[]): WidgetSeed => ({
      widget: 'design/multi-coupon',
      config: {
        height: 66,
        structure: 'x',
        data: {
          proportion: '1',
          children: [
            {
              proportion: ids.map(() => 1).join(':'),
              images: ids.map((id) => ({ src: picture(`coupon/${id}`), couponId: String(id) })),
            },
          ],
        },
        __styles: card,
      },
    }),

    // Each area is 117 wide and starts 123 after the one before, which leaves a gap of 6. Three
    // links start at 6, 129 and 252, and the last area ends at 369.
    doors: (...links: string[]): WidgetSeed => ({
      widget: 'design/map',
      config: {
        image: { src: picture('doors'), _rate: 750 / 300 },
        areas: links.map((link, at) => ({
          left: 6 + at * 123,
          top: 5,
          width: 117,
          height: 140,
          link,
        })),
        __styles: card,
      },
    }),

    // `more` comes last and so replaces the defaults: the heading of a floor passes a `fontSize`
    // of 17 and gets that instead of 14.
    text: (content: string, more: Record<string, unknown> = {}): WidgetSeed => ({
      widget: 'design/text',
      config: { content, fontSize: 14, lineHeight: 1.6, color: '#4E5969', ...more },
    }),

    shelf: (title: string, moreLink: string, goods: number[]): WidgetSeed => ({
      widget: 'design/product',
      config: { ...titled(title, moreLink), __styles: card },
      goods,
    }),

    popular: (title: string, itemInLine: '2' | '3', goods: number[]): WidgetSeed => ({
      widget: 'design/sections-popular',
      config: { ...titled(title), itemInLine, __styles: card },
      goods,
    }),

    pairs: (goods: number[]): WidgetSeed => ({
      widget: 'design/list-carousel',
      config: { textColor: '#F51E1D', buttonColor: '#FFECE8', __styles: card },
      goods,
    }),

    /** Rows of goods, with a picture as their title. */
    rows: (title: string, goods: number[]): WidgetSeed => ({
      widget: 'design/water-sections',
      config: {
        ...titled(title),
        headerType: 'image',
        sectionTitle: { src: picture(`title/${encodeURIComponent(title)}`) },
        __styles: card,
      },
      goods,
    }),

    // Names and lists come from the same object in the same order, so the first list in `goods`
    // belongs to the first name, and so on.
    tabs: (tabs: Record<string, number[]>): WidgetSeed => ({
      widget: 'design/product-category',
      config: {
        categoryList: Object.keys(tabs).map((name) => ({ name })),
        itemInLine: '3',
        showCart: true,
        __styles: card,
      },
      goods: Object.values(tabs),
    }),

    // Unlike in `tabs`, the ids go into the settings, as one text for each tab: 100101 and 100201
    // become `100101,100201`. The names are joined by commas too, so a name must not contain one.
    ranking: (tabs: Record<string, number[]>): WidgetSeed => ({
      widget: 'design/ranking-list',
      config: {
        rankTab: Object.keys(tabs).join(','),
        itemIds: Object.values(tabs).map((ids) => ids.join(',')),
        colorTab: '#F51E1D',
      },
    }),
  };
}
