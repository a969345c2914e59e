/*
 * Lays out bought goods as a picture on the left and texts on the right, in a large and a small
 * form. Both draw their picture through `Framed`, which puts the tag and a mark over it. The large
 * row leaves its texts to the caller, who styles them with the exported `goodsRow`; the small row
 * builds its own from plain values.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { CardTitle } from '@/components/button/PressCard';
import { ProductImage } from '@/components/picture/ProductImage';
import { createStyle } from '@/components/theme';
import { FloatingLabel } from '@/domain/goods/CornerTag';
import type { LineTag } from './lineKinds';
import { type SkuAttr, skuAttributes } from './orderRecord';

/**
 * `image` may be missing; it is then handed to `ProductImage` as undefined, and the frame keeps
 * its size.
 */
type Pictured = {
  image?: string;
  tag?: LineTag;
  /** Lies on the picture. */
  mark?: ReactNode;
  /** What is told of the goods, in the styles of `goodsRow`. */
  children: ReactNode;
};

/** The row of bought goods: a large picture with all details. */
export const GoodsRow = ({ image, tag, mark, children }: Pictured) => (
  <View style={goodsRow.row}>
    <Framed size={96} src={image} tag={tag}>
      {mark}
    </Framed>
    <View style={goodsRow.texts}>{children}</View>
  </View>
);

/**
 * Takes values in place of `children`. `price` is finished text, so the caller formats it and
 * decides whether it may be shown. A missing quantity is written as `x0`.
 */
type Small = Omit<Pictured, 'mark' | 'children'> & {
  name?: string;
  quantity?: number;
  attributes?: Attributes;
  price: string;
};

/** The small row of goods that come along with others, such as gifts. */
export const SmallGoodsRow = ({ image, tag, name, quantity = 0, attributes, price }: Small) => (
  <View style={[goodsRow.row, styles.small]}>
    <Framed size={48} src={image} tag={tag} />
    <View style={goodsRow.texts}>
      <View style={goodsRow.between}>
        <CardTitle name={name} style={styles.smallTitle}>
          <Text numberOfLines={1} style={styles.smallName}>
            {name}
          </Text>
        </CardTitle>
        <Text style={goodsRow.note}>{`x${quantity}`}</Text>
      </View>
      <SkuValues of={attributes} />
      <Text style={styles.smallPrice}>{price}</Text>
    </View>
  </View>
);

/**
 * The forms in which an order can hold the attributes; `skuAttributes` turns them into the list
 * that `SkuValues` joins on one line.
 */
type Attributes = SkuAttr[] | string | null;

/** The attribute values of the chosen SKU. */
export const SkuValues = ({ of }: { of?: Attributes }) => (
  <Text numberOfLines={1} style={[goodsRow.note, styles.shrinks]}>
    {skuAttributes(of).join('  ')}
  </Text>
);

type FramedProps = { size: number; src?: string; tag?: LineTag; children?: ReactNode };

/**
 * The frame is a fixed square that clips its content at the rounded corners. The tag's width grows
 * with its text, 10 for each character and 4 besides, so a label of two characters is 24 wide. The
 * children come last and lie at the top left, so they cover a tag with `atTop` where the two
 * overlap.
 */
const Framed = ({ size, src, tag, children }: FramedProps) => (
  <View style={[styles.frame, { width: size, height: size }]}>
    <ProductImage src={src} width={size} height={size} />
    {tag ? (
      <FloatingLabel
        label={tag.label}
        startColor={tag.start}
        endColor={tag.end}
        width={tag.label.length * 10 + 4}
        style={tag.atTop ? styles.topLeft : styles.bottomRight}
      />
    ) : null}
    <View style={styles.topLeft}>{children}</View>
  </View>
);

/**
 * Shared with callers of `GoodsRow`, so a change here also reaches texts that are written
 * elsewhere. `texts` takes the width left by the picture, which lets long names wrap or be cut
 * instead of pushing the row wider.
 */
export const goodsRow = createStyle({
  row: { flexDirection: 'row', paddingVertical: 8, columnGap: 10 },
  texts: { flex: 1, rowGap: 3 },
  between: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'center',
    columnGap: 8,
  },
  name: { fontSize: 14, lineHeight: 20, color: '$darkGray' },
  note: { fontSize: 12, lineHeight: 17, fontWeight: 'normal', color: '$inkSoft' },
  price: { fontSize: 15, lineHeight: 20, fontWeight: '600', color: '$darkGray' },
  quantity: { fontSize: 13, color: '$gray' },
});

/**
 * `topLeft` serves both the tag and the mark. `shrinks` lets the attribute values give way when
 * they share a line with something else.
 */
const styles = createStyle({
  small: {
    marginVertical: 4,
    paddingHorizontal: 8,
    borderRadius: 6,
    backgroundColor: '$colorBackground',
  },
  frame: { borderRadius: 6, overflow: 'hidden', backgroundColor: '$colorBackground' },
  topLeft: { position: 'absolute', left: 0, top: 0 },
  bottomRight: { position: 'absolute', right: 0, bottom: 0 },
  shrinks: { flexShrink: 1 },
  smallTitle: { flex: 1 },
  smallName: { fontSize: 13, lineHeight: 18, color: '$darkGray' },
  smallPrice: { fontSize: 13, lineHeight: 18, color: '$darkGray' },
});
