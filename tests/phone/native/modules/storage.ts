import { disk } from '../start';
import { soon } from '../tasks';

type Done = (errors: object[] | null, result?: unknown) => void;

/** Calls a native module's callback, always after the call itself has returned. */
const answer = (done: Done, result?: unknown) => soon(() => done(null, result));

/** The app's storage for texts. AsyncStorageModule.java of @react-native-async-storage. */
export const RNCAsyncStorage = {
  multiGet: (keys: string[], done: Done) =>
    answer(
      done,
      keys.map((key) => [key, disk.storage.get(key) ?? null]),
    ),
  multiSet(pairs: [string, string][], done: Done) {
    for (const [key, value] of pairs) {
      if (typeof value !== 'string') return done([{ message: `${key} is no text` }]);
      disk.storage.set(key, value);
    }
    answer(done);
  },
  multiRemove(keys: string[], done: Done) {
    for (const key of keys) disk.storage.delete(key);
    answer(done);
  },
  getAllKeys: (done: Done) => answer(done, [...disk.storage.keys()]),
  clear(done: Done) {
    disk.storage.clear();
    answer(done);
  },
};
