/*
 * Opens a delete question on one page, covers that page through a link, and goes back to it.
 */
import { expect, test } from './journey';

test('a question waits with its page while a link shows another one', async ({
  phone,
  platform: { state },
}) => {
  state.visitor = 20001;
  // Counted before the question opens, to prove at the end that cancelling has deleted nothing.
  const count = state.addresses.length;
  await phone.tap('同意');
  await phone.openLink('/address/manage');
  await phone.tap('删除');
  await phone.see('确定删除吗？');
  await phone.openLink('/items/100101?operatorId=1001');
  await phone.see('加入购物车');
  expect(await phone.read()).not.toContain('确定删除吗？');
  await phone.back();
  await phone.see('确定删除吗？');
  await phone.tap('取消');
  expect(state.addresses).toHaveLength(count);
});
