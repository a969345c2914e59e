/*
 * Draws one order line as a card: picture, name, attributes, base price, quantity, and the price
 * before and after the change. The caller can add a control beside the old price and more rows at
 * the end. PriceRow, which draws each labelled amount here, is exported so that other price views
 * look the same.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { Tag } from '@/components/text/Tag';
import { createStyle, whiteCard } from '@/components/theme';
import { GoodsPicture } from '@/domain/goods/GoodsPicture';
import { yuan } from '@/domain/order/texts';
import { formatUnit } from '@/kernel/format';
import type { PricedLine } from '../params';

/**
 * Amounts reach the card in fen and become text only here, through `yuan`. Without a newPrice, or
 * with null or 0, the row for the changed price is left out.
 */
type Props = {
  line: PricedLine;
  /** Fen for a piece, after the salesman's change. */
  newPrice?: number | null;
  /** Stands after the old price. */
  action?: ReactNode;
  /** More rows, such as `PriceRow`. */
  children?: ReactNode;
};

/** A line of an order with its price before and after a salesman's change. */
export function PriceLine({ line, newPrice, action, children }: Props) {
  // The picture is marked as not returnable only when supportReturn is exactly false; undefined
  // leaves it unmarked. For cooperationMode, 2 gives the tag 服务费, and everything else, undefined
  // included, gives 底价.
  const { goodsname, goodsUrl, attributes, supportReturn, cooperationMode, unit } = line;
  // Undefined without attributes and '' for an empty list; both leave out the note.
  const values = attributes?.map(({ attrVal }) => attrVal).join('、');
  return (
    <View style={styles.card}>
      <GoodsPicture
        src={goodsUrl}
        name={goodsname}
        size={80}
        notSupportReturn={supportReturn === false}
      />
      <View style={styles.texts}>
        <View style={styles.head}>
          <CooperationModeTag mode={cooperationMode} />
          <Text numberOfLines={2} style={styles.name}>
            {goodsname}
          </Text>
        </View>
        {values ? <Text style={styles.note}>{values}</Text> : null}
        <View style={styles.between}>
          <PriceRow label="底价" text={yuan(line.basePrice)} />
          <Text style={styles.quantity}>{`x${line.qty}`}</Text>
        </View>
        <View style={styles.between}>
          <PriceRow label="改前单价" text={yuan(line.price) + formatUnit(unit)} />
          {action}
        </View>
        {newPrice ? (
          <PriceRow isNew label="改后单价" text={yuan(newPrice) + formatUnit(unit)} />
        ) : null}
        {children}
      </View>
    </View>
  );
}

/** How the operator and the supplier share what is sold. */
const CooperationModeTag = ({ mode }: { mode?: number }) =>
  mode === 2 ? (
    <Tag type="primary" text="服务费" styles={{ containerStyle: styles.fee }} />
  ) : (
    <Tag type="primary" text="底价" />
  );

/**
 * `text` comes ready to show, so the caller formats the amount and adds the unit. If isNew and
 * isVoid are both set, the colour of isVoid wins, as its style comes later.
 */
type RowProps = { label: string; text: string; isNew?: boolean; isVoid?: boolean };

/**
 * The value is a Text within a Text: it takes size and line height from the row and sets only its
 * own colour, weight or line.
 */
export const PriceRow = ({ label, text, isNew, isVoid }: RowProps) => (
  <Text style={styles.row}>
    {`${label}  `}
    <Text style={[styles.value, isNew && styles.new, isVoid && styles.void]}>{text}</Text>
  </Text>
);

/**
 * The automatic left margin of `quantity` takes up the free space and moves it to the right edge.
 */
const styles = createStyle({
  card: { ...whiteCard, flexDirection: 'row', columnGap: 10, padding: 12 },
  texts: { flex: 1, rowGap: 3 },
  head: { flexDirection: 'row', alignItems: 'flex-start', columnGap: 4 },
  name: { flex: 1, marginTop: -3, fontSize: 14, lineHeight: 20, color: '$darkGray' },
  fee: { backgroundColor: '#FF7D00' },
  note: { fontSize: 12, lineHeight: 17, color: '$lightGray' },
  between: { flexDirection: 'row', alignItems: 'center', columnGap: 8 },
  quantity: { marginLeft: 'auto', fontSize: 13, color: '$gray' },
  row: { fontSize: 13, lineHeight: 20, color: '$gray' },
  value: { color: '$darkGray' },
  new: { fontWeight: '600', color: '$price_color' },
  void: { color: '$inkFaint', textDecorationLine: 'line-through' },
});
