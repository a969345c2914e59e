import { flag, hidden, id, mobile, needed, oneOf, record, text } from '@/kernel/param';

/**
 * The application as the screens hand it on. Whoever comes without one, by a link or after a
 * reload, gets what the platform knows.
 */
export const readApplication = record({
  model: needed(oneOf('create', 'edit')),
  /** It can be filled in. */
  isEdit: flag,
  status: text,
  reason: text,
  name: text,
  sex: oneOf('0', '1'),
  locations: record({ provinceId: needed(id), cityId: needed(id) }),
  skilled: text,
  headPortrait: text,
  inviterMobile: mobile,
  /** Nobody knows who has invited the user: he may tell. */
  yqrMobleEdit: flag,
  levelCode: text,
  sellerId: id,
  userId: id,
  checkAt: text,
});

export type PartnerParam = NonNullable<ReturnType<typeof readApplication>>;

const application = { param: hidden(readApplication) };

export const partnerParams = {
  PartnerArticle: application,
  PartnerArticle2: {},
  PartnerRegist: application,
  PartnerShare: application,
};

type PartnerParams = typeof partnerParams;
declare module '@/kernel/routes' {
  interface RouteParams extends PartnerParams {}
}
