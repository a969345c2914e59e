/*
 * Converts between the form of an activity, with amounts typed in yuan, and the platform's
 * records, with amounts in fen. On the way out `faultIn` comes first, since `toBody` relies on a
 * form without a fault; on the way back `toForm` reads the terms through `termsOf` and marks the
 * given goods with them. A fixed price is stored as one sub-activity per SKU, the other kinds as a
 * rule tree with conditions and an action. Both directions share "operator:SKU" keys, whose format
 * must stay the same in each.
 */
import { formatDate, formatStringTime } from '@/kernel/format';
import type { Id } from '@/kernel/id';
import { toCents, toYuan } from '@/kernel/money';
import type {
  ActivityBody,
  ActivityGoods,
  ActivityRecord,
  ActivitySku,
  AreaOperator,
  CampaignKind,
  PromotionSku,
  RuleNode,
  RuleTree,
  SubActivity,
} from '../api';
import { allSources } from './sources';

/** What the form of an activity holds. Amounts and counts are texts, as they were typed. */
export type ActivityForm = {
  name: string;
  /** The operator for whose shops it is. */
  area?: AreaOperator;
  /** Address of the badge. */
  badge: string;
  desc: string;
  /** The amount in yuan that an order must reach. */
  threshold: string;
  /**
   * May hold SKUs that don't take part; `select` marks those that do, and `inputValue` is the
   * fixed price in yuan.
   */
  goods: readonly ActivityGoods[];
  /** Gifts that one order may take. */
  perOrder: string;
  /**
   * Here `inputValue` is the number of pieces given away, not a price.
   */
  gifts: readonly PromotionSku[];
  /** In yuan; the number 0 until something is typed. */
  deduction: string | 0;
  startDay: string;
  endDay: string;
  /** The codes of `sources`, joined by commas. */
  sources: string;
};

/**
 * Has no `area`, so it can't be sent as it is, and starts with all sources chosen.
 */
export const emptyForm: ActivityForm = {
  name: '',
  badge: '',
  desc: '',
  threshold: '',
  goods: [],
  perOrder: '',
  gifts: [],
  deduction: 0,
  startDay: '',
  endDay: '',
  sources: allSources,
};

/** The form for another operator: goods and gifts are dropped, as the former one sells them. */
export const forArea = (form: ActivityForm, area: AreaOperator | undefined): ActivityForm =>
  String(area?.id) === String(form.area?.id) ? form : { ...form, area, goods: [], gifts: [] };

/**
 * An unknown or missing kind gives an empty text, which `isCampaignKind` relies on: adding a title
 * here also makes the code count as a campaign kind.
 */
export const titleOf = (kind: string | undefined): string =>
  ({ FIXED_PRICE: '一口价活动', PER_DEDUCTION: '满减活动', EMIT_FREE_GIFT: '满赠活动' })[
    kind ?? ''
  ] ?? '';

export const isCampaignKind = (kind: string): kind is CampaignKind => titleOf(kind) !== '';

const tickedIn = ({ skus }: ActivityGoods) => skus.filter(({ select }) => select);

/**
 * Counts ticked SKUs, not goods: an entry with nothing ticked adds 0.
 */
export const countSkus = (goods: readonly ActivityGoods[]): number =>
  goods.reduce((sum, entry) => sum + tickedIn(entry).length, 0);

/** Only the goods and SKUs that take part. */
export const tickedOnly = (goods: readonly ActivityGoods[]): ActivityGoods[] =>
  goods.map((entry) => ({ ...entry, skus: tickedIn(entry) })).filter(({ skus }) => skus.length);

/** Why the goods can't be sold at the prices that were typed. */
export function priceFault(goods: readonly ActivityGoods[]): string | undefined {
  const skus = goods.flatMap(tickedIn);
  // Written as "not greater than 0" so that a missing or unreadable price, which becomes NaN, is
  // caught too. "0." is refused as not above 0, while an empty text asks for an amount.
  const wrong = skus.find(({ inputValue }) => !(Number(inputValue) > 0));
  if (wrong) return wrong.inputValue ? '一口价金额必须大于0' : '请输入金额';
  // Compared in fen, as `price` is: "1.01" becomes 101 and is too dear for a price of 100, while
  // an equal price passes.
  const isDearer = skus.some(({ inputValue, price }) => toCents(inputValue) > price);
  return isDearer ? '一口价不能高于原价' : undefined;
}

/**
 * An empty list has no fault here; `faultIn` asks for at least one gift before it calls this.
 */
export const giftFault = (gifts: readonly PromotionSku[]): string | undefined =>
  gifts.every(({ inputValue }) => Number(inputValue) > 0) ? undefined : '赠品数量必须大于0';

/** The first thing that keeps a form from being sent. */
export function faultIn(kind: CampaignKind, form: ActivityForm): string | undefined {
  // The checks stop at the first fault, so their order decides which message is shown, and later
  // ones may count on earlier ones.
  const { name, area, desc, threshold, goods, perOrder, gifts, deduction } = form;
  if (!name) return '请输入活动名称';
  if (!area?.id) return '请选择参与活动区域';
  if (!desc) return '请输入活动描述';
  // An empty text and "0" both become 0 and are refused; a fixed price has no threshold to check.
  if (kind !== 'FIXED_PRICE' && !Number(threshold)) return '请输入参与活动金额';
  // The platform could take an activity without SKUs as one for all goods.
  if (!countSkus(goods)) return '请设置商品优惠';
  // False for the other kinds and undefined without a fault, so only a message is returned below.
  const price = kind === 'FIXED_PRICE' && priceFault(goods);
  if (price) return price;
  if (kind === 'EMIT_FREE_GIFT') {
    if (!Number(perOrder)) return '请输入单笔订单可领取赠品数量';
    if (!gifts.length) return '请选择赠送商品';
    const fault = giftFault(gifts);
    if (fault) return fault;
  }
  if (kind === 'PER_DEDUCTION') {
    // The initial 0 passes this line and fails the next one; only a field that was emptied gets
    // this message.
    if (deduction === '') return '请输入扣减金额';
    if (!(Number(deduction) > 0)) return '扣减金额必须是大于0的数';
    // Goods would be free.
    if (toCents(deduction) >= toCents(threshold)) return '扣减金额必须小于使用条件';
  }
  if (!form.startDay || !form.endDay) return '请设置活动时间';
  if (!form.sources) return '请选择用户来源';
  // The quantities were checked above, so the sum is a real number for gifts. With 1 and 2 pieces,
  // 3 per order is allowed and 4 is not.
  const inAll = gifts.reduce((sum, { inputValue }) => sum + Number(inputValue), 0);
  if (kind === 'EMIT_FREE_GIFT' && Number(perOrder) > inAll)
    return '单笔订单可领取的赠品件数不能大于赠品个数';
  return undefined;
}

/** What the platform gets for a form without a fault. */
export function toBody(kind: CampaignKind, toolId: Id, form: ActivityForm): ActivityBody {
  const { name, desc, badge, goods } = form;
  // The 0 only satisfies the type, as `faultIn` refuses a form without an area.
  const operatorId = form.area?.id ?? 0;
  const times = {
    startAt: formatStringTime(form.startDay),
    expiredAt: formatStringTime(form.endDay),
  };
  const about = { name, desc, brandImage: badge };
  const audience = {
    importKey: null,
    deviceSource: form.sources,
    memberTag: null,
    memberTagValue: null,
    memberGroup: null,
    memberLevel: null,
  };
  // A fixed price has no tree: each ticked SKU becomes a sub-activity with its own price in fen,
  // and `termsOf` reads them back.
  if (kind === 'FIXED_PRICE')
    return {
      id: null,
      ...about,
      operatorId,
      toolId,
      ...times,
      warmStartAt: null,
      displayName: null,
      subActivities: goods.flatMap((entry) =>
        tickedIn(entry).map(
          (sku): SubActivity => ({
            productKeyType: 'SKU_ID',
            feeType: '1',
            productKey: sku.id,
            discountType: 'FIXED_PRICE',
            extra: {},
            operatorId: entry.operatorId ?? operatorId,
            discountValue: toCents(sku.inputValue),
          }),
        ),
      ),
      extra: { entryMode: '1', ...audience },
    };

  // Both remaining kinds have the same conditions and differ in `code` and in the action of the
  // tree.
  const isGift = kind === 'EMIT_FREE_GIFT';
  // `operatorId` is null at the top because the tree carries the operator, in a condition of its
  // own and before each SKU. SKU 1 of operator 1004 is listed as "1004:1", and two pieces of it as
  // a gift as "1004:1:2".
  return {
    ...times,
    warmStartAt: null,
    warmEndAt: null,
    displayName: null,
    id: null,
    toolId,
    code: isGift ? 'emitFreeGift' : 'deduction',
    ...about,
    operatorId: null,
    subCode: null,
    tree: treeOf(
      [
        condition('operator.id', 'equals', { operatorIds: operatorId }),
        condition('sku.id', 'in_list', {
          entryMode: '1',
          skuIds: goods
            .flatMap(tickedIn)
            .map(({ id }) => `${operatorId}:${id}`)
            .join(','),
        }),
        condition('sku.total.fee', '>=', { fee: toCents(form.threshold) }),
      ],
      isGift
        ? action('emit.free.gift', {
            freeGift: form.gifts
              .map(({ skuId, inputValue }) => `${operatorId}:${skuId}:${inputValue}`)
              .join(','),
            limitedQuantity: form.perOrder,
          })
        : action('deduction', { feeType: '1', discount: toCents(form.deduction) }),
    ),
    qualifications: [],
    extra: {
      frontDisplay: false,
      couponType: null,
      useRemark: null,
      relativeMonths: null,
      ...audience,
    },
  };
}

type Params = NonNullable<RuleNode['params']>;

const condition = (key: string, opKey: string, params: Params): RuleNode => ({
  key,
  nodeType: 'ATOM_CONDITION',
  relationMode: null,
  opKey,
  params,
  children: null,
});
const action = (key: string, params: Params): RuleNode => ({
  key,
  nodeType: 'ATOM_ACTION',
  params,
  children: null,
});

/**
 * The double "and" is part of the shape that is sent. `atomsIn` reads a tree of whatever depth, so
 * only the way out depends on it.
 */
function treeOf(conditions: RuleNode[], does: RuleNode): RuleTree {
  const all = (children: RuleNode[]): RuleNode => ({
    key: 'and',
    nodeType: 'COMPOUND_CONDITION',
    relationMode: null,
    opKey: null,
    params: null,
    children,
  });
  return {
    key: 'and',
    nodeType: 'TREE',
    condition: all([all(conditions)]),
    action: { key: 'and', nodeType: 'COMPOUND_ACTION', params: null, children: [does] },
  };
}

/** The terms of an activity, whether it is to be sent or comes from the platform. */
export type Terms = {
  /** Each "operator:SKU". */
  goodsKeys: string[];
  /** Fixed prices in fen, by such a key. */
  prices: Record<string, number>;
  /**
   * In fen, as is `discount`; undefined, not 0, when the tree doesn't have it, so that the form
   * can stay empty.
   */
  fee?: number;
  discount?: number;
  gifts: { skuId: string; quantity: string }[];
  perOrder?: string;
};

/**
 * `toolType` decides when it is there; without it, a record that has no tree is taken as a fixed
 * price.
 */
export function termsOf({
  toolType,
  tree,
  subActivities,
}: Pick<ActivityRecord, 'tree' | 'subActivities'> & { toolType?: string }): Terms {
  // The platform may send empty `subActivities` along with a tree.
  const isFixedPrice = toolType ? toolType === 'FIXED_PRICE' : !tree;
  const atoms = tree ? [...atomsIn(tree.condition), ...atomsIn(tree.action)] : [];
  // Takes the first node with that key. Numbers become texts, and null is treated like a missing
  // parameter.
  const read = (key: string, param: string) => {
    const value = atoms.find((atom) => atom.key === key)?.params?.[param];
    return value === undefined || value === null ? undefined : String(value);
  };
  // Keeps undefined as it is, since `Number(undefined)` would be NaN.
  const amount = (text: string | undefined) => (text === undefined ? undefined : Number(text));
  // Sub-activities of another kind are ignored, and null gives an empty list.
  const fixed = (isFixedPrice && subActivities) || [];
  // A key that occurs twice keeps its last price.
  const prices = Object.fromEntries(
    fixed.map((each) => [`${each.operatorId}:${each.productKey}`, each.discountValue]),
  );
  return {
    goodsKeys: isFixedPrice ? Object.keys(prices) : listIn(read('sku.id', 'skuIds')),
    prices,
    fee: amount(read('sku.total.fee', 'fee')),
    discount: amount(read('deduction', 'discount')),
    gifts: listIn(read('emit.free.gift', 'freeGift')).map((key) => {
      // "1004:7:2" gives SKU "7" and quantity "2"; the operator is skipped, and parts that are
      // absent become empty texts.
      const [, skuId = '', quantity = ''] = key.split(':');
      return { skuId, quantity };
    }),
    perOrder: read('emit.free.gift', 'limitedQuantity'),
  };
}

/**
 * Lists a node before its children, at every depth; compound nodes are in the list too, but with
 * null parameters they yield nothing.
 */
const atomsIn = (node: RuleNode): RuleNode[] => [node, ...(node.children ?? []).flatMap(atomsIn)];
/**
 * The filter is needed because splitting an empty text gives one empty entry, not none.
 */
const listIn = (text = '') => text.split(',').filter(Boolean);

/** Turns a stored activity back into a form; `goods` may have SKUs that don't take part. */
export function toForm(
  record: ActivityRecord,
  goods: readonly ActivityGoods[],
  gifts: readonly PromotionSku[],
): ActivityForm {
  const { operatorId, operatorName = '' } = record;
  const terms = termsOf(record);
  const keys = new Set(terms.goodsKeys);
  // Must produce the same text as the keys from `termsOf`; an entry that names no operator counts
  // as the record's.
  const keyOf = (entry: ActivityGoods, sku: ActivitySku) =>
    `${entry.operatorId ?? operatorId}:${sku.id}`;
  // `select` is set anew from the keys, whatever the goods came with, while `inputValue` is
  // replaced only where the record holds a price.
  const ticked = goods.map((entry) => ({
    ...entry,
    skus: entry.skus.map((sku): ActivitySku => {
      const price = terms.prices[keyOf(entry, sku)];
      return {
        ...sku,
        select: keys.has(keyOf(entry, sku)),
        ...(price !== undefined && { inputValue: toYuan(price) }),
      };
    }),
  }));
  const yuan = (fen: number | undefined) => (fen === undefined ? '' : toYuan(fen));
  return {
    name: record.name,
    area: { id: operatorId, name: operatorName },
    badge: record.brandImage ?? '',
    desc: record.desc ?? '',
    threshold: yuan(terms.fee),
    goods:
      record.toolType === 'FIXED_PRICE'
        ? tickedOnly(ticked)
        : ticked.filter((entry) => countSkus([entry]) > 0),
    perOrder: terms.perOrder ?? '',
    gifts: terms.gifts.flatMap(({ skuId, quantity }) => {
      // Ids are compared as texts, because those read from the tree are texts. A gift that isn't
      // among `gifts` is left out of the form.
      const gift = gifts.find((each) => String(each.skuId) === skuId);
      return gift ? { ...gift, inputValue: quantity } : [];
    }),
    deduction: terms.discount === undefined ? emptyForm.deduction : toYuan(terms.discount),
    startDay: formatDate(record.startAt, 'day'),
    endDay: formatDate(record.expiredAt, 'day'),
    sources: record.extra?.deviceSource ?? '',
  };
}
