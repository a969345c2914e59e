import {
  Component,
  type ComponentType,
  type ReactElement,
  type ReactNode,
  useEffect,
  useState,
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
type Updater = {
  getState: (id: number) => Props;
  setState: (id: number, props: Props) => Promise<void>;
};
type Resolved = Plugin & { id: number };

/**
 * Builds the app's root out of plugins. They may come as Promises: nothing is drawn until all
 * are there, and then everything is known that the first screen needs.
 */
export class Tumbler {
  private static nextId = 0;

  private origins: (() => Plugin | Promise<Plugin>)[] = [];
  private plugins: Resolved[] | undefined;
  private hooks: Hook[] = [];
  private updater: Updater | undefined;
  private appElement: ReactNode = null;

  /** Registers a plugin inside those that are there. */
  plugin(source: PluginSource): this {
    this.origins.push(typeof source === 'function' ? source : () => source);
    return this;
  }

  useApp(element: ReactNode): this {
    this.appElement = element;
    return this;
  }

  /** The root element, or null when a plugin fails: no partial tree is drawn. */
  async render(): Promise<ReactElement | null> {
    try {
      if (!this.plugins) {
        const { origins } = this;
        const plugins = await Promise.all(origins.map((create) => create()));
        if (origins === this.origins && !this.plugins) this.accept(plugins);
      }
      return this.getComponent();
    } catch (error) {
      console.error(error);
      return null;
    }
  }

  private accept(plugins: Plugin[]) {
    this.plugins = plugins.map((plugin) => ({ ...plugin, id: Tumbler.nextId++ }));
    this.hooks = this.plugins.flatMap(({ id, subscribes = {} }) =>
      Object.entries(subscribes).map(([name, handler]) => ({
        id,
        name,
        handler,
        started: 0,
        applied: 0,
      })),
    );
  }

  getComponent(): ReactElement {
    return (
      <Core plugins={this.plugins ?? []} setUpdater={this.setUpdater}>
        {this.appElement}
      </Core>
    );
  }

  private setUpdater = (updater: Updater) => {
    this.updater = updater;
  };

  reRender(element: ReactNode): ReactElement | null {
    this.appElement = element;
    return this.plugins ? this.getComponent() : null;
  }

  /**
   * Hands a value to every plugin that subscribes to the hook. When two triggers of a hook
   * overlap, the result of the newer one stays, whichever is done first.
   */
  async trigger(name: string, getter: (props: Props) => unknown): Promise<void> {
    const { updater } = this;
    if (!updater) return;
    const updates = this.hooks
      .filter((hook) => hook.name === name)
      .map(async (hook) => {
        const turn = ++hook.started;
        const props = updater.getState(hook.id);
        const changes = await hook.handler(await getter(props), props);
        if (turn < hook.applied) return;
        hook.applied = turn;
        await updater.setState(hook.id, { ...updater.getState(hook.id), ...changes });
      });
    const failed = (await Promise.allSettled(updates)).find(({ status }) => status === 'rejected');
    if (failed) throw (failed as PromiseRejectedResult).reason;
  }

  /** Starts over; the app element stays. */
  reset(): void {
    this.origins = [];
    this.plugins = undefined;
    this.hooks = [];
    this.updater = undefined;
  }

  /** A component that draws the host around its children. */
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

type CoreProps = {
  plugins: Resolved[];
  setUpdater: (updater: Updater) => void;
  children?: ReactNode;
};

/** Draws the nesting, the first plugin outermost, and holds each plugin's properties. */
class Core extends Component<CoreProps, Record<number, Props>> {
  constructor(props: CoreProps) {
    super(props);
    this.state = Object.fromEntries(props.plugins.map((plugin) => [plugin.id, plugin.props ?? {}]));
    props.setUpdater({
      getState: (id) => this.state[id] ?? {},
      setState: (id, changed) => new Promise((done) => this.setState({ [id]: changed }, done)),
    });
  }

  override render() {
    return this.props.plugins.reduceRight<ReactNode>(
      (inner, { id, component: Plugin }) => (
        <Plugin key={id} {...this.state[id]}>
          {inner}
        </Plugin>
      ),
      this.props.children,
    );
  }
}

/** The one host of this process. */
export const tumbler = new Tumbler();
