import { errorModal, showConfirmDialog } from '@/components/overlay/dialogs';
import { leave } from '@/components/page/leave';
import { addressLine } from '@/domain/area/addressLine';
import { getAddressFromStorage } from '@/domain/area/area';
import type { OrderAddress, PurchaseStatus } from '@/domain/checkout/api';
import type { ScreenProps } from '@/kernel/routes';

/**
 * Tells the buyer why his order can't be placed, and lets him go back or, where that helps, choose another
 * address. Shows nothing if he has left for another page: the order is worked out again when he returns.
 */
export async function judgeCanBuy(
  status: PurchaseStatus | null | undefined,
  navigation: ScreenProps<'PreOrder'>['navigation'],
  address: OrderAddress | undefined,
  chooseAddress: () => unknown,
) {
  const { canBuy, operation } = status ?? {};
  if (canBuy) return;
  const place = await placeUnread(address);
  if (!navigation.isFocused()) return;
  const reason = status?.content || '该订单暂时无法提交，请稍后再试';
  const content = place ? `${reason}\n收货地址：${place}` : reason;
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

/** The order's address, unless the buyer was told of the stock in its area already. */
async function placeUnread(address: OrderAddress = {}) {
  const { city, region } = await getAddressFromStorage();
  if (address.city === city && address.region === region) return '';
  return addressLine(address);
}
