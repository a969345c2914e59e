import { useEffect, useRef } from 'react';
import { endSession } from '@/domain/entry/session';
import type { LoginAnswer } from '@/domain/session/api';
import { store } from '@/kernel/store';
import { logIn } from './buyerLogin';

/**
 * Logs in with the `typed` values. Codes and captchas can be used only once: if only the list of shops
 * couldn't be loaded, the next try with the same values loads just that.
 */
export function useRepeatedLogin() {
  const accepted = useRef<{ typed: readonly unknown[]; answer: LoginAnswer }>(undefined);
  useEffect(
    () => () => {
      // The user leaves without trying again, and isn't logged in another way.
      if (accepted.current && !store.get('user')?.id) endSession();
    },
    [],
  );

  return async (typed: readonly unknown[], prove: () => Promise<LoginAnswer>) => {
    const last = accepted.current;
    let answer = last?.typed.every((part, at) => part === typed[at]) ? last.answer : undefined;
    accepted.current = undefined;
    const proveOnce = async () => {
      answer = answer ?? (await prove());
      return answer;
    };
    const end = await logIn(proveOnce, { canRepeat: true });
    if (end === 'again' && answer) accepted.current = { typed, answer };
    return end;
  };
}
