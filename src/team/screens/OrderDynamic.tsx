/*
 * Draws a paged table of team members with the sum and number of their orders. The heading and the
 * rows go through the same Row component, which keeps their columns aligned. The page keeps no
 * state besides the paging, which reloads when the page shows again.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { ListPage } from '@/components/list/ListPage';
import { usePagedList } from '@/components/list/usePagedList';
import { createStyle } from '@/components/theme';
import { getOrderDynamic } from '../api';
import { yuan } from '../lib/yuan';

/** The number and sum of the orders that each member of the team has brought. */
export default function OrderDynamic() {
  const paging = usePagedList({
    load: ({ pageNo }) => getOrderDynamic({ pageNo, pageSize: 20 }),
    reloadOnShow: true,
  });
  // Places are counted from the index in the list: index 0 is shown as 1. A missing number of
  // orders reads as 0.
  return (
    <ListPage
      title="订单动态"
      paging={paging}
      renderItem={({ item: { name, money, order }, index }) => (
        <Row cells={[index + 1, name, yuan(money), order ?? 0]} />
      )}
    >
      <Row cells={['', '姓名', '订单总金额', '订单总数']} isHead />
    </ListPage>
  );
}

/**
 * The tuple fixes the order of the cells: place, name, sum, number. The heading leaves its first
 * cell empty.
 */
type RowProps = { cells: [ReactNode, string, string, ReactNode]; isHead?: boolean };

/**
 * Both kinds of row share the widths below and differ in their text styles.
 */
const Row = ({ cells: [place, name, money, count], isHead }: RowProps) => {
  const text = isHead ? styles.head : styles.text;
  const figure = isHead ? styles.head : styles.figure;
  return (
    <View style={styles.row}>
      <Text style={[text, styles.place]}>{place}</Text>
      <Text numberOfLines={1} style={[text, styles.name]}>
        {name}
      </Text>
      <Text style={[figure, styles.money]}>{money}</Text>
      <Text style={[figure, styles.count]}>{count}</Text>
    </View>
  );
};

/**
 * Name, sum and number share the free width as 4 : 5 : 3. On a row 360 wide, 24 go to padding, 24
 * to the place and 24 to three gaps; the other 288 split into 96, 120 and 72.
 */
const styles = createStyle({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 48,
    paddingHorizontal: 12,
    columnGap: 8,
    borderBottomWidth: 1,
    borderBottomColor: '$line',
    backgroundColor: '$white',
  },
  head: { fontSize: 13, color: '$inkFaint' },
  text: { fontSize: 14, color: '$ink' },
  figure: {
    fontSize: 14,
    fontWeight: '600',
    fontVariant: ['tabular-nums'],
    color: '$price_color',
  },
  place: { width: 24, textAlign: 'center' },
  name: { flex: 4 },
  money: { flex: 5, textAlign: 'right' },
  count: { flex: 3, textAlign: 'right' },
});
