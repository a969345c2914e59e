/*
 * Finds the regional operator and area that serve the buyer and hands them to the screens through
 * a context. `PositionProvider` loads them when it mounts and again when the chosen area changes,
 * then has the shop pages refreshed for the operator found. Screens read the result with
 * `usePosition`, or get it as a prop from `injectPosition`.
 */
import {
  type ComponentType,
  createContext,
  type ReactNode,
  useContext,
  useEffect,
  useRef,
  useState,
} from 'react';
import { STORAGE_OPERATOR_INFO } from './constants';
import { request } from './request';
import { loadNamespaceAhead } from './shopPages';
import { appStorage } from './storage';
import { useCommonData } from './store';
import { type Plugin, tumbler } from './tumbler';

type Id = number | string;

type PositionAnswer = {
  /** The regional operator that serves the shop or area. */
  operatorId?: Id;
  location?: {
    sellerId?: Id;
    provinceId?: Id;
    cityId?: Id;
    regionId?: Id;
    province?: string;
    city?: string;
    region?: string;
  };
};

export type PositionInfo = PositionAnswer['location'] & { loading: boolean; operatorId?: Id };

export const getAdvanceInfoV2 = (data: { operatorid: Id }) =>
  request<PositionAnswer>('/api/user/ov/locationv2', { data });

const PositionContext = createContext({} as PositionInfo);

async function readStoredOperator(): Promise<Id | undefined> {
  // Without a stored record '{}' is parsed, which gives undefined; text that isn't JSON throws,
  // and `load` catches that.
  return JSON.parse((await appStorage.get(STORAGE_OPERATOR_INFO)) || '{}').sellerId;
}

function PositionProvider({ children }: { children?: ReactNode }) {
  const changed = useCommonData((data) => data.changedPosition);
  const authUser = useCommonData((data) => data.authUser);
  const [answer, setAnswer] = useState<PositionAnswer>({});
  const [loading, setLoading] = useState(true);
  const newest = useRef(0);

  async function load() {
    // Each load takes a number: if load 2 starts while load 1 still waits, load 1 is no longer the
    // newest and must not store its answer.
    const turn = ++newest.current;
    const isNewest = () => turn === newest.current;
    let found: PositionAnswer = {};
    setLoading(true);
    try {
      loadNamespaceAhead();
      const stored = await readStoredOperator();
      // A newly chosen area goes before the stored operator, and that before the user's own
      // seller.
      const operatorid = changed?.regionId || stored || authUser?.sellerId || '';
      found = (await getAdvanceInfoV2({ operatorid })) ?? {};
      // The pages of an operator that is out of date already are not worth a call.
      if (isNewest()) await tumbler.trigger('refreshShopPages', () => found.operatorId);
    } catch {
      // The request client has told the failure; the screens go on with what is there.
    }
    // An overtaken load also leaves `loading` alone, since the newer one is still at work and will
    // end it.
    if (!isNewest()) return;
    // If the request failed, `found` is still empty and clears the former position; if only the
    // refresh failed, the new answer is kept.
    setAnswer(found);
    setLoading(false);
  }

  useEffect(() => {
    load();
  }, [changed?.userRegionRelationId, changed?.refreshId]);

  const value = { loading, operatorId: answer.operatorId, ...answer.location };
  return <PositionContext value={value}>{children}</PositionContext>;
}

export const locationPlugin = async (): Promise<Plugin> => ({ component: PositionProvider });

/** The regional operator that serves the buyer, and the area it serves. */
export const usePosition = () => useContext(PositionContext);

export function injectPosition<P extends object>(
  Inner: ComponentType<P & { location: PositionInfo }>,
) {
  return function WithPosition(props: P) {
    // `location` comes after the spread, so it replaces a prop of that name from the caller.
    return <Inner {...props} location={usePosition()} />;
  };
}
