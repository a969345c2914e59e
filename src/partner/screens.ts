/*
 * Maps each partner route name to a function that requires its screen module only when that
 * function is called.
 */
import type { Screens } from '@/kernel/routes';

export default {
  PartnerArticle: () => require('./screens/PartnerArticle'),
  PartnerArticle2: () => require('./screens/PartnerArticle2'),
  PartnerRegist: () => require('./screens/PartnerRegist'),
  PartnerShare: () => require('./screens/PartnerShare'),
  Popularize: () => require('./screens/Popularize'),
} satisfies Screens;
