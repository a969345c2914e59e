import { getActivyImage } from '@/domain/goods/api';
import { getUserIntegralTask } from '@/domain/promotion/integral';
import { getPPDSList } from '@/domain/promotion/salePeriods';
import { readConfiguration } from '@/domain/service/configuration';
import { readOperatorInfo } from '@/domain/session/operatorInfo';
import { useWho } from '@/domain/session/who';
import { readParam } from '@/kernel/param';
import { quietly } from '@/kernel/request';
import { useRecord } from '@/kernel/useRecord';
import { getLiveShow } from '../api';

const SALES = 1;
/** The sale periods that stand above the operator's page; asked for at each show of the home. */
export function useSales(userId: number) {
  const isBuyer = useWho().role === 'shop';
  return useRecord(
    async () => (isBuyer ? loadSales().catch(() => none) : none),
    [userId, isBuyer],
    { reloadOnShow: true },
  );
}

const none = { operatorId: 0, periods: [] };

async function loadSales() {
  const [settings, { sellerId }] = await Promise.all([
    quietly(() => getActivyImage({ type: SALES })),
    readOperatorInfo(),
  ]);
  const { showOnHomePage } = readParam<{ showOnHomePage: unknown }>(settings?.extraJson);
  if (!showOnHomePage || !sellerId) return none;
  const periods = await quietly(() => getPPDSList(sellerId));
  return { operatorId: sellerId, periods: Array.isArray(periods) ? periods : [] };
}

/** What floats over the home for this user. */
export function useExtras(userId: number) {
  const { value, reload } = useRecord(
    async () => {
      const [isLive, points, tasks, { sellerId }] = await Promise.all([
        quietly(getLiveShow).catch(() => false),
        quietly(getUserIntegralTask).catch(() => null),
        quietly(() => readConfiguration({ displayTaskOperatorId: [] as unknown[] })).catch(
          () => undefined,
        ),
        readOperatorInfo(),
      ]);
      const taskOperators = (tasks?.displayTaskOperatorId ?? []).map(String);
      return {
        isLive: Boolean(isLive),
        points,
        hasDisplayTasks: taskOperators.includes(String(sellerId)),
      };
    },
    [userId],
    { reloadOnShow: true },
  );
  return { ...value, reload };
}
