import { useRef } from 'react';
import { NavigationService } from './navigation';
import { notify, retellFailure, untellFailure } from './notify';
import { readParam } from './param';
import { isAnswer, quietly, type RequestError, refusal } from './request';
import { appStorage } from './storage';
import { store } from './store';

// A call may get lost, or its answer, and the app doesn't know which. What a second call would do
// decides what becomes of the first: each kind has its way here.

/** What was sent without an answer, and may still come. */
const unanswered = new Set<string>();

/**
 * Sends what sets a value, such as an address or a stock. It can be sent again and again, so nobody
 * guesses what became of a try: the next tap sends what the form holds then. Where an older try for
 * the same `record` has had no answer, it may have come after this one: this one is sent once more.
 */
export async function save<Answer>(record: string, send: () => Promise<Answer>): Promise<Answer> {
  const mayBeOvertaken = unanswered.has(record);
  try {
    const answer = await send();
    // The platform has it by now, and may not take the same twice.
    const isSettled = !mayBeOvertaken || (await quietly(send).then(() => true, isAnswer));
    if (isSettled) unanswered.delete(record);
    return answer;
  } catch (failure) {
    if (!isAnswer(failure)) unanswered.add(record);
    throw failure;
  }
}

/**
 * Sends what can happen once, such as cancelling, deleting or confirming. A second try may be refused
 * though the first has worked, so whatever fails: it is done if `find` finds something that holds all
 * that is `wanted`. The failure is told only if not: who read of it meanwhile would do it again.
 */
export async function doOnce<Answer, Found>(
  sent: Promise<Answer>,
  find: (failure: unknown) => Promise<Found>,
  wanted?: PartOf<Found>,
): Promise<Answer | Exclude<Found, false | null | undefined>> {
  try {
    return await sent;
  } catch (failure) {
    // Without a login nothing can be read, either.
    if ((failure as RequestError).status === 401) throw failure;
    untellFailure(failure);
    const found = await quietly(() => find(failure)).catch(() => undefined);
    if (found && holdsAll(found, wanted)) return found as Exclude<Found, false | null | undefined>;
    retellFailure(failure);
    throw failure;
  }
}

/** What is being gained, or may still come as no answer did, with the count before it. */
const gains = new Map<string, { before: number }>();

/**
 * The same where nothing but a count tells: it is done once that has grown. When `what` is sent again
 * as no answer came, it is refused if the first call was late: so the count before the first one holds.
 */
export async function gainOnce<Answer>(
  what: string,
  send: () => Promise<Answer>,
  count: () => Promise<number>,
) {
  const name = `${store.get('user')?.id} ${what}`;
  const none = Number.POSITIVE_INFINITY;
  const known = gains.get(name);
  const own = known ?? { before: 0 };
  gains.set(name, own);
  // Of several, a count doesn't tell which one has come.
  if (gains.size > 1) for (const each of gains.values()) each.before = none;
  if (!known) own.before = Math.max(own.before, await quietly(count).catch(() => none));
  const sent = doOnce(send(), async () => (await count()) > own.before);
  const forget = () => gains.delete(name);
  sent.then(forget, (failure) => isAnswer(failure) && forget());
  return sent;
}

/** A record of the platform, with what is compared under the names under which it is sent. */
type Row = { id?: unknown };

const newIn = <Own extends Row>(rows: readonly Own[], before: readonly Row[]) =>
  rows.filter(({ id }) => before.every((row) => row.id !== id));

/**
 * Sends what would come twice, such as a claim, a comment or a new address. It has arrived only if the
 * newest records, which `list` loads, have one that was not there before and holds all that was sent;
 * of several sent at once, each has to be there. What the list doesn't tell of a record, `read` does.
 * Where an earlier try has left another one, or its user has left the form since, he is asked: `show`
 * opens what came above it if he wants to look first.
 */
export function useCreate<Listed extends Row, Own = Listed>(
  list: () => Promise<readonly Listed[]>,
  show: (come: readonly Listed[]) => unknown,
  read?: (listed: Listed) => Promise<Own>,
) {
  /** Whether a try has failed here: who has left the form since may want another one. */
  const isTried = useRef(false);
  return async (sent: PartOf<Own> | PartOf<Own>[], send: () => Promise<unknown>): Promise<void> => {
    const isSent = async (among: readonly Listed[]) => {
      const records = read ? await Promise.all(among.map(read)) : among;
      return [sent].flat().every((each) => records.some((record) => holdsAll(record, each)));
    };
    const form = JSON.stringify([store.get('user')?.id, NavigationService.getCurrentNav()]);
    const earlier = unknown.get(form);
    // Whoever sends for the first time needs no list, but a network.
    const before = await quietly(list).catch((failure: RequestError) =>
      earlier || !failure.status ? list() : undefined,
    );
    const come = before && earlier ? newIn(before, earlier) : [];
    if (!isTried.current || !(await isSent(come))) {
      if (come.length && !(await notify.ask(OTHER_CAME, '仍要提交', '去查看'))) {
        show(come);
        throw refusal();
      }
      const hasCome = async () => before && isSent(newIn(await list(), before));
      await doOnce(send(), hasCome).catch((failure) => {
        if (earlier || !isAnswer(failure)) unknown.set(form, before);
        isTried.current = true;
        throw failure;
      });
    }
    unknown.delete(form);
  };
}

/** By its user and his form, the records before the newest try whose end is unknown. */
const unknown = new Map<string, readonly Row[] | undefined>();
const OTHER_CAME = '上次提交的内容平台已收到，仍要提交？';

type Withdrawals = readonly (Row & { amount?: number })[];

/**
 * Withdraws fen from a purse, of which `list` tells the newest withdrawals. Until the platform has
 * answered, it is remembered for its user, also over a restart: no other one leaves before it shows, or
 * before he wants it all the same. Resolves with false where it has shown now: then he is told, and
 * nothing was sent.
 */
export async function withdraw(
  purse: string,
  amount: number,
  list: () => Promise<Withdrawals>,
  send: () => Promise<unknown>,
): Promise<boolean> {
  const key = `withdrawal ${purse} ${(await store.know('user'))?.id}`;
  const kept = await appStorage.get(key);
  const earlier = readParam<{ amount: number; before: Withdrawals }>(kept);
  const before = await list();
  const isIn = (come: Withdrawals, sent?: number) =>
    come.some((row) => Number(row.amount) === sent);
  if (earlier.before) {
    if (isIn(newIn(before, earlier.before), earlier.amount)) {
      await appStorage.remove(key);
      notify.info('上一笔提现已提交成功，请核对');
      return false;
    }
    if (!(await notify.ask('上一笔提现结果未知，仍要提现？', '仍要提现'))) throw refusal();
  }
  await appStorage.set(key, JSON.stringify({ amount, before }));
  const hasCome = async () => isIn(newIn(await list(), before), amount);
  await doOnce(send(), hasCome).catch(async (failure) => {
    // Nothing has left by this one; of the earlier one still nobody knows.
    if (isAnswer(failure)) await appStorage.set(key, kept);
    throw failure;
  });
  await appStorage.remove(key);
  return true;
}

/** What is sent of a record, whether the platform writes its values in the same way or not. */
export type PartOf<Kept> = Kept extends object
  ? { readonly [Name in keyof Kept]?: PartOf<Kept[Name]> | null }
  : Kept extends null | undefined
    ? Kept
    : unknown;

/**
 * Whether a record of the platform holds all that was sent. Servers write numbers as texts and addresses
 * of pictures without "https:", leave out what is empty, hide digits behind stars, and list in an order
 * of their own.
 */
export function holdsAll(record: unknown, sent: unknown): boolean {
  // It was not sent.
  if (sent === undefined) return true;
  if (Array.isArray(sent)) {
    const kept = Array.isArray(record) ? record : [];
    const isKept = (each: unknown) => kept.some((one) => holdsAll(one, each));
    return kept.length === sent.length && sent.every(isKept);
  }
  if (typeof sent === 'object' && sent !== null) {
    const kept = (record ?? {}) as Record<string, unknown>;
    return Object.entries(sent).every(([name, value]) => holdsAll(kept[name], value));
  }
  const [kept, meant] = [textOf(record), textOf(sent)];
  const isSame = (sign: string, at: number) => sign === '*' || sign === meant[at];
  return kept.length === meant.length && kept.split('').every(isSame);
}

const textOf = (value: unknown) =>
  String(value || '')
    .trim()
    .replace(/^https?:(?=\/\/)/, '');
