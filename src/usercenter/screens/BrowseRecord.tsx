/*
 * Lists the viewed goods in pages under day headings, and lets the user delete one record or clear
 * them all. `usePagedList` holds the rows for `GoodsRecords`, and clearing refreshes that same
 * list. Both kinds of deletion share one `run`, whose busy state shows the overlay.
 */
import { usePagedList } from '@/components/list/usePagedList';
import { EmptyView } from '@/components/page/EmptyView';
import { Header } from '@/components/page/Header';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { SafePage } from '@/components/page/SafePage';
import { formatDate } from '@/kernel/format';
import { serverNow } from '@/kernel/serverClock';
import { useBusy } from '@/kernel/useBusy';
import { ClearButton } from '../components/ClearButton';
import { GoodsRecords } from '../components/GoodsRecords';
import { deleteHistory, deleteOneHistory, type GoodsRecord, getHistory } from '../goodsApi';
import { message_empty } from '../pictures';

/** The goods that the user has looked at, by day. */
export default function BrowseRecord() {
  const paging = usePagedList({ load: ({ pageNo }) => getHistory(pageNo), reloadOnShow: true });
  const { isBusy, run } = useBusy();
  return (
    <SafePage>
      <Header
        title="浏览记录"
        rightContent={<ClearButton clear={deleteHistory} onCleared={paging.refresh} run={run} />}
      />
      <GoodsRecords
        paging={paging}
        run={run}
        onDelete={(record) => deleteOneHistory(idOf(record))}
        isSame={(one, other) => idOf(one) === idOf(other)}
        // The same goods can be listed under several days.
        keyOf={({ itemId, visitAt }) => `${itemId} ${visitAt}`}
        isHidden={isGone}
        headingOf={({ visitAt = 0 }) => dayText(visitAt)}
        empty={<EmptyView emptyImg={message_empty} emptyText="暂无商品浏览记录" />}
      />
      <LoadingOverlay loading={isBusy} />
    </SafePage>
  );
}

/**
 * Both the deletion and the comparison of rows use this id, so they agree on the record meant.
 */
const idOf = ({ targetId, itemId }: GoodsRecord) => targetId ?? itemId;

/**
 * `{ status: 1, inStock: 0 }` is gone, while `{ status: 1, inStock: 5 }` with an item id is not. A
 * missing `extra` counts as gone, too.
 */
const isGone = ({ extra, itemId }: GoodsRecord) =>
  !extra?.status || !extra.inStock || extra.status === -3 || !itemId;

const DAY = 86_400_000;

/**
 * Compares calendar days, not elapsed hours: at 01:00, a visit at 23:00 the evening before is
 * already 昨天. The server's clock decides, so a wrong phone clock doesn't shift the headings.
 */
function dayText(time: number): string {
  const day = (at: number) => formatDate(at, 'day');
  const now = serverNow();
  if (day(time) === day(now)) return '今天';
  return day(time) === day(now - DAY) ? '昨天' : day(time);
}
