import type { ImageStyle, StyleProp } from 'react-native';

export type PosterImageProps = {
  source: string;
  style?: StyleProp<ImageStyle>;
  resizeMode?: 'contain' | 'cover' | 'stretch';
  /** What it shows, for people who can't see it. */
  alt?: string;
  onLoad?: (size: { width: number; height: number }) => void;
  onError?: () => void;
};
