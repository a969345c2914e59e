/*
 * Shows a salesman's customers page by page, narrowed by one search word. Typing only changes the
 * text in the field; a submit, a clear or a change of kind puts a new search into state, and that
 * is what the paged list loads by. Which cards are unfolded is kept here by buyerid, outside the
 * cards themselves.
 */
import { useState } from 'react';
import { Pressable, Text } from 'react-native';
import { SearchField } from '@/components/form/SearchField';
import { ListPage } from '@/components/list/ListPage';
import { usePagedList } from '@/components/list/usePagedList';
import { Header } from '@/components/page/Header';
import { createStyle } from '@/components/theme';
import { NavigationService } from '@/kernel/navigation';
import { getCustoms } from '../api';
import { CustomerCard } from '../components/CustomerCard';

/**
 * A kind is an index into this list: key becomes the name of the request's parameter, name the
 * hint in the field. With kind 0 and the word 便利 the request carries shopName: '便利'.
 */
const KINDS = [
  { key: 'shopName', name: '门店名称' },
  { key: 'custName', name: '客户名称' },
] as const;

/** A salesman's customers, searched by their shops' names or by their own. */
export default function CustomList() {
  const [text, setText] = useState('');
  const [search, setSearch] = useState<{ kind: 0 | 1; word: string }>({ kind: 0, word: '' });
  const [unfolded, setUnfolded] = useState<readonly number[]>([]);
  const { kind, word } = search;
  const { key, name } = KINDS[kind];
  const paging = usePagedList({
    load: ({ pageNo }) => getCustoms({ [key]: word, pageNo, pageSize: 10 }),
    query: [search],
  });
  // Makes a new array each time, so that extraData differs and the list draws its rows again. With
  // 3 and 5 unfolded, turning 3 leaves [5], and turning 7 gives [3, 5, 7].
  const turn = (id: number) =>
    setUnfolded(unfolded.includes(id) ? unfolded.filter((each) => each !== id) : [...unfolded, id]);

  return (
    <ListPage
      header={<Header title="客户列表" rightContent={<ShopsLink />} />}
      paging={paging}
      idOf={({ buyerid }) => buyerid}
      renderItem={({ item }) => (
        <CustomerCard
          customer={item}
          isUnfolded={unfolded.includes(item.buyerid)}
          onTurn={() => turn(item.buyerid)}
        />
      )}
      // Rows are drawn again only for new data.
      extraData={unfolded}
    >
      <SearchField
        value={text}
        onChange={(typed) => setText(typed.trim())}
        placeholder={`请输入${name}`}
        kinds={{
          names: [KINDS[0].name, KINDS[1].name],
          chosen: kind,
          // Searches at once by the new kind, with the text typed so far, even if it was not
          // submitted yet.
          onChoose: (chosen) => setSearch({ kind: chosen, word: text }),
        }}
        onSubmit={() => setSearch({ kind, word: text })}
        onClear={() => setSearch({ kind, word: '' })}
        style={styles.search}
      />
    </ListPage>
  );
}

/** A link to the search among all shops of the operator. */
const ShopsLink = () => (
  <Pressable
    accessibilityRole="link"
    hitSlop={10}
    onPress={() => NavigationService.push('ShopSearchPage', { isValetOrder: false })}
  >
    <Text style={styles.link}>查询门店</Text>
  </Pressable>
);

const styles = createStyle({
  search: { margin: 12, marginBottom: 0, backgroundColor: '$white' },
  link: { fontSize: 14, color: '$primaryColor' },
});
