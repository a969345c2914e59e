import { goHome } from '@/kernel/homes';
import { Refusal } from '@/kernel/request';
import { ReloadNotice, type WayOn } from './NoNetwork';
import { useReconnect } from './useReconnect';

const HOME: WayOn = { text: '返回首页', onPress: goHome };

interface Props {
  /** What the load failed with: the server's own words are shown. */
  reason?: unknown;
  /** Where to go after a refusal; by default home. */
  wayOn?: WayOn;
  onReload: () => unknown;
}

/** In the place of what could not be loaded. It tries again when the network comes back. */
export function LoadFailure({ reason, wayOn = HOME, onReload }: Props) {
  const isConnected = useReconnect(onReload);
  // The platform has refused the call: its message says why, and the network is not to blame.
  if (reason instanceof Refusal)
    return (
      <ReloadNotice
        picture="no_data"
        title={reason.message}
        hint=""
        wayOn={wayOn}
        onReload={onReload}
      />
    );
  return (
    <ReloadNotice title={isConnected ? '内容加载失败' : '无法连接到网络'} onReload={onReload} />
  );
}
