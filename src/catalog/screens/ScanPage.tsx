import { useRef, useState } from 'react';
import { Pressable, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { showConfirmDialog } from '@/components/overlay/dialogs';
import { showPermissionDesc } from '@/components/overlay/PermissionDescBanner';
import { Header } from '@/components/page/Header';
import { SafePage } from '@/components/page/SafePage';
import { CodeScannerView } from '@/components/scanner/CodeScannerView';
import { createStyle, themes } from '@/components/theme';
import { hasPermission, requestPermissions } from '@/device/permissions';
import { readCustomer } from '@/domain/session/customer';
import { openAppSettings } from '@/kernel/appInfo';
import { NavigationService } from '@/kernel/navigation';
import { useOnShow } from '@/kernel/page';
import { isAndroid } from '@/kernel/platform';
import type { ScreenProps } from '@/kernel/routes';
import { store } from '@/kernel/store';
import { BarcodeInputPanel } from '../components/BarcodeInputPanel';

const CAMERA = 'android.permission.CAMERA';

/** Finds goods by their bar code: read by the camera, or typed. */
export default function ScanPage({ route: { params } }: ScreenProps<'ScanPage'>) {
  const [isTyping, setTyping] = useState(false);
  const [isAllowed, setAllowed] = useState(false);
  const hasLeft = useRef(false);

  useOnShow(() => {
    let isShown = true;
    askForCamera(params, () => isShown).then((allowed) => isShown && setAllowed(allowed));
    return () => {
      isShown = false;
      setAllowed(false);
    };
  });

  function find({ data: barcode }: { data: string }) {
    // The camera tells a code again and again.
    if (hasLeft.current || !barcode) return;
    hasLeft.current = true;
    const customer = readCustomer(params, store.get('user'));
    if (customer)
      NavigationService.replace('ShopGoodsList', {
        ...customer,
        customerId: customer.buyerId,
        barcode,
      });
    else NavigationService.replace('Search', { barcode });
  }

  return (
    <SafePage>
      <Header
        title={isTyping ? '输入条码' : '扫一扫'}
        rightContent={
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={isTyping ? '扫描条码' : '手动输入条码'}
            hitSlop={12}
            onPress={() => setTyping(!isTyping)}
          >
            <Icon
              type={isTyping ? 'ic-zorva-saoyisao' : 'auth-edit'}
              size={20}
              color={themes.$primaryColor}
            />
          </Pressable>
        }
      />
      {isTyping && <BarcodeInputPanel getResult={find} />}
      {!isTyping && isAllowed && (
        <View style={styles.camera}>
          <CodeScannerView
            maskVisible
            maskSize={SCAN_FRAME}
            iconSwitch
            flashIconStyle={styles.flash}
            captureAudio={false}
            onBarCodeRead={find}
          />
        </View>
      )}
    </SafePage>
  );
}

const SCAN_FRAME = { width: 260, height: 250, edgeWidth: 40, edgeHeight: 40 };

type Refusal = Pick<
  ScreenProps<'ScanPage'>['route']['params'],
  'neverAskAgain' | 'setNeverAskAgain'
>;

async function askForCamera(
  { neverAskAgain, setNeverAskAgain }: Refusal,
  isShown: () => boolean,
): Promise<boolean> {
  if (!isAndroid || (await hasPermission(CAMERA))) return true;
  if (!isShown()) return false;
  if (neverAskAgain) {
    showConfirmDialog(
      '提示',
      '请在"设置-应用-小禾集-权限管理"中开启相机权限，开通后你可以使用拍照录像、扫一扫等功能。',
      openAppSettings,
      { okText: '设置' },
    );
    return false;
  }
  const hide = showPermissionDesc({
    title: '摄像头权限申请',
    content: '“小禾集”需要访问您的相机用于拍摄图片、扫一扫等功能',
  });
  // It can be read before the system's own question lies over it.
  await new Promise((resolve) => setTimeout(resolve, 300));
  const isGranted =
    isShown() &&
    (await requestPermissions([CAMERA]).then(
      (answers) => answers[CAMERA] === 'granted',
      () => false,
    ));
  hide();
  if (!isGranted && isShown()) setNeverAskAgain?.(true);
  return isGranted;
}

const styles = createStyle({
  camera: { flex: 1 },
  flash: { width: 30, height: 30 },
});
