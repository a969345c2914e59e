/*
 * Stores a set of flags, asks for the start route and compares it with the one expected.
 */
import { appStorage } from '@/kernel/storage';
import { entryFlag } from '@/start/lib/entry';
import { getStartRoute } from './startRoute';

// The text 'yes' counts as unset because Number('yes') is NaN. No flags may stay from one row to
// the next: the supplier flag of the fourth row would turn the fifth row's result into
// MainForSupplier.
test.each([
  [{}, 'Privacy'],
  [{ agreePrivacy: '0' }, 'Privacy'],
  [{ agreePrivacy: 'yes' }, 'Privacy'],
  [{ isLoginToSupplier: '1' }, 'Privacy'],
  [{ agreePrivacy: '1' }, 'MainForBusiness'],
  // The flag of this version is enough to skip the consent.
  [{ [entryFlag()]: '1' }, 'MainForBusiness'],
  [{ agreePrivacy: '1', isLoginToSupplier: '1' }, 'MainForSupplier'],
  [{ agreePrivacy: '1', isLoginToSupplier: '0' }, 'MainForBusiness'],
])('with %j stored the app starts on %s', async (stored, route) => {
  for (const [key, value] of Object.entries(stored)) await appStorage.set(key, value);
  expect(await getStartRoute()).toBe(route);
});
