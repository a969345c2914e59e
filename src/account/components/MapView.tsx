/*
 * Draws a map as a still picture across the page, with an optional dot for the phone's position on
 * top. The picture is requested for the given centre, so the dot needs no coordinates: it sits in
 * the middle of the view.
 */
import { useWindowDimensions, View } from 'react-native';
import { CachedImage } from '@/components/picture/CachedImage';
import { createStyle } from '@/components/theme';
import { mapPicture } from '@/domain/area/mapApi';

/**
 * Used both for the requested picture and for the view that holds it. If the two differed, the
 * picture's proportions would no longer match its frame.
 */
const HEIGHT = 240;

type Props = {
  /** The map's centre: longitude and latitude, joined by a comma. */
  location: string;
  /** Marks the centre as the phone's position. */
  isPosition: boolean;
};

/** A map of the surroundings. */
export function MapView({ location, isPosition }: Props) {
  // The hook renders again when the window's width changes, for example on rotation, and a picture
  // of the new width is then requested.
  const { width } = useWindowDimensions();
  return (
    <View style={styles.map}>
      <CachedImage
        accessibilityLabel="地图"
        source={mapPicture(location, width, HEIGHT)}
        style={styles.picture}
      />
      {isPosition ? (
        <View style={styles.halo}>
          <View style={styles.position} />
        </View>
      ) : null}
    </View>
  );
}

/**
 * The picture is positioned absolutely and so takes no part in the layout; the halo is left as the
 * one child that the container centres. The radii are half the sizes (24 of 48, 8 of 16), which
 * makes both shapes round.
 */
const styles = createStyle({
  map: {
    height: HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '$colorBorder',
  },
  picture: { position: 'absolute', width: '100%', height: '100%' },
  halo: {
    width: 48,
    height: 48,
    borderRadius: 24,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(90,153,229,0.25)',
  },
  position: {
    width: 16,
    height: 16,
    borderWidth: 3,
    borderRadius: 8,
    borderColor: '$white',
    backgroundColor: '$colorTextBlue',
  },
});
