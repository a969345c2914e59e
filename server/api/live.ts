/*
 * Leads a buyer to his operator's live broadcast and lists the goods offered there. The operator's
 * id doubles as the live id: `auth` hands it out, the goods search takes it back as `liveId`, and
 * the page address contains it.
 */
import type { SentFound } from '@/domain/goods/readGoods';
import type { LiveAuth, LiveGoods } from '@/promotion/liveApi';
import { Refusal, type Routes, userOf } from '../call';
import { operators } from '../data/operators';
import { livePage } from '../livePage';
import { asRemembered, cardMaker, isForSale } from '../rules/goods/cards';
import { pageOf } from '../rules/pages';
import { buyingOf } from '../rules/people/buying';

/** These goods come first: one sold out, one in several flavours, one in presale. */
const SPECIAL = [200001, 200018, 200005, 200002];
/**
 * The list is cut to this number before paging, so the reported total is at most 45 however many
 * goods are for sale.
 */
const COUNT = 45;

/** The operators' live broadcasts, each with the operator's id; one operator has none. */
export const liveRoutes: Routes = {
  'GET /api/promotion/live/auth': (call): LiveAuth => {
    userOf(call);
    const { operatorId } = buyingOf(call);
    if (operatorId === 1002) return { errorMsg: '直播尚未开始，请稍后再来' };
    const liveUrl = `${call.origin}/dev/live/${operatorId}`;
    return { liveUrl, miniprogramUrl: liveUrl, liveId: operatorId };
  },

  /** Logs in the user whose token the mini program sends; here, the token is his id. */
  'GET /api/user/web/buyer/sign-up/token': ({ state, session, query }) => {
    const user = state.accounts.find(({ id }) => id === Number(query.token));
    if (user) session.userId = user.id;
    return true;
  },

  'GET /api/item/mall/search-with-liveId': (call): SentFound<LiveGoods> => {
    const operatorId = Number(call.query.liveId);
    const { state, query, origin } = call;
    // Goods outside the list have index -1, which becomes 0 and then Infinity, so they rank
    // behind; 200001 gets 1 and 200002 gets 4.
    const place = (id: number) => (SPECIAL.indexOf(id) + 1 || Infinity) as number;
    const shown = [...state.goods.values()]
      .filter((goods) => !goods.parts && isForSale(goods, operatorId))
      .sort((one, other) => (place(one.id) < place(other.id) ? -1 : 0))
      .slice(0, COUNT);
    // The broadcast's operator replaces the buyer's own, so that the cards are made for the
    // operator whose goods were selected.
    const toCard = cardMaker(state, { ...buyingOf(call), operatorId }, origin);
    const data = pageOf(shown, query).map((goods) => ({
      ...asRemembered(toCard(goods)),
      itemId: goods.id,
    }));
    return { entities: { data, total: shown.length } };
  },

  'GET /dev/live/{operatorId}': ({ params }) => {
    const found = operators.find(({ sellerId }) => sellerId === Number(params.operatorId));
    if (!found) throw new Refusal('直播间不存在', 404);
    // A ready response is returned here, since this is an HTML page and not data for the client.
    return new Response(livePage(found.sellerName), {
      headers: { 'content-type': 'text/html; charset=utf-8' },
    });
  },
};
