/** A buyer's comment on goods that he has received. */
export type Comment = {
  id: number;
  userId: number;
  userName: string;
  itemId: number;
  skuId: number;
  orderId?: number;
  orderLineId?: number;
  rate: number;
  text: string;
  images: string[];
  at: number;
  /** Replies of the seller, and later additions of the buyer. */
  replies: { by: 'seller' | 'buyer'; text: string; images: string[]; at: number }[];
};

export type CommentsState = { comments: Comment[] };

const DAY = 86_400_000;
const said = [
  '口味很正，店里小孩回头客多，三天就卖完一箱。',
  '包装完整，送货比预计早了半天。',
  '日期新鲜，都是上个月的，放心。',
  '比批发市场便宜一点，还送到门口。',
  '冰镇以后特别好卖，下次多进两箱。',
  '有一瓶盖子松了，联系客服很快补发。',
  '颜色好看，摆在收银台旁边很显眼。',
  '第三次回购，顾客认这个牌子。',
];
/**
 * Five names and eight texts are cycled separately, so no pair of them repeats within fifteen
 * comments.
 */
const names = ['林婉清', '周建国', '吴美玲', '孙和顺', '郑百汇'];

export const createComments = (now: number): CommentsState => ({
  // Fifteen comments on one product: six have pictures, and two an addition.
  comments: Array.from({ length: 15 }, (_, at): Comment => {
    // Newest first: index 0 is 2 days old, index 14 is 72. Replies come one or two days later, so
    // they still lie in the past.
    const when = now - (at * 5 + 2) * DAY;
    // `as const` makes `images` a readonly tuple, so the spread below replaces it with a fresh
    // array.
    const followUp = {
      by: 'buyer',
      text: '补充一下：又卖了一个月，没有顾客退货。',
      images: [],
    } as const;
    // Remainders of the index vary the cases: 5 and 11 rate 3, and 0, 1, 5, 6, 10 and 11 have one
    // to three pictures.
    return {
      id: 6201 + at,
      userId: 21000 + at,
      userName: names[at % names.length] ?? '',
      itemId: 200001,
      skuId: 2000011 + (at % 3),
      rate: at % 6 === 5 ? 3 : 5,
      text: said[at % said.length] ?? '',
      images:
        at % 5 < 2
          ? Array.from(
              { length: (at % 3) + 1 },
              (_, each) => `/pictures/goods/20000${each + 1}.svg`,
            )
          : [],
      at: when,
      replies: [
        ...(at % 4 === 0
          ? [{ by: 'seller' as const, text: '感谢支持，祝生意兴隆！', images: [], at: when + DAY }]
          : []),
        ...(at === 1 || at === 6 ? [{ ...followUp, images: [], at: when + 2 * DAY }] : []),
      ],
    };
  }),
});
