import { useEffect, useEffectEvent } from 'react';
import type { LoginAnswer } from '@/domain/session/api';
import { deviceEvents } from '@/kernel/events';
import { NavigationService } from '@/kernel/navigation';
import { EVENT_OPERATOR_SELECT_BIND_THIRD_LOGIN } from '../constants';
import { chooseOperatorRelation, findShop, logIn } from './buyerLogin';

const topLogin = () =>
  NavigationService.getRootState()?.routes.findLast(({ name }) => name === 'Login');

/**
 * Binds a social account: the login screen below takes the answer and goes on. Without one below
 * (the binding was opened by its link) the login goes on from here.
 */
export async function bind(prove: () => Promise<LoginAnswer>): Promise<void> {
  let answer: LoginAnswer | undefined;
  await logIn(prove, {
    async goOn(given, run) {
      if (!topLogin()) return findShop(given, run);
      answer = given;
    },
  });
  if (!answer) return;
  NavigationService.navigate('Login');
  deviceEvents.emit(EVENT_OPERATOR_SELECT_BIND_THIRD_LOGIN, answer);
}

/** Of several login screens in the stack the uppermost goes on with the answer of a binding. */
export function useBindingAnswer(routeKey: string) {
  const take = useEffectEvent((answer: LoginAnswer) => {
    if (topLogin()?.key === routeKey) chooseOperatorRelation(answer);
  });
  useEffect(() => {
    const listener = deviceEvents.addListener(EVENT_OPERATOR_SELECT_BIND_THIRD_LOGIN, (answer) =>
      take(answer),
    );
    return () => listener.remove();
  }, []);
}
