/*
 * Decides which order lines can still be reviewed, and turns stored reviews into the records that
 * the client shows. A review hangs on an order line rather than on goods, so the checks go through
 * the order and its lines, while the list for goods goes by `itemId`. Both filters of that list,
 * for images and for a later word from the buyer, also serve to count its statistics.
 */
import type { ItemComment } from '@/domain/goods/types';
import type { CommentList } from '@/item/api';
import type { PlatformState } from '../../state';
import type { Comment } from '../../state/comments';
import type { Order, OrderLine } from '../../state/orders';
import { receivedOf, statusOf } from '../orders/orders';
import { pageOf } from '../pages';
import { findSku } from './stock';

const REPLY = { seller: 1, buyer: 4 } as const;

/**
 * Matching by line and not by SKU lets a buyer review the same SKU again when he orders it again.
 */
const isCommented = ({ comments }: PlatformState, { id }: OrderLine) =>
  comments.some(({ orderLineId }) => orderLineId === id);

/** Whether a line can still be reviewed; goods that were refunded before they were sent can't. */
export const awaitsComment = (state: PlatformState, order: Order, line: OrderLine) =>
  !order.commentedAt && receivedOf(order, line) > 0 && !isCommented(state, line);

/**
 * One open line is enough. A `commentedAt` on the order shuts all of its lines at once, even those
 * without a review.
 */
export const mayComment = (state: PlatformState, order: Order) =>
  statusOf(order) === 400 && order.lines.some((line) => awaitsComment(state, order, line));

export function drawComment(state: PlatformState, comment: Comment, origin: string): ItemComment {
  const { id, userId, userName, text, images, at, rate, orderId, orderLineId, skuId } = comment;
  // If the SKU isn't found, the name and attributes stay undefined, but the review is still drawn.
  const found = findSku(state, skuId);
  const pictures = (paths: string[]) => paths.map((path) => origin + path);
  return {
    parent: {
      id,
      userName,
      userAvatar: `${origin}/pictures/avatar/${userId}.svg`,
      rate,
      createdAt: at,
      context: text,
      images: pictures(images),
      itemName: found?.goods.name,
      skuImage: `${origin}/pictures/goods/${skuId}.svg`,
      skuAttributes: found?.sku.values.map((attrVal) => ({ attrVal })),
      orderId,
      skuOrderId: orderLineId,
    },
    children: comment.replies.map((reply) => ({
      userType: REPLY[reply.by],
      userName: reply.by === 'buyer' ? userName : '商家客服',
      context: reply.text,
      images: pictures(reply.images),
      createdAt: reply.at,
    })),
  };
}

type Asked = {
  itemId: number;
  pageNo?: number;
  pageSize?: number;
  withImage?: boolean;
  withPursue?: boolean;
};

const hasImage = ({ images }: Comment) => images.length > 0;
/**
 * A reply by the buyer himself is a follow-up to his review; replies by the seller don't count.
 */
const isPursued = ({ replies }: Comment) => replies.some(({ by }) => by === 'buyer');

/** The reviews of some goods, the newest first. */
export function commentsOn(
  state: PlatformState,
  { itemId, withImage, withPursue, ...page }: Asked,
  origin: string,
): Required<CommentList> {
  const all = state.comments.filter((comment) => comment.itemId === itemId);
  // An unset filter lets every review through; with both set, a review must meet both. `filter`
  // returns a new array, so sorting it leaves the order in the state alone.
  const found = all
    .filter((comment) => (!withImage || hasImage(comment)) && (!withPursue || isPursued(comment)))
    .sort((one, other) => other.at - one.at);
  // `total` follows the filters, but the statistics count all reviews of the goods. Of 12 reviews,
  // 5 with images, asking for images gives a total of 5, while `hasPursue` still covers all 12.
  return {
    itemCommentRenderInfoPaging: {
      data: pageOf(found, page, 10).map((each) => drawComment(state, each, origin)),
      total: found.length,
    },
    itemCommentStatisticsInfo: {
      hasImage: all.filter(hasImage).length,
      hasPursue: all.filter(isPursued).length,
    },
  };
}
