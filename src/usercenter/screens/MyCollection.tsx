/*
 * Lists the goods the user has marked, page by page, and lets them be deleted singly or all at
 * once. One pager feeds both the list and the header, and both ways of deleting share the same
 * `run`, whose busy flag drives the loading overlay.
 */
import { usePagedList } from '@/components/list/usePagedList';
import { toast } from '@/components/overlay/toast';
import { EmptyView } from '@/components/page/EmptyView';
import { Header } from '@/components/page/Header';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { SafePage } from '@/components/page/SafePage';
import { LoaderMyCollection } from '@/components/skeleton/loaders';
import { useBusy } from '@/kernel/useBusy';
import { ClearButton } from '../components/ClearButton';
import { GoodsRecords } from '../components/GoodsRecords';
import { deleteCollection, deleteOneCollection, getUserCollection } from '../goodsApi';

/** The user's favourite goods. */
export default function MyCollection() {
  const paging = usePagedList({
    load: ({ pageNo }) => getUserCollection(pageNo),
    reloadOnShow: true,
  });
  // Handed to the clear button as `onCleared`. Nothing here edits the rows, so the list is asked
  // for again; once it has no rows, the header drops the clear button too.
  const cleared = () => {
    toast.success('删除成功');
    paging.refresh();
  };
  const { isBusy, run } = useBusy();
  return (
    <SafePage>
      <Header
        title="我的收藏"
        rightContent={
          paging.rows.length > 0 && (
            <ClearButton title="提示" clear={deleteCollection} onCleared={cleared} run={run} />
          )
        }
      />
      <GoodsRecords
        paging={paging}
        run={run}
        onDelete={({ itemId }) => deleteOneCollection(itemId)}
        isSame={(one, other) => one.itemId === other.itemId}
        keyOf={({ itemId }) => String(itemId)}
        skeleton={<LoaderMyCollection />}
        empty={<EmptyView emptyText="您还没有收藏过商品哦" />}
      />
      <LoadingOverlay loading={isBusy} />
    </SafePage>
  );
}
