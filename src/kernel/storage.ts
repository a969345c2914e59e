import AsyncStorage from '@react-native-async-storage/async-storage';

/** The client's only persistent store: texts under text keys. An absent key reads as null. */
export const appStorage = {
  get: (key: string): Promise<string | null> => AsyncStorage.getItem(key),

  /** An absent value leaves the key without one: callers test what they read for truth. */
  set: (key: string, value: string | null | undefined): Promise<void> =>
    value == null ? AsyncStorage.removeItem(key) : AsyncStorage.setItem(key, String(value)),

  remove: (key: string): Promise<void> => AsyncStorage.removeItem(key),

  clearStorage: (): Promise<void> => AsyncStorage.clear(),
};
