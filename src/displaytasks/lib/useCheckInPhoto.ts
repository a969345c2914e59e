/*
 * Leads a check-in photo through consent, position, camera, stamp and upload, and gives the page
 * the state and handlers for it. take finds the address before it opens the camera; show then sets
 * the shot, so that the stamp gets drawn, and store captures that stamp and sets the proof. A
 * photo that arrives after a restart of the app joins at show. The handlers that start work pass
 * it to run.
 */
import { type RefObject, useEffect, useEffectEvent, useRef, useState } from 'react';
import type { View } from 'react-native';
import { follow, keepForm, takePhotosFor } from '@/components/form/interrupted';
import { showConfirmDialog } from '@/components/overlay/dialogs';
import { toast } from '@/components/overlay/toast';
import type { PickedFile } from '@/components/upload/pickedFile';
import { captureView } from '@/device/capture';
import type { PickerResponse } from '@/device/pictures';
import { LOCATION_CONSENT } from '@/domain/area/saveDeliverAddress';
import { openAppSettings } from '@/kernel/appInfo';
import { untellFailure } from '@/kernel/notify';
import { useOnHide } from '@/kernel/page';
import { serverNow } from '@/kernel/serverClock';
import { appStorage } from '@/kernel/storage';
import type { Run } from '@/kernel/useBusy';
import { useInFront } from '@/kernel/useInFront';
import { findAddress, type Proof, receivePhoto, storeProof, takePhoto } from './checkInPhoto';

const PHOTO = 'photo';
/** Where and when a photo is taken, before there is one. */
type Place = { address: string; at: number };
export type Shot = { photo: PickedFile; address: string; at: Date };

/** Takes the photo of a check-in, stamps it with place and time, and stores it. */
export function useCheckInPhoto(run: Run) {
  const [shot, setShot] = useState<Shot>();
  const [proof, setProof] = useState<Proof>();
  const [asksConsent, setAsksConsent] = useState(false);
  const stamp = useRef<View>(null);
  const isInFront = useInFront();
  const locating = useRef({ isOver: false, closeNote: () => {} });
  useOnHide(() => {
    locating.current.isOver = true;
    locating.current.closeNote();
  });

  async function locate() {
    // Each attempt has its own record, and the ref points to the newest. Hiding the page marks
    // that record as over and closes its note, so an address that comes later is dropped without a
    // message and no camera opens.
    const own = { isOver: false, closeNote: toast.loading('正在定位中', 0, undefined, false) };
    locating.current = own;
    const { address, isOff } = await findAddress().finally(own.closeNote);
    if (own.isOver) return undefined;
    if (isOff)
      showConfirmDialog(
        '相机与定位权限未开启',
        '未开启相机与定位使用权限请去设置界面开启',
        openAppSettings,
        { okText: '去开启' },
      );
    else if (!address) toast.info('没有找到您所在位置的地址，请稍后重试');
    return address;
  }

  async function store(photo: PickedFile) {
    await untilDrawn(stamp);
    const stored = await captureView(stamp.current)
      .then((picture) => storeProof(photo, picture))
      .catch((failure) => {
        console.log('check-in photo', failure);
        untellFailure(failure);
      });
    // A failure has become undefined above. The shot stays in that case, so storeAgain can repeat
    // stamping and upload without a new photo.
    if (stored) setProof(stored);
    else if (isInFront()) toast.info('照片上传失败，请点击“重新上传”');
  }

  async function show(photo: PickedFile, { address, at }: Place) {
    setShot({ photo, address, at: new Date(at) });
    await store(photo);
  }

  async function take() {
    // A failed read counts as no consent; only '1' goes on.
    const consent = await appStorage.get(LOCATION_CONSENT).catch(() => undefined);
    if (consent !== '1') return setAsksConsent(true);
    const address = await locate();
    if (!address) return;
    // This time is kept with the address in case the app ends while the camera is open. A photo
    // that returns normally gets the later time, read after it was taken.
    const place = { address, at: serverNow() };
    const photo = await takePhoto(keepForm({ getValues: () => place }, PHOTO));
    if (photo) await show(photo, { address, at: serverNow() });
  }

  // The effect below runs only on mount, but as an effect event this still uses the current run
  // and show.
  const goOn = useEffectEvent(async (picture: PickerResponse, place: Place) => {
    const photo = await receivePhoto(picture);
    if (photo) run(() => show(photo, place));
  });
  // The system may end the app while the camera is open, on some phones always: the photo arrives here then.
  useEffect(() => {
    let place: Place;
    const held = {
      getValues: () => ({}),
      getState: () => ({ isDirty: false }),
      restore: (values: object) => {
        place = values as Place;
      },
    };
    // place is read only when a picture arrives, so restore has to have filled it by then.
    const leave = follow(held);
    const end = takePhotosFor(held, PHOTO, (picture) => goOn(picture, place));
    return () => {
      leave();
      end?.();
    };
  }, []);

  return {
    shot,
    proof,
    stamp,
    asksConsent,
    take: () => run(take),
    storeAgain: () => shot && run(() => store(shot.photo)),
    forget() {
      setShot(undefined);
      setProof(undefined);
    },
    closeConsent: () => setAsksConsent(false),
    // take reads the stored consent again, so '1' has to be stored before this is called with
    // true, or the question comes back.
    answerConsent(hasAgreed: boolean) {
      setAsksConsent(false);
      if (hasAgreed) run(take);
    },
  };
}

/** The stamp is captured from the screen, so it has to be drawn: a restarted page may still be loading. */
async function untilDrawn(stamp: RefObject<View | null>) {
  // Waits at least once, even if the stamp is already there, and at most 100 times 100 ms, about
  // 10 seconds.
  let tries = 100;
  do await new Promise((done) => setTimeout(done, 100));
  while (!stamp.current && --tries);
}
