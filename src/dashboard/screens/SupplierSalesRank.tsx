import { useState } from 'react';
import { View } from 'react-native';
import { PagedList } from '@/components/list/PagedList';
import type { Page } from '@/components/list/requestPage';
import { usePagedList } from '@/components/list/usePagedList';
import { Header } from '@/components/page/Header';
import { SafePage } from '@/components/page/SafePage';
import { createStyle } from '@/components/theme';
import { ChoiceBar } from '@/domain/figures/ChoiceBar';
import { AreaRow, PeriodBar } from '@/domain/figures/FilterBar';
import { NoFigures } from '@/domain/figures/NoFigures';
import { CUSTOM, DAYS_30 } from '@/domain/figures/periods';
import {
  AREA_LEVELS,
  areaGroupTypes,
  type RankingRoute,
  rankings,
} from '@/domain/figures/rankings';
import {
  SalesTable,
  SalesTableHead,
  SalesTableRow,
  type TableLook,
} from '@/domain/figures/SalesTable';
import { queryOf, useSalesFilter } from '@/domain/figures/useSalesFilter';
import { getSalesGroupData } from '@/domain/supplier/supplierApi';
import type { ScreenProps } from '@/kernel/routes';

/** The whole ranking of a supplier's sales by one of six things, each under a route of its own. */
export default function SupplierSalesRank({ route }: ScreenProps<RankingRoute>) {
  const { defaultIndex = 1, dateIndex, defaultConf, areaIdListOut, ...scope } = route.params;
  const ranking = rankings[route.name];
  const isByArea = route.name === 'SupplierSalesRankArea';
  const [level, setLevel] = useState(defaultIndex);
  const filter = useSalesFilter({
    // After a browser's reload, a custom period is lost.
    period: {
      preset: dateIndex === CUSTOM && !defaultConf ? DAYS_30 : (dateIndex ?? DAYS_30),
      choice: defaultConf,
    },
    areas: areaIdListOut,
  });

  const groupType = isByArea ? areaGroupTypes[level] : ranking.groupType;
  const look: TableLook = isByArea ? { ...ranking, title: AREA_LEVELS[level] } : ranking;
  const paging = usePagedList({
    load: ({ pageNo }) => {
      const { endTime, ...query } = queryOf(filter, scope);
      // Up to the end of the day, so that all pages are for the same period.
      const lastMoment = `${endTime.slice(0, 10)} 23:59:59`;
      const pageSize = look.hasPictures ? 10 : 15;
      return getSalesGroupData(groupType, {
        ...query,
        endTime: lastMoment,
        groupType: isByArea ? groupType : undefined,
        pageNo,
        pageSize,
      });
    },
    query: [groupType, filter.period, filter.areas],
    keepRows: !look.hasPictures,
    hasMore,
  });
  const hasRows = paging.rows.length > 0;

  return (
    <SafePage>
      <Header title={`GMV按${ranking.name}排行`} />
      <View style={styles.card}>
        <View style={styles.filter}>
          <PeriodBar filter={filter} style={styles.periods} />
          <AreaRow filter={filter} />
          {isByArea ? (
            <ChoiceBar
              labels={AREA_LEVELS}
              chosen={level}
              onChoose={setLevel}
              style={styles.levels}
            />
          ) : null}
        </View>
        <SalesTable look={hasRows ? look : undefined} style={styles.table}>
          {hasRows ? <SalesTableHead look={look} /> : null}
          <PagedList
            paging={paging}
            renderItem={({ item, index }) => <SalesTableRow row={item} at={index} look={look} />}
            empty={<NoFigures />}
            // The table is wider than the screen: a text in its middle would be out of sight.
            footerTexts={{ end: '' }}
            tabIndex={0}
          />
        </SalesTable>
      </View>
    </SafePage>
  );
}

/** Few answers have a total. Without one, a page with ten rows or more isn't the last. */
const hasMore = ({ data, total }: Page<unknown>, rows: unknown[]) =>
  total ? total > rows.length : data.length >= 10;

const styles = createStyle({
  card: { flex: 1, margin: 12, borderRadius: 12, backgroundColor: '$white', overflow: 'hidden' },
  filter: { paddingHorizontal: 12 },
  periods: { marginVertical: 12 },
  levels: { marginVertical: 12 },
  table: { flex: 1 },
});
