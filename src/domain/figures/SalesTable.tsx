/*
 * Builds a ranking table from a scrolling frame, a head and rows, which the caller puts together
 * with one and the same `TableLook`. The frame measures the room it has and derives the table's
 * width from the look; head and rows then take the same fixed column widths, so their figures line
 * up. Passing different looks to the parts would break that alignment.
 */
import { type ReactNode, useState } from 'react';
import { ScrollView, type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { thumbUrl } from '@/components/picture/imageUrl';
import { SafeImage } from '@/components/picture/SafeImage';
import { createStyle } from '@/components/theme';
import type { SalesGroupRow } from '@/domain/supplier/supplierApi';
import { formatShowPric } from '@/kernel/money';

/**
 * `figure` is the key read from a row and `width` the column's fixed width. `as const` keeps the
 * keys as literal types, so that `row[figure]` is type-checked.
 */
const FIGURES = [
  { title: 'GMV', figure: 'salesAmount', width: 82 },
  { title: '订单量', figure: 'orderCount', width: 64 },
  { title: '下单门店数', figure: 'buyerCount', width: 88 },
  { title: '客单价', figure: 'orderAvgAmount', width: 82 },
] as const;
/**
 * Widths of the rank and the picture, used both in the styles and in `widthOf`; the two must agree
 * for the columns to end at the edge.
 */
const PLACE = 32;
const PICTURE = 60;
/**
 * The least width left to names when counting how many figures fit.
 */
const LEAST_NAME = 92;

export type TableLook = {
  /** The title of the column with the names. */
  title: string;
  hasPictures?: boolean;
  /** Shows only the sales amount beside the names, so that both fit on the screen. */
  isNarrow?: boolean;
};

/**
 * A narrow table keeps the first figure, so the sales amount must stay at the head of `FIGURES`.
 */
const figuresOf = ({ isNarrow }: TableLook): readonly (typeof FIGURES)[number][] =>
  isNarrow ? FIGURES.slice(0, 1) : FIGURES;

/** The width of the table: names fill the room beside whole columns, so that no figure is cut off. */
function widthOf(look: TableLook, place: number): number {
  // With 351 points and no pictures, 351 - 32 - 92 leaves 227 for figures. The first two columns
  // bring that to 145 and 81, the third to -7.
  let room = place - PLACE - (look.hasPictures ? PICTURE : 0) - LEAST_NAME;
  // A column that no longer fits is added to the table's width, and so are those after it, as
  // `room` never grows again. In the example 351 + 88 + 82 gives 521; the names stretch to 173,
  // and the second figure ends exactly at 351.
  return figuresOf(look).reduce((all, { width }) => {
    room -= width;
    return room < 0 ? all + width : all;
  }, place);
}

type TableProps = {
  /** Missing for a table without rows, which needn't scroll. */
  look?: TableLook;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Lets a table scroll sideways. A shadow at its edge shows that there are more columns. */
export function SalesTable({ look, style, children }: TableProps) {
  // Zero until the first layout; the content is then as wide as its frame and no edge is drawn.
  const [place, setPlace] = useState(0);
  const [offset, setOffset] = useState(0);
  // The edge shows while more than one point remains to scroll, a tolerance for fractional
  // offsets. At 521 in 351 it goes away from an offset of 169. Without a look both widths are
  // equal, so it stays away.
  const width = look && place ? widthOf(look, place) : place;
  return (
    <View
      onLayout={({ nativeEvent }) => setPlace(nativeEvent.layout.width)}
      style={[styles.table, style]}
    >
      <ScrollView
        horizontal
        // Lets the arrow keys scroll it in a browser.
        tabIndex={0}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => setOffset(nativeEvent.contentOffset.x)}
        contentContainerStyle={{ width: width || '100%' }}
      >
        <View style={styles.fill}>{children}</View>
      </ScrollView>
      {offset < width - place - 1 ? <View style={styles.edge} /> : null}
    </View>
  );
}

/**
 * The name column's title has no cells for rank or picture before it and stretches over them. The
 * figures still line up, as their fixed widths are counted from the right.
 */
export const SalesTableHead = ({ look }: { look: TableLook }) => (
  <View style={[styles.row, styles.head]}>
    <Text style={[styles.name, styles.title]}>{look.title}</Text>
    {figuresOf(look).map(({ title, width }) => (
      <Text key={title} style={[styles.figure, styles.title, { width }]}>
        {title}
      </Text>
    ))}
  </View>
);

type RowProps = { row: SalesGroupRow; at: number; look: TableLook };

/**
 * `at` counts from zero over the whole ranking: the rank shown is one more, the first three are
 * coloured, and rows 0, 2, 4 are shaded. A caller that passes a part of the rows must start at the
 * first one for the ranks to be right.
 */
export const SalesTableRow = ({ row, at, look }: RowProps) => (
  <View style={[styles.row, at % 2 === 0 && styles.odd, look.hasPictures && styles.high]}>
    <Text style={[styles.place, at < 3 && styles.best]}>{at + 1}</Text>
    {look.hasPictures ? (
      <SafeImage
        source={{ uri: thumbUrl({ src: row.image, width: PICTURE, height: PICTURE }) }}
        style={styles.picture}
      />
    ) : null}
    <Text numberOfLines={2} style={[styles.name, styles.text]}>
      {row.groupName}
    </Text>
    {figuresOf(look).map(({ figure, width }) => (
      <Text key={figure} style={[styles.figure, styles.text, { width }]}>
        {formatShowPric(row[figure])}
      </Text>
    ))}
  </View>
);

/**
 * `edge` lies wholly outside the table, whose hidden overflow cuts it off, so only its shadow
 * falls inside. It takes no touches, which leaves scrolling undisturbed.
 */
const styles = createStyle({
  table: { overflow: 'hidden' },
  fill: { flex: 1 },
  edge: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    right: -8,
    width: 8,
    boxShadow: '0 0 12px rgba(29, 33, 41, 0.28)',
    pointerEvents: 'none',
  },
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center' },
  head: { backgroundColor: '$fill' },
  odd: { backgroundColor: '$colorBackground' },
  high: { minHeight: 76 },
  place: {
    width: PLACE,
    fontSize: 13,
    lineHeight: 18,
    fontWeight: '600',
    textAlign: 'center',
    color: '$inkFaint',
  },
  best: { color: '#FF7D00' },
  name: { flex: 1, paddingVertical: 6, paddingHorizontal: 8 },
  figure: {
    paddingVertical: 6,
    paddingRight: 10,
    textAlign: 'right',
    fontVariant: ['tabular-nums'],
  },
  title: { fontSize: 13, lineHeight: 18, color: '$inkFaint' },
  text: { fontSize: 13, lineHeight: 18, color: '$ink' },
  picture: { width: PICTURE, height: PICTURE, borderRadius: 4 },
});
