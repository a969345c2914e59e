/*
 * Runs the cashier, from the choice of a channel to the payment result, together with transfer
 * vouchers and paying for a friend. A payment opens a trade for a purchase, and begin turns the
 * trade into what the client needs to go on. A wallet trade is paid at once, the others when the
 * outside page posts its trade number. Most routes find their purchase through payable, which
 * checks who is asking but not whether anything is still due, so routes that depend on that ask
 * dueFor.
 */
import type { MergePayInfo } from '@/domain/order/orderRecord';
import type { FriendPayOrder, PayApplyResult, PayResult } from '@/domain/payment/api';
import type { WxGroup } from '@/domain/service/wxGroup';
import type { GroupBuyInfo } from '@/orders/api';
import type {
  Bank,
  CashierDetail,
  CollectAccount,
  CurrentShop,
  InviteData,
  PayOverTime,
  UnpaidPurchase,
  VoucherDetail,
} from '@/payment/api';
import { type Call, Refusal, type Routes, userOf, visitorOf } from '../call';
import { banks } from '../data/banks';
import { configuration } from '../data/configuration';
import { payPage } from '../payPage';
import { dealOf, flowingStatusOf, offerNow } from '../rules/deals/deals';
import { findTeam, progressOf, refuseLonely } from '../rules/deals/teams';
import { findSku } from '../rules/goods/stock';
import { dueFor, WALLET_CHANNEL } from '../rules/money/money';
import { resultOf } from '../rules/money/payResults';
import { drawLevels, drawMergePay, ORDINARY } from '../rules/orders/orderRecords';
import { ordersOf, statusOf } from '../rules/orders/orders';
import { PAY_TIME } from '../rules/orders/placeOrder';
import { findPurchase, sendVoucher } from '../rules/orders/purchases';
import { currentRelation } from '../rules/people/relations';
import { customersOf } from '../rules/people/salesmen';
import { openTrade, payTrade } from '../rules/trades';
import type { Purchase } from '../state/orders';
import type { Trade } from '../state/payments';
import type { Account } from '../state/people';
import { timeText } from '../time';
import { takeSms } from './codes';

/** The smallest sum that a shop can pay through its company's online banking. */
const BANK_THRESHOLD = 500000;

/** The cashier: ways to pay, transfer vouchers, and payment results. */
export const paymentRoutes: Routes = {
  'GET /api/pay/center/cashier': (call): CashierDetail => {
    const { state, platform, query } = call;
    const purchase = payable(call, query.orderId);
    const due = dueFor(state, purchase.id);
    // With nothing due, the purchase is either closed or paid, and isClosed picks the right
    // message.
    if (!due) throw new Refusal(isClosed(call, purchase.id) ? '订单已关闭' : '订单已支付');
    // Comes after the check above, so a closed or paid purchase is reported as such first.
    refuseLonely(state, ordersOf(state, purchase.id));
    // Looks for the buyer's wallet and not the visitor's, since a salesman may have opened the
    // cashier for a customer.
    const hasWallet = state.wallets.some(({ userId }) => userId === purchase.buyerId);
    // The configured order counts: the first two channels that remain become the recommended group
    // and the rest the other one. With three channels that makes two and one.
    const channels = platform.switches.payChannels
      .filter((channel) => channel !== WALLET_CHANNEL || hasWallet)
      // Browsers can't open the WeChat app, so they get WeChat's payment page.
      .map((channel) =>
        channel === 'wechatpay-app' && query.environment !== 'app'
          ? 'adapay-wechatpay-app'
          : channel,
      );
    return {
      orderId: purchase.id,
      totalAmount: due.amount,
      orderDetail: { subOrderIds: ordersOf(state, purchase.id).map(({ id }) => id) },
      payChannelGroups: [
        { name: '推荐', payChannels: channels.slice(0, 2).map((channelName) => ({ channelName })) },
        { name: '其他', payChannels: channels.slice(2).map((channelName) => ({ channelName })) },
      ],
    };
  },

  'POST /api/pay/center/payment/apply': (call): PayApplyResult => {
    const { state, body } = call;
    const purchase = payable(call, body.orderId);
    // Only this channel needs a bank, which must be one from the list that the bank route gives
    // out.
    if (
      body.payChannel === 'adapay-b2b-pc' &&
      !banks.some(({ bankCode }) => bankCode === body.accNo)
    )
      throw new Refusal('请选择开户银行');
    // These trades are only opened here. The payment itself follows on the page that begin points
    // to.
    if (body.payChannel !== WALLET_CHANNEL)
      return begin(call, openTrade(state, purchase.id, String(body.payChannel)));

    const wallet = state.wallets.find(({ userId }) => userId === purchase.buyerId);
    // The phone number must be that of the buyer's wallet, and it is checked before the SMS code
    // is taken.
    if (!wallet || wallet.mobile !== body.mobile) throw new Refusal('钱包账户不存在');
    // Precedes openTrade, so if the code is refused with an exception, no trade is left behind.
    takeSms(call, 'wallet', wallet.mobile, body.smsCode);
    // The wallet needs no outside page, so the trade is opened and paid in one go, and begin
    // describes the paid trade.
    return begin(call, payTrade(state, openTrade(state, purchase.id, WALLET_CHANNEL).tradeNo));
  },

  /** Pays for somebody else's purchase. */
  'POST /api/pay/center/payment/payOnBehalf': (call): PayApplyResult => {
    const { state, body } = call;
    // The payer is usually neither the buyer nor his salesman, so payable would turn him away.
    // Instead the request must name the purchase together with its buyer.
    const purchase = findPurchase(state, Number(body.orderId));
    if (purchase.buyerId !== Number(body.buyerId)) throw new Refusal('订单信息有误，请刷新后重试');
    // The shop's wallet needs an SMS code that only the shop gets.
    if (body.payChannel === WALLET_CHANNEL) throw new Refusal('该支付方式不可用，请重新选择');
    return begin(call, openTrade(state, purchase.id, String(body.payChannel)));
  },

  'GET /api/pay/center/payment/result/query': (call): PayResult => {
    const trade = call.state.trades.find(({ tradeNo }) => tradeNo === call.query.tradeNo);
    if (!trade) throw new Refusal('交易不存在');
    // Called for its check alone: it throws if the trade's purchase isn't one that the visitor can
    // pay.
    payable(call, trade.purchaseId);
    // A purchase can be paid in stages, so the result is asked for the stage of this trade and not
    // for the purchase as a whole.
    return resultOf(call.state, trade.purchaseId, trade.stage);
  },

  'GET /api/pay/center/payment/order/query': (call): PayResult =>
    resultOf(call.state, payable(call, call.query.orderId).id, Number(call.query.stage) || 1),

  'GET /api/pay/center/bank/list': (): Bank[] =>
    banks.map(({ id, bankCode, bankName }) => ({ id, bankCode, bankName })),

  'GET /api/trade/app/overtime/get/{id}': (): PayOverTime => ({
    result: { orderPayOverTime: PAY_TIME / 3_600_000 },
  }),

  'GET /api/trade/order/dsyh/invite': (call): InviteData => {
    const order = call.state.orders.find(({ id }) => id === Number(call.query.orderId));
    const deal = dealOf(call.state, order?.dealId);
    // Only the first line is used. An unknown order has no lines and ends in the same refusal as
    // one without a timed deal.
    const [line] = order?.lines ?? [];
    if (!line || deal?.kind !== 'timedDeal') throw new Refusal('活动不存在');
    const { skuId } = line;
    const offer = deal.offers[skuId];
    // The deal may have no offer for this SKU, and the price levels are then undefined.
    return {
      priceGrades: offer && drawLevels(offer),
      price: offerNow(call.state, deal, skuId)?.price,
      skuId,
      skuName: findSku(call.state, skuId)?.goods.name,
      mainImage: `${call.origin}/pictures/goods/${skuId}.svg`,
      marketingActivityId: deal.id,
    };
  },

  'GET /api/promotion/web/marketingActivity/get/teamwork': ({ state, query }): GroupBuyInfo => {
    const order = state.orders.find(({ id }) => id === Number(query.orderId));
    // A team id in the query wins. Without one, Number gives NaN and the order's own team is used.
    const team = findTeam(state, Number(query.teamworkId) || order?.teamId);
    const deal = dealOf(state, team?.dealId);
    if (!team || !deal) throw new Refusal('拼团不存在');
    const now = Date.now();
    // Both statuses are judged at the same moment, so they can't disagree because the deal ends
    // between two readings of the clock.
    return {
      status: progressOf(state, team, now).status,
      flowingStatus: flowingStatusOf(state, deal, now),
    };
  },

  'GET /api/item/shop/currentShop': (call): CurrentShop => ({
    b2bPayEnable: currentRelation(call)?.authenticationStatus === '1',
    b2bPayThreshold: BANK_THRESHOLD,
  }),

  'GET /api/item/shop/wxGroup': (call): WxGroup => {
    // Without an operator in the query, the one from the visitor's current relation is used.
    const operatorId = Number(call.query.operatorId) || currentRelation(call)?.sellerId;
    // Only this operator has a WeChat group.
    return { result: operatorId === 1001 ? `${call.origin}/pictures/group/1001.svg` : '' };
  },

  'GET /api/item/shop/getOfflinePay': ({ origin }) =>
    configuration(origin).collectAccount as CollectAccount,

  'GET /api/trade/order/management/pay/order/{id}/detail': (call): FriendPayOrder => {
    const { state, origin, params } = call;
    const purchase = findPurchase(state, Number(params.id));
    const orders = ordersOf(state, purchase.id);
    const buyer = state.accounts.find(({ id }) => id === purchase.buyerId);
    const total = orders.reduce((sum, { sums }) => sum + sums.total, 0);
    const due = dueFor(state, purchase.id);
    // While something is due, that sum is shown, and afterwards the total of all orders. For a
    // total of 1000 with 300 due now it is 300, and 1000 once nothing is due.
    const progress = {
      status: orders[0] && statusOf(orders[0]),
      paidAmount: due?.amount ?? total,
    };
    // Once it is paid, outsiders who have the link no longer see the goods.
    if (!due && !isConcerned(call, purchase)) return progress;
    // While the purchase is unpaid, everybody with the link gets this far, because a friend has to
    // see what he pays for.
    return {
      ...progress,
      buyerId: purchase.buyerId,
      buyerName: buyer?.name,
      avatar: `${origin}/pictures/avatar/${purchase.buyerId}.svg`,
      autoCancelTime: timeText(purchase.expiresAt),
      orderLineDetail: orders
        .flatMap(({ lines }) => lines)
        .map((line) => {
          // If the SKU is no longer found, its name and values stay undefined, while picture,
          // price and quantity still come from the line.
          const { goods, sku } = findSku(state, line.skuId) ?? {};
          // A gift has masterId 0 whatever its line says. Other lines keep their own, or get
          // ORDINARY if they have none.
          return {
            skuImage: `${origin}/pictures/goods/${line.skuId}.svg`,
            skuName: goods?.name,
            skuAttr: sku?.values.map((attrVal) => ({ attrVal })),
            displayFee: line.sums.total,
            quantity: line.quantity,
            masterId: line.giftOf ? 0 : (line.masterId ?? ORDINARY),
          };
        }),
    };
  },

  'GET /api/trade/order/management/purchaseorder/{id}/query': (
    call,
  ): UnpaidPurchase & MergePayInfo => {
    const purchase = payable(call, call.params.id);
    // payable also lets paid and closed purchases through, so this has to be checked separately.
    if (!dueFor(call.state, purchase.id)) throw new Refusal('订单已支付或已关闭');
    return {
      ...drawMergePay(call.state, ordersOf(call.state, purchase.id), call.origin),
      payExpireAt: timeText(purchase.expiresAt),
    };
  },

  'GET /api/trade/offlinePay/order/detail': (call): VoucherDetail => {
    const purchase = payable(call, call.query.purchaseOrderId);
    // A purchase can have several vouchers, and only the last one in the list is shown.
    const voucher = purchase.vouchers.at(-1);
    if (!voucher) throw new Refusal('还没有上传支付凭证');
    // The pictures are sent as a JSON text of full addresses. Paths are completed with the origin,
    // and an address that is already complete stays unchanged.
    return {
      payStatus: voucher.status,
      paidAmount: ordersOf(call.state, purchase.id).reduce((sum, { sums }) => sum + sums.total, 0),
      autoCancelTime: timeText(purchase.expiresAt),
      payCertificate: JSON.stringify(
        voucher.pictures.map((path) => new URL(path, call.origin).href),
      ),
      buyerRemark: voucher.remark,
      refuseReason: voucher.reason,
    };
  },

  'POST /api/trade/offlinePay/order/create': (call) => {
    const { purchaseOrderId, payCertificates, buyerRemark } = call.body;
    const purchase = payable(call, purchaseOrderId);
    // Missing pictures become an empty list and a missing remark an empty text, so sendVoucher is
    // never given undefined for them.
    sendVoucher(call.state, purchase.id, payCertificates ?? [], String(buyerRemark ?? ''));
    return true;
  },

  /** The page of an outside wallet. The client doesn't call it, and no switch affects it. */
  'GET /dev/pay/{tradeNo}': ({ state, params }) => {
    const trade = state.trades.find(({ tradeNo }) => tradeNo === params.tradeNo);
    if (!trade) throw new Refusal('交易不存在', 404);
    return new Response(payPage(trade.tradeNo, trade.amount), {
      headers: { 'content-type': 'text/html; charset=utf-8' },
    });
  },
  'POST /dev/pay/{tradeNo}': ({ state, params }) => {
    // Completes the trade that begin pointed to, with the same payTrade that the wallet uses.
    payTrade(state, params.tradeNo ?? '');
    return true;
  },
};

/** Finds a purchase that the visitor can pay: his own, or one that he ordered for a customer. */
function payable(call: Call, id: unknown) {
  const user = userOf(call);
  const purchase = findPurchase(call.state, Number(id));
  // Says that the order doesn't exist, though the purchase was found and belongs to somebody else.
  if (!isOwn(call, purchase, user)) throw new Refusal('订单不存在');
  return purchase;
}

/**
 * One order placed by the user as valet is enough to give him the whole purchase.
 */
const isOwn = ({ state }: Call, { id, buyerId }: Purchase, user: Account) =>
  buyerId === user.id || ordersOf(state, id).some(({ valetId }) => valetId === user.id);

/** Whether the visitor is the buyer or his salesman. */
function isConcerned(call: Call, purchase: Purchase): boolean {
  // Unlike userOf in payable, visitorOf may find nobody, and a visitor without an account is
  // simply not concerned.
  const visitor = visitorOf(call);
  if (!visitor) return false;
  // This is wider than isOwn: a salesman is concerned with all purchases of his customers,
  // including those that they placed themselves.
  const customers = customersOf(call.state, visitor);
  return (
    isOwn(call, purchase, visitor) || customers.some(({ userId }) => userId === purchase.buyerId)
  );
}

/**
 * One open order keeps the purchase open. A purchase without orders would count as closed, since
 * every holds for an empty list.
 */
const isClosed = ({ state }: Call, purchaseId: number) =>
  ordersOf(state, purchaseId).every(({ closed }) => closed);

/** What the client needs to open a wallet app, a mini program or a payment page. */
function begin({ origin }: Call, { channel, tradeNo }: Trade): PayApplyResult {
  // All ways of paying lead to this one page, so the same address fills each field in which a
  // client may look for it. The mini program gets the trade number in its path instead.
  const page = `${origin}/dev/pay/${tradeNo}`;
  return {
    channel,
    redirectUrl: page,
    redirectInfo: {
      tradeNo,
      toPayUrl: page,
      orderStr: {
        pay_info: page,
        wx_h5_pay_url: page,
        path: `pages/pay/index?tradeNo=${tradeNo}`,
        g_id: 'gh_7d20c51e94fa',
        miniprogramType: 0,
      },
    },
  };
}
