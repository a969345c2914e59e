import { DeviceEventEmitter, Platform } from 'react-native';
import { standInsAllowed } from './phone';

const EVENT = 'androidNetworkStatusDidChange';

const tell = (isConnected: boolean) => DeviceEventEmitter.emit(EVENT, { isConnected });

let watching = false;

/**
 * Tells of every change of the network as the device event "androidNetworkStatusDidChange"
 * {`isConnected`}, and at the start if there is no network.
 */
export async function watchNetwork(): Promise<void> {
  if (watching) return;
  watching = true;
  if (Platform.OS === 'web') {
    globalThis.addEventListener?.('online', () => tell(true));
    globalThis.addEventListener?.('offline', () => tell(false));
    if (globalThis.navigator?.onLine === false) tell(false);
    return;
  }
  const { default: NetInfo } = await import('@react-native-community/netinfo');
  let connected = true;
  NetInfo.addEventListener(({ isConnected }) => {
    // As long as the state is unknown (null), nothing is reported as lost.
    const now = isConnected !== false;
    if (now !== connected) tell(now);
    connected = now;
  });
}

/** For the developer panel and tests: the network is lost or found. */
export function pretendNetwork(isConnected: boolean) {
  if (standInsAllowed) tell(isConnected);
}
