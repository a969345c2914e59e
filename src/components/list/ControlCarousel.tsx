import { Children, type ReactNode, useEffect, useLayoutEffect, useRef, useState } from 'react';
import {
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type StyleProp,
  Text,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { Inert } from '@/components/overlay/modality';
import { createStyle } from '@/components/theme';
import { useIsShown } from '@/kernel/useInFront';
import { useGrowing } from './useGrowing';

type Props = {
  children?: ReactNode;
  /** The page shown first. */
  selectedIndex?: number;
  /** The last page is followed by the first. */
  infinite?: boolean;
  autoplay?: boolean;
  /** Milliseconds that each page stays. */
  autoplayInterval?: number;
  vertical?: boolean;
  /** Whether a finger may turn the pages. */
  dragging?: boolean;
  swiping?: boolean;
  /** 'always' shows a dot for a single page, too. */
  dots?: boolean | 'always';
  dotStyle?: StyleProp<ViewStyle>;
  dotActiveStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  height?: number;
  /** Height until the pages have one. */
  initialSlideHeight?: number;
  /** Called with the new page. */
  afterChange?: (index: number, extra: Record<string, never>) => void;
  /** Called when a finger begins to turn the pages, with the page it leaves. */
  onChange?: (index: number, extra: Record<string, never>) => void;
};

/** Time without a movement after which a page counts as turned. */
const SETTLED_AFTER = 80;

/** Banners and galleries: one page at a time, turned by hand or by themselves. */
export function ControlCarousel(props: Props) {
  const { children, infinite = false, vertical = false } = props;
  const firstHeight = props.initialSlideHeight ?? props.height;
  const pages = Children.toArray(children);
  const count = pages.length;
  const loops = infinite && count > 1;
  /** The copy of the last page stands before the first one. */
  const lead = loops ? 1 : 0;
  const slides = loops ? [pages[count - 1], ...pages, pages[0]] : pages;

  const window = useWindowDimensions();
  const [index, setIndex] = useState(props.selectedIndex ?? 0);
  const [size, setSize] = useState({ width: window.width, height: firstHeight ?? 0 });
  const scroller = useRef<ScrollView>(null);
  const isHeld = useRef(false);
  const offset = useRef(0);
  const settling = useRef<ReturnType<typeof setTimeout>>(undefined);

  const length = vertical ? size.height : size.width;
  const offsetOf = (slide: number) =>
    vertical ? { x: 0, y: slide * length } : { x: slide * length, y: 0 };
  const turnTo = (slide: number, animated: boolean) =>
    scroller.current?.scrollTo({ ...offsetOf(slide), animated });

  // Also puts the pages right when their size or number changes.
  useLayoutEffect(() => {
    if (length) turnTo(index + lead, false);
  }, [length, count]);

  // The other pages are drawn a little later: they are out of sight, and `height` reserves their places.
  const hasAll = useGrowing(2, props.height ? 1 : 2) > 1;

  const isShown = useIsShown();
  useEffect(() => {
    if (!isShown || !props.autoplay || count < 2) return;
    const timer = setInterval(() => {
      if (isHeld.current) return;
      if (loops || index < count - 1) turnTo(index + lead + 1, true);
    }, props.autoplayInterval ?? 3000);
    return () => clearInterval(timer);
  }, [isShown, props.autoplay, props.autoplayInterval, count, loops, length, index]);

  useEffect(() => () => clearTimeout(settling.current), []);

  function settle() {
    const slide = Math.round(offset.current / length);
    if (isHeld.current || Math.abs(offset.current - slide * length) > 1) return;
    const next = loops ? (slide - 1 + count) % count : slide;
    if (next + lead !== slide) turnTo(next + lead, false);
    if (next === index) return;
    setIndex(next);
    props.afterChange?.(next, {});
  }

  function settleSoon() {
    clearTimeout(settling.current);
    settling.current = setTimeout(settle, SETTLED_AFTER);
  }

  function onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const { x, y } = nativeEvent.contentOffset;
    offset.current = vertical ? y : x;
    settleSoon();
  }

  function hold() {
    isHeld.current = true;
  }

  function release() {
    isHeld.current = false;
    settleSoon();
  }

  function measure({ nativeEvent }: LayoutChangeEvent) {
    const { width, height } = nativeEvent.layout;
    if (width) setSize((known) => ({ width, height: height || known.height }));
  }

  if (!count) {
    return <Text style={styles.hint}>You are supposed to add children inside Carousel</Text>;
  }
  return (
    <View
      style={[{ height: vertical ? firstHeight : props.height }, props.style]}
      onLayout={measure}
      onTouchStart={hold}
      onTouchEnd={release}
      // The phone cancels the touch when a scroller takes it over, this one or one around it.
      onTouchCancel={release}
    >
      <ScrollView
        ref={scroller}
        horizontal={!vertical}
        pagingEnabled
        nestedScrollEnabled
        scrollEnabled={(props.dragging ?? true) && (props.swiping ?? true) && count > 1}
        showsHorizontalScrollIndicator={false}
        showsVerticalScrollIndicator={false}
        contentOffset={offsetOf(index + lead)}
        // A phone scrolls before it has laid out new pages, and stops where the old ones end.
        onContentSizeChange={() => {
          if (!isHeld.current) turnTo(index + lead, false);
        }}
        scrollEventThrottle={16}
        onScroll={onScroll}
        onScrollBeginDrag={() => {
          hold();
          props.onChange?.(index, {});
        }}
        onScrollEndDrag={release}
      >
        {slides.map((page, slide) => {
          const isCopy = loops && (slide === 0 || slide === count + 1);
          return (
            <Inert
              // biome-ignore lint/suspicious/noArrayIndexKey: copies share the key of their page
              key={slide}
              inert={isCopy}
              style={vertical ? { height: size.height } : { width: size.width }}
            >
              {hasAll || slide === index + lead ? page : null}
            </Inert>
          );
        })}
      </ScrollView>
      {props.dots && (count > 1 || props.dots === 'always') ? (
        <View style={styles.dots} pointerEvents="none">
          {pages.map((_, page) => (
            <View
              // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its place
              key={page}
              style={[
                styles.dot,
                props.dotStyle,
                page === index && [styles.activeDot, props.dotActiveStyle],
              ]}
            />
          ))}
        </View>
      ) : null}
    </View>
  );
}

const styles = createStyle({
  hint: { backgroundColor: '$white' },
  dots: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 8,
    flexDirection: 'row',
    justifyContent: 'center',
    gap: 6,
  },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: 'rgba(0,0,0,0.25)' },
  activeDot: { backgroundColor: '$primaryColor' },
});
