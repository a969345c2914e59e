import { socialModule } from '@/device/social';
import { formatPrice } from '@/kernel/format';
import { miniProgramCard } from './shareCards';

/** An offer with its page in the mini program. */
export type SharedOffer = {
  /** Goods and what is special: "可乐 活动价:". */
  name: string;
  /** Fen. */
  price: number;
  mainImage?: string;
  path: string;
  /** The environment's id: only a production platform leads to the released mini program. */
  evnID?: string;
};

/** Hands an offer to WeChat, where the user chooses the friend who is to join. */
export async function shareToWechat({ name, price, mainImage, path, evnID }: SharedOffer) {
  const title = `${name}  ¥${formatPrice(price)}`;
  const miniprogramType = evnID === 'production' ? 0 : 2;
  const page = { title, path, url: path, image: mainImage };
  try {
    const card = { ...miniProgramCard(page, { miniprogramType }), channel: 'wechat' };
    console.log('shared', await socialModule?.share(card));
  } catch (error) {
    console.log('not shared', error);
  }
}
