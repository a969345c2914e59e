/*
 * Draws the slides of one advertisement as an endless, self-running carousel in front of a
 * gradient. The slides come from the `detail` of the block, and a tap on one hands that same slide
 * to `clickAdToPage`. The box and its gradient are drawn even without slides, so the block keeps
 * its height in the list.
 */
import { Pressable, View } from 'react-native';
import { ControlCarousel } from '@/components/list/ControlCarousel';
import { GradientView } from '@/components/page/GradientView';
import { CachedImage } from '@/components/picture/CachedImage';
import { createStyle, themes } from '@/components/theme';
import { pictures } from '@/images';
import type { HomeAd } from '../../api';
import { clickAdToPage } from '../../lib/ads';

/** A carousel of pictures. */
export function HomeAdBanner({ interval, detail }: HomeAd) {
  // A block without `detail` or without `list` counts as having no slides, which leaves out the
  // carousel below.
  const slides = detail?.list ?? [];
  // An interval that is missing, zero or not a number becomes 3000, while a text such as "5000" is
  // taken as 5000.
  return (
    <View style={styles.box}>
      <GradientView
        isVertical
        start="#FFA184"
        end={themes.$colorBackground}
        style={styles.ground}
      />
      {slides.length > 0 ? (
        <ControlCarousel
          autoplay
          infinite
          dots
          autoplayInterval={Number(interval) || 3000}
          height={HEIGHT}
          dotStyle={styles.dot}
          dotActiveStyle={styles.activeDot}
        >
          {slides.map((slide, at) => (
            <Pressable
              // biome-ignore lint/suspicious/noArrayIndexKey: a picture may stand there twice
              key={at}
              accessibilityRole="link"
              accessibilityLabel={`第${at + 1}张图片`}
              onPress={() => clickAdToPage(slide)}
              style={styles.slide}
            >
              <CachedImage
                source={slide.image}
                defaultSource={pictures.image}
                resizeMode="stretch"
                style={styles.picture}
              />
            </Pressable>
          ))}
        </ControlCarousel>
      ) : null}
    </View>
  );
}

/**
 * Shared by the carousel, the slide and the picture, which have to agree. The box adds its top
 * padding to it: 157 + 12 = 169.
 */
const HEIGHT = 157;

const styles = createStyle({
  box: { height: HEIGHT + 12, paddingTop: 12 },
  // Continues the colour of the header above it.
  ground: { position: 'absolute', top: 0, left: 0, right: 0, height: 80 },
  slide: { height: HEIGHT, marginHorizontal: 10, borderRadius: 6, overflow: 'hidden' },
  picture: { width: '100%', height: HEIGHT },
  dot: { width: 5, height: 5, backgroundColor: 'rgba(0,0,0,0.2)' },
  activeDot: { backgroundColor: '$white' },
});
