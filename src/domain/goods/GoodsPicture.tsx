/*
 * Layers marks over a product picture: brand, activity bar, return tag, stamp and then the
 * caller's children, where later ones lie on top. A plain picture carries the marks itself; with
 * an inset or a stamp, a frame of the full size holds the picture and the marks side by side.
 */
import type { ReactNode } from 'react';
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { CachedImage } from '@/components/picture/CachedImage';
import { ProductImage } from '@/components/picture/ProductImage';
import { createStyle } from '@/components/theme';
import { isValidObject } from '@/kernel/utils';
import { SupportReturnUtils } from './CornerTag';
import { type ActivityType, typeEnum } from './itemActivity';

type Props = {
  src?: string | null;
  /** What the picture shows, for screen readers. */
  name?: string;
  /** Of its square. */
  size: number;
  /** Free space around the goods. */
  inset?: number;
  brandImage?: string | null;
  /** Shown as a bar across the bottom of the picture. */
  activity?: ActivityType;
  /**
   * Only supplies the default of `stamp`; a `stamp` that is passed replaces "已售罄" even when this
   * is true.
   */
  isSoldOut?: boolean;
  /** Another reason why the goods can't be had, in place of "已售罄". */
  stamp?: string;
  /**
   * Not enough by itself: `SupportReturnUtils` also asks for the user's setting before it draws
   * anything.
   */
  notSupportReturn?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Further marks, which place themselves. */
  children?: ReactNode;
};

/** The picture of goods with what has to be known at a glance. */
export function GoodsPicture({
  src,
  name,
  size,
  inset = 0,
  brandImage,
  activity,
  isSoldOut = false,
  stamp = isSoldOut ? '已售罄' : undefined,
  notSupportReturn = false,
  style,
  children,
}: Props) {
  // The inset is taken off on both sides: a size of 100 with an inset of 8 leaves a picture of 84.
  const inner = size - 2 * inset;
  const mark = size < 80 ? styles.smallBrand : styles.brand;
  // The diameter of the stamp: a size of 100 gives a circle of 56 with text of about 12.3. At a
  // size of 80 the circle is 45, and its text is held at the minimum of 11.
  const round = Math.round(size * 0.56);
  const picture = { src, alt: name, width: inner, height: inner, resizeMode: 'contain' } as const;
  // Built once for both ways of returning below. The marks are placed absolutely, which ignores
  // the padding of the frame, and that is why the bar repeats `inset` on three sides to line up
  // with the picture.
  const marks = (
    <>
      {isValidObject(brandImage) && (
        <CachedImage source={brandImage} resizeMode="contain" style={mark} />
      )}
      {activity && (
        <View
          style={[
            styles.bar,
            {
              left: inset,
              right: inset,
              bottom: inset,
              backgroundColor: `rgba(${typeEnum[activity].color}, 0.8)`,
            },
          ]}
        >
          <Text style={styles.barText}>{typeEnum[activity].title}</Text>
        </View>
      )}
      {notSupportReturn && (
        <View style={styles.topLeft}>
          <SupportReturnUtils notSupportReturn />
        </View>
      )}
      {stamp && (
        <View style={styles.middle}>
          <View style={[styles.stamp, { width: round, height: round, borderRadius: round / 2 }]}>
            <Text style={[styles.stampText, { fontSize: Math.max(11, round * 0.22) }]}>
              {stamp}
            </Text>
          </View>
        </View>
      )}
      {children}
    </>
  );
  // Most pictures fill their square, and need no frame around them.
  if (!inset && !stamp)
    return (
      <ProductImage {...picture} style={style}>
        {marks}
      </ProductImage>
    );
  // The marks are siblings of the picture here, not its children, because opacity passes to
  // children and the faded picture would dim the stamp too. The caller's `style` goes to the
  // frame, which is now the outermost view.
  return (
    <View style={[styles.frame, { width: size, height: size, padding: inset }, style]}>
      <ProductImage {...picture} style={stamp ? styles.faded : undefined} />
      {marks}
    </View>
  );
}

/**
 * Shared by both sizes of the brand mark; `as const` keeps `position` a literal, as the style type
 * demands.
 */
const brand = { position: 'absolute', right: 0, top: 0 } as const;

const styles = createStyle({
  frame: { overflow: 'hidden', borderRadius: 6 },
  faded: { opacity: 0.6 },
  brand: { ...brand, width: 48, height: 24 },
  smallBrand: { ...brand, width: 36, height: 18 },
  topLeft: { position: 'absolute', left: 0, top: 0 },
  bar: {
    position: 'absolute',
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
  },
  barText: { fontSize: 11, color: '$white' },
  middle: {
    position: 'absolute',
    left: 0,
    right: 0,
    top: 0,
    bottom: 0,
    alignItems: 'center',
    justifyContent: 'center',
  },
  stamp: { alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0, 0, 0, 0.55)' },
  stampText: { color: '$white' },
});
