/*
 * Checks which values `keepForm` writes to the storage, and that the function it returns removes
 * them again.
 */
import { INTERRUPTED_FORM } from '@/kernel/constants';
import { NavigationService } from '@/kernel/navigation';
import { appStorage } from '@/kernel/storage';
import { keepForm } from './interrupted';

test('what lies in the storage while a camera is open tells no number of a card', async () => {
  jest.spyOn(NavigationService, 'getCurrentNav').mockReturnValue({ name: 'YlqbAuth' } as never);
  // Dropped are texts made up wholly of 15 or more digits, spaced or ending in x. The barcode has
  // only 13, and the address merely contains 18.
  const values = {
    bankaccount: '6228480402564890018',
    grouped: '6228 4804 0256 4890 018',
    identity: '11010519491231002x',
    mobilephone: '13800000001',
    barcode: '6901234567892',
    photos: ['https://a.test/123456789012345678.jpg'],
  };
  const end = keepForm({ getValues: () => values }, 'photos');
  const kept = JSON.parse((await appStorage.get(INTERRUPTED_FORM)) ?? '');
  const { mobilephone, barcode, photos } = values;
  expect(kept.values).toEqual({ mobilephone, barcode, photos });
  end();
  expect(await appStorage.get(INTERRUPTED_FORM)).toBeFalsy();
});
