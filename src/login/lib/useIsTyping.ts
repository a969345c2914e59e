import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';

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
