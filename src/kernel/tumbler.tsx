import {
  type ComponentType,
  type ReactElement,
  type ReactNode,
  useEffect,
  useState,
  useSyncExternalStore,
} from 'react';

// biome-ignore lint/suspicious/noExplicitAny: plugins differ in their properties
type Props = Record<string, any>;

/** Works out new properties of its plugin from the value that a trigger brings. */
// biome-ignore lint/suspicious/noExplicitAny: each hook has a value of its own
type Handler = (value: any, props: Props) => Props | Promise<Props>;

export type Plugin = {
  /** Wraps every later plugin and, innermost, the app element. */
  // biome-ignore lint/suspicious/noExplicitAny: plugins differ in their properties
  component: ComponentType<any>;
  props?: Props;
  subscribes?: Record<string, Handler>;
};
type PluginSource = Plugin | Promise<Plugin> | (() => Plugin | Promise<Plugin>);

type Hook = { id: number; name: string; handler: Handler; started: number; applied: number };
type Resolved = Plugin & { id: number };

/** The resolved plugins with their current properties, as the drawn root follows them. */
type Root = { plugins: readonly Resolved[]; hooks: readonly Hook[]; listeners: Set<() => void> };

/**
 * Builds the app's root out of plugins. They may come as Promises: nothing is drawn until all
 * are there, and then everything is known that the first screen needs.
 */
export class Tumbler {
  private origins: (() => Plugin | Promise<Plugin>)[] = [];
  private root: Root | undefined;
  private appElement: ReactNode = null;

  /** Registers a plugin inside those that are there. */
  plugin(source: PluginSource): this {
    this.origins.push(typeof source === 'function' ? source : () => source);
    return this;
  }

  /** The same for several at once. */
  applyPlugin(sources: PluginSource | readonly PluginSource[]): this {
    for (const source of [sources].flat()) this.plugin(source);
    return this;
  }

  useApp(element: ReactNode): this {
    this.appElement = element;
    return this;
  }

  /** The root element, or null when a plugin fails: no partial tree is drawn. */
  async render(): Promise<ReactElement | null> {
    try {
      if (!this.root) {
        const { origins } = this;
        const plugins = await Promise.all(origins.map((create) => create()));
        if (origins === this.origins) this.root ??= resolve(plugins);
      }
      return this.getComponent();
    } catch (error) {
      console.error(error);
      return null;
    }
  }

  getComponent(): ReactElement | null {
    return this.root ? <Core root={this.root}>{this.appElement}</Core> : null;
  }

  reRender(element: ReactNode): ReactElement | null {
    this.appElement = element;
    return this.getComponent();
  }

  /**
   * Hands a value to every plugin that subscribes to the hook. When two triggers of a hook
   * overlap, the result of the newer one stays, whichever is done first.
   */
  async trigger(name: string, getter: (props: Props) => unknown): Promise<void> {
    const { root } = this;
    if (!root) return;
    const updates = root.hooks
      .filter((hook) => hook.name === name)
      .map(async (hook) => {
        const turn = ++hook.started;
        const props = root.plugins.find(({ id }) => id === hook.id)?.props ?? {};
        const changes = await hook.handler(await getter(props), props);
        if (turn < hook.applied) return;
        hook.applied = turn;
        update(root, hook.id, changes);
      });
    const failed = (await Promise.allSettled(updates)).find(({ status }) => status === 'rejected');
    if (failed) throw (failed as PromiseRejectedResult).reason;
  }

  /** Starts over; the app element stays. */
  reset(): void {
    this.origins = [];
    this.root = undefined;
  }

  /** A component that draws the plugins around its children. */
  getWrapper(): ComponentType<{ children?: ReactNode }> {
    return ({ children }) => {
      const [isReady, setReady] = useState(false);
      useEffect(() => {
        this.render().then((root) => setReady(root !== null));
      }, []);
      return isReady ? this.reRender(children) : null;
    };
  }
}

let nextId = 0;

function resolve(sources: Plugin[]): Root {
  const plugins = sources.map((plugin) => ({ ...plugin, id: nextId++ }));
  const hooks = plugins.flatMap(({ id, subscribes = {} }) =>
    Object.entries(subscribes).map(([name, handler]) => ({
      id,
      name,
      handler,
      started: 0,
      applied: 0,
    })),
  );
  return { plugins, hooks, listeners: new Set() };
}

function update(root: Root, id: number, changes: Props) {
  root.plugins = root.plugins.map((plugin) =>
    plugin.id === id ? { ...plugin, props: { ...plugin.props, ...changes } } : plugin,
  );
  for (const listener of root.listeners) listener();
}

/** Draws the nesting, the first plugin outermost. */
function Core({ root, children }: { root: Root; children?: ReactNode }) {
  const getPlugins = () => root.plugins;
  const subscribe = (listener: () => void) => {
    root.listeners.add(listener);
    return () => root.listeners.delete(listener);
  };
  return useSyncExternalStore(subscribe, getPlugins, getPlugins).reduceRight<ReactNode>(
    (inner, { id, component: Plugin, props }) => (
      <Plugin key={id} {...props}>
        {inner}
      </Plugin>
    ),
    children,
  );
}

export const tumbler = new Tumbler();
