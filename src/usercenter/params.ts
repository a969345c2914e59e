import { hidden, id, list, record, text } from '@/kernel/param';

export const usercenterParams = {
  /** The type whose messages show first. */
  MessageList: { id },
  /** The group's QR code, as the platform has told it: a link could lead into a group of others. */
  weComPoster: { wxGroup: hidden(text) },
  /** The link is signed with the user's number: no browser's address keeps it. */
  MoreBusiness: { title: hidden(text), uri: text },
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
