/*
 * Holds two tables of demo goods. An entry of `special` is a function that receives the goods and
 * returns just the fields to replace, so it can derive new SKUs or attributes from the present
 * ones. `stock` and `memberPrice` build such SKUs as copies and leave the given ones unchanged.
 * `bundles` refers to SKUs by id only, with a quantity for each part.
 */
import type { Goods, Sku } from './types';

/**
 * Sets the same amount in the listings of all operators. SKU, listings and listing are each
 * copied, so prices and other fields stay as they were.
 */
const stock = (skus: Sku[], amount: number): Sku[] =>
  skus.map((sku) => ({
    ...sku,
    listings: Object.fromEntries(
      Object.entries(sku.listings).map(([id, listing]) => [id, { ...listing, stock: amount }]),
    ),
  }));

/**
 * `percent` is the part of the price that members pay, not the discount. The result is rounded to
 * whole 10 fen: 1990 fen at 92 gives 183.08, rounded to 183, so 1830 fen.
 */
const memberPrice = (skus: Sku[], percent: number): Sku[] =>
  skus.map((sku) => ({
    ...sku,
    listings: Object.fromEntries(
      Object.entries(sku.listings).map(([id, listing]) => [
        id,
        { ...listing, memberPrice: Math.round((listing.price * percent) / 1000) * 10 },
      ]),
    ),
  }));

/**
 * One section for each entry, joined without a separator in this order, so each must be complete
 * HTML.
 */
const story = [
  '<h3>六种果仁，一口吃齐</h3><p>核桃仁、巴旦木、腰果、榛子、蔓越莓干与蓝莓干按每日所需配好，每袋 25 克，撕开就吃。</p>',
  '<h3>低温烘焙，不加糖盐</h3><p>果仁分批入炉，一百二十度慢烘四十分钟，留住本来的香气。整条产线不使用白砂糖、食用盐与植脂末，老人和孩子都能放心吃。</p>',
  '<h3>独立小包，方便陈列</h3><p>每盒三十袋，盒盖掀开就是陈列盒，放在收银台旁拿取顺手。单袋也印有条码，可以拆开零卖。</p>',
  '<h3>原料来自哪里</h3><p>核桃仁来自云南大姚，巴旦木来自新疆莎车，榛子来自辽宁铁岭，蓝莓干来自黑龙江伊春。每一批原料都留样，可凭盒底批号查询检测报告。</p>',
  '<h3>给店主的小建议</h3><p>春节、端午、中秋前三周是礼盒的旺季，建议提前备货。堆头可以六盒一层，配合店内的节日海报，第一周销量通常是平日的三倍。</p>',
  '<h3>怎么保存</h3><p>未拆封请放在阴凉干燥处，避免阳光直射；拆封后请在一个月内吃完。夏季高温时建议冷藏，口感更脆。</p>',
  '<h3>发货与售后</h3><p>现货当日 16 点前下单次日送达。运输途中如有破损，签收后 48 小时内上传照片即可申请补发或退款。</p>',
];

/** Changes to some goods of `goods.txt`, each of which shows a special state. */
export const special: Record<number, (goods: Goods) => Partial<Goods>> = {
  // The joined values follow the order of the attributes, so the text must match exactly. The
  // attributes stay, which leaves one combination that can be chosen but has no SKU. In multiples
  // of 6, at most 36 of the 40 pieces can be ordered.
  200001: ({ skus }) => ({
    minQuantity: 6,
    isMultiple: true,
    skus: stock(skus, 40).filter(({ values }) => values.join() !== '葡萄味,500ml'),
  }),
  // Remarks go to the values by position; a sixth value would get none. The returned list replaces
  // all attributes by this one, so it fits only SKUs with a single value.
  200002: ({ attributes: [taste] }) => ({
    attributes: [
      {
        name: taste?.name ?? '',
        values: (taste?.values ?? []).map(({ value }, at) => ({
          value,
          remark: ['本月热销', '酸甜开胃', '清爽解腻', '新品上架', '女生最爱'][at],
        })),
      },
    ],
  }),
  200004: () => ({ closedRegionId: 110101 }),
  200007: ({ skus }) => ({ skus: memberPrice(skus, 90) }),
  200008: ({ skus }) => ({ skus: memberPrice(skus, 92) }),
  200009: () => ({ orderLimit: 2 }),
  200010: () => ({ status: -2 }),
  200011: () => ({ isHidden: true }),
  200012: () => ({ soldOutRegionId: 110105 }),
  200013: () => ({
    closedRegionId: 110101,
    advertise: '节日走亲访友，一盒就够体面',
    pictureCount: 3,
    video: '/pictures/video/nuts.mp4',
    introduction: story.join(''),
    parameters: [
      {
        group: '基本信息',
        rows: [
          ['品牌', '仓里香'],
          ['产地', '浙江省杭州市'],
          ['净含量', '750g（25g×30袋）'],
          ['保质期', '240天'],
        ],
      },
      {
        group: '包装与储存',
        rows: [
          ['包装', '礼盒，配手提袋'],
          ['箱规', '6盒/箱'],
          ['储存', '阴凉干燥处，避免阳光直射'],
        ],
      },
    ],
  }),
  200015: () => ({ orderLimit: 3, isNotReturnable: true }),
  // From another supplier than the goods beside them, to show deals that count over several shops.
  200016: () => ({ seriesId: 200016, vendorId: 20005 }),
  // Shares its series number and supplier with 200016, so the two are shown as one series.
  200017: () => ({ seriesId: 200016, vendorId: 20005 }),
  // Sold out at all operators, unlike 200012, which is sold out in one district.
  200018: ({ skus }) => ({ skus: stock(skus, 0) }),
  200019: () => ({ isNationwide: true }),
  200022: ({ skus }) => ({ skus: stock(skus, 1) }),
  // Without `isMultiple`, any quantity from 6 to 25 fits, not just 6, 12, 18 and 24.
  200024: ({ skus }) => ({ minQuantity: 6, skus: stock(skus, 25) }),
  ...Object.fromEntries(
    Array.from({ length: 10 }, (_, at) => [200031 + at, () => ({ status: -1 as const })]),
  ),
};

/**
 * After the three fixed places comes any number of parts. With a `percent` of 88, parts worth
 * 10000 fen together cost 8800.
 */
type Bundle = [
  id: number,
  name: string,
  /** The price of the bundle, in per cent of the sum of its parts. */
  percent: number,
  ...parts: [skuId: number, quantity: number][],
];

/** Goods groups: several goods that are sold as one. */
export const bundles: Bundle[] = [
  [200009, '早餐搭档组：纯牛奶＋牛奶吐司＋燕麦片', 88, [100201, 1], [101016, 1], [100322, 1]],
  [200101, '冰柜满格组：果味汽水三种口味', 90, [2000011, 6], [2000013, 6], [2000015, 6]],
  [200102, '收银台小甜头组：汽水＋棒棒糖＋口香糖', 91, [2000012, 6], [100430, 1], [100433, 1]],
  [200103, '泡面三兄弟组', 92, [100301, 2], [100302, 2], [100309, 1]],
  [200104, '火锅开锅组：底料＋牛肉丸＋鱼豆腐', 89, [100525, 1], [100916, 1], [100917, 1]],
  [200105, '无糖茶饮组', 93, [100106, 2], [100117, 2]],
  [200106, '追剧零食组：薯片＋瓜子＋可乐型汽水', 90, [100401, 1], [100405, 1], [100110, 2]],
  [200107, '厨房五味组', 92, [100504, 1], [100505, 1], [100506, 1], [100508, 1], [100509, 1]],
  [200108, '居家清洁组', 88, [100704, 1], [100705, 1], [100706, 1]],
  [200109, '洗漱焕新组', 90, [100801, 1], [100802, 1], [100804, 1]],
  [200110, '夏日雪糕组', 91, [100901, 1], [100902, 1], [100903, 1]],
  [200111, '开学用品组：保温杯＋中性笔＋笔记本', 89, [1011171, 1], [101201, 1], [101211, 1]],
  [200112, '啤酒配坚果组', 92, [100601, 2], [100422, 1]],
  [200113, '纸品囤货组', 90, [100701, 1], [100702, 1], [100703, 1]],
];
