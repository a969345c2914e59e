/*
 * Offers the functions through which React builds, commits, measures and commands the views. React
 * creates and clones shadow nodes, collects them in a child set and hands that to `completeRoot`;
 * from then on, measuring and commands reach the view behind a node. Several DOM functions are
 * shared between `NativeDOMCxx` and the UI manager, so a change to one shows in both.
 */
import { watch } from '../answers';
import { report } from '../app';
import { soon } from '../tasks';
import { nativeViews } from '../views';
import { currentPriority, PRIORITIES, registerEventHandler } from './events';
import { placeFor } from './places';
import { cloneNode, commit, createNode, layOutAll, restyle, root } from './tree';
import { ancestorsOf, childrenOf, type Props, type ShadowNode, type View, views } from './view';

function dispatchCommand({ view }: ShadowNode, name: string, args: never[]) {
  // An unknown command is reported at once, and then nothing runs for it.
  const command = nativeViews[view.name]?.commands?.[name];
  if (!command) report(`Nothing in tests/phone/native/views answers for ${view.name}.${name}()`);
  // The view can be gone by the time this runs, so its node is checked then and not before.
  soon(() => view.node && command?.(view, ...args));
}

/** DOM.cpp: compareDocumentPosition. */
const [DISCONNECTED, PRECEDING, FOLLOWING, CONTAINS, CONTAINED] = [1, 2, 4, 8, 16];
/**
 * Tells where the second view lies as seen from the first, by comparing their paths from the top
 * down. For paths top-P-A and top-P-B the fork is at 2, and the order among P's children decides.
 */
function compare({ view: a }: ShadowNode, { view: b }: ShadowNode): number {
  if (a === b) return 0;
  const [pathA, pathB] = [a, b].map((view) => [...ancestorsOf(view)].reverse()) as [View[], View[]];
  if (pathA[0] !== pathB[0]) return DISCONNECTED;
  const fork = pathA.findIndex((view, at) => view !== pathB[at]);
  // No difference along the first path means that the second goes on below it: 16 + 4 = 20.
  if (fork < 0) return CONTAINED | FOLLOWING;
  // The second path ended first, so its view is an ancestor of the first: 8 + 2 = 10.
  if (!pathB[fork]) return CONTAINS | PRECEDING;
  // `fork` is at least 1 here, as differing tops have returned above.
  const children = childrenOf(pathA[fork - 1] as View);
  const isAfter = children.indexOf(pathA[fork] as View) > children.indexOf(pathB[fork] as View);
  return isAfter ? PRECEDING : FOLLOWING;
}

type Measured = (...numbers: number[]) => void;

/** NativeDOM.cpp. Which of its functions consider transforms, DOM.cpp tells. */
const NativeDOMCxx = {
  compareDocumentPosition: compare,
  linkRootNode(_surface: number, handle: unknown): ShadowNode {
    root.handle = handle;
    return { view: root, props: {}, children: [] };
  },
  // The first two numbers are the place within the parent, the last two the place on the screen. A
  // view without a place gives zeros for size and screen place.
  measure({ view }: ShadowNode, done: Measured) {
    const { x, y, width, height } = placeFor(view) ?? NOWHERE;
    done(view.box?.x ?? 0, view.box?.y ?? 0, width, height, x, y);
  },
  measureInWindow({ view }: ShadowNode, done: Measured) {
    const { x, y, width, height } = placeFor(view) ?? NOWHERE;
    done(x, y, width, height);
  },
  // Leaves out transforms and scroll offsets for both views, so the difference is one of pure
  // layout. If either has no place, only `fail` is called.
  measureLayout({ view }: ShadowNode, other: ShadowNode, fail: () => void, done: Measured) {
    const [box, base] = [placeFor(view, false), placeFor(other.view, false)];
    if (!box || !base) return fail();
    done(box.x - base.x, box.y - base.y, box.width, box.height);
  },
  setNativeProps({ view }: ShadowNode, props: Props) {
    // Adds to what earlier calls have set, and is kept even while the view has no node.
    view.direct = { ...view.direct, ...props };
    if (!view.node) return;
    restyle(view, view.node.props);
    // The new props can change sizes, and with them the places of other views.
    layOutAll();
  },
};
const NOWHERE = { x: 0, y: 0, width: 0, height: 0 };

/** UIManagerBinding.cpp: get. */
const uiManager = {
  createNode,
  // An empty list means that the children follow through `appendChild`; a clone with only new
  // props takes over the old ones.
  cloneNodeWithNewChildren: (node: ShadowNode) => cloneNode(node, []),
  cloneNodeWithNewProps: (node: ShadowNode, props: Props) => cloneNode(node, node.children, props),
  cloneNodeWithNewChildrenAndProps: (node: ShadowNode, props: Props) => cloneNode(node, [], props),
  appendChild: (parent: ShadowNode, child: ShadowNode) => void parent.children.push(child),
  createChildSet: (): ShadowNode[] => [],
  appendChildToSet: (set: ShadowNode[], child: ShadowNode) => void set.push(child),
  completeRoot: (_surface: number, children: ShadowNode[]) => commit(children),
  registerEventHandler,
  dispatchCommand,
  measure: NativeDOMCxx.measure,
  measureInWindow: NativeDOMCxx.measureInWindow,
  measureLayout: NativeDOMCxx.measureLayout,
  compareDocumentPosition: compare,
  // Gives null both for an unknown tag and for a view without a node.
  findShadowNodeByTag_DEPRECATED: (tag: number) => views.get(tag)?.node ?? null,
  setIsJSResponder() {},
  unstable_getCurrentEventPriority: currentPriority,
  unstable_DefaultEventPriority: PRIORITIES.default,
  unstable_DiscreteEventPriority: PRIORITIES.discrete,
  unstable_ContinuousEventPriority: PRIORITIES.continuous,
  unstable_IdleEventPriority: PRIORITIES.idle,
};
export const nativeFabricUIManager = watch('nativeFabricUIManager', uiManager, 'renderer');

/** For views whose props aren't described in JavaScript: there are none. UIConstantsProviderBinding.kt. */
export const viewConfigGlobals = {
  RN$LegacyInterop_UIManager_getConstants: () => ({}),
  RN$LegacyInterop_UIManager_getConstantsForViewManager: () => null,
  RN$LegacyInterop_UIManager_getDefaultEventTypes: () => ({}),
};

export const domModules = { NativeDOMCxx };
