import {
  getSalesGroupData,
  type SalesGroupRow,
  type SalesGroupType,
} from '@/domain/supplier/supplierApi';
import { type Loaded, useRecord } from '@/kernel/useRecord';
import { useReloadWithPage } from './pulling';
import { queryOf, type SalesFilter, type SalesScope } from './useSalesFilter';

type Held = { rows: SalesGroupRow[]; inputs: readonly unknown[] };

export type Figures = Loaded<Held> & {
  /** The rows are those of the last filter; the new ones are on their way. */
  isOutdated: boolean;
};

/**
 * Loads the sales that match a filter, grouped by `groupType`: the first ten groups. They are loaded
 * again each time the page is shown or pulled down.
 */
export function useFigures(
  groupType: SalesGroupType,
  filter: SalesFilter,
  scope: SalesScope,
): Figures {
  const inputs = [groupType, filter.period, filter.areas, scope.operatorId, scope.itemId];
  const load = async (): Promise<Held> => {
    const query = { ...queryOf(filter, scope), groupType, pageNo: 1, pageSize: 10 };
    const { data } = await getSalesGroupData(groupType, query);
    return { rows: data, inputs };
  };
  const figures = useRecord(load, inputs, { reloadOnShow: true, keepValue: true });
  useReloadWithPage(figures.reload);
  const { value } = figures;
  const isOutdated = Boolean(value?.inputs.some((input, place) => input !== inputs[place]));
  return { ...figures, isOutdated };
}
