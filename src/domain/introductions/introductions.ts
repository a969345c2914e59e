import { appPicture, iconPicture } from '@/kernel/pictureUrls';
import {
  BANNER_INTRODUCE,
  JXS_INTRODUCE,
  LUMO_INTRODUCE_PIC,
  PPF_INTRODUCE,
  VODODU_LONG,
  WANT_BUY_INTRODUCE,
} from './guestPictures';

/** A page that introduces something with one long picture. */
export type Introduction = { title: string; imgUrl: string };

/** The platform's own offers. `IntroductionActions` chooses a page's buttons by its title. */
export const introductions = {
  product: { title: '小禾集', imgUrl: LUMO_INTRODUCE_PIC },
  buying: { title: '我要采购', imgUrl: WANT_BUY_INTRODUCE },
  brandCooperation: { title: '品牌方合作', imgUrl: PPF_INTRODUCE },
  franchise: { title: '我要加盟', imgUrl: JXS_INTRODUCE },
  operatorPlatform: { title: '小禾集B2B/B运营服务平台', imgUrl: BANNER_INTRODUCE },
  brandEngine: { title: 'duvo', imgUrl: VODODU_LONG },
  crossBusinessShop: { title: '融采汇开店', imgUrl: appPicture('introduce-cross-business.png') },
  customWine: { title: '定制酒', imgUrl: iconPicture('qev/bespoke_wine_h5.jpg') },
} as const satisfies Record<string, Introduction>;
