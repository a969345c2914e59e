import { useEffect, useEffectEvent } from 'react';
import type { LoginAnswer } from '@/domain/session/api';
import { deviceEvents } from '@/kernel/events';
import { NavigationService } from '@/kernel/navigation';
import { EVENT_OPERATOR_SELECT_BIND_THIRD_LOGIN } from '../constants';
import { chooseOperatorRelation, findShop, logIn } from './buyerLogin';

const topLogin = () =>
  NavigationService.getRootState()?.routes.findLast(({ name }) => name === 'Login');

/**
 * Binds a social account and hands the answer to the login page below, which goes on. If there is none, as
 * the binding was opened by a link, the login goes on here.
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

/** Takes the answer of a binding, if this is the topmost login page. */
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
