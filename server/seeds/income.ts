/*
 * Adds a sales team and its shops, then gives two users something to show as income: a sharer,
 * through whose links the shops have bought and who has withdrawn money, and a salesman with
 * tasks. The people are added first, since the sharing step places orders for these shops. Tasks
 * and the salesman's parts in them are joined only by their position in two lists.
 */
import { DEMO_PASSWORD } from '../data/people';
import { salesTeam } from '../data/salesTeam';
import { teamShops } from '../data/shops';
import { comeByLink } from '../rules/people/income';
import type { PlatformState } from '../state';
import { addPerson, digestOf } from '../state/people';
import { baskets, place } from './place';

const DAY = 86_400_000;
const SALESMAN = 20006;
const SHARER = 20001;

/** A salesman's team with its shops, his tasks, and a shop that earns by sharing goods. */
export function seedIncome(state: PlatformState, now: number) {
  const passwordDigest = digestOf(DEMO_PASSWORD);
  // The first member joined 380 days ago and each next one 15 days later. All share one digest,
  // computed once.
  salesTeam.forEach((member, at) => {
    addPerson(state, { ...member, passwordDigest, joinedAt: now - (380 - at * 15) * DAY });
  });
  for (const owner of teamShops) addPerson(state, owner);
  seedSharing(state, now);
  seedTasks(state, now);
}

/** Each shop has bought goods through the link of the same shop. */
function seedSharing(state: PlatformState, now: number) {
  const basket = baskets(state);
  teamShops.forEach(({ id: buyerId }, at) => {
    const goods = basket(at + 40, 3);
    // Each link is followed before the order is placed, with the basket's SKU id as the item id.
    for (const skuId of Object.keys(goods))
      comeByLink(state, { userId: buyerId, itemId: Number(skuId) }, SHARER);
    // The orders are 20, 70, 120 hours old and so on. The first two are only paid, the next two
    // also shipped, and those from the fifth on received, which needs the parcels from `ship`.
    const order = place(state, { n: 17001 + at, buyerId, ago: 20 + at * 50, goods }).pay();
    if (at > 1) order.ship();
    if (at > 3) order.receive();
  });

  const card = {
    id: 17101,
    userName: '林婉清',
    bankName: '禾丰银行',
    bankCode: '01040000',
    bankCardNo: '6228480012345670012',
  };
  state.bankCards.push({ ...card, userId: SHARER });
  // Both withdrawals hold the same `card` object, while the entry in `bankCards` is a copy with
  // its owner.
  const withdrawal = { userId: SHARER, isSharer: true, card };
  // Made before this month, as a user can only withdraw twice a month.
  state.withdrawals.push(
    { ...withdrawal, id: 17111, amount: 15_000, at: now - 41 * DAY, status: '3' },
    {
      ...withdrawal,
      id: 17112,
      amount: 10_000,
      at: now - 33 * DAY,
      status: '2',
      paidAt: now - 31 * DAY,
    },
  );
}

const tasks = [
  ['夏日饮品铺货', '拜访 10 家门店，每家至少上架 3 款饮品，并拍摄货架照片。', 20_000],
  ['新品试吃推广', '在 3 家门店各组织一次新品试吃，记录顾客反馈。', 15_000],
  ['门店陈列整改', '协助 5 家门店按标准整改陈列，上传整改前后的照片。', 12_000],
  ['沉睡客户唤醒', '联系 30 天未下单的门店，促成至少 5 家重新下单。', 30_000],
  ['价签更新检查', '检查 8 家门店的价签，更换过期价签。', 8_000],
  ['端午礼盒预订', '收集门店的礼盒预订数量，汇总后提报。', 18_000],
  ['冷柜投放回访', '回访已投放冷柜的门店，确认冷柜运行正常、只陈列合作商品。', 10_000],
  ['新店开业支持', '为新开业的门店布置首批陈列，并教店主使用小禾集下单。', 25_000],
] as const;

/** The salesman has received the first five tasks, at least one in each state. He can receive the others. */
function seedTasks(state: PlatformState, now: number) {
  // Midnight on the first of this month, in local time. The first two tasks start 30 days before
  // that.
  const month = new Date(new Date(now).setHours(0, 0, 0, 0)).setDate(1);
  tasks.forEach(([name, details, bonus], at) => {
    state.salesTasks.push({
      id: 17201 + at,
      name,
      details,
      bonus,
      from: month - (at < 2 ? 30 : 0) * DAY,
      until: now + (20 + at) * DAY,
    });
  });
  // Reports date from six to three days ago, and the verdicts below follow two days after theirs:
  // 6 and 4, 5 and 3, 4 and 2.
  const report = (at: number, text: string) => ({
    paths: [1, 2].map((view) => `/pictures/store/display/guide-${view + at}.png`),
    report: text,
    reportedAt: now - (6 - at) * DAY,
  });
  const verdict = (isApproved: boolean, daysAgo: number, reason?: string) => ({
    verdict: { isApproved, at: now - daysAgo * DAY, reason },
  });
  // The position picks the task: two are approved, the third is rejected with a reason, the fourth
  // awaits its verdict and the fifth has no report yet.
  const parts = [
    { ...report(0, '10 家门店已全部上架，照片见附件。'), ...verdict(true, 4) },
    { ...report(1, '三场试吃共接待顾客约 200 人，酸奶最受欢迎。'), ...verdict(true, 3) },
    { ...report(2, '已完成 3 家门店的整改。'), ...verdict(false, 2, '还差 2 家门店') },
    report(3, '已有 6 家门店重新下单。'),
    { paths: [] },
  ];
  state.salesTaskParts.push(
    ...parts.map((part, at) => ({
      id: 17301 + at,
      taskId: 17201 + at,
      salesmanId: SALESMAN,
      ...part,
    })),
  );
}
