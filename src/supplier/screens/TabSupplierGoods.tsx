import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { PagedList } from '@/components/list/PagedList';
import { usePagedList } from '@/components/list/usePagedList';
import { EmptyView } from '@/components/page/EmptyView';
import { GradientView } from '@/components/page/GradientView';
import { Header } from '@/components/page/Header';
import { SafePage } from '@/components/page/SafePage';
import { Shadow } from '@/components/page/Shadow';
import { createStyle } from '@/components/theme';
import { type GoodsStatisticsRow, getGoodsInfo } from '@/domain/supplier/goodsApi';
import { checkQualification } from '@/domain/supplier/supplierShop';
import { NavigationService } from '@/kernel/navigation';
import { useDeviceEvent } from '@/kernel/useDeviceEvent';
import { useSubmit } from '@/kernel/useSubmit';
import { type Filters, GoodsFilters } from '../components/GoodsFilters';
import { GoodsPicture } from '../components/GoodsPicture';
import { NoGoodsCard } from '../components/NoGoodsCard';
import { GOODS_CREATED } from '../lib/goodsSheet';
import { categoryEmpty } from '../pictures';

const all: Filters = { name: '', sort: '1', status: '' };

/** A supplier's goods, with what was sold of them. */
export default function TabSupplierGoods() {
  const [filters, setFilters] = useState(all);
  const [created, setCreated] = useState('');
  // Nobody has bought them yet: among all goods they would come last.
  useDeviceEvent<string>(GOODS_CREATED, (newest) => {
    setCreated(newest);
    setFilters({ ...all, name: newest.trim() });
  });
  const { name, sort, status, category } = filters;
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
  const isFiltered = Boolean(name || status || category);
  const create = useSubmit(async () => {
    if (await checkQualification()) NavigationService.navigate('SupplierCategorySelection');
  });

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
          key={created}
          filters={filters}
          onChange={(change) => setFilters({ ...filters, ...change })}
        />
        <PagedList
          paging={paging}
          keyExtractor={({ id }) => String(id)}
          renderItem={({ item }) => <GoodsRow goods={item} />}
          empty={
            isFiltered ? (
              <EmptyView emptyImg={categoryEmpty} emptyText="暂无数据" showBtn={false} />
            ) : (
              <NoGoodsCard />
            )
          }
          contentContainerStyle={styles.list}
        />
        <Shadow startColor="#1282E966" distance={12} style={styles.floating}>
          <Pressable accessibilityRole="button" accessibilityLabel="添加商品" onPress={create}>
            <GradientView isVertical start="#00CAFF" end="#1282E9" style={styles.circle}>
              <Icon type="create_product" size={24} color="#fff" />
            </GradientView>
          </Pressable>
        </Shadow>
      </View>
    </SafePage>
  );
}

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
  // The last row can be drawn out from under the button.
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
  floating: { position: 'absolute', right: 16, bottom: 24, borderRadius: 24 },
  circle: {
    width: 48,
    height: 48,
    borderRadius: 24,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
