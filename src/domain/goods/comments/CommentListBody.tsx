import { PagedList, type PagedListProps } from '@/components/list/PagedList';
import type { Page } from '@/components/list/requestPage';
import { Empty } from '@/components/page/Empty';
import { Picture } from '@/components/picture/Picture';
import type { ItemComment } from '../types';
import { CommentRow, type CommentSource } from './CommentRow';

/** A comment, or an order that waits for one: such orders need a `renderItem`. */
type Row = { order?: { orderId?: number }; parent?: { id?: number } };

type Props<Answer extends Page<Row>> = Omit<PagedListProps<Answer>, 'renderItem' | 'idOf'> & {
  /** Whose comments, for rows that `renderItem` doesn't draw. */
  source?: CommentSource;
  renderItem?: PagedListProps<Answer>['renderItem'];
};

/** Comments, page after page: those on goods, and a buyer's own. */
export const CommentListBody = <Answer extends Page<Row>>({
  source,
  renderItem,
  ...list
}: Props<Answer>) => (
  <PagedList
    idOf={({ order, parent }: Row) => order?.orderId ?? parent?.id}
    renderItem={
      renderItem ?? (({ item }) => <CommentRow data={item as ItemComment} source={source} />)
    }
    empty={
      <Empty
        imgOpt={{ imgEle: <Picture name="comment_empty" style={{ width: 120, height: 120 }} /> }}
        emptyLabel="暂无评价"
      />
    }
    {...list}
  />
);
