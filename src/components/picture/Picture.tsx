/*
 * Draws one of the app's pictures by its name. The name is looked up in three tables in turn:
 * `moving` gives a loading picture its colour, `pictures` holds sources for `ImageView`, and what
 * is left must be an SVG text in `drawings`. A name that stood in two tables would be drawn from
 * the earlier one.
 */
import type { ImageStyle } from 'expo-image';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { LoadingPicture } from '@/components/page/LoadingPicture';
import { pictures } from '@/images';
import { drawings } from '@/images/drawings';
import { nameOf } from './CachedImage';
import { ImageView } from './ImageView';
import { SvgXml } from './svg';

const moving = { loading: '#F51E1D', blue_loading: '#3173E8' } as const;

export type PictureName = keyof typeof pictures | keyof typeof drawings | keyof typeof moving;

type Props = {
  name: PictureName;
  /** Give the picture its size here. */
  style?: StyleProp<ImageStyle>;
  contentFit?: keyof typeof ASPECTS;
  /** What the picture says, for people who can't see it; without it the picture is decoration. */
  accessibilityLabel?: string;
};

/**
 * What `contentFit` means for an SVG drawing: "meet" shows all of it, "slice" fills the box and
 * cuts off the rest, "none" stretches it.
 */
const ASPECTS = {
  contain: 'xMidYMid meet',
  cover: 'xMidYMid slice',
  fill: 'none',
} as const;

/**
 * Own keys only, as `in` would also find inherited ones like "toString". Its answer narrows the
 * type of `name`, which lets `drawings[name]` compile without a cast.
 */
const isIn = <T extends object>(table: T, name: PropertyKey): name is keyof T =>
  Object.hasOwn(table, name);

/** One of the app's own pictures. */
export function Picture({ name, style, contentFit = 'contain', accessibilityLabel }: Props) {
  if (isIn(moving, name))
    return <LoadingPicture color={moving[name]} style={style as StyleProp<ViewStyle>} />;

  const described = accessibilityLabel !== undefined;
  if (isIn(pictures, name))
    return (
      <ImageView
        source={pictures[name]}
        style={style}
        contentFit={contentFit}
        loading="eager"
        accessible={described}
        {...nameOf(accessibilityLabel)}
      />
    );
  return (
    <View
      style={style as StyleProp<ViewStyle>}
      accessible={described}
      {...(described && { accessibilityRole: 'image', accessibilityLabel })}
    >
      <SvgXml
        xml={drawings[name]}
        width="100%"
        height="100%"
        preserveAspectRatio={ASPECTS[contentFit]}
      />
    </View>
  );
}
