/*
 * Checks the plain functions behind the coverage screens against tables of cases: the badge of a
 * row, the query made from it, what an application lacks or sends, and how a partnership's mode
 * reads. The cases call the functions directly and send no request.
 */
import { type CoverageStatisticRow, statisticType } from '../api';
import { badgeOf } from './coverage';
import { type CoverForm, missingIn, toCoverBody, toCoverForm, toCoverQuery } from './coverForm';
import { modeText } from './partnerships';

const { country, province, region, provider } = statisticType;

// The third entry is the index of the list's state, 0 if left out. Status 3 has a badge under
// states 0 and 1 but not under 2; status 4 has no entry of its own and falls back to the same
// badge.
test.each<[string | undefined, Partial<CoverageStatisticRow>, state?: number]>([
  ['入驻中', { status: 0 }],
  ['已关联覆盖', { status: 1, statisticType: provider, isRel: true }],
  ['已入驻覆盖', { status: 1, statisticType: provider }],
  [undefined, { status: 1 }],
  ['可覆盖', { status: 2 }],
  ['一键覆盖', { status: 3 }],
  ['一键覆盖', { status: 3 }, 1],
  [undefined, { status: 3 }, 2],
  ['待处理', { status: -2 }],
  ['一键覆盖', { status: 4 }, 4],
  [undefined, { status: 3, statisticType: country }],
])('the badge reads %s for %j under state %j', (text, row, state = 0) => {
  const all = { statisticName: '山东省', statisticType: province, ...row };
  expect(badgeOf(all, state)?.text).toBe(text);
});

test.each([
  [{ statisticType: country }, { statisticType: 0, operatorId: '' }],
  [
    { statisticType: region, statisticId: 370200 },
    { statisticType: 2, statisticId: 370200, operatorId: '' },
  ],
  [
    { statisticType: provider, statisticId: 1116, vendorPartnershipId: 7 },
    { statisticType: 3, statisticId: '', operatorId: 1116, vendorPartnershipId: 7 },
  ],
])('%j is asked for with %j', (row, query) => {
  // The strict comparison tells a missing key from an undefined one: a country's query must lack
  // `statisticId` altogether, while `vendorPartnershipId` must be present even when undefined.
  expect(toCoverQuery(row)).toStrictEqual({ vendorPartnershipId: undefined, ...query });
});

/**
 * Deliberately not in numerical order, so that any sorting would show in `skuids`.
 */
const goods = [12, 11, 13].map((id) => ({ id, name: `${id}` }));
const filled: CoverForm = {
  cooperationMode: 1,
  logisticsMode: 1,
  orderMode: 2,
  feeRate: '5',
  applicantTel: '400-800-6688',
  goods,
};

test('fields that are out of sight are not sent; goods go in the order in which they were chosen', () => {
  expect(toCoverBody(filled, [1116])).toEqual({
    ...{ registrationChannel: 1, operatorIds: [1116], applicantTel: '400-800-6688' },
    ...{ cooperationMode: 1, feeRate: null, logisticsMode: 1, orderMode: null },
    skuids: '12_11_13',
  });
  const own = { ...filled, cooperationMode: 2, logisticsMode: 2 };
  expect(toCoverBody(own, [1116], 7)).toMatchObject({
    orderMode: 2,
    feeRate: '5',
    vendorPartnershipId: 7,
  });
  expect(toCoverBody(own, [1116])).not.toHaveProperty('goods');
});

// The changes are laid over a complete form. Where two things are lacking, as phone and goods in
// the fourth case, the earlier check decides the text.
test.each<[string | undefined, Partial<CoverForm>, number[]?]>([
  [undefined, {}],
  ['暂无可覆盖服务商', { goods: [] }, []],
  ['请选择门店配送模式', { logisticsMode: 2, orderMode: 0, applicantTel: '' }],
  ['请填写联系电话', { applicantTel: '', goods: [] }],
  ['请选择供货商品', { goods: [] }],
])('an application misses: %s', (text, changes, operatorIds = [1116]) => {
  expect(missingIn({ ...filled, ...changes }, operatorIds)).toBe(text);
});

test('a form begins with the last application, or with what is known of the supplier', () => {
  expect(toCoverForm({}, '13800000005')).toEqual({
    cooperationMode: 1,
    logisticsMode: 1,
    orderMode: 0,
    applicantTel: '13800000005',
    goods: [],
  });
  // A rate of 0 counts as a value and must become '0', not vanish.
  const last = { cooperationMode: 2, feeRate: 0, applicantTel: '010-1234', supplySkuInfos: goods };
  expect(toCoverForm(last, '13800000005')).toMatchObject({
    cooperationMode: 2,
    feeRate: '0',
    applicantTel: '010-1234',
    goods,
  });
});

test.each([
  ['服务费模式（5%）', 2, 5],
  ['服务费模式', 2, null],
  ['服务费模式', 2, ''],
  ['底价模式', 1, 5],
  ['底价模式', 9, 5],
])('%s is mode %j with %j per cent', (text, cooperationMode, feeRate) => {
  expect(modeText({ name: '', cooperationMode, feeRate })).toBe(text);
});
