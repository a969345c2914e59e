import {
  BANNER_INTRODUCE,
  bannerBrand1,
  bannerBrand2,
  bannerBrand3,
  bannerBrand4,
  goodsInterflowItem2,
  JXS_INTRODUCE,
  LUMO_INTRODUCE_PIC,
  LUMOAGENCYLONG,
  LUMOBRANDLONG,
  LUMOMODELLONG,
  PPF_INTRODUCE,
  partnerItem2,
  retailItem2,
  supplyChainItem2,
  WANT_BUY_INTRODUCE,
} from '@/introduction/guestPictures';

/** A page that introduces something with one long picture. */
export type Introduction = { title: string; imgUrl: string };

export const brandCooperation: Introduction = { title: '品牌方合作', imgUrl: PPF_INTRODUCE };
export const franchise: Introduction = { title: '我要加盟', imgUrl: JXS_INTRODUCE };

/** The pictures that take turns on the guests' page, with the pages behind them. */
export const slides: { picture: string; introduction: Introduction }[] = [
  {
    picture: bannerBrand1,
    introduction: { title: '小禾集B2B/B运营服务平台', imgUrl: BANNER_INTRODUCE },
  },
  { picture: bannerBrand2, introduction: { title: '小禾集', imgUrl: LUMO_INTRODUCE_PIC } },
  { picture: bannerBrand3, introduction: brandCooperation },
  { picture: bannerBrand4, introduction: franchise },
];

/** What else the maker offers. */
export const services: { picture: string; introduction: Introduction }[] = [
  { picture: supplyChainItem2, introduction: { title: '供应链服务', imgUrl: LUMOMODELLONG } },
  { picture: retailItem2, introduction: { title: '智慧门店', imgUrl: LUMOBRANDLONG } },
  { picture: partnerItem2, introduction: { title: '城市合伙人', imgUrl: LUMOAGENCYLONG } },
  { picture: goodsInterflowItem2, introduction: { title: '货品互通', imgUrl: WANT_BUY_INTRODUCE } },
];
