/*
 * Shows the exchange board: three tabs over one paged list, a single sheet for the details of a
 * row, and a floating button to publish. `shown` drives the loading, so a tab change, a saved
 * listing or a finished action sets a new object there. Smaller news, such as a new want count,
 * goes through `change` into the loaded rows and leaves the pages alone. A shop that still lacks
 * its review or certification gets a notice instead, and the list stays disabled.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { ActionButton } from '@/components/button/ActionButton';
import { PrimaryButton } from '@/components/button/PrimaryButton';
import { PagedList } from '@/components/list/PagedList';
import { UnderlineTabs } from '@/components/list/UnderlineTabs';
import { usePagedList } from '@/components/list/usePagedList';
import { Aside, useAside } from '@/components/page/Aside';
import { Empty } from '@/components/page/Empty';
import { Header } from '@/components/page/Header';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { SafePage } from '@/components/page/SafePage';
import { Picture } from '@/components/picture/Picture';
import { createStyle } from '@/components/theme';
import { openUserAuth } from '@/domain/session/userAuth';
import { lacksForBuying, useWho } from '@/domain/session/who';
import { NavigationService } from '@/kernel/navigation';
import type { ScreenProps } from '@/kernel/routes';
import { store } from '@/kernel/store';
import { useDeviceEvent } from '@/kernel/useDeviceEvent';
import { type BoardRow, baiduOperateLog, getExchangeGoodsList } from '../api';
import { BoardSheet, type Sheet } from '../components/BoardSheet';
import { ListingCard } from '../components/ListingCard';
import { LISTED, type OperateEvent, PUBLISH_SUCCEED, type TabNumber } from '../constants';
import { useListingActions } from '../lib/useListingActions';

/**
 * The order is fixed: the index of an entry is the `TabNumber` that is sent to the platform and
 * compared in this screen. `log` is the start of an event name, so 'table_collect' with '_remark'
 * gives 'table_collect_remark'; `as const` lets the compiler check the result against
 * `OperateEvent`.
 */
const TABS = [
  { title: '发现', log: 'table_detect', picture: 'goods_empty' },
  { title: '收藏', log: 'table_collect', picture: 'collect_empty' },
  { title: '我的', log: 'table_user', picture: 'inventory_empty' },
] as const;

/**
 * Reads the shop at the moment of the event, not at render.
 */
const tell = (event: OperateEvent) => baiduOperateLog(store.get('authUser'), event);

/** The board on which shops offer each other surplus goods. */
export default function ExchangeGoods({ route }: ScreenProps<'ExchangeGoods'>) {
  // A new object loads the list again, even for the same tab.
  const [shown, show] = useState<{ tab: TabNumber }>({ tab: route.params.tab ?? 0 });
  const { tab } = shown;
  const { isAside, follow } = useAside();
  const lack = lacksForBuying(useWho());
  // Any other value of `lack` leaves the board open.
  const isClosed = lack === 'review' || lack === 'certification';
  const { log, picture } = TABS[tab];
  const paging = usePagedList({
    load: ({ pageNo }) => getExchangeGoodsList(tab, pageNo),
    query: [shown],
    enabled: !isClosed,
  });
  // Goes to the shop's own listings, whichever tab was showing, since that is where the saved one
  // appears.
  useDeviceEvent(PUBLISH_SUCCEED, () => show({ tab: 2 }));

  const [sheet, setSheet] = useState<Sheet & { isOpen: boolean }>();
  const open = (kind: Sheet['kind'], row: BoardRow) => setSheet({ kind, row, isOpen: true });
  // Keeps the kind and the row, so `BoardSheet` still gets its content while closed. Before the
  // first opening there is nothing to close and the state stays undefined.
  const close = () => setSheet((last) => last && { ...last, isOpen: false });
  // Compares ids, not objects, because each change replaces a row with a copy, and the sheet may
  // still hold the older object. With `{ wantCount: 3 }` for id 7, only the rows with id 7 are
  // copied.
  const change = (changed: BoardRow, changes: Partial<BoardRow>) =>
    paging.changeRows((row) => (row.id === changed.id ? { ...row, ...changes } : row));

  const { isBusy, toggle, remove, removeWant } = useListingActions(
    () => show({ tab }),
    paging.reload,
  );

  // Tab 2 holds the shop's own listings and gets the buttons to manage them. Elsewhere
  // `collectStatus` decides: 0 offers the want form, anything else the contact, and only tab 1
  // adds the removal of the want.
  const buttonsOf = (row: BoardRow) => {
    if (tab === 2)
      return (
        <>
          <ActionButton
            actionText={row.status === LISTED ? '下架' : '上架'}
            onPress={() => toggle(row)}
          />
          <ActionButton
            actionText="编辑"
            onPress={() => NavigationService.navigate('ExchangePublish', { id: row.id })}
          />
          <ActionButton actionText="删除" onPress={() => remove(row)} />
        </>
      );
    if (row.collectStatus === 0)
      return <ActionButton isPrimary actionText="我想要" onPress={() => open('want', row)} />;
    return (
      <>
        <ActionButton
          isHighlight
          actionText="查看联系方式"
          onPress={() => {
            // Uses `TABS[tab].log` rather than `log`, because `tab` is narrowed to 0 or 1 by the
            // return above. `log` could also be 'table_user', for which `OperateEvent` has no
            // contact event.
            tell(`${TABS[tab].log}_examine_contact_way`);
            open('contact', row);
          }}
        />
        {tab === 1 ? <ActionButton actionText="删除" onPress={() => removeWant(row)} /> : null}
      </>
    );
  };

  // Has to stay below the hooks: `isClosed` can change while the screen is mounted, and React
  // needs the same hook calls on every render.
  if (isClosed)
    return (
      <SafePage>
        <Header title="换货" />
        <Closed lack={lack} />
      </SafePage>
    );
  return (
    <SafePage>
      <Header title="换货" />
      <UnderlineTabs
        tabs={TABS}
        page={tab}
        onChange={(_, index) => index !== tab && show({ tab: index as TabNumber })}
        style={styles.white}
      />
      <View style={styles.room}>
        <PagedList
          paging={paging}
          onEndReachedThreshold={0.5}
          idOf={({ id, wantId }) => wantId ?? id}
          onScroll={({ nativeEvent }) => follow(nativeEvent.contentOffset.y)}
          contentContainerStyle={styles.list}
          empty={
            <Empty
              imgOpt={{ imgEle: <Picture name={picture} style={styles.picture} /> }}
              emptyLabel="还没有发现商品呢，请先发布个试试"
            />
          }
          renderItem={({ item }) => (
            <ListingCard
              tab={tab}
              row={item}
              onRemark={() => {
                // `log` fits here since a remark event exists for all three tabs.
                tell(`${log}_remark`);
                open('remark', item);
              }}
              onWants={() => open('wants', item)}
            >
              {buttonsOf(item)}
            </ListingCard>
          )}
        />
        <Aside isAside={isAside} y={96} style={styles.bottom}>
          <PrimaryButton
            title="我要换货"
            style={styles.publish}
            onPress={() => {
              tell(`${log}_exchange_goods`);
              NavigationService.navigate('ExchangePublish', {});
            }}
          />
        </Aside>
      </View>
      <BoardSheet
        sheet={sheet}
        isOpen={sheet?.isOpen ?? false}
        onClose={close}
        onWanted={(row) => {
          // Changes the list only. The row in `sheet` remains the same object, which the
          // comparison below relies on.
          change(row, { collectStatus: 1 });
          // If the user has closed the form meanwhile, the contact doesn't open.
          setSheet((last) =>
            last?.isOpen && last.row === row ? { ...last, kind: 'contact' } : last,
          );
        }}
        onOutdated={() => {
          close();
          paging.reload();
        }}
        onNews={change}
      />
      <LoadingOverlay loading={isBusy} />
    </SafePage>
  );
}

/** Shown in place of the board to a shop without a valid certification. */
const Closed = ({ lack }: { lack: 'review' | 'certification' }) => (
  <Empty
    imgOpt={{ imgEle: <Picture name="store_empty" style={styles.picture} /> }}
    emptyLabel={
      lack === 'review' ? '门店审核中，可联系业务员完成门店审核' : '门店通过认证后才能换货'
    }
    render={() =>
      lack === 'review' ? null : (
        <PrimaryButton title="去认证" onPress={() => openUserAuth()} style={styles.certify} />
      )
    }
  />
);

/**
 * `picture` is shared by the empty list and the closed board, so a new size affects both.
 */
const styles = createStyle({
  white: { backgroundColor: '$white' },
  // Clips the floating button, which stands above the system's bar and slides out at the lower edge.
  room: { flex: 1, overflow: 'hidden' },
  // Room for the floating button below the last row.
  list: { paddingBottom: 84 },
  picture: { width: 160, height: 160 },
  certify: { width: 160, marginTop: 24 },
  bottom: { position: 'absolute', left: 0, right: 0, bottom: 24, alignItems: 'center' },
  publish: { width: 160, boxShadow: '0 4px 12px rgba(245, 30, 29, 0.3)' },
});
