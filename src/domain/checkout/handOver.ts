import type { Customer } from '@/domain/session/customer';
import type { Id } from '@/kernel/id';
import { NavigationService } from '@/kernel/navigation';
import { store } from '@/kernel/store';

/** One line to order, with the promotions that the cart or the product page knows. */
export type PreOrderLine = {
  itemId?: Id;
  skuId?: Id;
  quantity?: number;
  /** The promotion of the SKU, or the deal that is bought. */
  activityId?: Id | null;
  shopActivityId?: Id;
  /** The gift promotion to which the line belongs. */
  bundleId?: Id;
  promotionTag?: string | null;
  marketingActivityId?: Id;
  marketingActivityType?: Id;
  /** The group that a group buyer joins. */
  teamworkId?: Id | null;
};

/** What is to be ordered, where from and for whom. */
export type RedirectParams = {
  operatorId?: Id;
  orderLineList: PreOrderLine[];
  /** One of `ORDER_SOURCE`. */
  orderSource: string;
  /** Province, city and district of the delivery, joined by ",". */
  divisionIds?: string;
  /** The lines of the cart that are ordered. */
  cartLineIds?: Id[];
  /** A salesman's customer, with his shop. */
  buyerId?: Id | null;
  authId?: Id;
  /** The salesman's customer as a record, for the link to his cart. */
  customer?: Customer;
  /** The salesman who orders. */
  valetId?: Id | null;
  valetName?: string | null;
  /** An unpaid order from the easy-ordering service that joins this one. */
  zupOrderId?: Id;
};

/** A coupon in use; with one of the `CANCEL_…_ACTIVITY_ID`s alone the buyer wants none. */
export type CouponParam = { activityId: Id; benefitId?: Id; shopId?: Id };

export type CardParam = {
  activityId: Id;
  benefitId: Id;
  shopId?: Id;
  benefitType: 'SHOPPING_CARD';
};
export type PointParam = { amount: number; benefitType: 'MEMBER_POINTS' };

export type PaymentType = { code: string; name?: string; checked?: boolean };

/** The order that is being made: what is bought, and what the buyer has chosen for it since. */
export type PreOrderCommonData = {
  /** Missing when the rest of a presale is paid. */
  redirectParams?: RedirectParams;
  selectedAddressId?: Id;
  selectedAreaCoupon?: CouponParam | null;
  selectedCoupon?: CouponParam | null;
  selectedCards?: CardParam[];
  /** One deduction or none. */
  selectedPoint?: PointParam[];
  selectedPayment?: PaymentType;
  /** Null when the buyer wants none. */
  selectedInvoice?: { id: Id; [other: string]: unknown } | null;
  /** By the code of the warehouse. */
  buyerNotes?: Record<string, string>;
  /** Gets the notice when the rest of a presale is due. */
  presaleMobile?: string | null;
  /** The order was sent: the user's orders tell what became of it. */
  isSent?: boolean;
};

declare module '@/kernel/storeItems' {
  interface CommonItems {
    preOrderCommonData: PreOrderCommonData | null;
  }
}

/** Where the buyer decided: the cart, a product, or a group. */
export type OrderEntry = 'cart' | 'itemDetail' | 'GROUP_BUYING';

/**
 * Takes goods to the order confirmation. It begins a new order: nothing that was chosen for an
 * earlier one carries over.
 */
export function openPreOrder(from: OrderEntry, redirectParams: RedirectParams): void {
  store.set('preOrderCommonData', { redirectParams });
  // A confirmation page that is open already would keep its former parameters.
  NavigationService.navigate('PreOrder', { from, purchaseOrderId: undefined });
}

/** Takes a presale to the order confirmation, where its rest is paid. */
export function openBalancePayment(purchaseOrderId: Id): void {
  store.set('preOrderCommonData', {});
  NavigationService.navigate('PreOrder', {
    purchaseOrderId,
    orderSource: 'order',
    from: undefined,
  });
}

/** Writes what the buyer has chosen into the order that is being made; the rest stays. */
export function choosePreOrder(choice: Omit<PreOrderCommonData, 'redirectParams'>): void {
  store.set('preOrderCommonData', { ...store.get('preOrderCommonData'), ...choice });
}
