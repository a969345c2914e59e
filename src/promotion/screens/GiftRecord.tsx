/*
 * Lists the receivers of one gift order in a table that scrolls sideways, and lets the user act on
 * a single claim in a dialog. The rows come page by page from `postForwardList`; a press puts the
 * row and the chosen task into `open`, which brings up the dialog. A change made there is written
 * into the loaded rows by `show`, without another request for the list, while a refusal reloads
 * it. The dialog goes away by itself once its row is missing or no longer open to claims.
 */
import { useState } from 'react';
import { ScrollView, Text, useWindowDimensions, View } from 'react-native';
import { PagedList } from '@/components/list/PagedList';
import { usePagedList } from '@/components/list/usePagedList';
import { toast } from '@/components/overlay/toast';
import { Header } from '@/components/page/Header';
import { SafePage } from '@/components/page/SafePage';
import { createStyle } from '@/components/theme';
import { formatDate } from '@/kernel/format';
import type { ScreenProps } from '@/kernel/routes';
import { serverNow } from '@/kernel/serverClock';
import { GiftClaimDialog, type GiftTask } from '../components/GiftClaimDialog';
import { CLAIM_COLUMNS, GiftClaimRow } from '../components/GiftClaimRow';
import { CLAIM, type GiftForward, postForwardList } from '../giftApi';

/** The receivers of a gift order, and which of them have claimed their set. */
export default function GiftRecord({ route }: ScreenProps<'GiftRecord'>) {
  const { giftOrderId } = route.params;
  const paging = usePagedList({
    load: ({ pageNo }) => postForwardList({ pageSize: 20, pageNo, giftOrderId }),
    query: [giftOrderId],
    reloadOnShow: true,
  });
  // The row is kept as it was when pressed. Its present status is therefore looked up in the
  // loaded rows by id, not read from here.
  const [open, setOpen] = useState<{ task: GiftTask; portion: GiftForward }>();
  // With rows, or while they load, a column takes the window's width divided by 3.5. On a window
  // of 350 that is 100, so three and a half columns are in sight.
  const window = useWindowDimensions();
  // Without rows the table is as wide as the page, so that its message is in sight.
  const hasRows = paging.rows.length > 0 || paging.loading;
  // The edge of the screen cuts a column off, which shows that the table goes on.
  const width = hasRows ? (window.width / 3.5) * CLAIM_COLUMNS.length : window.width;
  // The receiver may claim the set while the dialog is open.
  const isOpen = paging.rows.some(
    ({ id, status }) => id === open?.portion.id && status === CLAIM.open,
  );

  // Patches the row with this id and leaves the others as they are. `updatedAt` is set from the
  // server's clock, so that a wrong clock on the device doesn't show in the table.
  function show({ id }: GiftForward, change: Partial<GiftForward>) {
    paging.changeRows((row) =>
      row.id === id ? { ...row, ...change, updatedAt: serverNow() } : row,
    );
    setOpen(undefined);
    // The kind of change is read from its content: one with a `mobile` is reported as an edit, one
    // without as a cancellation.
    toast.info(change.mobile ? '修改成功！' : '取消成功！');
  }

  // The head and the list share one horizontal ScrollView, so that titles and cells move together.
  return (
    <SafePage>
      <Header title="领取记录" />
      <Text style={styles.strip}>{`领取到期时间：${formatDate(paging.rows[0]?.availableAt)}`}</Text>
      <ScrollView horizontal tabIndex={0} contentContainerStyle={[styles.table, { width }]}>
        <View style={styles.head}>
          {CLAIM_COLUMNS.map((column) => (
            <Text key={column} style={styles.column}>
              {column}
            </Text>
          ))}
        </View>
        <PagedList
          paging={paging}
          idOf={({ id }) => id}
          footerTexts={{ loading: '正在加载...', end: '没有更多啦!' }}
          renderItem={({ item }) => (
            <GiftClaimRow portion={item} onPress={(task) => setOpen({ task, portion: item })} />
          )}
        />
      </ScrollView>
      {open && isOpen ? (
        <GiftClaimDialog
          {...open}
          giftOrderId={giftOrderId}
          onChange={(change) => show(open.portion, change)}
          onRefused={paging.reload}
          onClose={() => setOpen(undefined)}
        />
      ) : null}
    </SafePage>
  );
}

const styles = createStyle({
  strip: {
    paddingVertical: 10,
    paddingHorizontal: 12,
    fontSize: 13,
    color: '$primaryColor',
    backgroundColor: '#FFECEB',
  },
  table: { flexDirection: 'column' },
  head: { flexDirection: 'row', height: 44, alignItems: 'center', backgroundColor: '$fill' },
  column: { flex: 1, fontSize: 13, fontWeight: '500', textAlign: 'center', color: '$ink' },
});
