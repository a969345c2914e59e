/*
 * Gathers the route tables of the server's API modules into the single table exported as `routes`.
 * A module contributes an object whose keys join an HTTP method and a path pattern, such as
 * `DELETE /api/user/web/invoice/delete/{id}`, and whose values are handlers that take the call.
 * Nothing is handled here: the tables are passed to `merge` once, while this module loads, after
 * the static imports have built them. The handlers themselves work on the state and session that
 * arrive with a call, so the tables need no reference to one another.
 */
import type { Routes } from '../call';
import { merge } from '../routing';
import { accountRoutes } from './account';
import { addressRoutes } from './addresses';
import { aftersaleRoutes } from './aftersale';
import { articleRoutes } from './articles';
import { benefitRoutes } from './benefits';
import { campaignRoutes } from './campaigns';
import { cartRoutes } from './cart';
import { catalogRoutes } from './catalog';
import { certificationRoutes } from './certification';
import { checkoutRoutes } from './checkout';
import { codeRoutes } from './codes';
import { commentRoutes } from './comments';
import { coverApplicationRoutes } from './coverApplications';
import { coverageRoutes } from './coverage';
import { customerCertificationRoutes } from './customerCertification';
import { customerOrderRoutes } from './customerOrders';
import { customerPapersRoutes } from './customerPapers';
import { dealRoutes } from './deals';
import { designRoutes } from './designedPages';
import { devRoutes } from './dev';
import { devTradeRoutes } from './devTrade';
import { displayTaskRoutes } from './displayTasks';
import { exchangeRoutes } from './exchange';
import { fileRoutes } from './files';
import { giftRoutes } from './gifts';
import { greetingRoutes } from './greetings';
import { homeRoutes } from './home';
import { incomeRoutes } from './income';
import { invitationRoutes } from './invitations';
import { invoiceRoutes } from './invoices';
import { itemRoutes } from './item';
import { joiningRoutes } from './joining';
import { kernelRoutes } from './kernel';
import { liveRoutes } from './live';
import { loginRoutes } from './login';
import { mapRoutes } from './maps';
import { membershipRoutes } from './memberships';
import { openRegionRoutes } from './openRegions';
import { orderRoutes } from './orders';
import { partnerRoutes } from './partners';
import { paymentRoutes } from './payment';
import { pictureRoutes } from './pictures';
import { priceLookupRoutes } from './priceLookup';
import { profileRoutes } from './profile';
import { promotionRoutes } from './promotions';
import { salesFigureRoutes } from './salesFigures';
import { salesGroupRoutes } from './salesGroups';
import { salesStatisticsRoutes } from './salesStatistics';
import { sellerRoutes } from './sellers';
import { serviceProviderRoutes } from './serviceProviders';
import { shopRoutes } from './shops';
import { supplierCertificationRoutes } from './supplierCertification';
import { supplierFormRoutes } from './supplierForms';
import { supplierGoodsRoutes } from './supplierGoods';
import { supplierHubRoutes } from './supplierHub';
import { userCenterRoutes } from './userCenter';
import { walletRoutes } from './wallet';

/**
 * A new module needs both its import above and its table in this list; with the import alone, its
 * paths do not become part of `routes`. Tables are divided by subject and not by path prefix: the
 * tables for login, invoices, invitations and joining all hold paths below `/api/user/web`. Before
 * adding a key, therefore, compare the whole method and path with the other tables, and not just
 * with the module whose name resembles the prefix.
 */
export const routes: Routes = merge(
  kernelRoutes,
  accountRoutes,
  articleRoutes,
  codeRoutes,
  loginRoutes,
  fileRoutes,
  pictureRoutes,
  devRoutes,
  devTradeRoutes,
  designRoutes,
  homeRoutes,
  greetingRoutes,
  catalogRoutes,
  itemRoutes,
  cartRoutes,
  checkoutRoutes,
  paymentRoutes,
  walletRoutes,
  orderRoutes,
  aftersaleRoutes,
  commentRoutes,
  promotionRoutes,
  dealRoutes,
  benefitRoutes,
  membershipRoutes,
  giftRoutes,
  liveRoutes,
  certificationRoutes,
  supplierCertificationRoutes,
  customerCertificationRoutes,
  customerPapersRoutes,
  customerOrderRoutes,
  profileRoutes,
  addressRoutes,
  invoiceRoutes,
  mapRoutes,
  userCenterRoutes,
  shopRoutes,
  supplierHubRoutes,
  supplierGoodsRoutes,
  supplierFormRoutes,
  campaignRoutes,
  serviceProviderRoutes,
  salesGroupRoutes,
  openRegionRoutes,
  coverageRoutes,
  coverApplicationRoutes,
  salesStatisticsRoutes,
  salesFigureRoutes,
  priceLookupRoutes,
  exchangeRoutes,
  displayTaskRoutes,
  sellerRoutes,
  invitationRoutes,
  incomeRoutes,
  partnerRoutes,
  joiningRoutes,
);
