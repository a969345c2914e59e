import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import type { LoginAnswer } from '@/domain/session/userApi';
import { deviceEvents } from '@/kernel/events';
import { NavigationService } from '@/kernel/navigation';
import { EVENT_OPERATOR_SELECT_BIND_THIRD_LOGIN } from '../constants';
import { chooseOperatorRelation, type LoginPage } from './buyerLogin';

const loginsOf = (navigation: Pick<NavigationProp<ParamListBase>, 'getState'>) =>
  navigation.getState().routes.filter(({ name }) => name === 'Login');

/**
 * Ends the binding of a social account: the login screen below takes its answer and goes on.
 * Without one below (the binding was opened by its link) the login goes on from here.
 */
export function finishBinding(answer: LoginAnswer, page: LoginPage) {
  if (!loginsOf(page.navigation).length) {
    chooseOperatorRelation(answer, page);
    return;
  }
  deviceEvents.emit(EVENT_OPERATOR_SELECT_BIND_THIRD_LOGIN, answer);
  NavigationService.navigate('Login');
}

/** Of several login screens in the stack the uppermost goes on with the answer of a binding. */
export function useBindingAnswer(
  navigation: NavigationProp<ParamListBase>,
  routeKey: string,
  onAnswer: (answer: LoginAnswer) => unknown,
) {
  const take = useEffectEvent((answer: LoginAnswer) => {
    if (loginsOf(navigation).at(-1)?.key === routeKey) onAnswer(answer);
  });
  useEffect(() => {
    const listener = deviceEvents.addListener(EVENT_OPERATOR_SELECT_BIND_THIRD_LOGIN, (answer) =>
      take(answer),
    );
    return () => listener.remove();
  }, []);
}
