import { type RefObject, useEffect } from 'react';
import { Keyboard } from 'react-native';

/** Takes the focus from a field when the phone's back key closes its keyboard: the field would keep it. */
export function useBlurWithKeyboard(field: RefObject<{ blur: () => void } | null>) {
  useEffect(() => {
    const hiding = Keyboard.addListener('keyboardDidHide', () => field.current?.blur());
    return () => hiding.remove();
  }, [field]);
}
