import type { ReactNode } from 'react';
import { useEffect, useEffectEvent } from 'react';
import { BackHandler, type StyleProp, View, type ViewStyle } from 'react-native';

/** Remembers who has the focus and returns how to give it back: the browser's business. */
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
      // It stays a view of its own: coming and going it would move the native views in it.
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

type Dismissal = {
  /** Called by the phone's back key, by the browser's back button and by Escape. */
  onDismiss: (() => void) | undefined;
  /** False where the back key belongs to the screen beneath: then only Escape counts. */
  back?: boolean;
};

/** While `active`, the back key closes what the caller shows in place of the screen. */
export function useDismissal(active: boolean, { onDismiss, back = true }: Dismissal) {
  const dismiss = useEffectEvent(() => {
    onDismiss?.();
    return true;
  });
  useEffect(() => {
    if (!active || !back) return;
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => dismiss());
    return () => subscription.remove();
  }, [active, back]);
}
