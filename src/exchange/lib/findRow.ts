import { type BoardRow, getExchangeGoodsList } from '../api';
import type { TabNumber } from '../constants';

/** Looks for a row of a tab, page after page: the platform has no call for a single one. */
export async function findRow(
  tab: TabNumber,
  isMeant: (row: BoardRow) => boolean,
): Promise<BoardRow | undefined> {
  let seen = 0;
  for (let pageNo = 1; ; pageNo++) {
    const { data, total = 0 } = await getExchangeGoodsList(tab, pageNo);
    const found = data.find(isMeant);
    seen += data.length;
    if (found || !data.length || seen >= total) return found;
  }
}
