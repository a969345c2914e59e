import { getActivyImage } from '@/domain/goods/api';
import { getUserIntegralTask } from '@/domain/promotion/integral';
import { getPPDSList } from '@/domain/promotion/salePeriods';
import { readConfiguration } from '@/domain/service/configuration';
import { offersDisplayTasks } from '@/domain/service/displayTasks';
import { readOperatorInfo } from '@/domain/session/operatorInfo';
import { useWho } from '@/domain/session/who';
import { readParam } from '@/kernel/param';
import { quietly } from '@/kernel/request';
import { useRecord } from '@/kernel/useRecord';
import { getLiveShow } from '../api';

const SALES = 1;
const none = { operatorId: 0, periods: [] };

/** The sale periods above the operator's page. They load at each show, and when `turn` changes. */
export function useSales(userId: number, turn: number) {
  const isBuyer = useWho().role === 'shop';
  return useRecord(() => (isBuyer ? loadSales() : none), [userId, isBuyer, turn], {
    reloadOnShow: true,
  });
}

async function loadSales() {
  const { sellerId } = await readOperatorInfo();
  if (!sellerId) return none;
  return keepLast(`sales ${sellerId}`, async () => {
    // Loaded at the same time as the settings, as the page waits for both.
    const listed = unasked(() => getPPDSList(sellerId));
    listed.catch(() => {});
    const settings = await getActivyImage({ type: SALES });
    const { showOnHomePage } = readParam<{ showOnHomePage: unknown }>(settings?.extraJson);
    if (!showOnHomePage) return none;
    const periods = await listed;
    return { operatorId: sellerId, periods: Array.isArray(periods) ? periods : [] };
  });
}

/** The data of the home's floating buttons. It loads at each show, and when `turn` changes. */
export function useExtras(userId: number, turn: number) {
  const { value, reload } = useRecord(() => loadExtras(userId), [userId, turn], {
    reloadOnShow: true,
    keepValue: true,
  });
  return { ...value, reload };
}

async function loadExtras(userId: number) {
  const { sellerId } = await readOperatorInfo();
  const [isLive, points, tasks] = await Promise.all([
    keepLast(`live ${sellerId}`, getLiveShow).catch(() => false),
    keepLast(`points ${userId}`, getUserIntegralTask).catch(() => null),
    keepLast('tasks', () => readConfiguration({ displayTaskOperatorId: [] as unknown[] })).catch(
      () => undefined,
    ),
  ]);
  return {
    isLive: Boolean(isLive),
    points,
    hasDisplayTasks: offersDisplayTasks(tasks?.displayTaskOperatorId, sellerId),
  };
}

const last = new Map<string, unknown>();

/**
 * Makes a call that the user hasn't asked for: a failure isn't shown, and a missing login doesn't open the
 * login page.
 */
const unasked = <Offer>(load: () => Promise<Offer>) => quietly(load, { preventToLogin: true });

/** Resolves with the last answer where a call fails. */
const keepLast = <Offer>(name: string, load: () => Promise<Offer>): Promise<Offer> =>
  unasked(load).then(
    (offer) => {
      last.set(name, offer);
      return offer;
    },
    (failure) => {
      if (!last.has(name)) throw failure;
      return last.get(name) as Offer;
    },
  );
