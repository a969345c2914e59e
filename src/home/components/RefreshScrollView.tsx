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
  /** Hears how far somebody has scrolled: what has come late above the content doesn't count. */
  handleScrolling?: (y: number) => void;
  refreshViewHeight?: number;
  /** Stands between the header and the content. */
  head?: ReactNode;
  /** It can be seen: from now on, what comes above the content does not move it. */
  isReady?: boolean;
  /** Gets the scroll view as soon as it is there. */
  onScroller?: (scroller: ScrollView | null) => void;
  ref?: Ref<ScrollView>;
  children?: ReactNode;
};

/** Nobody scrolls so little. */
const TREMBLE = 6;
/** Content this far above its end asks for more. */
const NEAR_END = 80;
const LOAD_PAUSE = 50;
/** A wheel or the last of a swing may bring the header into view, but nobody holds it there. */
const SETTLED_AFTER = 120;
/** Browsers tell how far a quick pull went only after the finger has left. */
const LAST_STRETCH = 60;

/**
 * The scroll view of the home's page: above the content, out of sight, a header that loads it
 * anew when it is pulled down, and below it goods that the platform recommends.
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
  // The sign breathes while it is in sight only.
  const [isPulled, setPulled] = useState(false);
  // Nothing of this is drawn.
  const moving = useRef({ y: top, startedAt: top, isHeld: false, hasRoom: false });
  // How high the head is, and how much of it came late, above what was in sight: nobody has seen that.
  const above = useRef({ head: 0, late: 0 });
  const timers = useRef<{ load?: Timer; settle?: Timer; refresh?: Timer }>({});

  useImperativeHandle(ref, () => scroller.current as ScrollView);
  const hideHeader = (animated: boolean) => scroller.current?.scrollTo({ y: top, animated });

  // Before the first frame with a header there is room to scroll it away.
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
    // Under another page it has none.
    if (!head) return;
    const grown = isReady ? head - above.current.head : 0;
    above.current = { head, late: Math.max(0, above.current.late + grown) };
    tell();
  }
  // Who hasn't scrolled is at the top again.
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
    // A swing from further down ends at the top of the content.
    if (state.startedAt > top && y < state.y && y <= top) hideHeader(false);
    state.y = y;
    // What comes into sight is no longer missed.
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

  // Browsers tell of no dragging, but of touches.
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
        // Under another page it has no height, and comes back as it was.
        if (layout.height) setHeight(layout.height);
        rest.onLayout?.(event);
      }}
      // A phone lays out later than it scrolls: until there is room, nothing has been hidden.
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
      // The phone cancels the touch when the scroll view takes it over.
      onScrollBeginDrag={(event) => {
        hold();
        rest.onScrollBeginDrag?.(event);
      }}
      onScrollEndDrag={(event) => {
        release();
        rest.onScrollEndDrag?.(event);
      }}
      // Where the content is short, the header can still be scrolled away.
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

/** The place of the content among the children. */
const CONTENT = { minIndexForVisible: 2 };
/** Browsers follow the content by themselves when something is put above it. */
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
