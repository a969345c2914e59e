import { hidden, id, needed, record, text } from '@/kernel/param';

export const teamParams = {
  GoodsData: {
    keyword: text,
    /** The store whose prices are shown: the id of its certification, and its name. */
    authId: id,
    item: record({ id: needed(id), shopName: hidden(text) }),
    /** The channel whose prices are shown, for salesmen whose prices differ by channel. */
    channelId: id,
    /** The offer of a promotion, shown above its goods. */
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
