import { errorModal, showConfirmDialog } from '@/components/overlay/dialogs';
import { leave } from '@/components/page/leave';
import type { PurchaseStatus } from '@/domain/checkout/api';
import type { ScreenProps } from '@/kernel/routes';

/**
 * Tells the buyer why his order can't be placed, and lets him go back or, where that helps, choose
 * another address. Nothing shows once he has turned to another page: the way back renders anew.
 */
export function judgeCanBuy(
  status: PurchaseStatus | null | undefined,
  navigation: ScreenProps<'PreOrder'>['navigation'],
  chooseAddress: () => unknown,
) {
  const { canBuy, operation } = status ?? {};
  if (canBuy || !navigation.isFocused()) return;
  const content = status?.content || '该订单暂时无法提交，请稍后再试';
  const back = () => leave(navigation);
  if (operation === '0') {
    errorModal('提示', content, back, { okText: '返回', activeOk: true });
    return;
  }
  const change = () => navigation.isFocused() && chooseAddress();
  showConfirmDialog('提示', content, change, {
    okText: '切换地址',
    cancelText: '返回',
    onCancel: back,
    activeOk: true,
  });
}
