/*
 * Draws the configured pictures as an endless carousel that moves on by itself. The component
 * opens nothing itself: a tap hands the picture's link to `gotoPage` or its index to
 * `gotoIntroducePage`. Without pictures it draws nothing.
 */
import { useWindowDimensions } from 'react-native';
import { ControlCarousel } from '@/components/list/ControlCarousel';
import { CachedImage } from '@/components/picture/CachedImage';
import { thumbUrl } from '@/components/picture/imageUrl';
import { createStyle, useScale } from '@/components/theme';
import { pictures } from '@/images';
import type { WidgetProps } from '../widget';
import { LinkArea } from './LinkArea';

/**
 * Values may be missing. The height is then 200 before scaling, and a `time` that is missing, 0 or
 * no number becomes 1.5 seconds, that is 1500 ms.
 */
type Settings = {
  height: number;
  /** Seconds that each picture stays. */
  time: number;
  carousel: { carouselItems?: { src?: string; link?: string; title?: string }[] };
};
/**
 * Only the settings are required, so it can also stand outside a designed page, without
 * `gotoPage`.
 */
type Props = Pick<WidgetProps<Settings>, 'designContext'> & {
  gotoPage?: (link: string) => void;
  /** Opens no page. */
  _DESIGN_MODE_?: boolean;
  /** For the start page of guests, where a tap calls `gotoIntroducePage`. */
  isFromHomeStatic?: boolean;
  gotoIntroducePage?: (index: number) => void;
};

/** Pictures that take turns. */
export default function DesignCarousel({
  designContext: { height = 200, time, carousel },
  gotoPage,
  _DESIGN_MODE_,
  isFromHomeStatic,
  gotoIntroducePage,
}: Props) {
  // Only for the size of the picture to request; the drawn one takes the full width of its frame.
  const { width } = useWindowDimensions();
  const items = carousel?.carouselItems ?? [];
  // At a scale of 1.5, a height of 200 becomes 300. `useScale` is a hook and has to stay above the
  // early return below.
  const size = { width: '100%', height: height * useScale() } as const;
  if (!items.length) return null;
  return (
    <ControlCarousel
      autoplay
      infinite
      dots="always"
      autoplayInterval={(Number(time) || 1.5) * 1000}
      height={size.height}
      style={styles.carousel}
      dotStyle={styles.dot}
      dotActiveStyle={styles.activeDot}
    >
      {items.map(({ src, link, title }, index) => (
        <LinkArea
          // biome-ignore lint/suspicious/noArrayIndexKey: a picture may stand there twice
          key={index}
          link={link}
          label={title || `第${index + 1}张图片`}
          onPress={() => {
            // The two conditions are independent. This handler reports the index for the start
            // page whether or not there is a link, and if both hold, both callbacks run.
            if (!_DESIGN_MODE_ && link) gotoPage?.(link);
            if (isFromHomeStatic) gotoIntroducePage?.(index);
          }}
        >
          <CachedImage
            source={thumbUrl({ src, width, height: 375 }) || pictures.image}
            resizeMode="stretch"
            style={size}
          />
        </LinkArea>
      ))}
    </ControlCarousel>
  );
}

const styles = createStyle({
  carousel: { backgroundColor: '$white' },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: '$white' },
  activeDot: { backgroundColor: '#888' },
});
