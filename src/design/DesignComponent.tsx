import {
  type ComponentType,
  cloneElement,
  createElement,
  type ReactElement,
  type ReactNode,
  Suspense,
  use,
} from 'react';
import {
  ScrollView,
  type ScrollViewProps,
  type StyleProp,
  Text,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { useGrowing } from '@/components/list/useGrowing';
import { Boundary } from '@/components/page/Boundary';
import type { ServiceResult } from './api';
import { toViewStyle } from './nodeStyle';
import type { DesignNode } from './pageData';
import type { Widget, WidgetProps } from './widget';
import type { WidgetMap } from './widgetMap';

/** The scroll view around the parts of a page. */
export type ContainerProps = {
  /** In place of a scroll view. */
  containerWrapper?: ComponentType<ViewProps>;
  /** Further properties of the scroll view. */
  containerWrapperProps?: {
    /** Gives the scroll view of a list; its rows become its children. */
    renderScrollComponent?: (props: ScrollViewProps) => ReactElement;
    [property: string]: unknown;
  };
  /** Scrolls by `renderScrollComponent`, whatever `containerWrapper` is. */
  useFlatList?: boolean;
};

type Props = {
  id: string;
  compDataMap: Record<string, DesignNode>;
  serviceDataMap: Record<string, ServiceResult>;
  compProps: ContainerProps & Omit<WidgetProps, 'designContext' | 'serviceDatas'>;
  componentsMap: WidgetMap;
  /** The outermost node scrolls; what is inside it does not. */
  isRoot?: boolean;
};

const drawNothing = () => null;

/** Draws one node of a page with all that is in it. A node that can't be drawn is left out. */
export function DesignComponent(props: Props) {
  const node = props.compDataMap[props.id];
  if (!node) return null;
  return (
    <Boundary fallback={drawNothing}>
      {node.type === 'container' ? (
        <Container {...props} node={node} />
      ) : (
        <Component {...props} node={node} />
      )}
    </Boundary>
  );
}

type NodeProps = Props & { node: DesignNode };

function Component({ node, serviceDataMap, compProps, componentsMap }: NodeProps) {
  const { path = '', config = {} } = node;
  const widget = Object.hasOwn(componentsMap, path) ? componentsMap[path] : undefined;
  const service = serviceDataMap[node.id] ?? {};
  if (!widget) return null;
  if (service.__ERROR__) return <Text>{`${path} render error!`}</Text>;
  return (
    <View style={toViewStyle(config.__styles)}>
      <Suspense fallback={null}>
        <OnDemand widget={widget} {...compProps} serviceDatas={service} designContext={config} />
      </Suspense>
    </View>
  );
}

const OnDemand = ({ widget, ...props }: WidgetProps & { widget: Widget }) =>
  createElement(widget.component ?? use(widget.load()), props);

function Container({ node, isRoot = false, ...shared }: NodeProps) {
  const { compDataMap, componentsMap } = shared;
  const children = (node.childIds ?? []).filter((id) => compDataMap[id]);
  const draw = (id: string): ReactNode => <DesignComponent {...shared} key={id} id={id} />;
  const style = toViewStyle(node.config?.__styles);

  if (!isRoot) return <View style={[{ flexGrow: 1 }, style]}>{children.map(draw)}</View>;
  const [first] = children;
  const scrollsItself =
    children.length === 1 && componentsMap[compDataMap[first ?? '']?.path ?? '']?.scrolls;
  if (scrollsItself) return <View style={[{ flex: 1 }, style]}>{children.map(draw)}</View>;
  return (
    <Scroller {...shared.compProps} style={[{ flex: 1 }, style]}>
      {children.map(draw)}
    </Scroller>
  );
}

/** How many parts are drawn at first, to fill the screen, and how many follow at a time. */
const FIRST = 6;
const STEP = 4;

type ScrollerProps = ContainerProps & { style: StyleProp<ViewStyle>; children: ReactNode[] };

/** The scroll view of a whole page. */
function Scroller({
  containerWrapper: Wrapper = ScrollView,
  containerWrapperProps: { renderScrollComponent, ...more } = {},
  useFlatList,
  style,
  children,
}: ScrollerProps) {
  const drawn = children.slice(0, useGrowing(children.length, FIRST, STEP));
  const props = { showsVerticalScrollIndicator: false, style, ...more };
  if (useFlatList && renderScrollComponent)
    return cloneElement(renderScrollComponent(props), undefined, drawn);
  return createElement(useFlatList ? ScrollView : Wrapper, props, drawn);
}
