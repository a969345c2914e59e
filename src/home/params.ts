import { oneOf } from '@/kernel/param';

export const homeParams = {
  /** `_pre_` 1 shows the draft of the operator's page. */
  HomeBusiness: { _pre_: oneOf(1) },
  Home: { _pre_: oneOf(1) },
  Category: { _pre_: oneOf(1) },
};

type HomeParams = typeof homeParams;
declare module '@/kernel/routes' {
  interface RouteParams extends HomeParams {}
}
