import { useEffect, useRef } from 'react';
import { NavigationService } from '@/kernel/navigation';
import { askToLeave } from './askToLeave';
import { useHardwareBack } from './useHardwareBack';

/**
 * Asks before a page is left by the back key of the phone or the browser, or by its arrow, for which this
 * answers the handler. Forms do so by themselves: this is for what they don't know, and for questions that
 * tell what else leaving means. `onAsk` gets a promise that ends with the answer: what is being sent
 * meanwhile can wait for it.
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
  // An open question says what is no longer so.
  useEffect(() => () => asked.current?.close(), [isChanged, question]);
  useHardwareBack(back, isChanged);
  return back;
}
