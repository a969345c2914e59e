import { Image, type ImageContentFit, type ImageStyle } from 'expo-image';
import type { StyleProp, ViewStyle } from 'react-native';
import { pictures, type StillPictureName } from '@/images';
import { LoadingPicture } from './LoadingPicture';

const moving = { loading: '#F51E1D', blue_loading: '#3173E8' } as const;

/** Backgrounds take whatever shape their place has. */
const stretched: ReadonlySet<string> = new Set(['guidebg', 'longin-all-bg', 'new_version_bg']);

export type PictureName = StillPictureName | keyof typeof moving;

type Props = {
  name: PictureName;
  /** Give the picture its size here. */
  style?: StyleProp<ImageStyle>;
  contentFit?: ImageContentFit;
  /** What the picture says, for people who can't see it; without it the picture is decoration. */
  accessibilityLabel?: string;
};

/** One of the app's own pictures. */
export function Picture({ name, style, contentFit, accessibilityLabel }: Props) {
  if (name === 'loading' || name === 'blue_loading') {
    return <LoadingPicture color={moving[name]} style={style as StyleProp<ViewStyle>} />;
  }
  return (
    <Image
      source={pictures[name]}
      style={style}
      contentFit={contentFit ?? (stretched.has(name) ? 'fill' : 'contain')}
      accessible={accessibilityLabel !== undefined}
      alt={accessibilityLabel ?? ''}
    />
  );
}
