import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { leave } from './leave';
import { useHardwareBack } from './useHardwareBack';

/**
 * The back handler of a page that moves money: it does nothing until the answer is there, or the user
 * would not learn what became of his money.
 */
export function useBackWaits(navigation: NavigationProp<ParamListBase>, isSending: boolean) {
  const back = () => {
    if (!isSending) leave(navigation);
  };
  useHardwareBack(back, isSending);
  return back;
}
