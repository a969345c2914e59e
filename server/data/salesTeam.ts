import type { SeedPerson } from './people';

const names =
  `李晓东 张文静 刘志刚 陈美华 杨建军 黄丽萍 赵永强 吴秀兰 周海燕 徐国栋 孙雅琴 马德福 朱春生
  胡桂英 郭立新 何小芳 高振宇 林玉珍 罗家明 郑红梅 梁少华 宋慧敏 唐金龙 许晓霞 韩世杰`
    .trim()
    .split(/\s+/);

const FIRST = 23001;
const LEADER = 20006;
/** How many members the leader has recruited himself. These have recruited the others. */
const OWN = 5;

/** The team of the salesman who can log in. */
export const salesTeam: SeedPerson[] = names.map((name, at) => ({
  id: FIRST + at,
  mobile: `139000${FIRST + at}`,
  name,
  kind: 'salesman',
  // The first one looks up prices by channel.
  looksUpChannels: at === 0,
  recruitedBy: at < OWN ? LEADER : FIRST + (at % OWN),
  shops: [
    { id: (FIRST + at) * 10 + 1, sellerId: 1001, shopName: name, status: '1', hasNoSalesman: true },
  ],
}));
