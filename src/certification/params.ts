import { areaFields } from '@/domain/area/areaFields';
import { flag, hidden, id, list, needed, number, oneOf, record, text } from '@/kernel/param';

const location = record(areaFields);

export const certificationParams = {
  /** The fields are those of shared links: see `UserAuthParam`. */
  UserAuth: {
    param: record({
      model: oneOf('create', 'edit', 'query'),
      /** Papers that are there already. A link could have invented them: the screen loads them by it. */
      id,
      shopName: hidden(text),
      license: hidden(text),
      licenseNameShow: hidden(text),
      contact: hidden(text),
      tel: hidden(text),
      locations: hidden(location),
      address: hidden(text),
      imagess: hidden(list(text)),
      doorHeadPicture: hidden(text),
      registerMobile: hidden(text),
      from: oneOf('cell'),
      isFromItemDetail: flag,
      shareUserId: id,
      /** Who has invited the shop, and where to. */
      isFromInvateShop: flag,
      sellerId: number,
      sellerName: hidden(text),
      currentUserId: id,
      oldUserId: id,
      /** The platform knows these two numbers. */
      salesManTel: hidden(text),
      shopPhoneNum: hidden(text),
    }),
  },
  ContectUser: { param: needed(record({ authId: needed(id) })) },
  SelectRegion: {
    param: needed(
      record({
        model: oneOf('edit'),
        authId: needed(id),
        /** What is edited: the platform tells the rest. A link could name another operator or salesman. */
        relationId: id,
        locations: hidden(location),
      }),
    ),
  },
  UserAuthenticate: { addressInfo: hidden(location) },
  UserAuthSuccess: { isFromInvateShop: flag, sellerId: id },
};

type CertificationParams = typeof certificationParams;
declare module '@/kernel/routes' {
  interface RouteParams extends CertificationParams {}
}
