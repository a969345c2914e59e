/*
 * Lays pictures side by side in a row and moves the row by an animated page number.
 * `createZoomGestures` supplies the touch handlers, the row's position and a zoom for each place,
 * while the owner holds the page number and gets turns through `onTurn`. Each `Page` loads its
 * picture and reports the proportions back to the gestures through `setRatio`.
 */
import { useState } from 'react';
import {
  Animated,
  StyleSheet,
  Text,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { LoadingPicture } from '@/components/page/LoadingPicture';
import { CachedImage } from '@/components/picture/CachedImage';
import { thumbOf } from './viewable';
import { createZoomGestures } from './zoomGestures';

type Props = {
  urls: readonly string[];
  page: number;
  /** Has to stay the same function while the gallery is open. */
  onTurn: (page: number) => void;
};

/** Pictures in a row, each filling the screen, to be swiped through and enlarged. */
export function ZoomGallery({ urls, page, onTurn }: Props) {
  const { width } = useWindowDimensions();
  // Runs at the first render alone: the number of pictures, the starting page and `onTurn` are
  // fixed from then on. The animated values must outlive renders, or a gesture would lose its
  // state.
  const [{ row, zooms, handlers, turnTo, setRatio }] = useState(() =>
    createZoomGestures(urls.length, page, onTurn),
  );
  // `row` counts in pages, and the line goes on beyond 1: at a width of 400, page 2 gives -800.
  const translateX = row.interpolate({ inputRange: [0, 1], outputRange: [0, -width] });
  return (
    <View
      {...handlers}
      style={[StyleSheet.absoluteFill, styles.gallery]}
      accessible
      accessibilityRole="image"
      accessibilityLabel={`第 ${page + 1} 张图片，共 ${urls.length} 张`}
      accessibilityActions={[
        { name: 'increment', label: '下一张' },
        { name: 'decrement', label: '上一张' },
      ]}
      onAccessibilityAction={({ nativeEvent: { actionName } }) =>
        turnTo(actionName === 'increment' ? page + 1 : page - 1)
      }
    >
      <Animated.View
        pointerEvents="none"
        style={[StyleSheet.absoluteFill, { transform: [{ translateX }] }]}
      >
        {urls.map((url, place) => {
          const zoom = zooms[place];
          // Keeps the page in sight and its neighbours mounted, so at page 3 the places 2, 3 and
          // 4. A picture further away is dropped and starts at "loading" when it comes near again.
          if (!zoom || Math.abs(place - page) > 1) return null;
          // The shift stands before the scale, so it is measured in points of the screen and
          // doesn't grow with the zoom.
          const transform = [{ translateX: zoom.x }, { translateY: zoom.y }, { scale: zoom.scale }];
          return (
            <Animated.View
              // biome-ignore lint/suspicious/noArrayIndexKey: the same picture may stand there twice
              key={place}
              style={[styles.page, { width, left: place * width, transform }]}
            >
              <Page url={url} onRatio={(ratio) => setRatio(place, ratio)} />
            </Animated.View>
          );
        })}
      </Animated.View>
    </View>
  );
}

type PageProps = { url: string; onRatio: (ratio: number) => void };

function Page({ url, onRatio }: PageProps) {
  const { width } = useWindowDimensions();
  // The image is rendered in all three states, since its own events are what ends the loading.
  const [state, setState] = useState<'loading' | 'shown' | 'broken'>('loading');
  return (
    <>
      {state === 'loading' ? <LoadingPicture color="#FFFFFF" style={styles.loading} /> : null}
      {state === 'broken' ? <Text style={styles.broken}>图片加载失败</Text> : null}
      <CachedImage
        // Twice the width of the screen, for zooming.
        source={thumbOf(url, width * 2)}
        resizeMode="contain"
        allowDownscaling={false}
        style={StyleSheet.absoluteFill}
        onLoad={({ source }) => {
          // The ratio is width by height, 1.5 for 1200 by 800. A height of 0 would make it
          // useless, so none is reported then.
          if (source.height > 0) onRatio(source.width / source.height);
          setState('shown');
        }}
        onError={() => setState('broken')}
      />
    </>
  );
}

const styles = StyleSheet.create({
  // Keeps the browser from zooming the whole page, and a mouse from selecting it.
  gallery: { overflow: 'hidden', touchAction: 'none', userSelect: 'none' } as ViewStyle,
  page: { position: 'absolute', top: 0, bottom: 0, justifyContent: 'center' },
  loading: { width: 40, height: 40, alignSelf: 'center' },
  broken: { color: '#FFFFFF', fontSize: 14, textAlign: 'center' },
});
