/*
 * Keeps a graph of animated nodes by their tags and writes the results to the views they are
 * connected to. Values are pulled: `amountOf` computes a node from those it depends on whenever it
 * is asked. Changes are pushed: `setValue` and new connections put nodes into `changed`, and a
 * single timer then visits them and all their descendants. Animations and view events both end up
 * in `setValue`. Nodes must be created before they are connected or animated, as `nodeOf` throws
 * for an unknown tag.
 */
import { setTimeout } from 'node:timers';
import { report, tell } from './app';
import { listeners } from './renderer/events';
import { type Props, type View, views } from './renderer/view';
import { pause, soon } from './tasks';

/**
 * Animations that run outside the app's thread. Here each one ends with the next frame: nobody watches it,
 * but its callback is called. NativeAnimatedNodesManager.kt.
 */
type Config = {
  type: string;
  value?: number;
  offset?: number;
  /**
   * Tags of the nodes to calculate with, in order, which matters for subtraction and division.
   */
  input?: number[];
  inputRange?: number[];
  outputRange?: (number | string)[];
  extrapolateLeft?: string;
  extrapolateRight?: string;
  /**
   * Names with the tags of the nodes that give their values, not the values themselves. The same
   * holds for `props`.
   */
  style?: Record<string, number>;
  props?: Record<string, number>;
  transforms?: { type: string; property: string; nodeTag: number; value: number }[];
};
type AnimatedNode = {
  config: Config;
  value: number;
  offset: number;
  /**
   * Read by interpolations alone. The other kinds name their sources by tag in the config.
   */
  parent?: AnimatedNode;
  children: Set<AnimatedNode>;
  view?: View;
};

const nodes = new Map<number, AnimatedNode>();
/**
 * Tags whose new values are reported to the app.
 */
const listening = new Set<number>();

function nodeOf(tag: number): AnimatedNode {
  const node = nodes.get(tag);
  if (!node) throw new Error(`Animated node with tag ${tag} does not exist`);
  return node;
}

/**
 * Nothing is cached, so the result fits the current values in whatever order the nodes are
 * visited.
 */
function amountOf(node: AnimatedNode): unknown {
  const { config } = node;
  const inputs = () => (config.input ?? []).map((tag) => Number(amountOf(nodeOf(tag))));
  switch (config.type) {
    case 'value':
      return node.value + node.offset;
    case 'addition':
      return inputs().reduce((a, b) => a + b);
    case 'subtraction':
      // Works from left to right: inputs 10, 2 and 3 give 5.
      return inputs().reduce((a, b) => a - b);
    case 'multiplication':
      return inputs().reduce((a, b) => a * b);
    case 'division':
      return inputs().reduce((a, b) => a / b);
    case 'interpolation':
      return interpolate(config, node.parent ? Number(amountOf(node.parent)) : 0);
    case 'style':
      return valuesOf(config.style);
    case 'props': {
      // The style arrives as an object of its own. It is spread among the other props, so that the
      // view gets one flat set, in which a style value wins over a prop of the same name.
      const { style, ...props } = valuesOf(config.props);
      return { ...props, ...(style as Props) };
    }
    case 'transform':
      return config.transforms?.map(({ type, property, nodeTag, value }) => ({
        [property]: type === 'animated' ? amountOf(nodeOf(nodeTag)) : value,
      }));
    default:
      report(`Nothing in tests/phone/native/animated.ts answers for a node "${config.type}"`);
      return 0;
  }
}

const valuesOf = (tags: Record<string, number> = {}): Props =>
  Object.fromEntries(Object.entries(tags).map(([name, tag]) => [name, amountOf(nodeOf(tag))]));

/** Maps a value to the output range, also numbers in texts such as "45deg". InterpolationAnimatedNode.kt. */
function interpolate(config: Config, value: number): number | string {
  const { inputRange = [], outputRange = [] } = config;
  // Finds the end of the segment that holds the value. For the range 0, 1, 2 the value 1.5 gives
  // index 2, so the segment from 1 to 2. Values below the range use the first segment and values
  // above it the last.
  const after = inputRange.findIndex((end, at) => at > 0 && value <= end);
  const at = after < 0 ? inputRange.length - 1 : after;
  const [low = 0, high = 0] = inputRange.slice(at - 1, at + 1);
  // The share of the segment that lies behind the value. Outside the range it is below 0 or above
  // 1, which extends the line unless it is clamped. A segment without width would divide by zero,
  // so it jumps from 0 to 1 once the value is past it.
  let part = high === low ? Number(value > low) : (value - low) / (high - low);
  if (config.extrapolateLeft === 'clamp') part = Math.max(part, 0);
  if (config.extrapolateRight === 'clamp') part = Math.min(part, 1);
  const [from = 0, to = 0] = outputRange.slice(at - 1, at + 1);
  const mix = (a: number, b: number) => a + (b - a) * part;
  if (typeof from === 'number') return mix(from, Number(to));
  // Numbers are paired by their position in the two texts, and all else comes from the first text.
  // Halfway between "0deg" and "90deg" this gives "45deg".
  const ends = String(to).match(NUMBERS) ?? [];
  return from.replace(NUMBERS, (start) => String(mix(Number(start), Number(ends.shift()))));
}
const NUMBERS = /-?[\d.]+/g;

const changed = new Set<AnimatedNode>();

/** Updates a node with the next frame, and all that depend on it. */
function update(node: AnimatedNode) {
  // Only the first change sets the timer. Later ones join the set before it runs, so many changes
  // lead to one pass.
  if (!changed.size) setTimeout(runUpdates);
  changed.add(node);
}

function runUpdates() {
  for (const node of changed) {
    if (node.view) node.view.animated = amountOf(node) as Props;
    // The loop also reaches the nodes that are added to the set here.
    for (const child of node.children) changed.add(child);
  }
  // Must come after the loop: while the set is filled, no further timer is set.
  changed.clear();
}

function setValue(tag: number, value: number) {
  const node = nodeOf(tag);
  node.value = value;
  update(node);
  // The app hears the value at once, without waiting for the timer, and with the offset included.
  if (listening.has(tag)) tell('onAnimatedValueUpdate', { tag, value: node.value + node.offset });
}

type Animation = { type: string; toValue?: number; iterations?: number };
type End = (result: { finished: boolean; value: number }) => void;

/**
 * Stops an animation by its id. An id that is missing here has ended or was stopped.
 */
const running = new Map<number, () => void>();

async function animate(id: number, tag: number, { toValue, iterations }: Animation, end?: End) {
  const node = nodeOf(tag);
  // Deleting the id decides who ends the animation, so `end` is called once even if a stop and the
  // regular end both come.
  const stop = (finished: boolean) => {
    if (running.delete(id)) soon(() => end?.({ finished, value: node.value }));
  };
  running.set(id, () => stop(false));
  // Leaves time for a stop that follows the start directly. In that case the value stays as it
  // was.
  await pause(0);
  if (!running.has(id)) return;
  // An animation without a target leaves the node's value unchanged but still ends.
  if (toValue !== undefined) setValue(tag, toValue);
  // A repeated animation has no end.
  if (iterations !== -1) stop(true);
}

type Mapping = { nativeEventPath: string[]; animatedValueTag: number };
type Drive = { view: number; event: string } & Mapping;
let drives: Drive[] = [];

/** Events that move a view without asking the app. EventAnimationDriver.kt. */
listeners.push((view, type, payload) => {
  for (const { view: tag, event, nativeEventPath, animatedValueTag } of drives) {
    // The same event can drive several nodes, so the loop goes on after a match.
    if (tag !== view.tag || event !== type) continue;
    const read = (value: unknown, key: string) => (value as Record<string, unknown>)?.[key];
    // Walks down the payload along the path: with `contentOffset` and `y` it reads 40 from
    // {contentOffset: {y: 40}}. A missing step gives undefined, and the event is then ignored.
    const value = nativeEventPath.reduce(read, payload as unknown);
    if (typeof value === 'number' && nodes.has(animatedValueTag)) setValue(animatedValueTag, value);
  }
});
/**
 * Listeners get events under their native names, so "onScroll" is kept as "topScroll".
 */
const topName = (event: string) => event.replace(/^on/, 'top');

export const NativeAnimatedModule = {
  startOperationBatch() {},
  finishOperationBatch() {},
  createAnimatedNode(tag: number, config: Config) {
    const { value = 0, offset = 0 } = config;
    nodes.set(tag, { config, value, offset, children: new Set() });
  },
  dropAnimatedNode: (tag: number) => void nodes.delete(tag),
  connectAnimatedNodes(parent: number, child: number) {
    nodeOf(parent).children.add(nodeOf(child));
    nodeOf(child).parent = nodeOf(parent);
    // The child may already have a view, which has to show the value of its new parent.
    update(nodeOf(child));
  },
  disconnectAnimatedNodes(parent: number, child: number) {
    nodeOf(parent).children.delete(nodeOf(child));
  },
  connectAnimatedNodeToView(tag: number, view: number) {
    nodeOf(tag).view = views.get(view);
    update(nodeOf(tag));
  },
  disconnectAnimatedNodeFromView(tag: number) {
    nodeOf(tag).view = undefined;
  },
  restoreDefaultValues(tag: number) {
    const { view } = nodeOf(tag);
    if (!view) return;
    // Drops all animated values of the view. Other nodes connected to it write theirs again with
    // the next update.
    view.animated = undefined;
    // Another node may animate the same view now.
    for (const node of nodes.values()) if (node !== nodeOf(tag) && node.view === view) update(node);
  },
  getValue: (tag: number, done: (value: unknown) => void) => done(amountOf(nodeOf(tag))),
  setAnimatedNodeValue: setValue,
  startListeningToAnimatedNodeValue: (tag: number) => void listening.add(tag),
  stopListeningToAnimatedNodeValue: (tag: number) => void listening.delete(tag),
  startAnimatingNode: animate,
  // Reports the animation as not finished. An unknown id does nothing.
  stopAnimation: (id: number) => running.get(id)?.(),
  addAnimatedEventToView(view: number, event: string, mapping: Mapping) {
    drives.push({ view, event: topName(event), ...mapping });
  },
  // View, event and tag must all match, so other nodes driven by the same event stay connected.
  removeAnimatedEventFromView(view: number, event: string, tag: number) {
    drives = drives.filter(
      (one) => one.view !== view || one.event !== topName(event) || one.animatedValueTag !== tag,
    );
  },
};
