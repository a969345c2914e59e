import { useEffect } from 'react';
import { quietly } from '@/kernel/request';
import { store } from '@/kernel/store';
import { getBindType } from '../api';

/**
 * For pages that are nothing without a user, however a guest came there. An empty answer does not
 * make him one: the platform refuses him a call that is for users alone, and that leads to the
 * login and back.
 */
export function useNeedsLogin() {
  useEffect(() => {
    store.know('user').then((user) => {
      if (!user?.id) quietly(getBindType).catch(() => {});
    });
  }, []);
}
