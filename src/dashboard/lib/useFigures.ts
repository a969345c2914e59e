import {
  getSalesGroupData,
  type SalesGroupRow,
  type SalesGroupType,
} from '@/domain/supplier/supplierApi';
import { useRecord } from '@/kernel/useRecord';
import { useReloadWithPage } from './pulling';
import { queryOf, type SalesFilter, type SalesScope } from './useSalesFilter';

export type Figures = {
  rows?: SalesGroupRow[];
  /** The rows are those of the last filter; the new ones are on their way. */
  isOutdated: boolean;
  hasFailed: boolean;
  reload: () => Promise<void>;
};

/**
 * The sales that a filter lets through, put together as `groupType` says; of many groups the first
 * ten. They are those of the present moment each time the page is shown or pulled down.
 */
export function useFigures(
  groupType: SalesGroupType,
  filter: SalesFilter,
  scope: SalesScope,
): Figures {
  const inputs = [groupType, filter.period, filter.areas, scope.operatorId, scope.itemId];
  const load = async () => {
    const query = { ...queryOf(filter, scope), groupType, pageNo: 1, pageSize: 10 };
    const { data } = await getSalesGroupData(groupType, query);
    return { rows: data ?? [], inputs };
  };
  const { value, loading, reload } = useRecord(load, inputs, {
    reloadOnShow: true,
    keepValue: true,
  });
  useReloadWithPage(reload);
  return {
    rows: value?.rows,
    isOutdated: Boolean(value?.inputs.some((input, place) => input !== inputs[place])),
    hasFailed: !value && !loading,
    reload,
  };
}
