import { createContext, type ReactNode, useContext, useEffect, useState } from 'react';
import { isNative } from './platform';

/** For code outside the components, though none reads it; true from the moment that the app is there. */
export const netState = { isNetConnected: false };

const NetInfoContext = createContext({ isConnected: true });

type ProviderProps = { isConnected: boolean; children?: ReactNode };

export function NetInfoProvider({ isConnected, children }: ProviderProps) {
  return <NetInfoContext value={{ isConnected }}>{children}</NetInfoContext>;
}

/**
 * The network as one screen sees it. A screen that opens without a network asks for the offline
 * page, until it has once been drawn with one; after that it keeps its content.
 */
export function useNetInfo(_screen?: string) {
  const { isConnected } = useContext(NetInfoContext);
  const [isFirstEntry, setFirstEntry] = useState(true);
  const [canWeRefreshIt, setRefreshStatus] = useState(false);
  const entered = () => setFirstEntry(false);
  useEffect(() => {
    if (isConnected) setFirstEntry(false);
  }, [isConnected]);
  return {
    isConnected,
    showNoNetwork: isNative && !isConnected && isFirstEntry,
    canWeRefreshIt,
    isFirstEntry,
    entered,
    setRefreshStatus,
  };
}
