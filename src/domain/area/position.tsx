import {
  type ComponentType,
  createContext,
  type ReactNode,
  useContext,
  useEffect,
  useRef,
  useState,
} from 'react';
import { STORAGE_OPERATOR_INFO } from '@/kernel/constants';
import { appStorage } from '@/kernel/storage';
import { useCommonData } from '@/kernel/store';
import { type Plugin, tumbler } from '@/kernel/tumbler';
import { within } from '@/kernel/utils';
import { getAdvanceInfoV2, type Id, type PositionAnswer } from './positionApi';
import { loadNamespaceAhead } from './shopPages';

/** Announces another shop relation, or with a new `refreshId` a forced reload of the position. */
export type ChangedPosition = {
  regionId?: number | string;
  userRegionRelationId?: number | string;
  refreshId?: number | string;
};

declare module '@/kernel/storeItems' {
  interface CommonItems {
    changedPosition: ChangedPosition;
  }
}

/** Screens stay covered no longer for their designed pages, which may still come then. */
const PAGES_TIME_LIMIT = 5_000;

export type PositionInfo = PositionAnswer['location'] & { loading: boolean; operatorId?: Id };

async function getStoredOperator(): Promise<Id | undefined> {
  const text = await appStorage.get(STORAGE_OPERATOR_INFO);
  return JSON.parse(text || '{}').sellerId;
}

type EarlyAnswer = { operatorid: Id; answer: ReturnType<typeof getAdvanceInfoV2> };

/** Asks beside the other calls of the start; the first load takes the answer if it fits. */
async function askEarly(): Promise<EarlyAnswer> {
  loadNamespaceAhead();
  const operatorid = (await getStoredOperator().catch(() => undefined)) || '';
  const answer = getAdvanceInfoV2({ operatorid });
  answer.catch(() => {});
  return { operatorid, answer };
}

const refreshPages = (operatorId?: Id) =>
  within(
    PAGES_TIME_LIMIT,
    tumbler.trigger('refreshShopPages', () => operatorId),
  );

const PositionContext = createContext({} as PositionInfo);

type ProviderProps = { early?: Promise<EarlyAnswer>; children?: ReactNode };

function PositionProvider({ early, children }: ProviderProps) {
  const changed = useCommonData((data) => data.changedPosition);
  const authUser = useCommonData((data) => data.authUser);
  const [answer, setAnswer] = useState<PositionAnswer>({});
  const [loading, setLoading] = useState(true);
  const newest = useRef(0);

  async function find(start?: Promise<EarlyAnswer>): Promise<PositionAnswer> {
    if (!start) loadNamespaceAhead();
    const operatorid = changed?.regionId || (await getStoredOperator()) || authUser?.sellerId || '';
    const first = await start;
    const asked =
      first?.operatorid === operatorid ? first.answer : getAdvanceInfoV2({ operatorid });
    return (await asked) ?? {};
  }

  async function load() {
    const turn = ++newest.current;
    const isNewest = () => turn === newest.current;
    setLoading(true);
    // The request client has told a failure; the screens go on with what is there.
    const found = await find(turn === 1 ? early : undefined).catch(() => undefined);
    // The pages of an operator that is out of date already are not worth a call.
    if (found && isNewest()) await refreshPages(found.operatorId).catch(() => {});
    if (!isNewest()) return;
    setAnswer(found ?? {});
    setLoading(false);
  }

  useEffect(() => {
    load();
  }, [changed?.userRegionRelationId, changed?.refreshId]);

  const value = { loading, operatorId: answer.operatorId, ...answer.location };
  return <PositionContext value={value}>{children}</PositionContext>;
}

export const locationPlugin = async (): Promise<Plugin> => ({
  component: PositionProvider,
  props: { early: askEarly() },
});

/** The regional operator that serves the buyer, and the area it serves. */
export const usePosition = () => useContext(PositionContext);

export function injectPosition<P extends { location: PositionInfo }>(Inner: ComponentType<P>) {
  return function WithPosition(props: Omit<P, 'location'>) {
    return <Inner {...(props as P)} location={usePosition()} />;
  };
}
