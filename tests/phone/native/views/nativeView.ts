import type { Box, Props, View } from '../renderer/view';

/** The behaviour of a kind of view, besides its layout. */
export type NativeView = {
  /** Called when its props are new or have changed. */
  update?: (view: View, before?: Props) => void;
  /** Called when it was laid out. */
  placed?: (view: View, before?: Box) => void;
  leave?: (view: View) => void;
  /** The commands that the app can send to it. */
  commands?: Record<string, (view: View, ...args: never[]) => void>;
};
