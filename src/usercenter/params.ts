import { hidden, id, list, needed, record, text } from '@/kernel/param';

export const usercenterParams = {
  /** The type whose messages show first. */
  MessageList: { id },
  /** Address of the group's QR code. */
  weComPoster: { wxGroup: text },
  MoreBusiness: { title: text, uri: needed(text) },
  /** A chat link tells the user's number: no address shows it, and a reload builds a new one. */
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
