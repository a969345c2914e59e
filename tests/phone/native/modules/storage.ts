import { disk } from '../start';

type Done<T = unknown> = (errors: object[] | null, result?: T) => void;

/** Where the app keeps texts. AsyncStorageModule.java of @react-native-async-storage. */
export const RNCAsyncStorage = {
  multiGet: (keys: string[], done: Done<[string, string | null][]>) =>
    done(
      null,
      keys.map((key) => [key, disk.storage.get(key) ?? null]),
    ),
  multiSet(pairs: [string, string][], done: Done) {
    for (const [key, value] of pairs) {
      if (typeof value !== 'string') return done([{ message: `${key} is no text` }]);
      disk.storage.set(key, value);
    }
    done(null);
  },
  multiRemove(keys: string[], done: Done) {
    for (const key of keys) disk.storage.delete(key);
    done(null);
  },
  getAllKeys: (done: Done<string[]>) => done(null, [...disk.storage.keys()]),
  clear(done: Done) {
    disk.storage.clear();
    done(null);
  },
};
