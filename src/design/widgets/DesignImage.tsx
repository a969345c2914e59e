/*
 * Draws a picture in the width that its margins leave, and hands a tap to `onPress` or else opens
 * the link.
 */
import { AutoHeightImage } from '@/components/picture/AutoSizeImage';
import type { WidgetProps } from '../widget';
import { LinkArea } from './LinkArea';
import { type Margins, useWidthBetween } from './useWidthBetween';

/** `_rate`: width ÷ height. */
export type DesignPicture = { src?: string; link?: string; _rate?: number | string };
/**
 * `_rate` may be text: '1.5' becomes 1.5, while 0 or no number becomes undefined.
 */
type Settings = { image: DesignPicture; __styles: Margins };
type Props = WidgetProps<Settings> & {
  onPress?: (picture: DesignPicture) => void;
  _DESIGN_MODE_?: boolean;
};

/** One picture, as wide as the page. */
export default function DesignImage({ designContext, gotoPage, onPress, _DESIGN_MODE_ }: Props) {
  const { image, __styles } = designContext;
  // Stays above the early return, as hooks must run on every render.
  const width = useWidthBetween(__styles);
  if (!image?.src) return null;
  const { src, link, _rate } = image;
  return (
    <LinkArea
      link={link}
      label="图片"
      onPress={() => {
        // `onPress` replaces the link and gets the whole picture.
        if (_DESIGN_MODE_) return;
        if (onPress) onPress(image);
        else if (link) gotoPage(link);
      }}
    >
      <AutoHeightImage uri={src} width={width} ratio={Number(_rate) || undefined} />
    </LinkArea>
  );
}
