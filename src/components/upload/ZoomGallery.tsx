import { useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { fitContainer, Gallery } from 'react-native-zoom-toolkit';
import { CachedImage } from '../CachedImage';
import { thumbOf } from './viewable';

type Props = { urls: readonly string[]; index: number; onChange: (index: number) => void };

/** Apart from the viewer, so that its libraries load with the first picture looked at. */
export default function ZoomGallery({ urls, index, onChange }: Props) {
  return (
    <GestureHandlerRootView style={StyleSheet.absoluteFill}>
      <Gallery
        data={[...urls]}
        initialIndex={index}
        maxScale={4}
        onIndexChange={onChange}
        keyExtractor={(url, place) => `${place} ${url}`}
        renderItem={(url) => <Page url={url} />}
      />
    </GestureHandlerRootView>
  );
}

function Page({ url }: { url: string }) {
  const window = useWindowDimensions();
  const [ratio, setRatio] = useState(window.width / window.height);
  return (
    <CachedImage
      // Twice the width of the screen, for zooming.
      source={thumbOf(url, window.width * 2)}
      resizeMode="contain"
      allowDownscaling={false}
      style={fitContainer(ratio, window)}
      onLoad={({ source: { width, height } }) => height > 0 && setRatio(width / height)}
    />
  );
}
