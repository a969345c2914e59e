import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { use, useEffect, useState } from 'react';
import { isIOS } from '@/kernel/platform';

/** Unsaved input on a page, about which the user is asked before the page closes. */
type Filling = {
  getState: () => { isFilled: boolean; isSending?: boolean };
  subscribe: (listener: () => void) => () => void;
  /** Marks the input as saved: nothing can be lost any more. */
  settle: () => void;
};

const fillings = new Set<{ page?: string; navigation: unknown; filling: Filling }>();

/** Registers unsaved input: going back from its page then asks the user first. */
export function useFilling(filling: Filling) {
  const page = use(NavigationRouteContext)?.key;
  const navigation = use(NavigationContext);
  useEffect(() => {
    const own = { page, navigation, filling };
    fillings.add(own);
    // No question can stop a swipe back, so swiping is switched off.
    const keepFromSwipes = () => {
      if (!filling.getState().isFilled) return;
      // Only once: every call draws all open pages anew, and each typed letter would be a call.
      stop?.();
      navigation?.setOptions({ gestureEnabled: false });
    };
    const stop = isIOS ? filling.subscribe(keepFromSwipes) : undefined;
    return () => {
      fillings.delete(own);
      stop?.();
    };
  }, [page, navigation, filling]);
}

type State = ReturnType<Filling['getState']>;

/** The same for input outside of a form, such as a photo that is not sent yet. */
export function useFilled({ isFilled, isSending = false }: State) {
  const [filling] = useState(() => {
    const listeners = new Set<() => void>();
    let state: State = { isFilled: false };
    return {
      getState: () => state,
      subscribe(listener: () => void) {
        listeners.add(listener);
        return () => listeners.delete(listener);
      },
      change(next: State) {
        state = next;
        for (const listener of listeners) listener();
      },
      // The page changes `isFilled` itself.
      settle() {},
    };
  });
  useEffect(() => filling.change({ isFilled, isSending }), [filling, isFilled, isSending]);
  useFilling(filling);
}

/** The unsaved input that would be lost with a page. */
export const findFilling = (page: string | undefined): Filling | undefined =>
  [...fillings].find((each) => each.page === page && each.filling.getState().isFilled)?.filling;

/**
 * Marks a page's forms as saved. To be called when a page has sent them while another page lay above it,
 * as it can't close then.
 */
export function settleForms(navigation: unknown) {
  for (const each of fillings) if (each.navigation === navigation) each.filling.settle();
}
