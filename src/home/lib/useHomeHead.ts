import { useState } from 'react';
import { readConfiguration } from '@/domain/service/configuration';
import { readOperatorInfo } from '@/domain/session/operatorInfo';
import { readParam } from '@/kernel/param';
import { appStorage } from '@/kernel/storage';
import { useCommonData } from '@/kernel/store';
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

/** What an operator shows at the head of the home. */
export type Head = {
  hasSwitch: boolean;
  /** The one that is open. */
  mall: Mall;
  logo: string;
  /** Behind the head of the page. */
  background: string;
};

const PLATFORM = 1;
/** The shop does not wait longer for what stands above it. */
const TIME_LIMIT = 3000;
/** Of the last start: it stands there until the new one comes, and nothing moves. */
const LAST_HEAD = 'homeHead';

export const plainHead: Head = { hasSwitch: false, mall: Mall.none, logo: '', background: '' };

/** The head of a shop's home; nothing for the moment in which nobody knows it. */
export function useHomeHead(userId: number) {
  const shopId = useCommonData(({ changedPosition }) => changedPosition?.userRegionRelationId);
  const { value: last } = useRecord(() => readLast(userId), [userId, shopId]);
  const { value = last, loading } = useRecord(() => load(userId), [userId, shopId]);
  const [chosen, choose] = useState<Mall>();
  const head = value ?? (loading ? undefined : plainHead);
  return { head: head && { ...head, mall: chosen ?? head.mall }, choose };
}

/** Whether the head was a tall one at the last start: its ground is so before anybody is known. */
export const useTallGround = () => Boolean(useRecord(() => readLast(), []).value?.hasSwitch);

const ownerOf = (userId: number, sellerId: number | undefined) => `${userId}@${sellerId}`;

/** Of this user, or of whoever was there last: nobody was after a logout. */
async function readLast(userId?: number): Promise<Head | undefined> {
  const [{ sellerId }, text] = await Promise.all([readOperatorInfo(), appStorage.get(LAST_HEAD)]);
  const { owner, ...head } = readParam<Head & { owner: string }>(text);
  const isOwn = userId
    ? owner === ownerOf(userId, sellerId)
    : sellerId && owner?.endsWith(`@${sellerId}`);
  return isOwn ? { ...plainHead, ...head } : undefined;
}

async function load(userId: number): Promise<Head> {
  const { sellerId } = await readOperatorInfo();
  if (!sellerId) return plainHead;
  const [last, mall, look] = await Promise.all([
    readLast(userId),
    sellerId === PLATFORM ? Mall.none : inTime(loadMall(sellerId)),
    inTime(loadLook(sellerId)),
  ]);
  const own = mall === undefined ? {} : { mall, hasSwitch: mall !== Mall.none };
  const head = { ...plainHead, ...last, ...own, ...look };
  const owner = ownerOf(userId, sellerId);
  await appStorage.set(LAST_HEAD, JSON.stringify({ ...head, owner }));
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
