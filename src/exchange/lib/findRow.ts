import { holdsAll } from '@/kernel/sending';
import { type BoardRow, getExchangeGoodsList } from '../api';
import type { TabNumber } from '../constants';

/** Looks for the row of a tab with these ids, page after page: the platform has no call for one. */
export async function findRow(
  tab: TabNumber,
  ids: Pick<BoardRow, 'id'> | Pick<BoardRow, 'wantId'>,
): Promise<BoardRow | undefined> {
  let seen = 0;
  for (let pageNo = 1; ; pageNo++) {
    const { data, total = 0 } = await getExchangeGoodsList(tab, pageNo);
    const found = data.find((row) => holdsAll(row, ids));
    seen += data.length;
    if (found || !data.length || seen >= total) return found;
  }
}
