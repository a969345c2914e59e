import { areaFields } from '@/domain/area/areaFields';
import { flag, hidden, id, list, needed, number, oneOf, record, text } from '@/kernel/param';

const location = record(areaFields);

export const certificationParams = {
  /** The fields are those of shared links: see `UserAuthParam`. */
  UserAuth: {
    param: record({
      model: oneOf('create', 'edit', 'query'),
      /** Id of papers to load. Links can bring nothing else of them, as they could invent it. */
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
      /** Set where the shop was invited, with its operator in `sellerId`. */
      isFromInvateShop: flag,
      sellerId: number,
      sellerName: hidden(text),
      currentUserId: id,
      oldUserId: id,
      /** Hidden from links, as the platform knows these two numbers. */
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
        /** Id of the tie to edit. The platform knows its operator and salesman; a link could name others. */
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
