import { NavigationService } from './navigation';
import { notify, retellFailure, untellFailure } from './notify';
import { readParam } from './param';
import { isAnswer, quietly, type RequestError, refusal } from './request';
import { appStorage } from './storage';
import { store } from './store';
import { useLoadAhead } from './useLoadAhead';
import { within } from './utils';

// A call may get lost on its way, or its answer on the way back, and the app doesn't know which. What a
// second call would do decides what becomes of the first:
// - it sets the same value once more: `save`. The next tap sends what the form holds then.
// - it is refused: `doOnce`, or `gainOnce` where nothing but a count tells. After a failure the platform is
//   asked whether it has happened.
// - it makes a second record: `useCreate`. The same, and before the next call once more.
// - it pays a second time: `withdraw`. Asks before each call, and knows of a lost one after a restart, too.
// Money alone waits for such a look before its first call. What `useCreate` has to know is loaded before the tap.

/** By record, what was sent without an answer, and may still come. */
const unanswered = new Map<string, unknown[]>();
/** By record, the newest try. */
const newest = new Map<string, unknown>();
/** After that a call that got lost has mostly come, if it ever does. */
const LATE = 5_000;

/**
 * Sends what sets a value, such as an address or a stock. It can be sent again and again, so nobody
 * guesses what became of a try: the next tap sends what the form holds then. Where an older try for
 * the same `record` has had no answer, it may have come after this one: this one is sent once more. It may
 * come later still: with `kept`, which reads what the platform has of what is sent, that is set right.
 */
export async function save<Answer, Kept>(
  record: string,
  send: () => Promise<Answer>,
  kept?: { sent: PartOf<Kept>; read: () => Promise<Kept | undefined> },
): Promise<Answer> {
  const earlier = unanswered.get(record);
  const tries = [...(earlier ?? []), kept?.sent];
  newest.set(record, send);
  try {
    const answer = await send();
    // The platform has it by now, and may not take the same twice.
    const isSettled = !earlier || (await quietly(send).then(() => true, isAnswer));
    if (isSettled) unanswered.delete(record);
    else unanswered.set(record, tries);
    if (earlier && kept) setTimeout(setRight, LATE);
    return answer;
  } catch (failure) {
    if (!isAnswer(failure)) unanswered.set(record, tries);
    throw failure;
  }

  async function setRight() {
    const now = await quietly(async () => kept?.read()).catch(() => undefined);
    // What somebody else has written since stays.
    const isOvertaken =
      !holdsAll(now, kept?.sent) && earlier?.some((tried) => holdsAll(now, tried));
    if (!now || !isOvertaken || newest.get(record) !== send) return;
    await quietly(send).catch(() => notify.info('网络不稳定，刚保存的内容可能有变，请核对'));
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

/** Nobody waits longer for what only a lost answer needs. */
const PATIENCE = 2_000;
/** A count that nothing exceeds. */
const UNKNOWN = Number.POSITIVE_INFINITY;

/** What is being gained, or may still come as no answer did, with the count before it. */
const gains = new Map<string, { before: number | Promise<number> }>();

/**
 * The same where nothing but a count tells: it is done once that has grown. What is sent again, as no answer
 * came, is refused if the first call was late: so the count beside the first one holds.
 */
export async function gainOnce<Answer>(
  what: string,
  send: () => Promise<Answer>,
  count: () => Promise<number>,
) {
  const name = `${store.get('user')?.id} ${what}`;
  const own = gains.get(name) ?? {
    before: within(PATIENCE, quietly(count)).catch(() => UNKNOWN),
  };
  gains.set(name, own);
  // Of several, a count doesn't tell which one has come.
  if (gains.size > 1) for (const each of gains.values()) each.before = UNKNOWN;
  const sent = doOnce(send(), async () => {
    const before = await own.before;
    return before !== UNKNOWN && (await count()) > before;
  });
  const forget = () => gains.delete(name);
  sent.then(forget, (failure) => isAnswer(failure) && forget());
  return sent;
}

/** A record of the platform, with what is compared under the names under which it is sent. */
type Row = { id?: unknown };

const newIn = <Own extends Row>(rows: readonly Own[], before: readonly Row[]) =>
  rows.filter(({ id }) => before.every((row) => row.id !== id));

/** What was sent from a form without an answer, from which page, and the records before the newest try. */
type Lost = { tries: readonly unknown[]; page?: string; before?: readonly Row[] };
/** By its user and his form. */
const lost = new Map<string, Lost>();

const CAME = '上次提交的内容平台已收到，仍要提交？';
const MAY_HAVE_COME = '上次提交结果未知，仍要提交？';

/**
 * Sends what would come twice, such as a claim, a comment or a new address.
 * 1. While the form is filled in, `list` loads the newest records. A form that changes one has no list.
 * 2. After a lost answer it has arrived if a record is new since, and holds all that was sent; of several sent
 *    at once, each has to be there. What the list doesn't tell of a record, `read` does.
 * 3. Otherwise the call may still come: the next tap looks again before it sends.
 */
export function useCreate<Listed extends Row, Own = Listed>(
  list: (() => Promise<readonly Listed[]>) | undefined,
  show: (come: readonly Listed[]) => unknown,
  read?: (listed: Listed) => Promise<Own>,
) {
  const load = list ?? (async () => []);
  const ahead = useLoadAhead(load);

  return async (sent: PartOf<Own> | PartOf<Own>[], send: () => Promise<unknown>): Promise<void> => {
    const parts = [sent].flat();
    const page = NavigationService.getPageKey();
    const form = JSON.stringify([store.get('user')?.id, NavigationService.getCurrentNav()]);
    const earlier = lost.get(form);
    const before = earlier ? await quietly(load).catch(() => undefined) : await ahead.take();

    if (!earlier || !(await hasComeLate(earlier))) {
      const hasCome = async () => before && isIn(await readNew(await load(), before));
      await doOnce(send(), hasCome).catch((failure) => {
        const tries = [...(earlier?.tries ?? []), ...(isAnswer(failure) ? [] : parts)];
        if (tries.length) lost.set(form, { tries, page, before: before ?? earlier?.before });
        throw failure;
      });
    }
    lost.delete(form);
    ahead.renew();

    async function readNew(rows: readonly Listed[], since: readonly Row[]) {
      const come = newIn(rows, since);
      const records = read ? await Promise.all(come.map(read)) : come;
      return come.map((row, at) => ({ row, record: records[at] as Own }));
    }
    function isIn(found: readonly { record: Own }[]) {
      return parts.every((part) => found.some(({ record }) => holdsAll(record, part)));
    }
    /**
     * Whether a lost call of this page has brought just what the form holds. Its user is asked if it has
     * brought something else, was sent before he left the page, or nobody can tell: `show` opens what came
     * if he wants to look first. What came from elsewhere is none of it.
     */
    async function hasComeLate({ tries, page: from, before: since }: Lost): Promise<boolean> {
      const found =
        before && (await quietly(() => readNew(before, since ?? [])).catch(() => undefined));
      if (found && since && from === page && isIn(found)) return true;
      const come = found?.filter(({ record }) => tries.some((part) => holdsAll(record, part)));
      if (come?.length === 0) return false;
      const question = come && since ? CAME : MAY_HAVE_COME;
      const wants = await notify.ask(question, '仍要提交', come && '去查看', page);
      if (wants === false && come) show(come.map(({ row }) => row));
      if (!wants) throw refusal();
      return false;
    }
  };
}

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
  const page = NavigationService.getPageKey();
  const key = `withdrawal ${purse} ${(await store.know('user'))?.id}`;
  const kept = await appStorage.get(key);
  const earlier = readParam<{ amount: number; before: Withdrawals }>(kept);
  const isIn = (come: Withdrawals, sent?: number) =>
    come.some((row) => Number(row.amount) === sent);
  const hasEarlier = (rows: Withdrawals) =>
    earlier.before && isIn(newIn(rows, earlier.before), earlier.amount);
  let before = await list();
  if (earlier.before && !hasEarlier(before)) {
    const wants = await notify.ask('上一笔提现结果未知，仍要提现？', '仍要提现', undefined, page);
    if (!wants) throw refusal();
    // It may have come while he was reading.
    before = await list();
  }
  if (hasEarlier(before)) {
    await appStorage.remove(key);
    notify.info('上一笔提现已提交成功，请核对');
    return false;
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
