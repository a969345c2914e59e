import { customerParams } from '@/domain/session/customer';
import { flag, id, needed, oneOf, text } from '@/kernel/param';

export const itemParams = {
  ItemDetail: {
    itemId: needed(id),
    /** Whose offer is shown; without it that of the buyer's own operator. */
    operatorId: id,
    /** Chosen when the page opens. */
    skuId: id,
    ...customerParams,
    /** Who shared the link: a shop that registers through it is his. */
    shareUserId: id,
    isShare: text,
    /** "rch": he earns a part of what is bought. */
    shareType: oneOf('rch'),
    /** Where an advertisement stood that led here. */
    advChannel: text,
    code: text,
    /** A supplier looks at his own goods. */
    isFromVendor: flag,
  },
};

type ItemParams = typeof itemParams;
declare module '@/kernel/routes' {
  interface RouteParams extends ItemParams {}
}
