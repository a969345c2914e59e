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
  regionId?: number | string;
  userRegionRelationId?: number | string;
  refreshId?: number | string;
  /** Who serves it, where `regionId` is a district and not the operator itself. */
  operatorId?: Id;
};

declare module '@/kernel/storeItems' {
  interface CommonItems {
    changedPosition: ChangedPosition;
  }
}

/**
 * Screens stay covered no longer for an answer, or for their designed pages: then they show with
 * what is known.
 */
const COVER_TIME_LIMIT = 2_500;

/** Who is about to log in or to register is left alone until he has: he would lose what he types. */
const LOOK_AGAIN = 1_000;
const pause = () => new Promise((done) => setTimeout(done, LOOK_AGAIN));

export type PositionInfo = PositionAnswer['location'] & {
  loading: boolean;
  operatorId?: Id;
  /** Another one whenever screens start afresh. */
  turn: number;
};

const getStoredOperator = async () => (await readOperatorInfo()).sellerId;

const ask = async (operatorid: Id): Promise<PositionAnswer> =>
  (await quietly(() => getAdvanceInfoV2({ operatorid }))) ?? {};

type Early = {
  operatorid: Id;
  answer: Promise<PositionAnswer>;
  /** The operator's pages are on their way: they were listed at the last start, too. */
  hasPages: boolean;
};

/** Asks beside the other calls of the start; the first load takes the answers if they fit. */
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

/** The home of a browser shows before it is known who looks at it. */
const getSeller = async () =>
  (await within(COVER_TIME_LIMIT, store.know('authUser')).catch(() => undefined))?.sellerId;

/** Waits for the answer, and asks again and again when there is none. */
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
    // Who is there may not have been known before.
    const operatorid =
      (await getKnownOperator(changed)) || (await store.know('authUser'))?.sellerId || '';
    if (!isWanted()) return undefined;
    // The first failure has been told.
    newest = ask(operatorid);
  }
}

/** The designed pages may still come after this has given up waiting. */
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
      // What the last start found holds, mostly: nothing waits for the answer.
      await refreshPages(known.operatorId);
      publish(known);
    } else {
      const patience = COVER_TIME_LIMIT - (Date.now() - began);
      const inTime = await within(patience, asked).catch(() => undefined);
      // The pages of an operator that is out of date already are not worth a call.
      if (inTime && isNewest()) await refreshPages(inTime.operatorId);
      publish(inTime ?? known);
      if (inTime) return;
    }

    const late = await askOn(asked, changed, isNewest);
    if (!late || !isNewest()) return;
    let isOther = !isSame(late.operatorId, known.operatorId);
    if (hasPages && !isOther) {
      publish(late);
      // Phones make few calls at a time: those that the first sight needs come first.
      await pause();
      isOther = isNewest() && (await hasNewIndustry().catch(() => false));
      if (!isOther) return;
    }
    // What the screens show is another operator's, or for another industry: they start afresh.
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
