import { useState } from 'react';
import { Linking } from 'react-native';
import { toast } from '@/components/overlay/toast';
import { checkReadExternalStoragePermissions } from '@/kernel/permissions';
import { isIOS } from '@/kernel/platform';
import { type AppUpdate, downloadUpdate, fractionOf, installUpdate } from './appUpdate';
import { FULL_WIDTH, INSTALL, UPDATE } from './NewVersionModal';

type Button = { label: string; fraction: number; file?: string };
const OFFER: Button = { label: UPDATE, fraction: 0 };

/**
 * What the main button of `NewVersionModal` does and shows: it downloads the version and installs
 * it, and offers it again after a failure. On iOS it opens the store.
 */
export function useUpdateDownload(update: AppUpdate = {}, width: number = FULL_WIDTH.optional) {
  const [button, setButton] = useState(OFFER);
  return {
    sureText: button.label,
    backgroundColorWidth: button.fraction * width,
    onSureBtnClick: () => {
      if (isIOS) Linking.openURL(update.storeUrl ?? '').catch(console.warn);
      else download(update, setButton);
    },
    onCompletedBtnClick: () => {
      if (button.file) install(button.file, setButton);
    },
  };
}

type Show = (button: Button) => void;

async function download(wanted: AppUpdate, show: Show) {
  show({ label: '准备下载', fraction: 0 });
  try {
    await new Promise((resolve) => setTimeout(resolve, 300));
    // The system's download manager does without the permission too.
    await checkReadExternalStoragePermissions();
    const file = await downloadUpdate(wanted, (progress) => {
      const fraction = fractionOf(progress);
      show({
        label: fraction === undefined ? '正在下载' : `${(fraction * 100).toFixed(1)}%`,
        fraction: fraction ?? 0,
      });
    });
    show({ label: INSTALL, fraction: 1, file });
    await install(file, show);
  } catch (error) {
    console.warn(error);
    show(OFFER);
    toast.fail('下载失败，请重试');
  }
}

async function install(file: string, show: Show) {
  try {
    await installUpdate(file);
  } catch (error) {
    console.warn(error);
    show(OFFER);
    toast.fail('安装包无法安装，请重新下载');
  }
}
