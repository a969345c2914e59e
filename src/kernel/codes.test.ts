/*
 * Pins down how `readCodes` unifies codes by field name and treats nulls.
 */
import { readCodes } from './codes';

test('codes have one form, whichever the platform has written', () => {
  const sent = {
    status: '-2',
    isMemberPrice: 1,
    valetId: '0',
    authenticationStatus: 1,
    goods: [{ supportReturn: '0', masterId: null, limitType: '', barcode: '0012' }],
    orderType: '团队订单',
  };
  // The barcode keeps its zeros, as its name is not listed; the empty `limitType` and the worded
  // `orderType` stay because they aren't digits.
  expect(readCodes(sent)).toEqual({
    status: -2,
    isMemberPrice: 1,
    valetId: 0,
    authenticationStatus: '1',
    goods: [{ supportReturn: 0, limitType: '', barcode: '0012' }],
    orderType: '团队订单',
  });
  expect(readCodes(null)).toBeNull();
});

test('what a record does not know is never null, unless it goes back as it came', () => {
  // A function, since `readCodes` changes its argument in place.
  const answer = () => ({ name: null, tags: [null, 'a', { id: null }], status: '1' });
  expect(readCodes(answer())).toStrictEqual({
    tags: [null, 'a', {}],
    status: 1,
  });
  expect(readCodes(answer(), true)).toStrictEqual({ ...answer(), status: 1 });
});
