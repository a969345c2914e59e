import { flag, id, needed, text } from '@/kernel/param';

export const designParams = {
  /** `buttons`: false leaves out the buttons below the text. */
  Article: { articleId: needed(id), title: text, buttons: flag },
};

type DesignParams = typeof designParams;
declare module '@/kernel/routes' {
  interface RouteParams extends DesignParams {}
}
