/*
 * Lists goods page by page, lets the user tick them and hands the selection over on confirmation.
 * The ticked rows are kept apart from the loaded ones, so a new search replaces the list but not
 * the selection. Rows can be of any type: `textsOf` supplies the id for comparing them and the
 * texts for drawing them. With several choices allowed, a bar shows the count and opens a sheet
 * where rows can be removed; both the bar and the sheet confirm in the same way.
 */
import { useState } from 'react';
import { Pressable, ScrollView, Text, View } from 'react-native';
import { PrimaryButton } from '@/components/button/PrimaryButton';
import { CheckMark } from '@/components/form/KitCheckbox';
import { SearchField } from '@/components/form/SearchField';
import { Icon } from '@/components/icons/Icon';
import { PagedList } from '@/components/list/PagedList';
import type { Page } from '@/components/list/requestPage';
import { usePagedList } from '@/components/list/usePagedList';
import { CommonModal } from '@/components/overlay/CommonModal';
import { NothingThere } from '@/components/page/Empty';
import { Header } from '@/components/page/Header';
import { SafePage } from '@/components/page/SafePage';
import { createStyle, themes } from '@/components/theme';
import { useHandOver } from '../lib/useHandOver';
import { Counted } from './Row';
import { SubmitBar } from './SubmitBar';

/**
 * `price` is drawn as it stands, so the caller has to format it.
 */
type Texts = { id: number; name: string; attrInfo?: string; price: string };

type Props<Row> = {
  title: string;
  load: (search: { pageNo: number; name?: string }) => Promise<Page<Row>>;
  /** What was chosen before. */
  chosen?: readonly Row[];
  /** The texts of a row, and the id that tells it from the others. */
  textsOf: (row: Row) => Texts;
  /** Turns a ticked row into what is handed over. */
  onTick?: (row: Row) => Row;
  /** Only one row can be ticked. */
  isSingle?: boolean;
  /**
   * Receives the whole selection, including rows from `chosen` that are still ticked, so the
   * caller should replace its list and not append to it.
   */
  onConfirm?: (rows: readonly Row[]) => void;
};

/** Searches goods to be added to an activity. Ticks are kept when something else is searched. */
export function AddPage<Row>({
  title,
  load,
  chosen: before = [],
  textsOf,
  onTick,
  isSingle = false,
  onConfirm,
}: Props<Row>) {
  // `before` counts on the first render alone. Changes stay in this copy until they are confirmed,
  // so leaving the page discards them.
  const [chosen, setChosen] = useState(before);
  const [isOpen, setOpen] = useState(false);
  // An object, so that the same word can be searched again.
  const [search, setSearch] = useState({ name: '' });
  const paging = usePagedList({
    // A blank or cleared search is passed as undefined, which leaves the name out of the request.
    load: ({ pageNo }) => load({ pageNo, name: search.name || undefined }),
    query: [search],
  });
  const handOver = useHandOver();
  const confirm = () => handOver(() => onConfirm?.(chosen));

  // Compares ids, not objects: another search can load the same goods as new objects, and `onTick`
  // may have put a changed row into the selection.
  const isIn = (rows: readonly Row[], row: Row) =>
    rows.some((each) => textsOf(each).id === textsOf(row).id);
  const drop = (row: Row) =>
    setChosen((last) => last.filter((each) => textsOf(each).id !== textsOf(row).id));
  // With a single choice the new row replaces the old one, and pressing the ticked row leaves it
  // ticked. Otherwise a press toggles: from ids 3 and 5, pressing 5 leaves 3, and pressing 8 then
  // gives 3 and 8, in the order of ticking.
  function tick(row: Row) {
    // Runs even when the press takes a tick away, so `onTick` should do no more than return a row.
    // That row must keep its id, or the list wouldn't show it as ticked.
    const ticked = onTick ? onTick(row) : row;
    if (isSingle) setChosen([ticked]);
    else if (isIn(chosen, row)) drop(row);
    else setChosen([...chosen, ticked]);
  }

  return (
    <SafePage bottomColor={themes.$white}>
      <Header title={title} headerLeftIconColor="#333" />
      <SearchField
        placeholder="请输入商品名称"
        onSubmit={(text) => setSearch({ name: text.trim() })}
        onClear={() => setSearch({ name: '' })}
        style={[styles.search, styles.white]}
      />
      <PagedList
        paging={paging}
        idOf={(row) => textsOf(row).id}
        // The rows that are there are drawn again when one is ticked.
        extraData={chosen}
        renderItem={({ item }) => {
          const isTicked = isIn(chosen, item);
          return (
            <Pressable
              accessibilityRole={isSingle ? 'radio' : 'checkbox'}
              aria-checked={isTicked}
              onPress={() => tick(item)}
              style={styles.card}
            >
              <CheckMark checked={isTicked} color={themes.$brand_color} />
              <RowTexts {...textsOf(item)} />
            </Pressable>
          );
        }}
        empty={<NothingThere label="没有可以添加的商品" />}
        contentContainerStyle={styles.list}
      />
      {isSingle ? (
        <SubmitBar title="确定" onPress={confirm} />
      ) : (
        <View style={styles.bar}>
          <Counted parts={['已选', chosen.length, '个商品']} />
          <Pressable
            accessibilityRole="button"
            hitSlop={10}
            onPress={() => setOpen(true)}
            style={styles.look}
          >
            <Text style={styles.link}>查看</Text>
            <Icon type="fiflter-pull" size={12} color={themes.$brand_color} />
          </Pressable>
          <PrimaryButton title="确定" onPress={confirm} style={styles.confirm} />
        </View>
      )}
      <CommonModal
        noTab
        visible={isOpen}
        title={`已选${chosen.length}个商品`}
        onClose={() => setOpen(false)}
      >
        <ScrollView style={styles.page}>
          {chosen.map((row) => {
            // Drawn from the selection, so rows that the current search doesn't find can be
            // removed here as well. A removal takes effect at once, and closing the sheet doesn't
            // bring the row back.
            const texts = textsOf(row);
            return (
              <View key={texts.id} style={styles.card}>
                <RowTexts {...texts} />
                <Pressable
                  accessibilityRole="button"
                  accessibilityLabel={`删除 ${texts.name}`}
                  hitSlop={10}
                  onPress={() => drop(row)}
                >
                  <Icon type="item-delete" size={23} color={themes.$brand_color} />
                </Pressable>
              </View>
            );
          })}
        </ScrollView>
        <SubmitBar
          title="确定"
          onPress={() => {
            // Closes the sheet first, then takes the same path as the button on the page.
            setOpen(false);
            confirm();
          }}
        />
      </CommonModal>
    </SafePage>
  );
}

/**
 * The attributes take up the free width and so push the price to the right. Without them the price
 * stands at the left.
 */
const RowTexts = ({ name, attrInfo, price }: Texts) => (
  <View style={styles.texts}>
    <Text numberOfLines={2} style={styles.name}>
      {name}
    </Text>
    <View style={styles.line}>
      {attrInfo ? (
        <Text numberOfLines={1} style={styles.attributes}>
          {attrInfo}
        </Text>
      ) : null}
      <Text style={styles.price}>{price}</Text>
    </View>
  </View>
);

const styles = createStyle({
  page: { flex: 1 },
  white: { backgroundColor: '$white' },
  search: { margin: 12 },
  list: { paddingBottom: 12 },
  card: {
    minHeight: 76,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 12,
    marginHorizontal: 12,
    marginBottom: 8,
    padding: 12,
    borderRadius: 8,
    backgroundColor: '$white',
  },
  texts: { flex: 1, rowGap: 6 },
  name: { fontSize: 15, lineHeight: 21, color: '$darkGray' },
  line: { flexDirection: 'row', columnGap: 8 },
  attributes: { flex: 1, fontSize: 13, lineHeight: 18, color: '$lightGray' },
  price: { fontSize: 14, lineHeight: 18, color: '#DB3524' },
  bar: {
    height: 60,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 12,
    paddingHorizontal: 12,
    backgroundColor: '$white',
  },
  look: { flexDirection: 'row', alignItems: 'center', columnGap: 4 },
  link: { fontSize: 14, lineHeight: 20, color: '$brand_color' },
  confirm: { width: 120, height: 40, marginLeft: 'auto', backgroundColor: '$brand_color' },
});
