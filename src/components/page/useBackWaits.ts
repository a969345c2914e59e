import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { leave } from './leave';
import { useHardwareBack } from './useHardwareBack';

/**
 * The way back from a page that moves money: it stays shut until the answer is there, else nobody
 * learns what became of it.
 */
export function useBackWaits(navigation: NavigationProp<ParamListBase>, isSending: boolean) {
  const back = () => {
    if (!isSending) leave(navigation);
  };
  useHardwareBack(back, isSending);
  return back;
}
