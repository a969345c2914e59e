import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import {
  type Context,
  type ReactNode,
  use,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
  useSyncExternalStore,
} from 'react';
import { Keyboard, KeyboardAvoidingView, StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { SafeBottomInset } from '@/kernel/constants';
import { useIsShown } from '@/kernel/useInFront';
import { holdFocus, Inert, useBackKey } from './modality';

/**
 * - modal: what lies under it can't be reached until it closes;
 * - toast: above all others, also those that open later;
 * - leaving: moving out, nobody can touch it any more;
 * - hidden: out of sight with its screen, and back with it as it was.
 */
type Kind = 'modal' | 'toast' | 'leaving' | 'hidden';
type Handlers = {
  /** Called by the back key, to close the layer; without it the key does nothing while the layer is on top. */
  onDismiss?: () => unknown;
  /** Called if the whole app is built anew while the layer is open. */
  onLost?: () => unknown;
};
type Layer = Handlers & { id: number; kind: Kind; node: ReactNode };

/**
 * One stack above every screen. Dialogs, sheets and toasts are drawn here and not in windows
 * of the system, so that they lie in the order they were opened, whoever opened them.
 */
let layers: readonly Layer[] = [];
let outlets: readonly number[] = [];
let nextId = 1;
const listeners = new Set<() => void>();

function publish(next: readonly Layer[]) {
  layers = next;
  for (const listener of [...listeners]) listener();
}

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => listeners.delete(listener);
};
const getLayers = () => layers;
const getOutlet = () => Math.max(0, ...outlets);

/** A touch so soon after a dialog or a page came or went is the second half of a double tap. */
const DOUBLE_TAP_MS = 300;
let settling: ReturnType<typeof setTimeout> | undefined;

/** Ignores all touches for that time, on what has just appeared and on what lies beneath. */
function settle() {
  clearTimeout(settling);
  settling = setTimeout(() => {
    settling = undefined;
    publish(layers);
  }, DOUBLE_TAP_MS);
}
const isSettling = () => settling !== undefined;

/** Keeps a browser from taking the focus, and so the keyboard, from a field of the new page. */
const keepsFocus: object = { onMouseDown: (event: Event) => event.preventDefault() };

/** To be called when another page has come to the front. */
export function settlePage() {
  settle();
  publish(layers);
}

const isToast = (layer: Layer) => layer.kind === 'toast';

function putOnTop(layer: Layer) {
  const others = layers.filter(({ id }) => id !== layer.id);
  const rest = others.filter((other) => !isToast(other));
  publish(isToast(layer) ? [...others, layer] : [...rest, layer, ...others.filter(isToast)]);
}

/** Opens a layer from code that is no component. Without a root yet it waits for one. */
export function openLayer(kind: Kind, node: ReactNode, handlers: Handlers = {}) {
  const id = nextId++;
  let returnFocus: (() => void) | undefined;
  const enter = () => {
    returnFocus = holdFocus();
    Keyboard.dismiss();
    settle();
  };
  const leave = () => {
    settle();
    returnFocus?.();
  };
  if (kind === 'modal') enter();
  putOnTop({ ...handlers, id, kind, node });

  const find = () => layers.find((layer) => layer.id === id);
  return {
    update(newKind: Kind, newNode: ReactNode) {
      const present = find();
      if (!present || (present.kind === newKind && present.node === newNode)) return;
      const newest = { ...present, kind: newKind, node: newNode };
      if (newKind === 'modal' && present.kind !== 'modal') {
        enter();
        putOnTop(newest);
        return;
      }
      if (newKind !== 'modal' && present.kind === 'modal') leave();
      publish(layers.map((layer) => (layer === present ? newest : layer)));
    },
    close() {
      const present = find();
      if (!present) return;
      if (present.kind === 'modal') leave();
      publish(layers.filter((layer) => layer !== present));
    },
  };
}

/** Android may build the whole app anew: the dialogs of its former pages end then. */
function loseLayers() {
  const lost = layers;
  publish([]);
  for (const { onLost } of lost) onLost?.();
}

/** Asks the uppermost dialog to close; tells whether there is one. */
export function dismissTop(): boolean {
  const top = layers.findLast(({ kind }) => kind === 'modal');
  top?.onDismiss?.();
  return top !== undefined;
}

// biome-ignore lint/suspicious/noExplicitAny: values are handed on as they are
const carried: Context<any>[] = [NavigationContext, NavigationRouteContext];

/**
 * Layers are drawn outside the screens: they see what the whole app provides, and of the screen
 * that opened them its navigation. A screen's own context reaches them when it is made with this:
 * `const Order = carryIntoLayers(createContext(...))`.
 */
export function carryIntoLayers<Value>(context: Context<Value>): Context<Value> {
  carried.push(context);
  return context;
}

type PortalProps = { kind: Kind; onDismiss?: () => unknown; children: ReactNode };

/**
 * Draws its children in a layer of their own for as long as it is mounted. While another screen
 * lies over the one that it belongs to, they are out of sight.
 */
export function LayerPortal({ kind: wanted, onDismiss, children }: PortalProps) {
  // Fixed when the portal opens. A context that code loaded later adds has no provider above this place,
  // and one more around an open dialog would build that anew, without what has been typed.
  const [contexts] = useState(() => [...carried]);
  let node = children;
  for (const Carried of contexts) node = <Carried value={use(Carried)}>{node}</Carried>;

  const kind = useIsShown() ? wanted : 'hidden';
  const dismiss = useEffectEvent(() => onDismiss?.());
  const layer = useRef<ReturnType<typeof openLayer>>(undefined);
  useLayoutEffect(() => {
    const opened = openLayer(kind, node, { onDismiss: () => dismiss() });
    layer.current = opened;
    return () => opened.close();
  }, []);
  useLayoutEffect(() => layer.current?.update(kind, node), [kind, node]);
  return null;
}

/**
 * The part of the system's bar at a sheet's lower edge that `SafeBottomInset`, by which its content is
 * padded, leaves out: on Android and in browsers.
 */
export const useSystemBar = () =>
  Math.max(0, (use(SafeAreaInsetsContext)?.bottom ?? 0) - SafeBottomInset);

/** True while a dialog keeps the screens from being used. */
export const useCovered = () =>
  useSyncExternalStore(subscribe, () => layers.some((layer) => layer.kind === 'modal'));

/**
 * The place where layers are drawn. When there are several, the one of the highest rank
 * draws them all.
 */
export function LayerOutlet({ rank }: { rank: number }) {
  const shown = useSyncExternalStore(subscribe, getLayers);
  const isActive = useSyncExternalStore(subscribe, getOutlet) === rank;
  const isShielded = useSyncExternalStore(subscribe, isSettling);
  useEffect(() => {
    outlets = [...outlets, rank];
    publish(layers);
    return () => {
      outlets = outlets.filter((other) => other !== rank);
      if (outlets.length) publish(layers);
      else loseLayers();
    };
  }, [rank]);

  useBackKey(useCovered() && isActive, dismissTop);

  if (!isActive) return null;
  const top = shown.findLastIndex((layer) => layer.kind === 'modal');
  return (
    <>
      {shown.map(({ id, kind, node }, index) => (
        <Inert
          key={id}
          inert={index < top || kind === 'leaving'}
          takesFocus={index === top}
          style={[StyleSheet.absoluteFill, kind === 'hidden' && styles.hidden]}
        >
          <KeyboardAvoidingView behavior="padding" pointerEvents="box-none" style={styles.fill}>
            <View
              collapsable={false}
              pointerEvents={kind === 'leaving' ? 'none' : 'box-none'}
              style={styles.fill}
            >
              {node}
            </View>
          </KeyboardAvoidingView>
        </Inert>
      ))}
      {isShielded ? (
        <View {...keepsFocus} collapsable={false} style={StyleSheet.absoluteFill} />
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, hidden: { display: 'none' } });
