import { useEffect, useRef } from 'react';
import { type ModalOperations, useModal } from '@/components/overlay/ModalProvider';
import { type StatedModalHandle, showStatedModal } from '@/components/overlay/statedModal';
import { toast } from '@/components/overlay/toast';
import { isGivenUp, reachesSocialApps } from '@/device/social';
import { getWho } from '@/domain/session/who';
import { isNative } from '@/kernel/platform';
import { obtainForShare } from './couponApi';
import { getIntegralAndToast, IntegralTaskCode } from './integral';
import { ShareAwardCoupons } from './ShareAwardCoupons';
import type { ShareContent } from './shareCards';
import { WechatSharePanel } from './WechatSharePanel';

/** Browsers have no app to share with, nor have builds without its SDK. */
export const canShare = isNative && reachesSocialApps;

/**
 * Lets people share a page of the app: `openShareModal` slides up the channels that their phone
 * has. Friends get the card for the mini program, where there is one.
 */
export function useShareModal(
  shareContent: ShareContent,
  shareContentForWechatMini?: ShareContent,
) {
  const modal = useModal();
  const panel = useRef<StatedModalHandle>(undefined);
  const isOpen = useRef(false);

  const hide = () => {
    isOpen.current = false;
    panel.current?.hide();
  };
  const destroy = () => {
    isOpen.current = false;
    panel.current?.destroy();
  };
  // The panel lies above all screens: it has to be removed with its own screen.
  useEffect(() => destroy, []);

  function openShareModal() {
    if (isOpen.current) return;
    isOpen.current = true;
    panel.current = showStatedModal({
      popup: true,
      maskClosable: true,
      animationType: 'slide-up',
      onClose: () => {
        isOpen.current = false;
      },
      content: (
        <WechatSharePanel
          shareContent={shareContent}
          shareContentForWechatMini={shareContentForWechatMini}
          onCancel={hide}
          onShareResult={(result, error) => {
            if (result?.success && shareContent.isGoodsShare) reward(modal);
            else if (error && !isGivenUp(error)) toast.fail('分享失败');
          }}
        />
      ),
    });
  }

  return { openShareModal, hide, destroy };
}

/** Whoever shares goods earns points, and sometimes coupons. */
async function reward(modal: ModalOperations) {
  const { role, shop } = getWho();
  if (role === 'guest') return;
  getIntegralAndToast(IntegralTaskCode.sharing);
  const grant = await obtainForShare().catch(() => null);
  if (grant?.result && role !== 'salesman' && shop === 'certified')
    modal.showMid({ content: <ShareAwardCoupons num={grant.num} onClose={modal.hide} /> });
}
