import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';

/** In lower windows the keyboard leaves room for little more than a field. */
export const SHORT_WINDOW = 640;

/** True while the keyboard takes its part of the screen. */
export function useIsTyping() {
  const [isTyping, setIsTyping] = useState(false);
  useEffect(() => {
    const listeners = [
      Keyboard.addListener('keyboardDidShow', () => setIsTyping(true)),
      Keyboard.addListener('keyboardDidHide', () => setIsTyping(false)),
    ];
    return () => {
      for (const listener of listeners) listener.remove();
    };
  }, []);
  return isTyping;
}
