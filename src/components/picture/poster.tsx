import { type ReactNode, useEffectEvent, useLayoutEffect, useState } from 'react';
import { Pressable, type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { usePermissionDesc } from '@/components/overlay/usePermissionDesc';
import { createStyle } from '@/components/theme';
import { useSubmit } from '@/kernel/useSubmit';
import { PosterImage } from './PosterImage';
import type { PosterImageProps } from './posterImageProps';
import { saveView } from './saveView';

type Progress = 'loading' | 'there' | 'failed';

/** A view that is saved as a picture, once all pictures in it are there. */
export type Poster = {
  setView: (view: View | null) => void;
  /** False while a picture is missing. */
  isReady: boolean;
  hasFailed: boolean;
  /** Loads all of its pictures anew. */
  retry: () => void;
  /** Puts it into the phone's album. */
  save: () => Promise<void>;
  attempt: number;
  tell: (source: string, progress?: Progress) => void;
};

/** What a poster, its pictures and the button that saves it share, wherever they stand. */
export function usePoster(): Poster {
  const [view, setView] = useState<View | null>(null);
  const [attempt, setAttempt] = useState(0);
  const [pictures, setPictures] = useState<Record<string, Progress | undefined>>({});
  usePermissionDesc();
  const save = useSubmit(() => saveView(view));
  const all = Object.values(pictures).filter(Boolean);
  return {
    setView,
    isReady: all.length > 0 && all.every((progress) => progress === 'there'),
    hasFailed: all.includes('failed'),
    retry: () => setAttempt((last) => last + 1),
    save,
    attempt,
    tell: (source, progress) => setPictures((known) => ({ ...known, [source]: progress })),
  };
}

type ViewProps = { poster: Poster; style?: StyleProp<ViewStyle>; children?: ReactNode };

/** The view that is saved as the poster. */
export const PosterView = ({ poster: { setView }, ...rest }: ViewProps) => (
  <View ref={setView} collapsable={false} {...rest} />
);

type PictureProps = PosterImageProps & { poster: Poster };

/** A picture of a poster, which can't be saved without it. */
export const PosterPicture = (props: PictureProps) => (
  <LoadedPicture key={`${props.poster.attempt} ${props.source}`} {...props} />
);

function LoadedPicture({ poster, source, onLoad, ...image }: PictureProps) {
  const tell = useEffectEvent((progress?: Progress) => poster.tell(source, progress));
  // A layout effect, so that this comes before the cache can bring the picture.
  useLayoutEffect(() => {
    tell('loading');
    return () => tell();
  }, []);
  return (
    <PosterImage
      {...image}
      source={source}
      onLoad={(size) => {
        poster.tell(source, 'there');
        onLoad?.(size);
      }}
      onError={() => poster.tell(source, 'failed')}
    />
  );
}

/** Lies over the middle of a poster that lacks a picture, and loads it again. */
export const PosterFailure = ({ poster: { hasFailed, retry } }: { poster: Poster }) =>
  hasFailed ? (
    <Pressable accessibilityRole="button" style={styles.failure} onPress={retry}>
      <Text style={styles.text}>图片加载失败，点击重试</Text>
    </Pressable>
  ) : null;

const styles = createStyle({
  failure: {
    position: 'absolute',
    top: 60,
    width: 160,
    height: 160,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '$white',
  },
  text: { fontSize: 13, color: '$primaryColor' },
});
