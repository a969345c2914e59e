/*
 * Takes a bar code from the camera or from a text field and opens the goods found by it. Both ways
 * end in `find`, which chooses the target by whether a customer is being served. One of the two is
 * mounted at a time, and the button in the header switches between them.
 */
import { useState } from 'react';
import { Pressable } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { Header } from '@/components/page/Header';
import { SafePage } from '@/components/page/SafePage';
import { CameraScanner } from '@/components/scanner/CameraScanner';
import { themes } from '@/components/theme';
import { readCustomer } from '@/domain/session/customer';
import { NavigationService } from '@/kernel/navigation';
import type { ScreenProps } from '@/kernel/routes';
import { store } from '@/kernel/store';
import { BarcodeInputPanel } from '../components/BarcodeInputPanel';

/** Finds goods by their bar code: read by the camera, or typed. */
export default function ScanPage({ route: { params } }: ScreenProps<'ScanPage'>) {
  const [isTyping, setTyping] = useState(false);

  // `replace` takes this screen out of the history, so going back from the results doesn't lead to
  // the scanner again.
  function find(barcode: string) {
    // The user is read from the store when a code arrives, not at render, so the newest one
    // decides. Without a customer the code goes to the general search; with one, `buyerId` is
    // passed a second time as `customerId`.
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
      {isTyping ? (
        <BarcodeInputPanel getResult={({ data }) => find(data)} />
      ) : (
        <CameraScanner
          neverAskAgain={params.neverAskAgain}
          setNeverAskAgain={params.setNeverAskAgain}
          otherWay="可点右上角图标输入条码"
          onRead={find}
        />
      )}
    </SafePage>
  );
}
