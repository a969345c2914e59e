import { useEffect } from 'react';
import { usePosition } from '@/domain/area/position';
import { useNetInfo } from '@/kernel/netInfo';
import { store } from '@/kernel/store';

/** An app that started without a network catches up as soon as there is one. */
export function useRecovery() {
  const { isConnected } = useNetInfo();
  const { loading, operatorId } = usePosition();

  useEffect(() => {
    if (!isConnected || loading || operatorId) return;
    Promise.all([store.reload('user'), store.reload('authUser')]).then(() =>
      store.set('changedPosition', { refreshId: Math.random() }),
    );
  }, [isConnected]);
}
