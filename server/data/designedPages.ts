/*
 * Builds the designed pages of one operator: its home, topics, rankings, categories, articles, a
 * draft and a page for tests. `designedPages` takes the list from `pagesOf`, which makes the
 * widgets with the functions of `widgetsAt`. A page holds its `widgets` as a function, so its
 * content is put together only when that is called with the variable parts of the path. Widgets
 * name their goods by id, picked by hand or by `shelfIds`.
 */
import { settings } from '@/kernel/settings';
import type { LeadName } from '../pictures/tiles';
import { type WidgetSeed, widgetsAt } from './designedWidgets';
import { categories, goodsBelow } from './goods';
import { articleCategories } from './publishedArticles';

export type PageSeed = {
  /** The path, with ":names" for its variable parts. */
  path: string;
  isIndex?: boolean;
  /**
   * A function gets the variable parts of the path by name: for `/topic/summer`, `name` is
   * `summer`.
   */
  title: string | ((params: Record<string, string>) => string);
  /** Shown only in the preview of drafts. */
  isDraft?: boolean;
  widgets: (params: Record<string, string>) => WidgetSeed[];
};

/**
 * The first `count` goods of a category and those below it, in the order of `goods`. Ids from
 * 200000 on are left out; among them are the goods with special states, which only some operators
 * sell. With fewer matches the list is shorter, down to an empty one.
 */
const shelfIds = (categoryId: number, count = 8) =>
  goodsBelow(categoryId)
    .filter(({ id }) => id < 200000)
    .slice(0, count)
    .map(({ id }) => id);
const search = (categoryId: number) => `/search?frontCategoryId=${categoryId}`;

/**
 * The order is that of the arguments of `leads`, which takes these tuples as they are.
 */
type Corner = [title: string, icon: LeadName, href: string];
/**
 * The order of the keys matters: the home of operator 1001 takes the first five by position and
 * names the other three itself. A new key among the first five would push `pantry` out of both
 * rows.
 */
const corners = {
  drinks: ['水饮', 'drinks', search(1001)] as Corner,
  dairy: ['乳品', 'dairy', search(1002)] as Corner,
  noodles: ['方便速食', 'noodles', search(1003)] as Corner,
  snacks: ['零食', 'snacks', search(1004)] as Corner,
  pantry: ['粮油', 'pantry', search(1005)] as Corner,
  wine: ['酒水', 'wine', search(1006)] as Corner,
  paper: ['纸品', 'paper', search(1007)] as Corner,
  frozen: ['冻品', 'frozen', search(1009)] as Corner,
};

/** The goods of the topic pages, by the name of the banner. */
const topics: Record<string, { title: string; about: string; shelves: number[] }> = {
  summer: {
    title: '夏日水饮节',
    about: '冰柜前三排，先把这些补满。',
    shelves: [10102, 10103, 10101],
  },
  snacks: {
    title: '追剧零食趴',
    about: '晚上七点以后卖得最快的一层。',
    shelves: [10401, 10405, 10407],
  },
  hotpot: { title: '开锅吧，火锅', about: '底料、丸子、蘸料，一次配齐。', shelves: [10504, 10903] },
  breakfast: {
    title: '早餐搭档',
    about: '六点半开门，先摆这几样。',
    shelves: [10201, 11003, 11001],
  },
  cleaning: {
    title: '大扫除清单',
    about: '换季三周，家清销量翻倍。',
    shelves: [10703, 10704, 10701],
  },
  kitchen: {
    title: '厨房囤货季',
    about: '粮油调味，老顾客每月都要买。',
    shelves: [10501, 10502, 10503],
  },
  ice: { title: '冰柜满格计划', about: '冷链当天到，开箱直接进柜。', shelves: [10901, 10902] },
  wine: { title: '酒水好价', about: '节前两周备货，整箱立减。', shelves: [10601, 10603] },
  school: { title: '开学文具馆', about: '校门口的小店，九月看这里。', shelves: [1012] },
};

/** 25 goods, one of which is no longer sold. */
const bestSellers = [
  100101, 100201, 100301, 100401, 100103, 100704, 100501, 100105, 100109, 200031, 100203, 100402,
  100405, 100407, 100404, 100410, 100413, 100206, 100104, 100209, 100302, 100303, 100502, 100504,
  100701,
];

/**
 * The number of a floor by its position: 0 gives 一 and 9 gives 十. From the eleventh category on
 * there is no character left, and `floors` writes 11, 12 and so on.
 */
const CHINESE = '一二三四五六七八九十';

/** The pages that an operator has designed. The page of categories has two paths, as two tab bars use it. */
export const designedPages = (operatorId: number, origin: string): PageSeed[] =>
  pagesOf(operatorId, origin).flatMap((page) =>
    page.path === '/shelves' ? [page, { ...page, path: '/category' }] : [page],
  );

/**
 * The helpers are inside, as they need `draw`, which is bound to the origin of the pictures. The
 * homes stay functions: at most one of them is passed on, and none is run here.
 */
function pagesOf(operatorId: number, origin: string): PageSeed[] {
  const draw = widgetsAt(origin);
  const tile = (name: string, link: string) => ({ src: draw.picture(`tile/${name}`), link });

  /** The best-selling goods of each first-level category, one below the other. */
  const floors = () =>
    categories
      .filter(({ parentId }) => !parentId)
      .flatMap(({ id, name }, at) => [
        draw.text(`${CHINESE[at] ?? at + 1}楼  ${name}`, {
          fontSize: 17,
          fontWeight: 700,
          color: '#1D2129',
          textAlign: 'center',
          __styles: { marginTop: '16px' },
        }),
        draw.shelf(`${name}热卖`, search(id), shelfIds(id)),
      ]);

  // In the middle of the first screen, the app's floating buttons lie at the right edge: they should cover a
  // banner there, not links to goods.
  const homes: Record<number, () => WidgetSeed[]> = {
    // The home for shops that no regional operator serves yet.
    1: () => [
      draw.banners(['summer', '/topic/summer'], ['breakfast', '/topic/breakfast']),
      draw.leads(corners.drinks, corners.dairy, corners.snacks, corners.pantry),
      draw.shelf('平台精选', search(1001), [100101, 100201, 100401, 100301, 100103, 100704]),
      draw.popular('店主都在进', '2', [100105, 100109, 100203, 100402, 100405, 100407]),
    ],
    // Two rows of five entries: the first five corners, then the other three with the ranking and
    // the list of categories. The ids for `coupons` are those of `shelfCoupons`. `floors` adds a
    // heading and a shelf for each first-level category, so twelve of them make 24 widgets.
    1001: () => [
      draw.leads(...Object.values(corners).slice(0, 5)),
      draw.leads(
        corners.wine,
        corners.paper,
        corners.frozen,
        ['热卖榜', 'best', '/ranking/best'],
        ['全部分类', 'all', '/shelves'],
      ),
      draw.banners(
        ['summer', '/topic/summer'],
        ['snacks', '/topic/snacks'],
        ['hotpot', '/topic/hotpot'],
        ['breakfast', '/topic/breakfast'],
      ),
      draw.notices(),
      draw.coupons(9121, 9122, 9123),
      draw.shelf(
        '今日热卖',
        '/ranking/best',
        [100101, 100201, 100401, 100301, 100103, 100704, 100501, 200003],
      ),
      draw.corner(
        tile('new', '/topic/snacks'),
        tile('value', '/marketingActivity?id=9001&type=1'),
        tile('fresh', '/topic/ice'),
      ),
      draw.popular(
        '店主都在进',
        '3',
        [
          100105, 100109, 100203, 100402, 100405, 100407, 100404, 100410, 100413, 100206, 100104,
          200001,
        ],
      ),
      draw.banner('cleaning', '/topic/cleaning'),
      draw.pairs([100902, 100909, 100916, 100917, 100605, 100603]),
      draw.doors('/topic/summer', '/searchPage?keyword=牛奶', '/ranking/best'),
      draw.tabs({
        早餐: [100201, 100205, 101016, 100322, 100206, 100404],
        夜宵: [100301, 100307, 100319, 100407, 100601, 100401],
        囤货: [100501, 100502, 100504, 100701, 100705, 100702],
      }),
      draw.rows('一周新品', [100411, 100214, 100415, 100428]),
      draw.banner('hotpot', '/topic/hotpot'),
      ...floors(),
      draw.text('每天 16 点前下单，次日送达', {
        fontSize: 12,
        textAlign: 'center',
        color: '#86909C',
        __styles: { paddingTop: '16px', paddingBottom: '16px' },
      }),
    ],
    // Only the last row follows the list of goods, with the first four below category 1006; the
    // other goods are fixed ids.
    1002: () => [
      draw.leads(corners.dairy, corners.wine, corners.snacks, corners.frozen),
      draw.banners(['breakfast', '/topic/breakfast'], ['wine', '/topic/wine']),
      draw.corner(
        tile('lake', '/topic/snacks'),
        tile('pantry', '/topic/kitchen'),
        tile('fresh', '/topic/ice'),
      ),
      draw.shelf('西湖区精选', search(1004), [100201, 100420, 100105, 100106, 100401, 100501]),
      draw.popular('杭州店主都在进', '3', [100203, 100402, 100404, 100413, 100605, 100603]),
      draw.rows('周末酒水', shelfIds(1006, 4)),
    ],
    // Takes the corners by name, so their order doesn't matter here. The tabs follow the list of
    // goods, while the block above them has fixed ids.
    1004: () => [
      draw.leads(corners.pantry, corners.paper, corners.drinks, corners.frozen),
      draw.leads(
        ['特爆抢GO', 'bargains', '/marketingActivity?id=91401&type=1'],
        ['限时特惠', 'sale', '/marketingActivity?id=91406&type=6'],
        ['定时约惠', 'timedDeal', '/marketingActivity?id=91404&type=7'],
        ['拼团', 'groupBuy', '/marketingActivity?id=91405&type=8'],
        ['换购', 'exchange', '/marketingActivity?id=91403&type=3'],
      ),
      draw.banners(['kitchen', '/topic/kitchen'], ['ice', '/topic/ice']),
      draw.corner(
        tile('new', '/topic/snacks'),
        tile('pantry', '/topic/kitchen'),
        tile('home', `pages/home/index&wxId=${settings.miniProgram}&from=mall`),
      ),
      draw.popular('京禾大促', '2', [100501, 100502, 100504, 100704, 100101, 100201]),
      draw.tabs({ 粮油: shelfIds(1005, 6), 家清: shelfIds(1007, 6) }),
    ],
  };
  // Without a home an operator gets no pages at all, not even topics or rankings: 1003, for
  // example, gets an empty list.
  const home = homes[operatorId];
  if (!home) return [];

  return [
    { path: `/home-${operatorId}`, isIndex: true, title: '首页', widgets: home },
    {
      path: '/topic/:name',
      // The path matches any name, so one that isn't in `topics` gets a general title instead of
      // an error.
      title: ({ name = '' }) => topics[name]?.title ?? '专题',
      // For `/topic/hotpot` this gives a banner, the text about it, two lists of up to six goods
      // and a link. An unknown name gets no banner, a text saying that the topic is over, and
      // goods of category 1001.
      widgets: ({ name = '' }) => {
        const { about, shelves } = topics[name] ?? {
          about: '这个专题已经结束，看看别的吧。',
          shelves: [1001],
        };
        // The banner's picture is named after the topic, so it is left out for unknown names. The
        // link of the last text puts the loopback IP in place of `localhost`, which a browser
        // treats as another origin.
        return [
          ...(topics[name] ? [draw.banners([name, ''])] : []),
          draw.text(about, {
            textAlign: 'center',
            __styles: { paddingTop: '14px', paddingBottom: '6px' },
          }),
          ...shelves.map((id) => {
            // The numbers in `shelves` are ids of categories, and each list is headed by its
            // category's name. An id that isn't in `categories` would give an empty title and no
            // goods.
            const title = categories.find((category) => category.id === id)?.name ?? '';
            return draw.popular(title, '2', shelfIds(id, 6));
          }),
          draw.text('看看行业资讯 ›', {
            link: `${origin.replace('localhost', '127.0.0.1')}/pictures/page/news.html`,
            textAlign: 'center',
            color: '#3173E8',
            __styles: { paddingTop: '16px', paddingBottom: '24px' },
          }),
        ];
      },
    },
    {
      path: '/ranking/:name',
      title: '热卖榜单',
      // Ignores `:name`, so `/ranking/best` and any other name show the same four tabs. The last
      // one has no goods, and its entry in `itemIds` is an empty text.
      widgets: () => [
        draw.ranking({
          总榜: bestSellers,
          零食榜: shelfIds(1004, 12),
          酒水榜: shelfIds(1006, 9),
          新品榜: [],
        }),
      ],
    },
    {
      path: '/shelves',
      title: '全部分类',
      // The widget gets the ids of all first-level categories as one text, but only three have
      // pictures. In each row of `categorySorted` the first value is the id and the rest are
      // topics: 1001 gets two pictures, which link to `/topic/summer` and `/topic/ice`.
      widgets: () => {
        const shelves = categories.filter(({ parentId }) => !parentId);
        return [
          {
            widget: 'design/category',
            config: {
              ids: shelves.map(({ id }) => id).join(','),
              height: 112,
              categorySorted: [
                [1001, 'summer', 'ice'],
                [1004, 'snacks'],
                [1005, 'kitchen'],
              ].map(([id, ...names]) => ({
                id,
                carousel: {
                  carouselItems: names.map((name) => ({
                    url: draw.picture(`banner/${name}`),
                    link: `/topic/${name}`,
                  })),
                },
              })),
            },
          },
        ];
      },
    },
    {
      path: '/guides',
      title: '小禾学堂',
      // The ids and the data come from the same list, so they agree in content and order.
      widgets: () => [
        {
          widget: 'design/article-center',
          config: { ids: articleCategories.map(({ id }) => id).join(',') },
          data: articleCategories,
        },
      ],
    },
    {
      path: '/coming',
      title: '下周上线',
      isDraft: true,
      widgets: () => [
        draw.banners(['school', '']),
        draw.popular('开学必备', '2', shelfIds(1012, 6)),
      ],
    },
    {
      // A page with everything that can go wrong with one, for tests.
      path: '/broken',
      title: '坏掉的页面',
      // Three faults stand between two texts, which show whether the rest of the page survives
      // them: data that fails to load, a widget name that `widgetsAt` doesn't make, and data of
      // another shape. `goods: undefined` has to follow the spread, or the shelf would keep its
      // empty list.
      widgets: () => [
        draw.text('这一行在坏掉的部件上面'),
        { ...draw.shelf('没有数据', '', []), goods: undefined, hasFailed: true },
        { widget: 'design/from-the-future', config: {} },
        { ...draw.shelf('数据不对', '', []), goods: undefined, data: { nothing: true } },
        draw.text('这一行在坏掉的部件下面'),
      ],
    },
  ];
}
