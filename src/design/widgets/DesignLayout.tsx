/*
 * Divides a block of a set height into sections, and each section into pictures, by ratio strings.
 * With rows, the outer ratio shares out the height and a section's own ratio the width; with
 * columns it is the other way round. A tap goes through `LinkArea`, which tries the link itself
 * first and calls `press` if nothing opened. A parent that passes `onPress` receives the picture
 * there in place of a navigation.
 */
import { View } from 'react-native';
import { CachedImage } from '@/components/picture/CachedImage';
import { useScale } from '@/components/theme';
import { pictures } from '@/images';
import type { WidgetProps } from '../widget';
import { LinkArea } from './LinkArea';

export type LayoutPicture = { src?: string; link?: string; couponId?: string | number };
export type LayoutSettings = {
  height: number;
  /** "x": rows below each other; else columns side by side. */
  structure: string;
  /** The relative sizes of the sections, and of the pictures in them: "1:2". */
  data: {
    proportion?: string;
    children?: { proportion?: string; images?: LayoutPicture[] }[];
  };
};
type Props = WidgetProps<LayoutSettings> & {
  onPress?: (picture: LayoutPicture) => void;
  _DESIGN_MODE_?: boolean;
};

/**
 * Reads "1:2" as [1, 2]. A part that isn't a number counts as 0, and an empty ratio gives an empty
 * list, so callers must expect fewer weights than sections.
 */
const weightsOf = (proportion = '') =>
  proportion ? proportion.split(':').map((part) => Number.parseInt(part, 10) || 0) : [];
/**
 * The result is a divisor, so an empty list or "0:0" yields 1 instead of 0.
 */
const sum = (weights: number[]) => weights.reduce((all, weight) => all + weight, 0) || 1;

/** Pictures in a grid whose sections have sizes of their own. */
export default function DesignLayout({ designContext, gotoPage, onPress, _DESIGN_MODE_ }: Props) {
  const { height: given = 0, structure = 'x', data = {} } = designContext;
  const { proportion, children = [] } = data;
  const height = given * useScale();
  const outer = weightsOf(proportion);
  const hasRows = structure === 'x';

  const press = (picture: LayoutPicture) => () => {
    if (_DESIGN_MODE_) return;
    // The parent's handler goes before the link, so it can act on other fields of the picture,
    // such as `couponId`.
    if (onPress) onPress(picture);
    else if (picture.link) gotoPage(picture.link);
  };
  // Rows beyond the ratio are dropped: with "1:2", a third section isn't drawn. Columns are all
  // kept, and one without a weight gets weight 0 below.
  const sections = hasRows ? children.slice(0, outer.length) : children;
  return (
    <View style={{ height, flexDirection: hasRows ? 'column' : 'row' }}>
      {sections.map((section, at) => {
        const weight = outer[at] ?? 0;
        const inner = weightsOf(section.proportion);
        // A height of 300 with "1:2" gives rows of 100 and 200. Columns don't use this value; they
        // grow by weight from a basis of 0.
        const rowHeight = (height / sum(outer)) * weight;
        return (
          <View
            // biome-ignore lint/suspicious/noArrayIndexKey: a section is its place
            key={at}
            style={
              hasRows
                ? { height: rowHeight, flexDirection: 'row' }
                : { flexGrow: weight, flexBasis: 0, height }
            }
          >
            {(section.images ?? []).map((picture, place) => {
              // Within a row, a missing or zero weight counts as 1, so pictures without a ratio
              // share the width evenly.
              const share = inner[place] || 1;
              // The picture needs its height as a number. In a row it is the row's; in a column of
              // 300 with "1:2" the pictures get 100 and 200.
              const own = hasRows ? rowHeight : (height / sum(inner)) * (inner[place] ?? 0);
              return (
                <LinkArea
                  // biome-ignore lint/suspicious/noArrayIndexKey: a picture may stand there twice
                  key={place}
                  link={picture.link}
                  label={`${picture.couponId ? '优惠券' : '图片'}${at + 1}-${place + 1}`}
                  onPress={press(picture)}
                  style={hasRows ? { flexGrow: share, flexBasis: 0 } : { height: own }}
                >
                  <CachedImage
                    source={picture.src || pictures.image}
                    resizeMode="stretch"
                    style={{ width: '100%', height: own }}
                  />
                </LinkArea>
              );
            })}
          </View>
        );
      })}
    </View>
  );
}
