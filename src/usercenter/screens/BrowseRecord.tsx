import { usePagedList } from '@/components/list/usePagedList';
import { EmptyView } from '@/components/page/EmptyView';
import { Header } from '@/components/page/Header';
import { SafePage } from '@/components/page/SafePage';
import { formatDate } from '@/kernel/format';
import { serverNow } from '@/kernel/serverClock';
import { ClearButton } from '../components/ClearButton';
import { GoodsRecords } from '../components/GoodsRecords';
import { deleteHistory, deleteOneHistory, type GoodsRecord, getHistory } from '../goodsApi';
import { message_empty } from '../pictures';

/** The goods that the user has seen, day by day. */
export default function BrowseRecord() {
  const paging = usePagedList({ load: ({ pageNo }) => getHistory(pageNo), reloadOnShow: true });
  return (
    <SafePage>
      <Header
        title="浏览记录"
        rightContent={<ClearButton clear={deleteHistory} onCleared={paging.refresh} />}
      />
      <GoodsRecords
        paging={paging}
        onDelete={({ targetId, itemId }) => deleteOneHistory(targetId ?? itemId)}
        isSame={(one, other) => one.targetId === other.targetId}
        // The same goods may stand under several days.
        keyOf={({ itemId, visitAt }) => `${itemId} ${visitAt}`}
        isHidden={isGone}
        headingOf={({ visitAt = 0 }) => dayText(visitAt)}
        empty={<EmptyView emptyImg={message_empty} emptyText="暂无商品浏览记录" />}
      />
    </SafePage>
  );
}

const isGone = ({ extra, itemId }: GoodsRecord) =>
  !extra?.status || !extra.inStock || String(extra.status) === '-3' || !itemId;

const DAY = 86_400_000;

function dayText(time: number): string {
  const day = (at: number) => formatDate(at, 'day');
  const now = serverNow();
  if (day(time) === day(now)) return '今天';
  return day(time) === day(now - DAY) ? '昨天' : day(time);
}
