import type { AuthenticationStatus } from '@/domain/session/api';
import type { PartnerStatus } from '@/partner/api';
import { Refusal, type Routes } from '../call';
import { claimStatusOf } from '../rules/aftersale/claimStatus';
import { answerClaim } from '../rules/aftersale/claims';
import { moveDeal } from '../rules/deals/deals';
import { judgeTask } from '../rules/deals/displayTasks';
import { cancel, refund } from '../rules/money/money';
import { findOrder, receive, ship } from '../rules/orders/deliveries';
import { statusOf } from '../rules/orders/orders';
import { judgeVoucher } from '../rules/orders/purchases';
import { judgePapers } from '../rules/people/certifications';
import { settleWithdrawal } from '../rules/people/income';
import { judgePartner } from '../rules/people/partners';
import { judgeReport } from '../rules/people/salesTasks';

/** What merchants, reviewers and operators do in reality: review, ship, close. */
export const devTradeRoutes: Routes = {
  /** Ends the review of a shop: {authId, status, reason}. */
  'POST /dev/review': ({ state, body }) => {
    const papers = state.certifications.find(({ id }) => id === Number(body.authId));
    if (!papers) throw new Refusal('认证信息不存在');
    judgePapers(state, papers, String(body.status) as AuthenticationStatus, body.reason);
    return true;
  },

  /** Ends the review of a partner application: {mobile, status, reason}. */
  'POST /dev/partner': ({ state, body }) => {
    const partner = state.partners.find(({ mobile }) => mobile === String(body.mobile));
    if (!partner) throw new Refusal('这个号码没有申请');
    judgePartner(partner, String(body.status) as PartnerStatus, body.reason, Date.now());
    return true;
  },

  /** Passes or refuses the voucher of a bank transfer: {purchaseOrderId, passed, reason}. */
  'POST /dev/voucher': ({ state, body }) => {
    judgeVoucher(state, Number(body.purchaseOrderId), Boolean(body.passed), body.reason);
    return true;
  },

  /** {orderId, step}: the seller's "ship" and "close", or "receive" as in the buyer's mini program. */
  'POST /dev/order': ({ state, body }) => {
    const order = findOrder(state, Number(body.orderId));
    if (body.step === 'ship')
      ship(state, order.id, { courier: 'ZTO', trackingNumber: `7${order.id}` });
    else if (body.step === 'receive') receive(state, order.id);
    else if (body.step !== 'close') throw new Refusal('没有这个步骤');
    else if (statusOf(order) === 100) cancel(state, order.purchaseId, 'seller');
    else refund(state, order.id);
    return statusOf(order);
  },

  /** The merchant's answer: {id, step, reason}; "next", "reject", or "refund" instead of new goods. */
  'POST /dev/claim': ({ state, body }) => {
    const claim = state.claims.find(({ id }) => id === Number(body.id));
    if (!claim) throw new Refusal('售后单不存在');
    answerClaim(state, claim, body.step ?? 'next', body.reason);
    return claimStatusOf(claim);
  },

  /** The publisher's answer to a shop's display task: {userTaskId, status, reason}. */
  'POST /dev/task': ({ state, body }) => {
    const task = state.shopTasks.find(({ id }) => id === Number(body.userTaskId));
    if (!task) throw new Refusal('任务不存在');
    judgeTask(state, task, Number(body.status), body.reason, Date.now());
    return true;
  },

  /** Pays a withdrawal, or refuses it: {id, passed}; by default the newest one. */
  'POST /dev/withdrawal': ({ state, body }) => {
    settleWithdrawal(state, body.id && Number(body.id), Boolean(body.passed));
    return true;
  },

  /** Approves a salesman's report, or refuses it: {id, passed, reason}; by default the newest one. */
  'POST /dev/report': ({ state, body }) => {
    const verdict = { isApproved: Boolean(body.passed), reason: body.reason };
    judgeReport(state, body.id && Number(body.id), verdict);
    return true;
  },

  /** Moves the start and end of a deal, coupon or the wheel: {id, startsIn, endsIn}, in ms from now. */
  'POST /dev/activity': ({ state, body }) => {
    moveDeal(state, Number(body.id), body);
    return true;
  },

  /** Like /dev/activity, for the sale period 9012. */
  'POST /dev/flash-sale': ({ state, body }) => {
    moveDeal(state, 9012, body);
    return true;
  },
};
