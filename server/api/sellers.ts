/*
 * Takes applications to sell and tells users whether they have already applied. Both kinds, shop
 * and brand, go through apply and are kept in one list in the state, where applicationOf finds
 * them by user and kind. A user can therefore apply once as each kind.
 */
import { MOBILE_NUMBER_REG } from '@/kernel/mobileNumber';
import type { InvestmentSettlement, SettledMerchant } from '@/seller/api';
import { type Call, Refusal, type Routes, userOf, visitorOf } from '../call';
import { integrityPage } from '../integrityPage';
import type { SellerApplication } from '../state/sellers';
import { timeText } from '../time';

const consultant = { userName: '沈嘉禾', mobile: '13900018001' };

/** Applications of shop owners and brands who want to sell on the platform; each can apply once. */
export const sellerRoutes: Routes = {
  'GET /api/user/settledMerchant/getSettledMerchantInfo': (call): SettledMerchant | null => {
    const application = applicationOf(call, 'shop');
    if (!application) return null;
    const { userId, userName, mobile, at } = application;
    return { userId, userName, mobile, createdAt: timeText(at) };
  },

  'POST /api/user/settledMerchant/create': (call) => apply(call, 'shop', call.query),

  'GET /api/user/web/settled/vendor/find/counselor': (call): InvestmentSettlement =>
    applicationOf(call, 'brand')
      ? { flag: 1, ...consultant }
      : { flag: 0, userName: null, mobile: null },

  'POST /api/user/web/settled/vendor/create': (call) => apply(call, 'brand', call.body),

  'GET /web/H5/seller/integrityH5Page': (call) => {
    // A visitor is looked for first, because applicationOf needs a user and the page is also drawn
    // without one.
    const hasApplied = Boolean(visitorOf(call) && applicationOf(call, 'shop'));
    return new Response(integrityPage(hasApplied), {
      headers: { 'content-type': 'text/html; charset=utf-8' },
    });
  },
};

function applicationOf(call: Call, kind: SellerApplication['kind']) {
  const { id } = userOf(call);
  return call.state.sellerApplications.find((each) => each.userId === id && each.kind === kind);
}

function apply(
  call: Call,
  kind: SellerApplication['kind'],
  given: { userName?: unknown; mobile?: unknown },
) {
  // Comes before the checks of the input, so a second attempt gets this answer whatever it
  // contains. Nothing is awaited between here and the push, so two requests can't both pass.
  if (applicationOf(call, kind)) throw new Refusal('您已提交过申请，请勿重复提交');
  const userName = String(given.userName ?? '').trim();
  const mobile = String(given.mobile ?? '');
  // Measured after trimming: blanks alone count as no name, and 32 characters still pass.
  if (!userName || userName.length > 32) throw new Refusal('请输入您的名字，最多32个字');
  if (!MOBILE_NUMBER_REG.test(mobile)) throw new Refusal('请输入正确的手机号');
  const { id: userId } = userOf(call);
  call.state.sellerApplications.push({ kind, userId, userName, mobile, at: Date.now() });
  return true;
}
