import { flag, hidden, id, mobile, needed, oneOf, record, text } from '@/kernel/param';

/**
 * The application as one page hands it to another. After a link or a reload it is loaded from the platform.
 */
export const readApplication = record({
  model: needed(oneOf('create', 'edit')),
  /** Whether the form can be filled in. */
  isEdit: flag,
  status: text,
  reason: text,
  name: text,
  sex: oneOf('0', '1'),
  locations: record({ provinceId: needed(id), cityId: needed(id) }),
  skilled: text,
  headPortrait: text,
  inviterMobile: mobile,
  /** The inviter is unknown, so the user can enter his number. */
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
