import {
  type ReactNode,
  type Ref,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import {
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type ScrollViewProps,
  Text,
  View,
} from 'react-native';
import { Breathing } from '@/components/page/endless';
import { onDemand } from '@/components/page/onDemand';
import { Picture } from '@/components/picture/Picture';
import { createStyle } from '@/components/theme';
import type { RecommendListHandle } from '@/domain/cards/RecommendList';
import { useOnShow } from '@/kernel/page';

const RecommendList = onDemand(
  async () => ({ default: (await import('@/domain/cards/RecommendList')).RecommendList }),
  { isExtra: true },
);

type Props = ScrollViewProps & {
  /** The header above the content was pulled into view and let go. */
  onRefresh: () => void;
  /** Gets how far the user has scrolled, without what was put above the content later. */
  handleScrolling?: (y: number) => void;
  refreshViewHeight?: number;
  /** Stands between the header and the content. */
  head?: ReactNode;
  /** The content is shown: from now on, what is put above it doesn't move it. */
  isReady?: boolean;
  /** Gets the scroll view once it is mounted. */
  onScroller?: (scroller: ScrollView | null) => void;
  ref?: Ref<ScrollView>;
  children?: ReactNode;
};

/** Differences up to this many pixels don't count as scrolling. */
const TREMBLE = 6;
/** Closer than this to its end, the content loads more. */
const NEAR_END = 80;
const LOAD_PAUSE = 50;
/** After a wheel or a swing has scrolled to the header without a touch, it is hidden again. */
const SETTLED_AFTER = 120;
/** After a quick pull, browsers report the last scroll positions only once the finger has left. */
const LAST_STRETCH = 60;

/**
 * The scroll view of the home. Above its content is a hidden header, which reloads the page when it is pulled
 * down. Below the content are goods that the platform recommends.
 */
export function RefreshScrollView({
  onRefresh,
  handleScrolling,
  refreshViewHeight: top = 50,
  head,
  isReady = true,
  onScroller,
  ref,
  children,
  ...rest
}: Props) {
  const scroller = useRef<ScrollView>(null);
  const more = useRef<RecommendListHandle>(null);
  const [height, setHeight] = useState(0);
  // The logo in the header is animated only while it is in sight.
  const [isPulled, setPulled] = useState(false);
  // A ref, as no drawing depends on these values.
  const moving = useRef({ y: top, startedAt: top, isHeld: false, hasRoom: false });
  // The height of the head, and how much of it was added later above the visible content, still unseen.
  const above = useRef({ head: 0, late: 0 });
  const timers = useRef<{ load?: Timer; settle?: Timer; refresh?: Timer }>({});

  useImperativeHandle(ref, () => scroller.current as ScrollView);
  const hideHeader = (animated: boolean) => scroller.current?.scrollTo({ y: top, animated });

  // Hides the header before the first frame, by scrolling below it.
  useLayoutEffect(() => {
    if (height) hideHeader(false);
  }, [height > 0, isReady]);
  useEffect(() => {
    onScroller?.(scroller.current);
  }, []);
  useEffect(
    () => () => {
      clearTimeout(timers.current.load);
      clearTimeout(timers.current.settle);
      clearTimeout(timers.current.refresh);
    },
    [],
  );

  const tell = () => handleScrolling?.(moving.current.y - above.current.late);
  function measureHead({ nativeEvent }: LayoutChangeEvent) {
    const { height: head } = nativeEvent.layout;
    // Its height is 0 while another page covers this one.
    if (!head) return;
    const grown = isReady ? head - above.current.head : 0;
    above.current = { head, late: Math.max(0, above.current.late + grown) };
    tell();
  }
  // If the user hasn't scrolled, the page shows its top again, with what was added there.
  useOnShow(() => {
    const { late } = above.current;
    if (late && Math.abs(moving.current.y - late - top) < TREMBLE) hideHeader(false);
  });

  function settleSoon() {
    clearTimeout(timers.current.settle);
    timers.current.settle = setTimeout(() => {
      const { y, isHeld } = moving.current;
      if (!isHeld && y < top) hideHeader(true);
    }, SETTLED_AFTER);
  }

  function scrolled(event: NativeSyntheticEvent<NativeScrollEvent>) {
    const { contentOffset, layoutMeasurement, contentSize } = event.nativeEvent;
    const { y } = contentOffset;
    const state = moving.current;
    // A swing from further down stops at the top of the content, not at the header.
    if (state.startedAt > top && y < state.y && y <= top) hideHeader(false);
    state.y = y;
    // What has been scrolled into sight no longer counts as unseen.
    above.current.late = Math.min(above.current.late, Math.max(0, y - top));
    setPulled(state.isHeld && y < top - 5);

    clearTimeout(timers.current.load);
    timers.current.load = setTimeout(() => {
      if (y + layoutMeasurement.height >= contentSize.height - NEAR_END) more.current?.LoadMore();
    }, LOAD_PAUSE);
    settleSoon();
    tell();
    rest.onScroll?.(event);
  }

  // Browsers report touches, but no dragging.
  function hold() {
    const state = moving.current;
    state.isHeld = true;
    state.startedAt = state.y;
  }
  function release() {
    const state = moving.current;
    if (!state.isHeld) return;
    state.isHeld = false;
    const { startedAt } = state;
    clearTimeout(timers.current.refresh);
    timers.current.refresh = setTimeout(() => {
      if (state.y <= 0 && startedAt > 0) onRefresh();
    }, LAST_STRETCH);
    settleSoon();
  }

  return (
    <ScrollView
      scrollEventThrottle={16}
      showsVerticalScrollIndicator={false}
      contentOffset={{ x: 0, y: top }}
      {...rest}
      ref={scroller}
      style={[rest.style, isReady ? anchored : loose]}
      maintainVisibleContentPosition={isReady ? CONTENT : undefined}
      onLayout={(event) => {
        const { layout } = event.nativeEvent;
        // Its height is 0 while another page covers this one, and later the same as before.
        if (layout.height) setHeight(layout.height);
        rest.onLayout?.(event);
      }}
      // On phones the content gets its height late. Only then can the header be scrolled out of sight.
      onContentSizeChange={(width, full) => {
        const state = moving.current;
        if (!state.hasRoom && height && full >= height + top) {
          state.hasRoom = true;
          hideHeader(false);
        }
        rest.onContentSizeChange?.(width, full);
      }}
      onScroll={scrolled}
      onTouchStart={hold}
      onTouchEnd={release}
      // On phones the scroll view takes over the touch, which is cancelled then.
      onScrollBeginDrag={(event) => {
        hold();
        rest.onScrollBeginDrag?.(event);
      }}
      onScrollEndDrag={(event) => {
        release();
        rest.onScrollEndDrag?.(event);
      }}
      // Short content is made high enough to scroll the header out of sight.
      contentContainerStyle={[rest.contentContainerStyle, { minHeight: height + top }]}
    >
      {height ? (
        <View aria-hidden style={[styles.header, { height: top }]}>
          {isPulled ? (
            <Breathing>
              <Sign />
            </Breathing>
          ) : (
            <Sign />
          )}
        </View>
      ) : null}
      <View onLayout={measureHead}>{head}</View>
      <View>{children}</View>
      <View style={styles.more}>
        <RecommendList
          ref={more}
          title="平台精选"
          pageType="cart"
          pageSize={20}
          layoutMode="home-business"
        />
      </View>
    </ScrollView>
  );
}

const Sign = () => (
  <View style={styles.sign}>
    <Picture name="logo" style={styles.logo} />
    <Text style={styles.text}>小禾集</Text>
  </View>
);

/** The index of the content among the scroll view's children. */
const CONTENT = { minIndexForVisible: 2 };
/** Makes browsers keep the content in place when something is put above it. */
const anchored = { overflowAnchor: 'auto' } as object;
const loose = { overflowAnchor: 'none' } as object;

type Timer = ReturnType<typeof setTimeout>;

const styles = createStyle({
  header: { alignItems: 'center', justifyContent: 'center', backgroundColor: '$white' },
  sign: { flexDirection: 'row', alignItems: 'center', columnGap: 6 },
  logo: { width: 25, height: 25 },
  text: { fontSize: 15, fontWeight: '600', color: '$primaryColor' },
  more: { marginTop: 10 },
});
