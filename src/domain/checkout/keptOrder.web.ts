import type { PreOrderCommonData } from './handOver';

const STORED = 'preOrder';

/** Lets the order that is being confirmed in this tab outlast a reload. */
export function keepOrder(order: PreOrderCommonData | null | undefined): void {
  try {
    if (order) sessionStorage.setItem(STORED, JSON.stringify(order));
    else sessionStorage.removeItem(STORED);
  } catch {
    // Without storage, the order is lost when the page is reloaded.
  }
}

export function keptOrder(): PreOrderCommonData | undefined {
  try {
    return JSON.parse(sessionStorage.getItem(STORED) ?? 'null') ?? undefined;
  } catch {
    return undefined;
  }
}
