/*
 * Puts invisible tap areas over a single picture. The areas come in the coordinates of a fixed
 * layout width, so they are scaled by the ratio of the width between the margins to that one. A
 * tapped link that `LinkArea` doesn't open goes to `gotoPage`.
 */
import { View } from 'react-native';
import { AutoHeightImage } from '@/components/picture/AutoSizeImage';
import type { WidgetProps } from '../widget';
import type { DesignPicture } from './DesignImage';
import { LinkArea } from './LinkArea';
import { type Margins, useWidthBetween } from './useWidthBetween';

type Area = { left: number; top: number; width: number; height: number; link?: string };
type Settings = { image: DesignPicture; areas: Area[]; __styles: Margins };

/** Areas are laid out on a picture of this width. */
const LAID_OUT = 375;

/** One picture with several links in it. */
export default function DesignMap({ designContext, gotoPage }: WidgetProps<Settings>) {
  const { image, areas = [], __styles } = designContext;
  const width = useWidthBetween(__styles);
  // Stays below the hook call above, since hooks must run in the same order whether or not there
  // is a picture.
  if (!image?.src) return null;
  // One factor serves both directions. At a width of 345 it is 0.92, so an area with left 100 and
  // top 50 starts at 92 and 46.
  const unit = width / LAID_OUT;
  return (
    <View>
      <AutoHeightImage uri={image.src} width={width} ratio={Number(image._rate) || undefined} />
      {areas.map((area, index) => (
        <LinkArea
          // biome-ignore lint/suspicious/noArrayIndexKey: areas have nothing else of their own
          key={index}
          link={area.link}
          label={`图片区域${index + 1}`}
          onPress={() => area.link && gotoPage(area.link)}
          style={{
            position: 'absolute',
            left: area.left * unit,
            top: area.top * unit,
            width: area.width * unit,
            height: area.height * unit,
          }}
        />
      ))}
    </View>
  );
}
