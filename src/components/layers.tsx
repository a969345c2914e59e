import { type ReactNode, useEffect, useLayoutEffect, useRef, useSyncExternalStore } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { ContextCarrier } from './contexts';
import { holdFocus, Inert } from './modality';

/**
 * One stack above every screen. Dialogs, sheets and toasts are drawn here and not in windows
 * of the system, so that they lie in the order they were opened, whoever opened them.
 */
type Layer = {
  id: number;
  node: ReactNode;
  /** Takes what lies under it away from screen readers and from the keyboard. */
  modal: boolean;
  /** Stays above the layers that are not on top, also above later ones. */
  onTop: boolean;
  returnFocus?: () => void;
};
type LayerOptions = Partial<Pick<Layer, 'modal' | 'onTop'>>;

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

/** Opens a layer from code that is no component. Without a root yet it waits for one. */
export function openLayer(node: ReactNode, { modal = false, onTop = false }: LayerOptions = {}) {
  const id = nextId++;
  const layer: Layer = { id, node, modal, onTop };
  if (modal) {
    layer.returnFocus = holdFocus();
    Keyboard.dismiss();
  }
  const place = onTop ? layers.length : layers.filter((other) => !other.onTop).length;
  publish([...layers.slice(0, place), layer, ...layers.slice(place)]);
  return {
    update(newest: ReactNode) {
      if (layers.some((other) => other.id === id && other.node !== newest))
        publish(layers.map((other) => (other.id === id ? { ...other, node: newest } : other)));
    },
    close() {
      if (!layers.some((other) => other.id === id)) return;
      publish(layers.filter((other) => other.id !== id));
      layer.returnFocus?.();
    },
  };
}

type PortalProps = LayerOptions & { children: ReactNode };

/** Draws its children in a layer of their own for as long as it is mounted. */
export function LayerPortal({ children, ...options }: PortalProps) {
  return (
    <ContextCarrier>{(wrap) => <Portal {...options}>{wrap(children)}</Portal>}</ContextCarrier>
  );
}

function Portal({ children, modal, onTop }: PortalProps) {
  const layer = useRef<ReturnType<typeof openLayer>>(undefined);
  useLayoutEffect(() => {
    const opened = openLayer(children, { modal, onTop });
    layer.current = opened;
    return () => opened.close();
  }, []);
  useLayoutEffect(() => layer.current?.update(children), [children]);
  return null;
}

/** True while a layer keeps what lies under it from being used. */
export const useCovered = () =>
  useSyncExternalStore(subscribe, () => layers.some((layer) => layer.modal));

/**
 * The place where layers are drawn. When there are several, the one of the highest rank
 * draws them all.
 */
export function LayerOutlet({ rank }: { rank: number }) {
  const shown = useSyncExternalStore(subscribe, getLayers);
  const active = useSyncExternalStore(subscribe, getOutlet) === rank;
  useEffect(() => {
    outlets = [...outlets, rank];
    publish(layers);
    return () => {
      outlets = outlets.filter((other) => other !== rank);
      publish(layers);
    };
  }, [rank]);

  if (!active) return null;
  const top = shown.findLastIndex((layer) => layer.modal);
  return shown.map((layer, index) => (
    <Inert key={layer.id} inert={index < top} style={StyleSheet.absoluteFill}>
      <View style={StyleSheet.absoluteFill} pointerEvents="box-none">
        {layer.node}
      </View>
    </Inert>
  ));
}
