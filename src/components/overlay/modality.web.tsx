import type { ReactNode } from 'react';
import { useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

export function holdFocus(): (() => void) | undefined {
  const holder = document.activeElement;
  // A text field would bring a phone's keyboard back with it.
  if (!(holder instanceof HTMLElement) || holder.matches('body, input, textarea')) return;
  return () =>
    requestAnimationFrame(() => {
      // Whoever asked for the focus meanwhile keeps it.
      if (document.activeElement?.matches('body, [inert] *')) holder.focus();
    });
}

type InertProps = {
  inert: boolean;
  takesFocus?: boolean;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
};

export function Inert({ inert, takesFocus, style, children }: InertProps) {
  const box = useRef<View>(null);
  useEffect(() => {
    const element = box.current as unknown as HTMLElement;
    if (!takesFocus || element.contains(document.activeElement)) return;
    const dialog = element.querySelector<HTMLElement>('[aria-modal]');
    if (!dialog) return;
    dialog.tabIndex = -1;
    dialog.focus({ preventScroll: true });
  }, [takesFocus]);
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

type Dismissal = { onDismiss: (() => void) | undefined; back?: boolean };
type Entry = { dismiss: () => void; back: boolean };

const open: Entry[] = [];

function handleKey(event: KeyboardEvent) {
  if (event.key !== 'Escape' || event.isComposing) return;
  event.stopPropagation();
  open.at(-1)?.dismiss();
}

// The browser has gone back already when it tells: step forward again and close the dialog
// in place of the page. The navigation must hear of neither step.
let returning = false;
function handleBack(event: PopStateEvent) {
  const entry = open.findLast(({ back }) => back);
  if (!returning && !entry) return;
  event.stopImmediatePropagation();
  if (returning) {
    returning = false;
    if (open.length === 0) listen(false);
    return;
  }
  returning = true;
  history.go(1);
  entry?.dismiss();
}

function listen(on: boolean) {
  const change = on ? window.addEventListener : window.removeEventListener;
  change('keydown', handleKey as EventListener, true);
  change('popstate', handleBack as EventListener, true);
}

export function useDismissal(active: boolean, { onDismiss, back = true }: Dismissal) {
  const dismiss = useEffectEvent(() => onDismiss?.());
  useEffect(() => {
    if (!active) return;
    const entry: Entry = { dismiss: () => dismiss(), back };
    if (open.push(entry) === 1) listen(true);
    return () => {
      open.splice(open.indexOf(entry), 1);
      if (open.length === 0 && !returning) listen(false);
    };
  }, [active, back]);
}
