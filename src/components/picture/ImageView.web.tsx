import type { ImageProps } from 'expo-image';
import { type CSSProperties, use } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { PictureLoading } from './loading';

export type ImageViewProps = ImageProps;

/**
 * Draws each picture once. The phones' view does it three times in a browser: empty, with the
 * placeholder, and with the picture; long lists spent half of their time on that.
 */
export function ImageView({
  source,
  contentFit = 'cover',
  placeholder,
  placeholderContentFit = contentFit,
  loading,
  accessibilityLabel,
  onLoad,
  onError,
  style,
  // Only the phones' cache needs these.
  recyclingKey: _recyclingKey,
  allowDownscaling: _allowDownscaling,
  cachePolicy: _cachePolicy,
  ...view
}: ImageViewProps) {
  const usualLoading = use(PictureLoading);
  // In browsers the app's own pictures are objects whose text is their address.
  const address = source ? String(source) : undefined;
  const waiting = placeholder
    ? `center / ${placeholderContentFit === 'cover' ? 'cover' : 'contain'} no-repeat url(${JSON.stringify(String(placeholder))})`
    : '';
  return (
    <View {...(view as object)} style={style as StyleProp<ViewStyle>}>
      {address ? (
        <img
          // A new element: the old one would show the former picture until the next has come.
          key={address}
          ref={(picture) => {
            const timer = setTimeout(() => {
              if (picture && !picture.complete) picture.style.background = waiting;
            }, PATIENCE);
            return () => clearTimeout(timer);
          }}
          src={address}
          alt={accessibilityLabel}
          loading={loading ?? usualLoading}
          draggable={false}
          style={{ ...FILLING, objectFit: contentFit }}
          onLoad={({ currentTarget: picture }) => {
            // The placeholder would show through a transparent picture.
            if (picture.style.background) picture.style.background = '';
            const { currentSrc: url, naturalWidth: width, naturalHeight: height } = picture;
            onLoad?.({ cacheType: 'none', source: { url, width, height, mediaType: null } });
          }}
          onError={() => onError?.({ error: `Failed to load ${address}` })}
        />
      ) : null}
    </View>
  );
}

/** Milliseconds until a placeholder stands in: most pictures are there sooner. */
const PATIENCE = 300;

const FILLING: CSSProperties = {
  position: 'absolute',
  top: 0,
  left: 0,
  width: '100%',
  height: '100%',
  borderRadius: 'inherit',
};
