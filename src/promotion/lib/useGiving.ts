import { toast } from '@/components/overlay/toast';
import { reachesSocialApps, socialModule } from '@/device/social';
import { miniProgramCard } from '@/domain/promotion/shareCards';
import type { OperatorInfo } from '@/domain/session/api';
import { readOperatorInfo } from '@/domain/session/operatorInfo';
import { NavigationService } from '@/kernel/navigation';
import { settings } from '@/kernel/settings';
import { store } from '@/kernel/store';
import { escapeInLink } from '@/kernel/url';
import { useSubmit } from '@/kernel/useSubmit';
import type { GiftOrder } from '../giftApi';

type Sender = Partial<Pick<OperatorInfo, 'sellerId' | 'salesmanTel'>> & {
  operatorName?: string | null;
  shopName?: string | null;
};

const NAME_LENGTH = 12;

/** The card for a chat in WeChat, which opens the page where receivers claim their gift. */
export function giftCard({ orderId, skuInfo }: GiftOrder, from: Sender) {
  const name = skuInfo?.item?.name ?? '';
  const short = name.length > NAME_LENGTH ? `${name.slice(0, NAME_LENGTH)}...` : name;
  const path =
    `/discount/marketActivity/giftActivity/giftDetail/index?giftOrderId=${orderId}` +
    `&operatorId=${from.sellerId ?? ''}&type=share` +
    `&sellerName=${escapeInLink(from.operatorName)}` +
    `&salesManTels=${escapeInLink(from.salesmanTel)}&shopName=${escapeInLink(from.shopName)}`;
  const page = {
    title: `您有礼品 "${short}" , 请点击领取`,
    path,
    url: `${settings.buyerUrl}/items/${orderId}?operatorId=${from.sellerId ?? ''}&isShare=1`,
    image: skuInfo?.image,
  };
  return { ...miniProgramCard(page, { content: '请点击领取' }), channel: 'wechat' };
}

/** Shares the card. Resolves with false after a failure, which the user was told. */
export async function shareGift(gift: GiftOrder): Promise<boolean> {
  const { operatorName, shopName } = store.get('authUser') ?? {};
  try {
    const card = giftCard(gift, { ...(await readOperatorInfo()), operatorName, shopName });
    if ((await socialModule?.share(card))?.success) return true;
  } catch (error) {
    console.log('not shared', error);
  }
  toast.info('分享失败,请检查网络和微信是否安装');
  return false;
}

/** Once the receivers are saved, a gift can only be shared, which not every phone can do. */
export const canGive = ({ isSend, isFinish }: GiftOrder) =>
  !isFinish && (!isSend || reachesSocialApps);

/** The action of the button "赠送": first the receivers are entered, then the card is shared. */
export const useGiving = () =>
  useSubmit(async (gift: GiftOrder) => {
    if (gift.isSend) await shareGift(gift);
    else NavigationService.navigate('SendGifts', { giftOrderId: gift.orderId });
  });
