import { type ReactElement, useEffect, useState } from 'react';
import { AppState } from 'react-native';
import { ReloadNotice } from '@/components/NoNetwork';
import { ask } from '@/device/ask';
import { watchNetwork } from '@/device/network';
import { openAppSettings } from '@/kernel/appInfo';
import { AGREE_PRIVACY } from '@/kernel/constants';
import { deviceEvents } from '@/kernel/events';
import { NetInfoProvider, netState } from '@/kernel/netInfo';
import { initJVerificationSdk } from '@/kernel/oneKeyLogin';
import { isNative } from '@/kernel/platform';
import { setAppState } from '@/kernel/push';
import { appStorage } from '@/kernel/storage';
import { renderRoot } from './root';

/** The root component. It lives as long as the process. */
export function App() {
  const [root, setRoot] = useState<ReactElement | 'failed'>();
  const [isConnected, setConnected] = useState(true);

  async function start() {
    setRoot(undefined);
    setRoot((await renderRoot().catch(() => null)) ?? 'failed');
  }

  useEffect(() => {
    netState.isNetConnected = true;
    start();
    startOneKeyLogin();
    const state = AppState.addEventListener('change', setAppState);
    const network = deviceEvents.addListener('androidNetworkStatusDidChange', (status) => {
      setConnected(status.isConnected);
      if (!status.isConnected) tellDisconnection();
    });
    if (isNative) watchNetwork();
    return () => {
      state.remove();
      network.remove();
    };
  }, []);

  return (
    <NetInfoProvider isConnected={isConnected}>
      {root === 'failed' ? <ReloadNotice title="应用加载失败" onReload={start} /> : root}
    </NetInfoProvider>
  );
}

async function startOneKeyLogin() {
  if (isNative && Number(await appStorage.get(AGREE_PRIVACY)) === 1) initJVerificationSdk();
}

async function tellDisconnection() {
  const question = {
    title: '提示',
    message: '请检查您的网络设置',
    choices: ['设置'],
    cancel: '取消',
  };
  if ((await ask(question)) === 0) openAppSettings();
}
