import { type ComponentType, createElement, type ReactNode, Suspense, use } from 'react';
import { FlatList, ScrollView, Text, View, type ViewProps } from 'react-native';
import { Boundary } from '@/components/page/Boundary';
import { toViewStyle } from './nodeStyle';
import type { DesignNode, ServiceResult } from './pageData';
import type { Widget, WidgetMap, WidgetProps } from './widgetMap';

/** What holds the parts of a page. */
export type ContainerProps = {
  /** In place of a scroll view. */
  containerWrapper?: ComponentType<ViewProps>;
  /** Further properties of it, or of the list in its place. */
  containerWrapperProps?: object;
  /** Draws a long page bit by bit; what has been drawn stays. */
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

/** Draws one node of a page with all that is in it. What can't be drawn leaves the others alone. */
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
  const { compDataMap, componentsMap, compProps } = shared;
  const { containerWrapper: Wrapper = ScrollView, containerWrapperProps, useFlatList } = compProps;
  const children = (node.childIds ?? []).filter((id) => compDataMap[id]);
  const draw = (id: string): ReactNode => <DesignComponent {...shared} key={id} id={id} />;
  const style = toViewStyle(node.config?.__styles);

  if (!isRoot) return <View style={[{ flexGrow: 1 }, style]}>{children.map(draw)}</View>;
  // A list inside a list would draw all its rows at once.
  if (children.some((id) => componentsMap[compDataMap[id]?.path ?? '']?.scrolls))
    return <View style={[{ flex: 1 }, style]}>{children.map(draw)}</View>;
  if (useFlatList)
    return (
      <FlatList
        data={children}
        keyExtractor={(id) => id}
        renderItem={({ item }) => <>{draw(item)}</>}
        // A chosen tab would be forgotten if its widget were taken down.
        windowSize={KEEP_ALL}
        initialNumToRender={6}
        maxToRenderPerBatch={4}
        updateCellsBatchingPeriod={16}
        showsVerticalScrollIndicator={false}
        style={[{ flex: 1 }, style]}
        {...containerWrapperProps}
      />
    );
  return (
    <Wrapper style={[{ flex: 1 }, style]} {...containerWrapperProps}>
      {children.map(draw)}
    </Wrapper>
  );
}

/** Screens above and below the visible one that are drawn: more than any page has. */
const KEEP_ALL = 201;
