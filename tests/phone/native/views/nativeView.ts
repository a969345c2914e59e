import type { Box, Props, View } from '../renderer/view';

/** What a kind of view does by itself, beside being laid out. */
export type NativeView = {
  /** Its props have come or changed. */
  update?: (view: View, before?: Props) => void;
  /** It has been laid out. */
  placed?: (view: View, before?: Box) => void;
  leave?: (view: View) => void;
  /** What the app can tell it to do. */
  commands?: Record<string, (view: View, ...args: never[]) => void>;
};
