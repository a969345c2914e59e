/*
 * Checks that the form of an activity survives the way to the platform and back, that faults are
 * found in the right order, and that the bodies sent have the exact shape expected. The first test
 * runs against a started platform: it fetches goods, creates an activity and loads it again. The
 * later ones need no platform and vary the `complete` form, which has no fault for any of the
 * three kinds, so a changed field alone explains the result.
 */
import { formatDate, formatStringTime } from '@/kernel/format';
import { initSupplierNetWork } from '@/kernel/requestSetup';
import { startPlatform } from '../../../tests/support/startPlatform';
import { listenTo } from '../../../tests/support/steps';
import {
  type ActivityGoods,
  type CampaignKind,
  createActivity,
  getGoodsList,
  getPresentGoodsList,
  type RuleTreeBody,
} from '../api';
import { type ActivityForm, emptyForm, faultIn, tickedOnly, toBody, toForm } from './activityForm';
import { loadActivity } from './loadActivity';

const OPERATOR = 1004;
/**
 * The day that lies so many days from now, as a text; 86,400,000 is the number of milliseconds in
 * a day.
 */
const dayIn = (days: number) => formatDate(Date.now() + days * 86_400_000, 'day');
const toolIds = { PER_DEDUCTION: '20101', EMIT_FREE_GIFT: '20102', FIXED_PRICE: '20103' };

/**
 * The fractions are there on purpose: 99.9 yuan is sent as 9990 fen and must return as "99.9", and
 * 10.05 as 1005 must keep its inner zero. A fixed price has no terms of its own, so its threshold
 * and deduction must return as in `emptyForm`.
 */
const terms: [CampaignKind, Partial<ActivityForm>][] = [
  ['PER_DEDUCTION', { threshold: '99.9', deduction: '10.05' }],
  ['EMIT_FREE_GIFT', { threshold: '200', perOrder: '2' }],
  ['FIXED_PRICE', {}],
];

test.each(terms)('%s: what is typed comes back from the platform as it was', async (kind, own) => {
  const platform = await startPlatform('supplier');
  await initSupplierNetWork();
  const { data: goods } = await getGoodsList({
    pageNo: 1,
    operatorIds: OPERATOR,
    name: '杂粮脆饼',
  });
  const { data: gifts } = await getPresentGoodsList({
    pageNo: 1,
    operatorId: OPERATOR,
    name: '红枣',
  });
  // Only the second SKU takes part.
  const picked = goods.map(
    (entry): ActivityGoods => ({
      ...entry,
      skus: entry.skus.map((sku, at) => ({
        ...sku,
        select: at === 1,
        ...(kind === 'FIXED_PRICE' && at === 1 && { inputValue: '19.9' }),
      })),
    }),
  );
  // Guards the setup: with a single SKU none would be ticked, and the test would no longer cover
  // goods that take part only partly.
  expect(picked[0]?.skus).toHaveLength(2);
  // For a fixed price the goods are cut down to the ticked SKUs, because `toForm` returns only
  // those; for the other kinds the unticked SKU must come back too.
  const form: ActivityForm = {
    ...emptyForm,
    ...own,
    name: '秋季满减',
    area: { id: OPERATOR, name: '京禾商贸朝阳运营中心' },
    badge: 'https://pictures.xiaohe.example/badge.png',
    desc: '两行\n说明',
    goods: kind === 'FIXED_PRICE' ? tickedOnly(picked) : picked,
    gifts: kind === 'EMIT_FREE_GIFT' ? gifts.map((gift) => ({ ...gift, inputValue: '10' })) : [],
    startDay: dayIn(0),
    endDay: dayIn(60),
    sources: 'ANDROID,H5',
  };
  // `toBody` expects a form without a fault, so this comes before sending.
  expect(faultIn(kind, form)).toBeUndefined();
  const id = await createActivity(toBody(kind, toolIds[kind], form));
  // Listening starts after the creation, so that what is recorded belongs to the loading.
  const asked = listenTo(platform, '/api/promotion/item');
  const stored = await loadActivity({ id, operatorId: OPERATOR });
  // The shop comes from the record: a link may name only the activity.
  expect(asked).toMatchObject([{ shopId: 20005 }]);
  // Covers the ticks, the prices in yuan, the quantities of gifts and the days in one comparison.
  expect(stored.form).toEqual(form);
  expect(stored.record).toMatchObject({ toolType: kind, flowingStatus: 0 });
});

/**
 * The price is in fen, so 100 is 1 yuan: a typed "1" is the dearest fixed price allowed, and
 * "1.01" is already too much.
 */
const sku = (select: boolean, inputValue?: string) => ({ id: 1, price: 100, select, inputValue });
const goodsWith = (...skus: ActivityGoods['skus']) => [
  { id: 1, name: '', minPrice: 1, maxPrice: 1, skus },
];
/**
 * Several values sit right on a limit: the gifts add up to 1 + 2 = 3, just what `perOrder` asks,
 * the fixed price equals the original one, and the activity ends on the day it starts.
 */
const complete: ActivityForm = {
  ...emptyForm,
  name: '活动',
  area: { id: 1, name: '' },
  desc: '说明',
  threshold: '100',
  goods: goodsWith(sku(true, '1')),
  deduction: '10',
  perOrder: '3',
  gifts: [
    { skuId: 1, name: '', price: 1, inputValue: '1' },
    { skuId: 2, name: '', price: 1, inputValue: '2' },
  ],
  startDay: '2027-01-05',
  endDay: '2027-01-05',
};

// Each change is laid over `complete`. "100.00" equals the threshold of 100 yuan and is refused,
// while "99.99" is 9999 fen against 10000 and passes. The deduction 0 and the empty text give
// different messages, as only the latter means that something typed was deleted.
test.each<[CampaignKind, Partial<ActivityForm>, string | undefined]>([
  ['PER_DEDUCTION', emptyForm, '请输入活动名称'],
  ['PER_DEDUCTION', {}, undefined],
  ['PER_DEDUCTION', { area: undefined }, '请选择参与活动区域'],
  ['PER_DEDUCTION', { desc: '' }, '请输入活动描述'],
  ['PER_DEDUCTION', { startDay: '' }, '请设置活动时间'],
  ['PER_DEDUCTION', { endDay: '' }, '请设置活动时间'],
  ['PER_DEDUCTION', { sources: '' }, '请选择用户来源'],
  ['EMIT_FREE_GIFT', { gifts: [] }, '请选择赠送商品'],
  ['PER_DEDUCTION', { deduction: 0 }, '扣减金额必须是大于0的数'],
  ['PER_DEDUCTION', { deduction: '' }, '请输入扣减金额'],
  ['PER_DEDUCTION', { deduction: '100.00' }, '扣减金额必须小于使用条件'],
  ['PER_DEDUCTION', { deduction: '99.99' }, undefined],
  ['PER_DEDUCTION', { goods: goodsWith(sku(false)) }, '请设置商品优惠'],
  ['FIXED_PRICE', { threshold: '', deduction: 0 }, undefined],
  ['FIXED_PRICE', { goods: goodsWith(sku(true, ''), sku(false)) }, '请输入金额'],
  ['FIXED_PRICE', { goods: goodsWith(sku(true, '0.')) }, '一口价金额必须大于0'],
  ['FIXED_PRICE', { goods: goodsWith(sku(true, '1.01')) }, '一口价不能高于原价'],
  ['EMIT_FREE_GIFT', {}, undefined],
  ['EMIT_FREE_GIFT', { threshold: '0' }, '请输入参与活动金额'],
  ['EMIT_FREE_GIFT', { perOrder: '4' }, '单笔订单可领取的赠品件数不能大于赠品个数'],
  ['EMIT_FREE_GIFT', { perOrder: '0' }, '请输入单笔订单可领取赠品数量'],
  ['EMIT_FREE_GIFT', { gifts: [{ skuId: 1, name: '', price: 1 }] }, '赠品数量必须大于0'],
])('%s with %j can be sent: %s', (kind, change, fault) => {
  expect(faultIn(kind, { ...complete, ...change })).toBe(fault);
});

// `toEqual` tells null from a missing field, so dropping one of the nulls from a body fails here.
test('an activity is sent with all that the platform wants, also where it is nothing', () => {
  const [startAt, expiredAt] = ['2027-01-05', '2027-01-05'].map(formatStringTime);
  const about = { name: '活动', desc: '说明', brandImage: '', toolId: 7, startAt, expiredAt };
  const none = { id: null, warmStartAt: null, displayName: null };
  const nobody = { memberTag: null, memberTagValue: null, memberGroup: null, memberLevel: null };
  const audience = { ...nobody, importKey: null, deviceSource: complete.sources };
  // The tree is taken out so that the flat fields can be compared whole; its conditions are
  // checked below.
  const { tree, ...reduction } = toBody('PER_DEDUCTION', 7, complete) as RuleTreeBody;
  expect(reduction).toEqual({
    ...{ ...about, ...none, warmEndAt: null, operatorId: null, subCode: null, code: 'deduction' },
    qualifications: [],
    extra: {
      ...{ ...audience, frontDisplay: false, couponType: null, useRemark: null },
      relativeMonths: null,
    },
  });
  // The conditions lie two levels deep, as `treeOf` wraps them in one "and" inside another. The
  // threshold of 100 yuan appears as 10000 fen.
  expect(
    tree.condition.children?.[0]?.children?.map(({ key, opKey, params }) => [key, opKey, params]),
  ).toEqual([
    ['operator.id', 'equals', { operatorIds: 1 }],
    ['sku.id', 'in_list', { entryMode: '1', skuIds: '1:1' }],
    ['sku.total.fee', '>=', { fee: 10000 }],
  ]);
  // The entry names no operator of its own, so the sub-activity takes 1 from the area.
  const sku = { productKeyType: 'SKU_ID', productKey: 1, operatorId: 1, extra: {} };
  expect(toBody('FIXED_PRICE', 7, complete)).toEqual({
    ...{ ...about, ...none, operatorId: 1, extra: { ...audience, entryMode: '1' } },
    subActivities: [{ ...sku, feeType: '1', discountType: 'FIXED_PRICE', discountValue: 100 }],
  });
});

// The record holds the key "1004:1" while the entry yields "1001:1": the same SKU sold by another
// operator must not be ticked.
test('a fixed price belongs to the goods of its operator, and what is missing stays empty', () => {
  const body = toBody('FIXED_PRICE', 1, { ...complete, area: { id: 1004, name: '' } });
  const record = { ...body, operatorId: 1004, createdAt: 0, extra: null } as never;
  const entry = { ...goodsWith(sku(false))[0], operatorId: 1001 } as ActivityGoods;
  expect(toForm(record, [entry], []).goods).toEqual([]);
  // An operator named by the goods themselves goes before that of the area.
  const ofOther = toBody('FIXED_PRICE', 1, {
    ...complete,
    goods: [{ ...entry, skus: [sku(true)] }],
  });
  expect(ofOther).toMatchObject({ operatorId: 1, subActivities: [{ operatorId: 1001 }] });
  // With neither a tree nor sub-activities there are no terms to read, so the fields fall back to
  // their empty values.
  expect(
    toForm({ name: '旧活动', operatorId: 1004, tree: null } as never, [entry], []),
  ).toMatchObject({
    threshold: '',
    deduction: 0,
    perOrder: '',
    sources: '',
  });
});

// An empty `subActivities` next to a tree must not make the record look like a fixed price, which
// would leave it without goods.
test('the kind tells which goods an activity has, whatever else comes along', () => {
  const body = toBody('PER_DEDUCTION', 1, { ...complete, area: { id: 1004, name: '' } });
  const record = { ...body, operatorId: 1004, toolType: 'PER_DEDUCTION', subActivities: [] };
  expect(toForm(record as never, complete.goods, []).goods).toEqual(complete.goods);
});
