/*
 * Keeps the titles to which buyers have their invoices made out, and attaches one to a purchase on
 * request. All titles lie in one list in the state, so the handlers compare `userId`, mostly
 * through `ownTitle`, before showing or changing one. Adding, deleting and choosing work together
 * so that a user with titles has one default.
 */
import type { InvoiceTitle } from '@/account/invoiceApi';
import { type Call, Refusal, type Routes, userOf } from '../call';
import { nextId } from '../state/ids';

/** The buyers' invoice titles. */
export const invoiceRoutes: Routes = {
  'GET /api/user/web/invoice/self/list-all': (call): InvoiceTitle[] => {
    const user = userOf(call);
    return call.state.invoiceTitles
      .filter(({ userId }) => userId === user.id)
      .map(({ userId: _, ...title }) => title);
  },

  'POST /api/user/web/invoice/add': (call) => {
    const user = userOf(call);
    const { invoiceTitles } = call.state;
    const { invoiceKind, invoiceType, title, taxpayerCode, ...more } = call.body;
    // Only kind 2 with type 1 is personal and may lack a taxpayer code; kind 3 with type 1 still
    // needs one.
    const isPersonal = invoiceKind === 2 && invoiceType === 1;
    if (!title || (!isPersonal && !taxpayerCode)) throw new Refusal('请填写完整的发票信息');
    const { regAddress, regPhone, regBankName, regBankAccount } = more;
    const ofVAT = { regAddress, regPhone, regBankName, regBankAccount };
    const isVAT = invoiceKind === 3;
    if (isVAT && !Object.values(ofVAT).every(Boolean)) throw new Refusal('请填写完整的发票信息');
    invoiceTitles.push({
      id: nextId(call.state),
      userId: user.id,
      invoiceKind: isVAT ? 3 : 2,
      invoiceType: isPersonal ? 1 : 2,
      title,
      taxpayerCode,
      ...(isVAT && ofVAT),
      isDefault: !invoiceTitles.some(({ userId }) => userId === user.id),
    });
    return true;
  },

  'DELETE /api/user/web/invoice/delete/{id}': (call) => {
    const { invoiceTitles } = call.state;
    const title = ownTitle(call, call.params.id);
    // `ownTitle` returns the very object in the list, so `indexOf` finds it. If it was the
    // default, the user's earliest remaining title takes over.
    invoiceTitles.splice(invoiceTitles.indexOf(title), 1);
    const next = invoiceTitles.find(({ userId }) => userId === title.userId);
    if (title.isDefault && next) next.isDefault = true;
    return true;
  },

  'PUT /api/user/web/invoice/set-default': (call) => {
    const chosen = ownTitle(call, call.body.id);
    for (const title of call.state.invoiceTitles)
      if (title.userId === chosen.userId) title.isDefault = title === chosen;
    return true;
  },

  'PUT /api/trade/order/management/buyer/invoice/append': (call) => {
    const user = userOf(call);
    const order = call.state.orders.find(({ id }) => id === Number(call.body.orderId));
    // An unknown order gives undefined here, which differs from the user's id, so it is refused
    // just like somebody else's.
    if (order?.buyerId !== user.id) throw new Refusal('订单不存在');
    const purchase = call.state.purchases.find(({ id }) => id === order.purchaseId);
    if (!purchase || purchase.invoiceTitle) throw new Refusal('该订单已申请开票，请勿重复提交');
    // The title hangs on the purchase, so a second order of the same purchase is refused
    // afterwards. It is the same object as in the list, and the purchase keeps it even when the
    // user deletes the title.
    purchase.invoiceTitle = ownTitle(call, call.body.id);
    return true;
  },
};

function ownTitle(call: Call, id: unknown) {
  const user = userOf(call);
  const title = call.state.invoiceTitles.find((each) => each.id === Number(id));
  if (title?.userId !== user.id) throw new Refusal('发票信息不存在');
  return title;
}
