/*
 * Plays an item's film in a square as wide as the window, with the whole area as the button. The
 * first tap mounts the player and removes the poster, and later taps pause or resume it. The
 * player reports its progress, which drives the bar at the bottom, and its end or failure, which
 * brings the poster back.
 */
import { lazy, Suspense, useState } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { toast } from '@/components/overlay/toast';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { thumbUrl } from '@/components/picture/imageUrl';
import { Picture } from '@/components/picture/Picture';
import { SafeImage } from '@/components/picture/SafeImage';
import { createStyle } from '@/components/theme';

/** The player's code is large, so it loads when a film is played first. */
const VideoPlayer = lazy(() => import('./VideoPlayer'));

type Props = {
  src: string;
  poster?: string;
  /** The film is in sight; else it pauses. */
  isShown: boolean;
};

/** The film of the goods. It shows a picture until it is tapped. */
export function ItemMainVideo({ src, poster, isShown }: Props) {
  const { width } = useWindowDimensions();
  const [isPlaying, setPlaying] = useState(false);
  const [hasPoster, setPoster] = useState(true);
  // Separate from `isPlaying`, so that a pause keeps the player mounted and the film goes on from
  // where it stopped.
  const [hasStarted, setStarted] = useState(false);
  const [{ time, duration }, setProgress] = useState({ time: 0, duration: 0 });
  // Set while rendering, so the player doesn't get a render in which it plays out of sight. The
  // condition is false right afterwards, so this can't loop. The film stays paused when it comes
  // back into sight.
  if (isPlaying && !isShown) setPlaying(false);

  function toggle() {
    setStarted(true);
    setPoster(false);
    setPlaying(!isPlaying);
  }
  // Empties the bar but keeps the known duration. The player stays mounted, so the next tap needs
  // no new one.
  function rewind() {
    setPlaying(false);
    setPoster(true);
    setProgress({ time: 0, duration });
  }

  // Before the duration is known this is 0, which avoids dividing by zero. A time of 15 out of 60
  // gives 0.25 and a bar of 25%, and a time beyond the end is held at 100%.
  const share = duration > 0 ? Math.min(1, time / duration) : 0;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={isPlaying ? '暂停视频' : '播放视频'}
      onPress={toggle}
      style={[styles.page, { width, height: width }]}
    >
      {hasStarted ? (
        <Suspense fallback={<LoadingOverlay loading />}>
          <VideoPlayer
            src={src}
            paused={!isPlaying}
            onProgress={(played, length) => setProgress({ time: played, duration: length })}
            onEnd={rewind}
            onFailure={() => {
              // Besides the rewind, the player itself is removed, so the next tap mounts a new one
              // and tries again.
              rewind();
              setStarted(false);
              toast.info('视频播放失败');
            }}
            style={styles.film}
          />
        </Suspense>
      ) : null}
      {hasPoster ? (
        <SafeImage
          source={thumbUrl({ src: poster, width, height: width })}
          resizeMode="cover"
          style={styles.cover}
        />
      ) : null}
      {isPlaying ? null : (
        <View style={[styles.cover, styles.centre]} pointerEvents="none">
          <Picture name="play" style={styles.play} />
        </View>
      )}
      <View style={[styles.progress, { width: `${share * 100}%` }]} />
    </Pressable>
  );
}

const styles = createStyle({
  page: { backgroundColor: '#000' },
  film: { width: '100%', height: '100%', pointerEvents: 'none' },
  cover: StyleSheet.absoluteFill,
  centre: { alignItems: 'center', justifyContent: 'center' },
  play: { width: 64, height: 64 },
  progress: {
    position: 'absolute',
    left: 0,
    bottom: 0,
    height: 3,
    backgroundColor: '$primaryColor',
  },
});
