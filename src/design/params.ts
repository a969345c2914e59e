import { flag, hidden, id, needed, oneOf, type ParamReader, passed, text } from '@/kernel/param';

/** One of the buttons below an article. */
export type ArticleButton = {
  text: string;
  onPress: () => unknown;
  color?: string;
  backgroundColor?: string;
};

const passedButtons = passed<ArticleButton[]>();

/** The buttons below an article: false shows none; by default there is one to agree and one to go back. */
const buttons: ParamReader<ArticleButton[] | false, ArticleButton[] | boolean | string> = (
  value,
) => (flag(value) === false ? false : passedButtons(value));

export const designParams = {
  Article: {
    articleId: needed(id),
    /** By default the article's own title. Hidden, as a link could set any. */
    title: hidden(text),
    buttons,
    navBarHidden: text,
    needShare: flag,
    /** Shows the article's own title above the text. */
    hasHeadline: flag,
    /** Where "确认" leads, with `sid` and `sid2`. */
    routeName: text,
    sid: text,
    sid2: text,
  },
  /** `path`: of a designed page, or the address of a page elsewhere. `_pre_`: 1 shows the draft. */
  Activity: { path: text, _pre_: oneOf(1) },
  ActivityWeb: { url: needed(text) },
  WebPage: { uri: text, title: hidden(text), handleUrlChange: passed<(address: string) => void>() },
};

type DesignParams = typeof designParams;
declare module '@/kernel/routes' {
  interface RouteParams extends DesignParams {}
}
