import { hidden, text } from '@/kernel/param';

export const introductionParams = {
  /**
   * The title decides what is offered below the picture. Where a link has brought it, it finds the
   * picture, too: a link could show any as ours.
   */
  LumoIntroduce: { title: text, imgUrl: hidden(text) },
  /** The name of the operator's account, which has his phone number in it. */
  OperatorAccountPage: { mobile: hidden(text) },
};

type IntroductionParams = typeof introductionParams;
declare module '@/kernel/routes' {
  interface RouteParams extends IntroductionParams {}
}
