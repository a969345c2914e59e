/*
 * Joins the parameter readers of the features into one table, keyed by route name, and hands it to
 * the kernel as soon as this module is imported. Code that resolves links reads the exported table
 * directly, so it does not depend on the kernel having received it. Where two features name the
 * same route, the later spread replaces the readers of the earlier one as a whole.
 */
import { accountParams } from '@/account/params';
import { aftersaleParams } from '@/aftersale/params';
import { benefitsParams } from '@/benefits/params';
import { campaignsParams } from '@/campaigns/params';
import { cartParams } from '@/cart/params';
import { catalogParams } from '@/catalog/params';
import { certificationParams } from '@/certification/params';
import { checkoutParams } from '@/checkout/params';
import { coverageParams } from '@/coverage/params';
import { customersParams } from '@/customers/params';
import { dashboardParams } from '@/dashboard/params';
import { designParams } from '@/design/params';
import { developerParams } from '@/developer/params';
import { displaytasksParams } from '@/displaytasks/params';
import { exchangeParams } from '@/exchange/params';
import { homeParams } from '@/home/params';
import { incomeParams } from '@/income/params';
import { introductionParams } from '@/introduction/params';
import { invitationParams } from '@/invitation/params';
import { itemParams } from '@/item/params';
import type { ParamReaders } from '@/kernel/param';
import { declareParams } from '@/kernel/routeParams';
import type { RouteParams } from '@/kernel/routes';
import { loginParams } from '@/login/params';
import { ordersParams } from '@/orders/params';
import { partnerParams } from '@/partner/params';
import { paymentParams } from '@/payment/params';
import { promotionParams } from '@/promotion/params';
import { sellerParams } from '@/seller/params';
import { supplierParams } from '@/supplier/params';
import { teamParams } from '@/team/params';
import { usercenterParams } from '@/usercenter/params';
import { valetParams } from '@/valet/params';
import { walletParams } from '@/wallet/params';

/** What the screens are opened with, one line for each feature. */
const declared: Readonly<RouteParams> = {
  ...loginParams,
  ...accountParams,
  ...paymentParams,
  ...promotionParams,
  ...benefitsParams,
  ...ordersParams,
  ...aftersaleParams,
  ...walletParams,
  ...usercenterParams,
  ...cartParams,
  ...catalogParams,
  ...certificationParams,
  ...checkoutParams,
  ...homeParams,
  ...invitationParams,
  ...itemParams,
  ...dashboardParams,
  ...coverageParams,
  ...customersParams,
  ...incomeParams,
  ...valetParams,
  ...supplierParams,
  ...campaignsParams,
  ...exchangeParams,
  ...introductionParams,
  ...partnerParams,
  ...designParams,
  ...displaytasksParams,
  ...teamParams,
  ...sellerParams,
  ...developerParams,
};

/**
 * The same object as `declared` under a wider type: a route may be looked up by any string, so a
 * caller has to deal with undefined, as for a name out of a link that declares no readers.
 */
export const params: { readonly [route: string]: ParamReaders | undefined } = declared;

// Runs as a side effect of the import, so the kernel knows the readers only once something has
// imported this module.
declareParams(params);
