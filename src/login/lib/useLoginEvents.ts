import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { deviceEvents } from '@/kernel/events';
import type { LoginAnswer, OperatorRelation } from '@/kernel/userApi';
import { EVENT_OPERATOR_SELECT, EVENT_OPERATOR_SELECT_BIND_THIRD_LOGIN } from '../constants';
import { chooseOperatorRelation, type LoginPage, switchOperatorRelation } from './buyerLogin';

/**
 * Takes what other screens bring back to the login screen below them: the chosen shop, or the
 * answer of a binding. Of several login screens in the stack the uppermost goes on with it.
 */
export function useLoginEvents(
  navigation: NavigationProp<ParamListBase>,
  routeKey: string,
  page: LoginPage,
) {
  const isUppermost = () =>
    navigation.getState().routes.findLast(({ name }) => name === 'Login')?.key === routeKey;
  const onChoice = useEffectEvent((relation: OperatorRelation) => {
    if (isUppermost()) switchOperatorRelation(relation, page);
  });
  const onBound = useEffectEvent((answer: LoginAnswer) => {
    if (isUppermost()) chooseOperatorRelation(answer, page);
  });

  useEffect(() => {
    const listeners = [
      deviceEvents.addListener(EVENT_OPERATOR_SELECT, (relation) => onChoice(relation)),
      deviceEvents.addListener(EVENT_OPERATOR_SELECT_BIND_THIRD_LOGIN, (answer) => onBound(answer)),
    ];
    return () => {
      for (const listener of listeners) listener.remove();
    };
  }, []);
}
