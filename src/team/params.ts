import { hidden, id, needed, record, text } from '@/kernel/param';

export const teamParams = {
  GoodsData: {
    keyword: text,
    /** The store whose prices are shown, by its certification, and what else is known of it. */
    authId: id,
    item: record({ id: needed(id), shopName: hidden(text) }),
    /** The channel whose prices are shown, for salesmen who look up those. */
    channelId: id,
    /** What is offered for the goods listed. */
    activityDesc: hidden(text),
    activityId: text,
    makeupType: text,
    searchType: text,
  },
  OrderShop: { itemId: needed(id) },
};

type TeamParams = typeof teamParams;
declare module '@/kernel/routes' {
  interface RouteParams extends TeamParams {}
}
