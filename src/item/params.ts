import { customerParams } from '@/domain/session/customer';
import { flag, id, needed, oneOf, text } from '@/kernel/param';

export const itemParams = {
  ItemDetail: {
    itemId: needed(id),
    /** The operator who sells the goods; without it the buyer's own one. */
    operatorId: id,
    /** The SKU that is chosen when the page opens. */
    skuId: id,
    ...customerParams,
    /** The user who shared the link. A shop that registers through it counts as his. */
    shareUserId: id,
    isShare: text,
    /** "rch": the user who shared the link earns a part of what is bought. */
    shareType: oneOf('rch'),
    /** The channel of the advertisement that led here. */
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
