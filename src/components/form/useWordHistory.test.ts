/*
 * Runs the hook against the storage it writes to and checks both what is stored and what the hook
 * returns. The cases share one key, and the words held in the module's memory outlive each of
 * them.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { appStorage } from '@/kernel/storage';
import { useWordHistory } from './useWordHistory';

const KEY = 'searchHistory';
const stored = async () => JSON.parse((await appStorage.get(KEY)) ?? '[]').join('');

/** Each letter is a word. */
test.each([
  ['', 'a', 'a'],
  ['abcdefghij', 'x', 'xabcdefghi'],
  ['abcdefghij', 'e', 'eabcdfghi'],
  ['abcdefghij', 'j', 'jabcdefghi'],
  ['abc', 'c', 'cab'],
])('after "%s", "%s" makes it "%s"', async (before, word, after) => {
  await appStorage.set(KEY, JSON.stringify([...before]));
  // With ten words stored, `addWord` keeps the first nine and only then filters: adding e to
  // abcdefghij leaves nine words, and j is gone.
  const { result } = renderHook(() => useWordHistory(KEY, 10));
  // Sent before the storage has told what it holds.
  act(() => result.current.addWord(word));
  await waitFor(async () => expect(await stored()).toBe(after));
  // Needs no wait of its own: `show` runs before `appStorage.set`.
  expect(result.current.words.join('')).toBe(after);
});

test('nonsense counts as nothing, and words can be cleared', async () => {
  await appStorage.set(KEY, '{"牛奶":1');
  const { result } = renderHook(() => useWordHistory(KEY));
  await waitFor(() => expect(result.current.words).toEqual([]));
  act(() => result.current.addWord('牛奶'));
  await waitFor(() => expect(result.current.words).toEqual(['牛奶']));
  act(() => result.current.clearWords());
  await waitFor(() => expect(result.current.words).toEqual([]));
  expect(await appStorage.get(KEY)).toBeNull();
});
