/*
 * Shows the first of several goods groups on a page and all of them in a bottom sheet. A tap on
 * "更多＞" passes the same groups and customer to `PPDSGoodsGourpList`. The modal's `hide` travels
 * along as `closed`, to the sheet's head and to each row, so that opening a group also takes the
 * sheet away. The row on the page gets no `closed`, since no sheet surrounds it.
 */
import { ScrollView, Text, TouchableOpacity, useWindowDimensions, View } from 'react-native';
import { useModal } from '@/components/overlay/ModalProvider';
import { SheetHead } from '@/components/overlay/SheetHead';
import { createStyle } from '@/components/theme';
import type { Customer } from '@/domain/session/customer';
import { SafeBottomInset } from '@/kernel/constants';
import { GoodsGroupItem } from './GoodsGroupItem';
import type { ComboGoodsItem } from './types';

type Props = {
  /**
   * The order matters: the first entry stands on the page. The `id`s must differ, as they are the
   * keys of the rows.
   */
  data: ComboGoodsItem[];
  /** For whom a salesman orders. */
  customer?: Customer;
};

/** Offers the goods groups that some goods are in, on the page of those goods. */
export function PPDSGoodsActivity({ data, customer }: Props) {
  const { showBottom, hide } = useModal();
  const [first] = data;
  // Without groups the title and the link vanish too. The hook stays above this line, because
  // hooks must run in every render.
  if (!first) return null;
  // The content is made at the tap and keeps the groups and the customer of that moment.
  const showAll = () =>
    showBottom({ content: <PPDSGoodsGourpList data={data} customer={customer} closed={hide} /> });
  return (
    <View style={styles.block}>
      <View style={styles.header}>
        <Text accessibilityRole="header" style={styles.title}>
          商品组优惠
        </Text>
        <TouchableOpacity accessibilityRole="button" hitSlop={12} onPress={showAll}>
          <Text style={styles.more}>更多＞</Text>
        </TouchableOpacity>
      </View>
      <View style={styles.first}>
        <GoodsGroupItem data={first} customer={customer} />
      </View>
    </View>
  );
}

type ListProps = Props & { closed: () => void };

/** All goods groups that the goods are in: the content of a bottom sheet. */
export function PPDSGoodsGourpList({ data, customer, closed }: ListProps) {
  // A window of 800 gives a sheet between 500 and 640 high. One of 600 allows only 480, and
  // `Math.min` then lowers the least height to 480 as well, so that the two limits don't
  // contradict each other.
  const maxHeight = useWindowDimensions().height * 0.8;
  return (
    <View style={[styles.sheet, { minHeight: Math.min(500, maxHeight), maxHeight }]}>
      <SheetHead title="商品组商品" onClose={closed} />
      <ScrollView contentContainerStyle={styles.rows}>
        {data.map((group) => (
          <GoodsGroupItem key={group.id} data={group} customer={customer} closed={closed} />
        ))}
      </ScrollView>
    </View>
  );
}

/**
 * `first` takes back the 12 of padding in `block` and the 8 below `header`, so these numbers have
 * to change in pairs.
 */
const styles = createStyle({
  block: { padding: 12, backgroundColor: '$white' },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginBottom: 8,
  },
  // `GoodsGroupItem` brings its own margin.
  first: { margin: -12, marginTop: -8 },
  title: { fontSize: 16, color: '$ink' },
  more: { fontSize: 12, color: '$lightGray' },
  sheet: {
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
    backgroundColor: '#F7F7F7',
  },
  rows: { paddingHorizontal: 16, paddingBottom: 30 + SafeBottomInset, rowGap: 10 },
});
