import { useEffect } from 'react';
import { usePosition } from '@/domain/area/position';
import { useNetInfo } from '@/kernel/netInfo';
import { useCommonData } from '@/kernel/store';

/** An app that started without a network catches up as soon as there is one. */
export function useRecovery() {
  const { isConnected } = useNetInfo();
  const { loading, operatorId } = usePosition();
  const refresh = useCommonData((data) => data.refresh);

  useEffect(() => {
    if (!isConnected || loading || operatorId) return;
    refresh(['user', 'authUser']).then(() =>
      refresh('changedPosition', { refreshId: Math.random() }),
    );
  }, [isConnected]);
}
