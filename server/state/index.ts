/*
 * Builds the platform's starting state by calling the create function of each topic and spreading
 * the results into one flat object. The seed name decides only which user id goes to
 * `createAccess`; the other parts get at most the shared `now`, from which they count their times
 * back. As all topics share one level of keys, two with the same key would overwrite each other,
 * the later spread winning. Purchases, orders and claims have no create function here and start as
 * empty lists.
 */
import { type AccessState, createAccess } from './access';
import { type AddressesState, createAddresses } from './addresses';
import { type BenefitsState, createBenefits } from './benefits';
import { type CampaignsState, createCampaigns } from './campaigns';
import { type CartsState, createCarts } from './carts';
import { type CheckoutsState, createCheckouts } from './checkouts';
import type { ClaimsState } from './claims';
import { type CommentsState, createComments } from './comments';
import { createDeals, type DealsState } from './deals';
import { createDisplayTasks, type DisplayTasksState } from './displayTasks';
import { createExchangeBoard, type ExchangeState } from './exchange';
import { createFiles, type FilesState } from './files';
import { createGifts, type GiftsState } from './gifts';
import { createGoods, type GoodsState } from './goods';
import { createGreetings, type GreetingsState } from './greetings';
import { createInbox, type InboxState } from './inbox';
import { createIncome, type IncomeState } from './income';
import { createInterests, type InterestsState } from './interests';
import { createInvitations, type InvitationsState } from './invitations';
import { createJoining, type JoiningState } from './joining';
import type { OrdersState } from './orders';
import { createPartners, type PartnersState } from './partners';
import { createPartnerships, type PartnershipsState } from './partnerships';
import { createPayments, type PaymentsState } from './payments';
import { createPeople, type PeopleState } from './people';
import { createSellers, type SellersState } from './sellers';
import { createSupply, type SupplyState } from './supply';
import { createVendors, type VendorsState } from './vendors';
import { createWallets, type WalletsState } from './wallets';

/**
 * The platform's whole memory. Each topic has its own file with its type and first values. Sums such as
 * stock, balances, points and what is still to pay are never stored: see `rules`.
 */
export type PlatformState = AccessState &
  AddressesState &
  BenefitsState &
  CampaignsState &
  CartsState &
  CheckoutsState &
  ClaimsState &
  CommentsState &
  DealsState &
  DisplayTasksState &
  ExchangeState &
  FilesState &
  GiftsState &
  GoodsState &
  GreetingsState &
  InboxState &
  IncomeState &
  InterestsState &
  InvitationsState &
  JoiningState &
  OrdersState &
  PartnersState &
  PartnershipsState &
  PaymentsState &
  PeopleState &
  SellersState &
  SupplyState &
  VendorsState &
  WalletsState;

/**
 * The ids must match accounts that `createPeople` adds, as other topics refer to them too: the
 * inbox has messages for 20001 and 20006, for example. A guest has no id.
 */
const visitors = {
  guest: undefined,
  'certified shop': 20001,
  'new shop': 20007,
  'full cart': 20011,
  'saving shop': 20014,
  salesman: 20006,
  supplier: 20005,
} as const;
/** Names the user as whom visitors are logged in. The data are the same for all of them. */
export type SeedName = keyof typeof visitors;
/**
 * Looks for the key, not its value, so "guest" passes although it maps to undefined. Inherited
 * names such as "toString" are refused.
 */
export const isSeedName = (name: unknown): name is SeedName =>
  Object.hasOwn(visitors, String(name));

/** People, goods and deals. `server/seeds` adds what has happened since. */
export function createState(seed: SeedName, now = Date.now()): PlatformState {
  // People come first because the inbox needs the id of a certification with status '0' for the
  // salesman's review link; with none, that link would end in "id=undefined". The spread shares
  // the arrays but copies the number `lastId`, so later ids must be drawn from the returned state.
  // Drawing from `people` would advance a separate counter and give out the same ids twice.
  const people = createPeople();
  const underReview = people.certifications.find((each) => each.authenticationStatus === '0');
  return {
    ...createAccess(visitors[seed]),
    ...people,
    ...createAddresses(),
    ...createBenefits(now),
    ...createCampaigns(),
    ...createCarts(),
    ...createCheckouts(),
    ...createComments(now),
    ...createDeals(now),
    ...createDisplayTasks(),
    ...createExchangeBoard(),
    ...createFiles(),
    ...createVendors(),
    ...createGifts(),
    ...createGoods(),
    ...createGreetings(),
    ...createInbox(now, underReview?.id),
    ...createIncome(),
    ...createInterests(now),
    ...createInvitations(),
    ...createPartners(),
    ...createJoining(),
    ...createPartnerships(now),
    ...createPayments(),
    ...createSellers(now),
    ...createSupply(),
    ...createWallets(now),
    purchases: [],
    orders: [],
    claims: [],
  };
}
