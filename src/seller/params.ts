import { flag, hidden, oneOf, text } from '@/kernel/param';
import { ApplicationKind } from './constants';

export const sellerParams = {
  /** Where a link has brought the title, it finds the picture: a link could show any as ours. */
  SellerShopSupport: { title: text, imgUrl: hidden(text) },
  /** The consultant is somebody with a phone number: after a reload the platform names him again. */
  AlreadyCommitInfo: {
    type: oneOf(ApplicationKind.shop, ApplicationKind.brand),
    userName: hidden(text),
    mobile: hidden(text),
  },
  /** Orders to be handled, or else claims. */
  WaitForHanlderOrder: { isOrderShow: flag },
};

type SellerParams = typeof sellerParams;
declare module '@/kernel/routes' {
  interface RouteParams extends SellerParams {}
}
