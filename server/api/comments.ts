/*
 * Lets buyers review the goods they received, add a follow-up, and page through their own reviews.
 * ownLine ties line ids to the visitor's orders, both when the form is drawn and when reviews
 * arrive. A sourceId of -1 marks a new review, while the id of a stored comment marks a follow-up
 * to it. Submitted reviews are checked together before the first one is stored.
 */
import type { CommentPage } from '@/domain/goods/types';
import type { LineToComment, NewComment } from '@/orders/api';
import { type Call, Refusal, type Routes, userOf } from '../call';
import { awaitsComment, drawComment } from '../rules/goods/comments';
import { findSku } from '../rules/goods/stock';
import { drawLine } from '../rules/orders/orderRecords';
import { receivedOf } from '../rules/orders/orders';
import { pageOf } from '../rules/pages';
import { nextId } from '../state/ids';

/** The buyers' reviews of goods. */
export const commentRoutes: Routes = {
  'GET /api/trade/order/management/orderline/info': (call): LineToComment[] => {
    // One id that isn't the visitor's own refuses the whole request.
    const asked = (call.query.orderLineIds ?? '').split(',').map((id) => ownLine(call, id));
    const open = asked.filter(({ order, line }) => awaitsComment(call.state, order, line));
    // If all lines are reviewed, the buyer wants to add to one of the reviews.
    return (open.length ? open : asked).map(({ order, line }) => {
      const { shopId, ...record } = drawLine(call.state, order, line, call.origin);
      return { ...record, shop: { shopId } };
    });
  },

  'POST /api/trade/order/management/buyer/app/order/add/comment': (call) => {
    const { state, origin } = call;
    const user = userOf(call);
    const now = Date.now();
    // Accepts a single review, a list or no body at all; flat turns them into one list.
    const all = [call.body ?? []].flat() as NewComment[];
    const isSaid = ({ sourceId, orderLineId }: NewComment) =>
      Number(sourceId) === -1 &&
      state.comments.some((comment) => comment.orderLineId === Number(orderLineId));
    // Goods from an earlier parcel may be reviewed already.
    const comments = all.filter((comment) => !isSaid(comment));
    // Reviews already given are left out silently as long as another remains. With two lines, one
    // of them reviewed, the other is still stored.
    if (all.length && !comments.length) throw new Refusal('该商品已评价');
    // Nothing is stored in this pass, so a refusal for the third review doesn't leave the first
    // two behind.
    const checked = comments.map((comment) => {
      const { order, line } = ownLine(call, comment.orderLineId);
      const text = comment.comment.trim();
      if (!text) throw new Refusal('评论内容不能为空');
      const followed = state.comments.find(({ id }) => id === Number(comment.sourceId));
      if (followed && followed.orderLineId !== line.id) throw new Refusal('评论不存在');
      // A buyer gets one follow-up per review; replies by others don't count.
      if (followed?.replies.some(({ by }) => by === 'buyer')) throw new Refusal('您已追加过评论');
      // These conditions hold for new reviews only. A follow-up must remain possible after the
      // order has been marked as reviewed.
      if (!followed && (order.commentedAt || !receivedOf(order, line)))
        throw new Refusal(order.commentedAt ? '该订单已评价' : '收货后才可以评价');
      // Stored without the origin, so that a picture's path doesn't depend on the host that this
      // request used.
      const images = comment.images.map((url) => url.replace(origin, ''));
      return { order, line, followed, text, images, rate: comment.quality ?? 5 };
    });
    // Reached just for an empty submission, as a list of already reviewed goods was refused above.
    if (!checked.length) throw new Refusal('请选择要评价的商品');
    for (const { order, line, followed, text, images, rate } of checked) {
      // A follow-up becomes a reply inside the existing review and doesn't create a comment of its
      // own.
      if (followed) {
        followed.replies.push({ by: 'buyer', text, images, at: now });
        continue;
      }
      state.comments.push({
        id: nextId(state),
        userId: user.id,
        userName: user.name,
        itemId: findSku(state, line.skuId)?.goods.id ?? 0,
        skuId: line.skuId,
        orderId: order.id,
        orderLineId: line.id,
        rate,
        text,
        images,
        at: now,
        replies: [],
      });
    }
    return true;
  },

  'GET /api/item/comment/buyer/paging-tree': (call): CommentPage => {
    const { state, query, origin } = call;
    const { id } = userOf(call);
    // filter returns a new array, so sorting doesn't reorder the stored comments. Reviews
    // submitted together share the same time, so the id decides between them.
    const found = state.comments
      .filter(({ userId }) => userId === id)
      .sort((one, other) => other.at - one.at || other.id - one.id);
    // total counts the buyer's reviews on all pages, not just the ones returned.
    return {
      data: pageOf(found, query, 10).map((comment) => {
        const { parent, children } = drawComment(state, comment, origin);
        const order = state.orders.find(({ id }) => id === comment.orderId);
        return { parent: { ...parent, operatorId: order?.operatorId }, children };
      }),
      total: found.length,
    };
  },
};

/** Finds an order line by its id, among the visitor's own orders. */
function ownLine(call: Call, id: unknown) {
  const { id: userId } = userOf(call);
  for (const order of call.state.orders) {
    // For another buyer's order this is false, so his lines get the same refusal as lines that
    // don't exist.
    const line = order.buyerId === userId && order.lines.find((each) => each.id === Number(id));
    if (line) return { order, line };
  }
  throw new Refusal('订单商品不存在');
}
