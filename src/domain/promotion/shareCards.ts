import type { ShareCard } from '@/device/social';
import type { Id } from '@/kernel/id';
import { settings } from '@/kernel/settings';

/** What is handed to a chat app: a web page, or a page of the platform's mini program. */
export type ShareContent = ShareCard & {
  /** Sharing goods earns points, and sometimes coupons. */
  isGoodsShare?: boolean;
};

export const DEFAULT_SHARE_DESC = '老板，快来看看新到的货源~';

type MiniProgramPage = { title: string; path: string; url: string; image?: string };

/** `miniprogramType` 2 opens the trial release, for platforms that are tested. */
export const miniProgramCard = (
  page: MiniProgramPage,
  more: { content?: string; miniprogramType?: 0 | 2 } = {},
): ShareContent => ({
  ...page,
  content: more.content || DEFAULT_SHARE_DESC,
  image: sharePicture(page.image, 'resize,w_400,h_400/quality,q_80/format,jpg'),
  shareType: 'miniProgram',
  userName: settings.miniProgram,
  miniprogramType: more.miniprogramType ?? 0,
});

/** Chat apps take small pictures only. */
function sharePicture(image: string | undefined, process: string): string {
  if (!image) return '';
  return `${image}${image.includes('?') ? '&' : '?'}x-oss-process=image/${process}`;
}

export type SharedGoods = {
  itemId: Id;
  operatorId?: Id;
  mainImage?: string;
  /** Describes the goods; without it, the card has a general text. */
  advertise?: string | null;
  titles: { webPage: string; miniProgram: string };
  /** The user who shares: people who register through the link are assigned to him. */
  sharer?: { id?: Id };
  /** What else the links carry, such as "&shareType=rch". */
  more?: string;
  miniprogramType?: 0 | 2;
};

/** The cards to share goods: a web page for "朋友圈", a page of the mini program for friends. */
export function goodsCards(goods: SharedGoods): {
  webPage: ShareContent;
  miniProgram: ShareContent;
} {
  const { itemId, operatorId, mainImage, advertise, titles, sharer, more = '' } = goods;
  const content = advertise || DEFAULT_SHARE_DESC;
  const sharedBy = `&shareUserId=${sharer?.id ?? ''}`;
  const page = `${settings.buyerUrl}/items/${itemId}?operatorId=${operatorId ?? ''}&isShare=1`;
  return {
    webPage: {
      title: titles.webPage,
      url: page + sharedBy + more,
      content,
      image: sharePicture(mainImage, 'resize,w_80,h_80'),
      isGoodsShare: true,
    },
    miniProgram: miniProgramCard(
      {
        title: titles.miniProgram,
        url: page + more,
        path: `/pages/Pagerouting/items?url=${itemId}&operatorId=${operatorId ?? ''}${sharedBy}${more}`,
        image: mainImage,
      },
      { content, miniprogramType: goods.miniprogramType },
    ),
  };
}
