import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent, useRef } from 'react';

/**
 * For screens that use the page hooks without the cover. The hooks find the screen by themselves: it comes
 * back as it is.
 */
export const withNavigationHook = <Screen,>(screen: Screen): Screen => screen;
export const ensureNavigationHook = withNavigationHook;

/**
 * Runs the task whenever the screen around the component comes into focus, on its first display
 * too, and when one of the inputs changes meanwhile: always the newest task. A function that it
 * returns runs when the screen leaves the focus, and before the next run.
 */
export function useOnShow(task: () => unknown, inputs: readonly unknown[] = []) {
  const navigation = useContext(NavigationContext);
  const run = useEffectEvent(task);
  useEffect(() => {
    let isShown = false;
    let end: unknown;
    const show = () => {
      if (!isShown) end = run();
      isShown = true;
    };
    const hide = () => {
      if (isShown && typeof end === 'function') end();
      isShown = false;
    };
    if (navigation?.isFocused() ?? true) show();
    const stops = [navigation?.addListener('focus', show), navigation?.addListener('blur', hide)];
    return () => {
      for (const stop of stops) stop?.();
      hide();
    };
  }, [navigation, ...inputs]);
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
      // A closed screen sends no "blur"; a component that is removed from the screen in focus doesn't
      // count as hidden.
      if (!navigation?.isFocused()) hide();
    };
  }, [navigation]);
}
