import {
  type ComponentType,
  createContext,
  type ReactNode,
  useContext,
  useEffect,
  useRef,
  useState,
} from 'react';
import { readOperatorInfo } from '@/domain/session/operatorInfo';
import type { Id } from '@/kernel/id';
import { nextChance } from '@/kernel/nextChance';
import { isComingIn } from '@/kernel/openLogin';
import { quietly } from '@/kernel/request';
import { store, useCommonData } from '@/kernel/store';
import { type Plugin, tumbler } from '@/kernel/tumbler';
import { within } from '@/kernel/utils';
import { getAdvanceInfoV2, type PositionAnswer } from './positionApi';
import { hasNewIndustry, loadNamespaceAhead, loadPagesAhead } from './shopPages';

/** Announces another shop relation, or with a new `refreshId` a forced reload of the position. */
export type ChangedPosition = {
  /** An operator's id, or a district's: the platform tells the operator of both. */
  regionId?: number | string;
  userRegionRelationId?: number | string;
  refreshId?: number | string;
  /** The operator of the district, if `regionId` is a district's id. */
  operatorId?: Id;
};

declare module '@/kernel/storeItems' {
  interface CommonItems {
    changedPosition: ChangedPosition;
  }
}

/**
 * How long screens stay covered while the position, or the designed pages, are loading. After that
 * they show what is known.
 */
const COVER_TIME_LIMIT = 2_500;

/** How often to look whether a user still types on a login page: starting afresh would lose his text. */
const LOOK_AGAIN = 1_000;
const pause = () => new Promise((done) => setTimeout(done, LOOK_AGAIN));

export type PositionInfo = PositionAnswer['location'] & {
  loading: boolean;
  operatorId?: Id;
  /** Changes whenever the screens start afresh. */
  turn: number;
};

const getStoredOperator = async () => (await readOperatorInfo()).sellerId;

const ask = async (operatorid: Id): Promise<PositionAnswer> =>
  (await quietly(() => getAdvanceInfoV2({ operatorid }))) ?? {};

type Early = {
  operatorid: Id;
  answer: Promise<PositionAnswer>;
  /** The operator is that of the last start, and its designed pages are being loaded already. */
  hasPages: boolean;
};

/** Loads the position along with the app's first calls; `load` uses it if the operator is the same. */
async function askEarly(): Promise<Early> {
  const operatorid = (await getStoredOperator()) || '';
  const hasPages = await loadPagesAhead(operatorid);
  if (!hasPages) loadNamespaceAhead();
  const answer = ask(operatorid);
  answer.catch(() => {});
  return { operatorid, answer, hasPages };
}

/** The operator that the client itself knows to serve the shop or the chosen area. */
const getKnownOperator = async (changed: ChangedPosition | undefined) =>
  changed?.regionId || (await getStoredOperator());

/** The operator of the user's shop: a browser shows the home before it knows the user. */
const getSeller = async () =>
  (await within(COVER_TIME_LIMIT, store.know('authUser')).catch(() => undefined))?.sellerId;

/** Waits for the position, and asks again until the platform answers. */
async function askOn(
  asked: Promise<PositionAnswer>,
  changed: ChangedPosition | undefined,
  isWanted: () => boolean,
) {
  let newest = asked;
  for (let attempt = 0; ; attempt++) {
    const found = await newest.catch(() => undefined);
    if (found || !isWanted()) return found;
    await nextChance(attempt);
    // The user may be known by now.
    const operatorid =
      (await getKnownOperator(changed)) || (await store.know('authUser'))?.sellerId || '';
    if (!isWanted()) return undefined;
    newest = ask(operatorid);
  }
}

/** Loads the designed pages. Late ones still arrive after this has stopped waiting for them. */
const refreshPages = (operatorId?: Id) =>
  within(
    COVER_TIME_LIMIT,
    tumbler.trigger('refreshShopPages', () => operatorId),
  ).catch(() => {});

/** Links and older records have ids as texts. */
const isSame = (one: Id | undefined, other: Id | undefined) => String(one) === String(other);

let tellOperator: (operatorId: Id | undefined) => void = () => {};
let operator = new Promise<Id | undefined>((tell) => {
  tellOperator = tell;
});
/** The regional operator, for code outside the components, as soon as it is known. */
export const knowOperator = () => operator;

const PositionContext = createContext({} as PositionInfo);

type ProviderProps = { early?: Promise<Early>; children?: ReactNode };

function PositionProvider({ early, children }: ProviderProps) {
  const changed = useCommonData((data) => data.changedPosition);
  const [position, setPosition] = useState<PositionAnswer>({});
  const [loading, setLoading] = useState(true);
  const [turn, setTurn] = useState(0);
  const newest = useRef(0);
  const lastAsked = useRef<Id>(undefined);

  function startAfresh() {
    setLoading(true);
    setTurn((last) => last + 1);
  }

  /**
   * Asks for the position, and uncovers the screens:
   * - at the start with the pages kept from the last one (`hasPages`), before the answer is there;
   * - else with the answer and its pages, if it comes in time;
   * - if it doesn't, with what is known.
   * Where a late answer tells of another operator or industry, the screens start afresh.
   */
  async function load() {
    const own = ++newest.current;
    const isNewest = () => own === newest.current;
    const publish = (answer: PositionAnswer) => {
      if (!isNewest()) return;
      tellOperator(answer.operatorId);
      operator = Promise.resolve(answer.operatorId);
      setPosition(answer);
      setLoading(false);
    };
    if (own > 1) {
      startAfresh();
      loadNamespaceAhead();
    }
    const began = Date.now();
    const operatorid = (await getKnownOperator(changed)) || (await getSeller()) || '';
    if (!isNewest()) return;
    const isFormer = isSame(operatorid, lastAsked.current);
    if (lastAsked.current !== undefined && !isFormer) tumbler.trigger('forgetShopPages', () => {});
    lastAsked.current = operatorid;

    const first = own === 1 ? await early : undefined;
    const { answer: asked, hasPages } =
      first?.operatorid === operatorid ? first : { answer: ask(operatorid), hasPages: false };
    const known = isFormer
      ? position
      : { operatorId: changed?.operatorId ?? (operatorid || undefined) };
    if (hasPages) {
      // The operator is mostly still that of the last start: show its pages before the answer comes.
      await refreshPages(known.operatorId);
      publish(known);
    } else {
      const patience = COVER_TIME_LIMIT - (Date.now() - began);
      const inTime = await within(patience, asked).catch(() => undefined);
      // After a newer `load` has begun, this operator's pages are no longer needed.
      if (inTime && isNewest()) await refreshPages(inTime.operatorId);
      publish(inTime ?? known);
      if (inTime) return;
    }

    const late = await askOn(asked, changed, isNewest);
    if (!late || !isNewest()) return;
    let isOther = !isSame(late.operatorId, known.operatorId);
    if (hasPages && !isOther) {
      publish(late);
      // Phones make few calls at a time: let those of the first screen go first.
      await pause();
      isOther = isNewest() && (await hasNewIndustry().catch(() => false));
      if (!isOther) return;
    }
    // The screens show the wrong operator or industry: they start afresh.
    if (isOther) {
      while (isComingIn() && isNewest()) await pause();
      if (!isNewest()) return;
      startAfresh();
    }
    await refreshPages(late.operatorId);
    publish(late);
  }

  useEffect(() => {
    load();
    return () => {
      newest.current++;
    };
  }, [changed?.userRegionRelationId, changed?.refreshId]);

  const value = { loading, turn, operatorId: position.operatorId, ...position.location };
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
