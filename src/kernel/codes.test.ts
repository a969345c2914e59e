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
  expect(readCodes(sent)).toEqual({
    status: -2,
    isMemberPrice: 1,
    valetId: 0,
    authenticationStatus: '1',
    goods: [{ supportReturn: 0, masterId: null, limitType: '', barcode: '0012' }],
    orderType: '团队订单',
  });
  expect(readCodes(null)).toBeNull();
});
