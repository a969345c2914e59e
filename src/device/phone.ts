import { NativeModules, Platform } from 'react-native';

/** True on a phone: the libraries that reach into the system answer there. */
export const onPhone = Platform.OS !== 'web' && !Platform.isTesting;

/** A native module of the app itself, when the build has it. */
export function nativeModule<T extends object>(name: string): T | undefined {
  return (NativeModules as Record<string, T | undefined>)[name] ?? undefined;
}
