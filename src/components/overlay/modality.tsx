import { type ReactNode, useEffect } from 'react';
import { AccessibilityInfo, BackHandler, type StyleProp, View, type ViewStyle } from 'react-native';

/** Remembers what has the focus, and returns how to give it back. Only browsers need it. */
export const holdFocus = (): (() => void) | undefined => undefined;

type InertProps = {
  inert: boolean;
  /** Moves the browser's focus into the dialog that it holds. */
  takesFocus?: boolean;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** A box whose content can be put out of reach of screen readers and the keyboard. */
export function Inert({ inert, style, children }: InertProps) {
  return (
    <View
      // Always a native view: if it came and went, the native views in it would move.
      collapsable={false}
      style={style}
      pointerEvents="box-none"
      accessibilityElementsHidden={inert}
      importantForAccessibility={inert ? 'no-hide-descendants' : 'auto'}
    >
      {children}
    </View>
  );
}

/** While dialogs are open, the back key asks the uppermost one to close in place of the screen. */
export function useBackKey(isCovered: boolean, dismissTop: () => boolean) {
  useEffect(() => {
    if (!isCovered) return;
    const subscription = BackHandler.addEventListener('hardwareBackPress', dismissTop);
    return () => subscription.remove();
  }, [isCovered, dismissTop]);
}

/** True in browsers, which go back without the page's help. */
export const goesBackByItself = false;

/** Offers the back key to a page while no dialog is open: `guard` returns true if it has handled the key. */
export function guardBackKey(guard: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', guard);
  return () => subscription.remove();
}

/** Reads out a dialog's heading or question as it opens. Browsers do so by themselves. */
export function useReadOut(words: ReactNode) {
  useEffect(() => {
    if (words && typeof words === 'string') AccessibilityInfo.announceForAccessibility(words);
  }, [words]);
}
