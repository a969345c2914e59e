// Has to be the first import: in browsers the film's module looks for a base class in it.
import 'expo-modules-core';
import { useEvent, useEventListener } from 'expo';
import { type VideoPlayer as Player, useVideoPlayer, VideoView } from 'expo-video';
import { type ComponentProps, useEffect } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { mediaAddress } from '@/kernel/url';

type Props = {
  src: string;
  paused: boolean;
  /** Gets the seconds played, and the length of the film in seconds. */
  onProgress: (time: number, duration: number) => void;
  onEnd: () => void;
  onFailure: () => void;
  style?: StyleProp<ViewStyle>;
};

/** Plays a film, without any controls of its own. */
export default function VideoPlayer({ src, paused, onProgress, onEnd, onFailure, style }: Props) {
  const player = useVideoPlayer(mediaAddress(src), (created) => {
    created.timeUpdateEventInterval = 0.5;
  });
  useEventListener(player, 'timeUpdate', ({ currentTime }) =>
    onProgress(currentTime, player.duration),
  );
  useEventListener(player, 'playToEnd', () => {
    rewind(player);
    onEnd();
  });
  const { status } = useEvent(player, 'statusChange', { status: player.status });
  useEffect(() => {
    if (status === 'error') onFailure();
  }, [status]);
  useEffect(() => {
    if (paused) player.pause();
    else player.play();
  }, [paused, player]);
  return (
    <VideoView
      // The web version of `VideoView` wants another type of player, which `useVideoPlayer` makes there.
      player={player as ComponentProps<typeof VideoView>['player']}
      nativeControls={false}
      contentFit="contain"
      playsInline
      // The default surface is drawn above or below everything else while the page scrolls.
      surfaceType="textureView"
      style={style}
    />
  );
}

function rewind(player: Player) {
  player.currentTime = 0;
}
