/*
 * Draws the head and the rows of a table of sales groups. Both take the same `TableLook` and build
 * their cells in the same order, picture, name, figures, which is what keeps the columns aligned.
 * The cells share the width of their row evenly, so the caller has to give the table the width
 * that `tableWidth` works out. A change to the columns has to be made in the head, the row and
 * that sum alike.
 */
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { thumbUrl } from '@/components/picture/imageUrl';
import { SafeImage } from '@/components/picture/SafeImage';
import { createStyle } from '@/components/theme';
import type { SalesGroupRow } from '@/domain/supplier/supplierApi';
import { formatShowPric } from '@/kernel/money';

/**
 * The order is that of the columns. The amount must stay first, since a narrow table keeps only
 * the first entry. `as const` keeps the field names literal, so that `row[figure]` is
 * type-checked.
 */
const FIGURES = [
  { title: 'GMV', figure: 'salesAmount' },
  { title: '订单量', figure: 'orderCount' },
  { title: '下单门店数', figure: 'buyerCount' },
  { title: '客单价', figure: 'orderAvgAmount' },
] as const;
/**
 * With pictures a table is 120 × (1 + 4 + 1) = 720 wide, without them 600.
 */
const COLUMN = 120;

export type TableLook = {
  /** Of the column with the names. */
  title: string;
  hasPictures?: boolean;
  /** The amount alone stands beside the name, so that both fit on the screen. */
  isNarrow?: boolean;
};

const figuresOf = ({ isNarrow }: TableLook) => (isNarrow ? FIGURES.slice(0, 1) : FIGURES);

/** How wide all columns are together; a narrow table is as wide as its place. */
export const tableWidth = (look: TableLook) =>
  look.isNarrow ? ('100%' as const) : COLUMN * (1 + FIGURES.length + (look.hasPictures ? 1 : 0));

/**
 * The titles are also the keys, so `look.title` must differ from the titles of the figures.
 */
export const SalesTableHead = ({ look }: { look: TableLook }) => (
  <View style={[styles.row, styles.head]}>
    {look.hasPictures ? <Text style={[styles.cell, styles.title]}>商品图片</Text> : null}
    {[look.title, ...figuresOf(look).map(({ title }) => title)].map((title) => (
      <Text key={title} style={[styles.cell, styles.title]}>
        {title}
      </Text>
    ))}
  </View>
);

type RowProps = { row: SalesGroupRow; at: number; look: TableLook; style?: StyleProp<ViewStyle> };

/**
 * `at` counts from 0, so the first row is a tinted one. `style` comes last and can therefore
 * override the rest.
 */
export const SalesTableRow = ({ row, at, look, style }: RowProps) => (
  <View style={[styles.row, at % 2 === 0 && styles.odd, look.hasPictures && styles.high, style]}>
    {look.hasPictures ? (
      <View style={styles.cell}>
        <SafeImage
          source={{ uri: thumbUrl({ src: row.image, width: 60, height: 60 }) }}
          style={styles.picture}
        />
      </View>
    ) : null}
    <Text numberOfLines={2} style={[styles.cell, styles.text]}>
      {row.groupName}
    </Text>
    {figuresOf(look).map(({ figure }) => (
      <Text key={figure} style={[styles.cell, styles.text]}>
        {formatShowPric(row[figure])}
      </Text>
    ))}
  </View>
);

/**
 * A picture of 60 with the cell's padding of 6 above and below needs 72, which the 76 of `high`
 * covers; it must follow `row` in the style list to replace the 44.
 */
const styles = createStyle({
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center' },
  head: { backgroundColor: '$fill' },
  odd: { backgroundColor: '$colorBackground' },
  high: { minHeight: 76 },
  cell: { flex: 1, paddingVertical: 6, paddingHorizontal: 8 },
  title: { fontSize: 13, lineHeight: 18, color: '$inkFaint' },
  text: { fontSize: 13, lineHeight: 18, color: '$ink' },
  picture: { width: 60, height: 60, borderRadius: 4 },
});
