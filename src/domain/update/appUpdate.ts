import { downloadPackage, installPackage, type Progress } from '@/device/packageInstaller';
import { isIOS } from '@/kernel/platform';
import { secured } from '@/kernel/url';
import { expo } from '../../../app.json';

/** The server's answer to the check for a new version; an empty record after a failed check. */
export type AppUpdate = {
  id?: number;
  isUpgradePop?: boolean;
  version?: string;
  desc?: string;
  forcedUpdate?: boolean;
  /** Page of the app in the iOS store. */
  storeUrl?: string;
  /** Installation package for Android. */
  pkgUrl?: string;
};

declare module '@/kernel/storeItems' {
  interface CommonItems {
    appUpdate: AppUpdate;
  }
}

const PACKAGE = expo.android.package;
const MIME_TYPE = 'application/vnd.android.package-archive';

/** Where the package of a version is kept, below the external storage. */
function packagePath(version = ''): string {
  const name = version.replace(/[^\w.-]/g, '');
  return `/Android/data/${PACKAGE}/${PACKAGE}_${name}.apk`;
}

/** Where the version can be had: on iOS in the store. Undefined where the platform names no place for it. */
export function addressOf({ storeUrl, pkgUrl }: AppUpdate): string | undefined {
  if (isIOS) return storeUrl || undefined;
  const address = secured(pkgUrl ?? '');
  return /^https:\/\//i.test(address) ? address : undefined;
}

/** Downloads the package and resolves with the path of the file. */
export async function downloadUpdate(
  url: string,
  version: string | undefined,
  onProgress: (progress: Progress) => void,
): Promise<string> {
  return downloadPackage(
    {
      url,
      path: packagePath(version),
      title: expo.name,
      description: '',
      mimeType: MIME_TYPE,
      mediaScannable: true,
      notification: true,
    },
    onProgress,
  );
}

/** Opens the system's installer, once the package has proved to be this app's own. */
export const installUpdate = (path: string): Promise<void> =>
  installPackage({ path, mimeType: MIME_TYPE, packageName: PACKAGE, sameCertificate: true });

/** The part that has arrived, 0 to 1; nothing while the whole size is not known. */
export function fractionOf({ received, total }: Progress): number | undefined {
  const fraction = received / total;
  return total > 0 && fraction >= 0 ? Math.min(fraction, 1) : undefined;
}
