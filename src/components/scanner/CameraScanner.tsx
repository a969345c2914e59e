import { useRef, useState } from 'react';
import { View } from 'react-native';
import { showConfirmDialog } from '@/components/overlay/dialogs';
import { showPermissionDesc } from '@/components/overlay/PermissionDescBanner';
import { toast } from '@/components/overlay/toast';
import { createStyle } from '@/components/theme';
import { hasPermission, requestPermissions } from '@/device/permissions';
import { openAppSettings } from '@/kernel/appInfo';
import { useOnShow } from '@/kernel/page';
import { isAndroid } from '@/kernel/platform';
import { useInFront } from '@/kernel/useInFront';
import { useOnAppReturn } from '@/kernel/useReturnToApp';
import { CodeScannerView } from './CodeScannerView';

type Refusal = {
  /** The camera has been refused before: the way to the settings is shown in place of the question. */
  neverAskAgain?: boolean;
  setNeverAskAgain?: (refused: true) => unknown;
  /** What the user can do without a camera, for the message after a refusal. */
  otherWay?: string;
};
type Props = Refusal & {
  /** Called once each time the page is shown, however long the camera sees the code. */
  onRead: (code: string) => unknown;
};

/**
 * Fills its place with a camera that reads a code. It asks for the permission by itself, at each
 * show of its page, and is off while another page lies over it.
 */
export function CameraScanner({ onRead, ...refusal }: Props) {
  const [isAllowed, setAllowed] = useState(false);
  const hasRead = useRef(false);

  useOnShow(() => {
    let isShown = true;
    hasRead.current = false;
    askForCamera(refusal, () => isShown).then((allowed) => isShown && setAllowed(allowed));
    return () => {
      isShown = false;
      setAllowed(false);
    };
  });

  // The user may have allowed the camera in the settings, and come back to this page.
  const isInFront = useInFront();
  useOnAppReturn(async () => {
    const allowed = !isAndroid || (await hasPermission(CAMERA));
    if (allowed && isInFront()) setAllowed(true);
  });

  function read({ data }: { data: string }) {
    if (hasRead.current || !data) return;
    hasRead.current = true;
    onRead(data);
  }

  return (
    <View style={styles.place}>
      {isAllowed ? (
        <CodeScannerView
          maskVisible
          maskSize={FRAME}
          iconSwitch
          flashIconStyle={styles.flash}
          captureAudio={false}
          onBarCodeRead={read}
        />
      ) : null}
    </View>
  );
}

const FRAME = { width: 260, height: 250, edgeWidth: 40, edgeHeight: 40 };
const CAMERA = 'android.permission.CAMERA';

async function askForCamera(
  { neverAskAgain, setNeverAskAgain, otherWay = '无法扫码' }: Refusal,
  isShown: () => boolean,
): Promise<boolean> {
  const tellRefusal = () => toast.info(`没有相机权限，${otherWay}`, 3);
  const offerSettings = () =>
    showConfirmDialog(
      '提示',
      '请在"设置-应用-小禾集-权限管理"中开启相机权限，开通后你可以使用拍照录像、扫一扫等功能。',
      openAppSettings,
      { okText: '设置', onCancel: tellRefusal },
    );
  if (!isAndroid || (await hasPermission(CAMERA))) return true;
  if (!isShown()) return false;
  if (neverAskAgain) {
    offerSettings();
    return false;
  }
  const hide = showPermissionDesc({
    title: '摄像头权限申请',
    content: '“小禾集”需要访问您的相机用于拍摄图片、扫一扫等功能',
  });
  // Time to read the explanation before the system's question covers it.
  await new Promise((resolve) => setTimeout(resolve, 300));
  const answer = isShown()
    ? await requestPermissions([CAMERA]).then(
        (answers) => answers[CAMERA],
        () => 'denied',
      )
    : 'denied';
  hide();
  if (answer === 'granted') return true;
  if (isShown()) {
    setNeverAskAgain?.(true);
    // If the camera was refused for good before, the system has shown no question: point to the settings.
    if (answer === 'never_ask_again') offerSettings();
    else tellRefusal();
  }
  return false;
}

const styles = createStyle({
  place: { flex: 1 },
  flash: { width: 30, height: 30 },
});
