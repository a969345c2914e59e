import { hidden, text } from '@/kernel/param';

export const introductionParams = {
  /**
   * The title decides which buttons are below the picture. Links can't set the picture, as they could show
   * any as ours: it is found by the title.
   */
  LumoIntroduce: { title: text, imgUrl: hidden(text) },
  /** The name of the operator's account, which contains his phone number. */
  OperatorAccountPage: { mobile: hidden(text) },
};

type IntroductionParams = typeof introductionParams;
declare module '@/kernel/routes' {
  interface RouteParams extends IntroductionParams {}
}
