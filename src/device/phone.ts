import { NativeModules, Platform } from 'react-native';
import { settings } from '@/kernel/settings';

const underTest = process.env.NODE_ENV === 'test';

/** True on a phone, where native libraries work; false in a browser or a test. */
export const onPhone = Platform.OS !== 'web' && !underTest;

/** Whether stand-ins answer for missing abilities: in a browser or a test, never on a phone. */
export const standInsAllowed = !onPhone && (settings.standIns || underTest);

/** A native module of the app itself: the build's, else its stand-in where one may answer. */
export const nativeModule = <T extends object>(name: string, standIn?: T): T | undefined =>
  (NativeModules as Record<string, T | undefined>)[name] ?? (standInsAllowed ? standIn : undefined);
