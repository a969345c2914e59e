import {
  type ComponentType,
  createRef,
  type ReactNode,
  type RefObject,
  useSyncExternalStore,
} from 'react';
import { StyleSheet } from 'react-native';
import type { rnThemeCover } from '@/components/theme';
import { LayerOutlet, useCovered } from './layers';
import { Inert } from './modality';

/** Removes a mounted component, after a delay in milliseconds when one is given. */
export type Destroy = (delay?: number) => void;
export type MountHandle<Handle> = { destroy: Destroy; ref: RefObject<Handle | null> };

let mounted: readonly { id: number; element: ReactNode }[] = [];
let nextId = 1;
const listeners = new Set<() => void>();

function setMounted(next: typeof mounted) {
  mounted = next;
  for (const listener of [...listeners]) listener();
}

/** Draws a component above the screens. Called before there is a root, it shows with the root. */
export function mountComponent<Props extends object, Handle = unknown>(
  Component: ComponentType<Props & { destroy: Destroy; ref: RefObject<Handle | null> }>,
  props: Props,
): MountHandle<Handle> {
  const id = nextId++;
  const ref = createRef<Handle>();
  const remove = () => {
    if (mounted.some((entry) => entry.id === id))
      setMounted(mounted.filter((entry) => entry.id !== id));
  };
  const destroy: Destroy = (delay) => {
    if (typeof delay === 'number' && delay) setTimeout(remove, delay);
    else remove();
  };
  const element = <Component key={id} {...props} destroy={destroy} ref={ref} />;
  setMounted([...mounted, { id, element }]);
  return { destroy, ref };
}

type Props = {
  /** Without effect: all parts read the theme's variables themselves. */
  theme?: ReturnType<typeof rnThemeCover>;
  children?: ReactNode;
};

/** Carries everything that is drawn above the screens: dialogs, sheets and toasts. */
export function OverlayHost({ children }: Props) {
  const covered = useCovered();
  const entries = useSyncExternalStore(
    (listener) => {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
    () => mounted,
  );
  return (
    <>
      <Inert inert={covered} style={StyleSheet.absoluteFill}>
        {children}
      </Inert>
      {entries.map((entry) => entry.element)}
      <LayerOutlet rank={1} />
    </>
  );
}

OverlayHost.mountComponent = mountComponent;
