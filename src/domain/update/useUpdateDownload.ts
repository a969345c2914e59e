import { useState } from 'react';
import { Linking } from 'react-native';
import { toast } from '@/components/overlay/toast';
import { canInstall } from '@/device/packageInstaller';
import { checkReadExternalStoragePermissions } from '@/kernel/permissions';
import { isAndroid, isIOS } from '@/kernel/platform';
import { type AppUpdate, addressOf, downloadUpdate, fractionOf, installUpdate } from './appUpdate';
import { FULL_WIDTH, INSTALL, UPDATE } from './NewVersionModal';

type Button = { label: string; fraction: number; file?: string };
const OFFER: Button = { label: UPDATE, fraction: 0 };

/** After this many failed downloads or installations, the phone's browser takes over. */
const PATIENCE = 2;

/**
 * What the main button of `NewVersionModal` does and shows: it downloads the version and installs
 * it, and offers it again after a failure. A build that can't do that, or has tried in vain, leaves it to
 * the phone's browser: nobody may be locked out by an update that is forced. On iOS it opens the store.
 */
export function useUpdateDownload(update: AppUpdate = {}, width: number = FULL_WIDTH.optional) {
  const [button, setButton] = useState(OFFER);
  const [failures, setFailures] = useState(0);
  const address = addressOf(update);
  const count = (hasWorked: boolean) => {
    if (!hasWorked) setFailures((before) => before + 1);
  };
  const isLoadedHere = isAndroid && canInstall() && failures < PATIENCE;

  async function start() {
    if (isIOS) Linking.openURL(address ?? '').catch(console.warn);
    else if (!address) tellFailure('The platform names no package');
    else if (!isLoadedHere) Linking.openURL(address).catch(tellFailure);
    else count(await download(address, update.version, setButton));
  }

  return {
    isLoadedHere,
    sureText: button.label,
    backgroundColorWidth: button.fraction * width,
    onSureBtnClick: () => void start(),
    onCompletedBtnClick: () => {
      if (button.file) install(button.file, setButton).then(count);
    },
  };
}

type Show = (button: Button) => void;

/** False when the package has not arrived, or can't be installed. */
async function download(address: string, version: string | undefined, show: Show) {
  show({ label: '准备下载', fraction: 0 });
  try {
    await new Promise((resolve) => setTimeout(resolve, 300));
    // The system's download manager does without the permission too.
    await checkReadExternalStoragePermissions();
    const file = await downloadUpdate(address, version, (progress) => {
      const fraction = fractionOf(progress);
      show({
        label: fraction === undefined ? '正在下载' : `${(fraction * 100).toFixed(1)}%`,
        fraction: fraction ?? 0,
      });
    });
    show({ label: INSTALL, fraction: 1, file });
    return await install(file, show);
  } catch (error) {
    show(OFFER);
    tellFailure(error);
    return false;
  }
}

function tellFailure(error: unknown) {
  console.warn(error);
  toast.fail('下载失败，请重试');
}

async function install(file: string, show: Show) {
  try {
    await installUpdate(file);
    return true;
  } catch (error) {
    console.warn(error);
    show(OFFER);
    toast.fail('安装包无法安装，请重新下载');
    return false;
  }
}
