/*
 * Checks how a choice of attribute values leads to one SKU: which values stay open, when the SKU
 * is found, and what a tap does to the choice. The tests share two attributes and three SKUs,
 * whose missing fourth combination, blue with "1", makes values close.
 */
import type { AttributeGroup } from '@/domain/goods/types';
import { type Choice, choose, findChosen, openValues } from './skuChoice';

const groups = Object.entries({ 颜色: ['红', '蓝'], 规格: ['1', '12瓶'] }).map(
  ([attrKey, values]): AttributeGroup => ({
    attrKey,
    skuAttributes: values.map((attrVal) => ({ attrKey, attrVal })),
  }),
);
const sku = (颜色: string, 规格: string) => ({
  attributes: Object.entries({ 颜色, 规格 }).map(([attrKey, attrVal]) => ({ attrKey, attrVal })),
});
const all = [sku('红', '1'), sku('红', '12瓶'), sku('蓝', '12瓶')];

// A value is measured against the choices in the other groups, not its own: with red and "1"
// chosen, "12瓶" stays open because red has it.
test.each<[Choice, string[]]>([
  [{}, ['颜色:红', '颜色:蓝', '规格:1', '规格:12瓶']],
  [{ 颜色: '红', 规格: '12瓶' }, ['颜色:红', '颜色:蓝', '规格:1', '规格:12瓶']],
  // No blue SKU has the value "1": "12瓶" only begins like it.
  [{ 颜色: '红', 规格: '1' }, ['颜色:红', '规格:1', '规格:12瓶']],
  [{ 颜色: '蓝' }, ['颜色:红', '颜色:蓝', '规格:12瓶']],
])('with %p chosen, %p are open', (choice, open) => {
  expect(openValues(groups, choice, all)).toEqual(open);
});

test('a SKU is found once every attribute is chosen', () => {
  expect(findChosen(groups, { 颜色: '蓝' }, all)).toBeUndefined();
  // Complete, but no SKU has this pair.
  expect(findChosen(groups, { 颜色: '蓝', 规格: '1' }, all)).toBeUndefined();
  expect(findChosen(groups, { 颜色: '蓝', 规格: '12瓶' }, all)).toBe(all[2]);
});

test('a chosen value stays, but gives way where it closes others', () => {
  const tap = (attrKey: string, attrVal: string, choice: Choice, skus = all) =>
    choose({ attrKey, attrVal }, groups, choice, skus);
  expect(tap('颜色', '蓝', { 颜色: '红', 规格: '12瓶' })).toEqual({ 颜色: '蓝', 规格: '12瓶' });
  expect(tap('规格', '12瓶', { 颜色: '红', 规格: '12瓶' })).toEqual({ 颜色: '红', 规格: '12瓶' });
  // Two SKUs without a common value: taps on chosen values remove them, so that both can be chosen.
  const apart = [sku('红', '1'), sku('蓝', '12瓶')];
  // The inner tap runs first and releases red, which closed blue; the outer one then releases "1".
  const released = tap('规格', '1', tap('颜色', '红', { 颜色: '红', 规格: '1' }, apart), apart);
  expect(released).toEqual({});
});
