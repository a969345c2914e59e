import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent } from 'react';
import { openAppSettings } from '@/kernel/appInfo';
import { deviceEvents } from '@/kernel/events';
import { appStorage } from '@/kernel/storage';
import { showConfirmDialog } from './dialogs';
import { type PermissionDesc, showPermissionDesc } from './PermissionDescBanner';

/** Kept as "true" once a permission was refused: from then on the system asks no more. */
const REJECTED_KEY = 'permissionsReject';
/** The code that comes with "PermissionsReject" when both camera and storage were refused. */
const CAMERA_AND_STORAGE = '14001';

const DESCS = {
  showWriteDesc: {
    title: '读写存储权限申请',
    content: '“小禾集”需要读写设备上的照片及文件用于读取/写入图片等功能',
  },
  showCameraDesc: {
    title: '摄像头/读写存储权限申请',
    content:
      '“小禾集”需要访问您的相机用于拍摄图片、扫一扫等功能以及需要读写设备上的照片及文件用于读取/写入图片等功能',
  },
} as const;

/**
 * For screens that take, pick or save pictures: says what a permission is for while the system
 * asks, and points to the settings after a refusal. `camera` replaces the words about the camera.
 */
export function usePermissionDesc(camera: PermissionDesc = DESCS.showCameraDesc) {
  const navigation = use(NavigationContext);
  // Screens further down in the stack listen too.
  const isInFront = useEffectEvent(() => navigation?.isFocused() ?? true);
  const cameraDesc = useEffectEvent(() => camera);
  useEffect(() => listen(isInFront, cameraDesc), []);
}

/** Returns how to stop. */
function listen(isInFront: () => boolean, cameraDesc: () => PermissionDesc) {
  let question = 0;
  let hide = () => {};
  const end = () => {
    question++;
    hide();
  };
  const show = async (desc: PermissionDesc) => {
    end();
    if (!isInFront()) return;
    const asked = question;
    const isRejected = (await appStorage.get(REJECTED_KEY)) === 'true';
    // The system may have its answer by now.
    if (!isRejected && asked === question) hide = showPermissionDesc(desc);
  };
  const listeners = [
    deviceEvents.addListener('showWriteDesc', () => show(DESCS.showWriteDesc)),
    deviceEvents.addListener('showCameraDesc', () => show(cameraDesc())),
    deviceEvents.addListener('hideDesc', end),
    deviceEvents.addListener('PermissionsReject', (code) => isInFront() && pointToSettings(code)),
  ];
  return () => {
    end();
    for (const listener of listeners) listener.remove();
  };
}

function pointToSettings(code: unknown) {
  const [missing, use] =
    code === CAMERA_AND_STORAGE ? ['相机和读写存储', '拍照录像、扫一扫'] : ['读写', '文件读写功能'];
  showConfirmDialog(
    '提示',
    `请在"设置-应用-小禾集-权限管理"中开启${missing}权限，开通后你可以使用${use}等功能。`,
    openAppSettings,
    { okText: '设置' },
  );
  appStorage.set(REJECTED_KEY, 'true');
}
