import { start } from './start';

/**
 * The phone, in points: as narrow as most Android phones, with Android 14, whose windows also lie behind the
 * clock and the navigation keys.
 */
export const device = {
  ...(start.isNarrow ? { width: 320, height: 568 } : { width: 360, height: 780 }),
  scale: 3,
  /** The owner has chosen large letters. */
  fontScale: 1.3,
  /** The height of the keyboard, without the navigation keys below it. */
  keyboard: 290,
  insets: { top: 32, right: 0, bottom: 24, left: 0 },
  system: { version: 34, release: '14', maker: 'maker', model: 'phone' },
} as const;
