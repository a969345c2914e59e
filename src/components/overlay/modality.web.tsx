import type { ReactNode } from 'react';
import { useEffect, useId, useLayoutEffect, useRef } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

export function holdFocus(): (() => void) | undefined {
  const holder = document.activeElement;
  // A text field would bring a phone's keyboard back with it.
  if (!(holder instanceof HTMLElement) || holder.matches('body, input, textarea')) return;
  return () =>
    requestAnimationFrame(() => {
      // An element that has taken the focus meanwhile keeps it.
      if (document.activeElement?.matches('body, [inert] *')) holder.focus();
    });
}

/** Names a dialog by its heading, or else by all its words. */
function nameByHeading(dialog: HTMLElement, id: string) {
  if (dialog.ariaLabel) return;
  const words = dialog.querySelector('[role="heading"]') ?? dialog;
  words.id ||= id;
  dialog.setAttribute('aria-labelledby', words.id);
}

type InertProps = {
  inert: boolean;
  takesFocus?: boolean;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
};

export function Inert({ inert, takesFocus, style, children }: InertProps) {
  const box = useRef<View>(null);
  const id = useId();
  useEffect(() => {
    const element = box.current as unknown as HTMLElement;
    const dialog = element.querySelector<HTMLElement>('[aria-modal]');
    if (!takesFocus || !dialog) return;
    nameByHeading(dialog, id);
    if (element.contains(document.activeElement)) return;
    dialog.tabIndex = -1;
    dialog.focus({ preventScroll: true });
  }, [takesFocus, id]);
  useLayoutEffect(() => {
    const element = box.current as unknown as HTMLElement;
    element.inert = inert;
    // Some readers still know nothing of `inert`.
    if (inert) element.setAttribute('aria-hidden', 'true');
    else element.removeAttribute('aria-hidden');
  }, [inert]);
  return (
    <View ref={box} style={style} pointerEvents="box-none">
      {children}
    </View>
  );
}

/** Asks the uppermost dialog to close; absent while there is none. */
let dismiss: (() => boolean) | undefined;
const guards = new Set<() => boolean>();

function handleKey(event: KeyboardEvent) {
  if (!dismiss || event.key !== 'Escape' || event.isComposing) return;
  event.stopPropagation();
  dismiss();
}

// The app's navigation also steps through the browser's history, as when somebody taps the first tab:
// such a step must not close a dialog.
const STEP_MS = 1000;
let steppedAt = Number.NEGATIVE_INFINITY;
const step = history.go.bind(history);
history.go = (delta) => {
  steppedAt = performance.now();
  step(delta);
};

// A browser doesn't tell whether it has gone back or forward: each entry of its history keeps its place.
const placeIn = (state: { place?: number } | null) => state?.place ?? 0;
let place = placeIn(history.state);
const [push, replace] = [history.pushState.bind(history), history.replaceState.bind(history)];
history.pushState = (state, ...rest) => {
  place++;
  push({ ...state, place }, ...rest);
};
history.replaceState = (state, ...rest) => replace({ ...state, place }, ...rest);

// This event comes when the browser has gone back already: step forward again, and close the dialog in
// place of the page, or let the page ask. The navigation must hear of neither step. Going forward loses
// nothing, and needs no question.
let isReturning = false;
function handleBack(event: PopStateEvent) {
  const isOwnStep = performance.now() - steppedAt < STEP_MS;
  steppedAt = Number.NEGATIVE_INFINITY;
  const steps = place - placeIn(event.state);
  place -= steps;
  if (isOwnStep) return;
  if (isReturning) {
    isReturning = false;
    event.stopImmediatePropagation();
    return;
  }
  const close = dismiss;
  if (steps < 0 || (!close && ![...guards].some((guard) => guard()))) return;
  event.stopImmediatePropagation();
  isReturning = true;
  step(steps || 1);
  close?.();
}

window.addEventListener('keydown', handleKey, true);
// The window calls its listeners in their order: this one has to come before the navigation's.
window.addEventListener('popstate', handleBack);

/** While dialogs are open, going back and Escape ask the uppermost one to close. */
export function useBackKey(isCovered: boolean, dismissTop: () => boolean) {
  useEffect(() => {
    if (!isCovered) return;
    dismiss = dismissTop;
    return () => {
      dismiss = undefined;
    };
  }, [isCovered, dismissTop]);
}

export const goesBackByItself = true;

export function guardBackKey(guard: () => boolean): () => void {
  guards.add(guard);
  return () => void guards.delete(guard);
}

export function useReadOut(_words: ReactNode) {}
