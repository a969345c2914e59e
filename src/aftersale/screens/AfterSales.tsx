/*
 * Draws a searchable list under tabs: the first tab asks for orders, the others for claims by
 * their state. Route parameters and the keyword together form the query, and a change in any of
 * them loads the list anew. Choosing a tab only sets the parameter, from which the query follows.
 * A scan leaves this list as it is and pushes the result route, which uses this same component
 * without the search row. Rows share the page's busy state and reload the list through it.
 */
import { useRef, useState } from 'react';
import { Pressable, View } from 'react-native';
import { SearchField } from '@/components/form/SearchField';
import { useBlurWithKeyboard } from '@/components/form/useBlurWithKeyboard';
import { Icon } from '@/components/icons/Icon';
import { ListPage } from '@/components/list/ListPage';
import { UnderlineTabs } from '@/components/list/UnderlineTabs';
import { usePagedList } from '@/components/list/usePagedList';
import { SpriteEmpty } from '@/components/page/SpriteEmpty';
import { scanCode } from '@/components/scanner/scanCode';
import { createStyle, themes } from '@/components/theme';
import { useServiceChat } from '@/domain/service/useServiceChat';
import { NavigationService } from '@/kernel/navigation';
import { useOnShow } from '@/kernel/page';
import type { ScreenProps } from '@/kernel/routes';
import { useBusy } from '@/kernel/useBusy';
import { getAfterSalesList, getFinishedOrderList } from '../api';
import { AfterSaleCard, ClaimableOrderCard } from '../components/AfterSaleCard';
import { CLAIM_TABS } from '../constants';

/**
 * The orders that a shop can claim for, and its claims. The tab is a parameter of the route, so that links to
 * an open page can change it.
 */
export default function AfterSales({ navigation, route }: ScreenProps<'AfterSales'>) {
  // Without parameters the page opens on the orders, ten at a time. A barcode counts only if the
  // source says that it was scanned.
  const { tab = 'order', orderId, pageSize = 10, source, barcode } = route.params;
  const isScanned = source === 'scanCode';
  /** Opened from an order, the page searches its number first. */
  const firstWord = source === 'partialRefund' && orderId ? String(orderId) : '';
  // The typed text and the searched word are kept apart because the word is part of the query:
  // with a single state, each key press would load the list.
  const [typed, setTyped] = useState(firstWord);
  const [keyword, setKeyword] = useState(firstWord);
  // The initial values above apply only when the page is first created. When it is shown again,
  // the order's number replaces whatever was searched meanwhile; a page opened without such an
  // order keeps its words.
  useOnShow(() => {
    if (!firstWord) return;
    setTyped(firstWord);
    setKeyword(firstWord);
  });
  // Losing focus takes over the typed text as the keyword, so closing the keyboard searches just
  // as submitting does. If both happen, the second sets the same word and the query stays the
  // same.
  const field = useRef<{ focus: () => void; blur: () => void }>(null);
  useBlurWithKeyboard(field);

  const { isBusy, run } = useBusy();
  const openChat = useServiceChat();

  const paging = usePagedList({
    load: async ({ offset }) => {
      // An empty keyword is sent as undefined, so that it means no search and not a search for an
      // empty text. The order's id goes along whatever the source is.
      const query = {
        afterId: offset,
        pageSize,
        orderId,
        keyword: keyword || undefined,
        barcode: isScanned ? barcode : undefined,
      };
      // The two calls return entries of different shapes, which the rows later tell apart by
      // whether they have a reverseOrder. Of the claims, only the processing tab asks for type 1;
      // any other tab gets type 2.
      const found =
        tab === 'order'
          ? await getFinishedOrderList(query)
          : await getAfterSalesList({ ...query, statusType: tab === 'processing' ? 1 : 2 });
      return { data: found?.data ?? [], total: found?.total };
    },
    query: [tab, keyword, orderId, pageSize, source, barcode],
    reloadOnShow: true,
  });

  async function scan() {
    const code = await scanCode();
    // Scanning can end without a code, and the user may have left the page before it ends; in both
    // cases nothing is opened. The present tab goes along, so the results begin with the same sort
    // of entries.
    if (code && navigation.isFocused())
      NavigationService.push('ResultAfterSales', { barcode: code, source: 'scanCode', tab });
  }

  // The keys of the rows carry a prefix because an order and a claim may have the same number: 12
  // gives "order 12" in one tab and "claim 12" in another, so a row is never taken for the other
  // kind when the tab changes.
  return (
    <ListPage
      title={isScanned ? '搜索结果' : '退款/售后'}
      busy={isBusy}
      paging={paging}
      idOf={(entry) =>
        'reverseOrder' in entry
          ? `claim ${entry.reverseOrder.reverseOrderId}`
          : `order ${entry.order.orderId}`
      }
      renderItem={({ item }) =>
        'reverseOrder' in item ? (
          <AfterSaleCard
            entry={item}
            isInProgress={tab === 'processing'}
            openChat={() => openChat()}
            run={run}
            refreshData={paging.reload}
          />
        ) : (
          <ClaimableOrderCard {...item} openChat={() => openChat()} />
        )
      }
      // Rows are drawn again only for new data, but the chat is ready later than they are.
      extraData={openChat}
      empty={<SpriteEmpty of="claims" label="暂无售后信息~" style={styles.empty} />}
    >
      {isScanned ? null : (
        <View style={styles.searchRow}>
          <SearchField
            ref={field}
            hasButton
            value={typed}
            placeholder="订单编号、商品名称"
            onChange={setTyped}
            onSubmit={setKeyword}
            onBlur={() => setKeyword(typed)}
            style={styles.search}
          />
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="扫一扫"
            hitSlop={10}
            onPress={scan}
          >
            <Icon type="scan-icon" size={22} color="#333" />
          </Pressable>
        </View>
      )}
      <UnderlineTabs
        tabs={CLAIM_TABS}
        page={tab}
        animated={false}
        useOnPan={false}
        tabBarBackgroundColor={themes.$white}
        tabBarActiveTextColor={themes.$primaryColor}
        tabBarInactiveTextColor="#333"
        tabStyle={styles.tab}
        tabTextStyle={styles.tabText}
        underlineStyle={styles.underline}
        goToPage={(_, { key }) => navigation.setParams({ tab: key })}
      />
    </ListPage>
  );
}

/**
 * The search field takes the width that the scan icon leaves, and the underline's radius of 1.5 is
 * half its height, which makes its ends round.
 */
const styles = createStyle({
  searchRow: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 12,
    paddingHorizontal: 12,
    paddingVertical: 8,
    backgroundColor: '$white',
  },
  search: { flex: 1 },
  tab: { height: 48, paddingHorizontal: 12, alignItems: 'center', justifyContent: 'center' },
  tabText: { fontSize: 15 },
  underline: { width: 24, height: 3, borderRadius: 1.5, backgroundColor: '$primaryColor' },
  empty: { backgroundColor: '$white' },
});
