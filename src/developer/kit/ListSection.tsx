/*
 * Generates goods from running numbers and feeds them to paged lists under different conditions.
 * The chosen tab sets the mode, the mode is part of the query of usePagedList, and `load` answers
 * for that mode with a delay, an error, no rows or ordinary pages. The rows then go to a
 * single-column list or to the masonry layout. The filter tab has its own component and loader,
 * which searches the same generated goods by name.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { ListFooter } from '@/components/list/ListFooter';
import { MasonryList } from '@/components/list/MasonryList';
import { PagedList } from '@/components/list/PagedList';
import type { Page } from '@/components/list/requestPage';
import { UnderlineTabs } from '@/components/list/UnderlineTabs';
import { usePagedList } from '@/components/list/usePagedList';
import { Empty } from '@/components/page/Empty';
import { Picture } from '@/components/picture/Picture';
import { ProductImage } from '@/components/picture/ProductImage';
import { createStyle } from '@/components/theme';
import { samples } from './samples';

interface Goods {
  id: number;
  name: string;
  price: string;
  picture?: string;
}

/**
 * Applies only to the mode that delivers all rows in one answer. The modes that page stop at 90.
 */
const TOTAL = 5000;
const PAGE_SIZE = 20;
const NAMES = ['红富士苹果 整箱', '纯牛奶 250ml×24', '东北大米 5kg', '菜籽油 5L', '抽纸 30 包'];

/**
 * The same id gives the same goods each time, so pages can be made on demand without being stored.
 * For id 7 the name is the third one (7 % 5 = 2) followed by 8, and the price is ¥16.90 (7 + 9).
 * Prices run from 9.90 to 98.90 and start over at id 90.
 */
const goods = (id: number): Goods => ({
  id,
  name: `${NAMES[id % NAMES.length]} ${id + 1}`,
  price: `¥${(id % 90) + 9}.90`,
  picture: samples.goods[id % samples.goods.length],
});
/**
 * Makes `count` goods with consecutive ids: (20, 20) gives ids 20 to 39. A count of zero or less
 * gives an empty array.
 */
const goodsFrom = (first: number, count: number) =>
  Array.from({ length: count }, (_, place) => goods(first + place));

/**
 * The Mode type is derived from these keys, so a new tab extends it by itself. A key that `load`
 * does not treat specially gets ordinary pages.
 */
const MODES = [
  { key: 'all', title: '5000 件' },
  { key: 'paged', title: '分页' },
  { key: 'slow', title: '慢速' },
  { key: 'failing', title: '常失败' },
  { key: 'empty', title: '无数据' },
  { key: 'masonry', title: '两列' },
  { key: 'grid', title: '筛选' },
] as const;
type Mode = (typeof MODES)[number]['key'];

/**
 * Counts the requests of the failing mode. It lives in the module, so the count goes on when the
 * list is mounted again.
 */
let asked = 0;

async function load(mode: Mode, offset: number): Promise<Page<Goods>> {
  await new Promise((done) => setTimeout(done, mode === 'slow' ? 2500 : 300));
  // Odd attempts fail and even ones succeed: the first request throws, and a retry gets its rows.
  // The mode is tested first, so requests of other modes do not advance the counter.
  if (mode === 'failing' && ++asked % 2 === 1) throw new Error('响应异常');
  if (mode === 'empty') return { data: [], total: 0 };
  if (mode === 'all') return { data: goodsFrom(0, TOTAL), total: TOTAL };
  // The last page is cut to what is left: offset 60 gives 20 rows, offset 80 only 10.
  return { data: goodsFrom(offset, Math.min(PAGE_SIZE, 90 - offset)), total: 90 };
}

export function ListSection() {
  const [mode, setMode] = useState<Mode>('all');
  // The ordinary modes share the key 'list', so switching between them keeps the same GoodsList
  // and shows how it reacts to a changed query. Going to or from the two columns changes the key
  // and mounts a new one.
  return (
    <View style={styles.section}>
      <UnderlineTabs tabs={MODES} page={mode} onChange={(tab) => setMode(tab.key)} />
      {mode === 'grid' ? (
        <FilteredGoods />
      ) : (
        <GoodsList key={mode === 'masonry' ? mode : 'list'} mode={mode} />
      )}
    </View>
  );
}

function GoodsList({ mode }: { mode: Mode }) {
  // `load` closes over `mode`, so `mode` has to be in the query too, or a change of tab would not
  // count as a new question. The hook stays above the branch below, since hooks must run in the
  // same order on every render.
  const paging = usePagedList({
    load: ({ offset }) => load(mode, offset),
    query: [mode],
    keepRows: mode === 'paged',
  });
  if (mode === 'masonry')
    return (
      <MasonryList
        data={paging.rows}
        onEndReached={paging.loadMore}
        keyExtractor={(item) => `${item.id}`}
        renderItem={({ item }) => <GoodsTile item={item} />}
        style={styles.columns}
        ListHeaderComponent={<Text style={styles.header}>平台精选</Text>}
        ListFooterComponent={<ListFooter paging={paging} style={styles.footer} />}
      />
    );
  return (
    <PagedList
      paging={paging}
      idOf={(item) => item.id}
      renderItem={({ item }) => <GoodsRow item={item} />}
      empty={
        <Empty
          hasLink
          emptyLabel="暂无商品"
          imgOpt={{
            imgEle: <Picture name="goods_empty" style={{ width: 120, height: 120 }} />,
          }}
        />
      }
    />
  );
}

/** A list in two columns, with a header that scrolls with it and a view below the last row. */
function FilteredGoods() {
  // Serves both as the key of the active filter tab and as the text searched for in the names.
  const [word, setWord] = useState('');
  const paging = usePagedList({
    // Filters before it slices, so the offset counts matching goods and the total is the number of
    // matches. 牛奶 is in one name of five, which makes 24 of the 120 goods: a page of 20, then one
    // of 4.
    load: async ({ offset }) => {
      await new Promise((done) => setTimeout(done, 600));
      const found = goodsFrom(0, 120).filter(({ name }) => name.includes(word));
      return { data: found.slice(offset, offset + PAGE_SIZE), total: found.length };
    },
    query: [word],
  });
  // A press removes a tile by returning undefined for its row, while the other rows are returned
  // as they are. Only the loaded rows change: the loader makes its goods anew, so a fresh load
  // includes the removed one again.
  return (
    <PagedList
      paging={paging}
      numColumns={2}
      idOf={(item) => item.id}
      renderItem={({ item }) => (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={`移除 ${item.name}`}
          style={styles.cell}
          onPress={() => paging.changeRows((row) => (row.id === item.id ? undefined : row))}
        >
          <GoodsTile item={item} />
        </Pressable>
      )}
      ListHeaderComponent={
        <View>
          <Text style={styles.banner}>点一下商品，把它移出列表</Text>
          <UnderlineTabs
            tabs={FILTERS}
            page={word}
            onChange={({ key }) => setWord(key)}
            style={styles.tabs}
          />
        </View>
      }
      below={<Text style={[styles.header, styles.below]}>平台精选</Text>}
    />
  );
}

/**
 * The keys are searched for literally in the names. 西瓜 occurs in none of them, so that tab shows
 * the list without results.
 */
const FILTERS = [
  { key: '', title: '全部' },
  { key: '苹果', title: '苹果' },
  { key: '牛奶', title: '牛奶' },
  { key: '西瓜', title: '西瓜' },
];

const GoodsRow = ({ item }: { item: Goods }) => (
  <View testID="goods-row" style={styles.row}>
    <ProductImage src={item.picture} width={80} height={80} />
    <View style={styles.texts}>
      <Text numberOfLines={2} style={styles.name}>
        {item.name}
      </Text>
      <Text style={styles.price}>{item.price}</Text>
    </View>
  </View>
);

/**
 * The picture height depends on the id, 110, 130 or 150, which gives the masonry columns tiles of
 * uneven height to fit together. It has the same testID as GoodsRow, so rows can be found alike in
 * either layout.
 */
const GoodsTile = ({ item }: { item: Goods }) => (
  <View testID="goods-row" style={styles.tile}>
    <ProductImage src={item.picture} width={150} height={110 + (item.id % 3) * 20} />
    <Text style={styles.name}>{item.name}</Text>
    <Text style={styles.price}>{item.price}</Text>
  </View>
);

const styles = createStyle({
  section: { flex: 1, backgroundColor: '$colorBackground' },
  row: {
    flexDirection: 'row',
    padding: 12,
    marginTop: 8,
    marginHorizontal: 12,
    borderRadius: 8,
    backgroundColor: '$white',
  },
  texts: { flex: 1, marginLeft: 12, justifyContent: 'space-between' },
  name: { fontSize: 14, color: '$colorText' },
  price: { fontSize: 16, fontWeight: '600', color: '$price_color' },
  columns: { paddingHorizontal: 12 },
  header: {
    padding: 12,
    textAlign: 'center',
    fontSize: 16,
    fontWeight: '600',
    color: '$colorText',
    backgroundColor: '$white',
  },
  footer: { paddingVertical: 12 },
  cell: { alignItems: 'center' },
  banner: {
    paddingVertical: 72,
    textAlign: 'center',
    color: '$white',
    backgroundColor: '$primaryColor',
  },
  tabs: { backgroundColor: '$white' },
  below: { marginTop: 12, paddingVertical: 120 },
  tile: { width: 170, marginTop: 8, padding: 10, borderRadius: 8, backgroundColor: '$white' },
});
