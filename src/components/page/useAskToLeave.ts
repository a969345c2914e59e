import { useEffect, useRef } from 'react';
import { NavigationService } from '@/kernel/navigation';
import { askToLeave } from './askToLeave';
import { useHardwareBack } from './useHardwareBack';

/**
 * Asks before a page is left by the back key of the phone or the browser; the returned handler is for the
 * page's own back arrow. Forms ask by themselves: this is for other input, and for questions that tell what
 * else leaving means. `onAsk` gets a promise that ends with the answer, for which a running call can wait.
 */
export function useAskToLeave(
  isChanged: boolean,
  leave: () => unknown = NavigationService.pop,
  question?: string,
  onAsk?: (answer: ReturnType<typeof askToLeave>['answer']) => unknown,
) {
  const asked = useRef<ReturnType<typeof askToLeave>>(undefined);
  const back = () => {
    if (!isChanged) return leave();
    asked.current = askToLeave(leave, question);
    onAsk?.(asked.current.answer);
  };
  // An open question is no longer true then.
  useEffect(() => () => asked.current?.close(), [isChanged, question]);
  useHardwareBack(back, isChanged);
  return back;
}
