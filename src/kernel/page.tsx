import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useRef } from 'react';

/**
 * For screens that use the page hooks without the cover. The hooks find the screen by themselves,
 * so that nothing needs to be laid around it.
 */
export const withNavigationHook = <Screen,>(screen: Screen): Screen => screen;
export const ensureNavigationHook = withNavigationHook;

/**
 * Runs the callback whenever the screen around the component comes into focus, on its first
 * display too, and at once when a new callback arrives while the screen is in focus.
 */
export function useOnShow(callback: () => unknown) {
  const navigation = useContext(NavigationContext);
  useEffect(() => {
    let shown = navigation?.isFocused() ?? true;
    if (shown) callback();
    const stops = [
      navigation?.addListener('focus', () => {
        if (!shown) callback();
        shown = true;
      }),
      navigation?.addListener('blur', () => {
        shown = false;
      }),
    ];
    return () => {
      for (const stop of stops) stop?.();
    };
  }, [navigation, callback]);
}

/** Runs the callback whenever the screen around the component leaves the focus or is closed. */
export function useOnHide(callback: () => unknown) {
  const navigation = useContext(NavigationContext);
  const newest = useRef(callback);
  useEffect(() => {
    newest.current = callback;
  }, [callback]);
  useEffect(() => {
    let shown = navigation?.isFocused() ?? true;
    const hide = () => {
      if (shown) newest.current();
      shown = false;
    };
    const stops = [
      navigation?.addListener('focus', () => {
        shown = true;
      }),
      navigation?.addListener('blur', hide),
    ];
    return () => {
      for (const stop of stops) stop?.();
      // A closed screen goes without a word; a part that leaves a screen in focus hides nothing.
      if (!navigation?.isFocused()) hide();
    };
  }, [navigation]);
}
