import { useState } from 'react';
import { type SelectedArea, toAreaIdList, wholeCountry } from '@/domain/supplier/selectedAreas';
import type { Id } from '@/kernel/id';
import { DAYS_30, type SalesPeriod, timesOf } from './periods';

/** The period and the areas of figures. A page holds the filter, and its cards share it. */
export type SalesFilter = {
  period: SalesPeriod;
  areas: readonly SelectedArea[];
  setPeriod: (period: SalesPeriod) => void;
  setAreas: (areas: readonly SelectedArea[]) => void;
};

export function useSalesFilter(
  start: Partial<Pick<SalesFilter, 'period' | 'areas'>> = {},
): SalesFilter {
  const [period, setPeriod] = useState<SalesPeriod>(start.period ?? { preset: DAYS_30 });
  const [areas, setAreas] = useState(start.areas ?? [wholeCountry]);
  return { period, areas, setPeriod, setAreas };
}

/** Limits figures to one provider or one item. */
export type SalesScope = { operatorId?: Id; itemId?: Id };

/** The query for a filter, with its times as of now. */
export const queryOf = ({ period, areas }: SalesFilter, { operatorId, itemId }: SalesScope) => ({
  ...timesOf(period),
  areaIdList: toAreaIdList(areas),
  operatorId: operatorId ?? null,
  itemId: itemId ?? null,
});
