import { flag, id, list, needed, number, oneOf, record, text } from '@/kernel/param';

const location = record({
  province: text,
  provinceId: id,
  city: text,
  cityId: id,
  region: text,
  regionId: id,
  street: text,
  streetId: id,
});

/** Who has invited the shop, and where to. */
const invitation = {
  isFromInvateShop: flag,
  sellerId: number,
  sellerName: text,
  currentUserId: id,
  oldUserId: id,
};

export const certificationParams = {
  /** The fields are those of shared links: see `UserAuthParam`. */
  UserAuth: {
    param: record({
      model: oneOf('create', 'edit', 'query'),
      id,
      shopName: text,
      license: text,
      licenseNameShow: text,
      contact: text,
      tel: text,
      locations: location,
      address: text,
      salesManTel: text,
      imagess: list(text),
      doorHeadPicture: text,
      registerMobile: text,
      from: oneOf('cell'),
      isFromItemDetail: flag,
      shareUserId: id,
      shopPhoneNum: text,
      ...invitation,
    }),
    /** A certification that is there already, and what is done with it: its address keeps them. */
    authId: id,
    model: oneOf('edit', 'query'),
    ...invitation,
  },
  ContectUser: { param: needed(record({ authId: needed(id) })) },
  SelectRegion: {
    param: needed(
      record({
        model: oneOf('edit'),
        authId: needed(id),
        relationId: id,
        locations: location,
        sellerIds: text,
        sellerTexts: text,
        salesManTel: text,
      }),
    ),
  },
  UserAuthenticate: { addressInfo: location },
  UserAuthSuccess: { isFromInvateShop: flag, sellerId: id },
};

type CertificationParams = typeof certificationParams;
declare module '@/kernel/routes' {
  interface RouteParams extends CertificationParams {}
}
