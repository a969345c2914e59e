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
  /** The operator has only one mall: the page that he has designed. */
  none: 0,
  /** "推荐商城": the operator's advertisements. */
  recommended: 1,
  /** "本地商城": the page that the operator has designed. */
  local: 2,
} as const;
export type Mall = (typeof Mall)[keyof typeof Mall];

/** What an operator shows at the head of the home. */
export type Head = {
  hasSwitch: boolean;
  /** The mall that is open. */
  mall: Mall;
  logo: string;
  /** The picture behind the top of the page. */
  background: string;
};

const PLATFORM = 1;
/** How long the shop waits for each part of its header. */
const TIME_LIMIT = 3000;
/** Storage key of the last header. It is shown until the new one has loaded, so that nothing moves. */
const LAST_HEAD = 'homeHead';

export const plainHead: Head = { hasSwitch: false, mall: Mall.none, logo: '', background: '' };

/** The header of a shop's home; undefined while neither the last nor the new one has loaded. */
export function useHomeHead(userId: number) {
  const shopId = useCommonData(({ changedPosition }) => changedPosition?.userRegionRelationId);
  const { value: last } = useRecord(() => readLast(userId), [userId, shopId]);
  const { value = last, loading } = useRecord(() => load(userId), [userId, shopId]);
  const [chosen, choose] = useState<Mall>();
  const head = value ?? (loading ? undefined : plainHead);
  return { head: head && { ...head, mall: chosen ?? head.mall }, choose };
}

/** Whether the last header was high, with the tabs of two malls. The outline gets the same height. */
export const useTallGround = () => Boolean(useRecord(() => readLast(), []).value?.hasSwitch);

const ownerOf = (userId: number, sellerId: number | undefined) => `${userId}@${sellerId}`;

/** The last header of this user or, while he isn't known, of his shop's operator; none after a logout. */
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
