import { DeviceEventEmitter } from 'react-native';
import { ask } from './ask';
import { nativeModule } from './phone';
import { answerOf } from './standIns';

export type DownloadRequest = {
  url: string;
  /** Where the file goes, from the root of the external storage. */
  path: string;
  title: string;
  description: string;
  mimeType: string;
  mediaScannable: boolean;
  notification: boolean;
};

export type InstallRequest = {
  path: string;
  mimeType: string;
  /** The installer opens only for a package of this name that carries our own certificate. */
  packageName: string;
  sameCertificate: true;
};

export type Progress = { received: number; total: number };

/** The native side, over the system's download manager and package installer. */
type PackageModule = {
  /** Resolves with the path of the finished file. */
  download(request: DownloadRequest): Promise<string>;
  install(request: InstallRequest): Promise<void>;
};

const PROGRESS = 'packageDownloadProgress';
const SIZE = 40_000_000;
const STEPS = 20;

const standIn: PackageModule = {
  async download({ path }) {
    const plan = answerOf('download');
    for (let step = 1; step <= STEPS; step++) {
      await new Promise((resolve) => setTimeout(resolve, 150));
      const total = plan === 'unknown size' ? -1 : SIZE;
      DeviceEventEmitter.emit(PROGRESS, { received: (SIZE * step) / STEPS, total });
      if (plan === 'fail' && step === STEPS / 2) throw new Error('The connection was lost');
    }
    return path;
  },
  async install() {
    await ask({ title: '系统安装程序', message: '安装包已通过校验', choices: [], cancel: '完成' });
  },
};

const installer = nativeModule('AndroidPackageModule', standIn);

/** False where the build lacks the native side. */
export const canInstall = () => installer !== undefined;

/** Downloads a package in the background; the app can be used meanwhile. */
export async function downloadPackage(
  request: DownloadRequest,
  onProgress: (progress: Progress) => void,
): Promise<string> {
  if (!installer) throw new Error('Not supported');
  const subscription = DeviceEventEmitter.addListener(PROGRESS, onProgress);
  try {
    return await installer.download(request);
  } finally {
    subscription.remove();
  }
}

/** Checks the package and opens the system's installer with it. */
export async function installPackage(request: InstallRequest): Promise<void> {
  if (!installer) throw new Error('Not supported');
  await installer.install(request);
}
