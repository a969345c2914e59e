/*
 * Checks when a supplier may create goods and what the phone's storage keeps of his shop. `start`
 * gives a fresh session and a platform with at most one shop record, after which the tests compare
 * the answer, the navigation calls and the stored values.
 */
import { initCommonDataConfigWithChannel } from '@/domain/storeItems';
import { NavigationService } from '@/kernel/navigation';
import { initSupplierNetWork } from '@/kernel/requestSetup';
import { appStorage } from '@/kernel/storage';
import { store } from '@/kernel/store';
import { startPlatform } from '../../../tests/support/startPlatform';
import { checkQualification } from './supplierShop';

const navigate = jest.spyOn(NavigationService, 'navigate').mockReturnValue();

/**
 * Without a mode the platform has no vendor record at all, which is a different case from a record
 * with an unknown mode.
 */
async function start(businessMode?: number) {
  initCommonDataConfigWithChannel(3, 'qrcode');
  store.forgetSession();
  navigate.mockClear();
  const platform = await startPlatform('supplier');
  platform.state.vendors.clear();
  if (businessMode !== undefined) platform.state.vendors.set(20005, { businessMode } as never);
  await initSupplierNetWork();
  return platform;
}

// Mode 0 is falsy but valid, and is kept as the truthy text '0'. Mode 7 lies just beyond the known
// 0 to 6.
test.each([
  [0, true, '0'],
  [7, false, null],
  [undefined, false, null],
])('a supplier of the business model %p may create goods: %p', async (mode, may, kept) => {
  // A mode left in storage would let `checkQualification` return true before it asks the platform.
  await appStorage.remove('businessMode');
  await start(mode);
  expect(await checkQualification()).toBe(may);
  expect(navigate.mock.calls).toEqual(may ? [] : [['AuthenticationInformation']]);
  expect(await appStorage.get('businessMode')).toBe(kept);
});

test('nobody is asked for papers because the platform does not answer', async () => {
  await appStorage.remove('businessMode');
  const { switches } = await start(1);
  switches.failing['shop/single'] = 500;
  expect(await checkQualification()).toBe(false);
  expect(navigate).not.toHaveBeenCalled();
  // The next check must succeed, so the failure may not be remembered as an answer.
  switches.failing = {};
  expect(await checkQualification()).toBe(true);
});

test('what the phone keeps follows the platform; an answer after the logout keeps nothing', async () => {
  const { state } = await start(1);
  await store.reload('supplierShop');
  expect(await appStorage.get('businessMode')).toBe('1');
  state.vendors.clear();
  await store.reload('supplierShop');
  expect(await appStorage.get('businessMode')).toBeNull();

  // Removed first, as a value written by the earlier reloads would hide what the late answer does.
  await appStorage.remove('CurrentSupplierId');
  // Not awaited yet, so that the session is forgotten while the answer is still under way.
  const late = store.reload('supplierShop');
  store.forgetSession();
  await late;
  expect(await appStorage.get('CurrentSupplierId')).toBeNull();
});
