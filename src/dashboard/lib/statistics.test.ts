import { initSupplierNetWork } from '@/kernel/requestSetup';
import { startPlatform } from '../../../tests/support/startPlatform';
import { type Filters, type StatisticsList, type StatisticsRoute, statistics } from './statistics';

const days = [0, -360].map((more) => {
  const day = new Date(Date.now() + more * 86_400_000);
  return day.toLocaleDateString('sv');
});
const [today = '', lastYear = ''] = days;
const all: Filters = { days: [lastYear, today], word: '' };

/** Nothing was sold long ago, under such a name, there, or of such a kind. */
const none = {
  hasDates: { days: ['2001-01-01', '2001-01-31'] },
  search: { word: '没有这个' },
  place: { place: { provinceId: 9, cityId: 99, regionId: 999 } },
  hasCategories: { category: [{ id: 1, name: '' }] },
} as unknown as Record<keyof StatisticsList, Partial<Filters>>;

test('each list is filtered by all that it offers', async () => {
  await startPlatform('supplier', { hasHistory: true });
  await initSupplierNetWork();
  for (const [route, list] of Object.entries(statistics) as [StatisticsRoute, StatisticsList][]) {
    const isEmpty = async (filters: Filters) => !(await list.load(filters, 1)).data.length;
    expect([route, await isEmpty(all)]).toEqual([route, false]);
    for (const [offer, filter] of Object.entries(none) as [keyof StatisticsList, Filters][])
      if (offer in list)
        expect([route, offer, await isEmpty({ ...all, ...filter })]).toEqual([route, offer, true]);
  }
});
