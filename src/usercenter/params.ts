import { hidden, id, list, record, text } from '@/kernel/param';

export const usercenterParams = {
  /** The type of messages that shows first. */
  MessageList: { id },
  /** The QR code of the WeChat group. Links can't set it, as they could lead into another group. */
  weComPoster: { wxGroup: hidden(text) },
  /** The link is signed with the user's number, so it is kept out of browser addresses. */
  MoreBusiness: { title: hidden(text), uri: text },
  /** The link contains the user's number. It is kept out of addresses, and made again after a reload. */
  CustomerService: { url: hidden(text) },
  Test3: {
    params: record({
      tel: text,
      date: text,
      imageUrl: text,
      list: list(record({ name: text, age: text })),
    }),
  },
};

type UsercenterParams = typeof usercenterParams;
declare module '@/kernel/routes' {
  interface RouteParams extends UsercenterParams {}
}
