/** A widget on a designed page with its settings, and the goods that it shows. */
export type WidgetSeed = {
  widget: string;
  config: Record<string, unknown>;
  /** Goods, or a list of them for each tab. */
  goods?: number[] | number[][];
};

export type PageSeed = {
  /** With ":names" for what differs. */
  path: string;
  isIndex?: boolean;
  title: string;
  widgets: (params: Record<string, string>) => WidgetSeed[];
};

const card = {
  backgroundColor: '#fff',
  borderRadius: '8px',
  marginLeft: '8px',
  marginRight: '8px',
};
const spaced = { ...card, marginTop: '8px', overflow: 'hidden' };

/** The pages that an operator has laid out for his shops. */
export function designedPages(operatorId: number, origin: string): PageSeed[] {
  const picture = (path: string) => `${origin}/pictures/${path}.svg`;
  const banners = (height: number, ...items: [name: string, link: string][]): WidgetSeed => ({
    widget: 'design/carousel',
    config: {
      height,
      time: 4,
      carousel: {
        carouselItems: items.map(([name, link]) => ({ src: picture(`banner/${name}`), link })),
      },
    },
  });
  const leads = (...items: [title: string, icon: string, href: string][]): WidgetSeed => ({
    widget: 'design/lead',
    config: {
      bgSelBtn: 'bgColor',
      bgColor: '#fff',
      textColor: '#1D2129',
      leads: items.map(([title, icon, href]) => ({ title, src: picture(icon), href })),
    },
  });
  const banner = (name: string, link: string): WidgetSeed => ({
    widget: 'design/image',
    config: {
      image: { src: picture(`banner/${name}`), link, _rate: 750 / 320 },
      __styles: { ...spaced },
    },
  });
  const shelf = (titleText: string, moreLink: string, goods: number[]): WidgetSeed => ({
    widget: 'design/product',
    config: { showTitle: true, titleText, moreLink, __styles: spaced },
    goods,
  });
  const popular = (titleText: string, itemInLine: '2' | '3', goods: number[]): WidgetSeed => ({
    widget: 'design/sections-popular',
    config: { showTitle: true, titleText, itemInLine, __styles: spaced },
    goods,
  });

  const homes: Record<number, () => WidgetSeed[]> = {
    1001: () => [
      banners(
        160,
        ['summer', '/topic/summer'],
        ['snacks', '/topic/snacks'],
        ['hotpot', '/topic/hotpot'],
        ['breakfast', '/topic/breakfast'],
      ),
      leads(
        ['水饮', 'category/1001', '/searchPage?frontCategoryIds=1001'],
        ['乳品', 'category/1002', '/searchPage?frontCategoryIds=1002'],
        ['零食', 'category/1004', '/searchPage?frontCategoryIds=1004'],
        ['粮油', 'category/1005', '/searchPage?frontCategoryIds=1005'],
        ['纸品', 'category/1007', '/searchPage?frontCategoryIds=1007'],
      ),
      shelf('今日热卖', '/search', [100101, 100201, 100401, 100301, 100103, 100704, 100501]),
      banner('cleaning', '/topic/cleaning'),
      popular(
        '店主都在进',
        '3',
        [
          100105, 100109, 100203, 100402, 100405, 100407, 100404, 100410, 100413, 100206, 100104,
          100209,
        ],
      ),
    ],
    1002: () => [
      banners(160, ['breakfast', '/topic/breakfast'], ['wine', '/topic/wine']),
      leads(
        ['乳品', 'category/1002', '/searchPage?frontCategoryIds=1002'],
        ['酒水', 'category/1006', '/searchPage?frontCategoryIds=1006'],
        ['零食', 'category/1004', '/searchPage?frontCategoryIds=1004'],
        ['冻品', 'category/1009', '/searchPage?frontCategoryIds=1009'],
      ),
      shelf('西湖区精选', '/search', [100201, 100420, 100105, 100106, 100401, 100501]),
    ],
    1004: () => [
      banners(160, ['kitchen', '/topic/kitchen'], ['ice', '/topic/ice']),
      popular('京禾大促', '2', [100501, 100502, 100504, 100704, 100101, 100201]),
    ],
  };
  const home = homes[operatorId];
  return home ? [{ path: `/home-${operatorId}`, isIndex: true, title: '首页', widgets: home }] : [];
}
