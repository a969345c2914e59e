import { type ReactNode, useEffect, useState } from 'react';
import { Linking } from 'react-native';
import { toast } from '@/components/overlay/toast';
import {
  type AppUpdate,
  downloadUpdate,
  fractionOf,
  installUpdate,
} from '@/domain/update/appUpdate';
import { FULL_WIDTH, INSTALL, NewVersionModal, UPDATE } from '@/domain/update/NewVersionModal';
import { checkReadExternalStoragePermissions } from '@/kernel/permissions';
import { isIOS } from '@/kernel/platform';
import { appStorage } from '@/kernel/storage';
import { useCommonData } from '@/kernel/store';

const PUT_OFF_VERSION = 'appUpdateCancelVersion';

type Button = { label: string; fraction: number; file?: string };
const OFFER: Button = { label: UPDATE, fraction: 0 };

/** Offers a new version of the app above whatever screen shows. */
export function AppUpdateGate({ children }: { children?: ReactNode }) {
  const appUpdate = useCommonData((data) => data.appUpdate);
  const [offer, setOffer] = useState<AppUpdate>();
  const [visible, setVisible] = useState(false);
  const [button, setButton] = useState(OFFER);
  // A download that has begun answers no further check.
  const [checks, setChecks] = useState(true);

  useEffect(() => {
    if (!checks) return;
    let current = true;
    isOffered(appUpdate).then((offered) => {
      if (!offered || !current) return;
      setOffer(appUpdate);
      setVisible(true);
    });
    return () => {
      current = false;
    };
  }, [appUpdate, checks]);

  const isForced = offer?.forcedUpdate === true;

  async function putOff() {
    await appStorage.set(PUT_OFF_VERSION, offer?.version);
    setVisible(false);
  }

  async function install(file: string) {
    try {
      await installUpdate(file);
    } catch (error) {
      console.warn(error);
      setButton(OFFER);
      toast.fail('安装包无法安装，请重新下载');
    }
  }

  async function download(wanted: AppUpdate) {
    setButton({ label: '准备下载', fraction: 0 });
    try {
      await new Promise((resolve) => setTimeout(resolve, 300));
      // The system's download manager does without the permission too.
      await checkReadExternalStoragePermissions();
      const file = await downloadUpdate(wanted, (progress) => {
        const fraction = fractionOf(progress);
        setButton({
          label: fraction === undefined ? '正在下载' : `${(fraction * 100).toFixed(1)}%`,
          fraction: fraction ?? 0,
        });
      });
      setButton({ label: INSTALL, fraction: 1, file });
      await install(file);
    } catch (error) {
      console.warn(error);
      setButton(OFFER);
      toast.fail('下载失败，请重试');
    }
  }

  function update() {
    setChecks(false);
    if (isIOS) Linking.openURL(offer?.storeUrl ?? '').catch(console.warn);
    else download(offer ?? {});
  }

  return (
    <>
      {children}
      <NewVersionModal
        visible={visible}
        content={offer?.desc}
        sureText={button.label}
        backgroundColorWidth={button.fraction * FULL_WIDTH[isForced ? 'forced' : 'optional']}
        onSureBtnClick={update}
        onCompletedBtnClick={() => button.file && install(button.file)}
        onCancelBtnClick={isForced ? undefined : putOff}
      />
    </>
  );
}

/** A version that was put off is not offered again, unless the platform now insists on it. */
async function isOffered(update?: AppUpdate): Promise<boolean> {
  if (!update?.isUpgradePop) return false;
  return !!update.forcedUpdate || (await appStorage.get(PUT_OFF_VERSION)) !== update.version;
}
