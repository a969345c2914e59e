import { useEffect, useEffectEvent, useRef } from 'react';
import { useNetInfo } from '@/kernel/netInfo';

/** Runs the task when the network comes back; tells whether it is there. */
export function useReconnect(task: () => unknown): boolean {
  const { isConnected } = useNetInfo();
  const wasConnected = useRef(isConnected);
  const run = useEffectEvent(task);
  useEffect(() => {
    if (isConnected && !wasConnected.current) run();
    wasConnected.current = isConnected;
  }, [isConnected]);
  return isConnected;
}
