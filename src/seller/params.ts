import { flag, hidden, oneOf, text } from '@/kernel/param';
import { ApplicationKind } from './constants';

export const sellerParams = {
  /** Links only bring the title, which decides on the picture: they could show any as ours. */
  SellerShopSupport: { title: text, imgUrl: hidden(text) },
  /** The consultant's name and number are kept out of addresses. After a reload they are loaded again. */
  AlreadyCommitInfo: {
    type: oneOf(ApplicationKind.shop, ApplicationKind.brand),
    userName: hidden(text),
    mobile: hidden(text),
  },
  /** True shows the orders to be handled, false the claims. */
  WaitForHanlderOrder: { isOrderShow: flag },
};

type SellerParams = typeof sellerParams;
declare module '@/kernel/routes' {
  interface RouteParams extends SellerParams {}
}
