import { AutoHeightImage } from '@/components/picture/AutoSizeImage';
import { windowWidth } from '@/components/theme';
import { readSize } from '../nodeStyle';
import type { WidgetProps } from '../widgetMap';
import { LinkArea } from './LinkArea';

/** `_rate`: width ÷ height. */
export type DesignPicture = { src?: string; link?: string; _rate?: number | string };
export type Margins = { marginLeft?: string; marginRight?: string };
type Settings = { image: DesignPicture; __styles: Margins };
type Props = WidgetProps<Settings> & {
  onPress?: (picture: DesignPicture) => void;
  _DESIGN_MODE_?: boolean;
};

/** The width that a picture has between its margins. */
export const widthBetween = ({ marginLeft, marginRight }: Margins = {}) =>
  windowWidth - Number(readSize(marginLeft) ?? 0) - Number(readSize(marginRight) ?? 0);

/** One picture, as wide as the page. */
export default function DesignImage({ designContext, gotoPage, onPress, _DESIGN_MODE_ }: Props) {
  const { image, __styles } = designContext;
  if (!image?.src) return null;
  const { src, link, _rate } = image;
  return (
    <LinkArea
      link={link}
      label="图片"
      onPress={() => {
        if (_DESIGN_MODE_) return;
        if (onPress) onPress(image);
        else if (link) gotoPage(link);
      }}
    >
      <AutoHeightImage
        uri={src}
        width={widthBetween(__styles)}
        ratio={Number(_rate) || undefined}
      />
    </LinkArea>
  );
}
