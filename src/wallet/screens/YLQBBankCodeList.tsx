/*
 * Searches bank branches by card number, bank keyword, province and city, and hands the chosen one
 * back to the form that asked. Text moves in two steps: the fields edit `typed`, and a search that
 * passes its checks copies the trimmed values into `query`, which drives the paged list. Before
 * the first accepted search the empty notice stands in for the list. Choosing a row passes the
 * branch on through `chooseBranch` and then leaves the page.
 */
import { useState } from 'react';
import { Pressable, ScrollView, Text, View } from 'react-native';
import { ButtonBar } from '@/components/button/ButtonBar';
import { belowName, formInputStyle, KeptName } from '@/components/form/PackInputForm';
import { TextInputField } from '@/components/form/TextInputField';
import { PagedList } from '@/components/list/PagedList';
import { usePagedList } from '@/components/list/usePagedList';
import { toast } from '@/components/overlay/toast';
import { NothingThere } from '@/components/page/Empty';
import { Header } from '@/components/page/Header';
import { KeyboardRoom } from '@/components/page/KeyboardRoom';
import { leave } from '@/components/page/leave';
import { SafePage } from '@/components/page/SafePage';
import { createStyle, themes } from '@/components/theme';
import type { ScreenProps } from '@/kernel/routes';
import { type BankBranch, type BranchQuery, getBankCodeList } from '../api';
import { chooseBranch } from '../lib/useBankCard';

/**
 * The names are keys of `BranchQuery`, so one loop can read and write `typed[name]` for each
 * field. `as const` keeps them as literal types, which that indexing needs.
 */
const FIELDS = [
  { name: 'bankaccount', label: '银行卡号', maxLength: undefined },
  { name: 'bankkeyword', label: '银行关键字', maxLength: 30 },
  { name: 'provincename', label: '开户行所在省', maxLength: undefined },
  { name: 'cityname', label: '开户行所在市', maxLength: 20 },
] as const;

/** Finds the branch of a company's bank card, for the form that has opened this page. */
export default function YLQBBankCodeList({ navigation, route }: ScreenProps<'YLQBBankCodeList'>) {
  // The opening form may pass a card number and bank name to start from. They only fill the
  // fields: the user still has to press search.
  const { bankaccounts = '', banks = '' } = route.params.param ?? {};
  const [typed, setTyped] = useState<BranchQuery>({
    bankaccount: bankaccounts,
    bankkeyword: banks,
    provincename: '',
    cityname: '',
  });
  /** The search that was sent last. A new object searches again, even for the same values. */
  const [query, setQuery] = useState<BranchQuery>();
  // The list depends on `query`, not on `typed`, so editing a field after a search leaves the
  // shown results alone until the next search.
  const paging = usePagedList({
    // The fallback to `typed` satisfies the type, as `enabled` holds loading back while `query` is
    // undefined. Each page asks for 20 branches.
    load: ({ pageNo }) => getBankCodeList(pageNo, 20, query ?? typed),
    query: [query],
    enabled: query !== undefined,
    keepRows: true,
  });

  // Both the button and the keyboard's search key come here. The length is checked after trimming:
  // seven digits with a space on either side make nine characters but count as 7 and are refused.
  // The checks run in order, so one toast shows at a time, and a refused search keeps the earlier
  // `query` and its results. Province and city may stay empty.
  function search() {
    const wanted: BranchQuery = {
      bankaccount: typed.bankaccount.trim(),
      bankkeyword: typed.bankkeyword.trim(),
      provincename: typed.provincename.trim(),
      cityname: typed.cityname.trim(),
    };
    if (wanted.bankaccount.length < 8) toast.info('请输入至少8位银行卡号');
    else if (!wanted.bankkeyword) toast.info('请输入银行关键字');
    else setQuery(wanted);
  }

  function choose({ bankname, bankcode }: BankBranch) {
    // The branch belongs to the card number of that search, even if the field has changed since.
    chooseBranch({ bankaccount: query?.bankaccount ?? '', bank: bankname, bankcode });
    // Leaving comes last, so the choice is already handed over when the page closes.
    leave(navigation);
  }

  const nothing = <NothingThere label="暂无任何信息~" />;
  return (
    <SafePage bottomColor={themes.$white}>
      <Header title="银行信息" />
      <KeyboardRoom>
        <ScrollView keyboardShouldPersistTaps="handled" style={styles.form}>
          {FIELDS.map(({ name, label, maxLength }) => (
            <View key={name} style={formInputStyle.container}>
              {typed[name] ? <KeptName text={label} /> : null}
              <TextInputField
                value={typed[name]}
                placeholder={label}
                maxLength={maxLength}
                allowFontScaling={false}
                clearButtonMode="while-editing"
                keyboardType={name === 'bankaccount' ? 'phone-pad' : 'default'}
                returnKeyType="search"
                onSubmitEditing={search}
                onChange={(text) => setTyped((before) => ({ ...before, [name]: text }))}
                style={[formInputStyle.input, typed[name] ? belowName : null]}
              />
            </View>
          ))}
        </ScrollView>
        {query ? (
          <PagedList
            paging={paging}
            idOf={({ id }) => id}
            footerTexts={{ loading: '正在加载...', end: '没有更多了...' }}
            empty={nothing}
            renderItem={({ item }) => (
              <Pressable
                accessibilityRole="button"
                style={({ pressed }) => [styles.row, pressed && styles.pressed]}
                onPress={() => choose(item)}
              >
                <Text style={styles.text}>{`开户银行：${item.hbankname}`}</Text>
                <Text style={styles.text}>{`开户支行：${item.bankname}`}</Text>
                <Text style={styles.text}>{`联  行  号：${item.bankcode}`}</Text>
              </Pressable>
            )}
          />
        ) : (
          <View style={styles.results}>{nothing}</View>
        )}
        <ButtonBar text="查询" onPress={search} />
      </KeyboardRoom>
    </SafePage>
  );
}

const styles = createStyle({
  // As high as its fields. It scrolls when the keyboard leaves less room.
  form: { flexGrow: 0, flexShrink: 1, backgroundColor: '$white' },
  results: { flex: 1, overflow: 'hidden' },
  row: {
    marginTop: 8,
    marginHorizontal: 12,
    padding: 12,
    borderRadius: 8,
    backgroundColor: '$white',
  },
  pressed: { opacity: 0.6 },
  text: { fontSize: 14, lineHeight: 22, color: '$colorText' },
});
