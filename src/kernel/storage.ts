import AsyncStorage from '@react-native-async-storage/async-storage';

/** Values that a full phone couldn't store: callers still read them until the app is closed. */
const unsaved = new Map<string, string | null>();

async function write(key: string, value: string | null): Promise<void> {
  try {
    await (value === null ? AsyncStorage.removeItem(key) : AsyncStorage.setItem(key, value));
    unsaved.delete(key);
  } catch {
    unsaved.set(key, value);
    // The next start would find what was there before, such as another user's shop.
    if (value !== null) await AsyncStorage.removeItem(key).catch(() => {});
  }
}

/** The client's only persistent store: texts under text keys. An absent key reads as null. */
export const appStorage = {
  async get(key: string): Promise<string | null> {
    const kept = unsaved.get(key);
    return kept === undefined ? AsyncStorage.getItem(key).catch(() => null) : kept;
  },

  /** An absent value removes the key: stored as the text "null", it would read as a value. */
  set: (key: string, value: string | null | undefined): Promise<void> =>
    write(key, value == null ? null : String(value)),

  remove: (key: string): Promise<void> => write(key, null),

  async clearStorage(): Promise<void> {
    unsaved.clear();
    await AsyncStorage.clear();
  },
};
