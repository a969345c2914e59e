import { Component, type Context, type ReactNode, use } from 'react';
import { ScrollView } from 'react-native';

/** As much as needed of what React keeps for each element of the tree. */
type TreeNode = { type: unknown; return: TreeNode | null; memoizedProps: { value?: unknown } };

const CONTEXT = Symbol.for('react.context');

const isContext = (type: unknown): type is Context<unknown> =>
  (type as { $$typeof?: symbol } | null)?.$$typeof === CONTEXT;

/** A list in a dialog is not nested in the list that the dialog was opened from. */
const isOfList = (context: unknown, value: unknown) =>
  context === (ScrollView as { Context?: unknown }).Context ||
  (typeof value === 'object' && value !== null && 'registerAsNestedChild' in value);

function contextsAbove(component: Component): Context<unknown>[] {
  const found = new Set<Context<unknown>>();
  let node = (component as unknown as { _reactInternals?: TreeNode })._reactInternals?.return;
  for (; node; node = node.return)
    if (isContext(node.type) && !isOfList(node.type, node.memoizedProps?.value))
      found.add(node.type);
  return [...found];
}

type Wrap = (children: ReactNode) => ReactNode;
type Props = { children: (wrap: Wrap) => ReactNode };

/**
 * Hands its child a function that puts elements under every context of this place, however far
 * from here they are drawn: a dialog's content may use what the screen around it offers.
 */
export class ContextCarrier extends Component<Props> {
  private contexts?: Context<unknown>[];

  override render() {
    this.contexts ??= contextsAbove(this);
    return <Reader contexts={this.contexts}>{this.props.children}</Reader>;
  }
}

function Reader({ contexts, children }: Props & { contexts: Context<unknown>[] }) {
  const values = contexts.map((context) => use(context));
  return children((content) => {
    let wrapped = content;
    for (const [index, Carried] of contexts.entries())
      wrapped = <Carried value={values[index]}>{wrapped}</Carried>;
    return wrapped;
  });
}
