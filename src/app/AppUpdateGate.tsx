import { type ReactNode, useEffect, useState } from 'react';
import { type AppUpdate, addressOf } from '@/domain/update/appUpdate';
import { FULL_WIDTH, NewVersionModal } from '@/domain/update/NewVersionModal';
import { isOffered, letGo, putOff } from '@/domain/update/offer';
import { useUpdateDownload } from '@/domain/update/useUpdateDownload';
import { isNewerVersion } from '@/domain/update/version';
import { getAppVersionName } from '@/kernel/appInfo';
import { useCommonData } from '@/kernel/store';

/** Offers a new version of the app above whatever screen shows. */
export function AppUpdateGate({ children }: { children?: ReactNode }) {
  const appUpdate = useCommonData((data) => data.appUpdate);
  const [offer, setOffer] = useState<AppUpdate>();
  const [visible, setVisible] = useState(false);
  const isForced = offer?.forcedUpdate === true && endsWithUpdate(offer);
  const download = useUpdateDownload(offer, FULL_WIDTH[isForced ? 'forced' : 'optional']);
  // Once a download has begun, the answers to further checks are ignored.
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

  const isOver = !checks && !visible;
  useEffect(() => {
    if (isOver) letGo(appUpdate);
  }, [appUpdate, isOver]);

  async function close() {
    await putOff(offer);
    setVisible(false);
  }

  return (
    <>
      {children}
      <NewVersionModal
        visible={visible}
        content={offer?.desc}
        {...download}
        onSureBtnClick={() => {
          setChecks(false);
          download.onSureBtnClick();
        }}
        onCancelBtnClick={isForced ? undefined : close}
      />
    </>
  );
}

/**
 * True if the user can end a forced offer by updating. Without an address he can't, nor with a version
 * that isn't newer than his, which phones don't install: such an offer must not lock the app.
 */
function endsWithUpdate(offer: AppUpdate): boolean {
  const own = getAppVersionName();
  const isBehind = offer.version === own || isNewerVersion(own, offer.version);
  return addressOf(offer) !== undefined && !isBehind;
}
