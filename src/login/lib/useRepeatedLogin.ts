import { useEffect, useRef } from 'react';
import type { LoginAnswer } from '@/domain/session/api';
import { endSession } from '@/domain/session/session';
import { store } from '@/kernel/store';
import { logIn } from './buyerLogin';

/**
 * Logs in with what was `typed`. Codes and captchas serve once: where nothing but the user's shops
 * could not be loaded, the next try with the same values asks for them alone.
 */
export function useRepeatedLogin() {
  const accepted = useRef<{ typed: readonly unknown[]; answer: LoginAnswer }>(undefined);
  useEffect(
    () => () => {
      // He turns away instead, and has not come in by another way.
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
