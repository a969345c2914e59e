import { start } from './start';

/**
 * The phone: as narrow as most Android phones are, with Android 14, whose windows reach below the
 * clock and the keys at the bottom. In points.
 */
export const device = {
  ...(start.isNarrow ? { width: 320, height: 568 } : { width: 360, height: 780 }),
  scale: 3,
  /** Its owner likes large letters. */
  fontScale: 1.3,
  /** As high as the keyboard is, above the keys. */
  keyboard: 290,
  insets: { top: 32, right: 0, bottom: 24, left: 0 },
  system: { version: 34, release: '14', maker: 'maker', model: 'phone' },
} as const;
