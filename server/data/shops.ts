import { storeTypes } from './channels';
import type { SeedPerson, SeedShop } from './people';
import { providersWithoutMall } from './providers';
import { salesTeam } from './salesTeam';

const words =
  `福满 和平 金桥 鑫源 永兴 顺达 万家 康乐 好邻居 吉祥 新民 东升 惠家 宏发 长青 幸福里 四季 阳光
  华联 百福 利民 城南 红星 春晖 安居 同心 广源 聚丰 天天 旺角 悦来 家园 晨光 祥云 小满 丰泽 乐购 民生 德胜 兴隆
  清河 望江 嘉和 锦绣 如意 金穗 双喜 友谊 文汇 朝晖 启明 南湖 建新 光明 临江 平安 富强 星期八 邻里 十里`
    .trim()
    .split(/\s+/);
const surnames = '王李张刘陈杨黄赵吴周徐孙马朱胡郭何高林罗';
const givenNames =
  '建华 秀英 志强 丽娟 国庆 桂芳 文斌 晓燕 永福 海燕 德明 玉兰 立军 春梅 金生 雪琴 家豪'.split(' ');
const streets =
  '建设路 人民路 解放路 和平街 中山路 文化路 新华街 学院路 滨河路 青年路 胜利街'.split(' ');

const FIRST = 22001;
/** How many shops the first operator has. The others are spread evenly over the other operators. */
const AT_FIRST = 132;
export const SHOP_COUNT = 300;

/** The salesman of a shop of the first operator. He is a member of the sales team. */
const salesmanOf = (at: number) => {
  const { mobile: tel = '', name = '' } = salesTeam[at % salesTeam.length] ?? {};
  return { tel, name };
};

/** An owner with a shop that buys, but never logs in. Each name is used only once. */
function ownerOf(at: number): SeedPerson {
  const id = FIRST + at;
  const word = words[at % words.length];
  const type = storeTypes[(at + Math.floor(at / words.length)) % storeTypes.length];
  return {
    id,
    mobile: `139000${id}`,
    name: `${surnames[at % surnames.length]}${givenNames[at % givenNames.length]}`,
    kind: 'buyer',
    shops: [
      {
        id: id * 10 + 1,
        sellerId: operatorOf(at),
        shopName: `${word}${type?.name}`,
        status: '1',
        address: `${streets[at % streets.length]} ${1 + ((at * 37) % 280)} 号`,
        ...(at < AT_FIRST ? { salesman: salesmanOf(at) } : { hasNoSalesman: true }),
      },
    ],
  };
}

const others = [1002, 1003, 1004, ...providersWithoutMall.map(({ sellerId }) => sellerId)];
const operatorOf = (at: number) =>
  (at < AT_FIRST ? undefined : others[(at - AT_FIRST) % others.length]) ?? 1001;

/** The special states of a salesman's customers, by their index. */
const special: Record<number, Partial<SeedShop>> = {
  1: { hasNoPlace: true },
  2: { hasNoChannel: true },
  3: { isTemporary: true },
  5: { status: '0' },
  6: { status: '2', reason: '门头照片与店铺名称不符' },
  7: { status: '3' },
};
/** This owner has deleted his account. His shop keeps its orders, but his number can be used again. */
const GONE = 4;
/** The five shops of one owner. */
const branches = ['总店', '东门店', '学院路店', '火车站店', '新城店'];

export const customers: SeedPerson[] = Array.from({ length: 23 }, (_, at) => {
  const owner = ownerOf(at);
  const [shop] = owner.shops ?? [];
  if (!shop) return owner;
  const own = { ...shop, salesman: undefined, ...special[at] };
  return {
    ...owner,
    mobile: at === GONE ? `${owner.mobile}_${owner.id}` : owner.mobile,
    shops: at
      ? [own]
      : branches.map((branch, nth) => ({
          ...own,
          id: (own.id ?? 0) + nth,
          shopName: `${own.shopName}（${branch}）`,
        })),
  };
});

/** The owners who only exist with the sales history. */
export const otherOwners = (): SeedPerson[] =>
  Array.from({ length: SHOP_COUNT - customers.length }, (_, at) => ownerOf(at + customers.length));

/** One shop for each salesman of the team. They exist without the history, too. */
export const teamShops: SeedPerson[] = salesTeam.map((_, at) => {
  const id = 23101 + at;
  const shop = {
    id: id * 10 + 1,
    sellerId: 1001,
    shopName: `${words[at]}生活馆`,
    status: '1' as const,
    address: `${streets[at % streets.length]} ${6 + at * 7} 号`,
    salesman: salesmanOf(at),
  };
  return { ...ownerOf(at + 7), id, mobile: `139000${id}`, shops: [shop] };
});
