import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { use, useEffect, useState } from 'react';
import { isIOS } from '@/kernel/platform';

/** What is filled in on a page, as far as it takes to ask before the page is left. */
type Filling = {
  getState: () => { isFilled: boolean; isSending?: boolean };
  subscribe: (listener: () => void) => () => void;
  /** What it holds is safe: nothing of it can be lost any more. */
  settle: () => void;
};

const fillings = new Set<{ page?: string; navigation: unknown; filling: Filling }>();

/** To be told of whatever somebody fills in: the way back from its page then asks by itself. */
export function useFilling(filling: Filling) {
  const page = use(NavigationRouteContext)?.key;
  const navigation = use(NavigationContext);
  useEffect(() => {
    const own = { page, navigation, filling };
    fillings.add(own);
    // Who swipes can't be asked.
    const keepFromSwipes = () => {
      if (!filling.getState().isFilled) return;
      // Each time would draw all open pages anew, with every letter.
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

/** The same for what is no form, such as a photo that is not sent yet. */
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
      // Its page tells it.
      settle() {},
    };
  });
  useEffect(() => filling.change({ isFilled, isSending }), [filling, isFilled, isSending]);
  useFilling(filling);
}

/** What would be lost with a page. */
export const findFilling = (page: string | undefined): Filling | undefined =>
  [...fillings].find((each) => each.page === page && each.filling.getState().isFilled)?.filling;

/** To be called where a page has done its work while another one lay above it, and so stays open. */
export function settleForms(navigation: unknown) {
  for (const each of fillings) if (each.navigation === navigation) each.filling.settle();
}
