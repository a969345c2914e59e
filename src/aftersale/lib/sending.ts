import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { useRef } from 'react';
import { NavigationService } from '@/kernel/navigation';
import { untellFailure } from '@/kernel/notify';
import { quietly, Refusal } from '@/kernel/request';
import type { ClaimTab } from '../constants';

type Navigation = Pick<NavigationProp<ParamListBase>, 'isFocused' | 'getState'>;

/** A form that was sent gives way to the list of claims, if it is still in front. */
export function showClaims(navigation: Navigation, tab: ClaimTab) {
  if (!navigation.isFocused()) return;
  const isBelow = navigation.getState().routes.some(({ name }) => name === 'AfterSales');
  if (isBelow) NavigationService.navigate('AfterSales', { tab });
  else NavigationService.replace('AfterSales', { tab });
}

/**
 * Sends something that the platform must not get twice. Where no answer came, `hasArrived` asks it,
 * also before the next try: a slow call may have arrived since.
 */
export function useSendOnce(hasArrived: () => Promise<boolean>) {
  const isUnsure = useRef(false);
  return async (send: () => Promise<unknown>) => {
    if (isUnsure.current && (await hasArrived())) return;
    isUnsure.current = true;
    try {
      await send();
    } catch (failure) {
      if (failure instanceof Refusal) isUnsure.current = false;
      else if (await quietly(hasArrived).catch(() => false)) return untellFailure(failure);
      throw failure;
    }
  };
}
