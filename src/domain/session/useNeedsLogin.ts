import { NavigationContext } from '@react-navigation/native';
import { use, useEffect } from 'react';
import { unauthorized } from '@/kernel/requestSetup';
import { store } from '@/kernel/store';

/** For pages that are nothing without a user, however a guest came there: he logs in first. */
export function useNeedsLogin() {
  const navigation = use(NavigationContext);
  useEffect(() => {
    store.know('user').then((user) => {
      const isGuest = store.isKnown('user') && !user?.id;
      if (isGuest && navigation?.isFocused()) unauthorized(undefined, {}, { quiet: true });
    });
  }, [navigation]);
}
