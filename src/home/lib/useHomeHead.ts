import { readConfiguration } from '@/domain/service/configuration';
import { readOperatorInfo } from '@/domain/session/operatorInfo';
import { useRecord } from '@/kernel/useRecord';
import { within } from '@/kernel/utils';
import { getHomeTitleSwitch } from '../api';

export const Mall = {
  /** The operator has one mall only: his designed page. */
  none: 0,
  /** "推荐商城": his advertisements. */
  recommended: 1,
  /** "本地商城": his designed page. */
  local: 2,
} as const;
export type Mall = (typeof Mall)[keyof typeof Mall];

type Head = {
  /** Whose home it is. */
  owner: string;
  hasSwitch: boolean;
  mall: Mall;
  logo: string;
  /** Behind the head of the page. */
  background: string;
};

const PLATFORM = 1;
/** The shop does not wait longer for what stands above it. */
const TIME_LIMIT = 3000;
const plain: Head = { owner: '', hasSwitch: false, mall: Mall.none, logo: '', background: '' };

/** A pull rebuilds the home: the user finds the mall that he chose. */
let kept: Head | undefined;

/** What the head of the home shows of the operator, and which of his malls is open. */
export function useHomeHead(userId: number | undefined) {
  const { value, loading, setValue } = useRecord(() => load(userId), [userId]);
  return {
    /** Nothing until the operator's choice is known: another mall would flash up. */
    head: value ?? (loading ? undefined : plain),
    choose(mall: Mall) {
      setValue((head) => {
        kept = { ...head, mall };
        return kept;
      });
    },
  };
}

async function load(userId: number | undefined): Promise<Head> {
  const { sellerId } = userId ? await readOperatorInfo() : {};
  if (!userId || !sellerId) return plain;
  const owner = `${userId}@${sellerId}`;
  if (kept?.owner === owner) return kept;
  const [mall, look] = await Promise.all([
    sellerId === PLATFORM ? Mall.none : inTime(loadMall(sellerId)),
    inTime(loadLook(sellerId)),
  ]);
  const head = { ...plain, owner, ...look, hasSwitch: Boolean(mall), mall: mall ?? Mall.none };
  // What could not be had is asked for with the next home.
  if (mall !== undefined && look) kept = head;
  return head;
}

const inTime = <Value>(loading: Promise<Value>) =>
  within(TIME_LIMIT, loading).catch(() => undefined);

async function loadMall(sellerId: number): Promise<Mall> {
  const answer = Number(await getHomeTitleSwitch(sellerId));
  return answer === Mall.recommended || answer === Mall.local ? answer : Mall.none;
}

type OperatorLook = { operatorId?: number | string; url?: string; customHomeHeadImg?: string };

async function loadLook(sellerId: number) {
  const { homePageIcon } = await readConfiguration({ homePageIcon: [] as OperatorLook[] });
  const own = homePageIcon.findLast((look) => String(look?.operatorId) === String(sellerId));
  return { logo: own?.url ?? '', background: own?.customHomeHeadImg ?? '' };
}
