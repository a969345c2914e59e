/*
 * Pages through a supplier's goods with what each has sold, and lets him filter them or begin new
 * ones. The filters in force are derived on each render from his last choice and from the goods
 * that the shared store names as just created. They feed the request for the list and also decide
 * which of two empty states appears. The header link and AddButton share one creation step, which
 * checks his qualification before it navigates.
 */
import { useEffect, useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { PagedList } from '@/components/list/PagedList';
import { usePagedList } from '@/components/list/usePagedList';
import { EmptyView } from '@/components/page/EmptyView';
import { Header } from '@/components/page/Header';
import { SafePage } from '@/components/page/SafePage';
import { createStyle } from '@/components/theme';
import { AddButton, useMoving } from '@/domain/supplier/AddButton';
import { type GoodsStatisticsRow, getGoodsInfo } from '@/domain/supplier/goodsApi';
import { checkQualification } from '@/domain/supplier/supplierShop';
import { NavigationService } from '@/kernel/navigation';
import { store, useCommonData } from '@/kernel/store';
import { useSubmit } from '@/kernel/useSubmit';
import { type Filters, GoodsFilters } from '../components/GoodsFilters';
import { GoodsPicture } from '../components/GoodsPicture';
import { NoGoodsCard } from '../components/NoGoodsCard';
import { categoryEmpty } from '../pictures';

/**
 * The filters a fresh search falls back on. Empty strings mean no filter and are left out of the
 * request below, while sort is sent as '1' from the start.
 */
const all: Filters = { name: '', sort: '1', status: '' };

/** A supplier's goods, with what was sold of them. */
export default function TabSupplierGoods() {
  // The list searches for goods that were just created: sorted by sales, they would come last.
  const created = useCommonData((data) => data.createdGoods);
  // A choice counts only while createdGoods is the very object it was made under, so new goods
  // void it without an effect that resets state. If he clears the name under goods A, the empty
  // name wins over A's; when goods B arrive, even with the same name, since differs from created
  // and B's name is searched for. The key on GoodsFilters remounts it when created.at changes.
  const [chosen, setChosen] = useState<{ filters: Filters; since: typeof created }>();
  const filters =
    chosen && chosen.since === created ? chosen.filters : { ...all, name: created?.name ?? '' };
  // Cleans up on unmount; if the entry stayed, the next mount would search for the same goods
  // again.
  useEffect(() => () => store.set('createdGoods', undefined), []);
  const { name, sort, status, category } = filters;
  // The query repeats the four values that load takes from the filters, so a filter added to one
  // belongs in the other too.
  const paging = usePagedList({
    load: ({ pageNo }) =>
      getGoodsInfo({
        pageNo,
        sortField: sort,
        status: status || undefined,
        name: name || undefined,
        categoryId: category?.id,
      }),
    query: [name, sort, status, category?.id],
    reloadOnShow: true,
  });
  // Sorting is left out because an order hides no rows: an empty list under sort '3' alone still
  // means NoGoodsCard, but under status '-2' other goods may exist.
  const isFiltered = Boolean(name || status || category);
  // A falsy answer from the check ends the press here, without a move to the category page.
  const create = useSubmit(async () => {
    if (await checkQualification()) NavigationService.navigate('SupplierCategorySelection');
  });

  const { isMoving, onScroll } = useMoving();

  return (
    <SafePage forceInset={{ bottom: 'never' }}>
      <Header
        title="商品"
        leftContent={null}
        rightContent={
          <Pressable accessibilityRole="button" hitSlop={10} onPress={create}>
            <Text numberOfLines={1} style={styles.add}>
              添加商品
            </Text>
          </Pressable>
        }
      />
      <View style={styles.page}>
        <GoodsFilters
          key={created?.at}
          filters={filters}
          onChange={(change) => setChosen({ filters: { ...filters, ...change }, since: created })}
        />
        <PagedList
          paging={paging}
          idOf={({ id }) => id}
          renderItem={({ item }) => <GoodsRow goods={item} />}
          empty={
            isFiltered ? (
              <EmptyView emptyImg={categoryEmpty} emptyText="暂无数据" showBtn={false} />
            ) : (
              <NoGoodsCard />
            )
          }
          onScroll={onScroll}
          contentContainerStyle={styles.list}
        />
        <AddButton label="添加商品" isAside={isMoving} onPress={create} />
      </View>
    </SafePage>
  );
}

/**
 * The badge is positioned absolutely over the picture, so both must stay inside the same inner
 * View. Figures are printed as they come: 45.6 reads ¥ 45.6.
 */
function GoodsRow({ goods }: { goods: GoodsStatisticsRow }) {
  const { id, name, mainImage, isPublish, status, orderCount, quantity, totalAmount } = goods;
  return (
    <Pressable
      accessibilityRole="button"
      onPress={() => NavigationService.navigate('SupplierGoodsDetail', { itemId: id })}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <View>
        <GoodsPicture src={mainImage} status={status} size={90} />
        {isPublish ? null : <Text style={styles.badge}>未发布</Text>}
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={2} style={styles.name}>
          {name}
        </Text>
        <View style={styles.figures}>
          <Text style={styles.figure}>{`订单量：${orderCount}`}</Text>
          <Text style={styles.figure}>{`销售件数：${quantity}`}</Text>
        </View>
        <Text style={styles.figure}>
          GMV：<Text style={styles.amount}>{`¥ ${totalAmount}`}</Text>
        </Text>
      </View>
    </Pressable>
  );
}

const styles = createStyle({
  add: { fontSize: 14, lineHeight: 20, color: '$brand_color' },
  page: { flex: 1 },
  // Room to scroll the last row out from under the button.
  list: { paddingTop: 12, paddingBottom: 64 },
  row: {
    flexDirection: 'row',
    columnGap: 12,
    marginHorizontal: 12,
    marginBottom: 12,
    padding: 12,
    borderRadius: 8,
    backgroundColor: '$white',
  },
  pressed: { opacity: 0.7 },
  badge: {
    position: 'absolute',
    top: 0,
    left: 0,
    paddingHorizontal: 6,
    borderTopLeftRadius: 6,
    borderBottomRightRadius: 6,
    fontSize: 11,
    lineHeight: 18,
    color: '$white',
    backgroundColor: '$inkFaint',
  },
  texts: { flex: 1, justifyContent: 'space-between' },
  name: { fontSize: 15, lineHeight: 21, color: '$ink' },
  figures: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16 },
  figure: { fontSize: 13, lineHeight: 20, color: '$inkFaint' },
  amount: { fontSize: 15, fontWeight: '600', color: '#F53F3F' },
});
