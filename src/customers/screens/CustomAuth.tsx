/*
 * Lists a salesman's shops by state of certification, with tabs and a search by name. The chosen
 * tab and the submitted name form the list's `query`, and `load` sends both with the user's id.
 * Each row works out its tag, its press and its edit button from `sts` and `buyer`, and hands its
 * `authId` to `cellAction`.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { CardTitle, PressCard } from '@/components/button/PressCard';
import { SearchField } from '@/components/form/SearchField';
import { Icon } from '@/components/icons/Icon';
import { ListPage } from '@/components/list/ListPage';
import { UnderlineTabs } from '@/components/list/UnderlineTabs';
import { usePagedList } from '@/components/list/usePagedList';
import { createStyle, themes } from '@/components/theme';
import { cellAction } from '@/domain/links/links';
import { store, useCommonData } from '@/kernel/store';
import { type AuthSearchType, getAuthList, type StoreCertificationRow } from '../api';

/**
 * The keys go into the request as `searchType` and differ from the `sts` of a row: 待审核 has the key
 * '2' here, but stands under 0 in `STATES`.
 */
const TABS: { key: AuthSearchType; title: string }[] = [
  { key: '1', title: '未认证' },
  { key: '2', title: '待审核' },
  { key: '3', title: '已通过' },
  { key: '4', title: '已驳回' },
];

/** The papers of a salesman's shops, one state of certification at a time. */
export default function CustomAuth() {
  // The right comes as a text, so it is compared with 'true': a missing user or a missing right
  // gives false, and so would the text 'false', which is truthy by itself.
  const mayEdit = useCommonData(({ user }) => user?.extra?.editStorePermission === 'true');
  const [searchType, setSearchType] = useState<AuthSearchType>('2');
  const [name, setName] = useState('');
  const paging = usePagedList({
    load: async () => {
      // Awaited from the store at each load, not taken from a render. Without a user the request
      // gets an empty id.
      const id = (await store.know('user'))?.id ?? '';
      // The platform sends all rows in one answer.
      return { data: (await getAuthList({ id, searchType, name })) ?? [] };
    },
    query: [searchType, name],
    reloadOnShow: true,
  });
  return (
    <ListPage
      title="认证"
      paging={paging}
      idOf={({ authId }) => authId}
      renderItem={({ item }) => <StoreRow papers={item} mayEdit={mayEdit} />}
    >
      <View style={styles.head}>
        <SearchField
          placeholder="请输入客户名称"
          onSubmit={(text) => setName(text.trim())}
          onClear={() => setName('')}
          style={styles.search}
        />
        <UnderlineTabs tabs={TABS} page={searchType} onChange={({ key }) => setSearchType(key)} />
      </View>
    </ListPage>
  );
}

/**
 * Shared by the tag of a closed account and by states that `STATES` doesn't know.
 */
const CLOSED = { color: '#999999', backgroundColor: '#F7F7F7' };
/**
 * Keyed by `sts`. The `undefined` in the type makes the compiler insist on a fallback for other
 * states.
 */
const STATES: Record<string, { text: string; color: string; backgroundColor: string } | undefined> =
  {
    0: { text: '待审核', color: '#FC8D0C', backgroundColor: '#FFF2E2' },
    1: { text: '已通过', color: '#26BD85', backgroundColor: '#EFFCF8' },
    2: { text: '已驳回', color: themes.$primaryColor, backgroundColor: '#FFF2F3' },
  };

type RowProps = { papers: StoreCertificationRow; mayEdit: boolean };

function StoreRow({ papers: { authId, shopName, buyer = '', sts }, mayEdit }: RowProps) {
  // `look` is what remains without the text, just the two colours, so it can go straight into the
  // tag's style. A state such as '3' has no entry and becomes a grey 待认证.
  const { text, ...look } = STATES[sts] ?? { text: '待认证', ...CLOSED };
  // In place of the number of a closed account there is a longer text.
  const isClosed = buyer.length > 11;
  // A number of 11 characters leaves the row open to presses; from 12 on it counts as closed and
  // loses its press, its arrow and its edit button.
  return (
    <PressCard style={styles.row} onPress={isClosed ? undefined : () => cellAction(authId)}>
      <View style={styles.texts}>
        <CardTitle name={shopName} style={styles.line}>
          <Text numberOfLines={2} style={styles.name}>
            {shopName}
          </Text>
          {isClosed ? null : <Icon type="ic-zorva-right" size={12} color={themes.$inkFaint} />}
        </CardTitle>
        <View style={styles.line}>
          <Text style={styles.phone}>{`联系电话：${buyer}`}</Text>
          {isClosed ? <Text style={[styles.tag, CLOSED]}>已注销</Text> : null}
        </View>
      </View>
      <View style={styles.state}>
        <Text style={[styles.tag, look]}>{text}</Text>
        {mayEdit && sts === '1' && !isClosed ? (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={`编辑 ${shopName}`}
            hitSlop={10}
            onPress={() => cellAction(authId, 'edit')}
          >
            <Icon type="auth-edit" size={18} color={themes.$primaryColor} />
          </Pressable>
        ) : null}
      </View>
    </PressCard>
  );
}

const styles = createStyle({
  head: { backgroundColor: '$white' },
  search: { marginVertical: 8, marginHorizontal: 12 },
  row: {
    flexDirection: 'row',
    columnGap: 12,
    marginTop: 8,
    marginHorizontal: 12,
    padding: 12,
    borderRadius: 8,
    backgroundColor: '$white',
  },
  texts: { flex: 1, rowGap: 8 },
  line: { flexDirection: 'row', alignItems: 'center', columnGap: 4 },
  name: { flexShrink: 1, fontSize: 16, lineHeight: 22, fontWeight: '600', color: '$ink' },
  phone: { flexShrink: 1, fontSize: 14, lineHeight: 20, color: '$inkSoft' },
  state: { alignItems: 'flex-end', justifyContent: 'space-between' },
  tag: { paddingHorizontal: 8, fontSize: 12, lineHeight: 22, borderRadius: 4 },
});
