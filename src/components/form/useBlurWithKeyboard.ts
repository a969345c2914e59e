import { type RefObject, useEffect } from 'react';
import { Keyboard } from 'react-native';

/** Leaves the field when the phone's back key takes its keyboard away: by itself it keeps the focus. */
export function useBlurWithKeyboard(field: RefObject<{ blur: () => void } | null>) {
  useEffect(() => {
    const hiding = Keyboard.addListener('keyboardDidHide', () => field.current?.blur());
    return () => hiding.remove();
  }, [field]);
}
