import { NativeModules, Platform } from 'react-native';
import { settings } from '@/kernel/settings';

const underTest = process.env.NODE_ENV === 'test';

/** True on a phone: the libraries that reach into the system answer there. */
export const onPhone = Platform.OS !== 'web' && !underTest;

/** Whether stand-ins may answer for abilities that are missing; never in a shipped app. */
export const standInsAllowed = settings.standIns || underTest;

/** A native module of the app itself, when the build has it. */
export const nativeModule = <T extends object>(name: string): T | undefined =>
  (NativeModules as Record<string, T | undefined>)[name] ?? undefined;
